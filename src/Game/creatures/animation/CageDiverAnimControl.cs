/// <summary>Divers who panic: in the cage, and at the surface.</summary>
public class CageDiverAnimControl : AnimControl
{
    public void PlayCagePanic() => PlaySimpleLoop(State.idle, AnimID.custom0);
    public void PlaySurfacePanic() => PlaySimpleLoop(State.idle, AnimID.custom1);
}
