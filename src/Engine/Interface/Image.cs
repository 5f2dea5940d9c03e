namespace SharkTide.Engine;

/// <summary>How much of an image is seen, as a bar or clock would show it.</summary>
public enum Filling { None, FromLeft, FromRight, FromBottom, FromTop, Clockwise, Anticlockwise }

/// <summary>Shows a painted piece.</summary>
public sealed class Image : Graphic, IWish
{
    [Stored] private Sprite? sprite, instead;
    [Stored] private Skin? skin;

    /// <summary>What is shown when nothing takes its place.</summary>
    public Sprite? Sprite { get => sprite; set { sprite = value; Arranging.SizeChanged(Thing); } }

    /// <summary>Shown in place of <see cref="Sprite"/> as long as it is set.</summary>
    public Sprite? Instead { get => instead; set { instead = value; Arranging.SizeChanged(Thing); } }

    /// <summary>A panel of the house's style, painted for the height the rectangle has.</summary>
    public Skin? Skin { get => skin; set => skin = value; }

    [Stored] public Filling Filling;

    /// <summary>0 to 1.</summary>
    [Stored] public float Filled = 1;

    /// <summary>A filled bar keeps its round ends instead of being cut.</summary>
    [Stored] public bool FillKeepsEnds;

    /// <summary>Keeps the proportions of the piece within the rectangle.</summary>
    [Stored] public bool KeepsShape;

    /// <summary>Draws the piece at this part of its size, edges included.</summary>
    [Stored] public float EdgeScale = 1;

    /// <summary>What is drawn at the moment.</summary>
    public Sprite? Shown => instead ?? skin?.For(Thing.area?.Height ?? 0) ?? sprite;

    /// <summary>Makes the rectangle as large as the piece.</summary>
    public void TakeNativeSize() { if (Shown is { } s) Area.Size = s.Size; }

    float IWish.WishWidth => (instead ?? sprite)?.Width ?? 0;

    float IWish.WishHeight(float width)
    {
        if ((instead ?? sprite) is not { } s) return 0;
        return KeepsShape && s.Width > 0 ? s.Height * width / s.Width : s.Height;
    }

    internal override void Draw(Brush brush)
    {
        var to = Area.Local;
        if (Shown is not { } s) { brush.Fill(Filling == Filling.None ? to : Cut(to, out _), Colour); return; }
        if (!brush.Sees(to.Grown(s.Bleed)) || Filling != Filling.None && Filled <= 0) return;
        var ink = brush.Ink(Colour);
        if (KeepsShape) to = Within(to, s.Size);
        s = s.ForSize(to.Size);
        if (Filling is Filling.Clockwise or Filling.Anticlockwise) ImageShapes.Round(brush, s, to, Filled, Filling == Filling.Clockwise, ink);
        else if (!s.IsSliced) ImageShapes.Plain(brush, s, Cut(to, out var part), part, ink);
        else if (Filling == Filling.None || FillKeepsEnds) ImageShapes.Sliced(brush, s, Cut(to, out _), EdgeScale, ink);
        else DrawCutOff(brush, s, to, ink);
    }

    private void DrawCutOff(Brush brush, Sprite s, Rect to, uint ink)
    {
        var clip = brush.Clip;
        brush.Clip = clip.And(ImageShapes.OnView(brush, Cut(to, out _)));
        ImageShapes.Sliced(brush, s, to, EdgeScale, ink);
        brush.Clip = clip;
    }

    private static Rect Within(Rect r, Vector2 size)
    {
        if (size.X <= 0 || size.Y <= 0) return r;
        var scale = MathF.Min(r.Width / size.X, r.Height / size.Y);
        var (w, h) = (size.X * scale, size.Y * scale);
        return new Rect(r.X + (r.Width - w) / 2, r.Y + (r.Height - h) / 2, w, h);
    }

    /// <summary>The part of the rectangle that is filled, also as fractions of it.</summary>
    private Rect Cut(Rect r, out Rect part)
    {
        var f = Maths.Clamp01(Filled);
        part = Filling switch
        {
            Filling.FromLeft => new Rect(0, 0, f, 1),
            Filling.FromRight => new Rect(1 - f, 0, f, 1),
            Filling.FromBottom => new Rect(0, 0, 1, f),
            Filling.FromTop => new Rect(0, 1 - f, 1, f),
            _ => new Rect(0, 0, 1, 1),
        };
        return new Rect(r.X + part.X * r.Width, r.Y + part.Y * r.Height, r.Width * part.Width, r.Height * part.Height);
    }
}
