/// <summary>Something that was shot or thrown.</summary>
public partial class Projectile : Component
{
    public virtual void Init(Vector3 velocity, float damage, bool spawnedByPlayer) { }
    public static void ResetPersistantLives() { }
}
