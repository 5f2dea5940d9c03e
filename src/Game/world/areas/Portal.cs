/*
 * Takes the shark through a pair of linked doors and moves the leaf, if there is one. A touch of
 * the trigger calls GoIn, and Frame then works through the going in until the leaf is up and the
 * fade is over. At that moment this portal falls idle and calls ComeOut on its partner, which
 * enters its own area, places the shark and runs the coming out in its own Frame. So the two
 * halves of one passage live in the state of two objects. A shark that gets stuck is put back
 * outside by GiveUp.
 */
using ZELK.MissionSystem;
using Area = AreaTransitionManager.Area;

/// <summary>One of the two doors of a cave: the shark swims into this one, away from the eye, and comes out of the other.</summary>
public sealed class Portal : Component
{
    public enum State { idle, goingIn, comingOut }

    private const float LeafLift = 10, LeafSpeed = 10, FadeDepth = 10, FadeSeconds = 1;

    /// <summary>The picture sinks into the blue of the deep: black would make mud of its colours on the way.</summary>
    private static readonly Colour deep = Colour.Hex("0C38A8");

    /// <summary>A shark that is not through by then never will be.</summary>
    private const float MostSeconds = 6;

    /// <summary>The area on this side.</summary>
    [Stored] public Area m_area = Area.MainMap;
    [Stored] public Thing? m_destinationPortal;

    /// <summary>The name of the leaf; a doorway has none.</summary>
    [Stored] public string m_doorObjectName = "";
    [Stored] public FadePanel? m_fadePanel;

    private State m_state;
    private Portal? m_dest;
    private Thing? m_doorObject;
    private float m_doorYClosed, m_doorYOpen, m_doorZ, m_fadeTime, secondsGoingIn;
    /// <summary>
    /// m_locked is set when the shark is put down at this portal and cleared when it leaves the
    /// trigger. Without it, arriving inside the trigger would start the way back at once.
    /// </summary>
    private bool m_locked, m_startedFading;

    public State state => m_state;
    [NeverGone] public Portal? dest => m_dest.OrNone();
    public bool enterSlowly => m_doorObject.Alive();
    public Thing insidePoint => Thing.FindBelow("InsidePoint") ?? Thing;
    public Thing insideGuidePoint => Thing.FindBelow("InsideGuidePoint") ?? Thing;
    public Thing outsidePoint => Thing.FindBelow("OutsidePoint") ?? Thing;

    private bool LeadsToCrab => m_dest.Alive() && m_dest.m_area == Area.CrabCave;

    protected override void FirstFrame()
    {
        m_dest = m_destinationPortal.OrNone()?.Get<Portal>();
        m_doorObject = m_doorObjectName == "" ? null : World.Find(m_doorObjectName);
        // With no leaf the heights stay 0 and are not used: MoveLeaf reports success at once, and
        // the coming out waits for the fade alone.
        if (!m_doorObject.Alive()) return;
        (m_doorYClosed, m_doorZ) = (m_doorObject.Position.Y, m_doorObject.Position.Z);
        m_doorYOpen = m_doorYClosed + LeafLift;
    }

    protected override void TriggerEntered(Collider other)
    {
        if (GameLogic.player is not { } shark || other != shark.CachedCollider) return;
        if (!m_locked && shark.CanEnterPortal()) GoIn();
        MissionEventManager.Instance.EventFired(new EnterCrabCaveMissionEvent());
    }

    protected override void TriggerLeft(Collider other) { if (other == GameLogic.player?.CachedCollider) m_locked = false; }

    protected override void Frame()
    {
        // While the clock stands still, neither the fade nor the time limit runs on.
        if (Clock.Delta <= 0 || GameLogic.player is not { } shark) return;
        m_fadeTime = MathF.Max(0, m_fadeTime - Clock.Delta);
        if (m_state == State.goingIn) UpdateGoingIn(shark);
        else if (m_state == State.comingOut) UpdateComingOut(shark);
    }

    // ---- in

    public void GoIn()
    {
        // A portal that is still closing behind the shark is not idle, so it refuses a new passage
        // until UpdateComingOut is done.
        if (m_state != State.idle || GameLogic.player is not { } shark) return;
        m_state = State.goingIn;
        m_startedFading = false;
        secondsGoingIn = 0;
        shark.OnPortalEnter(this);
        if (enterSlowly)
        {
            SpawnDoorDust();
            Rumble();
        }
        if (!LeadsToCrab) return;
        ZELKAnalytics.ReportGiantCrabCaveEntered();
        if (UIHudManager.Instance is { } hud) hud.HideAbilityButton(true);
    }

    private void UpdateGoingIn(ZELK.Player shark)
    {
        secondsGoingIn += Clock.Delta;
        var isOpen = MoveLeaf(m_doorYOpen);
        // Starts once per passage, when the shark is deeper than 10. The partner must be there, so
        // a portal without one does not fade and ends in GiveUp after 6 seconds.
        if (!m_startedFading && m_dest.Alive() && shark.position.Z > FadeDepth)
        {
            (m_startedFading, m_fadeTime) = (true, FadeSeconds);
            if (m_fadePanel.Alive()) m_fadePanel.FadeOut(FadeSeconds, deep);
            shark.OnPortalAllowFasterMovement();
        }
        if (!m_startedFading && secondsGoingIn >= MostSeconds) GiveUp(shark);
        // Leaf and fade run side by side and the slower one decides. The leaf needs a second for
        // its 10 units at speed 10; if the shark passes the depth after 0.8 seconds, the change
        // comes at about 1.8.
        if (!isOpen || !m_startedFading || m_fadeTime > 0) return;
        // Idle first, so that this portal can be used again; the fallback to itself matters only
        // if the partner has gone during the fade.
        m_state = State.idle;
        (m_dest.OrNone() ?? this).ComeOut();
    }

    /// <summary>The shark is its own master again, before the door, which closes.</summary>
    private void GiveUp(ZELK.Player shark)
    {
        (m_state, m_locked) = (State.comingOut, true);
        // The state is already comingOut, so the next frames lower the leaf by the same path as
        // after a real passage.
        shark.Thing.Teleport(outsidePoint.Position, Quaternion.Identity);
        shark.velocity = Vector3.Zero;
        shark.EndDoorSwim();
    }

    // ---- out

    public void ComeOut()
    {
        // Runs on the portal of arrival, called by the one the shark went into.
        if (GameLogic.player is not { } shark) return;
        m_locked = true;
        if (AreaTransitionManager.Instance is { } areas) areas.EnterArea(m_area);
        shark.Thing.Teleport(insidePoint.Position);
        if (GameLogic.gameCamera is { } camera) camera.Snap();
        (m_state, m_fadeTime) = (State.comingOut, FadeSeconds);
        if (m_fadePanel.Alive()) m_fadePanel.FadeIn(FadeSeconds, deep);
        shark.OnPortalExit(this);
        // The leaf must be up before the shark swims out, and exactly at m_doorYOpen, because
        // UpdateComingOut knows its first frame of closing by that height.
        if (m_doorObject.Alive()) m_doorObject.Teleport(m_doorObject.Position.WithY(m_doorYOpen));
    }

    private void UpdateComingOut(ZELK.Player shark)
    {
        if (m_doorObject.Alive() && m_doorObject.Position.Y > m_doorYClosed)
        {
            // The leaf waits until the shark has a smaller Z than its own, so that it does not
            // come down on it.
            if (shark.position.Z >= m_doorZ) return;
            // True only before the first step down, so the sound plays once and not in each frame.
            if (m_doorObject.Position.Y == m_doorYOpen) Rumble();
            if (!MoveLeaf(m_doorYClosed)) return;
            SpawnDoorDust();
        }
        // Reached with the leaf down or without a leaf; the fade may still be running then and
        // keeps the portal busy.
        if (m_fadeTime <= 0) m_state = State.idle;
    }

    // ---- the leaf

    /// <summary>True once it is at that height, or if there is none.</summary>
    private bool MoveLeaf(float height)
    {
        if (!m_doorObject.Alive()) return true;
        var y = Maths.MoveTowards(m_doorObject.Position.Y, height, LeafSpeed * Clock.Delta);
        m_doorObject.Position = m_doorObject.Position.WithY(y);
        // The exact comparison works because the last step lands on the height itself instead of
        // passing it.
        return y == height;
    }

    public void SpawnDoorDust()
    {
        if (!m_doorObject.Alive()) return;
        for (var x = -5; x <= 5; x += 5)
        {
            ParticleManager.EmitBatchedParticle(ParticleManager.ID.dustLarge, m_doorObject.Position + new Vector3(x, -7, -3));
        }
    }

    private void Rumble() => App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_CrabDoor, Thing.Position);
}
