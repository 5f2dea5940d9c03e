/// <summary>
/// A rectangle in the plane of play. Whoever holds one keeps it and refreshes it in place; the camera's rectangles are read by
/// everybody and written by the camera alone. Touching counts as inside. Nothing keeps the edges in order.
/// </summary>
public sealed class FastBounds2D
{
    /// <summary>Left, lower, right and upper edge.</summary>
    public float x0, y0, x1, y1;

    public FastBounds2D() { }
    public FastBounds2D(Bounds box) => Set(box);
    public FastBounds2D(Vector3 centre, Vector3 size) => Set(centre, size);
    public FastBounds2D(float centreX, float centreY, float sizeX, float sizeY) => Set(centreX, centreY, sizeX, sizeY);

    public float w => x1 - x0;
    public float h => y1 - y0;

    // ---- setting

    public void Set(Bounds box) => SetMinMax(box.Low, box.High);
    public void Set(Vector3 centre, Vector3 size) => Set(centre.X, centre.Y, size.X, size.Y);
    public void Set(FastBounds2D b) => SetMinMax(b.x0, b.y0, b.x1, b.y1);
    public void SetMinMax(Vector3 vmin, Vector3 vmax) => SetMinMax(vmin.X, vmin.Y, vmax.X, vmax.Y);
    public void SetMinMax(float vx0, float vy0, float vx1, float vy1)
    {
        x0 = vx0;
        y0 = vy0;
        x1 = vx1;
        y1 = vy1;
    }

    public void Set(float centreX, float centreY, float sizeX, float sizeY)
    {
        x0 = centreX - sizeX * 0.5f;
        y0 = centreY - sizeY * 0.5f;
        x1 = x0 + sizeX;
        y1 = y0 + sizeY;
    }

    // ---- the box around it, one unit deep

    public Bounds ToBounds() => new(new Vector3(x0, y0, -0.5f), new Vector3(x1, y1, 0.5f));
    public void CopyToBounds(ref Bounds box) => box = ToBounds();

    // ---- centre and size

    public Vector3 GetCentre() => new((x0 + x1) * 0.5f, (y0 + y1) * 0.5f, 0);
    public void GetCentre(out Vector3 centre) => centre = GetCentre();

    public void UpdateCentre(Vector3 centre) => UpdateCentre(centre.X, centre.Y);
    public void UpdateCentre(float cx, float cy) => Set(cx, cy, w, h);

    public void UpdateSize(Vector3 size) => UpdateSize(size.X, size.Y);
    public void UpdateSize(float sx, float sy) => Set((x0 + x1) * 0.5f, (y0 + y1) * 0.5f, sx, sy);

    public void ApplyScale(float s) => UpdateSize(w * s, h * s);

    /// <summary>Moves the edge towards which the amount points; the opposite one stays.</summary>
    public void ExpandBy(Vector3 by) => ExpandBy(by.X, by.Y);

    public void ExpandBy(float dx, float dy)
    {
        if (dx < 0) x0 += dx; else x1 += dx;
        if (dy < 0) y0 += dy; else y1 += dy;
    }

    // ---- tests

    public bool Contains(Vector3 point) => Contains(point.X, point.Y);
    public bool Contains(float x, float y) => x >= x0 && x <= x1 && y >= y0 && y <= y1;
    public bool Contains(FastBounds2D b) => b.x0 >= x0 && b.x1 <= x1 && b.y0 >= y0 && b.y1 <= y1;
    public bool Intersects(FastBounds2D b) => !(x1 < b.x0 || y1 < b.y0 || x0 > b.x1 || y0 > b.y1);

    /// <summary>To its nearest point; 0 inside.</summary>
    public float GetSqDistanceToPoint(Vector2 v)
    {
        var dx = v.X < x0 ? x0 - v.X : v.X > x1 ? v.X - x1 : 0;
        var dy = v.Y < y0 ? y0 - v.Y : v.Y > y1 ? v.Y - y1 : 0;
        return dx * dx + dy * dy;
    }

    // ---- against other rectangles

    public void Encapsulate(Vector3 point) => Encapsulate(point.X, point.Y);

    public void Encapsulate(float x, float y)
    {
        (x0, x1) = (MathF.Min(x0, x), MathF.Max(x1, x));
        (y0, y1) = (MathF.Min(y0, y), MathF.Max(y1, y));
    }

    public void Encapsulate(FastBounds2D b)
    {
        (x0, x1) = (MathF.Min(x0, b.x0), MathF.Max(x1, b.x1));
        (y0, y1) = (MathF.Min(y0, b.y0), MathF.Max(y1, b.y1));
    }

    /// <summary>Moves until the other one lies inside, without growing.</summary>
    public void EncapsulateFixedSize(FastBounds2D b)
    {
        (x0, x1) = MovedOver(x0, x1, b.x0, b.x1);
        (y0, y1) = MovedOver(y0, y1, b.y0, b.y1);
    }

    private static (float Low, float High) MovedOver(float low, float high, float otherLow, float otherHigh)
    {
        var size = high - low;
        if (otherLow < low) (low, high) = (otherLow, otherLow + size);
        return otherHigh > high ? (otherHigh - size, otherHigh) : (low, high);
    }

    /// <summary>Cuts off what lies outside the other one.</summary>
    public void ClipTo(FastBounds2D b)
    {
        (x0, x1) = (Clamp(x0, b.x0, b.x1), Clamp(x1, b.x0, b.x1));
        (y0, y1) = (Clamp(y0, b.y0, b.y1), Clamp(y1, b.y0, b.y1));
    }

    /// <summary>Keeps every edge between those of a smaller and a larger rectangle.</summary>
    public void ClampTo(FastBounds2D inner, FastBounds2D outer)
    {
        (x0, x1) = (Clamp(x0, outer.x0, inner.x0), Clamp(x1, inner.x1, outer.x1));
        (y0, y1) = (Clamp(y0, outer.y0, inner.y0), Clamp(y1, inner.y1, outer.y1));
    }

    /// <summary>Bounds may come the wrong way round, which the system's own clamp refuses.</summary>
    private static float Clamp(float value, float low, float high) => value < low ? low : value > high ? high : value;
}
