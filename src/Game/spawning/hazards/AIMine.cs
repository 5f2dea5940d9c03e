/*
 * Runs a floating hazard that ends either in a blast or in a mouth. FirstFrame fixes its resting
 * place and asks IsFoodFor whether the player may eat it; the answer sets its layer and whether
 * touching it sets it off, and is renewed when the wereshark transforms. Frame works out the
 * bobbing pose and PhysicsStep applies it, until a vortex or a bite takes over. Contact and fire
 * both lead to Explode, which acts once and removes the mine, while OnBitten only marks it dead
 * and leaves Frame to shrink it.
 */
using ZELK.MissionSystem;

/// <summary>
/// A mine bobs and turns until the shark, a fire or another blast sets it off. The largest sharks eat it instead, and so do those with
/// jaws of steel.
/// </summary>
public class AIMine : AI, IBursting
{
    private const float SlowestSuction = 10, FastestSuction = 100;

    /// <summary>Many a mine is larger than the head that swallows it: it becomes as small as a bite, and how fast.</summary>
    private const float SizeOfBite = 0.3f, RateOfShrinking = 14;

    [Stored] public bool m_disableBob;
    [Stored] public float m_bobbingRange = 1;

    /// <summary>Degrees a second.</summary>
    [Stored] public float m_bobbingRateMin = 100, m_bobbingRateMax = 130, m_rotSpeedMin = 40, m_rotSpeedMax = 80;

    [Stored] public Thing m_debrisPrefab = null!;
    [Stored] public int m_numDebris = 8, m_maxDebrisBubbleTrails = 4;
    [Stored] public float m_debrisSpeedMin = 2, m_debrisSpeedMax = 8, m_debrisRotSpeedMin = 40, m_debrisRotSpeedMax = 80;
    [Stored] public float m_debrisExtraScale = 1;

    [Stored] public bool m_vanishWhenEaten;
    [Stored] public int m_inediblePointsForKilling = 125;
    [Stored] public MineExplosion m_mineExplosionPrefab = null!;

    private Vector3 m_startPos, m_bobbingPos, m_sizeOfBite;
    private float m_bobbingRate, m_bobbingPhase, m_rotAngle, m_rotSpeed, m_vortexStateTime;
    /// <summary>
    /// m_dead means bitten and m_exploded means blown up. They are set separately, so a bitten mine
    /// can still explode.
    /// </summary>
    private bool m_dead, m_inVortex, m_exploded, m_edibleToPlayer;
    private int m_pointsForBlowingUp, m_ownLayer;
    private WeresharkController? m_wereshark;

    /// <summary>
    /// Built anew from the stored fields at each reading. With the defaults, the first 4 of 8
    /// pieces trail bubbles.
    /// </summary>
    Burst IBursting.Burst => new(m_debrisPrefab, m_numDebris, m_maxDebrisBubbleTrails, m_debrisExtraScale,
        (m_debrisSpeedMin, m_debrisSpeedMax), (m_debrisRotSpeedMin, m_debrisRotSpeedMax));

    /// <summary>
    /// A mine without an Edible has no points of its own, so the stored number stands in.
    /// </summary>
    protected override void Wake() => m_pointsForBlowingUp = Get<Edible>()?.m_pointsForKilling ?? m_inediblePointsForKilling;

    protected override void FirstFrame()
    {
        m_state = State.idle;
        m_startPos = m_bobbingPos = Thing.Position;
        m_bobbingRate = Util.RandRange(m_bobbingRateMin, m_bobbingRateMax);
        (m_bobbingPhase, m_rotAngle) = (Util.RandAngleDegrees(), Util.RandAngleDegrees());
        m_rotSpeed = Util.RandRange(m_rotSpeedMin, m_rotSpeedMax) * (Util.RandBool() ? 1 : -1);
        // Must be remembered before OnFinishTransformation, which may move the mine to the fish
        // layer.
        m_ownLayer = Thing.Layer;
        if (GameLogic.player is not { } shark) return;
        // The event reports only later changes, so the first answer is fetched by hand.
        OnFinishTransformation();
        m_wereshark = shark.WeresharkController;
        if (m_wereshark.Alive()) m_wereshark.OnFinishTransformation += OnFinishTransformation;
    }

    /// <summary>
    /// Without this the wereshark would go on calling a mine that has been removed.
    /// </summary>
    protected override void Removed() { if (m_wereshark.Alive()) m_wereshark.OnFinishTransformation -= OnFinishTransformation; }

    /// <summary>
    /// The last alternative stands alone: a wolf eats any mine, even when there are no stats. For
    /// an ultra mine only m_eatUltramines counts otherwise; MineEater helps with ordinary mines
    /// alone.
    /// </summary>
    private bool IsFoodFor(ZELK.Player shark) => App.sharkStats.Alive() && App.sharkStats.GetStats(shark.SharkType) is { } stats
        && (Get<TypeAttributes>() is { ID: TypeAttributes.TypeID.ultraMine } ? stats.m_eatUltramines : stats.m_eatMines || shark.MineEater) || shark.IsWolf;

    /// <summary>
    /// Works in both directions: a shark that can no longer eat the mine gets it back on its own
    /// layer, and touching it is dangerous again.
    /// </summary>
    public void OnFinishTransformation()
    {
        if (GameLogic.player is not { } shark) return;
        m_edibleToPlayer = IsFoodFor(shark);
        Thing.Layer = m_edibleToPlayer ? GameLayers.Fish : m_ownLayer;
    }

    // ---- moving

    protected override void Frame()
    {
        if (App.paused) return;
        if (m_dead)
        {
            // The exponential makes the shrinking independent of the frame rate. In 0.1 s about
            // 75% of the remaining way is covered, so a scale of 1 heading for 0.3 reaches about
            // 0.47.
            Thing.LocalScale = Maths.Lerp(Thing.LocalScale, m_sizeOfBite, 1 - MathF.Exp(-RateOfShrinking * Clock.Delta));
            return;
        }
        if (m_inVortex)
        {
            UpdateVortexMovement();
            return;
        }
        // Wrapping keeps the angle small without a jump, since the sine repeats: 355 plus 10
        // becomes 5.
        m_bobbingPhase = Maths.Repeat(m_bobbingPhase + Clock.Delta * m_bobbingRate, 360);
        m_bobbingPos.Y = m_startPos.Y + m_bobbingRange * MathF.Sin(m_bobbingPhase * Maths.ToRadians);
        m_rotAngle = Maths.Repeat(m_rotAngle + Clock.Delta * m_rotSpeed, 360);
    }

    protected override void PhysicsStep()
    {
        // Position and rotation are overwritten together, so m_disableBob stops the turning too.
        if (!m_dead && !m_disableBob) (Thing.Position, Thing.Rotation) = (m_bobbingPos, Maths.About(Vector3.UnitY, m_rotAngle));
    }

    public override bool CanBeLured() => false;

    public override bool CanBeVortexStunned() => !m_dead && !m_inVortex && base.CanBeVortexStunned();

    public override void OnVortexStun()
    {
        // Setting m_disableBob keeps PhysicsStep from putting the mine back on its bobbing path
        // while the vortex pulls it.
        m_inVortex = m_disableBob = true;
        m_vortexStateTime = 0;
        if (Get<Body>() is { } body) body.Kinematic = false;
    }

    private void UpdateVortexMovement()
    {
        if (GameLogic.player?.vortex.OrNone() is { } vortex && Get<Body>() is { } body)
        {
            // The pull strengthens with time: 10 at the start, 55 after half a second, 100 after a
            // full one.
            vortex.MoveObjectToSuctionPos(body, Maths.Lerp(SlowestSuction, FastestSuction, m_vortexStateTime), m_vortexStateTime, 1, 0, 0.5f);
        }
        m_vortexStateTime += Clock.Delta;
    }

    // ---- its end

    protected override void ContactBegan(Contact contact)
    {
        // A mine the shark can eat ignores the touch, so that it can be bitten instead.
        if (!m_edibleToPlayer && contact.Other.Has<ZELK.Player>()) Explode(true, false);
    }

    public override void OnIgnite(float igniteTime, KillAccumulator? killAccumulator)
    {
        m_state = State.ignited;
        Explode(true, false);
    }

    /// <summary>Blows it up, once. Only a blast that kills creatures sets off other mines.</summary>
    public void Explode(bool damagePlayer, bool killEdibles)
    {
        if (m_exploded) return;
        // Set before the blast goes off, so that a call coming back from it ends at the check
        // above.
        m_exploded = true;
        SpawnExplosionDebris();
        m_mineExplosionPrefab.SetOff(Thing.Position, damagePlayer, killEdibles);
        if (GameLogic.player is { IsGoldRushAndInvencible: true } shark)
        {
            // Only a player in gold rush is paid for a blast.
            shark.AwardPointsHealthBoostCoinsGemsGrowth(m_pointsForBlowingUp, 0, 0, 0, 0, 0);
            Surroundings.Note(shark.GetPointsEarned(m_pointsForBlowingUp).ToString(), Thing.Position);
        }
        // The blast that sets it off has counted it already, as it counts all that it kills.
        if (!m_dead) Debris.CountAsKilled(Thing, killEdibles ? Edible.DeathCause.BlownUp : Edible.DeathCause.SelfDestruct);
        // Comes last because the steps above still need the mine's position and components. It
        // counts as a real death, not as culling.
        SpawnerManager.KillObject(Thing, false);
    }

    public void SpawnExplosionDebris() => Debris.Scatter(this);

    /// <summary>
    /// Does not remove the mine. Setting m_dead stops the bobbing, starts the shrinking in Frame
    /// and keeps a later Explode from counting the kill.
    /// </summary>
    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        m_dead = true;
        // Measured from the size at the moment of the bite: a scale of 2 shrinks towards 0.6.
        m_sizeOfBite = Thing.LocalScale * SizeOfBite;
        if (m_vanishWhenEaten)
        {
            if (Thing.GetBelow<View>() is { } view) view.Visible = false;
            SpawnExplosionDebris();
            // The kill is reported here only for a mine that vanishes, and without the museum
            // count that CountAsKilled would add.
            MissionEventManager.Instance.FireKillEvent(Get<TypeAttributes>(), Edible.DeathCause.SelfDestruct);
        }
        // Bubbles need water around them and a living eater with a mouth to come from.
        if (Thing.Position.Y < GameLogic.WaterHeight && eater.Alive() && eater.mouthPoint is { } mouth)
        {
            ParticleManager.EmitBatchedParticle(ParticleManager.ID.bubbleExplosion, mouth.Position);
        }
    }
}
