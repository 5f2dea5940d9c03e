/// <summary>It hunts nobody, but stabs the shark when their paths cross.</summary>
public class AISailfish : AIGenericFish
{
    [Stored] public float m_stabPredictionTime = 0.5f, m_timeToAttack = 2;

    /// <summary>
    /// Spent by a stab that lands, and given back by Frame after m_timeToAttack seconds.
    /// </summary>
    private bool m_allowAttack = true;
    private float m_currentTimeToAttack;

    protected override void Wake() => m_currentTimeToAttack = m_timeToAttack;

    protected override void Frame()
    {
        base.Frame();
        // The timer is lowered only while the stab is spent, because the first test cuts the
        // second short.
        if (m_allowAttack || (m_currentTimeToAttack -= Clock.Delta) > 0) return;
        (m_allowAttack, m_currentTimeToAttack) = (true, m_timeToAttack);
    }

    protected override void CheckEvadeOrAttack()
    {
        if (GameLogic.player is not { CachedCollider: { } body } shark || !shark.CanBeAttacked()) return;
        // A shark that eats sailfish is not stabbed by the one it is swallowing.
        if (!m_damagePoint.Alive() || shark.IsSailFishEater && Get<Edible>() is { isBeingSwallowed: true }) return;
        var (bill, box) = (m_damagePoint.Position, body.WorldBounds);
        // This comes before the test of the clip, since the bill also wounds during the attack
        // clip. The rest decides only whether a swimming fish starts that clip.
        CheckHit(shark, box.Contains(bill));
        if (ClipNow != AnimControl.State.swim) return;
        // Where the bill will be, seen from the shark, if both keep their velocities: 3 away and
        // closing at 4 a second leaves 1 after half a second.
        var gap = bill - shark.position + (m_rigidbody!.Velocity - shark.velocity) * m_stabPredictionTime;
        // The smallest half side of the box is used, so a long shark doesn't set off the clip from
        // far away.
        var reach = MathF.Min(box.Extents.X, MathF.Min(box.Extents.Y, box.Extents.Z)) + m_damagePointRadius;
        if (gap.Length() <= reach) m_animControl!.PlayAttack();
    }

    private void CheckHit(ZELK.Player shark, bool touches)
    {
        if (!touches || !m_allowAttack || ClipNow is not (AnimControl.State.swim or AnimControl.State.attack)) return;
        // While the shark still reacts to a hit it is spared, and the stab is not spent.
        if (shark.animControl is { state: AnimControl.State.hitReact }) return;
        shark.OnAttackDamage(m_playerAttackDamage, Thing, m_damageBlood, true);
        Surroundings.Play(Sfx.sfx_scuba_knife_attack, Thing.Position);
        m_allowAttack = false;
    }
}
