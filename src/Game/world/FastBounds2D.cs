/// <summary>A rectangle in the plane of play, by its two corners.</summary>
public struct FastBounds2D
{
    public float x0, y0, x1, y1;

    public FastBounds2D(float centreX, float centreY, float sizeX, float sizeY)
    {
        (x0, x1) = (centreX - sizeX / 2, centreX + sizeX / 2);
        (y0, y1) = (centreY - sizeY / 2, centreY + sizeY / 2);
    }

    public readonly bool Contains(Vector3 point) => point.X >= x0 && point.X <= x1 && point.Y >= y0 && point.Y <= y1;

    public readonly Vector3 GetCentre() => new((x0 + x1) / 2, (y0 + y1) / 2, 0);
}
