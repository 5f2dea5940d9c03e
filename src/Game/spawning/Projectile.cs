/// <summary>Something that was shot or thrown.</summary>
public partial class Projectile : Component
{
    public static void ResetPersistantLives() { }
}
