/*
 * Checks where rectangles, columns, rows, grids and labels end up on a canvas of 1920 by 1080
 * whose centre is (960, 540). The constructor makes a fresh canvas for each test; the tests hang
 * areas on it, change sizes, parents or children, and read positions back. No test steps a frame,
 * so layout has to be up to date whenever it is read. Expected values are worked out by hand from
 * anchors, pivots, padding and spacing, with y pointing up.
 */
namespace SharkTide.EngineTests;

public sealed class InterfaceLayoutTests : FreshGame
{
    private readonly Thing canvas;

    public InterfaceLayoutTests() => canvas = Ui.Canvas("Canvas");

    /// <summary>
    /// Positions pass through float sums, so a hundredth of a unit is allowed.
    /// </summary>
    private static void Near(Vector2 wanted, Vector2 got) => Assert.True(Vector2.Distance(wanted, got) < 0.01f, $"wanted {wanted}, got {got}");

    [Fact]
    public void A_rectangle_hangs_on_its_anchors_and_follows_them_at_once()
    {
        Near(new(960, 540), canvas.Position.XY());
        var panel = Ui.Area(canvas, "panel", new(100, 50), new(400, 200));
        // The panel's centre is (1060, 590), and half of 400 by 200 off that gives (860, 490):
        // corner 0 is bottom left.
        Near(new(860, 490), panel.Corner(0));
        // Pin sets anchor and pivot alike: the panel's top right is (1260, 690), and the child's
        // own top right lies 10 and 5 inside it.
        var corner = Ui.Area(panel.Thing, "corner", default, new(50, 40)).Pin(Side.TopRight, -10, -5);
        Near(new(1250, 685), corner.Corner(2));
        panel.Size = new(600, 300);
        panel.Offset = Vector2.Zero;
        // Half the width grows by 100 while the offset loses 100, and likewise 50 in height, so
        // the panel's top right stays at (1260, 690).
        Near(new(1250, 685), corner.Corner(2));
        Near(new(1250, 685), corner.Thing.Position.XY());
        panel.Pivot = Side.BottomLeft;
        // With its bottom left now at (960, 540), the panel reaches to (1560, 840), and the pinned
        // corner follows.
        Near(new(1550, 835), corner.Corner(2));
        var full = Ui.Full(panel.Thing, "full").Stretch(10, 20, 30, 40);
        // The margins are left, bottom, right and top: 600 - 10 - 30 is 560, and 300 - 20 - 40 is
        // 240.
        Assert.Equal(new Vector2(560, 240), full.Size);
        Near(new(970, 560), full.Corner(0));
        full.LowOffset = Vector2.Zero;
        Near(new(960, 540), full.Corner(0));
        // Moving the low corner leaves the high one in place, so the size grows by the 10 and 20
        // given up.
        Assert.Equal(new Vector2(570, 260), full.Size);
        full.HighOffset = new(-100, -100);
        Near(new(1460, 740), full.Corner(2));
        Near(new(960, 540), full.Corner(0));
    }

    [Fact]
    public void Writing_the_pose_moves_the_rectangle_and_keeps_its_anchors()
    {
        var panel = Ui.Area(canvas, "panel", default, new(400, 200));
        var child = Ui.Area(panel.Thing, "child", new(0, 10), new(20, 20)).Pin(Side.Top, 0, -10);
        child.Thing.Position = new Vector3(1000, 600, 0);
        // The panel's top centre is (960, 640), so a pose of (1000, 600) is stored as an offset of
        // (40, -40).
        Near(new(40, -40), child.Offset);
        panel.Height = 300;
        // The taller panel has its top at 690, and the kept offset of -40 gives 650.
        Near(new(1000, 650), child.Thing.Position.XY());
        child.Thing.SetParent(canvas, keepWorldPose: true);
        Near(new(1000, 650), child.Thing.Position.XY());
        child.Thing.SetParent(panel.Thing, keepWorldPose: false);
        // Under the canvas the offset became 650 - 1080 = -430. Without the world pose that offset
        // is kept and measured from the panel's top: 690 - 430 is 260.
        Near(new(1000, 650 - 390), child.Thing.Position.XY());
    }

    [Fact]
    public void Turned_and_enlarged_rectangles_know_their_points()
    {
        var panel = Ui.Area(canvas, "panel", default, new(200, 100));
        panel.Thing.LocalAngles = new Vector3(0, 0, 90);
        panel.Thing.LocalScale = new Vector3(2);
        // Bottom left is (-100, -50) from the centre; doubled and turned by 90 degrees it is (100,
        // -200).
        Near(new(1060, 340), panel.Corner(0));
        Assert.True(panel.Contains(new(1055, 730)));
        // This point would lie inside if the panel were enlarged but not turned.
        Assert.False(panel.Contains(new(1130, 540)));
        Near(new(50, 25), panel.FromCanvas(panel.ToCanvas(new(50, 25))));
    }

    [Fact]
    public void A_column_closes_up_around_hidden_children_and_its_panel_fits_it()
    {
        var column = Ui.Area(canvas, "column", default, new(300, 0)).Thing;
        column.Add<Column>().Padding(10).Spacing = new(5);
        column.Add<Fit>();
        var parts = new[] { 30f, 40, 50 };
        var children = Array.ConvertAll(parts, height => Ui.Area(column, "part", default, new(100, height)));
        var area = column.Get<Area>()!;
        // Heights of 120, two gaps of 5 and padding of 10 at both ends make 150.
        Assert.Equal(150, area.Height);
        Near(new(960, 540 + 75 - 10 - 15), children[0].Thing.Position.XY());
        children[1].Thing.On = false;
        // A hidden child gives up its height and one gap: 30 + 50 + 5 + 20.
        Assert.Equal(105, area.Height);
        Near(new(960, 540 + 52.5f - 10 - 30 - 5 - 25), children[2].Thing.Position.XY());
        children[2].Thing.SiblingIndex = 0;
        Assert.True(children[2].Thing.Position.Y > children[0].Thing.Position.Y);
        children[0].Thing.RemoveNow();
        Assert.Equal(70, area.Height);
    }

    [Fact]
    public void A_row_shares_out_what_is_left_and_a_grid_breaks_its_lines()
    {
        var row = Ui.Area(canvas, "row", default, new(400, 100)).Thing;
        var line = row.Add<Row>();
        (line.FillAlong, line.FillAcross) = (true, true);
        var a = Ui.Area(row, "a", default, new(100, 10));
        var b = Ui.Area(row, "b", default, new(100, 10));
        a.Thing.Add<Cell>().Share = new(1, 0);
        b.Thing.Add<Cell>().Share = new(3, 0);
        // The children's own widths leave 200 of 400, shared 1 to 3 as 50 and 150; filling across
        // gives both the row's height.
        Assert.Equal((new Vector2(150, 100), new Vector2(250, 100)), (a.Size, b.Size));
        // Whoever comes and goes meanwhile leaves no trace.
        b.Thing.On = false;
        Assert.Equal(400, a.Size.X);
        b.Thing.On = true;
        // Shares start from the children's own width of 100 again, not from the 400 that a was
        // stretched to.
        Assert.Equal((new Vector2(150, 100), new Vector2(250, 100)), (a.Size, b.Size));

        var grid = Ui.Area(canvas, "grid", default, new(320, 300)).Thing;
        var cells = grid.Add<Grid>();
        (cells.CellSize, cells.Spacing, cells.Align) = (new(100, 50), new(10, 10), Side.TopLeft);
        for (var i = 0; i < 4; i++) Ui.Area(grid, "cell");
        // Three cells and two gaps fill 320 exactly, so the fourth starts a second line, 60 below
        // the top edge at 690.
        Near(new(800 + 50, 690 - 60 - 25), grid.Children[3].Position.XY());
    }

    [Fact]
    public void A_label_grows_with_its_text_and_moves_what_follows()
    {
        var column = Ui.Area(canvas, "column", default, new(400, 600)).Thing;
        column.Add<Column>().Align = Side.Top;
        var label = Ui.Label(column, "短", 40, size: new(400, 10));
        label.Wraps = true;
        label.Thing.Add<Fit>();
        var below = Ui.Area(column, "below", default, new(400, 100));
        var before = below.Thing.Position.Y;
        label.Text = "这是一条很长的文字，需要好几行才能写完它。";
        // Wrapped at 400 wide, the text needs two more lines of size 40, so what follows drops by
        // more than 80.
        Assert.True(below.Thing.Position.Y < before - 80, "three lines push it down");
    }
}
