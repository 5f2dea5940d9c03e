/*
 * Watches whether the player's shark is inside one outlined zone, and draws that zone while the
 * map is open. Frame compares this frame with the last one and tells the display about an entry
 * once, not for as long as the shark stays. OnMapOpened builds a separate object with a filled
 * shape and a border from the same outline points, and OnMapClosed removes it. The zone's data is
 * looked up in REZManager by m_sku.
 */
using System.Linq;

/// <summary>A zone of the ocean's clean-up: it tells the display when the shark comes in, and draws itself on the map.</summary>
public sealed class REZArea : Component
{
    private const float AlphaOfMark = 0.3f, WidthOfOutline = 2;
    private const int QueueOnMap = 3015;

    [Stored] public string m_sku = "Zone1";
    [Stored] public Colour m_areaColor = Colour.White;

    private ZoneOutline? m_pollyCol;
    private bool m_playerIsInArea;
    private Thing? m_mapArea;
    private REZManager.REZAreaData? m_rezAreaData;

    /// <summary>
    /// Kept after the first lookup, and fetched again if the component is no longer alive.
    /// </summary>
    private ZoneOutline Outline => m_pollyCol.Alive() ? m_pollyCol : m_pollyCol = Get<ZoneOutline>()!;
    /// <summary>
    /// A failed lookup is not remembered, so it is tried again at the next use.
    /// </summary>
    private REZManager.REZAreaData? Data => m_rezAreaData ??= REZManager.Instance.GetArea(m_sku);

    /// <summary>
    /// Half the extent along X, wherever the points lie: from -3 to 5 it is 4.
    /// </summary>
    public float HalfWidth => (Outline.points.Max(static point => point.X) - Outline.points.Min(static point => point.X)) / 2;

    public bool IsInArea(Vector2 pos) => Outline.Contains(pos);
    public string GetAreaNameLocalized() => Data is { } zone ? Localization.Get(zone.m_tidName) : "";
    public string GetPercentageText() => $"{Data?.Percentage ?? 0}%";

    protected override void Frame()
    {
        // While the sea loads there is no display that could be told.
        if (GameLogic.player is not { } shark || UIHudManager.Instance is not { IsShown: true } hud || Data is not { } zone) return;
        // Only updated once shark, display and data are all there, so a shark that is already
        // inside by then still counts as entering.
        var wasInside = m_playerIsInArea;
        m_playerIsInArea = IsInArea(shark.position.XY());
        if (!m_playerIsInArea || wasInside) return;
        (zone.mAreaVisited, REZManager.Instance.CurrentAreaName) = (true, m_sku);
        hud.SetREZAreaColor(m_areaColor, AlphaOfMark);
        hud.SetREZAreaName(zone.m_tidName);
        REZManager.Instance.GetZoneAmount();
    }

    public void OnMapOpened()
    {
        // Placed where the zone is, because the outline's points are used unchanged as local
        // positions of both the shape and the line.
        m_mapArea = new Thing("MapArea" + m_sku, null, Thing.Position) { Layer = GameLayers.MapObject };
        // The shader of lines keeps its colour while the sea, and the map with it, is grey.
        var shape = m_mapArea.Add<MeshView>();
        (shape.Mesh, shape.Material) = (Shape(), new Material("line") { Queue = QueueOnMap }.Set("_Color", m_areaColor * m_areaColor.A));
        var line = m_mapArea.Add<LineView>();
        (line.Material, line.InWorld) = (new Material("line") { Queue = QueueOnMap }, false);
        line.StartColour = line.EndColour = m_areaColor.WithAlpha(1);
        line.SetWidth(WidthOfOutline);
        // The first point is added again at the end to close the border.
        line.SetPoints([.. Array.ConvertAll(Outline.points, static point => point.XY0()), Outline.points[0].XY0()]);
    }

    private Mesh Shape()
    {
        var maker = new MeshMaker();
        foreach (var point in Outline.points) maker.Corner(point.XY0(), Colour.White, new Vector2(0.5f));
        var corners = new Triangulator(Outline.points).Triangulate();
        // The second and third corner are swapped, which turns each triangle over: 0, 1, 2 becomes
        // 0, 2, 1. The order decides which side faces the camera.
        for (var i = 0; i < corners.Length; i += 3) maker.Triangle(corners[i], corners[i + 2], corners[i + 1]);
        return maker.Build(m_sku);
    }

    /// <summary>
    /// Does nothing if the map was not opened before or the object is already gone.
    /// </summary>
    public void OnMapClosed() => m_mapArea.OrNone()?.RemoveNow();
}
