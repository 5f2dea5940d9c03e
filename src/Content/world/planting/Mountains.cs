using SharkTide.Content.bodies.props.stone;

namespace SharkTide.Content.world.planting;

/// <summary>The slopes of all mountains, off which others keep.</summary>
internal sealed class Mountains
{
    /// <summary>Nothing as high as a tower stands before so much of a mountain with a radius of 1.</summary>
    private const float InTheWay = 0.85f;

    /// <summary>On its ridges a mountain is that much wider, and so high above its slope is still beside it.</summary>
    private const float InsideRidge = 0.92f, RoomAbove = 6;

    private readonly List<Matrix4x4> all = [];

    public void Add(Matrix4x4 mountain) => all.Add(mountain);

    /// <summary>Moves a tower away from before a mountain, in which it would seem to be stuck.</summary>
    public float Beside(float x)
    {
        foreach (var mountain in all)
        {
            var (from, room) = (x - mountain.M41, InTheWay * mountain.M22);
            if (MathF.Abs(from) < room) return mountain.M41 + (from < 0 ? -room : room);
        }
        return x;
    }

    /// <summary>Whether something would come out of the slope of a mountain, where one sees no foot of it.</summary>
    public bool Cover(Vector3 place) => all.Exists(mountain => Covers(mountain, place, above: 0));

    /// <summary>Whether a mountain hides whatever stands at a place.</summary>
    public static bool IsInside(Matrix4x4 mountain, Vector3 place) => Covers(mountain, place, above: 0, InsideRidge);

    public bool AreNear(Vector3 place) => all.Exists(mountain => Covers(mountain, place, RoomAbove));

    /// <summary>Whether a place lies in a mountain, or no more than so much above its slope.</summary>
    private static bool Covers(Matrix4x4 mountain, Vector3 place, float above, float away = 1)
    {
        var (from, size) = (place - mountain.Translation, mountain.M22);
        return from.Y - above < size * FireMountains.HeightOfCone(away * new Vector2(from.X, from.Z).Length() / size);
    }
}
