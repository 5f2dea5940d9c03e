/*
 * Shows a found item to the player by flying a copy of its mesh from where it lay to a place set
 * relative to the camera. Capture makes the copy, notes its start and sets the state to journey;
 * AfterFrame then takes it through journey, hold and fade to disabled, with one timer serving each
 * phase in turn. The phases only change offsets and a scale, which FollowCamera applies to the
 * copy at the end of the frame. A new Capture removes a copy that is still showing.
 */
using TypeID = TypeAttributes.TypeID;

/// <summary>What was found flies to the display, turns there for a while, and drops away.</summary>
public sealed class EdibleVisualiser : Component
{
    public enum State { disabled, journey, hold, fade }

    [Stored] public float m_journeyTime = 1, m_holdingTime = 2, m_fadeTime = 1;
    [Stored] public float m_spinSpeed = 0.1f, m_fadeInitOpacity = 0.8f, m_dropGravity = 4.9f;

    /// <summary>Where it goes, from the camera, and how large it is there.</summary>
    [Stored] public Vector3 m_targetPosition = new(-4, 2.5f, 12), m_targetScale = Vector3.One;

    [Stored, Optional("nothing reads it")] public Thing? m_rotatingStreaksPrefab;

    /// <summary>One for each collectable item.</summary>
    [Stored] public Vector3[] m_CollectableItemOffsets = new Vector3[15];
    [Stored] public float[] m_CollectableItemScales = [1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1];

    private State m_state;
    private Vector3 m_startPosition, m_startScale = Vector3.One;
    private float m_timer, m_dropOffset, m_spinAngle;
    private Vector3 m_offsetFromCamera, m_scaleLerped = Vector3.One;
    private Thing? m_ourKid;
    private TypeID m_EdibleID;
    private bool m_spinYEdge;

    public State state => m_state;

    /// <summary>The copy on its way.</summary>
    [NeverGone] public Thing? Shown => m_ourKid.OrNone();

    /// <summary>
    /// Index into the two item arrays: collectableItem1 gives 0 and collectableItem15 gives 14.
    /// Types outside that run would miss the arrays, so callers sort them out first.
    /// </summary>
    private static int PlaceOf(TypeID item) => item - TypeID.collectableItem1;

    public void Capture(Thing? go)
    {
        if (!go.Alive() || go.Get<TypeAttributes>() is not { } attributes) return;
        var type = attributes.ID;
        if (!TypeAttributes.IsCollectable(type) && type is not (TypeID.missionShell or TypeID.liveEventCollectable)) return;
        // Only the numbered items have an offset of their own; unassigned tells Travel to leave
        // the array alone for the other two types.
        m_EdibleID = TypeAttributes.IsCollectable(type) ? type : TypeID.unassigned;
        m_spinYEdge = type == TypeID.liveEventCollectable;
        // The old copy goes before mesh and camera are checked, so a find that lacks either leaves
        // nothing on display.
        Drop();
        // The display shows the find, not what has befallen it.
        if (go.Get<Edible>() is { } found) found.ClearCustomMaterial();
        if (go.GetBelow<MeshView>() is not { Mesh: { } mesh } source || CameraThing.OrNone() is not { } camera) return;
        m_ourKid = new Thing(source.Thing.Name, null, go.Position) { Rotation = go.Rotation * Turned };
        var view = m_ourKid.Add<MeshView>();
        view.Mesh = mesh;
        view.Materials = Array.ConvertAll(source.Materials, static m => m.OwnCopy());
        // Measured along the world's axes, not the camera's; FollowCamera counts on that.
        m_startPosition = m_offsetFromCamera = go.Position - camera.Position;
        m_startScale = m_scaleLerped = source.Thing.LocalScale;
        m_targetScale = type switch
        {
            TypeID.collectableItem15 => new Vector3(0.011111111f),
            TypeID.liveEventCollectable => new Vector3(0.5f),
            TypeID.missionShell => m_targetScale,
            _ => new Vector3(m_CollectableItemScales[PlaceOf(type)]),
        };
        m_dropOffset = 0;
        m_timer = 0;
        m_spinAngle = 0;
        m_state = State.journey;
    }

    private Quaternion Turned =>
        m_spinYEdge ? Maths.About(Vector3.UnitY, 180) : Maths.About(Vector3.UnitX, 270) * Maths.About(Vector3.UnitZ, 90);

    private static Thing? CameraThing => GameLogic.gameCamera is { } camera ? camera.Thing : null;

    private void Drop()
    {
        if (m_ourKid.Alive()) m_ourKid.Remove();
        m_ourKid = null;
    }

    protected override void AfterFrame()
    {
        if (App.paused || m_state == State.disabled) return;
        Spin();
        switch (m_state)
        {
            case State.journey: Travel(); break;
            case State.hold: HasPassed(m_holdingTime, State.fade); break;
            case State.fade:
                // The fall has a steady speed: with 4.9 and a fade of one second it ends 4.9 units
                // lower.
                m_dropOffset += m_dropGravity * Clock.Delta;
                if (HasPassed(m_fadeTime, State.disabled)) Drop();
                break;
        }
        if (CameraThing.OrNone() is { } camera) FollowCamera(camera);
    }

    private void Travel()
    {
        var target = m_targetPosition;
        if (m_EdibleID != TypeID.unassigned) target += m_CollectableItemOffsets[PlaceOf(m_EdibleID)];
        var isThere = HasPassed(m_journeyTime, State.hold);
        // HasPassed has already set the timer back to 0 on arrival, so dividing then would throw
        // the copy back to its start. This also avoids dividing by a journey time of 0.
        var way = isThere ? 1 : m_timer / m_journeyTime;
        m_offsetFromCamera = Maths.Lerp(m_startPosition, target, way);
        m_scaleLerped = Maths.Lerp(m_startScale, m_targetScale, way);
    }

    private bool HasPassed(float seconds, State next)
    {
        // A phase of 0 seconds passes at once. Time beyond the end is not carried into the next
        // phase.
        m_timer = MathF.Min(seconds, m_timer + Clock.Delta);
        if (m_timer < seconds) return false;
        (m_state, m_timer) = (next, 0);
        return true;
    }

    /// <summary>Turns ever faster.</summary>
    private void Spin()
    {
        // The angle is the turn made per frame, not the total: at 0.1 and 60 frames a second, each
        // frame turns about 0.3 degrees after three seconds.
        m_spinAngle += m_spinSpeed * Clock.Delta;
        if (m_spinAngle >= 360) m_spinAngle -= 360;
        if (m_ourKid.Alive()) m_ourKid.LocalRotation *= Maths.About(m_spinYEdge ? Vector3.UnitY : Vector3.UnitZ, m_spinAngle);
    }

    private void FollowCamera(Thing camera)
    {
        if (!m_ourKid.Alive()) return;
        if (m_ourKid.Parent != camera) m_ourKid.Parent = camera;
        // Worked out anew each frame from world axes, so a turning camera does not swing the copy
        // round with it, and the drop is straight down in the world.
        m_ourKid.LocalPosition = camera.PointToLocal(camera.Position + m_offsetFromCamera - new Vector3(0, m_dropOffset, 0));
        m_ourKid.LocalScale = m_scaleLerped;
    }
}
