/// <summary>On the trigger of an ice ray: freezes what that touches.</summary>
public sealed class IceRayHitDetector : Component
{
    private const float CreatureTime = 10, SharkTime = 2.5f, DamageRate = 8;

    [Stored] public bool canDamagePlayer;

    protected override void TriggerEntered(Collider other)
    {
        var root = Util.GetRootPrefab(other.Thing);
        if (root.Get<Edible>() is { } edible && edible.CanBeFrozen()) edible.OnFreeze(CreatureTime);
        if (canDamagePlayer) root.Get<ZELK.Player>()?.OnIceTouch(DamageRate, SharkTime, IceMineExplosion.Tint, null, true, "");
    }
}
