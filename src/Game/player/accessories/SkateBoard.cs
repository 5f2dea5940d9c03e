/*
 * Rolls a beached shark on a board that opens, sounds and folds with its state. In each frame
 * Frame sends control to Ride or Rest by height, beaching and jet pack, then runs the wheel and
 * trick timers. Ride sets inUse and starts the timeouts; Rest clears it once the board has folded.
 * PerformTrick is called from outside and relies on that same state to refuse a jump.
 */
using Player = ZELK.Player;

/// <summary>Unfolds below a beached shark and lets it roll. A boost is a jump then, and a strong one pays a coin.</summary>
public sealed class SkateBoard : Component
{
    private const string Open = "skateboard-open", Moving = "skateboard-moving", Flip = "skateboard-flip";
    private const float SecondsToOpen = 0.5f, SecondsToCollapse = 0.1f, SecondsToRoll = 1;
    private const float RadiusInUse = 1.25f, GrowthRate = 5, LoudestAtSpeed = 12, VolumeRate = 2, MostMomentum = 5;

    /// <summary>It folds below the first height, and unfolds so far above it.</summary>
    private const float ShoreOfMegaSharks = 2, UnfoldsAbove = 0.5f;
    private const float JumpOfMegaSharks = 1.5f, ShareOfBoostThatPays = 0.75f;

    [Stored] public float m_trickResetTime = 2, m_trickJumpStrength = 0.05f, m_angularMomentumStrength = 0.25f;
    [Stored] public CapsuleCollider m_collider = null!;

    private SoundSource m_sfxOnOff = null!, m_sfxLoop = null!;
    private ClipPlayer m_anim = null!;
    private Player? m_player;
    /// <summary>
    /// The first is the present loudness of the rolling, from 0 to 1. The others are seconds left,
    /// counted down to 0.
    /// </summary>
    private float m_actualPoint, m_trickTimeout, m_collapseTimeout, m_wheelRollTimeout;

    public bool inUse { get; private set; }

    /// <summary>The push of the slope it rolls on.</summary>
    public Vector3 angularMomentum { get; set; }

    protected override void FirstFrame()
    {
        m_player = AttachPointController.Wearer;
        if (!m_player.Alive())
        {
            Remove();
            return;
        }
        Thing.SetLayerBelow(GameLayers.Player);
        m_anim = Thing.GetBelow<ClipPlayer>()!;
        // Needs two sources on the board, in this order: single sounds, then the loop.
        var sources = Thing.GetAll<SoundSource>();
        (m_sfxOnOff, m_sfxLoop) = (sources[0], sources[1]);
        SetBoardState(false);
        Surroundings.Play(Sfx.sfx_SkateBoardGo, m_sfxLoop);
        m_collider.Radius = 0;
    }

    public void SetBoardState(bool open)
    {
        // One clip serves both ways: forwards from 0, or backwards from its half second.
        if (m_anim.Play(Open) is { } clip) (clip.Speed, clip.Time) = open ? (1, 0) : (-1, SecondsToOpen);
        Surroundings.Play(Sfx.sfx_CraneRelease, Thing.Position);
        m_anim.Stop(Moving);
        m_anim[Moving]!.Layer = 2;
    }

    protected override void Frame()
    {
        if (!m_player.Alive()) return;
        // For a mega shark at 2.3 this gives 0.3, so its board unfolds only above 2.5.
        var height = m_player.position.Y - (m_player.IsMegaShark ? ShoreOfMegaSharks : 0);
        // Between 0 and 0.5 neither side wins: a folded board stays folded and an open one stays
        // open, so it does not flutter at the shoreline.
        if (m_player.isBeached && !m_player.isJetPackBoosting && height > UnfoldsAbove) Ride(m_player);
        else Rest(folds: height < 0 || m_player.isJetPackBoosting);
        UpdateWheels();
        if (m_trickTimeout > 0) m_trickTimeout -= Clock.Delta;
    }

    private void Ride(Player shark)
    {
        // Only on the frame of unfolding; later frames must not restart the clip or the timeouts.
        if (!inUse)
        {
            m_collapseTimeout = SecondsToCollapse;
            m_wheelRollTimeout = SecondsToRoll;
            inUse = true;
            SetBoardState(true);
        }
        Rumble(shark.velocity.Length());
        m_collider.Radius = Maths.Lerp(m_collider.Radius, RadiusInUse, GrowthRate * Clock.Delta);
        // The sign turns with the board: a velocity of -8 gives 2 when its right side points to
        // negative X.
        m_anim[Moving]!.Speed = shark.velocity.X / 4 * (Thing.Right.X > 0 ? 1 : -1);
        var push = angularMomentum.X + shark.beachNormal.X * m_angularMomentumStrength;
        // Kept within 5 either way: 4.9 plus a normal of 0.6 times 0.25 makes 5.05, which is cut
        // to 5.
        angularMomentum = new Vector3(Math.Clamp(push, -MostMomentum, MostMomentum), 0, 0);
    }

    private void Rumble(float speed)
    {
        // A silent loop means that the ride has just begun, so the landing is heard once.
        if (!m_sfxLoop.IsPlaying)
        {
            m_sfxLoop.Play();
            Surroundings.Play(Sfx.sfx_SkateBoardLand, m_sfxOnOff);
            m_sfxOnOff.Pitch = Dice.Between(0.9f, 1.1f);
        }
        // At speed 6 the aim is 0.5, which takes a quarter of a second from silence.
        m_actualPoint = Maths.MoveTowards(m_actualPoint, Maths.Clamp01(speed / LoudestAtSpeed), VolumeRate * Clock.Delta);
        m_sfxLoop.Volume = App.paused ? 0 : m_actualPoint;
    }

    private void Rest(bool folds)
    {
        if (m_sfxLoop.IsPlaying) m_sfxLoop.Stop();
        // The time to collapse runs only while folding is asked for, so an open board that merely
        // rests above the shore stays open.
        if (inUse && folds && Util.SubClamp(ref m_collapseTimeout, Clock.Delta, 0))
        {
            SetBoardState(false);
            (inUse, m_collider.Radius) = (false, 0);
        }
        angularMomentum = Maths.Lerp(angularMomentum, Vector3.Zero, Clock.Delta);
    }

    public void UpdateWheels()
    {
        // The wheels start once, in the frame the time runs out, so that the clip of opening or
        // flipping can end first.
        if (inUse && m_wheelRollTimeout > 0 && Util.SubClamp(ref m_wheelRollTimeout, Clock.Delta, 0)) m_anim.Play(Moving);
    }

    /// <summary>Spends all boost on one jump.</summary>
    public void PerformTrick()
    {
        // Refused with a jet pack, off the board, within the reset time of the last trick, and
        // while the board still opens or flips.
        if (m_player.OrNone() is not { hasJetPack: false } shark || !inUse || m_trickTimeout > 0 || m_wheelRollTimeout > 0) return;
        m_trickTimeout = m_trickResetTime;
        // A mega shark with a boost of 20 gets 0.05 * 1.5 * 20 = 1.5, which is added to its
        // velocity along its own up.
        var strength = m_trickJumpStrength * (shark.IsMegaShark ? JumpOfMegaSharks : 1) * shark.boostPower;
        shark.ApplyJolt(shark.Thing.Up * strength + shark.velocity, 1);
        Surroundings.Play(Sfx.sfx_SkateBoardLand, m_sfxOnOff);
        // Strictly more than three quarters: of 100, 76 pays and 75 does not.
        if (shark.boostPower > ShareOfBoostThatPays * shark.boostPowerMax) FlipForCoin(shark);
        // Must come last, since both the strength and the pay are read from the boost.
        shark.boostPower = 0;
    }

    private void FlipForCoin(Player shark)
    {
        CoinsDealer.Instance.InstantiateCoins(Thing.Position, 1);
        shark.AwardPointsHealthBoostCoinsGemsGrowth(0, 0, 0, 1, 0, 0);
        m_anim.Stop(Moving);
        m_anim.Play(Flip, fromStart: true);
        // Lets UpdateWheels start the rolling clip again after the flip.
        m_wheelRollTimeout = SecondsToRoll;
        Powers.SayAt(Thing.Position, "IG_TEXTPULSE_SK_SKATE_TRICK");
        Surroundings.Play(Sfx.sfx_CollectCoins, Thing.Position);
        if (shark.animControl is { } clips) clips.PlaySpin();
    }
}
