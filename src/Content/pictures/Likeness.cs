/*
 * Renders a coloured mesh into a square of pixels on the processor, with a depth buffer and simple
 * lighting. The constructor does the whole work: it projects the corners, fits them to the square,
 * and fills the triangles one after another. Afterwards ToImage hands the pixels over as an image
 * and Rim picks points along the outline. Both rest on one rule: a pixel is 0 where nothing was
 * drawn, and has full alpha where the body is.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace SharkTide.Content.pictures;

/// <summary>
/// A body as it looks in a small picture, drawn without a window: lit from above, filling a square of pixels, on clear ground.
/// </summary>
internal sealed class Likeness
{
    private const float Shines = 0.02f;

    /// <summary>
    /// The eye looks along +Z, so the way to it is -Z. The gleam lies halfway between that and the
    /// sun, and a normal pointing there shines the most.
    /// </summary>
    private static readonly Vector3 sun = new Vector3(-0.25f, 0.8f, -0.55f).Unit(), gleam = (sun - Vector3.UnitZ).Unit();

    private readonly Mesh mesh;
    private readonly Vector3[] places, normals;
    private readonly Vector4[] colours;
    private readonly int size;
    private readonly uint[] pixels;
    private readonly float[] depths;
    private readonly byte[]? paint;
    private readonly (int Width, int Height) paper;

    /// <summary>
    /// The corners lie as the eye sees them, from that far off. A paint covers the flanks as it does in the sea, on a body that is 1 long.
    /// </summary>
    public Likeness(Mesh mesh, Vector3[] points, Vector3[] normals, float distance, int size, Picture? paint = null)
    {
        (this.mesh, this.normals, this.size) = (mesh, normals, size);
        if (paint != null) (this.paint, paper) = (paint.Pixels(), (paint.Width, paint.Height));
        // Farther corners draw together: from a distance of 4, a corner at Z = 1 is scaled by 4 /
        // 5 = 0.8. Y is turned over because pixel rows count downwards, and Z is kept for the
        // depth test. A corner must lie in front of the eye, with distance + Z above 0.
        places = Array.ConvertAll(points, p => new Vector3(p.X, -p.Y, 0) * (distance / (distance + p.Z)) + new Vector3(0, 0, p.Z));
        colours = Array.ConvertAll(mesh.Colours, static corner => corner.Colour.AsVector);
        (pixels, depths) = (new uint[size * size], new float[size * size]);
        Array.Fill(depths, float.MaxValue);
        // Must run before the triangles, which read the places as pixels.
        Fit();
        for (var i = 0; i < mesh.Triangles.Length; i += 3) Triangle(mesh.Triangles[i], mesh.Triangles[i + 1], mesh.Triangles[i + 2]);
    }

    public SKImage ToImage()
    {
        // The lowest byte of a pixel is red, matching Rgba8888 on a little-endian machine. Alpha
        // is 0 or 255, so premultiplied and plain colours are the same here.
        using var data = SKData.CreateCopy(MemoryMarshal.AsBytes(pixels.AsSpan()));
        return SKImage.FromPixels(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul), data);
    }

    /// <summary>The pixels along its outline, and no more than one in each square of so many pixels.</summary>
    public List<SKPoint> Rim(int square)
    {
        var taken = new HashSet<(int, int)>();
        // The cast turns negative numbers into huge ones, so one comparison checks both ends.
        // Outside counts as clear, which gives a body that touches the border an outline there
        // too.
        bool IsClear(int x, int y) => (uint)x >= (uint)size || (uint)y >= (uint)size || pixels[y * size + x] == 0;
        var rim = new List<SKPoint>();
        for (var y = 0; y < size; y++)
        {
            for (var x = 0; x < size; x++)
            {
                if (IsClear(x, y) || !(IsClear(x - 1, y) || IsClear(x + 1, y) || IsClear(x, y - 1) || IsClear(x, y + 1))) continue;
                // Whole-number division groups the pixels: with a square of 4, columns 0 to 3
                // share a cell, and the first one met, row by row, stands for it. The square must
                // not be 0.
                if (!taken.Add((x / square, y / square))) continue;
                rim.Add(new SKPoint(x + 0.5f, y + 0.5f));
            }
        }
        return rim;
    }

    private void Fit()
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        // Goes by the triangles, so corners that none of them uses do not affect the size.
        foreach (var i in mesh.Triangles) (low, high) = (Vector3.Min(low, places[i]), Vector3.Max(high, places[i]));
        // The longer side fills the square and the shorter one is centred. Depth is scaled by the
        // same factor, which keeps its order.
        var (scale, middle) = (size / MathF.Max(high.X - low.X, high.Y - low.Y), (low + high) / 2);
        for (var i = 0; i < places.Length; i++) places[i] = (places[i] - middle) * scale + new Vector3(size / 2f, size / 2f, 0);
    }

    private void Triangle(int a, int b, int c)
    {
        var (p, q, r) = (places[a], places[b], places[c]);
        // Twice the area, with a sign for the direction of turning. Corners (0,0), (0,10), (10,0)
        // give -100 and are drawn. Positive ones face away, and those near 0 are dropped too,
        // which keeps the divisions below sound.
        var area = (q.X - p.X) * (r.Y - p.Y) - (r.X - p.X) * (q.Y - p.Y);
        // The inside of the body.
        if (area > -0.0001f) return;
        var (low, high) = (Vector3.Min(p, Vector3.Min(q, r)), Vector3.Max(p, Vector3.Max(q, r)));
        for (var y = Math.Max(0, (int)low.Y); y <= Math.Min(size - 1, (int)high.Y); y++)
        {
            for (var x = Math.Max(0, (int)low.X); x <= Math.Min(size - 1, (int)high.X); x++)
            {
                var at = new Vector2(x + 0.5f, y + 0.5f);
                // The weights of the three corners at the middle of the pixel. They add up to 1,
                // and a negative one means that the pixel lies outside. Dividing by the negative
                // area makes them positive inside.
                var u = ((r.X - q.X) * (at.Y - q.Y) - (r.Y - q.Y) * (at.X - q.X)) / area;
                var v = ((p.X - r.X) * (at.Y - r.Y) - (p.Y - r.Y) * (at.X - r.X)) / area;
                var w = 1 - u - v;
                var (depth, i) = (p.Z * u + q.Z * v + r.Z * w, y * size + x);
                if (u < 0 || v < 0 || w < 0 || depth >= depths[i]) continue;
                depths[i] = depth;
                var colour = colours[a] * u + colours[b] * v + colours[c] * w;
                // The first corner decides for the whole triangle whether it takes paint. The
                // place comes from the mesh's own points, not from those passed in for drawing, so
                // the paint stays put on a body that is posed.
                if (paint != null && mesh.Coordinates[a].Y < 3.5f) colour = Painted(colour, mesh.Points[a] * u + mesh.Points[b] * v + mesh.Points[c] * w);
                pixels[i] = Lit(colour, (normals[a] * u + normals[b] * v + normals[c] * w).Unit());
            }
        }
    }

    private Vector4 Painted(Vector4 below, Vector3 place)
    {
        // A length from -0.5 to 0.5 spans the width of the paint: X = 0 falls on column 128 of
        // 256. Height runs from 0.25 at the top row to -0.25 at the bottom, and places beyond take
        // the border pixel.
        var x = Math.Clamp((int)((place.X + 0.5f) * paper.Width), 0, paper.Width - 1);
        var y = Math.Clamp((int)((0.5f - place.Y * 2) * paper.Height), 0, paper.Height - 1);
        var i = (y * paper.Width + x) * 4;
        // The brightness of the colour beneath shades the paint, from 0.8 over black to 1.05 over
        // white, so the body's markings show through faintly.
        var over = new Vector4(paint![i], paint[i + 1], paint[i + 2], 0) / 255 * (0.8f + 0.25f * (0.3f * below.X + 0.59f * below.Y + 0.11f * below.Z));
        // Mixes by the paint's own alpha but keeps the W from beneath, because Lit reads that as
        // gloss.
        return Vector4.Lerp(below, over with { W = below.W }, paint[i + 3] / 255f);
    }

    /// <summary>The alpha of a corner is its gloss; without any its colour shines by itself.</summary>
    private static uint Lit(Vector4 paint, Vector3 normal)
    {
        // Falls from 1 facing the sun to 0 facing away, so the side of the body is not black at
        // once. Squared below, it scales the colour between 0.56 and 1.18.
        var light = Maths.Clamp01(Vector3.Dot(normal, sun) * 0.5f + 0.5f);
        var edge = 1 - MathF.Abs(normal.Z);
        var c = paint * (paint.W < Shines ? 1.1f : 0.56f + 0.62f * light * light);
        c += new Vector4(MathF.Pow(MathF.Max(0, Vector3.Dot(normal, gleam)), 24) * 0.45f * paint.W);
        // A bluish shine on upward faces seen edge-on; the cube confines it to a narrow band near
        // the outline.
        c += new Vector4(0.18f, 0.3f, 0.36f, 0) * (edge * edge * edge * Maths.Clamp01(normal.Y));
        static uint Byte(float value) => (uint)(Maths.Clamp01(value) * 255 + 0.5f);
        // Alpha is set to full whatever the gloss was, so that even a black part of the body is
        // not 0 and Rim does not take it for clear ground.
        return Byte(c.X) | Byte(c.Y) << 8 | Byte(c.Z) << 16 | 0xFF000000;
    }
}
