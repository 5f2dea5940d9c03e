/// <summary>A mouth that swallows the sea. It is shut so far.</summary>
public sealed class VoidMouthAbility : Component
{
    [Stored] public Vortex? Vortex;

    public bool IsVoidMouthActive() => false;
    public void AtivateVortex() { }
}
