/// <summary>A snowman. Once he has noticed the shark, he lobs snowballs at it whenever it is at about his height.</summary>
public class AISnowman : AI
{
    private const float ShortestFlight = 0.1f;

    /// <summary>
    /// Each snowball pushes the shark back and leaves it numb, and one that lies on the ice would never reach the water. So he lets that one alone for
    /// so many seconds more.
    /// </summary>
    private const float SecondsOfMercy = 2;

    [Stored] public float m_spotPlayerDistance = 2, m_attackRangeY = 2;
    [Stored] public Thing m_snowBallPrefab = null!, m_snowmanHand = null!;

    /// <summary>The speed is that over the ground.</summary>
    [Stored] public float m_snowBallSpeed = 0.5f, m_snowBallDamage;

    private SnowManAnimControl m_animControl = null!;
    /// <summary>
    /// Nothing sets m_hasSpottedPlayer back, so he is surprised by the shark once and stays on the
    /// alert from then on.
    /// </summary>
    private bool m_dying, m_laserStunned, m_frozen, m_vortexStunned, m_hasSpottedPlayer;
    /// <summary>
    /// Mercy runs on below zero; all that matters is whether it is above.
    /// </summary>
    private float m_laserStunTime, m_frozenTime, m_vortexStunTime, mercy;

    /// <summary>His first child marks his foot. Without ground below him he stays as high as he was put.</summary>
    protected override void FirstFrame()
    {
        m_animControl = Get<SnowManAnimControl>()!;
        var at = Thing.Position.WithZ(0);
        var ground = GameLogic.GetGroundHeight(at, float.PositiveInfinity);
        // The root is raised by as much as the foot lies below it: with ground at -4 and the foot
        // at a local Y of -1.5, he stands at -2.5.
        Thing.Teleport(float.IsFinite(ground) ? at.WithY(ground - Thing.Children[0].LocalPosition.Y) : at);
    }

    protected override void Frame()
    {
        if (App.paused || m_dying) return;
        if (GameLogic.player is { } shark) UpdateAnimation(shark);
        if (StunClock.Ends(ref m_laserStunned, ref m_laserStunTime)) Get<Edible>()?.OnLaserStunTimeOut();
        if (StunClock.Ends(ref m_frozen, ref m_frozenTime)) Get<Edible>()?.OnFrozenTimeOut();
        if (!m_vortexStunned) return;
        Suction.Pull(Get<Body>(), m_vortexStunTime);
        m_vortexStunTime += Clock.Delta;
    }

    private void UpdateAnimation(ZELK.Player shark)
    {
        var way = shark.position - Thing.Position;
        // Filled up again in each frame in which the shark is both iced and beached, so the two
        // seconds begin when it is no longer both.
        mercy = shark is { IsIced: true, isBeached: true } ? SecondsOfMercy : mercy - Clock.Delta;
        switch (m_animControl.state)
        {
            // Here the full distance counts, in contrast to the throws below, which look only at
            // the difference in height.
            case AnimControl.State.idle when !m_hasSpottedPlayer && way.Length() < m_spotPlayerDistance && shark.CanBeAttacked():
                m_animControl.PlaySpotPlayer();
                m_hasSpottedPlayer = true;
                break;
            case AnimControl.State.turn:
            // The guard belongs to this label alone: a turn is acted on in whatever frame it is
            // seen, an attack only when its clip has run out, so that a throw is not cut short.
            case AnimControl.State.attack when m_animControl.isFinished:
                // The choice is made anew after each throw. A shark that is out of reach in
                // height, cannot be attacked or is being spared sends him back to searching.
                if (mercy > 0 || !shark.CanBeAttacked() || MathF.Abs(way.Y) >= m_attackRangeY) m_animControl.PlaySearchForPlayer();
                else if (way.X < 0) m_animControl.PlayThrowSnowBallLeft();
                else m_animControl.PlayThrowSnowBallRight();
                break;
        }
    }

    public void OnAnimEvent(AnimControl.AnimEventData data)
    {
        // The ball leaves at the clip's shoot event and not when the throw is chosen, so he may
        // have died in the meantime.
        if (data.animEvent == AnimControl.AnimEvent.shoot && !m_dying) ThrowSnowBall();
    }

    private void ThrowSnowBall()
    {
        if (GameLogic.player is not { } shark) return;
        // The flight is worked out in the plane Z 0, so the hand's own depth is dropped.
        var from = m_snowmanHand.Position.WithZ(0);
        var way = shark.position - from;
        // The time follows from the distance along X. The lower bound keeps the division below
        // from blowing up when the shark is straight above or below the hand.
        var flight = MathF.Max(ShortestFlight, MathF.Abs(way.X) / m_snowBallSpeed);
        // Solves way.Y = rise * flight + gravity * flight² / 2 for the rise. With a speed of 5, a
        // way of (10, 1) and a gravity of -10, the flight lasts 2 and the rise is (1 + 20) / 2 =
        // 10.5; after 2 seconds the ball is at 21 - 20 = 1. It is aimed at where the shark is now,
        // with no allowance for its movement.
        var rise = (way.Y - Physics.Gravity.Y * flight * flight / 2) / flight;
        var ball = SpawnerManager.Spawn(m_snowBallPrefab, null, from, Quaternion.Identity, 1, -1);
        ball.Get<Projectile>()!.Init(new Vector3(way.X > 0 ? m_snowBallSpeed : -m_snowBallSpeed, rise, 0), m_snowBallDamage, false);
        Surroundings.Play(Sfx.sfx_lobSnowball, Thing.Position);
    }

    // ---- what happens to him

    public override bool CanBeLaserStunned() => !m_dying && !m_laserStunned && !m_frozen && !m_vortexStunned;
    public override bool CanBeFrozen() => false;
    public override bool CanBeVortexStunned() => false;
    public override bool CanBeLured() => false;

    public override void OnLaserStun(float stunTime) => (m_laserStunned, m_laserStunTime) = (true, stunTime);
    public override void OnFreeze(float freezeTime) => (m_frozen, m_frozenTime) = (true, freezeTime);

    public override void OnVortexStun()
    {
        (m_vortexStunned, m_vortexStunTime) = (true, 0);
        // A snowman may have no body. If he has one, its lock on Z is lifted so that the suction
        // can draw him out of the plane.
        if (Get<Body>() is { } body) body.FreezePosition &= ~Axes.Z;
    }

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        // Ends all work in Frame, the vortex pull included, and silences a shoot event that the
        // running clip may still send.
        m_dying = true;
        ParticleManager.EmitBatchedParticle(ParticleManager.ID.splashLarge, Thing.Position);
        ParticleManager.EmitBatchedParticle(ParticleManager.ID.icicles, Thing.Position);
    }

    public override void OnIgnite(float igniteTime, KillAccumulator? killAccumulator)
    {
        (m_dying, m_vortexStunned) = (true, false);
        // Fire kills him at once, whatever the burning time, and the kill is credited to the
        // player's eater. The flags are set first, so he already counts as dying when the edible
        // is told.
        Get<Edible>()?.OnBitten(Surroundings.PlayersEater, Edible.KillStyle.instagibs, killAccumulator);
    }
}
