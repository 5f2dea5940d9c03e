using System.Linq;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world;

/// <summary>What lies in the cut rock: below what clings to its edge there would be nothing but stone.</summary>
internal sealed partial class Planting
{
    /// <summary>How much stone lies above a row of finds, and how high they are at most.</summary>
    private readonly record struct Layer(float From, float To, float Highest);

    /// <summary>
    /// The eye of a small shark sees three metres of the ground, and is to know what lies there. Only a large one sees what is below that.
    /// Of an island one sees the lower half.
    /// </summary>
    private static readonly Layer[] underFloor = [new(0.5f, 0.9f, 2), new(3.2f, 4.5f, 5)], inIsland = [new(10, 14, 4)];
    private static readonly Layer besideCave = new(0.6f, 2, 2.6f);

    /// <summary>They lie so far apart, and have so much stone on all sides: where there is less, they lie up to so much deeper.</summary>
    private const float FindsEvery = 16, StoneAround = 0.4f, MostDeeper = 1.5f;

    /// <summary>No find is quite round.</summary>
    private const float WithCorners = 1.15f;

    /// <summary>It follows the edge above it, unless less than this of its direction is upwards.</summary>
    private const float SteepBed = 0.6f;

    /// <summary>A den begins right below what grows on the edge, and only in level ground.</summary>
    private const float BelowTurf = 0.1f, LevelForDen = 0.85f;

    private const float LightInRock = 0.16f;
    private static readonly string[] shining = ["vein", "machine"];

    /// <summary>The dark around a find reaches so far into the stone. It lies right before the cut, and so behind the find.</summary>
    private const float DarkAround = 0.7f, OnCut = -0.02f;

    /// <summary>The room of all that lies or grows in the cut rock.</summary>
    private readonly List<(Vector2 At, Vector2 Half)> buried = [];

    /// <summary>Nobody is to see the same skeleton twice in one picture.</summary>
    private const float TwinsApart = 45;
    private readonly List<(string Prop, Vector2 At)> found = [];

    /// <summary>Where crystals may have grown in the rock, in which room.</summary>
    private readonly List<(string Vein, Vector2 At, Vector2 Half, float Tilt)> cracks = [];

    /// <summary>Where all finds of a garden lie already, one of its neighbours' does.</summary>
    private readonly string[] findsOfArea =
        [.. DataFile.Records<Garden>("world/gardens.json").Where(garden => garden.area == land.Map.name).SelectMany(static garden => garden.buried).Distinct()];

    /// <summary>The finds of a garden, in turn.</summary>
    private void Embed(Garden garden)
    {
        var next = 0;
        if (garden.on == Garden.Soil.cave)
        {
            foreach (var cave in land.Map.caves)
                for (var i = 1; i < cave.line.Length; i++)
                {
                    var (from, way) = (cave.line[i - 1], cave.line[i] - cave.line[i - 1]);
                    if (from.X < garden.from || from.X > garden.to) continue;
                    // By turns above the cave and below it.
                    for (var along = Between(2, FindsEvery); along < way.Length(); along += FindsEvery * Between(0.5f, 0.9f))
                    {
                        var aside = new Vector2(-way.Y, way.X) / way.Length() * (next % 2 == 0 ? 1 : -1);
                        Embed(garden, OnEdge(from + way * (along / way.Length()) + aside * cave.radius), besideCave, ref next);
                    }
                }
            return;
        }
        foreach (var layer in garden.on == Garden.Soil.island ? inIsland : underFloor)
            foreach (var soil in Along(garden, FindsEvery, 0.7f, 1.3f)) Embed(garden, soil, layer, ref next);
    }

    /// <summary>Places on the edge of a garden's land, from the least to the most of so many metres apart: a cliff has as many as level ground.</summary>
    private IEnumerable<Vector2> Along(Garden garden, float every, float least, float most)
    {
        var left = 0f;
        for (var x = garden.from; x < garden.to; x++)
        {
            var (edge, next) = (land.FloorEdge(x), land.FloorEdge(x + 1));
            var length = garden.on == Garden.Soil.floor ? Vector2.Distance(edge, next) : 1;
            for (; left < length; left += every * Between(least, most))
            {
                if (garden.on == Garden.Soil.floor) yield return OnEdge(Vector2.Lerp(edge, next, left / length));
                else foreach (var soil in SoilAt(garden, x + left)) yield return soil;
            }
            left -= length;
        }
    }

    private Vector2 OnEdge(Vector2 near) => near - land.AwayAt(near) * land.OpenAt(near);

    private void Embed(Garden garden, Vector2 soil, Layer layer, ref int next)
    {
        var (away, leans, large) = (land.AwayAt(soil), Between(-0.2f, 0.2f), Between(0.9f, 1.3f));
        bool IsTwin(string prop) => found.Exists(other => other.Prop == prop && Vector2.Distance(other.At, soil) < TwinsApart);
        string? prop = null;
        for (var i = 0; i < garden.buried.Length && prop == null; i++)
            if (garden.buried[next++ % garden.buried.Length] is var own && !IsTwin(own)) prop = own;
        prop ??= Array.Find(findsOfArea, other => !IsTwin(other));
        if (prop == null) return;
        // It lies as the ground on which it once sank.
        var tilt = leans + (MathF.Abs(away.Y) < SteepBed ? 0 : 0.8f * MathF.Atan(-away.X / away.Y));
        var size = MathF.Min(large, layer.Highest / (2 * HalfOf(prop).Y));
        var half = HalfOf(prop) * size;
        var below = Between(layer.From, layer.To) + (half * Vector2.Transform(away, Matrix3x2.CreateRotation(-tilt))).Length();
        for (var deeper = 0f; deeper < MostDeeper; deeper += 0.5f)
        {
            var at = soil - away * (below + deeper);
            if (!IsInStone(at, half, tilt)) continue;
            Bury(prop, at, size, tilt);
            return;
        }
    }

    /// <summary>Burrows with who lives in them.</summary>
    private void Dig(Garden garden)
    {
        for (var x = garden.from + garden.dens * Between(0.2f, 0.8f); x < garden.to; x += garden.dens * Between(0.7f, 1.3f))
            foreach (var soil in SoilAt(garden, x))
            {
                var (size, away) = (Between(0.8f, 1), land.AwayAt(soil));
                var below = BelowTurf + HalfOf("den").Y * size;
                var hasRoom = away.Y > LevelForDen && land.OpenAt(soil - away * (2 * below + StoneAround)) < -below;
                if (hasRoom) Bury("den", soil - away * below, size, MathF.Atan2(-away.X, away.Y));
            }
    }

    private static Vector2 HalfOf(string prop) => (Bodies.PropMesh(prop).High - Bodies.PropMesh(prop).Low).XY() / 2;

    private bool IsInStone(Vector2 at, Vector2 half, float tilt)
    {
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            if (land.OpenAt(at + Vector2.Transform(WithCorners * half * new Vector2(cos, sin), Matrix3x2.CreateRotation(tilt))) > -StoneAround) return false;
        }
        return true;
    }

    /// <summary>False where something lies already: two lizards in each other are one with two heads.</summary>
    private bool Claim(Vector2 at, Vector2 half, float tilt)
    {
        var (sin, cos) = MathF.SinCos(MathF.Abs(tilt));
        var room = new Vector2(cos * half.X + sin * half.Y, sin * half.X + cos * half.Y);
        if (buried.Exists(other => Vector2.Abs(other.At - at) is var apart && apart.X < other.Half.X + room.X && apart.Y < other.Half.Y + room.Y)) return false;
        buried.Add((at, room));
        return true;
    }

    private void Bury(string prop, Vector2 at, float size, float tilt)
    {
        if (!Claim(at, HalfOf(prop) * size, tilt)) return;
        found.Add((prop, at));
        LayInRock(prop, at, size, tilt);
    }

    private void LayInRock(string prop, Vector2 at, float size, float tilt)
    {
        var (mesh, half) = (Bodies.PropMesh(prop), HalfOf(prop) * size);
        var pose = Matrix4x4.CreateTranslation(-(mesh.High + mesh.Low).XY().XY0() / 2) * Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(tilt)
            * Matrix4x4.CreateTranslation(at.XY0());
        // Without the dark around it, it would seem to lie on the stone and not in it.
        shades[(mesh, pose)] = DarkInStone(at, half + new Vector2(DarkAround), tilt);
        // Bones and jars lie in a bed. Ice is bright up to what it holds.
        if (Props.MatterOf(prop) == Props.Matter.rough && !land.Map.isSnowy && DarkInStone(at, half * WithCorners, tilt) is var bed)
            Add(bed.Mesh, bed.Material, bed.Pose);
        Add(prop, Array.Exists(shining, prop.Begins) ? LightInRock : 0, pose);
    }

    private static Member DarkInStone(Vector2 at, Vector2 half, float tilt) => new(Bodies.Shade, Bodies.ShadeInRock,
        Matrix4x4.CreateScale(half.X, 1, half.Y) * Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateRotationZ(tilt)
        * Matrix4x4.CreateTranslation(new Vector3(at, OnCut)));
}
