/*
 * Compares drawn pictures with the positions of moving things, to prove that a picture drawn
 * between two frames shows them between their two places. Each case paints one thing in the ink
 * colour, moves it by a frame and calls AssertSeen, which draws at a fraction from 0 to 1 and
 * looks for the middle of the inked pixels. Steady motion must be blended, a leap must not, and a
 * list under the pointer must keep up with it. The constructor starts the run, sets the shark
 * swimming and opens the window that Dispose closes.
 */
using System.Linq;

namespace SharkTide.GameTests;

/// <summary>Where pictures between two frames show what moves on a canvas. Needs a screen, if only a virtual one.</summary>
public sealed class FloatingTests : HudGame, IDisposable
{
    /// <summary>Nothing else has this colour.</summary>
    private static readonly Colour ink = new(1, 0, 1);

    public FloatingTests()
    {
        // On Linux an unset or empty DISPLAY skips the test before a window is asked for.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "") Assert.Skip("There is no screen");
        (Messages.m_defaultColor, Messages.m_startPointsColor) = (ink, ink);
        Steer(1, 0);
        Frames(30);
        Window.Open("test", 640, 360);
    }

    public void Dispose() => Window.Close();

    private Thing Points()
    {
        Messages.ShowPoints(1, default, Shark.position + new Vector3(3, 3, 0));
        // Single makes the test fail if more than one text shows one point, so the measured text
        // is certainly the new one.
        return Messages.Thing.GetAllBelow<TextPreset>().Single(static text => text.Points == 1).Thing;
    }

    private Thing NameOfInvader()
    {
        Messages.ShowInvaderName(new Thing("invader", null, Shark.position + new Vector3(3, 3, 0)), "Ada", new Thing("lair").Add<SharkInvaderSpawner>());
        return Messages.m_presetInvaderName!.Thing;
    }

    private static Thing MarkOnMap()
    {
        Scenes.Add("Map");
        Frames(10);
        var mark = Templates.Make("prefabs/MapSharkInvader", under: World.Find("PF_SharkInvaderSpawners"))!;
        // The pin lies under the map camera, at depth 0, so it starts in view.
        mark.Get<MapPin>()!.m_point = MapCameraController.m_instance!.Thing.Position.WithZ(0);
        var name = mark.Get<UIHudMapSharkInvaderObject>()!.m_name;
        (name.Text, name.Colour) = ("Ada", ink);
        // The key stays down on purpose: the shark keeps swimming and the mark keeps moving while
        // it is measured.
        Input.Set(Key.D, true);
        return name.Thing;
    }

    [Theory]
    [InlineData(nameof(Points))]
    [InlineData(nameof(NameOfInvader))]
    [InlineData(nameof(MarkOnMap))]
    public void What_floats_over_the_sea_moves_with_it(string what)
    {
        AssertOnItsWay(what switch { nameof(Points) => Points(), nameof(NameOfInvader) => NameOfInvader(), _ => MarkOnMap() });
    }

    /// <summary>
    /// For a thing going from 100 to 140 in one frame, the picture at 0 must show it at 100, at 0.5
    /// at 120 and at 1 at 140. The step must exceed 20, otherwise the three places would lie too
    /// near each other for the tolerance of 9.
    /// </summary>
    private static void AssertOnItsWay(Thing thing)
    {
        Frames(3);
        var before = thing.Position;
        Frames(1);
        Assert.True(Vector3.Distance(before, thing.Position) > 20, $"{before} {thing.Position}");
        AssertSeen(before, 0);
        AssertSeen((before + thing.Position) / 2, 0.5f);
        AssertSeen(thing.Position, 1);
    }

    /// <summary>The last of a handful, which follows the others.</summary>
    [Fact]
    public void Coins_are_seen_on_their_way_to_the_purse()
    {
        var purse = CurrencyManager.Instance!;
        purse.PlayCurrencies(new Vector3(300, 300, 0), 1, CurrencyManager.ECurrencyType.Gems, null);
        var gem = purse.Thing.GetBelow<CurrencyParticle>()!;
        // The gems start at 300, so beyond 500 the handful is well on its way and moving fast
        // enough to measure.
        Until(() => gem.Thing.Position.X > 500);
        gem.m_currencyIcon!.Sprite = null;
        var last = gem.Thing.FindBelow("Other")!;
        last.Get<Image>()!.Colour = ink;
        AssertOnItsWay(last);
    }

    /// <summary>A line of a long list on which the pointer lies.</summary>
    private static Thing Line()
    {
        var line = Templates.Make("UIPrefabs/Nested/Nested_more_settings_credits", under: Interface.Popups)!.FindBelow("Version")!;
        // The pointer rests in the middle of the screen, over the list, so that wheel and pull
        // reach it.
        Input.SetPointer(Interface.Size / 2);
        Frames(3);
        (line.Get<Label>()!.Text, line.Get<Label>()!.Colour) = ("MMMM", ink);
        return line;
    }

    [Fact]
    public void A_list_is_seen_on_its_way()
    {
        var line = Line();
        Input.TurnWheel(-3);
        AssertOnItsWay(line);
    }

    [Fact]
    public void A_list_stays_under_the_pointer_that_pulls_it_and_glides_on_from_there()
    {
        var line = Line();
        Input.Set(Key.MouseLeft, true);
        Frames(1);
        Pull();
        Frames(1);
        Pull();
        Frames(1);
        AssertSeen(line.Position, 0);
        // The pointer moves once more but no frame follows. The picture at 0.5 must show the whole
        // pull of 40 at once, not half of it, because the list sticks to the pointer.
        var pulled = line.Position + Pull();
        AssertSeen(pulled, 0.5f);
        Input.Set(Key.MouseLeft, false);
        Frames(1);
        // After the release the list has to glide on by more than 20 in one frame, and the picture
        // at 0 must still begin where the hand let go.
        Assert.True(line.Position.Y > pulled.Y + 20, $"{pulled} {line.Position}");
        AssertSeen(pulled, 0);

        static Vector3 Pull()
        {
            var way = new Vector2(0, 40);
            Input.SetPointer(Input.Pointer + way);
            return way.XY0();
        }
    }

    [Fact]
    public void What_leaps_is_not_seen_on_its_way()
    {
        var text = Points();
        Frames(3);
        // The next prey is eaten elsewhere.
        Leaps(() => Messages.ShowPoints(1, default, Shark.position + new Vector3(-4, 3, 0)));
        // The second leap comes from a title laid right over the text, which has to make way for
        // it.
        Leaps(() =>
        {
            var title = Ui.Label(Messages.Thing, "MMM", 200);
            title.Thing.Position = text.Position;
            Messages.KeepClearOfLetters(title);
            // It has faded by then.
            text.Get<Group>()!.Opacity = 0;
        });

        void Leaps(Action act)
        {
            var before = text.Position;
            act();
            Frames(1);
            Assert.True(Vector3.Distance(before, text.Position) > 100, $"{before} {text.Position}");
            // Even at fraction 0 the new place is expected, since blending would show the text
            // flying across the screen.
            AssertSeen(text.Position, 0);
        }
    }

    private static void AssertSeen(Vector3 place, float between)
    {
        var file = System.IO.Path.GetTempFileName();
        // The shot is asked for before drawing, and the file is read after it.
        Window.Shot(file);
        Window.Draw(between);
        using var shot = SkiaSharp.SKBitmap.Decode(file);
        System.IO.File.Delete(file);
        // The index runs row by row: in a picture 640 wide, 1290 is column 10 of row 2. The colour
        // limits leave room for softened edges of the ink.
        var inked = Enumerable.Range(0, shot.Width * shot.Height).Select(i => new Vector2(i % shot.Width, i / shot.Width))
            .Where(at => shot.GetPixel((int)at.X, (int)at.Y) is { Red: > 180, Green: < 70, Blue: > 180 }).ToArray();
        // Averages the inked pixels and scales them from picture to canvas width. Without a single
        // inked pixel the division gives NaN, whose distance is never below 9, so an invisible
        // thing fails the test.
        var middle = inked.Aggregate(Vector2.Zero, static (sum, at) => sum + at) / inked.Length * Interface.Size.X / shot.Width;
        // Rows of the picture count downwards while canvas heights count upwards, so the height is
        // turned over.
        middle.Y = Interface.Size.Y - middle.Y;
        Assert.True(Vector2.Distance(place.XY(), middle) < 9, $"{place} {middle}");
    }
}
