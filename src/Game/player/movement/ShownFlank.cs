/// <summary>
/// A shark is known by its profile. Its body rolls over as it climbs and dives, and in a turn it points at the viewer: then it would be a
/// bare back, a belly or a ball. So the model keeps its flank to the viewer, its face a little towards him, and hurries through the middle
/// of a turn. Only the picture does: whatever bites, aims or holds on to a bone finds it as the clip and the turn of the body left it.
/// </summary>
[FrameOrder(-110)]
public sealed class ShownFlank : Component
{
    /// <summary>Only who lies so clearly on the back (the sine from there), and for so many seconds, rolls over: or it would do so all the time.</summary>
    private const float OnItsBack = 0.3f, Patience = 0.15f;

    private const float RollSeconds = 0.075f, ChangesPerSecond = 6, Haste = 2.2f, RightRound = 172;

    /// <summary>The bone that carries all others, and the one that carries the head.</summary>
    [Stored] public Thing m_trunk = null!, m_neck = null!;

    /// <summary>Degrees by which body and head look out of the picture, and the head on top of that while back or belly are seen.</summary>
    [Stored] public float m_lean = 12, m_headLean = 3, m_headTurnsUp = 24;

    private AnimControl? m_animControl;
    private MovementControl? m_movement;
    private Vector3 up = Vector3.UnitY, back = Vector3.UnitY, way = Vector3.UnitX;
    private float share, rolling, onItsBack;
    private bool isShown;

    /// <summary>Trunk and neck as the clip posed them, and the neck once it looked at the viewer.</summary>
    private Quaternion trunk, neck, looking;

    /// <summary>By how much others bent the neck on top of that, and how it was left to the sea.</summary>
    private Quaternion bend = Quaternion.Identity, seaNeck;

    protected override void FirstFrame()
    {
        m_movement = Thing.GetAbove<MovementControl>();
        m_animControl = Get<AnimControl>();
        share = IsFree ? 1 : 0;
    }

    protected override void AfterFrame()
    {
        if (!m_trunk.Alive() || m_trunk.Parent is not { } model) return;
        share = Maths.MoveTowards(share, IsFree ? 1 : 0, Clock.Delta * ChangesPerSecond);
        var lies = model.Rotation;
        var shown = Show(Vector3.Transform(Vector3.UnitX, lies));
        // Out of view and in a pause no clip poses the bones: the neck is still bent.
        if (m_neck.LocalRotation != seaNeck) (neck, bend) = (m_neck.LocalRotation, Quaternion.Identity);
        if (share == 0) return;
        (isShown, trunk) = (true, m_trunk.LocalRotation);
        var turn = Quaternion.Slerp(Quaternion.Identity, Quaternion.Conjugate(lies) * shown, share);
        m_trunk.LocalRotation = Quaternion.Normalize(turn * trunk);
        var viewer = Vector3.Transform(-Vector3.UnitZ, Quaternion.Conjugate(shown)).WithX(0);
        var lean = m_headLean * viewer.Length() + m_headTurnsUp * MathF.Abs(viewer.Y);
        var look = viewer == Vector3.Zero ? Quaternion.Identity : Maths.About(Vector3.Cross(Vector3.UnitX, viewer), lean * share);
        looking = Quaternion.Normalize(look * neck);
        m_neck.LocalRotation = looking * bend;
    }

    protected override void PhysicsStep() => LieAsItDoes();
    protected override void Frame() => LieAsItDoes();

    /// <summary>The picture is drawn. What bent the neck since then bends it to the same side of the sea.</summary>
    private void LieAsItDoes()
    {
        if (!isShown || !m_trunk.Alive()) return;
        isShown = false;
        var rolled = Quaternion.Conjugate(trunk) * m_trunk.LocalRotation;
        bend = Quaternion.Conjugate(looking) * m_neck.LocalRotation;
        m_trunk.LocalRotation = trunk;
        m_neck.LocalRotation = seaNeck = Quaternion.Normalize(neck * rolled * bend * Quaternion.Conjugate(rolled));
    }

    /// <summary>Not on land, not dead, and not led by others: into a portal, which lies behind the picture, or on show in a window.</summary>
    private bool IsFree => m_movement.Alive() && m_movement.On && m_movement is not PlayerMovementControl { beached: true }
        && m_animControl is not { state: AnimControl.State.die or AnimControl.State.beached or AnimControl.State.wade or AnimControl.State.lay };

    private Quaternion Show(Vector3 nose)
    {
        var inPicture = nose.XY0();
        if (inPicture.Length() > 0.02f) way = inPicture.Unit();
        var aside = MathF.Asin(MathF.Min(1, MathF.Abs(nose.Z))) / (MathF.PI / 2);
        var angle = Maths.Lerp(m_lean, 90, MathF.Pow(aside, Haste)) * Maths.ToRadians;
        nose = way * MathF.Cos(angle) - Vector3.UnitZ * MathF.Sin(angle);
        var above = new Vector3(-way.Y, way.X, 0);
        up = Vector3.Dot(above, up) < 0 ? -above : above;
        onItsBack = up.Y < -OnItsBack ? onItsBack + Clock.Delta : 0;
        if (onItsBack > Patience) up = -up;
        RollTo(nose);
        var flank = Vector3.Cross(nose, back);
        return Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            nose.X, nose.Y, nose.Z, 0, back.X, back.Y, back.Z, 0, flank.X, flank.Y, flank.Z, 0, 0, 0, 0, 1));
    }

    /// <summary>Swings the back up, as a spring without a bounce does.</summary>
    private void RollTo(Vector3 nose)
    {
        var across = Vector3.Cross(nose, up);
        var left = MathF.Atan2(Vector3.Dot(back, across), Vector3.Dot(back, up)) * Maths.ToDegrees;
        // Right over is as far on either side: the back passes on the viewer's, with both eyes.
        if (MathF.Abs(left) > RightRound) left = across.Z < 0 ? MathF.Abs(left) : -MathF.Abs(left);
        var rate = 2 / RollSeconds;
        var fades = MathF.Exp(-rate * Clock.Delta);
        var pull = (rolling + rate * left) * Clock.Delta;
        (left, rolling) = ((left + pull) * fades, (rolling - rate * pull) * fades);
        back = up * MathF.Cos(left * Maths.ToRadians) + across * MathF.Sin(left * Maths.ToRadians);
    }
}
