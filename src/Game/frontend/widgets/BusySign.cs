/// <summary>Turns while the player has to wait. For a wait that is over at once it is not worth showing.</summary>
public sealed class BusySign : Component
{
    private const float DegreesASecond = -300, SecondsUnseen = 0.5f, SecondsOfAppearing = 0.5f;

    [Stored] public Thing? m_wheel;

    private Group? group;
    private float age;

    protected override void Wake() => group = Get<Group>();

    protected override void SwitchedOn()
    {
        age = 0;
        if (group.Alive()) group.Opacity = 0;
    }

    protected override void Frame()
    {
        age += Clock.RealDelta;
        if (group.Alive()) group.Opacity = Maths.Clamp01((age - SecondsUnseen) / SecondsOfAppearing);
        if (m_wheel.Alive()) m_wheel.LocalAngles = new Vector3(0, 0, age * DegreesASecond);
    }
}
