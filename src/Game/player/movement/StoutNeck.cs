/// <summary>
/// The skin of a stout neck would fold when the head shakes prey, and the head look like a cap that was put on. So pictures show less of it;
/// before anybody else looks, the neck is back to the bit.
/// </summary>
public sealed class StoutNeck : Component
{
    [Stored] public Thing m_neck = null!;

    /// <summary>The share of it that is seen.</summary>
    [Stored] public float m_shakes = 1;

    private AnimControl? m_animControl;
    private Quaternion shaken;
    private bool isEased;

    protected override void FirstFrame() => m_animControl = Get<AnimControl>();
    protected override void SwitchedOn() => Stage.Posing += Pose;
    protected override void SwitchedOff() => Stage.Posing -= Pose;

    private void Pose(bool forPicture)
    {
        if (isEased == forPicture || !m_neck.Alive()) return;
        if (!forPicture) m_neck.LocalRotation = shaken;
        else if (m_animControl is not { state: AnimControl.State.shake }) return;
        else
        {
            shaken = m_neck.LocalRotation;
            m_neck.LocalRotation = Quaternion.Slerp(Quaternion.Identity, shaken, m_shakes);
        }
        isEased = forPicture;
    }
}
