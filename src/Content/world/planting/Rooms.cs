namespace SharkTide.Content.world.planting;

/// <summary>What takes so much room that others keep clear of it.</summary>
internal sealed class Rooms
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
}
