namespace SharkTide.Engine;

/// <summary>
/// Shows a text. Marks in it change colour, weight and size of parts, or make links; see <see cref="IsRich"/>.
/// </summary>
public sealed class Label : Graphic, IWish
{
    private static readonly TextLayout measure = new();

    [Stored] private string text = "";
    [Stored] private float textSize = 36, leastSize = 14, lineSpacing = 1, letterSpacing;
    [Stored] private bool isBold, isRich = true, wraps, fits;
    [Stored] private Vector2 align = Side.Centre;
    [Stored] private Action<string>? linkClicked;
    [Stored] private TextStyle style = Texts.Unstyled;

    private readonly List<Letter> letters = [];
    private readonly List<string> links = [];
    private readonly TextLayout layout = new();
    private bool isRead, isLaidOut;
    private Vector2 laidOutFor;
    private float shownSize, painted, lastScale;

    /// <summary>The line around the letters; clear for none.</summary>
    [Stored] public Colour Outline = Colour.Clear;

    /// <summary>Width of that line as part of the text's size.</summary>
    [Stored] public float OutlineWidth = 0.085f;

    /// <summary>A copy behind the text; clear for none.</summary>
    [Stored] public Colour Underlay = Colour.Clear;

    /// <summary>How far the copy is moved, as part of the text's size, y up.</summary>
    [Stored] public Vector2 UnderlayOffset = new(0, -0.06f);

    /// <summary>Colours from the letters' top to their foot, multiplied with <see cref="Graphic.Colour"/>.</summary>
    [Stored] public bool HasGradient;
    [Stored] public Colour GradientTop = Colour.White, GradientBottom = Colour.White;

    public Label() => IsTouchable = false;

    public string Text
    {
        get => text;
        set { value ??= ""; if (text == value) return; text = value; isRead = false; Changed(); }
    }

    /// <summary>Height of a Chinese character in canvas units.</summary>
    public float TextSize { get => textSize; set { if (textSize == value) return; textSize = value; isRead = false; Changed(); } }

    /// <summary>The heaviest face.</summary>
    public bool IsBold { get => isBold; set { if (isBold == value) return; isBold = value; Changed(); } }

    /// <summary>Reads [rrggbb] … [-], &lt;color=#rrggbb&gt;, &lt;b&gt;, &lt;u&gt;, &lt;size=…&gt; and &lt;link=…&gt;.</summary>
    public bool IsRich { get => isRich; set { if (isRich == value) return; isRich = value; isRead = false; Changed(); } }

    /// <summary>Begins a new line where the rectangle ends.</summary>
    public bool Wraps { get => wraps; set { if (wraps == value) return; wraps = value; Changed(); } }

    /// <summary>Becomes smaller, down to <see cref="LeastSize"/>, where the text would not fit the rectangle.</summary>
    public bool Fits { get => fits; set { if (fits == value) return; fits = value; Changed(); } }

    public float LeastSize { get => leastSize; set { leastSize = value; Changed(); } }
    public float LineSpacing { get => lineSpacing; set { lineSpacing = value; Changed(); } }

    /// <summary>Added between letters, as part of the text's size.</summary>
    public float LetterSpacing { get => letterSpacing; set { if (letterSpacing == value) return; letterSpacing = value; Changed(); } }

    /// <summary>Where the text stands in its rectangle; see <see cref="Side"/>.</summary>
    public Vector2 Align { get => align; set { if (align == value) return; align = value; Changed(); } }

    /// <summary>Width of the text on as few lines as it has itself.</summary>
    public float WishWidth { get { Read(); return Measure(textSize, float.MaxValue).X + 1; } }

    /// <summary>Height of the text in a rectangle of this width.</summary>
    public float WishHeight(float width) { Read(); return Measure(textSize, width).Y; }

    /// <summary>The size at which the text is shown, smaller than <see cref="TextSize"/> where it had to fit.</summary>
    public float ShownSize { get { LayOut(); return shownSize; } }

    /// <summary>The part of its rectangle that the text covers, as seen from the pivot. It may be larger than the rectangle.</summary>
    public Rect Written
    {
        get
        {
            LayOut();
            var r = Area.Local;
            return new Rect(r.X + (r.Width - layout.Width) * align.X, Origin(r).Y - layout.Height, layout.Width, layout.Height);
        }
    }

    /// <summary>Hears the name of a link that was clicked.</summary>
    public event Action<string>? LinkClicked
    {
        add { linkClicked += value; IsTouchable = true; }
        remove => linkClicked -= value;
    }

    /// <summary>The style whose colours, outline and weight it last took; single ones may have been changed since.</summary>
    public TextStyle Style
    {
        get => style;
        set
        {
            style = value;
            Colour = value.Colour;
            Outline = value.Outline;
            OutlineWidth = value.OutlineWidth;
            (Underlay, UnderlayOffset) = (value.Underlay, value.UnderlayOffset);
            HasGradient = value.Gradient != null;
            if (value.Gradient is { } g) (GradientTop, GradientBottom) = g;
            IsBold = value.IsBold;
            if (value.LetterSpacing is { } apart) LetterSpacing = apart;
        }
    }

    /// <summary>Name of the link under a point of the canvas, or null.</summary>
    public string? LinkAt(Vector2 canvasPoint)
    {
        LayOut();
        if (links.Count == 0) return null;
        var r = Area.Local;
        var p = Area.FromCanvas(canvasPoint) - Origin(r);
        foreach (ref var letter in layout.Letters)
        {
            if (letter.Link == 0) continue;
            var (right, middle) = (letter.X + letter.Character.Advance * letter.Size, -letter.Y + letter.Size * 0.37f);
            if (p.X >= letter.X && p.X <= right && MathF.Abs(p.Y - middle) < letter.Size * 0.65f) return links[letter.Link - 1];
        }
        return null;
    }

    internal bool ClickLink(Vector2 canvasPoint)
    {
        if (linkClicked == null || LinkAt(canvasPoint) is not { } link) return false;
        Handlers.Call(linkClicked, link, this);
        return true;
    }

    private void Changed()
    {
        isLaidOut = false;
        Arranging.SizeChanged(Thing);
    }

    private void Read()
    {
        if (isRead) return;
        isRead = true;
        RichText.Read(text, textSize, isRich, letters, links);
    }

    private Vector2 Measure(float size, float width)
    {
        measure.Build(letters, size, isBold, width, wraps && width < float.MaxValue, lineSpacing, letterSpacing, 0);
        return new Vector2(measure.Width, measure.Height);
    }

    private void LayOut()
    {
        var room = Area.Size;
        if (isLaidOut && room == laidOutFor) return;
        isLaidOut = true;
        laidOutFor = room;
        painted = 0;
        Read();
        shownSize = fits ? FittingSize(room) : textSize;
        layout.Build(letters, shownSize, isBold, room.X, wraps, lineSpacing, letterSpacing, align.X);
    }

    private float FittingSize(Vector2 room)
    {
        bool Fit(float size) { var m = Measure(size, room.X); return m.X <= room.X + 0.5f && m.Y <= MathF.Max(room.Y, size) + 0.5f; }
        if (Fit(textSize) || textSize <= leastSize) return textSize;
        var (low, high) = (leastSize, textSize);
        while (high - low > 0.5f)
        {
            var middle = (low + high) / 2;
            if (Fit(middle)) low = middle; else high = middle;
        }
        return MathF.Max(leastSize, MathF.Floor(low * 2) / 2);
    }

    /// <summary>The upper left corner of the text.</summary>
    private Vector2 Origin(Rect r) => new(r.X, r.Y + r.Height - (r.Height - layout.Height) * (1 - align.Y));

    internal override void Draw(Brush brush)
    {
        if (text.Length == 0) return;
        LayOut();
        var r = Area.Local;
        var origin = Origin(r);
        if (!brush.Sees(new Rect(r.X, origin.Y - layout.Height, r.Width, layout.Height).Grown(MathF.Max(shownSize, layout.Width - r.Width)))) return;
        ChoosePixels(brush);
        origin = brush.Snap(origin);
        if (Underlay.A > 0) DrawLines(brush, origin + UnderlayOffset * shownSize, Underlay);
        if (Outline.A > 0) DrawLines(brush, origin, Outline);
        DrawLetters(brush, origin);
    }

    /// <summary>
    /// Letters are painted for the scale at which they stand still; while it changes they are stretched instead.
    /// </summary>
    private void ChoosePixels(Brush brush)
    {
        var scale = brush.PixelsPerUnit / Pages.Scale;
        var wanted = scale is > 0.8f and < 1.2f ? 1 : MathF.Pow(2, MathF.Ceiling(MathF.Log2(Math.Clamp(scale, 0.2f, 6)) * 2) / 2);
        if (painted != 0 && MathF.Abs(scale - lastScale) > 0.001f) wanted = painted / Pages.Scale;
        lastScale = scale;
        if (painted == wanted * Pages.Scale) return;
        painted = wanted * Pages.Scale;
        foreach (ref var letter in layout.Letters) letter.Fill = letter.Line = null;
    }

    private void DrawLines(Brush brush, Vector2 origin, Colour colour)
    {
        // The dark lines lie under the letters too, and would show through them as mud: they fade sooner.
        var ink = brush.Ink(colour.WithAlpha(colour.A * Colour.A * Colour.A * Colour.A));
        foreach (ref var letter in layout.Letters)
        {
            if (letter.Character.Face == null) continue;
            if (letter.Line?.Patch.Page == null)
                letter.Line = Glyphs.Get(letter.Character, letter.Size * painted, letter.Size * painted * (Outline.A > 0 ? OutlineWidth : 0));
            DrawGlyph(brush, letter.Line, origin + new Vector2(letter.X, -letter.Y), ink, ink);
        }
    }

    private void DrawLetters(Brush brush, Vector2 origin)
    {
        var top = brush.Ink(HasGradient ? Colour * GradientTop : Colour);
        var foot = brush.Ink(HasGradient ? Colour * GradientBottom : Colour);
        foreach (ref var letter in layout.Letters)
        {
            var (a, b) = (top, foot);
            if (letter.HasColour) a = b = brush.Ink(letter.Colour.WithAlpha(letter.Colour.A * Colour.A));
            var pen = origin + new Vector2(letter.X, -letter.Y);
            if (letter.IsUnderlined) Underline(brush, letter, pen, b);
            if (letter.Character.Face == null) continue;
            if (letter.Fill?.Patch.Page == null) letter.Fill = Glyphs.Get(letter.Character, letter.Size * painted, 0);
            DrawGlyph(brush, letter.Fill, pen, a, b);
        }
    }

    private static void Underline(Brush brush, in PlacedLetter letter, Vector2 pen, uint ink) =>
        brush.Draw(Skin.Block.Ready(), new Rect(pen.X, pen.Y - letter.Size * 0.17f, letter.Character.Advance * letter.Size, letter.Size * 0.065f),
            new Vector4(2, 2, 3, 3), ink, ink);

    private void DrawGlyph(Brush brush, PaintedGlyph glyph, Vector2 pen, uint top, uint foot)
    {
        pen = brush.Snap(pen);
        var unit = 1 / painted;
        var (w, h) = (glyph.Patch.Width, glyph.Patch.Height);
        brush.Draw(glyph.Patch, new Rect(pen.X + glyph.Left * unit, pen.Y - (glyph.Top + h) * unit, w * unit, h * unit), new Vector4(0, 0, w, h), top, foot);
    }
}
