/// <summary>A shield before the head in a gold rush. It stays off so far.</summary>
public sealed class HeadShield : Component
{
    [Stored] public float DamageMultiplier = 1;

    public bool IsHeadShieldActive { get; private set; }
    public void StartHeadShield() { }
    public void StopHeadShield() { }
}
