/*
 * Asks Physics for rays, spheres and swept capsules and compares names, order and distances with
 * values worked out by hand. Most tests share the scene that Row builds, and Names turns hits into
 * one line of text, so that a wrong order fails as well as a wrong distance. The last test has no
 * fixed answers: it changes balls at random and compares each search with a plain look at all of
 * them.
 */
namespace SharkTide.EngineTests;

public sealed class QueryTests : PhysicsGame
{
    /// <summary>From left to right: ball (18), box (9), rod (18, trigger), and the ground below them all.</summary>
    private static void Row()
    {
        Ball("ball", new Vector3(-4, 2, 0), body: false);
        // Turned by 45 degrees, a square with side 1.414 has its corners 1 from the centre, so
        // from x = -9 a ray meets it after 8.
        var box = new Thing("box", null, new Vector3(0, 2, 0)) { Layer = 9, Rotation = Maths.FromAngles(0, 0, 45) };
        box.Add<BoxCollider>().Size = new Vector3(MathF.Sqrt(2));
        var rod = new Thing("rod", null, new Vector3(4, 2, 0)) { Layer = 18 };
        rod.Add<CapsuleCollider>().IsTrigger = true;
        Ground();
    }

    private static string Names(List<Hit> hits) =>
        string.Join(" ", hits.ConvertAll(static h => FormattableString.Invariant($"{h.Thing.Name}@{h.Distance:0.##}")));

    [Theory]
    [InlineData(-9, 2, 1, 0, 99, -1, true, "ball@4.5 box@8 rod@12.5")]
    [InlineData(9, 2, -1, 0, 99, -1, true, "rod@4.5 box@8 ball@12.5")]
    [InlineData(-9, 2, 1, 0, 99, 1 << 18, true, "ball@4.5 rod@12.5")]
    [InlineData(-9, 2, 1, 0, 99, -1, false, "ball@4.5 box@8")]
    [InlineData(-9, 2, 1, 0, 8.5f, -1, true, "ball@4.5 box@8")]
    // Beginning inside the ball, the box, the rod.
    [InlineData(-4.2f, 2, 1, 0, 99, -1, true, "box@3.2 rod@7.7")]
    [InlineData(0.1f, 2.1f, 1, 0, 99, -1, true, "rod@3.4")]
    [InlineData(4, 2.8f, 0, -1, 99, -1, true, "ground@2.8")]
    // From below the ground does not stop a ray.
    [InlineData(4, -1, 0, 1, 99, -1, true, "rod@2")]
    [InlineData(4, 9, 0, -1, 99, -1, true, "rod@6 ground@9")]
    [InlineData(4, 9, 0, 0, 99, -1, true, "")]
    public void Rays_meet_what_they_enter(float x, float y, float dx, float dy, float length, int layers, bool triggers, string expected)
    {
        Row();
        var hits = new List<Hit>();
        // The direction is three times too long on purpose: distances must come out in units of
        // the world all the same. The single ray below gets it unscaled and must agree.
        Physics.RayAll(new Vector3(x, y, 0), new Vector3(dx, dy, 0) * 3, hits, length, layers, triggers);
        Assert.Equal(expected, Names(hits));
        Assert.Equal(hits.Count > 0, Physics.Ray(new Vector3(x, y, 0), new Vector3(dx, dy, 0), out var first, length, layers, triggers));
        if (hits.Count == 0) return;
        Assert.Equal(hits[0].Collider, first.Collider);
        // The normal should face the ray. The box is met at a corner, where a side's normal leans
        // by 45 degrees and gives -0.707, which is 0.293 off and needs the wider tolerance.
        Assert.Equal(-1, Vector3.Dot(first.Normal, new Vector3(dx, dy, 0)), first.Thing.Name == "box" ? 0.3f : 0.02f);
    }

    [Theory]
    [InlineData(0, 2, 3.45f, -1, true, "box ground")]
    [InlineData(0, 2, 3.55f, -1, true, "ball box rod ground")]
    [InlineData(0, 2, 3.55f, -1, false, "ball box ground")]
    [InlineData(0, 2, 3.55f, 1 << 18, true, "ball rod")]
    [InlineData(0.8f, 2.8f, 0.1f, -1, true, "")]
    [InlineData(-4, 2, 0, -1, true, "ball")]
    public void Spheres_find_what_they_touch_oldest_first(float x, float y, float radius, int layers, bool triggers, string expected)
    {
        Row();
        var found = new List<Collider>();
        // The ball's rim is 3.5 away from the middle, so 3.45 misses it and 3.55 touches. The
        // point (0.8, 2.8) lies within the box's upright bounds but 0.42 from its slanted side, so
        // a radius of 0.1 finds nothing.
        Physics.Overlap(new Vector3(x, y, 0), radius, found, layers, triggers);
        Assert.Equal(expected, string.Join(" ", found.ConvertAll(static c => c.Thing.Name)));
        Assert.Equal(expected != "", Physics.Touches(new Vector3(x, y, 0), radius, layers, triggers));
        var buffer = new Collider[2];
        // With an array the result is the number written, at most its length, not the number
        // touched.
        Assert.Equal(Math.Min(2, found.Count), Physics.Overlap(new Vector3(x, y, 0), radius, buffer, layers, triggers));
    }

    [Fact]
    public void A_swept_capsule_meets_its_start_and_its_way()
    {
        Row();
        var hits = new List<Hit>();
        // It begins in the ball, hence distance 0. The box's corner is at x = -1, which the
        // capsule of radius 0.5 reaches with its centre at -1.5, after 2.5.
        Physics.SweepCapsule(new Vector3(-4, 2, 0), new Vector3(-4, 3, 0), 0.5f, Vector3.UnitX, 9, hits);
        Assert.Equal("ball@0 box@2.5 rod@7", Names(hits));
        // The same list is passed again without clearing; only the ground may be in it afterwards.
        Physics.SweepCapsule(new Vector3(-2, 2, 0), new Vector3(-2, 3, 0), 0.5f, -Vector3.UnitY, 9, hits);
        Assert.Equal("ground@1.5", Names(hits));
    }

    [Fact]
    public void Whatever_changes_is_seen_at_once()
    {
        var parent = new Thing("parent");
        var ball = Ball("ball", default, under: parent);
        var sphere = ball.Get<SphereCollider>()!;
        // The steps build on each other, so their order matters. With the parent at 5, radius 6
        // reaches the origin; scale 0.5 makes it 3, which does not; the centre -10, also halved,
        // then brings the ball back to 0.
        foreach (var (change, seen) in new (Action, bool)[]
        {
            (() => { }, true),
            (() => parent.Position = new Vector3(5, 0, 0), false),
            (() => sphere.Radius = 6, true),
            (() => sphere.On = false, false),
            (() => sphere.On = true, true),
            (() => ball.LocalScale = new Vector3(0.5f), false),
            (() => sphere.Centre = new Vector3(-10, 0, 0), true),
            (() => ball.Layer = 3, false),
            (() => ball.Layer = 18, true),
            (() => parent.RemoveNow(), false),
        })
        {
            change();
            // No frame passes between a change and the question.
            Assert.Equal(seen, Physics.Touches(default, 0.1f, 1 << 18));
        }
    }

    [Fact]
    public void An_island_lets_rays_out_and_nobody_in()
    {
        // The points run clockwise, which leaves the outside on the left of each side, as with the
        // ground drawn from left to right.
        new Thing("island").Add<LandCollider>().SetOutline([new(-2, -1), new(-2, 1), new(2, 1), new(2, -1)], closed: true);
        foreach (var way in new[] { Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY })
        {
            Assert.True(Physics.Ray(way * -9, way, out var hit));
            Assert.Equal(-way, hit.Normal);
            // Starting inside, the ray meets the sides from behind and passes.
            Assert.False(Physics.Ray(default, way, out _));
        }
        Assert.Equal(new Vector3(2, 0.5f, 0), World.Find<LandCollider>()!.Nearest(new Vector3(5, 0.5f, 0)));
    }

    [Fact]
    public void Whatever_happened_a_search_finds_what_looking_at_each_finds()
    {
        var things = new List<Thing>();
        var found = new List<Collider>();
        for (var round = 0; round < 3000; round++)
        {
            var thing = things.Count > 0 ? Dice.Pick(things) : null;
            // Numbers without a case, or whose condition fails, leave the scene alone in this
            // round.
            switch (Dice.Int(0, 12))
            {
                case 0 or 1 or 2 when things.Count < 150:
                    things.Add(Ball("ball", Somewhere(), Dice.Between(0, 1) < 0.2f ? 9 : 0.5f, body: Dice.Chance(0.5f), trigger: Dice.Chance(0.5f)));
                    break;
                case 3: thing?.RemoveNow(); if (thing != null) things.Remove(thing); break;
                case 4 when thing != null: thing.Position = Somewhere(); break;
                case 5 when thing != null: thing.On = !thing.On; break;
                case 6 when thing != null: thing.Get<SphereCollider>()!.Radius = Dice.Between(0, 12); break;
                case 7 when thing != null: thing.Get<SphereCollider>()!.On ^= true; break;
                // The speed shows only when a later round runs a frame.
                case 8 when thing?.Get<Body>() is { } body: body.Velocity = Somewhere(); break;
                case 9: Frames(1); break;
            }
            // Searching only every fifth round lets several changes pile up before they are looked
            // at.
            if (round % 5 > 0) continue;
            var (at, radius) = (Somewhere(), Dice.Between(0, 5));
            Physics.Overlap(at, radius, found);
            // FindAll keeps the order in which the balls were made, so the search must return the
            // oldest first too.
            var expected = things.FindAll(t => t.IsActive && t.Get<SphereCollider>()!.On
                && Vector3.Distance(t.Position, at) <= t.Get<SphereCollider>()!.Radius + radius);
            Assert.Equal(expected, found.ConvertAll(static c => c.Thing));
        }

        static Vector3 Somewhere() => new(Dice.Between(-30, 30), Dice.Between(-5, 5), 0);
    }
}
