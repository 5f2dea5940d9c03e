/// <summary>Who turns round or over would show a bare crown or belly for some pictures, so they leave out the middle of it.</summary>
public sealed class QuickRoll : PicturePose
{
    [Stored] public ShownFlank m_flank = null!;

    protected override void Pose()
    {
        if (!m_flank.IsShown || m_flank.Roll == Quaternion.Identity || m_flank.m_trunk.OrNone() is not { } trunk) return;
        Keep(trunk);
        trunk.LocalRotation = Quaternion.Normalize(m_flank.Roll * trunk.LocalRotation);
    }
}
