/*
 * Drives a state machine with one step per frame: Search picks a boat, Approach moves the kraken
 * to a fixed offset from it, and Crush holds it there until the clip is over and then kills the
 * boat. From the pick onwards the player cannot steer and its collider is off. Each way back to
 * searching therefore passes through LetGo, which restores both, hides the grip and forgets the
 * target.
 */
using State = AnimControl.State;

/// <summary>The kraken swims by itself under a boat that lies ahead, takes hold of it and crushes it.</summary>
public sealed class CheckCrushBoat : Component
{
    public enum EState { Searching = 0, Positioning = 1, Animation = 2 }

    /// <summary>Where the kraken hangs, seen from the boat, and how it is turned in degrees.</summary>
    public sealed record BoatPosition(Vector3 position, Vector3 rotation);

    public const string BoatTag = "CrushBoat";

    private const float CloseEnough = 1;
    private const int PercentOfWords = 80;

    /// <summary>It has no room below a boat in shallower water.</summary>
    private const float LeastDepth = 5;

    /// <summary>A boat that sails on is grabbed after these seconds, however far it has come.</summary>
    private const float LongestApproach = 1.5f;

    /// <summary>It looks for boats in a ball whose middle lies so far ahead of the mouth.</summary>
    [Stored] public float m_detectionDistance = 5, m_detectionRadius = 5;
    [Stored] public float m_movementSpeed = 30;
    [Stored] public BoatPosition m_fishingBoatPosition = new(new(-2.08f, -3.39f, 0.22f), new(0, -23.35f, -8.64f));

    /// <summary>The arms that are seen around the boat.</summary>
    [Stored] public Thing m_grip = null!;

    /// <summary>
    /// One list reused by the search of each frame, so its content means nothing outside
    /// NearestBoat.
    /// </summary>
    private readonly List<Collider> ahead = [];
    private EState m_state;
    private ZELK.Player m_player = null!;
    private AnimControl m_animControl = null!;
    private PlayerMovementControl m_playerMovement = null!;
    private SoundSource m_audioSource = null!;
    private Thing? m_target;
    private BoatPosition m_currentBoat = null!;
    private float approachTime;

    protected override void Wake()
    {
        m_player = Get<ZELK.Player>()!;
        m_animControl = Get<AnimControl>()!;
        m_playerMovement = Get<PlayerMovementControl>()!;
        // The voice is chosen by its place among the sound sources of the object, so their order
        // matters.
        m_audioSource = Thing.GetAll<SoundSource>()[Powers.ToolVoice];
    }

    protected override void Frame()
    {
        if (App.paused) return;
        if (m_state == EState.Searching) Search();
        else if (m_target.OrNone() is not { IsActive: true } boat || m_player.isDead) LetGo();
        else if (m_state == EState.Positioning) Approach(boat);
        else Crush(boat);
    }

    private void Search()
    {
        // These conditions only keep an attack from starting. Once a boat is picked, a gold rush
        // that begins does not break it off; of the conditions here, only death is tested again.
        if (m_player.IsGoldRush || m_player.IsWhipOfChaosEnabled || m_player.IsDrilling || m_player.position.Y > 0) return;
        if (m_player.isDead || m_player.isInCinematic) return;
        // With the default 5 and 5 the ball begins at the mouth and ends 10 units ahead of it.
        m_target = NearestBoat(m_player.mouthPoint.Position + Thing.Right * m_detectionDistance);
        if (!m_target.Alive()) return;
        m_state = EState.Positioning;
        m_currentBoat = m_fishingBoatPosition;
        approachTime = 0;
        m_playerMovement.movementSpeed = m_movementSpeed;
        SetFree(false);
    }

    /// <summary>
    /// Compares squared distances, which give the same order without a root. The distance runs to
    /// the position of the boat, not to the edge of its collider, and null means that no tagged
    /// boat with enough water below was found.
    /// </summary>
    private Thing? NearestBoat(Vector3 middle)
    {
        Physics.Overlap(middle, m_detectionRadius, ahead, GameLogic.layerBitSolidEnemy);
        var (nearest, least) = ((Thing?)null, float.MaxValue);
        foreach (var collider in ahead)
        {
            var distance = Vector3.DistanceSquared(collider.Thing.Position, middle);
            if (collider.Thing.Tag == BoatTag && distance < least && HasRoomBelow(collider.Thing)) (nearest, least) = (collider.Thing, distance);
        }
        return nearest;
    }

    /// <summary>
    /// The invalid height is the good answer: it means that no ground was found within the probed
    /// depth.
    /// </summary>
    private static bool HasRoomBelow(Thing boat) => GameLogic.GetGroundHeight(boat.Position, LeastDepth) == GameLogic.InvalidGroundHeight;

    private void Approach(Thing boat)
    {
        // The offset is added along the world axes and does not turn with the boat. By default a
        // boat at (10, 0, 0) is held from (7.92, -3.39, 0.22).
        var place = boat.Position + m_currentBoat.position;
        m_playerMovement.MoveTowardsPoint(place, snapVelocity: true, reverse: false);
        approachTime += Clock.Delta;
        // Either limit ends the approach: at most 1 unit away, or 1.5 seconds gone. Hold then
        // closes whatever gap is left in a single jump.
        if (Vector3.Distance(place, Thing.Position) > CloseEnough && approachTime < LongestApproach) return;
        m_state = EState.Animation;
        m_animControl.PlayCrush();
        m_grip.On = true;
        Hold(boat);
        m_audioSource.Stop();
        App.soundPlayer.PlaySoundEffectFromSource(Sfx.sfx_boatchrush_start, m_audioSource);
    }

    /// <summary>
    /// Runs when the clip starts and again in each frame of it, so the kraken and the grip stay
    /// with a boat that still moves.
    /// </summary>
    private void Hold(Thing boat)
    {
        m_player.velocity = Vector3.Zero;
        Thing.Position = boat.Position + m_currentBoat.position;
        Thing.Rotation = Maths.FromAngles(m_currentBoat.rotation);
        m_grip.Position = boat.Position;
        Powers.FaceCamera(m_grip);
    }

    private void Crush(Thing boat)
    {
        Hold(boat);
        // Until the clip has ended or given way to another there is nothing to do but hold on. The
        // kill must come before LetGo, which drops the target.
        if (!m_animControl.IsOverOrReplaced(State.boatCrush, AnimControl.AnimID.custom2)) return;
        var kills = new KillAccumulator(m_player.position, 0, false);
        m_player.RemoteKillGameObject(boat, kills, doublePoints: false, Edible.DeathCause.BlownUp);
        kills.ProcessKills(true);
        if (Dice.Int(0, 100) < PercentOfWords) Powers.Say(ScreenMessage.EPresetStyle.Info, "IG_TEXTPULSE_KRAKEN_BOATCRUSH");
        LetGo();
    }

    /// <summary>A whip, a saw or a death that took the clip's place goes on.</summary>
    private void LetGo()
    {
        // Hold took over the depth of the boat plus that of the offset, 0.22 by default, so z has
        // to go back to 0 before the shark swims on.
        if (m_state == EState.Animation) Thing.Position = Thing.Position.XY0();
        m_state = EState.Searching;
        m_target = null;
        m_grip.On = false;
        if (m_animControl.state == State.boatCrush) m_player.PlaySwimIfAlive();
        SetFree(true);
    }

    private void SetFree(bool free)
    {
        if (free) m_player.SharkCanMove = true; else m_player.StandStill();
        m_player.CachedCollider!.On = free;
    }
}
