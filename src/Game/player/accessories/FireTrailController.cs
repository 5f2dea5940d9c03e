/// <summary>A patch of fire that goes out by itself.</summary>
public sealed class FireTrailController : Component
{
    [Stored] public float m_time = 2;

    protected override void FirstFrame() => Thing.Remove(m_time);
}
