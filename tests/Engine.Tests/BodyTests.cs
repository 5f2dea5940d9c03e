/*
 * Checks how bodies move, turn, collide and hang together, by running the loop for a number of
 * steps or frames and reading the result from the body or its object. A step lasts 0.02 seconds
 * and a frame a thirtieth of a second, so a frame holds one step or two, and the expected numbers
 * follow from that. Tests that look at speeds count in steps, and those that look at what is shown
 * count in frames.
 */
namespace SharkTide.EngineTests;

public sealed class BodyTests : PhysicsGame
{
    /// <summary>
    /// The one frame lets the body join the simulation, which happens only after the first frame of
    /// its object; steps counted by a test would otherwise begin too early.
    /// </summary>
    private static Body Free(string name = "body")
    {
        var body = new Thing(name).Add<Body>();
        Frames(1);
        return body;
    }

    [Fact]
    public void Forces_last_one_step_and_impulses_act_at_once()
    {
        // With mass 2 and three steps, the force gives 100 / 2 * 0.02 = 1 and then ends, while the
        // constant force acts in each step: 10 / 2 * 0.02 * 3 = 0.3. Accelerations add up and
        // ignore the mass: 50 * 0.02 = 1 on either axis. The impulse gives 4 / 2 = 2 at once. A
        // drag of 25 halves the speed in each step, 8 to 4 to 2 to 1. A speed that is not a number
        // is ignored and the last one stays.
        foreach (var (push, expected) in new (Action<Body>, Vector3)[]
        {
            (static b => b.AddForce(new Vector3(100, 0, 0)), new Vector3(1, 0, 0)),
            (static b => { b.AddAcceleration(new Vector3(50, 0, 0)); b.AddAcceleration(new Vector3(0, 50, 0)); }, new Vector3(1, 1, 0)),
            (static b => b.AddImpulse(new Vector3(0, 4, 0)), new Vector3(0, 2, 0)),
            (static b => b.OwnGravity = true, new Vector3(0, -9.81f * 0.02f * 3, 0)),
            (static b => b.Thing.Add<ConstantForce>().Force = new Vector3(10, 0, 0), new Vector3(0.3f, 0, 0)),
            (static b => { b.Velocity = new Vector3(8, 0, 0); b.Drag = 25; }, new Vector3(1, 0, 0)),
            (static b => { b.Velocity = new Vector3(1, 2, 3); b.FreezePosition = Axes.Z | Axes.X; }, new Vector3(0, 2, 0)),
            (static b => { b.Velocity = new Vector3(1, 2, 3); b.Velocity = new Vector3(float.NaN, 0, 0); }, new Vector3(1, 2, 3)),
            (static b => { b.Velocity = Vector3.One; b.Kinematic = true; b.AddForce(Vector3.One); }, Vector3.Zero),
        })
        {
            Loop.Reset();
            var body = Free();
            body.Mass = 2;
            push(body);
            Steps(3);
            Assert.True(Vector3.Distance(expected, body.Velocity) < 0.001f, $"{expected} but {body.Velocity}");
        }
    }

    [Fact]
    public void Frozen_axes_hold_until_they_are_freed()
    {
        var body = Free();
        body.FreezePosition = Axes.Z;
        body.FreezeRotation = Axes.XY;
        // The first pass runs with the axes frozen, the second after they are freed at the end of
        // the first, so only the second may move along Z or turn.
        for (var i = 0; i < 2; i++)
        {
            // Both speeds are set in each pass, because a frozen axis loses its speed. Freed, five
            // steps at speed 1 lead 0.1 far, well over both limits.
            body.Velocity = Vector3.One;
            body.AngularVelocity = Vector3.One;
            Steps(5);
            Assert.Equal(i == 1, body.Thing.Position.Z > 0.05f);
            Assert.Equal(i == 1, MathF.Abs(body.Thing.Forward.X) > 0.01f);
            body.FreezePosition = body.FreezeRotation = Axes.None;
        }
    }

    [Fact]
    public void It_turns_as_fast_as_it_is_told()
    {
        var body = Free();
        body.AngularVelocity = new Vector3(0, 0, 26);
        Steps(50);
        Assert.Equal(26, body.AngularVelocity.Z, 0.001f);
        // Fifty steps are one second: 26 radians are about 1490 degrees, or 50 after four full
        // turns. One step turns by about 30 degrees, so a tolerance of 12 still notices a step too
        // many or too few.
        Assert.Equal(Maths.Repeat(26 * Maths.ToDegrees, 360), Maths.Repeat(TurnAtLastStep(body), 360), 12f);
    }

    private static float TurnAtLastStep(Body body) => body.Thing.WorldAngles.Z;

    [Fact]
    public void A_new_body_joins_after_the_first_frame_of_its_object()
    {
        Ground();
        var bather = Ball("bather", new Vector3(0, 0.4f, 0));
        bather.Add<Scribe>();
        bather.Add<Watcher>();
        Frames(3);
        Assert.Equal(["frame", "bather began ground"], said[..2]);
    }

    private sealed class Watcher : Component
    {
        private bool seen;
        /// <summary>
        /// Speaks only once, so that later frames cannot take the second place in the list from the
        /// contact.
        /// </summary>
        protected override void Frame() { if (!seen) said.Add("frame"); seen = true; }
    }

    [Fact]
    public void Who_moves_an_object_moves_its_body_and_what_hangs_below()
    {
        var boat = Free("boat");
        var rider = new Thing("rider", boat.Thing, new Vector3(0, 1, 0));
        rider.Add<Body>().Kinematic = true;
        boat.Velocity = new Vector3(10, 0, 0);
        Frames(5);
        Assert.Equal(boat.Thing.Position + Vector3.UnitY, rider.Position);
        boat.Thing.Position = new Vector3(-50, 3, 0);
        // The quarter turn carries the rider's offset from (0, 1, 0) to (-1, 0, 0), which puts it
        // at -50 - 1 = -51.
        boat.Thing.Rotation = Maths.FromAngles(0, 0, 90);
        boat.Velocity = Vector3.Zero;
        Frames(2);
        Assert.Equal(new Vector3(-50, 3, 0), boat.Thing.Position);
        Assert.Equal(-51, rider.Position.X, 0.001f);
        // A place that is not a number is refused, and the boat stays at its last good one.
        boat.Thing.Position = new Vector3(float.NaN, 0, 0);
        Frames(2);
        Assert.Equal(new Vector3(-50, 3, 0), boat.Thing.Position);
    }

    [Fact]
    public void Objects_move_evenly_though_frames_have_one_step_or_two()
    {
        var body = Free();
        body.Velocity = new Vector3(30, 0, 0);
        Frames(2);
        for (var i = 0; i < 10; i++)
        {
            var before = body.Thing.Position.X;
            // Turning an object must not hold it back.
            body.Thing.Rotation = Maths.FromAngles(0, 0, i);
            Frames(1);
            // At speed 30 a frame covers 1, but one step covers 0.6 and two cover 1.2, so the
            // shown place has to lie between steps to advance evenly.
            Assert.Equal(1, body.Thing.Position.X - before, 0.001f);
        }
    }

    [Fact]
    public void A_cage_swings_below_its_boat()
    {
        var boat = new Thing("boat", null, new Vector3(0, 10, 0)).Add<Body>();
        boat.Kinematic = true;
        var cage = new Thing("cage", null, new Vector3(3, 10, 0));
        cage.Add<Body>().OwnGravity = true;
        var hinge = cage.Add<Hinge>();
        hinge.Other = boat;
        // The anchor is in the cage's own space: 3 to the left of it is just where the boat is.
        // The cage thus swings on a radius of 3, and its lowest point is 10 - 3 = 7.
        hinge.Anchor = new Vector3(-3, 0, 0);
        var lowest = 10f;
        for (var i = 0; i < 90; i++)
        {
            Frames(1);
            Assert.Equal(3, Vector3.Distance(cage.Position, boat.Thing.Position), 0.1f);
            lowest = MathF.Min(lowest, cage.Position.Y);
        }
        Assert.Equal(7, lowest, 0.1f);
        // Without its boat the hinge holds no more, and with no ground here the cage falls below
        // zero.
        boat.Thing.RemoveNow();
        Frames(60);
        Assert.True(cage.Position.Y < 0);
    }

    [Fact]
    public void Scale_and_size_zero_are_no_trouble()
    {
        Ground();
        var tusk = new Thing("tusk", null, new Vector3(0, 0.2f, 0)) { Layer = 18, LocalScale = Vector3.Zero };
        tusk.Add<Body>().Mass = 0;
        tusk.Add<BoxCollider>();
        tusk.Add<CapsuleCollider>().Radius = 0;
        Frames(3);
        Assert.True(tusk.Position.IsFinite());
        tusk.LocalScale = new Vector3(2, 4, 2);
        // The bounds follow the new scale at once, before another frame has run.
        Assert.Equal(new Vector3(2, 4, 2), tusk.Get<BoxCollider>()!.WorldBounds.Size);
        Frames(30);
        Assert.True(tusk.Position.Y > 1, "It grew out of the ground.");
    }

    [Fact]
    public void Two_runs_end_alike_to_the_last_bit()
    {
        Assert.Equal(Play(), Play());

        // Both runs must make the same calls to Dice in the same order, so a draw added under a
        // condition that can differ would break the comparison.
        static string Play()
        {
            Loop.Reset();
            Ground(pieces: 40, height: static x => MathF.Sin(x) * 0.7f);
            var things = new List<Thing>();
            for (var i = 0; i < 60; i++)
            {
                var thing = Ball("ball" + i, new Vector3(Dice.Between(-15, 15), Dice.Between(2, 12), 0), Dice.Between(0.2f, 0.8f));
                if (i % 3 == 0) { thing.Add<BoxCollider>(); thing.Get<Body>()!.FastCollisions = true; }
                thing.Get<Body>()!.OwnGravity = true;
                thing.Get<Body>()!.FreezePosition = Axes.Z;
                thing.Get<Body>()!.Velocity = new Vector3(Dice.Between(-5, 5), 0, 0);
                things.Add(thing);
            }
            for (var i = 0; i < 10; i++)
            {
                Frames(15);
                things[i * 5].RemoveNow();
                // It leaves the list too, so that the state at the end is read only from the 50
                // things that remain.
                things.RemoveAt(i * 5);
            }
            var state = "";
            // The raw bits are compared, as rounded text could hide a difference in the last
            // digit.
            foreach (var t in things) state += $"{BitConverter.SingleToInt32Bits(t.Position.X)} {BitConverter.SingleToInt32Bits(t.Rotation.W)} ";
            return state;
        }
    }
}
