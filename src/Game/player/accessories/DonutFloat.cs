/// <summary>A swim ring that takes the bite of a large enemy and pushes the shark away.</summary>
public sealed class DonutFloat : Component
{
    /// <summary>Share of the speed that is kept at a wall, and the chance of a word about it.</summary>
    [Stored] public float m_bounciness = 0.9f, m_bounceQuipChance = 0.5f;

    /// <summary>A push is on.</summary>
    public bool hasBeenBitten => false;

    public Vector3 biteDirection { get; set; }
    public Vector3 CurrentSpeed => Vector3.Zero;
    public void Init(SharkType sharkType) { }
    public bool IsInmune() => false;
    public void OnBitten(Vector3 direction) { }
    public void OnRevive() { }
}
