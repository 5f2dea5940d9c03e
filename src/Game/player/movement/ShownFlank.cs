/// <summary>
/// A shark is known by its profile. Its body rolls over as it climbs and dives, and in a turn it points at the viewer: then it would be a
/// bare back, a belly or a ball. So the model keeps its flank to the viewer, its face a little towards him, and hurries through the middle
/// of a turn. Only the picture does: whatever bites, aims or holds on to a bone finds it as the clip and the turn of the body left it.
/// </summary>
[FrameOrder(-110)]
public sealed class ShownFlank : Component
{
    private const float SideIsClear = 0.17f, WillTurn = 0.32f;

    /// <summary>
    /// Who swims up or down keeps its side until it has leant far over or for a while, or it would roll at each small move.
    /// </summary>
    private const float Steep = 0.4f, FarOver = 0.5f, WillBeFarOver = 0.7f, Patience = 0.3f;

    /// <summary>Of the body's width half way through a twirl that is drawn on its way. Within one frame the fastest would be a plate there.</summary>
    private const float LeastWidth = 0.8f;

    private const float TurnSeconds = 0.077f, SecondsAhead = 0.067f, ChangesPerSecond = 6, StraightDown = 0.85f;

    /// <summary>
    /// Degrees by which body and head lag behind in the first half of a turn and are ahead in the second, and the dip that leaves the tail
    /// in sight while the nose points at the viewer.
    /// </summary>
    private const float Hurry = 12, HeadHurry = 30, Dip = 15;

    /// <summary>How much of the middle of a turn pictures leave out: the more, the steeper the shark swims.</summary>
    private const float LeastSkipped = 0.4f, MostSkipped = 0.65f, LittleSteep = 0.25f, VerySteep = 0.6f;

    /// <summary>The bone that carries all others, and the one that carries the head.</summary>
    [Stored] public Thing m_trunk = null!, m_neck = null!;

    /// <summary>Degrees by which body and head look out of the picture, and the head on top of that while back or belly are seen.</summary>
    [Stored] public float m_lean = 12, m_headLean = 3, m_headTurnsUp = 24;

    private AnimControl? m_animControl;
    private MovementControl? m_movement;
    private float share, turned, turning, lastX, secondsOver, headHurries;
    private bool looksLeft, passesBehind;
    private Vector3 lastPlace;
    private Quaternion lastTurn;

    /// <summary>Trunk and neck as the clip posed them, and the neck once it looked at the viewer.</summary>
    private Quaternion trunk, neck, looking;

    /// <summary>As it would lie with the middle of a turn left out.</summary>
    private Quaternion rolled;

    /// <summary>By how much others bent the neck on top of that, and how it was left to the sea.</summary>
    private Quaternion bend = Quaternion.Identity, seaNeck;

    /// <summary>A bend of the neck that the sea feels and the picture leaves out, as it would turn the face away.</summary>
    public Quaternion Unseen { get; set; } = Quaternion.Identity;

    /// <summary>This picture shows the body otherwise than it lies.</summary>
    public bool IsShown { get; private set; }

    /// <summary>What turns the trunk on to where nobody sees a bare crown or belly. See <see cref="QuickRoll"/>.</summary>
    internal Quaternion Roll { get; private set; } = Quaternion.Identity;

    /// <summary>By how much the picture turns all that hangs on the trunk.</summary>
    public Quaternion PictureTurn =>
        IsShown && m_trunk.Parent is { } model ? model.Rotation * Roll * Quaternion.Conjugate(model.Rotation) : Quaternion.Identity;

    protected override void FirstFrame()
    {
        m_movement = Thing.GetAbove<MovementControl>();
        m_animControl = Get<AnimControl>();
        share = IsFree ? 1 : 0;
        (lastPlace, lastTurn) = (m_trunk.Position, m_trunk.Rotation);
    }

    protected override void AfterFrame()
    {
        if (!m_trunk.Alive() || m_trunk.Parent is not { } model) return;
        share = Maths.MoveTowards(share, IsFree ? 1 : 0, Clock.Delta * ChangesPerSecond);
        var (lies, wasOver, way) = (model.Rotation, turned > 90, m_trunk.Position - lastPlace);
        var twirls = MathF.Abs(Quaternion.Dot(m_trunk.Rotation, lastTurn)) < LeastWidth;
        var shown = Show(Vector3.Transform(Vector3.UnitX, lies));
        (lastPlace, lastTurn) = (m_trunk.Position, m_trunk.Rotation);
        // Out of view and in a pause no clip poses the bones: the neck is still bent.
        if (m_neck.LocalRotation != seaNeck) (neck, bend, Unseen) = (m_neck.LocalRotation, Quaternion.Identity, Quaternion.Identity);
        // Pictures between two frames leave out the middle of a turn as well, and of a twirl.
        if (turned > 90 != wasOver || twirls) foreach (var view in Thing.GetAllBelow<View>()) view.TurnAtOnce(way);
        if (share == 0) return;
        (IsShown, trunk) = (true, m_trunk.LocalRotation);
        var turn = Quaternion.Slerp(Quaternion.Identity, Quaternion.Conjugate(lies) * shown, share);
        m_trunk.LocalRotation = Quaternion.Normalize(turn * trunk);
        Roll = Quaternion.Slerp(Quaternion.Identity, Quaternion.Conjugate(lies) * rolled * Quaternion.Conjugate(shown) * lies, share);
        var viewer = Vector3.Transform(-Vector3.UnitZ, Quaternion.Conjugate(shown)).WithX(0);
        var lean = m_headLean * viewer.Length() + m_headTurnsUp * MathF.Abs(viewer.Y);
        var look = viewer == Vector3.Zero ? Quaternion.Identity : Maths.About(Vector3.Cross(Vector3.UnitX, viewer), lean * share);
        var hurry = Quaternion.Conjugate(shown) * Maths.About(Vector3.UnitY, headHurries * share) * shown;
        looking = Quaternion.Normalize(hurry * look * neck);
        m_neck.LocalRotation = looking * bend;
    }

    protected override void PhysicsStep() => LieAsItDoes();
    protected override void Frame() => LieAsItDoes();

    /// <summary>The picture is drawn. What bent the neck since then bends it to the same side of the sea.</summary>
    private void LieAsItDoes()
    {
        if (!IsShown || !m_trunk.Alive()) return;
        IsShown = false;
        var turn = Quaternion.Conjugate(trunk) * m_trunk.LocalRotation;
        bend = Quaternion.Conjugate(looking) * m_neck.LocalRotation;
        m_trunk.LocalRotation = trunk;
        m_neck.LocalRotation = seaNeck = Quaternion.Normalize(neck * turn * bend * Unseen * Quaternion.Conjugate(turn));
    }

    /// <summary>Not on land, not dead, and not led by others: into a portal, which lies behind the picture, or on show in a window.</summary>
    private bool IsFree => m_movement.Alive() && m_movement.On && m_movement is not PlayerMovementControl { beached: true }
        && m_animControl is not { state: AnimControl.State.die or AnimControl.State.beached or AnimControl.State.wade or AnimControl.State.lay };

    /// <summary>Nose and back of a shark that climbs or dives at this slope, and looks right, left, or for a moment at the viewer.</summary>
    private Quaternion Show(Vector3 nose)
    {
        ChooseSide(nose);
        TurnOver();
        var seen = turned * Maths.ToRadians;
        var hurry = MathF.Sin(2 * seen);
        seen -= Hurry * Maths.ToRadians * hurry;
        headHurries = (passesBehind ? 1 : -1) * HeadHurry * hurry * (1 - MathF.Abs(nose.Y));
        var slope = MathF.Asin(Math.Clamp(nose.Y, -1, 1)) * Maths.ToDegrees - Dip * MathF.Sin(seen) * (1 - MathF.Abs(nose.Y));
        rolled = Lie(Rolled(seen, MathF.Abs(nose.Y)), slope);
        return Lie(seen, slope);
    }

    private Quaternion Lie(float seen, float slope) =>
        Maths.About(Vector3.UnitY, (passesBehind ? -seen : seen) * Maths.ToDegrees) * Maths.About(Vector3.UnitZ, slope)
            * Maths.About(Vector3.UnitY, m_lean * MathF.Cos(seen));

    private static float Rolled(float seen, float steepness)
    {
        const float Middle = MathF.PI / 2;
        var (from, left) = (seen - Middle, Maths.Lerp(LeastSkipped, MostSkipped, Maths.Between(LittleSteep, VerySteep, steepness)));
        return Middle + MathF.CopySign(Maths.Lerp(MathF.Abs(from), Middle, left), from);
    }

    private void ChooseSide(Vector3 nose)
    {
        var side = looksLeft ? 1 : -1;
        var soon = nose.X + (nose.X - lastX) * MathF.Min(SecondsAhead / Clock.Delta, 16);
        lastX = nose.X;
        secondsOver = nose.X * side > SideIsClear ? secondsOver + Clock.Delta : 0;
        var (over, willBeOver) = MathF.Abs(nose.Y) < Steep ? (SideIsClear, WillTurn) : (FarOver, WillBeFarOver);
        if (nose.X * side < over && soon * side < willBeOver && secondsOver < Patience) return;
        (looksLeft, secondsOver) = (!looksLeft, 0);
        // It rolls over its belly, where the mouth is, and not over its back.
        if (MathF.Abs(turned - 90) > 87) passesBehind = nose.Y < -StraightDown;
    }

    /// <summary>As a spring without a bounce does.</summary>
    private void TurnOver()
    {
        var left = turned - (looksLeft ? 180 : 0);
        var rate = 2 / TurnSeconds;
        var fades = MathF.Exp(-rate * Clock.Delta);
        var pull = (turning + rate * left) * Clock.Delta;
        turned += (left + pull) * fades - left;
        turning = (turning - rate * pull) * fades;
    }
}
