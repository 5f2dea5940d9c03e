using System.Collections.Concurrent;
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting;

/// <summary>How far the foot of a prop reaches, how deep in level ground, and the height above that, for a size of 1.</summary>
internal readonly record struct Foot(float Reach, float Depth, float Height)
{
    /// <summary>A stone is round below: so much of what lies under its place is to stay in the ground.</summary>
    private const float ShareInGround = 0.75f;

    [Cache] private static readonly ConcurrentDictionary<string, Foot> known = new();

    public static Foot Of(string prop) => known.GetOrAdd(prop, static prop =>
    {
        var (mesh, isStone, reach) = (Bodies.PropMesh(prop), Props.IsStone(prop), 0f);
        var foot = isStone ? mesh.High.Y : mesh.Low.Y + 0.08f * (mesh.High.Y - mesh.Low.Y);
        foreach (var point in mesh.Points) if (point.Y <= foot) reach = MathF.Max(reach, new Vector2(point.X, point.Z).Length());
        return new Foot(reach, -mesh.Low.Y * (isStone ? 1 - ShareInGround : 1), mesh.High.Y);
    });

    /// <summary>A foot is looked at in so many directions, so deep below the height at which the thing comes out of its ground.</summary>
    public const int Sides = 10;
    private const float BelowFoot = 0.04f, AtGround = 0.02f;

    /// <summary>So many places of a thing are looked at, in its upper half and on the way there.</summary>
    private const int PlacesOfBody = 16;
    private const float OnTheWay = 0.7f;

    [Cache] private static readonly ConcurrentDictionary<Mesh, (Vector3[] Print, Vector3[] Body)> shapes = new();

    /// <summary>How far a thing reaches to each side where it comes out of the ground.</summary>
    public static Vector3[] PrintOf(Mesh mesh) => ShapeOf(mesh).Print;

    /// <summary>Places all over what one is to see of a thing.</summary>
    public static Vector3[] BodyOf(Mesh mesh) => ShapeOf(mesh).Body;

    private static (Vector3[] Print, Vector3[] Body) ShapeOf(Mesh mesh) => shapes.GetOrAdd(mesh, static mesh =>
    {
        var sides = new Vector3[Sides];
        foreach (var point in mesh.Points)
        {
            if (point.Y > AtGround) continue;
            ref var side = ref sides[(int)((MathF.Atan2(point.Z, point.X) / MathF.Tau + 1) * Sides) % Sides];
            if (new Vector2(point.X, point.Z).LengthSquared() > new Vector2(side.X, side.Z).LengthSquared()) side = point;
        }
        // On a thin ledge its root would hang out below.
        for (var i = 0; i < Sides; i++) sides[i].Y = MathF.Max(sides[i].Y, -BelowFoot);
        var upper = Array.FindAll(mesh.Points, point => point.Y > mesh.High.Y / 2);
        var places = new Vector3[PlacesOfBody];
        for (var i = 0; i < places.Length; i++) places[i] = upper[i * upper.Length / places.Length] * (i % 2 == 0 ? 1 : OnTheWay);
        return ([.. sides, new Vector3(0, MathF.Min(0, mesh.Low.Y), 0)], places);
    });
}
