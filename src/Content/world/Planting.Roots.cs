using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world;

/// <summary>Lets things down into ground that falls away under them, so that nobody sees them from below.</summary>
internal sealed partial class Planting
{
    /// <summary>A stone is round below: so much of what lies under its place is to stay in the ground.</summary>
    private const float ShareInGround = 0.75f;

    /// <summary>A stone that would have to sink by more than this share of its height does not stand there.</summary>
    private const float DeepestStone = 0.7f;

    /// <summary>
    /// Where the ground falls away before a boulder, it sinks by this share of the fall more than its foot needs: one sees its whole round front
    /// there, and it would seem to lie on the sand like a ball.
    /// </summary>
    private const float BoulderOnSlope = 0.5f, BoulderLies = 0.7f, BoulderInSlope = 0.25f;

    /// <summary>Behind a place that lies so deep inside the rock the ground ends this far back, where a cave closes.</summary>
    private const float MouthOfCave = 1, EndOfMouth = 10;

    /// <summary>Landmarks that reach further cannot stand on one point.</summary>
    private const float WidestStanding = 6;

    /// <summary>Smaller ones lie among the plants.</summary>
    private const float SmallestStone = 0.8f;

    private const float BelowSurface = 6;

    /// <summary>What follows the ground by 1 with its foot does so up to this height.</summary>
    private const float GentleBend = 2.5f;

    private const string Table = "table-", InsteadOfTable = "fingers-";
    private const float LevelForTable = 0.92f;

    /// <summary>
    /// So much of its length a ship lies on, and with a size of 1 its keel is so deep in the sand, also in that before it by this share of its beam; on ground
    /// more level than the last it lies as it fell.
    /// </summary>
    private const float KeelOfShip = 0.6f, KeelInSand = 0.8f, BeforeKeel = 0.9f, SlopeUnderShip = 0.1f;

    /// <summary>
    /// How far corals follow a steep slope: half outwards and half up to the light, or they would stick out of a wall like pegs. Weed rises
    /// straight, but on walls it leans out as well, because one would see where its stems end.
    /// </summary>
    private const float MostLeaning = 0.62f, LeaningWeed = 0.4f, FanTurns = 0.6f;
    private static readonly string[] upright = ["kelp", "grass", "lanterns", "giant", "mushroom", "cap", "table", "tubes"];

    /// <summary>The dark below a thing reaches so far beyond its foot. Smaller ones are not seen, and none comes so near to the plane of play.</summary>
    private const float WiderThanFoot = 1.6f, SmallestShade = 0.4f, BeforeShade = 0.7f, SteepestShade = 0.25f, MostOblong = 3, SmallerAfar = 0.02f;

    /// <summary>By this share of itself it lies nearer to the player, who sees that side.</summary>
    private const float ShadeNearer = 0.15f;

    /// <summary>Bumps of the ground are hidden below a small shade, and up to this height below one with a radius of 0.</summary>
    private const float FlatEnough = 1.5f, BumpInShade = 0.12f;

    private readonly Dictionary<string, (float Reach, float Depth, float Height)> feet = new();
    private readonly List<Vector3> stones = [];

    /// <summary>Whatever stands so near to the middle of a shade with a radius of 1 needs none of its own. They are sought by columns so wide.</summary>
    private const float SharedShade = 0.7f, ShadeColumn = 6;
    private readonly Dictionary<int, List<Vector4>> dark = new();

    /// <summary>The shade of each thing, which goes with it if something else takes its place.</summary>
    private readonly Dictionary<(Mesh, Matrix4x4), Member> shades = new();

    /// <summary>Adds what stands behind a place on the edge of the land.</summary>
    private void Root(string prop, float glow, Matrix4x4 pose, float size, Vector2 soil)
    {
        // One would see such a wide table from below there, like a bowl that hovers.
        if (prop.Begins(Table) && OutOfGround(pose.Translation, soil).Y < LevelForTable) prop = InsteadOfTable + prop[Table.Length..];
        Submerge(prop, ref pose, ref size);
        if (!Props.IsStone(prop)) LeanOut(ref pose, soil, isUpright: Array.Exists(upright, prop.Begins));
        if (prop.Begins("fan-")) ShowFlat(ref pose, size);
        var at = pose.Translation;
        if (!Sink(prop, ref pose, size, soil, isGrown: !Props.IsStone(prop))) return;
        Add(prop, glow, pose);
        Darken(Bodies.PropMesh(prop), pose, at, size, soil);
    }

    /// <summary>Little light comes to the ground below a thing. Without that it would seem to hang before it.</summary>
    private void Darken(Mesh mesh, in Matrix4x4 pose, Vector3 ground, float size, Vector2 soil)
    {
        var wide = MathF.Max(WiderThanFoot * FootOf(mesh.Name).Reach, (mesh.High.X - mesh.Low.X + mesh.High.Z - mesh.Low.Z) / 4);
        // What leans, or has sunk into a slope, comes out of it further down.
        var (up, normal) = (new Vector3(pose.M21, pose.M22, pose.M23).Unit(), OutOfGround(ground, soil));
        var rises = Vector3.Dot(up, normal);
        var at = rises < SteepestShade ? ground : pose.Translation + up * (Vector3.Dot(ground - pose.Translation, normal) / rises);
        // A boulder of which only the top is seen has a small shade.
        var seen = Math.Clamp(1 - (ground.Y - pose.M42) / (mesh.High.Y * size), 0.1f, 1);
        // Right before the player one looks at where clear ice ends in the ground: a flat shade would leave out some of its feet.
        if (Props.IsRootedIce(mesh.Name) && at.Z < IceInSight && OutOfGround(at, soil).Y > SteepestForCloth)
        {
            var deep = MathF.Min(wide * size, at.Z - BeforeShade);
            var round = new Vector3(wide * size, 0, deep);
            if (Claim(at, deep * OwnOfCloth)) shades[(mesh, pose)] = Cloth(at, round, ReachesOfCloth(at, round), Bodies.ShadeLook);
            return;
        }
        if (ShadeAt(at, normal, wide * size * MathF.Sqrt(seen)) is { } shade) shades[(mesh, pose)] = shade;
    }

    private Member? ShadeAt(Vector3 at, Vector3 normal, float wide)
    {
        // Seen before the ground, it must still lie behind the plane of play.
        var deep = MathF.Min(wide, (at.Z - BeforeShade) / 1.7f);
        for (; deep > SmallestShade && IsCut(at, normal, wide, deep); wide *= 0.8f) deep = MathF.Min(deep, 0.8f * wide);
        if (deep < SmallestShade + SmallerAfar * at.Z || normal.Y < SteepestShade) return null;
        // There two grounds lie over each other, and one would cut it off in a straight line.
        if (at.Z + deep > FarGround.Begins && at.Z - deep < Shore.Depths[^1]) return null;
        if (!Claim(at, deep)) return null;
        var aside = Vector3.Cross(normal, Vector3.UnitZ).Unit();
        var (back, half) = (Vector3.Cross(aside, normal) * deep, aside * MathF.Min(wide, MostOblong * deep));
        at -= ShadeNearer * MathF.Sign(back.Z) * back;
        return new Member(Bodies.Shade, Bodies.ShadeLook,
            new Matrix4x4(half.X, half.Y, half.Z, 0, normal.X, normal.Y, normal.Z, 0, back.X, back.Y, back.Z, 0, at.X, at.Y, at.Z, 1));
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

    /// <summary>
    /// The dark round the foot of a tower lies on the ground like a cloth, however that rises and falls: most of them stand on slopes, where a flat one
    /// would be cut off, and without any they would seem to hang above the sand.
    /// </summary>
    private void DarkenRound(Vector3 foot, float wide)
    {
        var size = new Vector3(wide, 0, wide);
        if (OutOfGround(foot, land.FloorEdge(foot.X)).Y < SteepestForCloth) return;
        var reaches = ReachesOfCloth(foot, size);
        if (reaches.Sum() < LeastOfCloth * SidesOfCloth * RingsOfCloth || !Claim(foot, wide)) return;
        var cloth = Cloth(foot, size, reaches, Bodies.DeepShadeLook);
        Add(cloth.Mesh, cloth.Material, cloth.Pose);
    }

    private Member Cloth(Vector3 foot, Vector3 size, int[] reaches, Material look)
    {
        var maker = new MeshMaker();
        var middle = maker.Corner(new Vector3(0, SeenGround(foot) - foot.Y, 0), Colour.White, new Vector2(0.5f));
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
        return at with { Y = SeenGround(at) };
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

    /// <summary>
    /// On a cliff it would be a stain. It ends where the ground under it falls or rises by more than the second in a metre, and if less than the last is
    /// left of it, there is none.
    /// </summary>
    private const float SteepestForCloth = 0.6f, SteepestCloth = 1.2f, LeastOfCloth = 0.5f, BumpUnderCloth = 0.01f;
    private const int RingsOfCloth = 6, SidesOfCloth = 20;

    /// <summary>
    /// Ice on the ground has such a cloth if it is nearer than this. It stands in groups: who is within this share of the radius needs none of its own.
    /// </summary>
    private const float IceInSight = 16, OwnOfCloth = 0.6f;

    /// <summary>Whether the ground rises so high out of a shade that one would see it end there in a line.</summary>
    private bool IsCut(Vector3 at, Vector3 normal, float wide, float deep)
    {
        if (deep < FlatEnough || MathF.Abs(GroundAt(at.X, at.Z).Y - at.Y) > 1) return false;
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            var aside = new Vector2(0.8f * MathF.Min(wide, MostOblong * deep) * cos, 0.8f * deep * sin);
            var plane = at.Y - (normal.X * aside.X + normal.Z * aside.Y) / normal.Y;
            if (GroundAt(at.X + aside.X, MathF.Max(0, at.Z + aside.Y)).Y - plane > BumpInShade * (1 + deep)) return true;
        }
        return false;
    }

    /// <summary>Corals grow away from the ground: upright on a steep wall they would hang before it.</summary>
    private void LeanOut(ref Matrix4x4 pose, Vector2 soil, bool isUpright)
    {
        var at = pose.Translation;
        var normal = OutOfGround(at, soil);
        if (normal.Y < 0) return;
        var lean = isUpright ? Maths.Between(0.7f, 0.35f, normal.Y) * LeaningWeed : Maths.SmoothStep(0, 1, Maths.Between(0.98f, 0.75f, normal.Y)) * MostLeaning;
        Swing(ref pose, Vector3.UnitY, Vector3.Lerp(Vector3.UnitY, normal, lean).Unit());
    }

    /// <summary>Turns what is flat towards the player: seen from its edge it would be a few loose strands.</summary>
    private static void ShowFlat(ref Matrix4x4 pose, float size)
    {
        var up = new Vector3(pose.M21, pose.M22, pose.M23).Unit();
        var turned = Vector3.Transform(Vector3.UnitX, Matrix4x4.CreateRotationY(FanTurns * pose.M11 / size));
        var aside = (turned - up * Vector3.Dot(turned, up)).Unit();
        var (x, y, z) = (aside * size, up * size, Vector3.Cross(aside, up) * size);
        pose = new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, pose.M41, pose.M42, pose.M43, 1);
    }

    private static void Swing(ref Matrix4x4 pose, Vector3 from, Vector3 to)
    {
        var (at, axis) = (pose.Translation, Vector3.Cross(from, to));
        if (axis.Length() < 0.01f) return;
        pose.Translation = Vector3.Zero;
        pose *= Matrix4x4.CreateFromAxisAngle(axis.Unit(), MathF.Acos(Math.Clamp(Vector3.Dot(from, to), -1, 1)));
        pose.Translation = at;
    }

    private Vector3 OutOfGround(Vector3 at, Vector2 soil) => at.Z > Shore.Depths[^1] ? OutOfHill(at) : OutOfShore(soil, MathF.Max(at.Z, 1));

    private Vector3 OutOfShore(Vector2 soil, float z)
    {
        var away = land.AwayAt(soil);
        return Vector3.Cross(shore.Behind(soil, z + 1) - shore.Behind(soil, z - 1), new Vector3(away.Y, -away.X, 0)).Unit();
    }

    private Vector3 OutOfHill(Vector3 at)
    {
        Vector3 Ground(float aside, float back) => FarGround.Seen(land, at.X + aside, at.Z + back);
        var here = Ground(0, 0);
        return Vector3.Cross(Ground(0, 1) - here, Ground(1, 0) - here).Unit();
    }

    /// <summary>Makes smaller what would reach the surface: from above the water it would look mown.</summary>
    private static void Submerge(string prop, ref Matrix4x4 pose, ref float size)
    {
        var share = (-pose.M42 - BelowSurface) / (Bodies.PropMesh(prop).High.Y * size);
        if (share is > 0 and < 1) (pose, size) = (Matrix4x4.CreateScale(share) * pose, size * share);
    }

    /// <summary>False if it would hang in the water there, however deep it sank. What has grown there clings to the slope.</summary>
    private bool Sink(string prop, ref Matrix4x4 pose, float size, Vector2 soil, bool isGrown)
    {
        var (reach, depth, height) = FootOf(prop);
        var (at, radius) = (pose.Translation, reach * size);
        if (at.Z > EndOfMouth && at.Z <= Shore.Depths[^1] && land.Buried(soil) > MouthOfCave) return false;
        // How deep it must be is found out when all ground is there.
        if (isGrown) return true;
        var fall = at.Z > Shore.Depths[^1] ? FallOfHill(at, radius) : at.Y - shore.LowestAround(soil, at, radius);
        // What lies askew lifts one side of its foot.
        if (!Props.IsStone(prop)) fall += radius * MathF.Sqrt(MathF.Max(0, 1 - pose.M22 * pose.M22 / (size * size)));
        // The stems or the lump by which something holds on are no foot: seen on a slope, they would hang before it.
        var sunk = MathF.Max(0, fall - (Props.IsStone(prop) ? depth * size : 0));
        if (sunk > DeepestStone * height * size) return false;
        if (Props.IsStone(prop) && radius > SmallestStone) stones.Add(new Vector3(at.X, at.Z, radius));
        if (prop.Begins("rock"))
        {
            sunk = MathF.Min(sunk + BoulderOnSlope * fall, DeepestStone * height * size);
            // Upright on a steep slope it would show its hollow underside.
            var normal = OutOfGround(at, soil);
            if (normal.Y > 0) Swing(ref pose, Vector3.UnitY, Vector3.Lerp(Vector3.UnitY, normal, BoulderLies).Unit());
            pose.Translation -= normal * (BoulderInSlope * height * size * Maths.Between(0.95f, 0.75f, normal.Y));
        }
        pose.M42 -= sunk;
        return true;
    }

    /// <summary>It stays upright, but each of its rings lies as the ground does: with a level foot it would hang before a slope like a bottle.</summary>
    private bool LieOnSlope(string prop, ref Matrix4x4 pose, float size)
    {
        var (at, reach) = (pose.Translation, FootOf(prop).Reach * size);
        var near = MathF.Max(0, at.Z - reach);
        var aside = (GroundAt(at.X + reach, at.Z).Y - GroundAt(at.X - reach, at.Z).Y) / (2 * reach);
        var back = (GroundAt(at.X, at.Z + reach).Y - GroundAt(at.X, near).Y) / (at.Z + reach - near);
        pose.M12 += aside * pose.M11 + back * pose.M13;
        pose.M32 += aside * pose.M31 + back * pose.M33;
        pose.M42 -= FlareInGround * size;
        return HideRim(Bodies.PropMesh(prop), ref pose);
    }

    /// <summary>
    /// Lets down what is open below until its rim is in the ground on all sides. False if too much of it would be covered: on a steep slope it would hang
    /// out of that with a bare point.
    /// </summary>
    private bool HideRim(Mesh mesh, ref Matrix4x4 pose)
    {
        var rim = Array.FindAll(mesh.Points, point => point.Y < RimOfFoot * mesh.Low.Y);
        for (var sunk = 0f; sunk < MostCovered; sunk += StepDown, pose.M42 -= StepDown * mesh.High.Y * pose.M22)
        {
            var at = pose;
            if (Array.TrueForAll(rim, point => ground.Holds(Vector3.Transform(point, at)))) return true;
        }
        return false;
    }

    /// <summary>All that is so near to its lowest place is the rim of a thing, of whose height so much may lie in the ground.</summary>
    private const float RimOfFoot = 0.4f, MostCovered = 0.4f;

    /// <summary>A chimney of size 1 widens so far above the end of its foot, which would lie on the ground like a plate.</summary>
    private const float FlareInGround = 0.35f;

    /// <summary>A wreck lies along the slope, with its keel in the sand from end to end. On its own keel it would stand out over the valley.</summary>
    private void LayDown(string ship, ref Matrix4x4 pose)
    {
        var (mesh, at) = (Bodies.PropMesh(ship), pose.Translation);
        var half = KeelOfShip * new Vector2(pose.M11, pose.M13).Length() * (mesh.High.X - mesh.Low.X) / 2;
        Vector3 Ground(float aside) => GroundAt(at.X + aside, at.Z);
        var slope = MathF.Atan2(Ground(half).Y - Ground(-half).Y, 2 * half);
        if (MathF.Abs(slope) > SlopeUnderShip) Swing(ref pose, Vector3.UnitX, new Vector3(MathF.Cos(slope), MathF.Sin(slope), 0));
        var (keel, gap) = (new Vector3(pose.M11, pose.M12, pose.M13).Unit() * half, 0f);
        // The player sees her near side, before which the ground is lower.
        var (beam, deep) = (-mesh.Low.Z * pose.M33, KeelInSand * new Vector3(pose.M21, pose.M22, pose.M23).Length());
        for (var share = -1f; share <= 1; share += 0.5f)
        {
            var (along, near) = (at + share * keel, MathF.Max(0, at.Z - BeforeKeel * MathF.Abs(beam)));
            gap = MathF.Max(gap, deep + along.Y - MathF.Min(SeenGround(along with { Z = at.Z }), SeenGround(along with { Z = near })));
        }
        pose.M42 -= gap;
    }

    /// <summary>What is too wide to sink follows the ground with its lower half.</summary>
    private static Mesh Drape(string prop, in Matrix4x4 pose, Func<Vector3, float> ground)
    {
        var usual = Bodies.PropMesh(prop);
        var mesh = CopyOf(usual);
        var (foot, size) = (pose.Translation, new Vector3(pose.M21, pose.M22, pose.M23).Length());
        foreach (ref var point in mesh.Points.AsSpan())
        {
            var at = Vector3.Transform(point, pose);
            var rise = (ground(at with { Z = MathF.Max(at.Z, 0) }) - ground(foot)) / size;
            // Where the ground rises much, more of it gives way: what is low would come out above what is high, and turn the cap of a mushroom inside out.
            var bends = MathF.Max(0.6f * usual.High.Y, GentleBend * MathF.Abs(rise));
            point.Y += rise * (1 - Maths.SmoothStep(0, 1, Maths.Between(0, bends, point.Y)));
        }
        mesh.MeasureBounds();
        return mesh;
    }

    /// <summary>
    /// For a mountain of radius 1: from here to there its slope runs out into the ground, and it ends so deep in that. So high above the ground it bends.
    /// </summary>
    private const float FootBegins = 0.62f, FootEnds = 1.35f, EndInGround = 0.13f, Bend = 0.25f, EndOfSlope = -0.35f;

    /// <summary>The crater stays as it is. Here the foot begins to take the tone of the ground, and here it has that.</summary>
    private const float BesideCrater = 0.25f, ToneBegins = 0.22f, ToneEnds = 0.06f, FootInGround = 0.1f;

    /// <summary>So deep in the ground it stays as it is where that is steep: none of it on the first slope, all of it on the second.</summary>
    private const float StaysInGround = 0.15f, GentleSlope = 0.9f, SteepSlope = 0.75f;

    /// <summary>The tone of its end, with hardly any cracks.</summary>
    private static readonly Colour groundOfMountain = Colour.Hex("702C58").WithAlpha(0.05f);

    /// <summary>
    /// A mountain whose foot runs out into the ground all round, however that rises and falls. A stiff one would stand on that like a tent, and show its
    /// open end over each hollow.
    /// </summary>
    private Mesh SpreadFoot(string prop, in Matrix4x4 pose)
    {
        var mesh = CopyOf(Bodies.PropMesh(prop));
        (mesh.Colours, mesh.Normals) = ((CornerColour[])mesh.Colours.Clone(), (CornerNormal[])mesh.Normals.Clone());
        Matrix4x4.Invert(pose, out var back);
        for (var i = 0; i < mesh.Points.Length; i++)
        {
            ref var point = ref mesh.Points[i];
            var far = point.WithY(0).Length();
            if (far < BesideCrater) continue;
            // Nothing of it goes on from there: it would come out before the cut ground.
            if (far > FootEnds) point = (point * (FootEnds / far)) with { Y = point.Y };
            var (ground, away) = ((SeenGround(Vector3.Transform(point, pose)) - pose.M42) / pose.M22, Maths.Between(FootBegins, FootEnds, far));
            var high = point.Y - ground;
            high = Maths.Lerp(high, MathF.Min(high, EndOfSlope), Maths.SmoothStep(0, 1, away));
            var facing = OutOfSeenGround(Vector3.Transform(point, pose));
            // What lies deep in a steep slope stays there: lifted to its surface, it would climb that as a torn sheet.
            var deep = MathF.Max(0, -StaysInGround - high) * Maths.Between(GentleSlope, SteepSlope, facing.Y);
            high = Maths.Lerp(high, (high + MathF.Sqrt(high * high + Bend * Bend)) / 2, Maths.Between(BesideCrater, 2 * BesideCrater, far));
            // Where it is hardly higher than the ground it goes into that: lying on it, it would be a flat tongue with straight edges.
            var isGround = Maths.SmoothStep(0, 1, Maths.Between(ToneBegins, ToneEnds, high));
            point.Y = ground + high - FootInGround * isGround - EndInGround * away * away * away - deep;
            // There it is of the colour of the ground, and in its light, or its outline would be a scrap on that.
            mesh.Colours[i] = Colour.Lerp(mesh.Colours[i].Colour, groundOfMountain, isGround);
            mesh.Normals[i] = Vector3.Lerp(mesh.Normals[i].Direction, Vector3.TransformNormal(facing, back).Unit(), 0.8f * isGround).Unit();
        }
        mesh.MeasureBounds();
        return mesh;
    }

    /// <summary>The height of the ground as it is drawn, near to where it should be.</summary>
    private float SeenGround(Vector3 at)
    {
        at = GroundAt(at.X, MathF.Max(at.Z, 0)) with { X = at.X, Z = MathF.Max(at.Z, 0) };
        return ground.Below(at with { Y = at.Y + NearGroundSeen }, at.Y - NearGroundSeen) ?? at.Y;
    }

    private const float NearGroundSeen = 8;

    /// <summary>Where the ground faces as it is drawn.</summary>
    private Vector3 OutOfSeenGround(Vector3 at) => new Vector3(SeenGround(at - Vector3.UnitX) - SeenGround(at + Vector3.UnitX), 2,
        SeenGround(at - Vector3.UnitZ) - SeenGround(at + Vector3.UnitZ)).Unit();

    private static Mesh CopyOf(Mesh usual) => new()
    {
        Name = usual.Name, Points = (Vector3[])usual.Points.Clone(), Normals = usual.Normals, Colours = usual.Colours, Coordinates = usual.Coordinates,
        SecondCoordinates = usual.SecondCoordinates, Triangles = usual.Triangles, Parts = usual.Parts,
    };

    private float FallOfHill(Vector3 at, float radius)
    {
        float Ground(float aside, float nearer) => FarGround.Seen(land, at.X + aside, at.Z - nearer).Y;
        var here = Ground(0, 0);
        return new Vector2(MathF.Max(0, here - MathF.Min(Ground(radius, 0), Ground(-radius, 0))), MathF.Max(0, here - Ground(0, radius))).Length();
    }

    /// <summary>How far the foot of a prop reaches, how deep in level ground, and the height above that.</summary>
    private (float Reach, float Depth, float Height) FootOf(string prop)
    {
        if (feet.TryGetValue(prop, out var known)) return known;
        var (mesh, reach) = (Bodies.PropMesh(prop), 0f);
        var foot = Props.IsStone(prop) ? mesh.High.Y : mesh.Low.Y + 0.08f * (mesh.High.Y - mesh.Low.Y);
        foreach (var point in mesh.Points) if (point.Y <= foot) reach = MathF.Max(reach, new Vector2(point.X, point.Z).Length());
        return feet[prop] = (reach, -mesh.Low.Y * (Props.IsStone(prop) ? 1 - ShareInGround : 1), mesh.High.Y);
    }
}
