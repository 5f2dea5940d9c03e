/// <summary>A shark of another player, which takes several bites. For now one is enough.</summary>
public partial class AIEnemyPlayers : AIGenericFish
{
    public virtual bool IsDead => true;

    public event Action? OnDamageTaken;

    public void Kill() => OnDamageTaken?.Invoke();
    public virtual void TakeDamage() => OnDamageTaken?.Invoke();
}
