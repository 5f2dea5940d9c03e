/*
 * Turns a sprite and a rectangle into textured pieces for the Brush, or straight for the Batch in
 * the case of Round. Image.Draw picks one of Plain, Sliced and Round for each drawing, and uses
 * OnView to narrow the clip when a sliced piece is cut off. Rectangles have y pointing up while
 * the pixels of a piece count from the top, so each way flips the vertical. The bleed is a margin
 * around the body: Plain and Sliced draw it outside the rectangle, Round leaves it out.
 */
namespace SharkTide.Engine;

/// <summary>The ways in which a painted piece covers a rectangle.</summary>
internal static class ImageShapes
{
    /// <summary>Stretched as a whole; "part" is the filled fraction of it, lower left first, and covers "to".</summary>
    public static void Plain(Brush brush, Sprite s, Rect to, Rect part, uint ink)
    {
        var patch = s.Ready();
        float w = s.WidthPixels, h = s.HeightPixels, bleed = s.BleedPixels;
        // Done before the bleed is added, so that the body is what gets snapped, not its shadow.
        if (brush.IsStraight) to = Snapped(brush, to);
        // The shadow beyond the body belongs to those sides that are not cut.
        var left = part.X > 0 ? 0 : bleed;
        var right = part.X + part.Width < 1 ? 0 : bleed;
        var bottom = part.Y > 0 ? 0 : bleed;
        var top = part.Y + part.Height < 1 ? 0 : bleed;
        // In pixels of the piece, margin included: a quarter from the left, with a body 100 wide
        // and a bleed of 4, takes 0 to 29.
        var uv = new Vector4(
            bleed + part.X * w - left, bleed + (1 - part.Y - part.Height) * h - top,
            bleed + (part.X + part.Width) * w + right, bleed + (1 - part.Y) * h + bottom);
        // Size on the canvas of one pixel of the piece. A part without width or height would
        // divide by zero; Image.Draw returns before that when nothing is filled.
        var (sx, sy) = (to.Width / (part.Width * w), to.Height / (part.Height * h));
        to = new Rect(to.X - left * sx, to.Y - bottom * sy, to.Width + (left + right) * sx, to.Height + (bottom + top) * sy);
        brush.Draw(patch, to, uv, ink, ink);
    }

    /// <summary>Corners keep their size, sides and middle are stretched.</summary>
    public static void Sliced(Brush brush, Sprite s, Rect to, float edgeScale, uint ink)
    {
        var patch = s.Ready();
        if (brush.IsStraight) to = Snapped(brush, to);
        float w = s.WidthPixels, h = s.HeightPixels, bleed = s.BleedPixels;
        var pixels = Pages.Scale;
        // Whole pixels, so that no cut runs through the middle of one. Edges holds left, bottom,
        // right and top.
        float left = MathF.Round(s.Edges.X * pixels), bottom = MathF.Round(s.Edges.Y * pixels);
        float right = MathF.Round(s.Edges.Z * pixels), top = MathF.Round(s.Edges.W * pixels);
        var unit = edgeScale / pixels;
        // Corners that do not fit shrink until they meet, alike in both directions. Edges of 80
        // pixels together at a unit of 0.5 need 40; in a width of 30 the unit becomes 0.375, and
        // the middle column vanishes.
        if ((left + right) * unit > to.Width) unit = to.Width / (left + right);
        if ((bottom + top) * unit > to.Height) unit = to.Height / (bottom + top);
        Span<float> x = [to.X - bleed * unit, to.X + left * unit, to.X + to.Width - right * unit, to.X + to.Width + bleed * unit];
        Span<float> y = [to.Y - bleed * unit, to.Y + bottom * unit, to.Y + to.Height - top * unit, to.Y + to.Height + bleed * unit];
        Span<float> u = [0, bleed + left, bleed + w - right, 2 * bleed + w];
        // Runs backwards against y: the lowest row on the canvas takes the last pixels of the
        // piece.
        Span<float> v = [2 * bleed + h, bleed + h - bottom, bleed + top, 0];
        for (var row = 0; row < 3; row++)
        {
            if (y[row + 1] - y[row] < 0.001f) continue;
            for (var column = 0; column < 3; column++)
            {
                if (x[column + 1] - x[column] < 0.001f) continue;
                brush.Draw(patch, new Rect(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]),
                    new Vector4(u[column], v[row + 1], u[column + 1], v[row]), ink, ink);
            }
        }
    }

    /// <summary>A sector that begins at the top.</summary>
    public static void Round(Brush brush, Sprite s, Rect to, float filled, bool clockwise, uint ink)
    {
        filled = Maths.Clamp01(filled);
        var patch = s.Ready();
        if (filled <= 0 || patch.Page is not { } page) return;
        Pages.Used(page);
        var centre = to.Centre;
        var half = to.Size / 2;
        Span<Vector2> places = stackalloc Vector2[4], uvs = stackalloc Vector2[4];
        // Eight sectors, each with straight outer sides.
        for (var i = 0; i < 8; i++)
        {
            // The corners of the square lie at odd eighths, so no sector reaches around one.
            // Filled to 0.3, two are whole, the third ends at 0.3 and the fourth stops the loop.
            var from = i / 8f;
            var until = MathF.Min(filled, (i + 1) / 8f);
            if (until <= from) break;
            var a = OnEdge(clockwise ? from : -from);
            var b = OnEdge(clockwise ? until : -until);
            Put(0, Vector2.Zero, places, uvs);
            Put(1, a, places, uvs);
            Put(2, b, places, uvs);
            // Four places are needed for a triangle, so the last is given twice.
            Put(3, b, places, uvs);
            Batch.Free(page.Texture, false, brush.Effect, brush.Clip, places, uvs, ink);
        }

        void Put(int n, Vector2 p, Span<Vector2> places, Span<Vector2> uvs)
        {
            // Here p goes from -1 to 1 about the centre. Each point takes the pose by itself, so
            // turned images work too.
            places[n] = Vector2.Transform(centre + p * half, brush.Pose);
            uvs[n] = new Vector2(
                (patch.X + s.BleedPixels + (p.X + 1) / 2 * s.WidthPixels) * page.PerPixelX,
                (patch.Y + s.BleedPixels + (1 - p.Y) / 2 * s.HeightPixels) * page.PerPixelY);
        }
    }

    /// <summary>The upright rectangle in pixels of the view that holds this one.</summary>
    public static Rect OnView(Brush brush, Rect r)
    {
        var a = Vector2.Transform(r.Low, brush.Pose);
        var b = Vector2.Transform(r.High, brush.Pose);
        var c = Vector2.Transform(new Vector2(r.X, r.Y + r.Height), brush.Pose);
        // The fourth corner follows from the other three, as the pose keeps opposite sides
        // parallel.
        var d = a + b - c;
        return Rect.Between(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));
    }

    private static Rect Snapped(Brush brush, Rect r) => Rect.Between(brush.Snap(r.Low), brush.Snap(r.High));

    /// <summary>Where a hand that has turned this part of a full circle meets the square's outline, -1 to 1.</summary>
    private static Vector2 OnEdge(float turn)
    {
        // The sine is x and the cosine y, so 0 points up and positive turns go clockwise: 1/8
        // gives the corner (1, 1), -1/4 gives (-1, 0). The larger of the two is at least 0.7, so
        // the division holds.
        var (x, y) = MathF.SinCos(turn * MathF.Tau);
        var reach = MathF.Max(MathF.Abs(x), MathF.Abs(y));
        return new Vector2(x, y) / reach;
    }
}
