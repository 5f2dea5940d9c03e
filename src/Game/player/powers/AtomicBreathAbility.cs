/*
 * Fires a burst of flame from the player's shark and burns what lies along it. OnFireAtomicBreath
 * starts a burst; SetAbility switches flame, sound and m_isFiring together, and leaves the rest of
 * the ending to GoOut. While it burns, Frame counts the time, has Reach set m_dist, stretches the
 * flame to that length and hands what the sweep finds to Ignite, which picks the effect by the
 * kind of victim. Wake must come first, as it finds the shark and scales reach and radius.
 */
using AnimID = AnimControl.AnimID;
using DeathCause = Edible.DeathCause;

namespace ZELK;

/// <summary>A beam along its object's x axis. It grows to its reach, stops at land, breaks walls and burns all that it touches.</summary>
public sealed class AtomicBreathAbility : AbilityControl
{
    private const float SecondsToGrow = 0.5f, ChanceOfWords = 0.02f;

    /// <summary>How thick the shortest beam is, and from which share of the reach on it has its full girth.</summary>
    private const float LeastGirth = 0.45f, FullGirthAt = 0.7f;

    /// <summary>Words that do not move at all would appear where the last ones stood.</summary>
    private const float NoRise = 0.001f;

    /// <summary>The deeper the beam, the lower its voice.</summary>
    private const float LowPitch = 0.6f, HighPitch = 1.4f, LowAt = -260, HighAt = 40, PitchOfAir = 0.2f;

    private const int Burnable = GameLogic.layerBitsEdible | GameLogic.layerBitHitPlayerOnly | GameLogic.layerBitSolidEnemy | GameLogic.layerBitGarbage;

    [Stored] public float m_FlameDuration = 3;

    /// <summary>One unit long along its z axis, by which it is stretched.</summary>
    [Stored] public Thing m_vfx = null!;
    [Stored, Optional("then land shows no mark")] public ParticleView? m_impact;
    [Stored] public SoundSource m_flamingSfx = null!;
    [Stored] public float m_igniteTimeMin = 0.2f, m_igniteTimeMax = 3;

    /// <summary>Both are multiplied by the size that its object has when it wakes.</summary>
    [Stored] public float m_MaxFlameDistance = 5, m_MaxRadius = 1;
    [Stored] public bool m_isEvolved;
    [Stored] public DeathCause m_deathCause = DeathCause.AtomicBreath;

    /// <summary>Degrees by which the muzzle tilts on land.</summary>
    [Stored] public float m_standUpAngle = 29;
    [Stored] public AnimID m_clipInWater = AnimID.shoot;

    private readonly List<Hit> hits = [];
    private Player? m_player;
    private Hit m_hit;
    private float m_currentFlameTime, m_dist;
    private bool m_giantCrabHitDone, m_isFiring, m_wasBeached;
    private Quaternion m_vfxLies, m_vfxShown;

    public bool IsFiring => m_isFiring;

    /// <summary>
    /// After Wake this replaces a reach that is already scaled, so the distance must be given in
    /// final units.
    /// </summary>
    public void SetMaxDistance(float distance) => m_MaxFlameDistance = distance;
    public void SetRadius(float radius) => m_MaxRadius = radius;
    public float GetIgniteTime() => Dice.Between(m_igniteTimeMin, m_igniteTimeMax);

    protected override void Wake()
    {
        m_player = Thing.GetAbove<Player>();
        // Taken before any burst, because AfterFrame overwrites the rotation of the flame while it
        // burns.
        m_vfxLies = m_vfx.LocalRotation;
        // Pretends to burn, or SetAbility(false) would see no change and leave flame and sound as
        // they were.
        m_isFiring = true;
        SetAbility(false);
        m_MaxFlameDistance *= Thing.Scale.X;
        m_MaxRadius *= Thing.Scale.X;
    }

    public void OnFireAtomicBreath()
    {
        if (m_player.OrNone() is not { isDead: false } shark) return;
        if (shark.animControl is { state: AnimControl.State.wade or AnimControl.State.lay }) return;
        SetAbility(true);
        // Fired again during a burst, SetAbility changes nothing, but the clock goes back to zero:
        // the beam grows anew and lasts its full time.
        m_currentFlameTime = 0;
        Powers.EmptyCharge();
        Shoot(shark);
    }

    public override bool SetAbility(bool turnOn)
    {
        if (turnOn == m_isFiring) return false;
        m_vfx.On = m_flamingSfx.Loops = m_isFiring = turnOn;
        if (!turnOn) GoOut();
        else if (App.soundPlayer.Alive()) App.soundPlayer.PlayOwnClip(m_flamingSfx);
        return true;
    }

    private void GoOut()
    {
        m_giantCrabHitDone = false;
        m_flamingSfx.Stop();
        ShowImpact(false);
        if (!m_player.Alive()) return;
        m_wasBeached = m_player.isBeached;
        Powers.EndPose(m_player);
    }

    private void Shoot(Player shark)
    {
        shark.animControl?.UnPauseWalk();
        m_wasBeached = Powers.PlayShootPose(shark, m_clipInWater);
        // The half turn about y points the beam against the x axis of the parent; the tilt is
        // added only on land.
        Thing.LocalRotation = Maths.FromAngles(0, 180, m_wasBeached ? m_standUpAngle : 0);
    }

    protected override void Frame()
    {
        if (App.paused || !m_isFiring || m_player.OrNone() is not { } shark) return;
        m_currentFlameTime += Clock.Delta;
        if (m_currentFlameTime >= m_FlameDuration)
        {
            SetAbility(false);
            return;
        }
        var (from, way) = (Thing.Position, Thing.Right);
        // At a height of -110, half way between the limits, the pitch is 1.0. At 40 it is 1.4 and
        // 0.2 for the air, so 1.6.
        m_flamingSfx.Pitch = Maths.Lerp(LowPitch, HighPitch, Maths.Between(LowAt, HighAt, from.Y)) + (from.Y > 0 ? PitchOfAir : 0);
        Reach(from, way);
        // A flame that has no room is a small flame, not a wide one that is cut off.
        var girth = Maths.Lerp(LeastGirth, 1, Maths.Between(0, FullGirthAt, m_dist / m_MaxFlameDistance));
        // At 0.35 of the reach the girth is half way from 0.45 to 1, so 0.725. The length is
        // divided by the shark's scale, which the flame inherits, so that it measures m_dist in
        // the world.
        m_vfx.LocalScale = new Vector3(girth, girth, m_dist / shark.Thing.LocalScale.X);
        m_vfxShown = Thing.Rotation * m_vfxLies;
        Physics.SweepCapsule(from.XY0(), (from + way * m_dist).XY0(), m_MaxRadius, way, m_dist, hits, Burnable);
        // Burning one victim may destroy another that is still in the list, hence the check before
        // each.
        foreach (var hit in hits) if (hit.Collider.Alive()) Ignite(hit.Collider.Thing, shark);
        // Who gets on land or back into the water during a burst needs the other pose and tilt.
        if (shark.isBeached == m_wasBeached) return;
        Shoot(shark);
        shark.SharkCanMove = true;
    }

    /// <summary>The head may look a little aside in the picture: the beam is seen where it burns.</summary>
    protected override void AfterFrame() { if (m_isFiring) m_vfx.Rotation = m_vfxShown; }

    private void Reach(Vector3 from, Vector3 way)
    {
        // Worked out afresh each frame, so a beam cut short by land regains its length once the
        // way is free.
        m_dist = Maths.Lerp(0, m_MaxFlameDistance, m_currentFlameTime / SecondsToGrow);
        var hasHit = Physics.Ray(from, way, out m_hit, m_dist, GameLogic.layerBitDefault, triggers: false);
        ShowImpact(hasHit);
        if (!hasHit) return;
        var ground = m_hit.Collider.Thing;
        // A breakable wall does not shorten the beam, which burns on behind it in the same frame.
        if (ground.Tag == "BreakableWall") ground.GetAbove<BreakWallController>()?.DestroyWall(m_hit.Point);
        else m_dist = MathF.Min(m_hit.Distance, m_dist);
    }

    private void ShowImpact(bool show)
    {
        if (!m_impact.Alive()) return;
        if (show) m_impact.Thing.Position = m_hit.Point;
        // The mark follows the hit each frame, but only a change gets past here, or its particles
        // would start over all the time.
        if (m_impact.Thing.On == show) return;
        if (!show) m_impact.StopAll();
        m_impact.Thing.On = show;
        if (show) m_impact.PlayAll();
    }

    private void Ignite(Thing victim, Player shark)
    {
        // Kept now, as the victim may be gone by the time the words appear.
        var at = victim.Position;
        // The first kind that fits decides: an enemy that is also edible is destroyed, not set
        // alight.
        if (victim.Tag == "ToxicBarrel") victim.Get<ToxicBarrel>()?.Ignite();
        else if (victim.Tag == "GiantCrab" && !m_giantCrabHitDone)
        {
            victim.GetAbove<AIGiantCrab>()?.OnHitByPlayer();
            m_giantCrabHitDone = true;
        }
        else if (victim.GetAbove<AICollisionBasedEntity>() is { } enemy) enemy.Destroy(shark.eater);
        else if (victim.GetAbove<Edible>() is { } edible) Burn(edible, shark);
        else if (victim.Get<AISub>() is { } submarine) BlowUp(submarine, shark);
        // Rolled for each hit in each frame: one victim held for 50 frames brings about one text.
        if (Dice.Chance(ChanceOfWords)) Powers.SayAt(at, Words, NoRise, isDanger: true);
    }

    private string Words => m_deathCause != DeathCause.AtomicBreath ? "IG_TEXTPULSE_SHARKNAME_RAYSOFEXTINCTION"
        : m_isEvolved ? "IG_TEXTPULSE_VIZIZADEREVOLVED_ATOMICBREATH" : "IG_TEXTPULSE_VIZIZADER_ATOMICBREATH";

    private void Burn(Edible edible, Player shark)
    {
        edible.CauseOfDeath = m_deathCause;
        // The beam touches the same victim frame after frame; without this it would be lit again
        // each time, with a new burning time.
        if (edible.IsIgnited) return;
        var kills = new KillAccumulator(shark.position, 0, false);
        edible.OnIgniteAll(GetIgniteTime(), kills, m_isEvolved ? ParticleManager.ID.ignited : ParticleManager.ID.ignitedBlue);
        kills.ProcessKills(true);
    }

    private static void BlowUp(AISub submarine, Player shark)
    {
        submarine.m_pointsForKilling *= 2;
        // The message finds its receiver by name, so a renamed handler would no longer hear it.
        submarine.Thing.Tell("OnSelfDestruct", new KillAccumulator(shark.position, 0, false));
    }
}
