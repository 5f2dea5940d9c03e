/// <summary>The pot bursts while the shark boosts.</summary>
public sealed class PotOfGoldAnimations : Component
{
    private const string Burst = "Burst", Idle = "Idle";

    private StateAnimator? m_anim;
    private bool m_isBoosting;

    protected override void FirstFrame() => m_anim = Thing.GetBelow<StateAnimator>();

    protected override void Frame()
    {
        var player = GameLogic.player;
        if (!player.Alive() || !m_anim.Alive() || player.isBoosting == m_isBoosting) return;
        // A change is taken up only once the animator has settled in the state it starts from.
        // Until then m_isBoosting keeps its old value, so the next frame compares again.
        if (m_anim.IsInTransition || m_anim.State != (player.isBoosting ? Idle : Burst)) return;
        m_isBoosting = player.isBoosting;
        m_anim[Burst] = m_isBoosting;
    }
}
