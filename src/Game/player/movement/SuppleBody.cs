/// <summary>
/// A swimmer is no board: in a turn the head goes first, and the tail swings after it. Bends the bones on top of whatever clip plays.
/// </summary>
[FrameOrder(-35)]
public sealed class SuppleBody : Component
{
    private const float FastEnough = 4, TailLags = 1.8f;

    /// <summary>Degrees of bend for each radian a second of turning, and the most of it.</summary>
    [Stored] public float m_bend = 4, m_mostBend = 34;

    /// <summary>From the neck forwards, and from the hips to the tail; the bend is spread over them.</summary>
    [Stored] public Thing[] m_front = [], m_back = [];

    /// <summary>In the picture the trunk may be rolled over against the model, which lies as physics has it.</summary>
    private Thing Trunk => m_front[0].Parent!;
    private Thing Model => Trunk.Parent!;

    private Body? m_rigidbody;
    private AnimControl? m_animControl;
    private ShownFlank? m_flank;
    private Vector3 bend;
    private Quaternion lastPose;

    protected override void FirstFrame()
    {
        m_rigidbody = Thing.GetAbove<Body>();
        m_animControl = Get<AnimControl>();
        m_flank = Get<ShownFlank>();
    }

    protected override void AfterFrame()
    {
        if (App.paused || !m_rigidbody.Alive() || m_front.Length == 0) return;
        var isSupple = m_animControl.Alive() && m_animControl.state is AnimControl.State.swim or AnimControl.State.attack or AnimControl.State.shake;
        var turning = isSupple ? Model.DirectionToLocal(m_rigidbody.AngularVelocity) * m_bend + Lead() : Vector3.Zero;
        // Rolling about its own length bends nothing.
        turning = turning.WithX(0);
        if (turning.Length() > m_mostBend) turning = turning.Unit() * m_mostBend;
        bend = Maths.Lerp(bend, turning, 0.35f);
        // Out of view no clip poses the bones, and the bends would add up.
        if (m_back[0].LocalRotation == lastPose || bend.LengthSquared() < 0.04f) return;
        var seen = Trunk.DirectionToLocal(Model.DirectionToWorld(bend));
        if (m_flank is { IsShown: true })
        {
            // The profile is turned to the viewer already: bent sideways as well, the head would look away from him and hide the tail.
            var felt = Maths.FromAngles(seen);
            seen.Y = 0;
            m_flank.Unseen = Quaternion.Conjugate(Maths.FromAngles(seen)) * felt;
        }
        Turn(m_front, seen);
        Turn(m_back, -seen * TailLags);
        lastPose = m_back[0].LocalRotation;
    }

    /// <summary>The head goes ahead to where the body will point: into a turn at once, and down over the top of a leap.</summary>
    private Vector3 Lead()
    {
        var way = Model.DirectionToLocal(m_rigidbody!.Velocity);
        return Vector3.Cross(Vector3.UnitX, way.Unit()) * (m_mostBend * Maths.Clamp01(way.Length() / FastEnough));
    }

    private static void Turn(Thing[] bones, Vector3 degrees)
    {
        var share = Maths.FromAngles(degrees / bones.Length);
        foreach (var bone in bones) bone.LocalRotation *= share;
    }
}
