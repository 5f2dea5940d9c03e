/*
 * Tests small components one at a time: a test builds an object with the component, sets its
 * fields, steps frames and reads position, material or velocity. Frames run at 30 per second, so
 * most frame counts are times: 45 frames are one and a half seconds. Tests that need a shark, a
 * camera or the game logic call Run first. Some components act when their object is switched on or
 * removed, and there the fields are set before that moment.
 */
using TransitionFramework;

namespace SharkTide.GameTests;

/// <summary>Small components that scenes and templates put on their objects.</summary>
public sealed class BehaviourTests : FreshGame
{
    /// <summary>A run with a shark at the origin, and a camera that sees thirty units around it.</summary>
    private static ZELK.Player Run()
    {
        var shark = new Thing("shark") { Tag = "Player" }.Add<ZELK.Player>();
        var camera = new Thing("camera", null, new Vector3(0, 0, -40)) { Tag = "MainCamera" };
        camera.Add<Camera>();
        var sight = camera.Add<GameCamera>();
        sight.ScreenWorldBounds.Set(0, 0, 30, 30);
        new Thing("logic").Add<GameLogic>();
        return shark;
    }

    [Fact]
    public void Debris_fades_together_in_its_last_second()
    {
        // Built switched off, so that the pieces start to age together when the root comes on,
        // after their deleters have been collected.
        var root = new Thing("gibs") { On = false };
        var parts = new List<MeshView>();
        for (var i = 0; i < 2; i++)
        {
            var part = new Thing("gib", root);
            part.Add<AutoDeleter>();
            var view = new Thing("model", part).Add<MeshView>();
            view.Material = new Material("creature");
            parts.Add(view);
        }
        root.Add<InitAutoDeleter>().CollectDeleters();
        root.On = true;
        // The pieces live for two seconds. After 29 frames the fade has not begun; after 45,
        // halfway through the last second, alpha is 0.5; after 61 they are gone.
        Frames(29);
        Assert.Equal("creature", parts[0].Material!.Shader);
        Frames(16);
        // The pieces share one fading material instead of getting a copy each, so a change to it
        // shows on both.
        Assert.Same(parts[0].Material, parts[1].Material);
        Assert.Equal(("creature_Alpha", 2999), (parts[0].Material!.Shader, parts[0].Material!.Queue));
        Assert.Equal(0.5f, parts[0].Material!.GetNumber("_Alpha"), 3);
        Frames(16);
        Assert.Empty(root.Children);
        Assert.Equal(0, Log.ErrorCount);
    }

    /// <summary>
    /// The camera made by Run sees thirty units around the origin, so a crate at x = 100 breaks out
    /// of sight and leaves no planks.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(100, 0, false)]
    public void Debris_comes_only_where_it_is_seen(float x, float y, bool comes)
    {
        Run();
        var crate = new Thing("crate", null, new Vector3(x, y, 0));
        crate.Add<SpawnDebrisWhenDestroyed>().m_debris = Templates.Dormant("planks");
        crate.RemoveNow();
        Assert.Equal(comes, World.Find("planks(Clone)") != null);
        // Just over two seconds, after which the planks have to be gone as well.
        Frames(61);
        Assert.Null(World.Find("planks(Clone)"));
    }

    [Fact]
    public void A_piece_is_thrown_anew_whenever_it_comes_on()
    {
        // Switched off, so that each turn of the loop below switches it on and triggers a new
        // throw.
        var piece = new Thing("piece") { On = false };
        var (body, thrower) = (piece.Add<Body>(), piece.Add<SetRandomVelocity>());
        (thrower.MinVelocity, thrower.MaxVelocity) = (new Vector3(1, -4, 0), new Vector3(2, -3, 0));
        piece.Add<SetRandomAngularVelocity>().PowerMax = 2;
        piece.Add<SetRandomRotation>();
        var noses = Vector3.Zero;
        for (var i = 0; i < 300; i++)
        {
            piece.On = true;
            Assert.True(body.Velocity is { X: >= 1 and <= 2, Y: >= -4 and <= -3, Z: 0 });
            // The lower bound rules out a piece that does not spin. With up to 2 on each of three
            // axes the length is at most 2 * sqrt(3), about 3.46.
            Assert.InRange(body.AngularVelocity.Length(), 1e-4f, 2 * MathF.Sqrt(3));
            // Adds up the mean of 300 directions. If they are spread evenly it comes to about 1 /
            // sqrt(300), or 0.06, well under the limit of 0.15; a favoured direction would push it
            // towards 1.
            noses += piece.Right / 300;
            piece.On = false;
        }
        // No direction is favoured.
        Assert.InRange(noses.Length(), 0, 0.15f);
    }

    [Fact]
    public void An_effect_flows_with_the_speed_of_its_body()
    {
        var thing = new Thing("rocket");
        var (smoke, throttle) = (ParticleView.AddTo(thing, "smoke")!, thing.Add<ParticleSystemEmissionRateController>());
        (throttle.emissionRigidbody, throttle.emissionPerMeterPerSecond) = (thing.Add<Body>(), 2);
        // The speed is the length of (3, 4, 0), which is 5. Two particles per metre per second
        // make a rate of 10.
        throttle.emissionRigidbody.Velocity = new Vector3(3, 4, 0);
        Frames(2);
        Assert.Equal(10, smoke.Rate ?? 0, 0.01f);
    }

    [Fact]
    public void Unloading_a_scene_leaves_no_debris()
    {
        Run();
        // The crate stands at the origin in full view, where breaking it would leave planks. Their
        // absence is thus due to the unloading and not to the place.
        new Thing("crate").Add<SpawnDebrisWhenDestroyed>().m_debris = Templates.Dormant("planks");
        Scenes.LoadNow("Empty");
        Assert.Null(World.Find("planks(Clone)"));
    }

    [Fact]
    public void A_graphic_fades_out_and_back_but_not_in_a_paused_game()
    {
        var image = new Thing("arrow").Add<Image>();
        image.Thing.Add<AlphaPingPong>().m_totalDuration = 2;
        // The fade has to ignore the slowed clock. It goes out in one second and back in another,
        // so 15 frames give 0.5; at half speed alpha would still be 0.75.
        Clock.Scale = 0.5f;
        Frames(15);
        Assert.Equal(0.5f, image.Alpha, 2);
        App.paused = true;
        // These 20 frames must not count. Afterwards the fade goes on from 0.5, reaches 0 after 15
        // frames and is back at 0.5 after 15 more.
        Frames(20);
        App.paused = false;
        Assert.Equal(0.5f, image.Alpha, 2);
        Frames(15);
        Assert.Equal(0, image.Alpha, 2);
        Frames(15);
        Assert.Equal(0.5f, image.Alpha, 2);
    }

    /// <summary>
    /// The member is addressed by its name in a string, so the compiler does not notice when it is
    /// renamed.
    /// </summary>
    private static void Strand(bool isBeached) => SharkTide.Driver.Members.Write("Player.m_isBeached", isBeached.ToString());

    [Fact]
    public void On_the_beach_things_hop_every_51_frames()
    {
        Run();
        var hat = new Thing("hat", null, new Vector3(0, 3, 0));
        hat.Add<HoveringBounce>();
        Frames(5);
        Assert.Equal(3, hat.Position.Y);
        Strand(true);
        // Fifty frames into the hop the hat is still off its place, and the 51st puts it back at
        // exactly 3.
        Frames(50);
        Assert.NotEqual(3, hat.Position.Y);
        Frames(1);
        Assert.Equal(3, hat.Position.Y);
        // Ten frames into the next hop the shark gets free. The hat has to return to its height at
        // once and not finish the hop.
        Frames(10);
        Strand(false);
        Frames(1);
        Assert.Equal(3, hat.Position.Y);
    }

    [Fact]
    public void A_flying_body_looks_where_it_goes()
    {
        var spear = new Thing("spear");
        var body = spear.Add<Body>();
        // The spear's own Y axis is its front, which is why the checks read Up.
        spear.Add<FaceDirectionOfTravel>().m_forwardDirection = Vector3.UnitY;
        body.Velocity = new Vector3(7, 0, 0);
        Frames(1);
        Assert.True((spear.Up - Vector3.UnitX).Length() < 0.01f);
        body.Velocity = new Vector3(0, -7, 0);
        // The first heading was taken within one frame. This later turn gets two seconds and a
        // wider tolerance.
        Frames(60);
        Assert.True((spear.Up + Vector3.UnitY).Length() < 0.05f);
    }

    [Fact]
    public void What_is_pulled_to_the_shark_arrives_and_vanishes()
    {
        var coin = new Thing("coin", null, new Vector3(10, 0, 0));
        coin.Add<MoveToTarget>().m_target = Run().Thing;
        // At 20 units per second, 14 frames cover 9.33 of the 10 units. The next two could cover
        // 1.33, more than the 0.67 that are left, so the coin arrives and is removed.
        Frames(14);
        Assert.Equal(10 - 14 * 20 / 30f, coin.Position.X, 3);
        Frames(2);
        Assert.False(coin.Alive());
    }

    [Fact]
    public void A_presented_object_comes_before_the_camera_and_leaves()
    {
        Run();
        var prize = new Thing("prize").Add<ObjectPresenter>();
        (float size, float height) Stands()
        {
            // The height is measured in the camera's view and not in the world, because the prize
            // is placed relative to the camera.
            var shown = World.FindByTag("MainCamera")!.Get<Camera>()!.WorldToView(prize.Thing.Position);
            return (MathF.Round(prize.Thing.LocalScale.X, 2), MathF.Round(shown.Y, 2));
        }
        Frames(45);
        Assert.Equal((1, 0.5f), Stands());
        Frames(40);
        Assert.Equal((0, -0.5f), Stands());
    }

    [Fact]
    public void An_object_shows_as_long_as_the_observed_value_is_true()
    {
        var badge = new Thing("badge").Add<ActivateBoolObserver>();
        // Without a model the badge is hidden. Setting one has to apply its current value at once,
        // without waiting for a change.
        Assert.False(badge.Thing.IsActive);
        var isEvent = new Subject<bool>(true);
        badge.Model = isEvent;
        Assert.True(badge.Thing.IsActive);
        isEvent.SetValue(false).Begin();
        Assert.False(badge.Thing.IsActive);
        badge.Thing.RemoveNow();
        // The removed badge has to give up its subscription, or the subject would go on calling an
        // object that is gone.
        Assert.False(isEvent.HasChangedListener);
    }

    [Fact]
    public void Bodies_blink_between_dark_and_bright()
    {
        var body = new Thing("drone").Add<SkinnedView>();
        body.Material = new Material("creature");
        var glow = body.Thing.Add<ZELK.EmissionFading>();
        glow.m_renderer = [body];
        float Emission() => MathF.Round(body.OwnMaterial.GetNumber("_EmissionIntensity"), 3);
        Frames(3);
        Assert.Equal(0, Emission());
        glow.Blink = true;
        Frames(4);
        Assert.Equal(0.5f, Emission());
        Frames(3);
        Assert.Equal(1, Emission());
        Frames(4);
        Assert.Equal(0.5f, Emission());
        glow.Blink = false;
        // No frame passes after Blink is cleared: the setter itself has to put the glow back to
        // dark.
        Assert.Equal(0, Emission());
    }

    [Fact]
    public void A_clip_greets_the_shark_once_and_again_after_a_minute()
    {
        var chest = new Thing("chest");
        chest.Add<SphereCollider>().IsTrigger = true;
        var lid = chest.Add<ClipPlayer>();
        var rig = new Rig(new BoneRest("lid", -1, default));
        // The clip moves nothing. It is there because the greeter plays a clip by name and needs
        // one called "open".
        lid.Bind(new ClipSet(rig, new Clip("open", 0.2f, Wrap.Once, static (_, _) => { })), rig.MakeBones(chest));
        var greeter = chest.Add<AnimationTrigger>();
        greeter.m_clipName = "open";
        var greetings = 0;
        greeter.OnTriggerAction = () => greetings++;
        var shark = new Thing("shark", null, new Vector3(9, 0, 0)) { Tag = "Player", Layer = 8 };
        (chest.Layer, shark.Add<SphereCollider>().IsTrigger) = (16, true);
        shark.Add<Body>().Kinematic = true;
        // A visit takes six frames, three at the chest and three at nine units away, so that the
        // next one enters the trigger anew.
        void Visit() { shark.Position = default; Frames(3); shark.Position = new Vector3(9, 0, 0); Frames(3); }
        Frames(2);
        Visit();
        Visit();
        Assert.Equal(1, greetings);
        // The third visit begins 1782 frames after the first, short of the 1800 that make a
        // minute, and the fourth 1818 frames after it. The visits in between got no greeting and
        // must not start the minute again.
        Frames(59 * 30);
        Visit();
        Assert.Equal(1, greetings);
        Frames(30);
        Visit();
        Assert.Equal(2, greetings);
    }

    [Fact]
    public void A_box_spans_two_points()
    {
        var beam = new Thing("beam").Add<LineCube>();
        beam.Set(new Vector3(1, 1, 0), new Vector3(4, 5, 0), 0.2f);
        // The box is one unit long in its own space, so its ends at z = -0.5 and 0.5 have to land
        // on the two points, which are five units apart.
        Assert.True((beam.Thing.PointToWorld(new Vector3(0, 0, -0.5f)) - new Vector3(1, 1, 0)).Length() < 1e-4f);
        Assert.True((beam.Thing.PointToWorld(new Vector3(0, 0, 0.5f)) - new Vector3(4, 5, 0)).Length() < 1e-4f);
    }
}
