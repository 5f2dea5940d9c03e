using System.Linq;

namespace SharkTide.Content.creatures;

/// <summary>
/// Who bites the player's shark, or darts past it, swims right through him: one would see two bodies in one, and no attacker. So pictures show it
/// beside him, on the side to which the way is shortest, and its mouth at his skin.
/// </summary>
public sealed class BitesFromOutside : PicturePose
{
    /// <summary>They are seen to overlap a little, or a bite would not touch.</summary>
    private const float Touching = 0.92f;

    /// <summary>A small one sinks deeper: before the slim tail of a large shark its mouth would hang in the water, and nobody would know who bites.</summary>
    private const float SmallTouches = 0.55f, Small = 0.3f, Large = 0.8f;

    /// <summary>It stays on its side until another is nearer by this share of the way there.</summary>
    private const float Staying = 0.4f;

    /// <summary>Units a second.</summary>
    private const float Speed = 12;

    private const int Ways = 24;

    [Cache] private static readonly Dictionary<Mesh, float> slimness = [];

    [Stored] private SkinnedView body = null!;
    private Edible? edible;
    private SkinnedView? ofPlayer;
    private Vector2 aside;

    /// <summary>As one sees it from the side, a body is an ellipse.</summary>
    private readonly record struct Shape(Vector2 Ahead, float Length, float Girth)
    {
        public float Reach(Vector2 way)
        {
            var along = Vector2.Dot(Ahead, way);
            return MathF.Sqrt(along * along * Length * Length + (1 - along * along) * Girth * Girth) / 2;
        }
    }

    internal static void Add(Thing biter)
    {
        if (biter.GetBelow<SkinnedView>(withInactive: true) is { } body) biter.Add<BitesFromOutside>().body = body;
    }

    protected override void FirstFrame() => edible = Get<Edible>();

    protected override void AfterFrame()
    {
        var (way, step) = (Wanted - aside, Clock.Delta * Speed);
        aside += way.Length() <= step ? way : way.Unit() * step;
    }

    /// <summary>The shortest way out of the player's shark.</summary>
    private Vector2 Wanted
    {
        get
        {
            if (GameLogic.player is not { isDead: false } shark) return default;
            // What is in his mouth stays there.
            if (edible is { isDying: true } or { CauseOfDeath: Edible.DeathCause.Skewered }) return default;
            var (length, other) = ((body.Mesh!.High.X - body.Mesh.Low.X) * body.Thing.Scale.X, App.sharkStats.sharkSize);
            var from = (Thing.Position - shark.position).XY();
            if (from.Length() > length + other) return default;
            if (!ofPlayer.Alive()) ofPlayer = shark.Thing.GetBelow<SkinnedView>();
            if (ofPlayer is not { Mesh: { } his }) return default;
            var (own, prey) = (new Shape(Thing.Right.XY(), length, length * SlimnessOf(body.Mesh)),
                new Shape(shark.Thing.Right.XY(), other, other * SlimnessOf(his)));
            var touching = float.Lerp(SmallTouches, Touching, Maths.Between(Small, Large, length / other));
            var (best, least) = (Vector2.Zero, float.MaxValue);
            for (var i = 0; i < Ways; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Ways);
                var way = new Vector2(cos, sin);
                var inside = touching * (own.Reach(way) + prey.Reach(way)) - Vector2.Dot(from, way);
                if (inside <= 0) return default;
                var dear = inside + Staying * Vector2.Distance(way * inside, aside);
                if (dear < least) (best, least) = (way * inside, dear);
            }
            return best;
        }
    }

    /// <summary>How high a body is for its length, without its fins: those have few corners.</summary>
    private static float SlimnessOf(Mesh mesh)
    {
        if (slimness.TryGetValue(mesh, out var known)) return known;
        var (length, centre) = (mesh.High.X - mesh.Low.X, (mesh.High.X + mesh.Low.X) / 2);
        var heights = Array.ConvertAll(Array.FindAll(mesh.Points, it => MathF.Abs(it.X - centre) < 0.2f * length), static it => it.Y);
        var middle = heights.DefaultIfEmpty().Average();
        // Corners that go round a circle lie at 2/pi of its radius on average.
        return slimness[mesh] = MathF.PI * heights.DefaultIfEmpty().Average(it => MathF.Abs(it - middle)) / length;
    }

    protected override void Pose()
    {
        if (aside == default || !body.Alive()) return;
        Keep(body.Thing);
        body.Thing.Position += new Vector3(aside, 0);
    }
}
