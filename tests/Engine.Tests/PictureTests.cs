/*
 * Draws small scenes in a real window and judges them by pixels read back, by the counters of
 * Stage and by Fineness.Part. The constructor opens a window of 640 by 360 with one camera at z =
 * -15; a test then places meshes with Show, steps the game with Frames, and gets its picture
 * through Window.Draw, Window.Copy or Seen. Tests of Fineness call Enlarge first, and most of them
 * feed it invented times through Pass instead of waiting. Window and Stage are shared by the whole
 * process, so Dispose has to put them back.
 */
namespace SharkTide.EngineTests;

/// <summary>What really arrives on the screen. Needs one, if only a virtual one.</summary>
public sealed class PictureTests : FreshGame, IDisposable
{
    private readonly Camera camera;

    public PictureTests()
    {
        // The pattern "null or empty" belongs to the variable alone, so only Linux without a
        // display skips. The skip throws before a window is opened.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "") Assert.Skip("There is no screen");
        Window.Open("test", 640, 360);
        camera = new Thing("eye", null, new Vector3(0, 0, -15)).Add<Camera>();
        camera.Clearing = Clearing.Colour;
    }

    public void Dispose()
    {
        // Smoothing is static and would otherwise reach into the next test.
        Stage.Smoothing = null;
        Window.Close();
    }

    [Fact]
    public void Every_shader_draws_with_every_keyword()
    {
        var ball = Ball(Colour.White);
        string[] keywords = ["", "TINT_ON", "TEXTURED", "BLEND_TEXTURES", "FRESNEL_ON", "CLOAKING", "CUT_OUT", "CLIPPED",
            "SWALLOWED", "COLOUR_MASK", "ON_TOP"];
        // Five of the shaders left out here, from twirl to copy, run as image passes further down.
        // The loop only places things; nothing is drawn until all of them stand there.
        foreach (var shader in Shaders.Names.Except(["sea", "sky", "waterline", "copy", "twirl", "distortion", "grade",
            "blur"]))
            foreach (var keyword in keywords)
                for (var far = 0; far < 2; far++)
                {
                    // The second round stands at z = 200, which is 215 from the camera instead of
                    // 15, so that drawing far away is tried with each keyword too.
                    Show(ball, new Material(shader).Keyword(keyword == "" ? "NONE" : keyword), new Vector3(0, 0, far * 200));
                }
        camera.Clearing = Clearing.Sky;
        foreach (var pass in new[] { "twirl", "distortion", "grade", "blur", "copy" }) camera.Thing.Add<ImagePass>().Material = new Material(pass);
        Frames(1);
        Window.Draw(1);
        // A shader that fails shows itself as an error in the log. The count of calls below guards
        // against passing because hardly anything was drawn.
        Assert.Equal(0, Log.ErrorCount);
        Assert.True(Stage.CallCount > 60);
    }

    [Fact]
    public void Changed_meshes_and_forgotten_surfaces_do_not_pile_up_on_the_card()
    {
        const int rounds = 20;
        var ball = Ball(Colour.White);
        Show(ball, Plain(), Vector3.Zero);
        // Pictures are drawn until Stage is warm, so that objects made while it warms up do not
        // count as left behind.
        Frames(1);
        while (!Stage.IsWarm) Window.Draw(1);
        var usual = AfterCollection();
        // Each round changes the mesh and draws it again. If the old copy stayed on the card, 20
        // rounds would add at least 20 objects, far over the 3 allowed.
        for (var i = 0; i < rounds; i++) { ball.Changed(); Window.Draw(1); }
        Assert.InRange(Stage.OnCard.Objects - usual, 0, 3);

        for (var i = 0; i < rounds; i++) DrawOnNewSurface();
        Assert.InRange(AfterCollection() - usual, 0, 3);

        // A function of its own, so that no local variable of the test still holds the surface
        // when garbage is collected. The camera must let go of it for the same reason.
        void DrawOnNewSurface()
        {
            camera.Target = Picture.Surface(32, 32);
            camera.DrawNow();
            camera.Target = null;
        }

        static int AfterCollection()
        {
            // The first collection lets finalizers run, the second takes what had only been kept
            // alive for them. Counting without this would depend on when the collector happens to
            // come.
            for (var i = 0; i < 2; i++) { GC.Collect(); GC.WaitForPendingFinalizers(); }
            Window.Draw(1);
            return Stage.OnCard.Objects;
        }
    }

    /// <summary>The spare surfaces of sky and image passes follow the size of the picture, as they do that of a window.</summary>
    [Fact]
    public void Another_size_takes_no_more_room_on_the_card()
    {
        camera.Clearing = Clearing.Sky;
        foreach (var pass in (string[])["copy", "grade"]) camera.Thing.Add<ImagePass>().Material = new Material(pass);
        Picture[] papers = [Picture.Surface(640, 360), Picture.Surface(800, 450)];
        // Both sizes are drawn once before counting, so the usual number already holds what each
        // of them needs.
        Draw(2);
        var usual = Stage.OnCard.Objects;
        const int changes = 20;
        Draw(changes);
        // Each would leave several objects there. The picture itself may bring a few.
        Assert.InRange(Stage.OnCard.Objects, 0, usual + changes);

        void Draw(int times)
        {
            for (var i = 0; i < times; i++)
            {
                // Taking the two papers in turn makes every single drawing a change of size.
                camera.Target = papers[i % 2];
                camera.DrawNow();
            }
            camera.Target = null;
            Window.Draw(1);
        }
    }

    [Fact]
    public void Painted_pieces_that_were_not_shown_for_long_make_room_and_come_back()
    {
        var paintings = 0;
        // At four bytes a pixel a sheet takes 1900 * 1060 * 4 = 8,056,000 bytes. Four fit into the
        // 40,000,000 allowed below and five do not, so most of the 80 others must have gone.
        Sprite Sheet(SkiaSharp.SKColor colour) => new("sheet", 1900, 1060, (canvas, _) => { paintings++; canvas.Clear(colour); });
        var (canvas, first) = (Ui.Canvas("Menu", 0), Sheet(SkiaSharp.SKColors.Red));
        var image = Ui.Image(canvas, first, default, first.Size);
        Ui.Image(canvas, Sheet(SkiaSharp.SKColors.Blue), default, new Vector2(100));
        const int others = 80;
        for (var i = 0; i <= others; i++)
        {
            Frames(1);
            Window.Draw(1);
            // The new sprite is seen only in the next round. The last round, i = 80, puts the
            // first sheet back, and the copy below shows it.
            image.Sprite = i < others ? Sheet(SkiaSharp.SKColors.Lime) : first;
        }
        var picture = Window.Copy(0, 0, 1920, 1080);
        Assert.Equal(("red", "blue"), (NameAt(picture, 0.2f, 0.5f), NameAt(picture, 0.5f, 0.5f)));
        // Red, blue and 80 limes make 82 paintings, and red painted again makes 83. Blue was on
        // show all the time and must not be painted twice.
        Assert.Equal(others + 3, paintings);
        Assert.InRange(Stage.OnCard.CanvasBytes, 0, 40_000_000);
    }

    [Fact]
    public void The_sea_is_also_there_behind_an_image_pass()
    {
        camera.Clearing = Clearing.Sky;
        camera.Thing.Position = new Vector3(0, -5, -15);
        Frames(1);
        var plain = Window.Copy(0, 0, 1920, 1080).Pixels().ToArray();
        camera.Thing.Add<ImagePass>().Material = new Material("copy");
        Frames(1);
        var passed = Window.Copy(0, 0, 1920, 1080).Pixels();
        // Dividing by 4 and multiplying again keeps the step a multiple of four bytes, so each of
        // the roughly forty samples is the red value of a pixel.
        for (var i = 0; i < plain.Length; i += plain.Length / 40 / 4 * 4) Assert.InRange(passed[i] - plain[i], -6, 6);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(3, true)]
    [InlineData(-3, true)]
    [InlineData(6, true)]
    public void Only_what_a_window_covers_wholly_is_left_out_of_the_picture(float x, bool isDrawn)
    {
        camera.Clearing = Clearing.Sky;
        // The interface is 1920 units wide, so the window ends at 0.5 + 500 / 1920 = 0.76 of the
        // width. Row finds x = 4 at 0.78, which puts that edge at about x = 3.7. A ball of radius
        // 1 at 3 therefore sticks out, at 0 it is hidden and at 6 it is free.
        Ui.Frame(Ui.Canvas("canvas"), "", default, new Vector2(1000, 600));
        var ball = Show(Ball(Colour.White), Plain(), new Vector3(x, 0, 0));
        Frames(1);
        Window.Draw(1);
        // The second picture differs only by the missing ball. An equal count means that the ball
        // had not been drawn in the first one either.
        var whole = Stage.TriangleCount;
        ball.On = false;
        Window.Draw(1);
        Assert.Equal(isDrawn, whole > Stage.TriangleCount);
    }

    /// <summary>Sun and islands end at the level of the eye: if the sea seemed to begin lower, they would float in a band of sky.</summary>
    [Theory]
    [InlineData(3), InlineData(10), InlineData(40), InlineData(90)]
    public void The_sea_begins_at_the_horizon(float height)
    {
        camera.Clearing = Clearing.Sky;
        (Stage.Globals.SkyLow, Stage.Globals.FogColour, Stage.Globals.Clouds) = (Colour.Hex("FF9A5C"), Colour.Hex("6C8CB4"), 0);
        // Looking level puts the horizon at half the height of the picture, however high the
        // camera is.
        camera.Thing.Teleport(new Vector3(0, height, -30), Quaternion.Identity);
        Frames(1);
        var picture = Window.Copy(0, 0, 1920, 1080);
        // Rows count from the top, so 0.49 is sky just above the horizon and 0.51 is sea just
        // below it. The next check compares two rows of sky, so the step must lie at the horizon
        // and not higher.
        Assert.InRange(Red(0.49f) - Red(0.51f), 25, 255);
        Assert.InRange(Red(0.47f) - Red(0.49f), -8, 8);

        // No island lies there.
        int Red(float y) => picture.Pixels()[((int)(y * picture.Height) * picture.Width + picture.Width / 20) * 4];
    }

    /// <summary>Rows of the sea leave out what they do not show; a camera that leans by a hair gets all of it everywhere.</summary>
    [Theory]
    [InlineData(-5, -12f)]
    [InlineData(-25, -40f)]
    [InlineData(-90, -130f)]
    [InlineData(-90, null)]
    public void The_sea_looks_as_if_painted_in_one_piece(float height, float? hills)
    {
        camera.Clearing = Clearing.Sky;
        Stage.Globals.HillsAt = hills;
        Stage.Globals.Time = 5;
        // A lean of 0.005 degrees shifts a point 320 pixels from the middle by only 0.03 pixels.
        // What differs between the two pictures thus comes from leaving out rows, not from the
        // turn.
        var (inBands, whole) = (Seen(0), Seen(0.005f));
        var differ = 0;
        for (var i = 0; i < whole.Length; i++) if (Math.Abs(whole[i] - inBands[i]) > 2) differ++;
        // One byte in 2000 may be off by more than 2.
        Assert.InRange(differ, 0, whole.Length / 2000);

        byte[] Seen(float lean)
        {
            camera.Thing.Teleport(new Vector3(0, height, -30), Quaternion.CreateFromAxisAngle(Vector3.UnitZ, lean * Maths.ToRadians));
            Frames(1);
            return Window.Copy(0, 0, 1920, 1080).Pixels().ToArray();
        }
    }

    [Theory]
    [InlineData(-5)]
    [InlineData(-90)]
    [InlineData(8)]
    public void Sea_and_sky_do_not_jump_when_their_seconds_begin_anew(float height)
    {
        camera.Clearing = Clearing.Sky;
        // The two times are a hundredth of a second apart, on either side of the moment when the
        // seconds start over. Waves and clouds can hardly move in that time, so a larger
        // difference is a jump.
        var (before, after) = (Seen(70_999.99), Seen(71_000));
        var differ = 0;
        for (var i = 0; i < after.Length; i++) if (Math.Abs(after[i] - before[i]) > 3) differ++;
        Assert.InRange(differ, 0, after.Length / 1000);

        byte[] Seen(double time)
        {
            Stage.Globals.Time = time;
            camera.Thing.Teleport(new Vector3(0, height, -30), Quaternion.Identity);
            Frames(1);
            return Window.Copy(0, 0, 1920, 1080).Pixels().ToArray();
        }
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(0, true)]
    [InlineData(4, false)]
    [InlineData(4, true)]
    [InlineData(64, false)] // No driver has so many samples.
    [InlineData(64, true)]
    public void Pictures_stand_upright_and_near_things_hide_far_ones(int smoothing, bool withPasses)
    {
        Stage.Smoothing = smoothing;
        // The red ball is shown first and lies partly behind the green one. The point at a quarter
        // of the height lies in both, so red there would mean that depth was ignored.
        Show(Ball(Colour.Hex("FF0000")), Plain(), new Vector3(0, 2, 5));
        Show(Ball(Colour.Hex("00FF00")), Plain(), new Vector3(0, 2, 0));
        Show(Ball(Colour.Hex("0000FF")), Plain(), new Vector3(0, -2, 0));
        var other = new Thing("other eye", null, new Vector3(0, 0, -15)).Add<Camera>();
        other.Clearing = Clearing.Colour;
        other.Depth = -1;
        // This camera draws the same balls into a surface instead of the window. Both pictures go
        // through the same checks, since either could come out upside down by itself.
        other.Target = Picture.Surface(320, 180);
        if (withPasses)
        {
            foreach (var thing in new[] { camera.Thing, other.Thing }) thing.Add<ImagePass>().Material = new Material("copy");
            camera.Thing.Add<ImagePass>().Material = new Material("grade");
        }
        // Draws over the others and what lies on them, and must leave both where it shows nothing.
        var second = new Thing("second eye").Add<Camera>();
        (second.Clearing, second.LayerMask) = (Clearing.Nothing, 0);
        var behind = Ui.Canvas("behind");
        behind.Get<Canvas>()!.Camera = second;
        // The place 768 of 1920 right of the middle is 0.5 + 0.4 = 0.9 of the width, where red is
        // looked for below.
        Ui.Image(behind, new Sprite("sheet", 100, 100, static (paper, _) => paper.Clear(SkiaSharp.SKColors.Red)), new Vector2(768, 0), new Vector2(100));
        var third = new Thing("third eye", null, new Vector3(0, 100, -15)).Add<Camera>();
        // It stands 100 higher and sees none of the balls. Coming last, it may clear depth but has
        // to leave the colours beneath it.
        third.Clearing = Clearing.DepthOnly;
        third.Depth = 1;
        Frames(1);
        var copy = Window.Copy(0, 0, 1920, 1080);
        foreach (var picture in new[] { copy, other.Target })
        {
            Assert.Equal("green", NameAt(picture, 0.5f, 0.25f));
            Assert.Equal("blue", NameAt(picture, 0.5f, 0.75f));
            Assert.Equal("black", NameAt(picture, 0.1f, 0.5f));
        }
        Assert.Equal("red", NameAt(copy, 0.9f, 0.5f));
        // The piece has its middle at (960, 270) and must show the lower ball, so the rows given
        // to Copy count from the bottom, while those of the picture it returns count from the top.
        Assert.Equal("blue", NameAt(Window.Copy(860, 200, 200, 140), 0.5f, 0.5f));
    }

    /// <summary>Drawn from back to front: the sea, maybe a word behind a shark, that shark, and a window that hides a part of the sea.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Where_pictures_come_late_the_scene_is_coarser_but_lies_where_it_did_and_words_stay_sharp(bool isWordBehind)
    {
        Enlarge();
        camera.Clearing = Clearing.Sky;
        camera.Thing.Position = new Vector3(0, -3, -15);
        Show(Ball(Colour.Hex("00FF00")), Plain(), new Vector3(-4, -1, 0));
        var middle = new Thing("middle").Add<Camera>();
        (middle.Depth, middle.Clearing, middle.LayerMask) = (1, Clearing.Nothing, 0);
        var behind = Ui.Canvas("behind");
        behind.Get<Canvas>()!.Camera = middle;
        middle.Thing.On = isWordBehind;
        Ui.Label(behind, "鲨潮", 200, new Vector2(500, 300));
        var front = new Thing("front", null, new Vector3(0, 100, -15)).Add<Camera>();
        (front.Depth, front.Clearing) = (2, Clearing.DepthOnly);
        Show(Ball(Colour.Hex("FF0000")), Plain(), new Vector3(3, 102, 0));
        Ui.Label(Ui.Frame(Ui.Canvas("canvas"), "", new Vector2(0, -200), new Vector2(1000, 400)).Thing, "鲨潮", 100);
        Frames(1);
        // All three are taken while the scene is still fine. After the slow pictures the map and
        // the copy must be the same to the byte; only the view in perspective may change.
        var (fine, map, copy) = (Seen(), Map(), Copy());
        Pass(10, work: 0.1);
        var coarse = Seen();
        Assert.Equal(map, Map());
        Assert.Equal(copy, Copy());
        Assert.NotEqual(fine.Pixels, coarse.Pixels);
        // The front word lies 200 units below the middle, at 0.5 + 200 / 1080 = 0.685 of the
        // height. The row at 41 / 60 = 0.683 cuts through it, over the middle quarter of the
        // width.
        var word = Enumerable.Range(fine.Width * 3 / 8, fine.Width / 4).Select(x => fine.GetPixel(x, fine.Height * 41 / 60)).ToList();
        Assert.Equal(word, Enumerable.Range(fine.Width * 3 / 8, fine.Width / 4).Select(x => coarse.GetPixel(x, fine.Height * 41 / 60)));
        // More than five colours prove that the row really crosses letters. A plain background
        // would also be equal in both pictures.
        Assert.True(word.Distinct().Count() > 5);
        const int side = 40;
        // Single pixels differ, but the mean of each square of 40 by 40 may not. A scene drawn at
        // the wrong place or size would change the means along its edges.
        for (var y = 0; y + side <= fine.Height; y += side)
            for (var x = 0; x + side <= fine.Width; x += side) Assert.InRange(MeanOf(coarse, x, y) - MeanOf(fine, x, y), -9, 9);

        static byte[] Copy() => Window.Copy(0, 0, 1920, 1080).Pixels().ToArray();

        SkiaSharp.SKColor[] Map()
        {
            // Seen from a camera without perspective, the scene keeps its pixels. Perspective has
            // to come back afterwards, as the next call of Seen relies on it.
            camera.IsPerspective = false;
            var seen = Seen().Pixels;
            camera.IsPerspective = true;
            return seen;
        }

        static double MeanOf(SkiaSharp.SKBitmap picture, int left, int top)
        {
            var sum = 0;
            for (var i = 0; i < side * side; i++) sum += picture.GetPixel(left + i % side, top + i / side).Green;
            return sum / (double)(side * side);
        }
    }

    /// <summary>Milliseconds that whole pictures take in two places between which the shark swims to and fro for an hour.</summary>
    [Theory]
    [InlineData(12, 12, 0)]
    [InlineData(35, 35, 1)]
    [InlineData(90, 90, 1)]
    [InlineData(12, 90, 3)]
    public void The_scene_does_not_go_back_and_forth_between_two_sizes(double here, double there, int most)
    {
        Enlarge();
        var changes = 0;
        // At a thirtieth of a second each, 100,000 pictures last some 55 minutes, and the place
        // changes every 3000 pictures, which is every 100 seconds.
        for (var i = 0; i < 100_000; i++)
        {
            var before = Fineness.Part;
            Heed(i / 3000 % 2 == 0 ? here : there);
            if (Fineness.Part != before) changes++;
        }
        Assert.InRange(changes, 0, most);
        // Where a change is allowed, the scene must also end up coarser; otherwise never changing
        // at all would pass.
        Assert.Equal(most > 0, Fineness.Part < 1);
        // Another program has kept the computer busy all the time, and ends.
        for (var i = 0; i < 100_000; i++) Heed(12);
        Assert.Equal(1, Fineness.Part);

        // Three tenths of the work stay whatever the size, and the rest goes with the number of
        // pixels, the square of Part. At Part = 0.5 a picture of 90 ms takes 90 * (0.3 + 0.175) =
        // 42.75 ms. Without this feedback the test could not find a swing between two sizes.
        static void Heed(double milliseconds) => Pass(0, work: milliseconds / 1000 * (0.3 + 0.7 * Fineness.Part * Fineness.Part));
    }

    /// <summary>Another program is busy for some seconds, time and again.</summary>
    [Theory]
    [InlineData(1.4, 1, 0)]
    [InlineData(10, 1, 1)]
    [InlineData(10, 20, 10)]
    public void After_a_busy_moment_the_scene_soon_has_all_its_pixels_again(double seconds, int times, int minutes)
    {
        Enlarge();
        for (var i = 0; i < times; i++)
        {
            Pass(seconds / 2, work: 0.05);
            Pass(seconds / 2, work: 0.1);
            // A hitch of 1.4 seconds must change nothing, ten seconds must.
            Assert.Equal(minutes > 0, Fineness.Part < 1);
            // One busy time has to be forgotten after 63 seconds. With 20 of them in a row, 630
            // seconds are granted after each. For 0 minutes this still reports one quick picture.
            Pass(minutes * 63, work: 0.01);
            Assert.Equal(1, Fineness.Part);
        }
    }

    /// <summary>Its pictures have twice the time, and a computer that rests between them takes longer for each.</summary>
    [Fact]
    public void An_untouched_menu_has_fewer_pixels_only_while_they_are_needed()
    {
        Enlarge();
        Window.IsCalm = true;
        // A minute at 50 ms leaves a calm window as it is, while ten seconds at 100 ms do not.
        Pass(60, work: 0.05);
        Assert.Equal(1, Fineness.Part);
        Pass(10, work: 0.1);
        Assert.True(Fineness.Part < 1);
        Pass(63, work: 0.01);
        Assert.Equal(1, Fineness.Part);
    }

    /// <summary>
    /// Milliseconds that a picture takes, and after which it comes. A graphics card's driver may say 0, nothing or nonsense, and a card that saves power
    /// on a slow screen takes all the time that it has.
    /// </summary>
    [Theory]
    [InlineData(10.0, 17, "smooth", "rough")]
    [InlineData(33.0, 33.4, "smooth", "rough")]
    [InlineData(0.0, 100, "smooth", "rough")]
    [InlineData(null, 100, "smooth", "rough")]
    [InlineData(4290.0, 17, "smooth", "rough")]
    [InlineData(50.0, 50, "rough", "coarse")]
    [InlineData(100.0, 100, "coarse", "coarse")]
    public void A_weak_graphics_card_first_does_without_smooth_edges_and_then_without_some_pixels(double? work, double gap, string withCard, string without)
    {
        Enlarge();
        Show(Ball(Colour.Hex("00FF00")), Plain(), Vector3.Zero);
        var portrait = new Thing("other eye", null, new Vector3(0, 0, -15)).Add<Camera>();
        (portrait.Clearing, portrait.Depth, portrait.Target) = (Clearing.Colour, -1, Picture.Surface(320, 180));
        Frames(1);
        // Whether edges are smooth at first depends on the card that runs the test, so the
        // expected look is chosen by what is seen here.
        var usual = Look();
        // Reports 3.1 seconds of pictures: 183 of them at a gap of 17 ms, 31 at 100 ms. A missing
        // time stays null through the division and reaches Fineness as such.
        for (double passed = 0; passed < 3100; passed += gap) Fineness.Heed(gap / 1000, work / 1000);
        Assert.Equal(usual == "smooth" ? withCard : without, Look());
        // Only the player's own view may get worse. Surfaces and copies keep the edges they had.
        Assert.Equal(usual, EdgesOf(portrait.Target));
        Assert.Equal(usual, EdgesOf(Window.Copy(0, 0, 1920, 1080)));
        Pass(63, work: 0.005);
        Assert.Equal(usual, Look());

        // Green alone is enough to judge a green ball on a dark ground. Two values are ball and
        // ground with hard edges, up to five are the steps from none to four samples, and more
        // than five come from stretching a smaller picture.
        static string EdgesOf(Picture picture) => NameOfEdges(picture.Pixels().Where(static (_, i) => i % 4 == 1));

        static string Look() => NameOfEdges(Seen().Pixels.Select(static pixel => pixel.Green));

        // Of a pixel's four samples none to all lie in the ball.
        static string NameOfEdges(IEnumerable<byte> greens) => greens.Distinct().Count() switch { 2 => "rough", <= 5 => "smooth", _ => "coarse" };
    }

    [Fact]
    public void A_slow_computer_gets_help_in_the_real_window()
    {
        // Veils are piled up five at a time until even the quickest of four pictures takes 0.15
        // seconds. Taking the quickest keeps a chance delay from ending the loop too early.
        Enlarge();
        var (ball, veil) = (Ball(Colour.White), new Material("creature_Alpha").Set("_Alpha", 0.1f));
        do
        {
            for (var i = 0; i < 5; i++) Show(ball, veil, Vector3.Zero).LocalScale = new Vector3(20, 20, 1);
            Frames(1);
        }
        while (Enumerable.Range(0, 4).Min(static _ => SecondsOfAPicture()) < 0.15);
        var judge = new Thing("judge").Add<Judge>();
        // Returns once Judge asks for the window to close, so Judge must be in the scene before
        // this.
        Window.Run();
        Assert.True(judge.HasSeenHelp);
        // Sounds of later tests would be recorded in real time.
        Assert.False(Sounds.AreHeard);

        static double SecondsOfAPicture()
        {
            var start = Clock.Measured;
            Window.Draw(1);
            return Clock.Measured - start;
        }
    }

    /// <summary>Closes the window when the scene has fewer pixels, or has had time enough for that.</summary>
    private sealed class Judge : Component
    {
        private readonly int start = Window.PictureCount;
        public bool HasSeenHelp;

        protected override void Frame()
        {
            HasSeenHelp = Fineness.Part < 1;
            // The limit of 120 pictures ends the run when no help comes; at 0.15 seconds each that
            // is about 18 seconds.
            Window.WantsToClose = HasSeenHelp || Window.PictureCount - start > 120;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Drawing_lies_between_two_frames_but_never_on_the_way_of_a_jump_or_half_round(bool hasBones)
    {
        var ball = Show(Ball(Colour.Hex("00FF00")), Plain(), new Vector3(-4, 0, 0));
        if (hasBones) GiveBone(ball.Get<MeshView>()!);
        Frames(2);
        ball.Position = new Vector3(4, 0, 0);
        Frames(1);
        // Halfway between x = -4 and 4 the ball is at 0, the middle of the three points that Row
        // looks at.
        Assert.Equal(["black", "green", "black"], Row(0.5f));
        Assert.Equal(["black", "black", "green"], Row(1));
        Frames(1);
        // After a jump even the picture halfway between the frames shows the ball at its goal, not
        // at 0.
        ball.Teleport(new Vector3(-4, 0, 0));
        Frames(1);
        Assert.Equal(["green", "black", "black"], Row(0.5f));
        // Moved while switched off, the ball must appear at its new place without a way from the
        // old one.
        ball.On = false;
        Frames(1);
        (ball.Position, ball.On) = (new Vector3(4, 0, 0), true);
        Frames(1);
        Assert.Equal(["black", "black", "green"], Row(0.5f));
        // The frame after this uses the jump up, so the next move has a way again.
        ball.Teleport(ball.Position);
        Frames(1);
        (ball.Position, ball.Rotation) = (new Vector3(-4, 0, 0), Maths.About(Vector3.UnitY, 180));
        Frames(1);
        // The mean of the matrices before and after a half turn has no extent in x and z, and the
        // ball would vanish halfway. Green in the middle shows that turning and moving are blended
        // separately.
        Assert.Equal(["black", "green", "black"], Row(0.5f));

        static void GiveBone(MeshView view)
        {
            // Every point hangs with its full weight on bone 0, a child of the ball, so the skin
            // follows the ball as the plain mesh did. The old view goes last, as its mesh and
            // material are still needed before.
            var (thing, mesh, skinned) = (view.Thing, view.Mesh!, view.Thing.Add<SkinnedView>());
            (mesh.Bones, mesh.Weights) = (new (byte, byte, byte, byte)[mesh.Points.Length], [.. mesh.Points.Select(static _ => Vector4.UnitX)]);
            skinned.Bind(mesh, new Thing("bone", thing));
            skinned.Material = view.Material;
            view.Remove();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_a_body_leaves_behind_does_not_run_ahead_of_it(bool isStream)
    {
        // The body is as black as the background, so any other colour comes from its trail or
        // stream.
        var body = Show(Ball(Colour.Black), Plain(), new Vector3(-6, 0, 0));
        if (!isStream) body.Add<TrailView>().StartWidth = 2;
        else body.Add<ParticleView>().Preset = new ParticlePreset { Loops = true, Rate = 3000, Life = 9, Size = 2, Colours = ["FFFFFFFF", "FFFFFFFF"] };
        Frames(2);
        body.Position = new Vector3(6, 0, 0);
        Frames(1);
        // Halfway the body is at x = 0: the trail may already cover -4 but not yet 4.
        Assert.Equal([true, false], Sides(0.5f));
        Assert.Equal([true, true], Sides(1));

        static bool[] Sides(float between) => Array.ConvertAll([Row(between)[0], Row(between)[2]], static colour => colour != "black");
    }

    [Fact]
    public void Water_lies_over_rare_looks_as_over_all_others()
    {
        // Straight on to the surface behind the play, where somebody in the air would see the open sea instead.
        camera.Thing.Teleport(new Vector3(0, -10, -15));
        var ball = Show(Ball(Colour.Hex("804020")), new Material("creature"), new Vector3(0, -8, 12));
        ball.LocalScale = new Vector3(5);
        var usual = Seen();
        // The same ball in the same place, now with the keyword. Water must tint it alike, within
        // 3 steps of each byte.
        ball.Get<MeshView>()!.Material = new Material("creature").Keyword("CUT_OUT");
        Assert.All(Seen().Zip(usual), static pair => Assert.InRange(Math.Abs(pair.First - pair.Second), 0, 3));

        byte[] Seen()
        {
            Frames(1);
            return Window.Copy(950, 440, 20, 10).Pixels().ToArray();
        }
    }

    /// <summary>So many seconds of pictures, and one at least, each of which takes this long.</summary>
    private static void Pass(double seconds, double work)
    {
        // Pictures come at most thirty times a second, and later if the work takes longer. Ten
        // seconds with work of 0.1 make about 100 reports, 63 seconds with 0.01 about 1890.
        var gap = Math.Max(1 / 30.0, work);
        double passed = 0;
        do Fineness.Heed(gap, work); while ((passed += gap) < seconds);
    }

    /// <summary>A small window never has fewer pixels.</summary>
    private static void Enlarge()
    {
        // The scene outlives the window: the camera from the constructor goes on drawing into the
        // new one.
        Window.Close();
        Window.Open("test");
    }

    /// <summary>The colours at x = -4, 0 and 4 of a picture between the last two frames.</summary>
    private static string[] Row(float between)
    {
        var seen = Seen(between);
        return [.. new[] { 0.22f, 0.5f, 0.78f }
            .Select(x => NameOf(seen.GetPixel((int)(x * seen.Width), seen.Height / 2) is var p ? (p.Red, p.Green, p.Blue) : default))];
    }

    /// <summary>What the player has before him.</summary>
    private static SkiaSharp.SKBitmap Seen(float between = 1)
    {
        // The shot has to be asked for before the drawing that fills the file, and the file is
        // read before it is deleted.
        var file = System.IO.Path.GetTempFileName();
        Window.Shot(file);
        Window.Draw(between);
        var shot = SkiaSharp.SKBitmap.Decode(file);
        System.IO.File.Delete(file);
        return shot;
    }

    private static string NameAt(Picture picture, float x, float y)
    {
        var pixels = picture.Pixels();
        // Four bytes a pixel, row by row from the top. In a picture of 320 by 180 the point (0.5,
        // 0.25) is row 45, column 160, so byte (45 * 320 + 160) * 4 = 58,240. Both shares must
        // stay below 1.
        var at = ((int)(y * picture.Height) * picture.Width + (int)(x * picture.Width)) * 4;
        return NameOf((pixels[at], pixels[at + 1], pixels[at + 2]));
    }

    /// <summary>
    /// The first match wins, and black must be exact. Any other colour comes back as its numbers,
    /// which a failing test then prints.
    /// </summary>
    private static string NameOf((byte R, byte G, byte B) c) =>
        c.R > 200 && c.G < 60 ? "red" : c.G > 200 && c.R < 60 ? "green" : c.B > 200 && c.R < 60 ? "blue" : c is (0, 0, 0)
            ? "black" : c.ToString();

    private static Material Plain() => new("picture");

    private static Mesh Ball(Colour colour)
    {
        var maker = new MeshMaker();
        maker.Ball(Vector3.Zero, 1, colour);
        return maker.Build();
    }

    /// <summary>
    /// Each call makes a new thing, so one mesh can be shown many times.
    /// </summary>
    private static Thing Show(Mesh mesh, Material material, Vector3 at)
    {
        var view = new Thing("shown", null, at).Add<MeshView>();
        view.Mesh = mesh;
        view.Material = material;
        return view.Thing;
    }
}
