/// <summary>
/// Whoever swims straight up or down would turn its throat or its back to the viewer, and be a lump without a face. So the body rolls a
/// little towards the side on which it swam before, until a flank and an eye are seen. Only the bones do: to the sea it lies as it did.
/// </summary>
[FrameOrder(-34)]
public sealed class ShownFlank : Component
{
    private const float SideIsClear = 0.15f, ChangesPerSecond = 8, GivesWayPerSecond = 10;

    /// <summary>The bone that carries all others.</summary>
    [Stored] public Thing m_trunk = null!;

    /// <summary>Degrees of a full quarter turn.</summary>
    [Stored] public float m_most = 58;

    private AnimControl? m_animControl;
    private float side = 1, share;
    private Quaternion lastPose;

    protected override void FirstFrame() => m_animControl = Get<AnimControl>();

    protected override void AfterFrame()
    {
        if (App.paused || !m_trunk.Alive()) return;
        var (nose, back) = (Thing.Right, Thing.Up);
        var upright = nose.X * back.Y - nose.Y * back.X;
        if (MathF.Abs(upright) > SideIsClear) side = MathF.Sign(upright);
        // A turn swings the whole model, and shows its face by itself.
        var turns = m_animControl.Alive() && m_animControl.state == AnimControl.State.turn;
        share = Maths.MoveTowards(share, turns ? 0 : side, Clock.Delta * (turns ? GivesWayPerSecond : ChangesPerSecond));
        var roll = -m_most * share * back.Z * MathF.Abs(back.Z);
        // Out of view no clip poses the bones, and the rolls would add up.
        if (MathF.Abs(roll) < 0.1f || m_trunk.LocalRotation == lastPose) return;
        m_trunk.LocalRotation = lastPose = Maths.About(Vector3.UnitX, roll) * m_trunk.LocalRotation;
    }
}
