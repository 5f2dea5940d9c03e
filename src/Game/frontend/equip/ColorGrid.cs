/// <summary>Three parts of a skin, and ready-made colours to give them. The shark shows each choice at once.</summary>
public sealed class ColorGrid : Component
{
    /// <summary>
    /// ColorPicker uses these property names too, so a change here reaches both.
    /// </summary>
    public const string ID_COLOR_R = "_ColorR", ID_COLOR_G = "_ColorG", ID_COLOR_B = "_ColorB";

    [Stored] public Colour[] m_gridColors = [];
    [Stored] public Image m_color1 = null!, m_color2 = null!, m_color3 = null!;
    [Stored] public Vector2 m_cellSize;

    /// <summary>Marks the part that is being coloured.</summary>
    [Stored] public Area m_selector = null!;
    [Stored] public Thing m_grid = null!;

    /// <summary>
    /// The swatch that the next click on a cell will colour.
    /// </summary>
    private Image m_currentImage = null!;
    private AttachPointController? m_currentRenderer;
    /// <summary>
    /// What ResetColors goes back to: a middle grey until SetMaterialToChange has read the skin.
    /// </summary>
    private Colour m_colorROriginal = new(0.5f, 0.5f, 0.5f), m_colorGOriginal = new(0.5f, 0.5f, 0.5f), m_colorBOriginal = new(0.5f, 0.5f, 0.5f);

    public Colour ColorPart1 => m_color1.Colour;
    public Colour ColorPart2 => m_color2.Colour;
    public Colour ColorPart3 => m_color3.Colour;

    protected override void Wake()
    {
        for (var i = 0; i < m_gridColors.Length; i++)
        {
            // Declared inside the loop, so every click handler keeps its own cell; the look is
            // borrowed from the first swatch.
            var cell = Ui.Area(m_grid, "Color" + i, size: m_cellSize).Thing.Add<Image>();
            (cell.Skin, cell.Colour) = (m_color1.Skin, m_gridColors[i]);
            cell.Thing.Add<Button>().Clicked += () => OnColorClicked(cell);
        }
        // Set before any click can come, because OnColorClicked uses it unchecked.
        m_currentImage = m_color1;
        foreach (var part in (Image[])[m_color1, m_color2, m_color3]) SetTrigger(part);
    }

    /// <summary>
    /// Adds a handler at every call, so call it once for a part; Wake has done so for the three
    /// swatches.
    /// </summary>
    public void SetTrigger(Image part) => part.Thing.GetOrAdd<Button>().Clicked += () => OnPartColorClicked(part);

    /// <summary>Begins with the colours that the skin has now.</summary>
    public void SetMaterialToChange(AttachPointController attachpoint)
    {
        // The skin is not written here, since the swatches take the colours it already has. Each
        // value goes into the original and the swatch together.
        m_currentRenderer = attachpoint;
        OnPartColorClicked(m_color1);
        m_color1.Colour = m_colorROriginal = attachpoint.GetSkinColor(ID_COLOR_R);
        m_color2.Colour = m_colorGOriginal = attachpoint.GetSkinColor(ID_COLOR_G);
        m_color3.Colour = m_colorBOriginal = attachpoint.GetSkinColor(ID_COLOR_B);
    }

    public void OnPartColorClicked(Image part) => (m_currentImage, m_selector.Thing.Position) = (part, part.Thing.Position);

    public void OnColorClicked(Image cell)
    {
        // Only the chosen swatch changes, but ApplyColors sends all three: with the second chosen,
        // _ColorG gets the new colour and the other two are written again as they were.
        m_currentImage.Colour = cell.Colour;
        ApplyColors();
    }

    public void ResetColors()
    {
        m_color1.Colour = m_colorROriginal;
        m_color2.Colour = m_colorGOriginal;
        m_color3.Colour = m_colorBOriginal;
        ApplyColors();
    }

    /// <summary>Gives the skin the colours of the three swatches.</summary>
    public void ApplyColors()
    {
        // Without a live target the swatches still change, and the skin is left alone.
        if (!m_currentRenderer.Alive()) return;
        m_currentRenderer.SetSkinColor(ID_COLOR_R, ColorPart1);
        m_currentRenderer.SetSkinColor(ID_COLOR_G, ColorPart2);
        m_currentRenderer.SetSkinColor(ID_COLOR_B, ColorPart3);
    }
}
