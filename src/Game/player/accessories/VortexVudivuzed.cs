/// <summary>Sucks prey into the shark's mouth. Not available yet.</summary>
public partial class VortexVudivuzed : Component
{
    [Stored] public bool m_alwaysEnabled;

    public void OnPlayerDead() { }
}
