namespace SharkTide.Engine;

/// <summary>
/// Questions about what is where now. Colliders moved, resized or switched in this very moment are seen as they are.
/// Layer masks as in <see cref="Layers"/>; triggers are found too unless told otherwise.
/// </summary>
public static partial class Physics
{
    /// <summary>The first collider on the way. One that the ray starts in is not hit.</summary>
    public static bool Ray(Vector3 from, Vector3 direction, out Hit hit, float length = float.MaxValue, int layers = Layers.All, bool triggers = true)
    {
        hit = default;
        return false;
    }

    /// <summary>All colliders on the way, nearest first; replaces what the list held.</summary>
    public static int RayAll(Vector3 from, Vector3 direction, List<Hit> into, float length = float.MaxValue, int layers = Layers.All, bool triggers = true)
    {
        into.Clear();
        return 0;
    }

    /// <summary>The first collider between two points.</summary>
    public static bool Segment(Vector3 from, Vector3 to, out Hit hit, int layers = Layers.All, bool triggers = true) =>
        Ray(from, to - from, out hit, Vector3.Distance(from, to), layers, triggers);

    public static bool Segment(Vector3 from, Vector3 to, int layers = Layers.All, bool triggers = true) =>
        Segment(from, to, out _, layers, triggers);

    /// <summary>Colliders that touch a sphere, oldest first, as many as the buffer holds.</summary>
    public static int Overlap(Vector3 centre, float radius, Collider[] into, int layers = Layers.All, bool triggers = true) => 0;

    /// <summary>All colliders that touch a sphere, oldest first; replaces what the list held.</summary>
    public static int Overlap(Vector3 centre, float radius, List<Collider> into, int layers = Layers.All, bool triggers = true)
    {
        into.Clear();
        return 0;
    }

    /// <summary>Whether anything touches a sphere.</summary>
    public static bool Touches(Vector3 centre, float radius, int layers = Layers.All, bool triggers = true) => false;

    /// <summary>
    /// All colliders that a capsule from a to b meets on its way, nearest first; replaces what the list held.
    /// Those that it touches at its start come first, with distance 0.
    /// </summary>
    public static int SweepCapsule(Vector3 a, Vector3 b, float radius, Vector3 direction, float length, List<Hit> into, int layers = Layers.All, bool triggers = true)
    {
        into.Clear();
        return 0;
    }
}
