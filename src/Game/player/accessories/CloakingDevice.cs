/// <summary>Makes the shark invisible while it attacks nobody. It does not work yet.</summary>
public sealed class CloakingDevice : Component
{
    public bool IsCloaking() => false;
    public void DisableDevice() { }
}
