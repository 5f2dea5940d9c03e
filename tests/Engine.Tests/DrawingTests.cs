/*
 * Checks cameras, covering windows, materials and particles through the values they report, with
 * no picture drawn. The camera tests compare points with a screen of 1920 by 1080; the particle
 * tests get a view from Emitter, which is already playing at the origin, then run frames at 30 a
 * second and look at the live particles. The last test reads the presets in the data and follows
 * the names they refer to.
 */
namespace SharkTide.EngineTests;

/// <summary>What the drawing side answers without a window.</summary>
public sealed class DrawingTests : FreshGame
{
    [Fact]
    public void Points_find_their_way_to_the_screen_and_back()
    {
        var camera = new Thing("eye", null, new Vector3(3, -20, -15)).Add<Camera>();
        // The camera looks along +Z, so a point straight ahead lands in the middle of the screen,
        // and Z holds its depth: 0 - (-15) = 15.
        Assert.Equal(new Vector3(960, 540, 15), Round(camera.WorldToScreen(new Vector3(3, -20, 0))));
        // 30 degrees show 8.04 units of height at distance 15, from the lower left corner up.
        var half = 15 * MathF.Tan(15 * Maths.ToRadians);
        Assert.Equal(new Vector3(0, 0, 15), Round(camera.WorldToScreen(new Vector3(3 - half * 16 / 9, -20 - half, 0))));
        Assert.Equal(new Vector3(1920, 1080, 15), Round(camera.WorldToScreen(new Vector3(3 + half * 16 / 9, -20 + half, 0))));
        // A depth below 0 tells that the point is behind the camera, here by 15.
        Assert.True(camera.WorldToScreen(new Vector3(0, 0, -30)).Z < 0);

        // Turned about all three axes, so that a mistake in the order of the turns would show in
        // the way there and back.
        camera.Thing.LocalAngles = new Vector3(10, -25, 5);
        foreach (var isPerspective in new[] { true, false })
        {
            camera.IsPerspective = isPerspective;
            var point = new Vector3(1, -17, 8);
            Assert.Equal(Round(point), Round(camera.ScreenToWorld(camera.WorldToScreen(point))));
            Assert.Equal(Round(point), Round(camera.ViewToWorld(camera.WorldToView(point))));
        }
    }

    [Theory]
    [InlineData(0, 0, 0, true)]
    [InlineData(8.14f, 0, 0, true)]     // its left edge touches the picture's right one
    [InlineData(8.3f, 0, 0, false)]
    [InlineData(0, -5.2f, 0, false)]
    [InlineData(0, 0, -17, false)]
    [InlineData(0, 0, 380, true)]
    public void A_camera_sees_what_touches_its_picture(float x, float y, float z, bool expected)
    {
        var camera = new Thing("eye", null, new Vector3(0, 0, -15)).Add<Camera>();
        // The second vector acts as half the size. At distance 15 the picture reaches 4.02 * 16 /
        // 9 = 7.145 to the side: 8.14 - 1 = 7.14 still touches it, 8.3 - 1 = 7.3 does not.
        Assert.Equal(expected, camera.Sees(Bounds.Around(new Vector3(x, y, z), new Vector3(1, 1, 0))));
    }

    [Fact]
    public void The_scene_is_spared_only_behind_a_window_that_hides_it()
    {
        var canvas = Ui.Canvas("canvas");
        // Frame returns a part inside the window, so the window itself is its parent.
        var window = Ui.Frame(canvas, "", default, new Vector2(1000, 600)).Thing.Parent!;
        var whole = Cover.Largest();
        Assert.Equal(new Vector2(960, 540), whole.Centre);
        // The area is somewhat smaller than the window's 1000, so the scene is not left out under
        // its rim.
        Assert.InRange(whole.Width, 800, 990);
        window.LocalScale = new Vector3(0.5f);
        Assert.InRange(Cover.Largest().Width, 300, 490);

        var fades = canvas.Add<Group>();
        // Each of the following states alone must empty the cover: a window that lets light
        // through, one that is turned, and a canvas that is off. The window is made whole again in
        // between, so that no check passes because of the one before.
        fades.Opacity = 0.9f;
        Assert.True(Cover.Largest().IsEmpty);
        fades.Opacity = 1;
        window.Rotation = Quaternion.CreateFromYawPitchRoll(0, 0, 0.2f);
        Assert.True(Cover.Largest().IsEmpty);
        window.Rotation = Quaternion.Identity;
        Assert.False(Cover.Largest().IsEmpty);
        canvas.On = false;
        Assert.True(Cover.Largest().IsEmpty);
    }

    [Fact]
    public void Copies_of_materials_change_alone()
    {
        var shared = new Material("creature").Set("_Gloss", 0.3f).Set("_Tint", Colour.Hex("FF0000"));
        var view = new Thing("a").Add<MeshView>();
        view.Material = shared;
        var own = view.OwnMaterial;
        Assert.NotSame(shared, own);
        // The copy is made at the first request and then kept; a new one each time would lose what
        // was set on it.
        Assert.Same(own, view.OwnMaterial);
        own.Set("_Gloss", 0.9f).Set("_Tint", Colour.White).Keyword("TINT_ON");
        Assert.Equal((0.3f, 1f, false), (shared.GetNumber("_Gloss"), shared.GetColour("_Tint").R, shared.HasKeyword("TINT_ON")));
        // Red has no green in it, while the white set on the copy has, so this would show a tint
        // written through to the shared material.
        Assert.Equal(0, shared.GetColour("_Tint").G);
        // Independence holds the other way too: the copy does not follow later changes.
        shared.Set("_Gloss", 0.1f);
        Assert.Equal(0.9f, own.GetNumber("_Gloss"));

        Assert.False(own.Has("_Alpha"));
        // Whether the material has "_Alpha" follows from its shader's name, and changing the
        // shader keeps the values already set.
        own.Shader += "_Alpha";
        Assert.True(own.Has("_Alpha"));
        Assert.Equal(0.9f, own.GetNumber("_Gloss"));
        Assert.False(Shaders.Exists("picture_Alpha"));
    }

    [Fact]
    public void A_burst_comes_again_while_the_first_one_lives()
    {
        var view = Emitter(new ParticlePreset { Burst = 10, Life = 1, Speed = 1, Duration = 0.2f });
        // Play emits the burst at once, before a frame has run.
        Assert.Equal(10, view.Count);
        Frames(15);
        Assert.False(view.IsPlaying);
        view.Thing.Position = new Vector3(50, 0, 0);
        view.Play();
        Assert.Equal(20, view.Count);
        // Particles already out stay where they are when the emitter moves, so the 10 beyond x =
        // 40 are the new ones.
        Assert.Equal(10, Count(view, static p => p.Position.X > 40));
        Frames(20);
        view.Stop();
        // The first burst is now 35 frames old and gone, the second 20 frames and alive: Stop ends
        // the emitting, not the particles.
        Assert.Equal(10, view.Count);
        Assert.NotEqual(0, view.Time);
        Frames(15);
        Assert.False(view.IsAlive);
        Assert.NotEqual(0, view.Time);
    }

    [Fact]
    public void Bubbles_end_at_the_surface_and_runs_repeat()
    {
        List<Vector3> Run()
        {
            // Starts the world anew, random numbers included, without which the two runs compared
            // below would differ.
            Loop.Reset();
            var view = Emitter(new ParticlePreset
            {
                Rate = 60, Loops = true, Life = 9, Gravity = -5, Wander = 1,
                LivesIn = Element.Water, Shape = EmitterShape.Ball, Extent = [1]
            });
            view.Thing.Position = new Vector3(0, -2, 0);
            Frames(60);
            // Two seconds at 60 a second emit about 120. With a life of 9 seconds none dies of
            // age, so a count of at most 110 shows that some ended on their way up.
            Assert.InRange(view.Count, 20, 110);
            Assert.Equal(0, Count(view, static p => p.Position.Y > 0.5f));
            return view.Particles.ToArray().Select(static p => p.Position).ToList();
        }
        Assert.Equal(Run(), Run());
    }

    [Fact]
    public void An_effect_brings_along_what_belongs_to_it_in_its_size()
    {
        ParticlePreset.Add(new ParticlePreset { Name = "test smoke", Burst = 3, Life = 1, Size = 1, Delay = 0.5f });
        ParticlePreset.Add(new ParticlePreset { Name = "test blast", Burst = 3, Life = 1, Size = 2, Scale = 4, With = ["test smoke"] });
        var thing = new Thing("blast");
        // AddTo also adds a view for the smoke named in With, as the second one on the object;
        // neither starts by itself.
        var views = new[] { ParticleView.AddTo(thing, "test blast")!, thing.GetAll<ParticleView>()[1] };
        Frames(1);
        Assert.Equal([0, 0], Array.ConvertAll(views, static view => view.Count));
        views[0].PlayAll();
        // Twice as many, and twice as long, as it is four times as large.
        Assert.Equal([(6, 8f, 2f), (6, 4f, 2f)], Array.ConvertAll(views, static view => (view.Count, view.Particles[0].Size, view.Particles[0].Life)));
        Frames(31 * 2);
        // After 62 frames the blast's life of 2 seconds is over, while the smoke, held back by its
        // delay, still lives.
        Assert.Equal([0, 6], Array.ConvertAll(views, static view => view.Count));
        Frames(30);
        Assert.False(views[0].IsAliveBelow);
    }

    /// <summary>Some heads of smoke dissolve before older ones, and must not change the order of those that are left.</summary>
    [Fact]
    public void Young_smoke_always_covers_the_older()
    {
        var smoke = Emitter(new ParticlePreset { Layered = true, Rate = 30, Loops = true, Life = (0.2f, 1) });
        for (var frame = 0; frame < 90; frame++)
        {
            Frames(1);
            // Older ones come first in the list. Filling the gap of a dead particle with the last
            // one would break this order.
            for (var i = 1; i < smoke.Count; i++) Assert.True(smoke.Particles[i].Age < smoke.Particles[i - 1].Age);
        }
        // At 30 a second and a life of up to 1 second, no more than 30 can be alive.
        Assert.InRange(smoke.Count, 10, 30);
    }

    /// <summary>The light of a level up moves with the shark, and hid it until it lay behind.</summary>
    [Theory]
    [InlineData("levelRing"), InlineData("levelRays"), InlineData("candyPop")]
    public void An_effect_lies_behind_its_object_however_that_is_turned(string name)
    {
        var preset = ParticlePreset.Find(name)!;
        var view = Emitter(preset);
        // Emitter has already played with the object unturned; those particles must go before the
        // turned start is measured.
        view.Clear();
        view.Thing.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI);
        view.Play();
        Frames(1);
        // Half a turn about Y would flip an offset that turned with the object, so its sign here
        // proves that it does not.
        Assert.Equal(preset.Offset[2], view.Bounds.Centre.Z, 3);
    }

    [Fact]
    public void Specks_stay_around_an_emitter_that_hurries_away()
    {
        var view = Emitter(new ParticlePreset { Burst = 50, Life = 90, Shape = EmitterShape.Box, Extent = [10, 5, 2], Wraps = true });
        for (var i = 0; i < 60; i++)
        {
            view.Thing.Position += new Vector3(1.7f, -0.6f, 0);
            Frames(1);
        }
        // The emitter has moved 102 units in x, yet all 50 are still near it: a speck left behind
        // comes in again on the other side.
        Assert.Equal(50, Count(view, p => Vector3.Abs(p.Position - view.Thing.Position) is { X: < 12, Y: < 6, Z: < 3 }));
        // They must also stay spread out, not heap up at one edge.
        Assert.InRange(Count(view, p => p.Position.X > view.Thing.Position.X), 10, 40);
    }

    [Fact]
    public void Every_preset_in_the_data_is_whole()
    {
        // The lower limit catches data that was not found or was read in part, with which the loop
        // would pass unnoticed.
        Assert.InRange(ParticlePreset.Names.Count(), 52, 500);
        foreach (var name in ParticlePreset.Names)
        {
            var preset = ParticlePreset.Find(name)!;
            Assert.True(ParticlePictures.Names.Contains(preset.Picture), $"{name}: no picture '{preset.Picture}'");
            Assert.True(preset.Then == "" || ParticlePreset.Find(preset.Then) != null, $"{name}: no preset '{preset.Then}'");
            Assert.True(Array.TrueForAll(preset.With, static other => ParticlePreset.Find(other) != null), $"{name}: what should play along?");
            Assert.True(preset.Rate > 0 || preset.PerMetre > 0 || preset.Burst.High > 0, $"{name} emits nothing");
        }
    }

    private static ParticleView Emitter(ParticlePreset preset)
    {
        var view = new Thing("emitter").Add<ParticleView>();
        view.Preset = preset;
        view.Play();
        return view;
    }

    private static int Count(ParticleView view, Predicate<Particle> fits) => Array.FindAll(view.Particles.ToArray(), fits).Length;

    /// <summary>
    /// Two decimals hide rounding errors of the calculation, and adding 0 turns a negative zero, as
    /// from -0.001, into plain zero.
    /// </summary>
    private static Vector3 Round(Vector3 v) => new(MathF.Round(v.X, 2) + 0f, MathF.Round(v.Y, 2) + 0f, MathF.Round(v.Z, 2) + 0f);
}
