using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world.planting;

/// <summary>Little light comes to the ground below a thing. Without that it would seem to hang before it.</summary>
internal sealed class Shades(Ground ground, Scenery scenery)
{
    /// <summary>The dark below a thing reaches so far beyond its foot. Smaller ones are not seen, and none comes so near to the plane of play.</summary>
    private const float WiderThanFoot = 1.6f, SmallestShade = 0.4f, BeforeShade = 0.7f, MostOblong = 3, SmallerAfar = 0.02f;

    /// <summary>By this share of itself it lies nearer to the player, who sees that side.</summary>
    private const float ShadeNearer = 0.15f;

    /// <summary>Whatever stands so near to the middle of a shade with a radius of 1 needs none of its own. They are sought by columns so wide.</summary>
    private const float SharedShade = 0.7f, ShadeColumn = 6;
    private readonly Dictionary<int, List<Vector4>> dark = new();

    /// <summary>Lays the shade of a thing that comes out of the ground at a place, and goes with it.</summary>
    public void Under(Mesh mesh, in Matrix4x4 pose, Vector3 foot, float size, Vector2 soil)
    {
        var wide = MathF.Max(WiderThanFoot * Foot.Of(mesh.Name).Reach, (mesh.High.X - mesh.Low.X + mesh.High.Z - mesh.Low.Z) / 4);
        // What leans, or has sunk into a slope, comes out of it further down.
        var (up, normal) = (pose.Up(), ground.OutOf(foot, soil));
        var at = pose.Translation + up * (Vector3.Dot(foot - pose.Translation, normal) / Vector3.Dot(up, normal));
        // A boulder of which only the top is seen has a small shade.
        var seen = Math.Clamp(1 - (foot.Y - pose.M42) / (mesh.High.Y * size), 0.1f, 1);
        // Right before the player one looks at where clear ice ends in the ground: a flat shade would leave out some of its feet.
        if (Props.IsRootedIce(mesh.Name) && at.Z < IceInSight)
        {
            var deep = MathF.Min(wide * size, at.Z - BeforeShade);
            var round = new Vector3(wide * size, 0, deep);
            if (Claim(at, deep * OwnOfCloth)) scenery.Shade(mesh, pose, Cloth(at, round, ReachesOfCloth(at, round), Bodies.ShadeLook));
            return;
        }
        if (At(at, normal, wide * size * MathF.Sqrt(seen)) is { } shade) scenery.Shade(mesh, pose, shade);
    }

    /// <summary>Lays one by itself, on the sea floor unless another edge of the land lies before it.</summary>
    public void Add(Vector3 at, float wide, Setting setting = default, Vector2? soil = null)
    {
        if (At(at, ground.OutOf(at, soil ?? ground.Land.FloorEdge(at.X)), wide) is { } shade) scenery.Add(shade, setting);
    }

    private Member? At(Vector3 at, Vector3 normal, float wide)
    {
        // Seen before the ground, it must still lie behind the plane of play.
        var deep = MathF.Min(wide, (at.Z - BeforeShade) / 1.7f);
        for (; deep > SmallestShade && IsCut(at, normal, wide, deep); wide *= 0.8f) deep = MathF.Min(deep, 0.8f * wide);
        if (deep < SmallestShade + SmallerAfar * at.Z) return null;
        // There two grounds lie over each other, and one would cut it off in a straight line.
        if (at.Z + deep > FarGround.Begins && at.Z - deep < Shore.Depths[^1]) return null;
        if (!Claim(at, deep)) return null;
        var aside = Vector3.Cross(normal, Vector3.UnitZ).Unit();
        var (back, half) = (Vector3.Cross(aside, normal) * deep, aside * MathF.Min(wide, MostOblong * deep));
        return On(at - ShadeNearer * MathF.Sign(back.Z) * back, half, normal, back);
    }

    /// <summary>A flat one, so wide and deep.</summary>
    public static Member On(Vector3 at, Vector3 half, Vector3 normal, Vector3 back) => new(Bodies.Shade, Bodies.ShadeLook,
        new Matrix4x4(half.X, half.Y, half.Z, 0, normal.X, normal.Y, normal.Z, 0, back.X, back.Y, back.Z, 0, at.X, at.Y, at.Z, 1));

    /// <summary>That of what has sunk into a slope: it comes out of that further up, and would seem to hang above a shade that stayed behind.</summary>
    public static Member Follow(in Member shade, in Matrix4x4 plant, Vector3 place)
    {
        var (up, normal) = (plant.Up(), shade.Pose.Stem());
        var sunk = Vector3.Dot(place - plant.Translation, normal);
        if (sunk <= 0) return shade;
        var pose = shade.Pose;
        pose.Translation += plant.Translation + up * (sunk / Vector3.Dot(up, normal)) - place;
        return shade with { Pose = pose };
    }

    /// <summary>False where it is dark already, among others.</summary>
    private bool Claim(Vector3 at, float deep)
    {
        var column = (int)MathF.Floor(at.X / ShadeColumn);
        for (var i = column - 1; i <= column + 1; i++)
            if (dark.TryGetValue(i, out var others)
                && others.Exists(other => deep < 1.3f * other.W && Vector3.Distance(other.AsVector3(), at) < SharedShade * other.W)) return false;
        if (!dark.TryGetValue(column, out var known)) dark[column] = known = [];
        known.Add(new Vector4(at, deep));
        return true;
    }

    /// <summary>Bumps of the ground are hidden below a small shade, and up to this height below one with a radius of 0.</summary>
    private const float FlatEnough = 1.5f, BumpInShade = 0.12f;

    /// <summary>Whether the ground rises so high out of a shade that one would see it end there in a line.</summary>
    private bool IsCut(Vector3 at, Vector3 normal, float wide, float deep)
    {
        if (deep < FlatEnough || MathF.Abs(ground.At(at).Y - at.Y) > 1) return false;
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            var aside = new Vector2(0.8f * MathF.Min(wide, MostOblong * deep) * cos, 0.8f * deep * sin);
            var plane = at.Y - (normal.X * aside.X + normal.Z * aside.Y) / normal.Y;
            if (ground.At(at.X + aside.X, MathF.Max(0, at.Z + aside.Y)).Y - plane > BumpInShade * (1 + deep)) return true;
        }
        return false;
    }

    /// <summary>
    /// On a cliff it would be a stain. It ends where the ground under it falls or rises by more than the second in a metre, and if less than the last is
    /// left of it, there is none.
    /// </summary>
    private const float SteepestForCloth = 0.6f, SteepestCloth = 1.2f, LeastOfCloth = 0.5f, BumpUnderCloth = 0.01f;
    private const int RingsOfCloth = 6, SidesOfCloth = 20;

    /// <summary>
    /// Ice on the ground has such a cloth if it is nearer than this. It stands in groups: who is within this share of the radius needs none of its own.
    /// </summary>
    public const float IceInSight = 16;
    private const float OwnOfCloth = 0.6f;

    /// <summary>
    /// The dark round the foot of a tower lies on the ground like a cloth, however that rises and falls: most of them stand on slopes, where a flat one
    /// would be cut off, and without any they would seem to hang above the sand.
    /// </summary>
    public void Round(Vector3 foot, float wide, Setting setting = default)
    {
        var size = new Vector3(wide, 0, wide);
        if (ground.OutOf(foot, ground.Land.FloorEdge(foot.X)).Y < SteepestForCloth) return;
        var reaches = ReachesOfCloth(foot, size);
        if (reaches.Sum() < LeastOfCloth * SidesOfCloth * RingsOfCloth || !Claim(foot, wide)) return;
        scenery.Add(Cloth(foot, size, reaches, Bodies.DeepShadeLook), setting);
    }

    private Member Cloth(Vector3 foot, Vector3 size, int[] reaches, Material look)
    {
        var maker = new MeshMaker();
        var middle = maker.Corner(new Vector3(0, ground.HeightAt(foot) - foot.Y, 0), Colour.White, new Vector2(0.5f));
        for (var ring = 1; ring <= RingsOfCloth; ring++)
            for (var i = 0; i < SidesOfCloth; i++)
            {
                var (way, away) = (Contour.Round(i / (float)SidesOfCloth, 1, 0), ring / (float)RingsOfCloth);
                maker.Corner(OnCloth(foot, way * size, away * reaches[i] / RingsOfCloth) - foot, Colour.White,
                    new Vector2(0.5f) + away / 2 * new Vector2(way.X, way.Z));
            }
        for (var ring = 0; ring < RingsOfCloth; ring++)
            for (var i = 0; i < SidesOfCloth; i++)
            {
                var (a, b) = (middle + 1 + ring * SidesOfCloth + i, middle + 1 + ring * SidesOfCloth + (i + 1) % SidesOfCloth);
                if (ring == 0) maker.Triangle(middle, b, a);
                else maker.Quad(a, a - SidesOfCloth, b - SidesOfCloth, b);
            }
        return new Member(maker.Build(Bodies.Shade.Name), look, Matrix4x4.CreateTranslation(foot));
    }

    private Vector3 OnCloth(Vector3 foot, Vector3 way, float away)
    {
        var at = foot + way * away;
        at.Z = MathF.Max(at.Z, BeforeShade);
        return at with { Y = ground.HeightAt(at) };
    }

    /// <summary>So many rings it has on each side: it ends before the ground falls or rises like a wall, over which it would hang as a black strip.</summary>
    private int[] ReachesOfCloth(Vector3 foot, Vector3 size)
    {
        var (reaches, before, next) = (new int[SidesOfCloth], new Vector3[SidesOfCloth], new Vector3[SidesOfCloth]);
        Array.Fill(before, OnCloth(foot, Vector3.Zero, 0));
        for (var ring = 1; ring <= RingsOfCloth; ring++, (before, next) = (next, before))
        {
            for (var i = 0; i < SidesOfCloth; i++) next[i] = OnCloth(foot, Contour.Round(i / (float)SidesOfCloth, 1, 0) * size, ring / (float)RingsOfCloth);
            for (var i = 0; i < SidesOfCloth; i++)
                if (reaches[i] == ring - 1 && !IsTorn(before[i], next[i]) && !IsTorn(next[i], next[(i + 1) % SidesOfCloth])
                    && !IsTorn(next[i], next[(i + SidesOfCloth - 1) % SidesOfCloth])) reaches[i] = ring;
        }
        // Its outline has no points.
        for (var pass = 0; pass < RingsOfCloth; pass++)
            for (var i = 0; i < SidesOfCloth; i++)
                reaches[i] = Math.Min(reaches[i], 1 + Math.Min(reaches[(i + 1) % SidesOfCloth], reaches[(i + SidesOfCloth - 1) % SidesOfCloth]));
        return reaches;
    }

    private static bool IsTorn(Vector3 a, Vector3 b) => MathF.Abs(a.Y - b.Y) > SteepestCloth * Vector2.Distance(new(a.X, a.Z), new(b.X, b.Z)) + BumpUnderCloth;
}
