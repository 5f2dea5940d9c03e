namespace SharkTide.Engine;

/// <summary>
/// Where an element is put: so many units from the middle of its parent, or from another place when it comes from
/// <see cref="Side"/>: <c>Side.TopRight.At(-40, -30)</c>.
/// </summary>
public readonly struct Spot(float x, float y)
{
    private readonly Vector2 offset = new(x, y);
    private Vector2 FromCentre { get; init; }

    public static implicit operator Spot(Vector2 fromCentre) => new(fromCentre.X, fromCentre.Y);

    internal static Spot Of(Vector2 side, float x, float y) => new(x, y) { FromCentre = side - Side.Centre };

    internal void Place(Area area) => area.Pin(FromCentre + Side.Centre, offset.X, offset.Y);
}
