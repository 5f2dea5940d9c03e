/// <summary>Who turns round or over would show a bare crown or belly for some pictures, so they leave out the middle of it.</summary>
public sealed class QuickRoll : PicturePose
{
    [Stored] public ShownFlank m_flank = null!;
    [Stored] public SkinnedView m_skin = null!;

    /// <summary>Where the trunk was in the last picture.</summary>
    private Vector3 place;

    protected override void Pose()
    {
        if (!m_flank.IsShown || m_flank.Roll == Quaternion.Identity || m_flank.m_trunk.OrNone() is not { } trunk) return;
        Keep(trunk);
        trunk.LocalRotation = Quaternion.Normalize(m_flank.Roll * trunk.LocalRotation);
        if (m_flank.Leap != 0) Leap(trunk);
        place = trunk.Position;
    }

    /// <summary>Pictures between two frames leave it out as well.</summary>
    private void Leap(Thing trunk)
    {
        var leap = Maths.About(Vector3.UnitY, m_flank.Leap);
        foreach (var view in trunk.GetAllBelow<View>()) view.TurnLast(place, leap);
        m_skin.TurnLastBones(place, leap);
        m_flank.Leap = 0;
    }
}
