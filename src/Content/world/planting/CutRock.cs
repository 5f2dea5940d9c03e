using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using Member = SharkTide.Engine.CrowdView.Member;

namespace SharkTide.Content.world.planting;

/// <summary>The cut face of the land in the plane of play, and what is in it: below what clings to its edge there would be nothing but stone.</summary>
internal sealed class CutRock(Ground ground, Scenery scenery)
{
    private readonly Land land = ground.Land;

    /// <summary>So much stone there is on all sides of what lies in it, which is never quite round.</summary>
    public const float StoneAround = 0.4f;
    private const float WithCorners = 1.15f;

    /// <summary>The own light of a vein of crystals, or of a strange machine.</summary>
    private const float LightInRock = 0.16f;

    /// <summary>The dark around a find reaches so far into the stone. It lies right before the cut, and so behind the find.</summary>
    private const float DarkAround = 0.7f, OnCut = -0.02f;

    /// <summary>Nobody is to see the same skeleton twice in one picture.</summary>
    private const float TwinsApart = 45;

    private readonly List<(Vector2 At, Vector2 Half)> taken = [];
    private readonly List<(string Prop, Vector2 At)> found = [];

    /// <summary>Places on the edge of a garden's land, from the least to the most of so many metres apart: a cliff has as many as level ground.</summary>
    public IEnumerable<Vector2> Along(Garden garden, float every, float least, float most, Random chance)
    {
        var left = 0f;
        for (var x = garden.from; x < garden.to; x++)
        {
            var (edge, next) = (land.FloorEdge(x), land.FloorEdge(x + 1));
            var length = garden.on == Garden.Soil.floor ? Vector2.Distance(edge, next) : 1;
            for (; left < length; left += every * chance.Between(least, most))
            {
                if (garden.on == Garden.Soil.floor) yield return OnEdge(Vector2.Lerp(edge, next, left / length));
                else foreach (var soil in ground.SoilAt(garden, x + left)) yield return soil;
            }
            left -= length;
        }
    }

    public Vector2 OnEdge(Vector2 near) => near - land.AwayAt(near) * land.OpenAt(near);

    public static Vector2 HalfOf(string prop) => (Bodies.PropMesh(prop).High - Bodies.PropMesh(prop).Low).XY() / 2;

    public bool IsInStone(Vector2 at, Vector2 half, float tilt) => Array.TrueForAll(Poses.Around(12),
        way => land.OpenAt(at + Vector2.Transform(WithCorners * half * new Vector2(way.Y, way.X), Matrix3x2.CreateRotation(tilt))) <= -StoneAround);

    /// <summary>False where something lies already: two lizards in each other are one with two heads.</summary>
    public bool Claim(Vector2 at, Vector2 half, float tilt)
    {
        var (sin, cos) = MathF.SinCos(MathF.Abs(tilt));
        var room = new Vector2(cos * half.X + sin * half.Y, sin * half.X + cos * half.Y);
        if (taken.Exists(other => Vector2.Abs(other.At - at) is var apart && apart.X < other.Half.X + room.X && apart.Y < other.Half.Y + room.Y)) return false;
        taken.Add((at, room));
        return true;
    }

    /// <summary>Keeps others away from a place.</summary>
    public void Take(Vector2 at, Vector2 half) => taken.Add((at, half));

    public bool HasTwin(string prop, Vector2 at) => found.Exists(other => other.Prop == prop && Vector2.Distance(other.At, at) < TwinsApart);

    public void Bury(string prop, Vector2 at, float size, float tilt)
    {
        if (Claim(at, HalfOf(prop) * size, tilt)) Lay(prop, at, size, tilt);
    }

    /// <summary>Lays a find into room that was claimed for it.</summary>
    public void Lay(string prop, Vector2 at, float size, float tilt)
    {
        found.Add((prop, at));
        var (mesh, half) = (Bodies.PropMesh(prop), HalfOf(prop) * size);
        var pose = Matrix4x4.CreateTranslation(-(mesh.High + mesh.Low).XY().XY0() / 2) * Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(tilt)
            * Matrix4x4.CreateTranslation(at.XY0());
        // Without the dark around it, it would seem to lie on the stone and not in it.
        scenery.Shade(mesh, pose, Dark(at, half + new Vector2(DarkAround), tilt));
        // Bones and jars lie in a bed. Ice is bright up to what it holds.
        if (Props.MatterOf(prop) == Props.Matter.rough && !land.Map.isSnowy) scenery.Add(Dark(at, half * WithCorners, tilt));
        scenery.Add(prop, Lights.Has(prop) ? LightInRock : 0, pose);
    }

    public static Member Dark(Vector2 at, Vector2 half, float tilt) => new(Bodies.Shade, Bodies.ShadeInRock,
        Matrix4x4.CreateScale(half.X, 1, half.Y) * Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateRotationZ(tilt)
        * Matrix4x4.CreateTranslation(new Vector3(at, OnCut)));
}
