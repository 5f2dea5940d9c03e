/// <summary>Takes over the powers of what the shark eats. It copies nothing so far.</summary>
public sealed class ChangeAbility : Component
{
    public void OnEnemyBitten(TypeAttributes.TypeID type) { }
}
