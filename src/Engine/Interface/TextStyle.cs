namespace SharkTide.Engine;

/// <summary>How a label is coloured: the letter, the line around it, and what lies under it.</summary>
public sealed record TextStyle
{
    public string Name { get; init; } = "";
    public Colour Colour { get; init; } = Colour.White;

    /// <summary>Multiplied with the letters' colour, from their top to their foot.</summary>
    public (Colour Top, Colour Bottom)? Gradient { get; init; }

    public Colour Outline { get; init; } = Colour.Clear;

    /// <summary>Width of the line as part of the text's size.</summary>
    public float OutlineWidth { get; init; } = 0.085f;

    /// <summary>A copy that lies behind the text.</summary>
    public Colour Underlay { get; init; } = Colour.Clear;

    /// <summary>How far the copy is moved, as part of the text's size, y up.</summary>
    public Vector2 UnderlayOffset { get; init; } = new(0, -0.06f);

    /// <summary>Between letters, as part of the text's size; null keeps what the label has.</summary>
    public float? LetterSpacing { get; init; }

    /// <summary>The heaviest face instead of the bold one.</summary>
    public bool IsBold { get; init; } = true;
}
