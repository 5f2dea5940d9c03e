/// <summary>
/// The places lie sorted in cells, so that a frame only looks at those near the camera, however large the world is.
/// Those in the far background have cells of their own, because the camera sees more of them.
/// </summary>
public sealed partial class SpawnerManager
{
    /// <summary>Sorts all places anew. A place that wakes later is not found before the next time.</summary>
    public void CreateSpawnerGrid()
    {
        m_gridSizeX = (int)(m_worldBounds.Size.X * m_iCellSizeX) + 1;
        m_gridSizeY = (int)(m_worldBounds.Size.Y * m_iCellSizeY) + 1;
        m_grid = SortIntoCells(false);
        m_backgroundGrid = SortIntoCells(true);
    }

    private Spawner[]?[,] SortIntoCells(bool background)
    {
        var counts = new int[m_gridSizeX, m_gridSizeY];
        var grid = new Spawner[]?[m_gridSizeX, m_gridSizeY];
        foreach (var place in m_allSpawners)
        {
            if (IsInBackground(place) != background) continue;
            var cells = CellsOf(place);
            for (var x = cells.X0; x <= cells.X1; x++) for (var y = cells.Y0; y <= cells.Y1; y++) counts[x, y]++;
        }
        for (var x = 0; x < m_gridSizeX; x++) for (var y = 0; y < m_gridSizeY; y++) if (counts[x, y] > 0) grid[x, y] = new Spawner[counts[x, y]];
        Array.Clear(counts);
        foreach (var place in m_allSpawners)
        {
            if (IsInBackground(place) != background) continue;
            var cells = CellsOf(place);
            for (var x = cells.X0; x <= cells.X1; x++) for (var y = cells.Y0; y <= cells.Y1; y++) grid[x, y]![counts[x, y]++] = place;
        }
        return grid;
    }

    private static bool IsInBackground(Spawner place) => place.Transform.Position.Z >= BackgroundGridZThreshold;

    /// <summary>Large ones lie in every cell that they touch, all others in that of their middle.</summary>
    private (int X0, int Y0, int X1, int Y1) CellsOf(Spawner place)
    {
        if (!place.insertIntoMultipleGridCells)
        {
            var (x, y) = (Column(place.Transform.Position.X), Row(place.Transform.Position.Y));
            return (x, y, x, y);
        }
        var box = place.bounds;
        return (Math.Max(Column(box.x0), 0), Math.Max(Row(box.y0), 0),
            Math.Min(Column(box.x1), m_gridSizeX - 1), Math.Min(Row(box.y1), m_gridSizeY - 1));
    }

    private int Column(float x) => (int)((x - m_worldBounds.Low.X) * m_iCellSizeX);
    private int Row(float y) => (int)((y - m_worldBounds.Low.Y) * m_iCellSizeY);

    /// <summary>Keeps places near the camera awake and wakes those that come into view.</summary>
    public void UpdateSpawnerActivating(bool backgroundSpawners)
    {
        if (GameLogic.gameCamera is not { } camera) return;
        var near = backgroundSpawners ? camera.KeepAliveBackgroundBounds : camera.KeepAliveWorldBounds;
        var screen = backgroundSpawners ? camera.ScreenBackgroundBounds : camera.ScreenWorldBounds;
        var grid = backgroundSpawners ? m_backgroundGrid : m_grid;
        // Small places may reach over the border of their cell.
        var (x0, x1, y0, y1) = (Column(near.x0) - 1, Column(near.x1) + 1, Row(near.y0) - 1, Row(near.y1) + 1);
        if (x0 >= m_gridSizeX || y0 >= m_gridSizeY || x1 < 0 || y1 < 0) return;
        (x0, x1) = (Math.Max(x0, 0), Math.Min(x1, m_gridSizeX - 1));
        (y0, y1) = (Math.Max(y0, 0), Math.Min(y1, m_gridSizeY - 1));
        m_checkFrameID++;
        var session = GameLogic.LiveEventSession;
        for (var y = y0; y <= y1; y++)
            for (var x = x0; x <= x1; x++)
            {
                if (grid[x, y] is not { } cell) continue;
                foreach (var place in cell) if (place.Alive()) Visit(place, near, screen, session);
            }
    }

    private void Visit(Spawner place, FastBounds2D near, FastBounds2D screen, LiveEventSession? session)
    {
        if (place.checkID == m_checkFrameID) return;
        place.checkID = m_checkFrameID;
        if (place.state == Spawner.State.dead) return;
        if (!place.CanSpawn() || !IsInWindow(place, session))
        {
            place.WaitUntilOffScreen = true;
            return;
        }
        if (!place.bounds.Intersects(near)) return;
        place.KeepAliveTick();
        if (place.On) return;
        if (!place.bounds.Intersects(screen)) place.WaitUntilOffScreen = false;
        else if (!place.WaitUntilOffScreen && place.state is Spawner.State.waiting or Spawner.State.sleeping) place.OnActivated();
    }

    private static bool IsInWindow(Spawner place, LiveEventSession? session) => session == null || !session.Active
        || session.ActiveTime >= place.m_minLiveEventSessionActiveTime && session.ActiveTime <= place.m_maxLiveEventSessionActiveTime;
}
