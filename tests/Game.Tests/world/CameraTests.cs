/*
 * Measures what the camera shows while a shark is held still, steered, sped up or joined by a
 * boss. The constructor puts a shark into the deep and keeps it with its camera; most tests then
 * call Hold to start from a settled view. Position and bounds are read from static values of
 * GameCamera, which change with the frames, so they are read again after each step. Many loops
 * also set position, health or boost anew each frame, because the game would otherwise change them
 * during the test.
 */
namespace SharkTide.GameTests;

/// <summary>How the camera follows the shark, and what it tells about its view.</summary>
public sealed class CameraTests : SharkGame
{
    private readonly ZELK.Player shark;
    private readonly GameCamera camera;

    public CameraTests()
    {
        shark = Swim(y: -300);
        camera = GameLogic.gameCamera!;
    }

    /// <summary>
    /// Asks the camera anew at each use, so a check after Frames sees the bounds of that moment.
    /// </summary>
    private static FastBounds2D View => GameCamera.screenWorldBoundsFast!;

    /// <summary>Holds the shark until the camera has made up its mind.</summary>
    private void Hold(Vector3 at, int frames = 200)
    {
        // While the body is kinematic, gravity and swimming cannot carry the shark off. It is set
        // free at the end, so a caller that needs a fixed place afterwards must pin the shark
        // itself.
        var body = shark.Get<Body>()!;
        body.Kinematic = true;
        shark.Thing.Teleport(at);
        for (var i = 0; i < frames; i++) { camera.Snap(); Frames(1); }
        body.Kinematic = false;
    }

    [Theory]
    [InlineData(-300, 25, 23.8f, 13.4f)]
    [InlineData(20, 50, 47.6f, 26.8f)]
    public void It_sees_more_from_high_up(float height, float distance, float width, float tall)
    {
        // A zoom of 1 makes the distance the plain one of the row. Twice the distance gives twice
        // the view: 25 shows 23.8 by 13.4 and 50 shows 47.6 by 26.8.
        shark.CameraZoom = 1;
        Hold(new Vector3(0, height, 0));
        Assert.Equal(distance, -GameCamera.positionZ, 1);
        Assert.InRange(View.w, width - 0.1f, width + 0.1f);
        Assert.InRange(View.h, tall - 0.1f, tall + 0.1f);
        Assert.Equal(View.w * 2, GameCamera.keepAliveWorldBoundsFast!.w, 2);
        Assert.Equal((View.x0 + View.x1) / 2, GameCamera.positionX, 2);
    }

    [Theory]
    [InlineData(-300, 45)]
    [InlineData(-1, 25)]
    public void It_sees_more_of_the_deep_when_the_shark_is_fast(float height, float distance)
    {
        Hold(new Vector3(0, height, 0));
        Steer(1, 0);
        // Button, boost and height are renewed each frame, so the shark stays fast at one depth
        // for all 200 frames. At -300 the distance grows from the 25 of a resting shark to 45;
        // just below the surface it stays at 25.
        for (var i = 0; i < 200; i++)
        {
            Input.Set("Action", true);
            shark.boostPower = 100;
            shark.Thing.Position = shark.position.WithY(height);
            camera.Snap();
            Frames(1);
        }
        Assert.Equal(distance * shark.CameraZoom, -GameCamera.positionZ, 1);
    }

    /// <summary>The smallest shark, in pixels of a picture that is 1280 wide.</summary>
    [Theory]
    [InlineData(false, false, 150, 0.95f)]
    [InlineData(true, false, 90, 0.85f)]
    [InlineData(false, true, 150, 0.85f)]
    [InlineData(true, true, 90, 0.7f)]
    public void The_shark_is_large_and_sees_what_comes(bool boosts, bool rushes, float pixels, float seconds)
    {
        Hold(new Vector3(-100, -300, 0));
        Steer(1, 0);
        // Health and boost are kept full, and for a rush the score is held at the barrier that
        // starts one. The rush is checked before the sizes, since a row without it would measure
        // the wrong case.
        for (var i = 0; i < 150; i++)
        {
            Input.Set("Action", boosts);
            (shark.boostPower, shark.healthPower, GameLogic.playerScore) = (100, 100, rushes ? App.sharkStats.CurrentStats.goldRushPointsBarrier : 0);
            Frames(1);
        }
        Assert.Equal(rushes, shark.IsGoldRush);
        Assert.InRange((float)Driver.GameCommands.Values["pixels"]()!, pixels, 2 * pixels);
        Assert.InRange((float)Driver.GameCommands.Values["ahead"]()!, seconds, 1.5f);
    }

    [Fact]
    public void It_looks_ahead_and_neither_trembles_nor_jerks()
    {
        Hold(new Vector3(-50, -300, 0));
        Steer(1, 0);
        var (before, speedBefore, most) = (0f, 0f, 0f);
        for (var i = 0; i < 300; i++)
        {
            if (i == 200) Steer(0, 0);
            var from = GameCamera.positionX;
            // The shark's place relative to the camera before the frame; compared with the same
            // value after it, this gives the jump on the screen.
            before = shark.position.X - from;
            Frames(1);
            var speed = GameCamera.positionX - from;
            // The shark glides over the screen; it never jumps against the frame before.
            Assert.InRange(MathF.Abs(shark.position.X - GameCamera.positionX - before), 0, 0.35f);
            if (i > 0) most = MathF.Max(most, MathF.Abs(speed - speedBefore));
            speedBefore = speed;
            // Lead and speed are judged in frames 151 to 199 alone, when the start is over and the
            // shark still swims. There the camera's step may vary by no more than 0.007.
            if (i is <= 150 or >= 200) continue;
            Assert.InRange(GameCamera.positionX - shark.position.X, 1, 6);
            Assert.InRange(speed, 0.33f, 0.337f);
        }
        // Holds for the whole run, the start and the stop at frame 200 included: the step of the
        // camera changes by at most 0.14 from one frame to the next.
        Assert.InRange(most, 0, 0.14f);
        Assert.InRange(MathF.Abs(speedBefore), 0, 0.02f);
    }

    [Fact]
    public void The_view_ends_where_the_sky_ends()
    {
        Hold(new Vector3(0, -20, 0));
        for (var i = 0; i < 300; i++)
        {
            // Climbs one unit a frame up to 130 and stays there, well above the sky's end near
            // 100. The last check asks for at least 90, so the view must really have reached the
            // edge that stops it.
            shark.Thing.Position = new Vector3(0, MathF.Min(i, 130), 0);
            shark.healthPower = shark.healthPowerMax;
            Frames(1);
            Assert.InRange(View.y1, -30, 100.5f);
        }
        Assert.InRange(View.y1, 90, 100.5f);
    }

    [Fact]
    public void A_boss_is_shown_together_with_the_shark()
    {
        Hold(new Vector3(0, -300, 0));
        var boss = new Thing("boss", null, new Vector3(14, -300, 0));
        for (var i = 0; i < 400; i++)
        {
            shark.Thing.Position = new Vector3(0, -300, 0);
            shark.velocity = Vector3.Zero;
            // The distances are handed over squared. A boss 14 away is within 15 and is shown
            // together with the shark; at 25 one call and one frame bring the camera back to
            // looking ahead.
            camera.CheckBossCam(boss, 25 * 25, 15 * 15);
            Frames(1);
        }
        Assert.Equal(GameCamera.State.distributed, camera.m_state);
        Assert.True(camera.IsOnScreen2D(boss.Position) && camera.IsOnScreen2D(shark.position));
        boss.Position = new Vector3(25, -300, 0);
        camera.CheckBossCam(boss, 25 * 25, 15 * 15);
        Frames(1);
        Assert.Equal(GameCamera.State.ahead, camera.m_state);
    }

    [Fact]
    public void The_head_of_a_long_shark_stays_in_the_picture()
    {
        // The constructor has already put a shark into the sea, so the game starts again before
        // another kind can swim.
        Restart();
        var grown = Swim(SharkType.ice, y: -100);
        grown.growthFactor = 1;
        var boss = new Thing("boss", null, new Vector3(14, -100, 0));
        for (var i = 0; i < 300; i++)
        {
            // A boss leaves the camera slow for a while.
            if (i < 60) GameLogic.gameCamera!.CheckBossCam(boss, 25 * 25, 15 * 15);
            else Steer(0, i / 40 % 2 == 0 ? 1 : -1);
            grown.healthPower = grown.healthPowerMax;
            Frames(1);
            // From frame 61 on the shark turns between up and down every 40 frames. The head must
            // stay in view and also below the top 12 percent, which is 1.6 of a view 13.4 tall.
            if (i <= 60) continue;
            Assert.True(View.Contains(grown.mouthPoint.Position), $"frame {i}");
            // Up there lie the displays.
            Assert.InRange(grown.mouthPoint.Position.Y, View.y0, View.y1 - 0.12f * View.h);
        }
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(0, -1)]
    [InlineData(-0.7f, -0.7f)]
    public void Whichever_way_it_swims_it_shows_its_profile_and_aims_ahead(float x, float y)
    {
        Hold(new Vector3(0, -18, 0));
        // Hung on a bone of the head, so that one bone can be read at two moments: during the
        // frame and after it.
        var aim = shark.Thing.FindBelow("CATRigHub002Bone003")!.Add<Aim>();
        Steer(x, y);
        Frames(30);
        Assert.InRange(MathF.Abs(shark.Thing.Up.Z), 0.65f, 1.001f);
        var trunk = shark.Thing.FindBelow("CATRigHub002Bone002")!;
        Assert.InRange(trunk.Up.Z, -0.2f, 0.2f);
        Assert.InRange(trunk.Right.Z, -0.5f, 0);
        // After the frames the bone is tilted towards the camera, with a Z of -0.6 to -0.2. The
        // direction noted during the frame must stay almost level, or whatever is aimed along it
        // would leave the plane of play.
        Assert.InRange(aim.Thing.Right.Z, -0.6f, -0.2f);
        Assert.InRange(aim.Way.Z, -0.15f, 0.15f);
    }

    /// <summary>What powers and gear on the head see while the game goes on, between two pictures.</summary>
    private sealed class Aim : Component
    {
        public Vector3 Way { get; private set; }
        /// <summary>
        /// Noted here because the bone's rotation read after the frame is already that of the
        /// picture.
        /// </summary>
        protected override void Frame() => Way = Thing.Right;
    }

    [Fact]
    public void Shakes_do_not_add_up_and_pass()
    {
        Hold(new Vector3(0, -300, 0));
        // If shakes added up, the offset could pass 0.4. The weaker second one must not prolong
        // the first either: after 13 frames the offset is exactly zero.
        camera.ApplyCameraShake(0.4f);
        camera.ApplyCameraShake(0.2f);
        var most = 0f;
        for (var i = 0; i < 11; i++)
        {
            Frames(1);
            most = MathF.Max(most, camera.Thing.LocalPosition.Length());
        }
        Assert.InRange(most, 0.05f, 0.4f);
        Frames(2);
        Assert.Equal(Vector3.Zero, camera.Thing.LocalPosition);
    }

    [Fact]
    public void Sea_and_wind_are_heard_by_depth_and_fall_silent_in_a_pause()
    {
        App.soundPlayer.IsSoundMuted = false;
        Frames(2);
        // Both sources are looked up while they play, even if one of them is silent at this depth;
        // depth changes the volume and does not stop the sound.
        var sea = camera.Thing.GetAll<SoundSource>().Find(static source => source.IsPlaying && source.Clip!.Name == "sfx_UnderwaterAmbient")!;
        var wind = camera.Thing.GetAll<SoundSource>().Find(static source => source.IsPlaying && source.Clip!.Name == "sfx_AboveWaterAmbient")!;
        // Deep down there is just the sea, at -15 both are at half, and above the surface just the
        // wind. Volumes are compared to one decimal, so 0.88 counts as 0.9.
        foreach (var (height, loud) in new[] { (-60f, (1f, 0f)), (-15, (0.5f, 0.5f)), (5, (0, 0.88f)) })
        {
            Hold(new Vector3(0, height, 0), 30);
            Assert.Equal(loud.Item1, sea.Volume, 1);
            Assert.Equal(loud.Item2, wind.Volume, 1);
        }
        App.paused = true;
        Frames(2);
        Assert.False(sea.IsPlaying || wind.IsPlaying);
        App.paused = false;
        Frames(2);
        Assert.True(sea.IsPlaying && wind.IsPlaying);
    }
}
