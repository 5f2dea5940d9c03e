namespace SharkTide.Engine;

/// <summary>A view whose triangles are written anew for every picture: lines, trails, particles.</summary>
public abstract class SketchView : View
{
    internal abstract void Write(Eye eye, Pencil pencil);

    internal override void Collect(Eye eye, DrawList list)
    {
        if (Material is { } material) list.Add(this, material, Bounds.Centre);
    }
}

/// <summary>Takes down the corners and triangles of one picture's lines and particles, in world space.</summary>
internal sealed class Pencil
{
    public Corner[] Corners = new Corner[4096];
    public int[] Triangles = new int[8192];
    public int CornerCount, TriangleCount;

    public void Begin() => CornerCount = TriangleCount = 0;

    public int Add(Vector3 point, uint colour, float u, float v)
    {
        if (CornerCount == Corners.Length) Array.Resize(ref Corners, CornerCount * 2);
        ref var corner = ref Corners[CornerCount];
        corner.Point = point;
        corner.Colour = colour;
        corner.Coordinates = new Vector4(u, v, 0, 0);
        return CornerCount++;
    }

    public void Triangle(int a, int b, int c)
    {
        if (TriangleCount + 3 > Triangles.Length) Array.Resize(ref Triangles, Triangles.Length * 2);
        Triangles[TriangleCount++] = a;
        Triangles[TriangleCount++] = b;
        Triangles[TriangleCount++] = c;
    }

    /// <summary>A flat picture around a centre; the part of the texture is given as left, top, right, bottom.</summary>
    public void Quad(Vector3 centre, Vector3 right, Vector3 up, uint colour, Vector4 part)
    {
        var a = Add(centre - right - up, colour, part.X, part.W);
        Add(centre + right - up, colour, part.Z, part.W);
        Add(centre + right + up, colour, part.Z, part.Y);
        Add(centre - right + up, colour, part.X, part.Y);
        Triangle(a, a + 1, a + 2);
        Triangle(a, a + 2, a + 3);
    }
}
