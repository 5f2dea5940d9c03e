using SharkTide.Content.bodies.props.stone;

namespace SharkTide.Content.world.planting;

/// <summary>What takes so much room that others keep clear of it.</summary>
internal sealed class Rooms(Land land)
{
    /// <summary>Landmarks and crags through which nobody should swim.</summary>
    public List<Bounds> Large { get; } = [];

    /// <summary>Closed ones on the sea floor, such as a wreck.</summary>
    public List<Bounds> Standing { get; } = [];

    /// <summary>The heads and statues at which one looks.</summary>
    public List<Bounds> Faces { get; } = [];

    /// <summary>Where towers end, and how wide they are at their feet.</summary>
    public List<(Vector3 Top, float Wide)> Towers { get; } = [];

    /// <summary>Places and radius of all stones behind the play.</summary>
    public List<Vector3> Stones { get; } = [];

    public Sights Sights { get; } = new(land);
    public List<Matrix4x4> Mountains { get; } = [];

    /// <summary>Nothing as high as a tower stands before so much of a mountain with a radius of 1.</summary>
    private const float BeforeMountain = 0.85f;

    /// <summary>On its ridges a mountain is that much wider, and so high above its slope is still beside it.</summary>
    private const float InsideRidge = 0.92f, AboveSlope = 6;

    /// <summary>Moves a tower away from before a mountain, in which it would seem to be stuck.</summary>
    public float BesideMountains(float x)
    {
        foreach (var mountain in Mountains)
        {
            var (from, room) = (x - mountain.M41, BeforeMountain * mountain.M22);
            if (MathF.Abs(from) < room) return mountain.M41 + (from < 0 ? -room : room);
        }
        return x;
    }

    /// <summary>Whether something would come out of the slope of a mountain, where one sees no foot of it.</summary>
    public bool IsInMountain(Vector3 place) => Mountains.Exists(mountain => Covers(mountain, place));

    public bool IsNearMountain(Vector3 place) => Mountains.Exists(mountain => Covers(mountain, place with { Y = place.Y - AboveSlope }));

    /// <summary>Whether a mountain hides whatever stands at a place.</summary>
    public static bool Hides(Matrix4x4 mountain, Vector3 place) => Covers(mountain, place, InsideRidge);

    private static bool Covers(Matrix4x4 mountain, Vector3 place, float away = 1)
    {
        var (from, size) = (place - mountain.Translation, mountain.M22);
        return from.Y < size * FireMountains.HeightOfCone(away * new Vector2(from.X, from.Z).Length() / size);
    }
}
