/// <summary>Turns the shark into a wolf by night. It stays a shark so far.</summary>
public sealed class WeresharkController : Component
{
    public bool IsWolf { get; private set; }

    /// <summary>Hunger a second, in place of the shark's own.</summary>
    [Stored] public float HealthDrain = 1;

    [Stored] public float GravityScale = 1;

    public delegate void DelegateOnFinishTransformation();

    /// <summary>It has become a wolf, or a shark again.</summary>
    public DelegateOnFinishTransformation? OnFinishTransformation;

    public void UpdateStates() { }
}
