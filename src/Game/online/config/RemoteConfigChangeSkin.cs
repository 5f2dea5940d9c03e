/// <summary>Dresses its object for a season.</summary>
public sealed class RemoteConfigChangeSkin : Component
{
    [Stored] public Material m_skin = null!;
    [Stored] public string m_key = "";
    [Stored] public bool m_defaultState;

    protected override void Wake()
    {
        // The prefix is the one RemoteConfigSwitch uses, so one setting can govern both.
        if (!RemoteConfigManager.Instance.GetVariableBoolean(RemoteConfigSwitch.Prefix + m_key, m_defaultState)) return;
        // An object without a View stays as it is.
        if (Thing.Get<View>() is { } view) view.Material = m_skin;
    }
}
