/*
 * Builds small sea scenes by hand, lets the game run some frames, then checks where things ended
 * up or what push they report. Make assembles the component under test, and Frames moves the game
 * on, so the assertions come after it. The test of the currents in Master_high differs: it loads
 * that scene and uses the player's shark as the viewer.
 */
namespace SharkTide.GameTests;

/// <summary>The surface of the sea, what floats on it, and what streams below it.</summary>
public sealed class WaterTests : FreshGame
{
    /// <summary>
    /// The thing stays off while the component is added and set runs, so the settings are in place
    /// before it is switched on.
    /// </summary>
    private static T Make<T>(Vector3 at = default, Action<T>? set = null) where T : Component, new()
    {
        var thing = new Thing(typeof(T).Name, null, at) { On = false };
        set?.Invoke(thing.Add<T>());
        thing.On = true;
        return thing.Get<T>()!;
    }

    /// <summary>
    /// The expected values follow floor((camera + 16) / 32) * 32: 16 gives 32, -16 gives 0, but
    /// -16.1 already gives -32.
    /// </summary>
    [Theory]
    [InlineData(16, 32)]
    [InlineData(-16, 0)]
    [InlineData(-16.1f, -32)]
    [InlineData(70, 64)]
    public void A_strip_of_the_surface_leaps_ahead_of_the_camera(float camera, float strip)
    {
        var eye = new Thing("eye") { Tag = "MainCamera" };
        var water = Make<ZELK.Water>(set: static w =>
        {
            (w.NumVertsPerRow, w.NumVertsPerCol, w.CellSpacing) = (5, 3, 4);
            w.Add<MeshView>().Material = new Material("water");
        });
        Frames(1);
        var mesh = water.Get<MeshView>()!.Mesh!;
        // Five by three points make 4 * 2 cells of two triangles, hence 16. At a spacing of 4 they
        // span 16 in X and 8 in Z, the latter centred on 1.
        Assert.Equal((15, 16, -3f, 5f, -8f, 8f), (mesh.Points.Length, mesh.TriangleCount, mesh.Low.Z, mesh.High.Z, mesh.Low.X, mesh.High.X));
        eye.Position = new Vector3(camera, 0, 0);
        Frames(1);
        Assert.Equal(strip, water.Thing.Position.X);
    }

    /// <summary>
    /// Strength goes evenly from 6 to 12 over the box's length of 60: 9 in the middle, and still 12
    /// at 50, beyond the end at 30.
    /// </summary>
    [Theory]
    [InlineData(-30, 6)]
    [InlineData(0, 9)]
    [InlineData(30, 12)]
    [InlineData(50, 12)]
    public void A_current_pushes_along_itself(float along, float push)
    {
        var current = Make<WaterCurrent>(new Vector3(5, 2, 0), static c =>
        {
            c.Add<BoxCollider>().Size = new Vector3(60, 14, 10);
            (c.m_strengthStart, c.m_strengthEnd) = (6, 12);
        });
        // A quarter turn points the long X side up, so the push must show in Y alone.
        current.Thing.LocalAngles = new Vector3(0, 0, 90);
        Frames(1);
        var got = current.PushAt(new Vector3(5, 2 + along, 0));
        Assert.Equal(push, got.Y, 0.01f);
        Assert.Equal(0, got.X, 0.01f);
    }

    [Fact]
    public void Every_current_is_seen_from_outside_and_flows_as_it_pushes()
    {
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        Scenes.LoadNow("Master_high");
        var shark = GameLogic.player!.Thing;
        shark.On = true;
        var currents = World.FindAll<WaterCurrent>();
        // Without this count, an empty list would skip the loop and pass.
        Assert.Equal(6, currents.Count);
        foreach (var current in currents)
        {
            var box = current.Get<Collider>()!.WorldBounds;
            shark.Teleport(box.Centre - new Vector3(box.Extents.X + 3, 0, 0));
            Frames(60);
            var (inside, seen) = (0, 0);
            foreach (var cloud in current.Thing.GetAllBelow<ParticleView>())
            {
                foreach (var particle in cloud.Particles)
                {
                    seen++;
                    // A particle counts if it is within 2 units of the box and its velocity has a
                    // part along the push there.
                    if (box.Grown(2).Contains(particle.Position) && Vector3.Dot(particle.Velocity, current.PushAt(particle.Position)) > 0) inside++;
                }
            }
            Assert.True(seen > 100 && inside > seen * 0.8f, $"{inside} of {seen} at {box.Centre}");
        }
    }

    [Fact]
    public void Boats_come_up_and_stay_at_their_water_line()
    {
        Body? body = null;
        var boat = Make<Floater>(new Vector3(3, 0, 0), f =>
        {
            body = f.Add<Body>();
            (f.m_spawnAtWaterLine, f.m_pivotOffsetY, f.m_lockZ) = (false, 0.5f, true);
        });
        boat.Thing.Teleport(new Vector3(3, -4, 0));
        Frames(300);
        Assert.Equal(Axes.Z, body!.FreezePosition);
        // Starting from -4, it must have risen at least 3.2 units.
        Assert.InRange(boat.Thing.Position.Y, -0.8f, 1);
        Assert.Equal(3, boat.Thing.Position.X, 0.01f);
    }
}
