namespace QZM;

/// <summary>A beam that goes round, and dots that light up under it and fade.</summary>
public sealed class QZMRadar : Component
{
    private static readonly Colour white0 = Colour.White.WithAlpha(0);

    /// <summary>Degrees a second, and what is added to the beam's angle for a dot.</summary>
    [Stored] public float speed, offsetDegrees;

    /// <summary>Least and most: how far along the beam a dot lies, how far beside it, and the seconds between two.</summary>
    [Stored] public Vector2 rangeR, rangeA, intervalFindDot;

    [Stored] public float dotDuration;

    private Thing? up;
    private List<Image> dots = [];
    private float timeFindDot;

    protected override void Wake()
    {
        up = Thing.Child("Image_Up");
        dots = Thing.Child("Dots")?.GetAllBelow<Image>() ?? [];
        foreach (var dot in dots) dot.Colour = white0;
        timeFindDot = Within(intervalFindDot);
    }

    protected override void PhysicsStep()
    {
        if (!up.Alive()) return;
        up.LocalAngles = new Vector3(0, 0, (up.LocalAngles.Z + Clock.Delta * speed) % 360);
        if (timeFindDot >= 0) { timeFindDot -= Clock.Delta / Clock.Scale; return; }
        timeFindDot = Within(intervalFindDot);
        findADot();
    }

    public void findADot()
    {
        if (!up.Alive() || dots.Find(static dot => dot.Get<Tween>() is not { On: true }) is not { } free) return;
        free.Area.Offset = getPos(Within(rangeR), Within(rangeA), up.LocalAngles.Z + offsetDegrees);
        Tween.Begin(free.Thing, Colour.White, white0, dotDuration);
    }

    /// <summary>The point (r, a), turned by the angle.</summary>
    public static Vector2 getPos(float r, float a, float degrees) =>
        Vector2.Transform(new Vector2(r, a), Matrix3x2.CreateRotation(degrees * Maths.ToRadians));

    private static float Within(Vector2 range) => Dice.Between(range.X, range.Y);
}
