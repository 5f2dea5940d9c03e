/// <summary>
/// Who turns round or over would show a bare crown or belly for some pictures, so they leave out the middle of it. Only they do: before
/// anybody else looks, the body is back to the bit.
/// </summary>
public sealed class QuickRoll : Component
{
    [Stored] public ShownFlank m_flank = null!;

    private Quaternion left;
    private bool isRolled;

    protected override void SwitchedOn() => Stage.Posing += Pose;
    protected override void SwitchedOff() => Stage.Posing -= Pose;

    private void Pose(bool forPicture)
    {
        if (isRolled == forPicture || m_flank.m_trunk.OrNone() is not { } trunk) return;
        if (!forPicture) trunk.LocalRotation = left;
        else if (!m_flank.IsShown || m_flank.Roll == Quaternion.Identity) return;
        else
        {
            left = trunk.LocalRotation;
            trunk.LocalRotation = Quaternion.Normalize(m_flank.Roll * left);
        }
        isRolled = forPicture;
    }
}
