/*
 * Builds a flat grid of corners for the sea's surface and keeps moving it along x to stay near the
 * camera. Wake makes the arrays and sets up the material; FirstFrame turns the arrays, its own or
 * those of copyFrom, into a mesh, so the Wake of the strip copied from must have run by then.
 * Frame moves the strip by twice its width whenever the camera is a full width away, which leaves
 * room for a second strip between. When the area changes, the strip takes the picture listed for
 * the new one.
 */
using AreaSubject = TransitionFramework.Subject<AreaTransitionManager.Area>;

namespace ZELK;

/// <summary>A strip of the sea's surface. Two of them take turns so that the camera always has one above it.</summary>
public sealed partial class Water : Component
{
    /// <summary>The row nearest to the camera lies this far before the plane of play.</summary>
    private const float FirstRow = -3;

    /// <summary>
    /// The defaults give 80 by 13 cells, so a strip 240 wide and 39 deep with 1134 corners and 2080
    /// triangles. Both counts include the corners at the two ends, hence one cell fewer.
    /// </summary>
    [Stored] public int NumVertsPerRow = 81, NumVertsPerCol = 14, CellSpacing = 3;

    /// <summary>Shows the waves of another strip instead of its own.</summary>
    [Stored, Optional("most strips make their own waves")] public Water? copyFrom;

    [Stored] public List<AreaWaterInfo> m_areaWaterInfos = [];

    public List<AreaWaterInfo> AreaWaterInfos => m_areaWaterInfos;

    private int _NumCellsPerRow, _NumCellsPerCol, _Width, _Depth, _NumVertices, _NumTriangles;
    private Vector3[] _Vertices = [];
    private Vector2[] _UV = [];
    private Colour[] _Colours = [];
    private int[] _Indices = [];
    private Mesh? _Mesh;
    private Vector3 _Position;
    private Material? m_waterMaterial;
    private AreaSubject? m_areas;

    protected override void Wake()
    {
        // Comes before the early return, since a strip without a material may still lend its
        // arrays to another.
        MakeGrid();
        if (Get<MeshView>() is not { Materials.Length: > 0 } view) return;
        m_waterMaterial = view.OwnMaterial;
        // The pattern of a mirrored strip keeps its direction.
        var place = m_waterMaterial.GetVector("_MainTex_ST");
        // A tiling of 0 is taken as 1. A strip mirrored by a negative x scale gets a negative
        // tiling, and the two cancel out.
        m_waterMaterial.Place("_MainTex", new Vector2((place.X == 0 ? 1 : place.X) * MathF.Sign(Thing.LocalScale.X), place.Y == 0 ? 1 : place.Y),
            new Vector2(place.Z, place.W));
    }

    private void MakeGrid()
    {
        (_NumCellsPerRow, _NumCellsPerCol) = (NumVertsPerRow - 1, NumVertsPerCol - 1);
        (_Width, _Depth) = (CellSpacing * _NumCellsPerRow, CellSpacing * _NumCellsPerCol);
        (_NumVertices, _NumTriangles) = (NumVertsPerRow * NumVertsPerCol, 2 * _NumCellsPerRow * _NumCellsPerCol);
        _Vertices = new Vector3[_NumVertices];
        _UV = new Vector2[_NumVertices];
        _Colours = new Colour[_NumVertices];
        // Runs on through the whole grid: 0.02 to 0.03 more for each corner and 0.4 to 1.7 more
        // for each row. Neighbours in a row thus differ little, while rows are out of step.
        var phase = 0f;
        for (var k = 0; k < NumVertsPerCol; k++)
        {
            // By default the rows lie at -3, 0, 3 and so on to 36, so only the second, at 0, falls
            // under the test for stillness below.
            var z = FirstRow + k * CellSpacing;
            for (var j = 0; j < NumVertsPerRow; j++)
            {
                var i = k * NumVertsPerRow + j;
                // The division is between whole numbers: a width of 240 runs from -120 to 120, but
                // an odd one of 81 from -40 to 41.
                _Vertices[i] = new Vector3(-(_Width / 2) + j * CellSpacing, 1, z);
                // Where the shark leaps the surface keeps still.
                _Colours[i] = new Colour(MathF.Sin(phase), MathF.Abs(z) < 1 ? 0 : 1, 1, 0);
                _UV[i] = new Vector2(0.5f * j, 0.5f * k);
                phase += Dice.Between(0.01f, 0.02f) + 0.01f;
            }
            phase += Dice.Between(0.1f, 1.4f) + 0.3f;
        }
        _Indices = Weave();
    }

    private int[] Weave()
    {
        var indices = new int[3 * _NumTriangles];
        var at = 0;
        for (var k = 0; k < _NumCellsPerCol; k++)
            for (var j = 0; j < _NumCellsPerRow; j++)
            {
                var (near, far) = (j + NumVertsPerRow * k, j + NumVertsPerRow * (k + 1));
                // Two triangles that share the edge from near + 1 to far and wind the same way.
                // With 81 corners in a row the first cell is 0, 1, 81 and 81, 1, 82.
                ReadOnlySpan<int> cell = [near, near + 1, far, far, near + 1, far + 1];
                cell.CopyTo(indices.AsSpan(at));
                at += 6;
            }
        return indices;
    }

    protected override void FirstFrame()
    {
        _Position = Thing.Position;
        var from = copyFrom.OrNone() ?? this;
        // The colours are handed over as a new array, the rest as the very arrays of the strip
        // they come from.
        _Mesh = new Mesh
        {
            Name = "sea surface", Points = from._Vertices, Colours = [.. from._Colours], Coordinates = from._UV, SecondCoordinates = from._UV,
            Triangles = from._Indices, Normals = new CornerNormal[from._Vertices.Length], KeepsShape = true,
        };
        Array.Fill(_Mesh.Normals, Vector3.UnitY);
        _Mesh.MeasureBounds();
        if (Get<MeshView>() is { } view) view.Mesh = _Mesh;
        if (m_areaWaterInfos.Count == 0 || AreaTransitionManager.Instance is not { } areas) return;
        m_areas = areas.CurrentAreaSubject;
        m_areas.Changed += OnAreaChanged;
    }

    /// <summary>
    /// The subject would otherwise go on calling a strip that has been removed.
    /// </summary>
    protected override void Removed() { if (m_areas != null) m_areas.Changed -= OnAreaChanged; }

    private void OnAreaChanged(object? sender, AreaSubject.SubjectChangedEventArgs change)
    {
        // An area that is not in the list leaves the picture as it is.
        if (m_areaWaterInfos.Find(info => info.Area == change.NewValue) is { } info) m_waterMaterial?.Set("_MainTex", info.Texture);
    }

    protected override void Frame()
    {
        if (World.FindByTag("MainCamera") is not { } camera) return;
        var width = MathF.Abs(Thing.LocalScale.X) * _Width;
        // With a width of 0 the loops below would step by nothing and never end.
        if (width <= 0) return;
        var from = _Position.X;
        // Loops rather than single steps, because the camera may jump far. With width 240 and the
        // strip at 0, a camera at 250 sends it to 480, which is then 230 away.
        var x = camera.Position.X;
        while (x - _Position.X <= -width) _Position.X -= 2 * width;
        while (x - _Position.X >= width) _Position.X += 2 * width;
        // _Position is the authority and is written back in each frame that finds a camera, so a
        // move made from elsewhere does not last.
        if (_Position.X == from) Thing.Position = _Position; else Thing.Teleport(_Position);
    }

    /// <summary>What the surface looks like in an area without days.</summary>
    [Record]
    public sealed class AreaWaterInfo
    {
        public AreaTransitionManager.Area m_area = AreaTransitionManager.Area.MainMap;
        public Picture? m_texture;

        public AreaTransitionManager.Area Area => m_area;
        public Picture? Texture => m_texture;
    }
}
