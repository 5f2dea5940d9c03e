/*
 * Lays children out in cells of equal size, each row from the left and the rows from the top.
 * Measuring and placing both take the cells in a row from Across and the length they need from
 * Extent, so the wished height agrees with what Place fills.
 */
namespace SharkTide.Engine;

/// <summary>Children in cells of one size, row by row from the upper left.</summary>
public sealed class Grid : Arrangement
{
    [Stored] private Vector2 cellSize = new(100, 100);
    [Stored] private int columns;

    public Vector2 CellSize { get => cellSize; set { cellSize = value; Changed(); } }

    /// <summary>Cells in a row; 0 takes as many as fit.</summary>
    public int Columns { get => columns; set { columns = value; Changed(); } }

    public override float WishWidth => Extent(columns > 0 ? Math.Min(columns, Children().Count) : Children().Count, 0);

    public override float WishHeight(float width)
    {
        var across = Across(width - Edges.X);
        return Extent((Children().Count + across - 1) / across, 1);
    }

    protected override void Place(List<Area> children, Rect inside)
    {
        var across = Across(inside.Width);
        // Rounds up: 7 children, 3 across, give (7 + 2) / 3 = 3 rows.
        var rows = (children.Count + across - 1) / across;
        var used = new Vector2(Extent(Math.Min(across, children.Count), 0), Extent(rows, 1)) - Edges;
        var start = inside.Low + (inside.Size - used) * Align;
        for (var i = 0; i < children.Count; i++)
        {
            var (row, column) = (i / across, i % across);
            // Y points up, so row 0 gets the highest place: two rows of 100 with spacing 10 use
            // 210 and begin 110 and 0 above the start.
            Put(children[i], start.X + column * (cellSize.X + Spacing.X),
                start.Y + used.Y - cellSize.Y - row * (cellSize.Y + Spacing.Y), cellSize);
        }
    }

    /// <summary>
    /// Three cells of 100 with spacing 10 need 320, and (320 + 10.01) / 110 gives 3; the 0.01 keeps
    /// a rounding error from losing the third. An unbounded width would overflow the int, so it
    /// takes all children in one row. Never below 1, as callers divide by it.
    /// </summary>
    private int Across(float width) => columns > 0 ? columns
        : width >= float.MaxValue / 2 ? Math.Max(1, Children().Count)
        : Math.Max(1, (int)((width + Spacing.X + 0.01f) / MathF.Max(1, cellSize.X + Spacing.X)));

    private float Extent(int cells, int axis) => Edges[axis] + cells * cellSize[axis] + Math.Max(0, cells - 1) * Spacing[axis];
}
