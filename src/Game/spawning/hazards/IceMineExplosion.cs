/// <summary>The blast that freezes.</summary>
public sealed class IceMineExplosion : MineExplosion
{
    /// <summary>The colour of a frozen shark.</summary>
    public static readonly Colour Tint = new(0, 0, 1);

    /// <summary>For each second in the ice, in the very middle.</summary>
    [Stored] public float m_damageAmount = 10;

    [Stored] public float m_icedTime = 1;

    protected override void TriggerEntered(Collider other)
    {
        if (SharkToHurt(other) is { IsGoldRushAndInvencible: false } shark) Freeze(shark);
        // The edible is looked up on the root prefab, because the collider may belong to a child
        // of the creature.
        if (m_damageEdibles && Util.GetRootPrefab(other.Thing).Get<Edible>() is { } edible && edible.CanBeFrozen()) edible.OnFreeze(m_icedTime);
    }

    private void Freeze(ZELK.Player shark)
    {
        GetPlayerDamageInfo(out var factor, out var direction);
        var jolt = direction * (factor * m_mineExplosionData.MaxScale);
        // The jacket halves the throw and returns before OnIceTouch, so the shark is not frozen at
        // all.
        if (shark.HasFlakJacket())
        {
            shark.UseFlakJacket();
            shark.ApplyJolt(jolt / 2, 1);
            return;
        }
        shark.ApplyJolt(jolt, 1);
        // Only the damage fades with distance, the time does not: halfway to the rim the default
        // 10 becomes 5, still for the full m_icedTime.
        shark.OnIceTouch(m_damageAmount * factor, m_icedTime, Tint, null, true, "");
    }
}
