/*
 * Checks the particles of a run in two forms: emitters lent from pools and hung on an owner, and
 * bursts drawn by one shared view for each effect. Free counts what a pool can still lend, and
 * Burst finds the shared view whose particle count shows whether something was emitted. The tests
 * start a sea with Swim, let effects come and go over frames or seconds, and compare counts or
 * playing states. Further tests look at garbage and cost, the mesh and the cloud of specks, and
 * shared materials.
 */
using ID = ParticleManager.ID;

namespace SharkTide.GameTests;

/// <summary>Particles of a run: what is lent comes back, and what is asked for is seen.</summary>
public sealed class EffectTests : SharkGame
{
    private const int Most = 500;

    /// <summary>How many of an effect can be had right now. They are given back at once.</summary>
    private static int Free(ID id)
    {
        // Takes emitters until the pool gives null or 500 are held, so a result of 500 means "at
        // least that many". All are freed again, which leaves the pool as full as it was.
        var taken = new List<Emitter>();
        while (taken.Count < Most && ParticleManager.Allocate(id) is { } emitter) taken.Add(emitter);
        foreach (var emitter in taken) ParticleManager.Free(id, emitter);
        return taken.Count;
    }

    /// <summary>
    /// Returned as a dictionary so that two counts can be compared as a whole, with a lost emitter
    /// showing up under its own effect.
    /// </summary>
    private static Dictionary<ID, int> FreeOfAll()
    {
        var free = new Dictionary<ID, int>();
        foreach (var id in (ID[])[ID.bubbleStream, ID.bubbleStreamLite, ID.bubbleSphere, ID.surfaceTrailSmall, ID.surfaceTrailLarge,
            ID.smoke, ID.dustSmall, ID.laserStunBlue, ID.laserStunBlueLarge, ID.poisonCloud, ID.swimmerSplash])
        {
            free[id] = Free(id);
        }
        return free;
    }

    /// <summary>
    /// Finds the view by a name built from the effect, so it depends on how the batches are named.
    /// An unknown name ends in a null reference.
    /// </summary>
    private static ParticleView Burst(ID id) => World.Find<BatchedParticleManager>()!.Thing.FindBelow($"ParticleBatcher(PS_{id})")!.Get<ParticleView>()!;

    [Fact]
    public void All_effects_are_free_again_after_two_hundred_creatures_came_and_went()
    {
        Swim();
        var before = FreeOfAll();
        Assert.Equal(50, before[ID.bubbleSphere]);
        for (var i = 0; i < 200; i++)
        {
            var creature = SpawnerManager.Spawn(Templates.Get("creatures/Tuna")!, null, new Vector3(i % 20 - 30, -8, 0), Quaternion.Identity, 1, -1);
            var splasher = creature.Add<Splasher>();
            // Each tuna carries a wake, bubbles and one attached effect, so several pools are used
            // at once.
            splasher.m_doSurfaceWake = splasher.m_doUnderWaterBubbles = true;
            // Each third effect ends by itself after 0.2. The others have no end of their own and
            // can come back only because their owner goes.
            ParticleManager.SpawnAttached(i % 2 == 0 ? ID.poisonCloud : ID.laserStunBlue, creature, i % 3 == 0 ? 0.2f : Emitter.InfiniteLife);
            // Covers an emitter that was switched off before its owner went. The pool may have
            // nothing left, hence the "?.".
            if (i % 7 == 0) ParticleManager.SpawnAttached(ID.bubbleStream, creature, Emitter.InfiniteLife)?.SwitchOff();
            Frames(2);
            // Some are eaten, some are culled, and some go down with all that hangs on them.
            if (i % 5 == 0) creature.Remove(); else SpawnerManager.KillObject(creature, i % 2 == 0);
        }
        // Emitters whose last particles are still fading may not be back yet, so the count waits
        // four seconds.
        Seconds(4);
        Assert.Equal(before, FreeOfAll());
    }

    [Fact]
    public void Every_leap_splashes_out_and_in()
    {
        var shark = Swim(x: -25);
        int Drops() => Burst(ID.splashJumpSmall).Count + Burst(ID.splashJumpMedium).Count;
        int Dives() => Burst(ID.splashSmall).Count + Burst(ID.splashMedium).Count + Burst(ID.splashLarge).Count;
        for (var i = 0; i < 10; i++)
        {
            // Each leap starts 0.17 deeper, from 3.1 down to 4.63, so the shark meets the surface
            // at a different point of its movement each time.
            shark.Thing.Teleport(new Vector3(-25, -3.1f - i * 0.17f, 0), Quaternion.Identity);
            Steer(0, 1);
            var (leapt, dived) = (false, false);
            for (var frame = 0; frame < 150 && !dived; frame++)
            {
                if (shark.position.Y > 0.5f) Steer(0, -1);
                // A new splash is seen as a rise in the number of particles within one frame. A
                // dive counts only after the leap, so a splash on the way up cannot pass for one
                // on the way down.
                var (drops, dives) = (Drops(), Dives());
                Frames(1);
                leapt |= Drops() > drops;
                dived |= leapt && Dives() > dives;
            }
            Assert.True(leapt, $"leap {i} made no splash");
            Assert.True(dived, $"dive {i} made no splash");
            // Lets the old splashes fade, so that the next leap starts with low counts.
            Seconds(2);
        }
    }

    /// <summary>
    /// The rows lie on both sides of a depth of 2. Above it an emitter is still lent, but its view
    /// does not play.
    /// </summary>
    [Theory]
    [InlineData(-1.9f, false)]
    [InlineData(-2.1f, true)]
    public void Bubbles_stay_below_the_surface(float height, bool bubbles)
    {
        Swim();
        var owner = new Thing("owner", null, new Vector3(-30, height, 0));
        var emitter = ParticleManager.SpawnAttached(ID.bubbleStream, owner, Emitter.InfiniteLife)!;
        Seconds(1);
        Assert.Equal(bubbles, emitter.Get<ParticleView>()!.IsPlaying);
    }

    [Fact]
    [LogsFault("laserStunSmall")]
    public void Slow_computers_keep_half_of_the_large_pools()
    {
        // The device type is set in the callback that runs before the sea is started, because the
        // size of the pools depends on it.
        Swim(before: static () => PlatformUtils.Instance.deviceType = PlatformUtils.DeviceType.low);
        // Nobody wears a laser.
        Assert.Equal([25, 30, 3, 4, 0], [Free(ID.poisonCloud), Free(ID.laserStunBlueLarge), Free(ID.dustSmall), Free(ID.rocketJet), Free(ID.laserStunSmall)]);
    }

    [Fact]
    public void A_trail_is_as_dense_however_fast_its_owner_moves()
    {
        Swim();
        var owner = new Thing("owner", null, new Vector3(-30, -8, 0));
        var trail = owner.Add<AttachedParticleEmitter>();
        (trail.ParticlesToEmit, trail.ParticleWorldOffset, trail.EmissionRate) = (ID.batchedBubble, Vector3.Zero, 2);
        float Used(float x, int frames)
        {
            // Set to zero before each move, so the result is what this move alone asked for.
            trail.AmountEmitted = 0;
            owner.Position = new Vector3(x, -8, 0);
            Frames(frames);
            return trail.AmountEmitted;
        }
        // Settles the trail at its starting place; the next call then measures a move of exactly
        // 3.
        Used(-30, 1);
        // A move of 3 in one frame and 90 frames on the spot both ask for 3, so density follows
        // distance and time, not the number of frames.
        Assert.Equal(3, Used(-27, 1), 0.51f);
        Assert.Equal(3, Used(-27, 90), 0.51f);
        var before = Burst(ID.batchedBubble).Count;
        // A jump of 5000 is counted in full, yet no more than 500 particles may really appear,
        // which keeps a teleport from flooding the view.
        Assert.Equal(5000, Used(4973, 1), 0.51f);
        Assert.InRange(Burst(ID.batchedBubble).Count - before, 1, 500);
    }

    [Fact]
    public void Foam_follows_whoever_keeps_moving_at_the_surface()
    {
        Swim();
        var boat = new Thing("boat", null, new Vector3(-30, 0, 0));
        var body = boat.Add<Body>();
        boat.Add<Splasher>().m_doSurfaceWake = true;
        var frames = 0;
        do
        {
            // Set again each frame, so that the speed is still 5 when the splasher looks at it.
            body.Velocity = new Vector3(5, 0, 0);
            Frames(1);
            frames++;
        }
        while (frames < 60 && boat.GetBelow<Emitter>()!.isPaused);
        // Foam needs lasting movement: at speed 5 it starts in the 17th frame. Slowing down to 3
        // pauses it within a single frame.
        Assert.Equal(17, frames);
        body.Velocity = new Vector3(3, 0, 0);
        Frames(1);
        Assert.True(boat.GetBelow<Emitter>()!.isPaused);
    }

    [Fact]
    public void A_handle_kept_too_long_does_not_disturb_the_next_owner()
    {
        Swim();
        var owner = new Thing("owner", null, new Vector3(-30, -8, 0));
        var old = ParticleManager.SpawnAttached(ID.dustSmall, owner, 0.5f)!;
        Seconds(4);
        Assert.False(old.Thing.On);
        // The emitter is back in its pool, and its former owner switches it on all the same. The
        // next loan must still work.
        old.SwitchOn();
        var next = ParticleManager.SpawnAttached(ID.dustSmall, owner, 0.5f)!;
        Seconds(0.3f);
        // Proves that the pool handed out the very same emitter; with another one the test would
        // say nothing about old handles.
        Assert.Same(old, next);
        Assert.True(next.Get<ParticleView>()!.Count > 0);
    }

    [Fact]
    public void Lifetimes_stand_still_while_the_game_is_paused()
    {
        Swim();
        var owner = new Thing("owner", null, new Vector3(-30, -8, 0));
        var emitter = ParticleManager.SpawnAttached(ID.smoke, owner, 1)!;
        // The pause lasts three times the lifetime of 1, so a clock that ran on would end the
        // effect. Afterwards 1.1 seconds are enough to use up what was left.
        App.pausedForResults = true;
        Seconds(3);
        Assert.Equal((true, true), (emitter.isPlaying, emitter.Get<ParticleView>()!.IsPlaying));
        App.pausedForResults = false;
        Seconds(1.1f);
        Assert.False(emitter.Get<ParticleView>()!.IsPlaying);
    }

    [Fact]
    public void Blood_is_never_shown_and_mines_know_where_they_are()
    {
        Swim();
        var at = new Vector3(-30, -8, 0);
        ParticleManager.EmitBatchedParticle(ID.bloodCloud, at);
        // Spawning blood gives null and emitting it draws nothing, so callers must be ready to get
        // no emitter.
        Assert.Null(ParticleManager.SpawnAttached(ID.bloodTrail, GameLogic.player!.Thing, 1));
        // At a height of exactly 0 the mine still counts as under water, and 0.01 above it does
        // not. The view without bubbles must be empty first, so that its particles can be traced
        // to the second blast.
        ParticleManager.EmitMineExplosion(at with { Y = 0 });
        Assert.Equal((0, true, false), (Burst(ID.bloodCloud).Count, Burst(ID.mineExplosion).Count > 0, Burst(ID.mineExplosionNoBubbles).Count > 0));
        ParticleManager.EmitMineExplosion(at with { Y = 0.01f });
        Assert.True(Burst(ID.mineExplosionNoBubbles).Count > 0);
    }

    [Fact]
    public void Foam_behind_the_shark_grows_with_its_speed()
    {
        var shark = Swim(SharkType.greatWhite, x: -25);
        // Without this the shark's own movement would change the speed that is being tested.
        shark.Get<PlayerMovementControl>()!.On = false;
        string Shown(float speed)
        {
            shark.Thing.Teleport(new Vector3(-25, -0.3f, 0));
            shark.velocity = new Vector3(speed, 0, 0);
            Frames(4);
            var trails = shark.Thing.GetAllBelow<Emitter>().FindAll(static e => e.id.ToString().StartsWith("surfaceTrail", StringComparison.Ordinal));
            // Joins the names of all running trails, so two at once would fail as surely as the
            // wrong one.
            return string.Join(' ', trails.FindAll(static e => !e.isPaused).ConvertAll(static e => e.id.ToString()));
        }
        Assert.Equal(["", "surfaceTrailSmall", "surfaceTrailMedium", "surfaceTrailLarge"], [Shown(0.5f), Shown(4), Shown(9), Shown(15)]);
    }

    [Fact]
    public void A_quiet_frame_of_effects_leaves_no_garbage()
    {
        Swim();
        // The shark alone in the water, with its paused effects and the specks around it.
        Seconds(8);
        // Allows 100 a frame on average over 60 frames. The eight seconds before let the start of
        // the run pass, so that its allocations are not counted.
        Assert.InRange(Garbage.Measure(static () => Frames(60)), 0, 60 * 100);
    }

    private static double CostOfFrame(Action<int> before)
    {
        // Lives outside the measured action, so the number goes on rising from turn to turn and
        // the bursts keep changing. One turn plays ten frames, hence the division by 10.
        var frame = 0;
        return Yardstick.Measure(() => { for (var i = 0; i < 10; i++) { before(frame++); Frames(1); } }, turns: 12) / 10;
    }

    [Fact]
    public void A_feast_of_effects_costs_little()
    {
        Swim();
        Seconds(3);
        var quiet = CostOfFrame(static _ => { });
        ID[] following = [ID.bubbleStream, ID.bubbleSphere, ID.laserStunBlue, ID.poisonCloud, ID.smoke, ID.surfaceTrailMedium];
        for (var i = 0; i < 40; i++)
        {
            var owner = new Thing("owner", null, new Vector3(i - 20, -6, 0));
            ParticleManager.SpawnAttached(following[i % following.Length], owner, Emitter.InfiniteLife);
        }
        ID[] bursts = [ID.batchedBubble, ID.splashMedium, ID.mineExplosion, ID.goldShine, ID.meshGibs, ID.ignited];
        void Burst(int frame)
        {
            // One burst every third frame: frames 0, 3 and 6 take the first three effects, and
            // after 18 frames the list starts again.
            if (frame % 3 == 0)
                ParticleManager.EmitBatchedParticle(bursts[frame / 3 % bursts.Length], new Vector3(frame % 20 - 10, -3, 0));
        }
        // The first pass fills the sea with particles and its result is dropped; the second
        // measures the full load.
        CostOfFrame(Burst);
        var busy = CostOfFrame(Burst);
        var particles = 0;
        foreach (var view in World.FindAll<ParticleView>()) particles += view.Count;
        // Guards the measurement: an almost empty sea would pass the limit on cost without proving
        // anything.
        Assert.True(particles > 600, $"only {particles} particles");
        Assert.True(busy - quiet < 0.1, $"{particles} particles cost {busy - quiet:0.000} yardsticks a frame");
    }

    [Theory]
    [InlineData("effects/specks")]
    [InlineData("effects/there is no such text")]
    [LogsFault("there is no such text")]
    public void Specks_of_a_sea_are_one_mesh_within_their_box(string atlas)
    {
        var thing = new Thing("specks");
        var view = thing.Add<MeshView>();
        var specks = thing.Add<ZELKParticles>();
        (specks._Quality, specks._AtlasName) = (ZELKParticles.eZELKParticleQualityLevel.eHighQuality, atlas);
        specks._Material = new Material("plankton").Set("_MainTex", Picture.White);
        (specks._PlanktonCountHighQuality, specks._BubblesCountHighQuality) = (200, 50);
        (specks._LowerWorldX, specks._UpperWorldX, specks._LowerWorldY, specks._UpperWorldY) = (-20, 30, -12, 0);
        // The mesh is built during this frame, so all settings must be made before it.
        Frames(1);
        var mesh = view.Mesh!;
        // Each speck is a square of 4 points and 2 triangles: 250 specks give 1000 points and 1500
        // indices.
        Assert.Equal((1000, 1500), (mesh.Points.Length, mesh.Triangles.Length));
        Assert.All(mesh.Points[..800], static p => Assert.True(p is { X: >= -20 and <= 30, Y: >= -12 and <= 0 }));
        // The first 800 points belong to the 200 plankton, spread through the box. The last 200
        // are the 50 bubbles, which start on its floor at -12.
        Assert.All(mesh.Points[800..], static p => Assert.Equal(-12, p.Y));
        // Holds for the missing atlas as well: it is logged, but it must not lead to infinite or
        // undefined coordinates.
        Assert.All(mesh.Coordinates, static c => Assert.True(float.IsFinite(c.X) && float.IsFinite(c.Y)));
    }

    [Fact]
    public void The_cloud_of_specks_hides_near_the_surface()
    {
        var shark = Swim();
        var cloud = ParticleView.AddTo(new Thing("specks"), "plankton")!;
        cloud.Thing.Add<PlanktonController>().m_CheckAgainstWaterHeight = true;
        Frames(2);
        bool At(float height)
        {
            shark.Thing.Teleport(new Vector3(-25, height, 0));
            Frames(1);
            return cloud.Visible;
        }
        // The calls run in order on one cloud, so it has to hide at -4 and come back at -7; the
        // limit lies between the two.
        Assert.Equal([true, false, false, true], [At(-8), At(-4), At(-3), At(-7)]);
        Assert.InRange(Vector3.Distance(cloud.Thing.Position, shark.position), 0, 3);
    }

    [Fact]
    [LogsFault("nonsense")]
    public void Looks_are_shared_and_their_clock_goes_round()
    {
        Swim();
        Assert.NotNull(ShaderManager.goldMaterial);
        // Reading the property twice must give one object. A new material at each read would break
        // the sharing.
        Assert.Same(ShaderManager.goldMaterial, ShaderManager.goldMaterial);
        Assert.NotSame(ShaderManager.goldMaterial, ShaderManager.rockMaterial);
        Assert.Equal("creature_Alpha", ShaderManager.GetAlphaVariant("creature"));
        Assert.Null(ShaderManager.GetAlphaVariant("nonsense"));
        var before = Stage.Globals.Get("_UnitTime").X;
        Seconds(120);
        // After 120 seconds the value is expected only 0.2 above the start, so the clock does not
        // simply count on.
        Assert.Equal(before + 0.2f, Stage.Globals.Get("_UnitTime").X, 0.01f);
    }
}
