namespace SharkTide.Engine;

/// <summary>What a graphic draws with: its place on the canvas, how much is seen of it, and where it is cut off.</summary>
internal sealed class Brush
{
    /// <summary>From the graphic's own space to pixels of the view, y up.</summary>
    public Matrix3x2 Pose;

    /// <summary>In pixels of the view.</summary>
    public Rect Clip;
    public float Opacity = 1;
    public ColourEffect? Effect;
    public bool IsAdditive;

    /// <summary>How many pixels one unit has in the graphic's own space.</summary>
    public float PixelsPerUnit;

    /// <summary>Neither turned nor enlarged: corners may be put exactly on pixels.</summary>
    public bool IsStraight;

    public void SetPose(Matrix3x2 pose, float viewScale)
    {
        Pose = pose;
        PixelsPerUnit = MathF.Sqrt(pose.M21 * pose.M21 + pose.M22 * pose.M22);
        IsStraight = pose.M12 == 0 && pose.M21 == 0 && MathF.Abs(pose.M11 - viewScale) < 1e-4f && MathF.Abs(pose.M22 - viewScale) < 1e-4f;
    }

    /// <summary>Whether any of this rectangle can be seen.</summary>
    public bool Sees(Rect local)
    {
        var a = Vector2.Transform(local.Low, Pose);
        var b = Vector2.Transform(local.High, Pose);
        var c = Vector2.Transform(new Vector2(local.X, local.Y + local.Height), Pose);
        var d = Vector2.Transform(new Vector2(local.X + local.Width, local.Y), Pose);
        var low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d));
        var high = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
        return high.X > Clip.X && high.Y > Clip.Y && low.X < Clip.X + Clip.Width && low.Y < Clip.Y + Clip.Height;
    }

    /// <summary>Colour with opacity multiplied in, as the batch wants it.</summary>
    public uint Ink(Colour c)
    {
        var a = Maths.Clamp01(c.A * Opacity);
        return Byte(c.R * a) | Byte(c.G * a) << 8 | Byte(c.B * a) << 16 | (IsAdditive ? 0 : Byte(a) << 24);
    }

    /// <summary>Moves a point of the graphic's space so that it falls on a whole pixel.</summary>
    public Vector2 Snap(Vector2 p)
    {
        if (!IsStraight) return p;
        var x = p.X * Pose.M11 + Pose.M31;
        var y = p.Y * Pose.M22 + Pose.M32;
        return new Vector2((MathF.Round(x) - Pose.M31) / Pose.M11, (MathF.Round(y) - Pose.M32) / Pose.M22);
    }

    /// <summary>Covers a rectangle with one colour.</summary>
    public void Fill(Rect to, Colour colour)
    {
        var ink = Ink(colour);
        if (!Sees(to)) return;
        // In a small window the block has but two pixels: only its very middle is sure to be white.
        var patch = Skin.Block.Ready();
        Draw(patch, to, new Vector4(Skin.Block.BleedPixels + Skin.Block.WidthPixels / 2f), ink, ink);
    }

    /// <summary>Draws a part of a patch; uv is left, top, right, bottom in pixels of the patch.</summary>
    public void Draw(Patch patch, Rect to, Vector4 uv, uint top, uint bottom)
    {
        var page = patch.Page;
        if (page == null) return;
        Pages.Used(page);
        var (px, py) = (page.PerPixelX, page.PerPixelY);
        Draw(page.Texture, false, to,
            new Vector4((patch.X + uv.X) * px, (patch.Y + uv.Y) * py, (patch.X + uv.Z) * px, (patch.Y + uv.W) * py), top, bottom);
    }

    /// <summary>Draws a part of a texture; uv from 0 to 1.</summary>
    public void Draw(uint texture, bool isStraight, Rect to, Vector4 uv, uint top, uint bottom)
    {
        if ((top | bottom) == 0) return;
        var a = Vector2.Transform(to.Low, Pose);
        var b = Vector2.Transform(new Vector2(to.X, to.Y + to.Height), Pose);
        var c = Vector2.Transform(to.High, Pose);
        var d = a + c - b;
        Batch.Quad(texture, isStraight, Effect, Clip, a, b, c, d, uv, top, bottom);
    }

    private static uint Byte(float v) => (uint)(Maths.Clamp01(v) * 255 + 0.5f);
}
