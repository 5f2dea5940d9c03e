/*
 * Scatters specks and bubbles at random and writes them as squares into one set of arrays.
 * FirstFrame checks the material and the atlas name, reads the picture places with LoadAtlas,
 * picks the counts by quality and calls Build. Build gives each particle a slot: AddQuad writes
 * its corners, texture coordinates and indices, Paint its colour and normals. Show then hands the
 * arrays to the mesh and widens its bounds. Nothing is done per frame here.
 */
using System.Text.Json;

/// <summary>
/// Fills a box of sea with specks and rising bubbles. All of them are one mesh that is built once; its shader moves them, and takes
/// from colours and normals how each is different.
/// </summary>
public sealed class ZELKParticles : Component
{
    public enum eZELKParticleQualityLevel { eLowQuality, eMediumQuality, eHighQuality }

    private const string Plankton = "plankton1_00.tif", Bubble = "bubble1.tif";
    private const float LeastChance = 0.1f, LeanOfBubble = 0.2f;

    /// <summary>
    /// Read once in FirstFrame; a later change does not rebuild the mesh.
    /// </summary>
    [Stored] public eZELKParticleQualityLevel _Quality;

    /// <summary>A text that says where the pictures lie, and the material that has them.</summary>
    [Stored] public string _AtlasName = "";
    [Stored] public Material? _Material;

    [Stored] public float _LowerWorldX, _UpperWorldX, _LowerWorldY, _UpperWorldY;

    [Stored] public int _PlanktonCountLowQuiality, _PlanktonCountMediumQuality, _PlanktonCountHighQuality;
    [Stored] public float _PlanktonSizeLowerLimit, _PlanktonSizeUpperLimit, _PlanktonLowerZLimit, _PlanktonUpperZLimit;

    [Stored] public int _BubblesCountLowQuality, _BubblesCountMediumQuality, _BubblesCountHighQuality;
    [Stored] public float _BubblesSizeLowerLimit, _BubblesSizeUpperLimit, _BubblesLowerZLimit, _BubblesUpperZLimit;

    private Dictionary<string, ZELKParticleAtlasItem> _AtlasItems = [];
    private float _TextureSize;
    private int _BubbleCount, _PlanktonCount;
    private Mesh? _Mesh;
    private Vector3[] _Positions = [];
    private CornerNormal[] _Normals = [];
    private CornerColour[] _Colour = [];
    private Vector2[] _UVs = [];
    private int[] _Indices = [];

    protected override void FirstFrame()
    {
        _AtlasItems = [];
        if (_Material == null) { ZELK.ZELKLogger.LogError("Material not set"); return; }
        if (_AtlasName == "") { ZELK.ZELKLogger.LogError("Atlas name not set"); return; }
        // Only the width is read, and PictureOf uses it for both sides. Without a picture the size
        // is 1.
        _TextureSize = _Material.GetPicture("_MainTex")?.Width ?? 1;
        // Must come before Build, which looks up its pictures in the items that this fills.
        LoadAtlas(_AtlasName, _TextureSize);
        (_BubbleCount, _PlanktonCount) = _Quality switch
        {
            eZELKParticleQualityLevel.eLowQuality => (_BubblesCountLowQuality, _PlanktonCountLowQuiality),
            eZELKParticleQualityLevel.eMediumQuality => (_BubblesCountMediumQuality, _PlanktonCountMediumQuality),
            _ => (_BubblesCountHighQuality, _PlanktonCountHighQuality),
        };
        Build();
    }

    /// <summary>
    /// Expects an object "frames" whose members are named after pictures and each hold a "frame"
    /// with x, y, w and h. A missing text is logged and leaves the items as they were, but a text
    /// without these properties throws. A name that comes twice keeps its last place.
    /// </summary>
    public void LoadAtlas(string pAtlasName, float fTextureSizeWH)
    {
        if (TextAsset.Load(pAtlasName) is not { } text)
        {
            ZELK.ZELKLogger.LogError("Could not load text resource " + pAtlasName);
            return;
        }
        using var atlas = JsonDocument.Parse(text.Text);
        foreach (var frame in atlas.RootElement.GetProperty("frames").EnumerateObject())
        {
            var place = frame.Value.GetProperty("frame");
            float Read(string name) => place.GetProperty(name).GetSingle();
            _AtlasItems[frame.Name] = new ZELKParticleAtlasItem(frame.Name, Read("x"), Read("y"), Read("w"), Read("h"), fTextureSizeWH);
        }
    }

    public ZELKParticleAtlasItem? GetAtlasItem(string pName) => _AtlasItems.GetValueOrDefault(pName);

    /// <summary>Without such a picture the whole texture has to do.</summary>
    private ZELKParticleAtlasItem PictureOf(string name) =>
        GetAtlasItem(name) ?? new ZELKParticleAtlasItem(name, 0, 0, _TextureSize, _TextureSize, _TextureSize);

    /// <summary>
    /// Specks take the first slots and bubbles the rest, with four corners and six indices to a
    /// slot. With 2 specks and 3 bubbles there are 20 corners and 30 indices, and the bubbles own
    /// corners 8 to 19.
    /// </summary>
    private void Build()
    {
        var count = _BubbleCount + _PlanktonCount;
        (_Positions, _Normals) = (new Vector3[count * 4], new CornerNormal[count * 4]);
        _Colour = new CornerColour[count * 4];
        _UVs = new Vector2[count * 4];
        _Indices = new int[count * 6];
        var speck = PictureOf(Plankton);
        for (var i = 0; i < _PlanktonCount; i++)
        {
            var at = new Vector3(Util.RandRange(_LowerWorldX, _UpperWorldX), Util.RandRange(_LowerWorldY, _UpperWorldY),
                Util.RandRange(_PlanktonLowerZLimit, _PlanktonUpperZLimit));
            AddQuad(i, at, Util.RandRange(_PlanktonSizeLowerLimit, _PlanktonSizeUpperLimit), speck);
            // Red and alpha are 0 for a speck and 1 for a bubble, which tells the two kinds apart
            // within the one mesh. Green is drawn anew for each, and not below LeastChance.
            Paint(i, new Colour(0, Util.RandRange(LeastChance, 1f), 0, 0), Vector3.UnitY, Vector3.UnitY);
        }
        var bubble = PictureOf(Bubble);
        for (var i = _PlanktonCount; i < count; i++)
        {
            // All begin on the ground; the shader lets them rise.
            var at = new Vector3(Util.RandRange(_LowerWorldX, _UpperWorldX), _LowerWorldY, Util.RandRange(_BubblesLowerZLimit, _BubblesUpperZLimit));
            AddQuad(i, at, Util.RandRange(_BubblesSizeLowerLimit, _BubblesSizeUpperLimit), bubble);
            // Drawn once and put into both normals, so the lower and the upper edge of a bubble
            // differ only in the sign of their lean.
            var chance = Util.RandRange(LeastChance, 1f);
            Paint(i, new Colour(1, Util.RandRange(LeastChance, 1f), Util.Rand01(), 1), new Vector3(LeanOfBubble, chance, 0),
                new Vector3(-LeanOfBubble, chance, 0));
        }
        if (Get<MeshView>() is { } view) Show(view);
    }

    /// <summary>
    /// The size is the full edge. Slot 2 with size 0.4 fills corners 8 to 11, each 0.2 from the
    /// centre in x and y, and the indices from 12 on with 8, 9, 10, 8, 10, 11.
    /// </summary>
    private void AddQuad(int index, Vector3 centre, float size, ZELKParticleAtlasItem picture)
    {
        var (corner, half) = (index * 4, size / 2);
        // The corners go round from lower left through lower right and upper right to upper left;
        // the indices below and Paint both rely on this order.
        _Positions[corner] = centre + new Vector3(-half, -half, 0);
        _Positions[corner + 1] = centre + new Vector3(half, -half, 0);
        _Positions[corner + 2] = centre + new Vector3(half, half, 0);
        _Positions[corner + 3] = centre + new Vector3(-half, half, 0);
        // V is turned over: a _V of 0.25 becomes 0.75.
        _UVs[corner] = new Vector2(picture._U, 1 - picture._V);
        _UVs[corner + 1] = new Vector2(picture._U1, 1 - picture._V);
        _UVs[corner + 2] = new Vector2(picture._U1, 1 - picture._V1);
        _UVs[corner + 3] = new Vector2(picture._U, 1 - picture._V1);
        ReadOnlySpan<int> order = [0, 1, 2, 0, 2, 3];
        for (var i = 0; i < 6; i++) _Indices[index * 6 + i] = corner + order[i];
    }

    private void Paint(int index, Colour colour, Vector3 lower, Vector3 upper)
    {
        // A slot starts at a multiple of 4, so the remainder is the corner's place in its square:
        // 0 and 1 are the lower edge, 2 and 3 the upper.
        for (var i = index * 4; i < index * 4 + 4; i++) (_Colour[i], _Normals[i]) = (colour, i % 4 < 2 ? lower : upper);
    }

    private void Show(MeshView view)
    {
        // A mesh that the view already has is filled anew rather than replaced.
        _Mesh = view.Mesh ?? new Mesh { Name = "specks" };
        _Mesh.Points = _Positions;
        _Mesh.Colours = _Colour;
        _Mesh.Normals = _Normals;
        _Mesh.Coordinates = _UVs;
        _Mesh.Triangles = _Indices;
        _Mesh.KeepsShape = true;
        // Measures only where the corners start, and bubbles all start at the bottom, so the
        // bounds must be widened after this and not before.
        _Mesh.MeasureBounds();
        // They drift, and bubbles rise to the top of the box.
        _Mesh.Low -= new Vector3(2);
        // With _UpperWorldY at 0 and everything starting below it, the top of the bounds comes to
        // 2. Taking the larger value keeps corners that already reach beyond the box.
        _Mesh.High = Vector3.Max(_Mesh.High, new Vector3(_UpperWorldX, _UpperWorldY, _Mesh.High.Z)) + new Vector3(2);
        _Mesh.Changed();
        view.Mesh = _Mesh;
        view.Material = _Material;
    }
}
