/// <summary>Hides the shark among enemies of its kind. It never does so far.</summary>
public sealed class CloakingAbility : Component
{
    public bool IsCloaking { get; private set; }
}
