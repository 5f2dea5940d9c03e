using System.Linq;

namespace SharkTide.GameTests;

/// <summary>Where pictures between two frames show what a canvas places over the sea. Needs a screen, if only a virtual one.</summary>
public sealed class FloatingTests : HudGame, IDisposable
{
    /// <summary>Nothing else has this colour.</summary>
    private static readonly Colour ink = new(1, 0, 1);

    public FloatingTests()
    {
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
        mark.Get<MapPin>()!.m_point = MapCameraController.m_instance!.Thing.Position.WithZ(0);
        var name = mark.Get<UIHudMapSharkInvaderObject>()!.m_name;
        (name.Text, name.Colour) = ("Ada", ink);
        Input.Set(Key.D, true);
        return name.Thing;
    }

    [Theory]
    [InlineData(nameof(Points))]
    [InlineData(nameof(NameOfInvader))]
    [InlineData(nameof(MarkOnMap))]
    public void What_floats_over_the_sea_moves_with_it(string what)
    {
        var text = what switch { nameof(Points) => Points(), nameof(NameOfInvader) => NameOfInvader(), _ => MarkOnMap() };
        Frames(3);
        var before = text.Position;
        Frames(1);
        Assert.True(Vector3.Distance(before, text.Position) > 20, $"{before} {text.Position}");
        AssertSeen(before, 0);
        AssertSeen((before + text.Position) / 2, 0.5f);
        AssertSeen(text.Position, 1);
    }

    [Fact]
    public void What_leaps_is_not_seen_on_its_way()
    {
        var text = Points();
        Frames(3);
        // The next prey is eaten elsewhere.
        Leaps(() => Messages.ShowPoints(1, default, Shark.position + new Vector3(-4, 3, 0)));
        Leaps(() =>
        {
            var title = Ui.Label(Messages.Thing, "MMM", 200);
            title.Thing.Position = text.Position;
            Messages.KeepClearOfLetters(title);
        });

        void Leaps(Action act)
        {
            var before = text.Position;
            act();
            Frames(1);
            Assert.True(Vector3.Distance(before, text.Position) > 100, $"{before} {text.Position}");
            AssertSeen(text.Position, 0);
        }
    }

    private static void AssertSeen(Vector3 place, float between)
    {
        var file = System.IO.Path.GetTempFileName();
        Window.Shot(file);
        Window.Draw(between);
        using var shot = SkiaSharp.SKBitmap.Decode(file);
        System.IO.File.Delete(file);
        var inked = Enumerable.Range(0, shot.Width * shot.Height).Select(i => new Vector2(i % shot.Width, i / shot.Width))
            .Where(at => shot.GetPixel((int)at.X, (int)at.Y) is { Red: > 180, Green: < 70, Blue: > 180 }).ToArray();
        var middle = inked.Aggregate(Vector2.Zero, static (sum, at) => sum + at) / inked.Length * Interface.Size.X / shot.Width;
        middle.Y = Interface.Size.Y - middle.Y;
        Assert.True(Vector2.Distance(place.XY(), middle) < 9, $"{place} {middle}");
    }
}
