/// <summary>Stars that circle the head of somebody who was knocked out.</summary>
public sealed class StunStars : Component
{
    private static readonly Vector3[] sides = [-Vector3.UnitX, Vector3.UnitZ, Vector3.UnitX, -Vector3.UnitZ];

    private Thing[] m_stars = [];
    private int m_starsCount;

    /// <summary>Degrees a second.</summary>
    [Stored] public float m_rotationSpeed = 180;

    /// <summary>The stars of a whole school would melt into one bar: a single ring speaks for all around it.</summary>
    private const float Crowd = 2.4f, RoomToReturn = 1.3f;

    private const float SizeOfUsual = 1.1f, Smallest = 0.65f, Largest = 1.7f;

    private static List<StunStars> all = [];

    private float m_lifeTime;
    private Thing? m_target;
    private bool isShown = true;

    protected override void Wake()
    {
        m_stars = [.. Thing.Children];
        m_starsCount = m_stars.Length;
    }

    protected override void SwitchedOn() => all.Add(this);
    protected override void SwitchedOff() => all.Remove(this);

    public void Init(float lifeTime, Thing target)
    {
        m_lifeTime = lifeTime;
        m_target = target;
        var radius = target.GetBelow<SkinnedView>() is { } body ? body.Bounds.Size.X / 2 : 1;
        for (var i = 0; i < sides.Length && i < m_starsCount; i++) m_stars[i].LocalPosition = sides[i] * radius;
        var size = Math.Clamp(radius / SizeOfUsual, Smallest, Largest);
        foreach (var star in m_stars) star.LocalScale = new Vector3(size);
        Thing.Position = target.Position;
        GiveWay();
    }

    private void GiveWay()
    {
        var reach = isShown ? Crowd : Crowd * RoomToReturn;
        var at = Thing.Position;
        var isFree = true;
        foreach (var other in all) isFree &= other == this || !other.isShown || Vector3.DistanceSquared(other.Thing.Position, at) > reach * reach;
        if (isFree == isShown) return;
        isShown = isFree;
        foreach (var star in m_stars) star.On = isShown;
    }

    protected override void Frame()
    {
        if (m_starsCount == 0) return;
        m_lifeTime -= Clock.Delta;
        if (m_lifeTime <= 0 || !m_target.Alive())
        {
            Thing.Remove();
            return;
        }
        // The ring turns one way, each star the other way: they keep facing the viewer.
        var turn = Maths.About(Vector3.UnitY, m_rotationSpeed * Clock.Delta);
        Thing.LocalRotation *= Quaternion.Conjugate(turn);
        foreach (var star in m_stars) star.LocalRotation *= turn;
        Thing.Position = m_target.Position;
        GiveWay();
    }
}
