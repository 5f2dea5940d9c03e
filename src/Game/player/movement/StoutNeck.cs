/// <summary>
/// The skin of a stout neck would fold when the head shakes prey, and the head look like a cap that was put on. So pictures show less of it.
/// </summary>
public sealed class StoutNeck : PicturePose
{
    [Stored] public Thing m_neck = null!;

    /// <summary>The share of it that is seen.</summary>
    [Stored] public float m_shakes = 1;

    private AnimControl? m_animControl;

    protected override void FirstFrame() => m_animControl = Get<AnimControl>();

    protected override void Pose()
    {
        if (m_animControl is not { state: AnimControl.State.shake } || !m_neck.Alive()) return;
        Keep(m_neck);
        m_neck.LocalRotation = Quaternion.Slerp(Quaternion.Identity, m_neck.LocalRotation, m_shakes);
    }
}
