/// <summary>Lets the place on its object give something else while a switch of the remote configuration is on.</summary>
public sealed class AlternativeSpawner : Component
{
    private static bool m_logDone;

    [Stored] public Thing? m_alternativePrefab;
    [Stored] public string key = "UsePlasticBottle";

    protected override void Wake()
    {
        var variable = "RemoteConfigSwitch." + key;
        if (!m_alternativePrefab.Alive() || !RemoteConfigManager.Instance.GetVariableBoolean(variable, false)) return;
        if (Get<Spawner>() is not { } place) return;
        place.m_spawnObject = m_alternativePrefab;
        if (!m_logDone) ZELK.ZELKLogger.LogInfo(variable + " is active");
        m_logDone = true;
    }
}
