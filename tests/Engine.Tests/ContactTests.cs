/*
 * Checks what bodies do when they touch and what their listeners are told. A test places balls,
 * boxes, capsules or ground, adds a Scribe to those that should listen, sets velocities and runs
 * frames; the Scribe's lines gather in said, in the order they were told, as "who began whom" and
 * the like. Positions and velocities are then compared with values worked out from the shapes,
 * where a ball has a radius of 0.5 unless a test gives another. Bodies fall only in tests that
 * switch on OwnGravity.
 */
namespace SharkTide.EngineTests;

public sealed class ContactTests : PhysicsGame
{
    [Fact]
    public void A_ball_falls_onto_the_ground_and_rests_there()
    {
        Ground();
        var ball = Ball("ball", new Vector3(0.3f, 2, 0));
        ball.Get<Body>()!.OwnGravity = true;
        ball.Add<Scribe>();
        Frames(60);
        // The centre rests one radius above the ground, at 0.5; the range leaves room for sinking
        // in a little.
        Assert.InRange(ball.Position.Y, 0.47f, 0.51f);
        Assert.Equal("ball began ground", said[0]);
        // A second "began" would mean that the ball had lost the ground and hopped while settling.
        Assert.Single(said, "ball began ground");
        Assert.Equal("ball stays ground", said[^1]);
    }

    [Fact]
    public void Both_sides_see_normal_and_speed_from_their_own_place()
    {
        // The centres are 1.02 apart, so 0.02 lies between the surfaces, and closing at 5 units a
        // second they meet at once.
        var left = Ball("left", new Vector3(-1.02f, 0, 0)).Add<Scribe>();
        var right = Ball("right", default).Add<Scribe>();
        left.Get<Body>()!.Velocity = new Vector3(3, 0, 0);
        right.Get<Body>()!.Velocity = new Vector3(-2, 0, 0);
        Frames(3);
        Assert.Equal(["left began right", "right began left"], said[..2]);
        // The normal points from the other one towards the listener: to the left for the left
        // ball, to the right for the right one.
        foreach (var (scribe, sign) in new[] { (left, -1), (right, 1) })
        {
            Assert.Equal(sign, scribe.Last!.Normal.X, 0.001f);
            Assert.Same(scribe.Thing, scribe.Last.OwnCollider.Thing);
        }
        Assert.Equal(right.Thing, left.Last!.Other);
        Assert.Equal(right.Get<Body>(), left.Last.OtherBody);
        // Neither ball bounces, so they end with a common speed.
        Assert.Equal(0, left.Get<Body>()!.Velocity.X - right.Get<Body>()!.Velocity.X, 0.01f);
    }

    [Theory]
    // The colliders sit on "head" below "shark"; these objects listen.
    [InlineData("shark", "shark began rock")]
    [InlineData("head", "head began rock")]
    [InlineData("shark head", "head began rock")]
    public void The_nearest_listener_up_to_the_body_hears_of_a_contact(string listeners, string expected)
    {
        var sea = new Thing("sea");
        sea.Add<Scribe>();
        var shark = new Thing("shark", sea);
        shark.Add<Body>().Velocity = new Vector3(5, 0, 0);
        // The head has a collider but no body of its own, so it moves with the body of the shark,
        // and its contacts count as the shark's.
        var head = Ball("head", new Vector3(1, 0, 0), body: false, under: shark);
        // Contains looks for the name within the text, so "shark head" makes both listen; then the
        // head, being nearer to the collider, is the one that hears.
        foreach (var thing in new[] { shark, head }) if (listeners.Contains(thing.Name)) thing.Add<Scribe>();
        var rock = Ball("rock", new Vector3(2.05f, 0, 0), body: false);
        rock.Add<Scribe>();
        Frames(3);
        // The rock hears of "shark" in each row: the other side is named by its body's object, not
        // by the collider that was hit.
        Assert.Equal([expected, "rock began shark"], said[..2]);
        // The sea listens too, but lies above the body, where the search for a listener has ended.
        Assert.DoesNotContain(said, static s => s.StartsWith("sea"));
    }

    [Fact]
    public void The_speed_in_a_contact_is_the_one_before_the_bounce()
    {
        Ball("wall", new Vector3(2, 0, 0), body: false);
        var ball = Ball("ball", default);
        ball.Get<SphereCollider>()!.Bounce = 0.5f;
        var speed = Vector3.Zero;
        var scribe = ball.Add<Scribe>();
        // Keeps the first contact's speed; a later call must not overwrite it with one from after
        // the bounce.
        scribe.Then = () => { if (speed == Vector3.Zero) speed = scribe.Last!.RelativeVelocity; };
        ball.Get<Body>()!.Velocity = new Vector3(10, 0, 0);
        Frames(10);
        // The relative velocity is the other's minus one's own: 0 - 10 = -10. With a bounce of 0.5
        // the ball then returns at 5.
        Assert.Equal(new Vector3(-10, 0, 0), speed);
        Assert.Equal(-5, ball.Get<Body>()!.Velocity.X, 0.1f);
    }

    [Fact]
    public void Seams_between_triangles_of_flat_ground_trip_nobody()
    {
        Ground(pieces: 40);
        var rod = new Thing("rod", null, new Vector3(-18, 0.5f, 0)) { Layer = 18 };
        var body = rod.Add<Body>();
        body.OwnGravity = true;
        body.FreezeRotation = Axes.All;
        body.FastCollisions = true;
        var capsule = rod.Add<CapsuleCollider>();
        (capsule.Axis, capsule.Height) = (Axis.X, 2);
        rod.Add<Scribe>();
        // Lets the rod settle first, so that the landing does not disturb the speed measured
        // below.
        Frames(5);
        body.Velocity = new Vector3(10, 0, 0);
        Frames(60);
        // In 60 frames the rod slides 20 units over many seams; a contact with the edge of a
        // triangle would take some of its speed or lift it off, and lifting would bring a second
        // "began".
        Assert.Equal(10, body.Velocity.X, 0.01f);
        Assert.InRange(rod.Position.Y, 0.45f, 0.52f);
        Assert.Single(said, "rod began ground");
    }

    [Fact]
    public void Who_swims_against_the_ground_touches_it_in_every_step()
    {
        Ground(height: static x => x * x * -0.02f);
        var shark = new Thing("shark", null, new Vector3(-8, 0.6f, 0)) { Layer = 8 };
        var body = shark.Add<Body>();
        (body.FastCollisions, body.FreezePosition, body.FreezeRotation) = (true, Axes.Z, Axes.XY);
        (shark.Add<CapsuleCollider>().Axis, shark.Get<CapsuleCollider>()!.Height) = (Axis.X, 3);
        shark.Add<Scribe>();
        for (var i = 0; i < 30; i++)
        {
            // A mover writes the velocity once a frame, which may have two steps.
            (body.Velocity, body.AngularVelocity) = (new Vector3(8, -4, 0), default);
            Frames(1);
        }
        Assert.Single(said, "shark began ground");
        // Contacts are told once a step, so 30 frames can bring more than 40 lines. Fewer would
        // mean steps in which the shark, though pushed down, was found clear of the ground.
        Assert.True(said.Count > 40, $"{said.Count} steps with contact");
    }

    [Theory]
    [InlineData(true, 200, 1.5f)]
    [InlineData(false, 200, 10)]
    [InlineData(true, 20, 1.5f)]
    public void Only_those_with_fast_collisions_stop_at_thin_walls(bool fast, float speed, float endsNear)
    {
        var wall = new Thing("wall", null, new Vector3(2.05f, 0, 0));
        // The wall reaches from 2.0 to 2.1, so a ball of radius 0.5 that stops at it has its
        // centre at 1.5. At speed 200 it travels 6.7 units a frame, far more than wall and ball
        // together measure.
        wall.Add<BoxCollider>().Size = new Vector3(0.1f, 10, 10);
        var ball = Ball("ball", new Vector3(-1, 0.2f, 0));
        ball.Add<Scribe>();
        var body = ball.Get<Body>()!;
        (body.FastCollisions, body.Velocity) = (fast, new Vector3(speed, 0, 0));
        Frames(12);
        // Without fast collisions endsNear is a lower limit: the ball has passed the wall, and
        // nobody heard of a contact.
        if (!fast) { Assert.True(ball.Position.X > endsNear); Assert.Empty(said); return; }
        Assert.Equal(endsNear, ball.Position.X, 0.03f);
        Assert.Equal("ball began wall", said[0]);
    }

    [Fact]
    public void A_fast_shot_skips_nobody_on_its_way()
    {
        // The fish stand 0.9 apart while the shot covers 2 units a frame, so looking just at where
        // it ends up would miss some of them.
        for (var i = 0; i < 3; i++) Ball("fish" + i, new Vector3(2 + i * 0.9f, 0, 0), 0.1f, body: false).Add<Scribe>();
        var shot = Ball("shot", default, 0.1f, trigger: true).Get<Body>()!;
        (shot.FastCollisions, shot.Velocity) = (true, new Vector3(60, 0, 0));
        Frames(5);
        // The order matters as well: fish are told along the path, nearest first.
        Assert.Equal(["fish0 entered shot", "fish1 entered shot", "fish2 entered shot"], said.FindAll(static s => s.Contains("entered")));
        Assert.Equal(3, said.FindAll(static s => s.Contains("left")).Count);
    }

    [Fact]
    public void A_foreseen_contact_that_does_not_happen_is_none()
    {
        // Fast, and passing closely above the wall.
        var wall = new Thing("wall", null, new Vector3(2, 0, 0));
        wall.Add<BoxCollider>();
        // The box reaches up to 0.5 and the ball down to 0.52, so 0.02 stays free. A search along
        // the path may foresee a contact here, but it must neither be told nor change the
        // velocity.
        var ball = Ball("ball", new Vector3(0, 1.02f, 0));
        ball.Add<Scribe>();
        var body = ball.Get<Body>()!;
        (body.FastCollisions, body.Velocity) = (true, new Vector3(100, 0, 0));
        Frames(5);
        Assert.Empty(said);
        Assert.Equal(new Vector3(100, 0, 0), body.Velocity);
    }

    [Fact]
    public void What_was_pressed_into_the_ground_comes_back()
    {
        Ground();
        var ball = Ball("ball", new Vector3(0.3f, 0.5f, 0));
        (ball.Get<Body>()!.FreezePosition, ball.Get<Body>()!.OwnGravity) = (Axes.X | Axes.Z, true);
        var press = new Thing("press", null, new Vector3(0, 6, 0)) { Layer = 18 };
        press.Add<BoxCollider>().Size = new Vector3(9, 9, 9);
        press.Add<Body>().Kinematic = true;
        // The underside of the press starts at 6 - 4.5 = 1.5 and sinks 0.1 a frame until the
        // ball's centre is below the surface. The limit of 99 ends the test if the ball never
        // gives way.
        for (var i = 0; ball.Position.Y > -0.2f; i++)
        {
            press.Position -= new Vector3(0, 0.1f, 0);
            Frames(1);
            Assert.True(i < 99);
        }
        press.Position = new Vector3(0, 50, 0);
        Frames(120);
        // The way out must lead up, although the centre had already passed to the wrong side of
        // the surface.
        Assert.Equal(0.49f, ball.Position.Y, 0.02f);
    }

    [Fact]
    public void A_nose_turned_into_the_ground_comes_out_again()
    {
        Ground();
        var shark = new Thing("shark", null, new Vector3(0, 0.8f, 0)) { Layer = 18 };
        shark.Add<Body>().FreezePosition = Axes.Z;
        var trunk = shark.Add<CapsuleCollider>();
        (trunk.Axis, trunk.Height, trunk.Radius) = (Axis.X, 4, 0.7f);
        var head = Ball("head", new Vector3(1.44f, 0, 0), radius: 0.4f, body: false, under: shark);
        Frames(3);
        // Turning by -90 degrees about Z points the nose straight down, which puts the head's
        // centre at 0.8 - 1.44 = -0.64, below the ground at 0.
        shark.Rotation = Maths.About(Vector3.UnitZ, -90);
        Frames(60);
        Assert.True(head.Position.Y > 0.35f, $"{head.Position}");
    }

    /// <summary>The far slope of the ridge faces away from all of the body but its nose.</summary>
    [Fact]
    public void Nobody_is_drawn_into_the_ridge_that_his_nose_hangs_over()
    {
        // The ridge has its top at x = 0. Tilted down by 20 degrees, the middle of the shark's
        // rounded nose starts near x = 0.83, beyond the top, while the rest of the body lies
        // before it.
        Vector2[] line = [new(-20, -0.8f), new(-1, -0.15f), default, new(0.6f, -0.75f), new(1, -1.4f), new(20, -1.4f)];
        new Thing("ground").Add<LandCollider>().SetOutline(line);
        var shark = new Thing("shark", null, new Vector3(-1.5f, 1.8f, 0)) { Layer = 18 };
        shark.Rotation = Maths.About(Vector3.UnitZ, -20);
        var body = shark.Add<Body>();
        (body.FreezePosition, body.FreezeRotation) = (Axes.Z, Axes.XY);
        var trunk = shark.Add<CapsuleCollider>();
        (trunk.Axis, trunk.Height, trunk.Radius) = (Axis.X, 7.5f, 1.275f);
        for (var i = 0; i < 60; i++)
        {
            // Written anew in each frame, so the push into the ground never lets up. Without
            // resistance the shark would fall from 1.8 to below -1 within 9 frames.
            body.Velocity = new Vector3(1, -10, 0);
            Frames(1);
            Assert.True(shark.Position.Y > -1, $"{i} {shark.Position}");
        }
    }

    [Fact]
    public void Boxes_come_to_rest_on_each_other_and_on_land()
    {
        Ground();
        var boxes = new List<Thing>();
        for (var i = 0; i < 3; i++)
        {
            // The boxes start with gaps of 0.1 and more below them and drop into the pile, each
            // 0.1 further to the side than the one under it.
            var box = new Thing("box" + i, null, new Vector3(0.1f * i, 0.6f + i * 1.1f, 0)) { Layer = 18 };
            var body = box.Add<Body>();
            body.OwnGravity = true;
            body.FreezePosition = Axes.Z;
            body.FreezeRotation = Axes.XY;
            box.Add<BoxCollider>().Friction = 0.5f;
            boxes.Add(box);
        }
        Frames(150);
        for (var i = 0; i < 3; i++)
        {
            // Boxes of height 1 rest with their centres at 0.5, 1.5 and 2.5. The checks of X and
            // speed fail on a pile that slides or trembles.
            Assert.Equal(0.5f + i, boxes[i].Position.Y, 0.05f);
            Assert.Equal(0.1f * i, boxes[i].Position.X, 0.1f);
            Assert.True(boxes[i].Get<Body>()!.Velocity.Length() < 0.05f);
        }
    }
}
