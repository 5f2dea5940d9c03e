/// <summary>stand-in</summary>
public partial class UIMenu_Main_SharkProgress : Component
{
    public void Setup(SharkType shark) { }
    public void refreshAttributes() { }
    public void PlayMaxLevelReachedParticleSystem() { }
}
