namespace ZELK;

/// <summary>Homing ghosts from the mouth. None comes yet.</summary>
public sealed class GhostSharkAbility : Component
{
    public void FireGhostShark(Thing spawnPos, Thing currentTransform, float maxSpeed) { }
    public void PlayGhostSharkReady() { }
}
