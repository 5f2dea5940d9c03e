/// <summary>
/// Leaks a cloud that hurts the shark wherever a puff of it touches. Fire blows it up, to the player's gain. It stands along its
/// forward axis, and its first mesh only marks the room of the cloud.
/// </summary>
public sealed class ToxicBarrel : Component, IBursting
{
    public enum EState { Idle, Ignited }

    private const int MostParticles = 100;

    /// <summary>With only this share of its life left, a puff is too thin to hurt.</summary>
    private const float FadedShare = 0.1f;

    private const float TextBelowPoints = 3;

    [Stored] public float m_damagePerSecond = 1, m_particleHitDistance = 0.2f, m_maxIgnitedTime = 0.3f;
    [Stored] public Thing m_particleSystemPrefab = null!, m_igniteParticleSystemPrefab = null!;

    [Stored] public Thing m_debrisPrefab = null!;
    [Stored] public int m_numDebris = 8, m_maxDebrisBubbleTrails = 4;
    [Stored] public float m_debrisSpeedMin = 2, m_debrisSpeedMax = 8, m_debrisRotSpeedMin = 40, m_debrisRotSpeedMax = 80;
    [Stored] public float m_debrisExtraScale = 1;

    [Stored] public MineExplosion m_mineExplosionPrefab = null!;
    [Stored] public int m_pointsForBlowingUp = 500;

    /// <summary>
    /// Moves once, from Idle to Ignited, and nothing sets it back. The cloud hurts only while Idle;
    /// Ignited only counts down to the blast.
    /// </summary>
    private EState m_state;
    private ParticleView? m_cachedParticleSystem;
    private CapsuleCollider? m_cachedPlayerCapsuleCollider;
    private float m_ignitedTime;
    private bool m_exploded;

    Burst IBursting.Burst => new(m_debrisPrefab, m_numDebris, m_maxDebrisBubbleTrails, m_debrisExtraScale,
        (m_debrisSpeedMin, m_debrisSpeedMax), (m_debrisRotSpeedMin, m_debrisRotSpeedMax));

    protected override void FirstFrame()
    {
        // Must come before the cloud is made below, which takes over this rotation.
        Thing.Rotation = Maths.About(Vector3.UnitX, 270);
        if (Thing.GetBelow<MeshView>() is { } marker) marker.Visible = false;
        m_cachedPlayerCapsuleCollider = GameLogic.player?.Get<CapsuleCollider>();
        m_cachedParticleSystem = Debris.Show(m_particleSystemPrefab, Thing.Position, Thing.Rotation, Thing).Get<ParticleView>();
    }

    protected override void Frame()
    {
        if (App.paused) return;
        // Fire leads to a blast with damagePlayer false and killEdibles true: the shark goes
        // unhurt while creatures near the barrel die.
        if (m_state == EState.Idle) HurtSharkInCloud();
        else if ((m_ignitedTime += Clock.Delta) >= m_maxIgnitedTime) Explode(false, true);
    }

    private void HurtSharkInCloud()
    {
        // The pattern also fails when there is no player, so shark is never null below.
        if (GameLogic.player is not { poisonInvulnerabilityTimer: <= 0, CanBePoisoned: true } shark) return;
        if (!m_cachedParticleSystem.Alive() || !m_cachedPlayerCapsuleCollider.Alive()) return;
        if (Touches(m_cachedParticleSystem, m_cachedPlayerCapsuleCollider))
        {
            shark.OnAttackDamage(m_damagePerSecond * Clock.Delta, Thing, ZELK.Player.DamageBlood.none, true);
        }
    }

    private bool Touches(ParticleView cloud, CapsuleCollider body)
    {
        // The body is taken as a line from a to b with a thickness, flat in the XY plane. If the
        // helper returns 0.5, the default hit distance makes reach 0.7: a puff centred 0.6 from
        // the line touches, one at 0.8 does not.
        var reach = MathUtils.GetCapsuleColliderInfo2D(body, out _, out var a, out var b) + m_particleHitDistance;
        // At most the first 100 puffs are tested, which bounds the work of each frame; the smaller
        // of the two counts keeps the slice within the puffs that exist.
        foreach (ref readonly var puff in cloud.Particles[..Math.Min(cloud.Count, MostParticles)])
        {
            // A puff with a life of 2 stops hurting at age 1.8, when 0.2 is left.
            if (puff.Life - puff.Age <= FadedShare * puff.Life) continue;
            // Puffs may be stored relative to the cloud, and must then be brought into world space
            // to be compared with the body.
            var at = (cloud.Preset!.InWorld ? puff.Position : cloud.Thing.PointToWorld(puff.Position)).XY();
            if (Vector2.Distance(at, MathUtils.GetClosestPointOnLineSegment(a, b, at)) < reach) return true;
        }
        return false;
    }

    /// <summary>The shark's fire has reached it.</summary>
    public void Ignite()
    {
        // A second touch of fire must not restart the countdown. Before FirstFrame has made the
        // cloud, this does nothing.
        if (m_state == EState.Ignited || !m_cachedParticleSystem.Alive()) return;
        m_cachedParticleSystem.StopAll();
        m_cachedParticleSystem.Thing.On = false;
        Debris.Show(m_igniteParticleSystemPrefab, Thing.Position, Quaternion.Identity, Thing);
        (m_ignitedTime, m_state) = (0, EState.Ignited);
    }

    public void Explode(bool damagePlayer, bool killEdibles)
    {
        if (m_exploded) return;
        // Set before anything else happens, so a call that comes back in through the blast or the
        // kill cannot award the points twice.
        m_exploded = true;
        Debris.Scatter(this);
        m_mineExplosionPrefab.SetOff(Thing.Position, damagePlayer, killEdibles);
        GameLogic.player?.AwardPointsHealthBoostCoinsGemsGrowth(m_pointsForBlowingUp, 0, 0, 0, 0, 0);
        // The points are already awarded here, so the gain does not depend on there being a screen
        // to show it on.
        if (GameLogic.Messages.OrNone() is { } messages) Announce(messages);
        Debris.CountAsKilled(Thing, Edible.DeathCause.BlownUp);
        // Comes last, because the steps above still use the barrel and its position.
        SpawnerManager.KillObject(Thing, false);
    }

    private void Announce(ScreenMessage messages)
    {
        // Shows what GetPointsEarned makes of the points, not the raw number.
        if (GameLogic.player is { } shark) messages.ShowPoints(shark.GetPointsEarned(m_pointsForBlowingUp), Vector3.Zero, Thing.Position);
        messages.ShowMessage(ScreenMessage.EPresetStyle.Floating, Localization.Get("IG_TEXTPULSE_VIZIZADER_BARREL"), messages.m_explodeColor,
            messages.m_explodeMaterial, Vector3.Zero, Thing.Position - Vector3.UnitY * TextBelowPoints);
    }
}
