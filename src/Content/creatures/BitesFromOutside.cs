namespace SharkTide.Content.creatures;

/// <summary>
/// A shark that bites the player's swims right into him, and his body would lie over its head: one sees a tail, and no attacker. So pictures hold
/// it back until its mouth is at his side.
/// </summary>
public sealed class BitesFromOutside : PicturePose
{
    /// <summary>Shares of a shark's length: half its girth, the most by which it is held back, and how deep inside it is let go.</summary>
    private const float Girth = 0.12f, Most = 0.4f, MostInside = 0.6f;

    /// <summary>Units a second.</summary>
    private const float Speed = 10;

    [Stored] private SkinnedView body = null!;
    private Edible? edible;
    private float back;

    internal static void Add(Thing shark)
    {
        if (shark.GetBelow<SkinnedView>(withInactive: true) is { } body) shark.Add<BitesFromOutside>().body = body;
    }

    protected override void FirstFrame() => edible = Get<Edible>();
    protected override void AfterFrame() => back = Maths.MoveTowards(back, Wanted, Clock.Delta * Speed);

    private float Wanted
    {
        get
        {
            if (GameLogic.player is not { } shark || edible is { isDying: true }) return 0;
            var (length, ofPlayer) = ((body.Mesh!.High.X - body.Mesh.Low.X) * body.Thing.Scale.X, App.sharkStats.sharkSize);
            var (ahead, way) = (Thing.Right.XY().Unit(), (shark.position - Thing.Position).XY());
            var along = Vector2.Dot(way, ahead);
            // Only he who is before its face, and not one who bites into its flank.
            var aside = MathF.Abs(way.X * ahead.Y - way.Y * ahead.X);
            var share = Maths.Between(0.1f, 0.3f, along / length) * Maths.Between(1.5f, 0.8f, aside / (Girth * (length + ofPlayer)));
            if (share == 0) return 0;
            // From his middle to his skin, on the side from which it comes.
            var turn = Vector2.Dot(shark.Thing.Right.XY(), ahead);
            var skin = ofPlayer / MathF.Sqrt(4 * turn * turn + (1 - Math.Min(1, turn * turn)) / (Girth * Girth));
            var inside = length / 2 - along + 0.8f * skin;
            // Once its head has come out on the other side, that is seen again.
            return share * Maths.Between(MostInside, Most, inside / length) * Math.Clamp(inside, 0, Most * length);
        }
    }

    protected override void Pose()
    {
        if (back == 0 || !body.Alive()) return;
        Keep(body.Thing);
        body.Thing.Position -= Thing.Right * back;
    }
}
