/// <summary>Takes the markers of the pumpkins that are found off the map.</summary>
public sealed class PumpkinMapManager : Component
{
    /// <summary>By the pumpkins' numbers.</summary>
    [Stored] public Thing[] m_Pumpkins = [];

    protected override void FirstFrame()
    {
        PumpkinManager.HandlePumpkinCollected = OnPumpkinCollected;
        for (var i = 0; i < m_Pumpkins.Length; i++) if (PumpkinManager.IsFound(i)) OnPumpkinCollected(i);
    }

    public void OnPumpkinCollected(int pumpkinNumber) { if ((uint)pumpkinNumber < m_Pumpkins.Length) Show(m_Pumpkins[pumpkinNumber], false); }

    protected override void Removed() => PumpkinManager.HandlePumpkinCollected = null;
}
