/*
 * Lets a shark swim, leap, lie on land and pass through doors, and checks its position, velocity
 * and attitude after a counted number of frames. Swim puts the shark at a place, Steer and Input
 * hold a direction or key until they are changed, and Frames or Seconds let the game run. Thirty
 * frames make a second. The water's surface is at y = 0, play happens in the plane z = 0, and
 * Thing.Right is the way the nose points.
 */
using Player = ZELK.Player;
using State = AnimControl.State;

namespace SharkTide.GameTests;

/// <summary>How the shark answers the hand, leaps, lies on beaches and goes through doors.</summary>
public sealed class SwimmingTests : SharkGame
{
    /// <summary>
    /// Full speed must be there three frames after the decision, and a reversal must pass -5 within
    /// four. At the end the nose points left with the back up: the shark has turned about the
    /// vertical and has not rolled over.
    /// </summary>
    [Theory]
    [InlineData(ControlMethod.webgl)]
    [InlineData(ControlMethod.joystick)]
    public void It_answers_at_once_and_turns_without_leaving_the_plane(ControlMethod method)
    {
        var shark = Swim();
        GameInput.CurrentControlMethod = method;
        Steer(1, 0);
        Frames(1 + 3); // a decision reaches the water in the next frame
        Assert.InRange(shark.velocity.X, 9, 10);
        Frames(20);
        Steer(-1, 0);
        Frames(1 + 4);
        Assert.True(shark.velocity.X < -5, "it still goes " + shark.velocity);
        for (var i = 0; i < 25; i++)
        {
            Frames(1);
            Assert.InRange(shark.position.Z, -0.01f, 0.01f);
        }
        Assert.True(shark.Thing.Right.X < -0.99f && shark.Thing.Up.Y > 0.99f, $"nose {shark.Thing.Right}, back {shark.Thing.Up}");
    }

    /// <summary>
    /// The key is held for 33 or 133 milliseconds, less than a turn needs. The turn must still run
    /// to its end after the key is up.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void A_short_tap_is_a_whole_turn(int frames)
    {
        var shark = Swim();
        Input.Set(Key.A, true);
        Frames(frames);
        Input.Set(Key.A, false);
        Seconds(1);
        Assert.True(shark.Thing.Right.X < -0.99f && shark.Thing.Up.Y > 0.99f, $"nose {shark.Thing.Right}, back {shark.Thing.Up}");
    }

    [Fact]
    public void The_robot_turns_its_propeller_where_it_is()
    {
        var shark = Swim(SharkType.robo, 40, -30);
        var propeller = shark.Thing.FindBelow("roboshark-propeller")!;
        // Place and turn are kept from before the swim. The propeller has to sit at the origin of
        // its parent, so that turning moves it nowhere, and yet 1 to 2 units from the shark's
        // middle.
        var (place, turn) = (propeller.LocalPosition, propeller.LocalRotation);
        Steer(1, 0);
        Frames(5);
        Assert.InRange(Maths.AngleBetween(turn, propeller.LocalRotation), 20, 180);
        Assert.InRange(Vector3.Distance(propeller.Position, shark.position), 1, 2);
        Assert.InRange(place.Length(), 0, 0.001f);
    }

    [Fact]
    public void A_mouse_that_rests_on_the_shark_holds_it_still()
    {
        var shark = Swim();
        // The middle of the picture, where the camera keeps the shark. After six seconds of
        // settling, neither its speed nor its nose may jitter, as would happen if it kept
        // overshooting the pointer.
        Input.SetPointer(new Vector2(960, 540));
        Input.Set(Key.MouseLeft, true);
        Seconds(6);
        for (var i = 0; i < 20; i++)
        {
            Frames(1);
            Assert.InRange(shark.velocity.Length(), 0, 0.5f);
            Assert.InRange(shark.Thing.Right.Z, -0.1f, 0.1f);
        }
    }

    /// <summary>
    /// Both rows fit a pull of about 30 units per second squared. A speed of 20 rises 20² / 60 =
    /// 6.7 and takes 2 * 20 / 30 = 1.3 seconds; 40 rises 26.7 and takes 2.7.
    /// </summary>
    [Theory]
    [InlineData(20, 6.5f, 1.3f)]
    [InlineData(40, 27, 2.7f)]
    public void A_leap_has_weight(float speed, float top, float seconds)
    {
        var shark = Swim(y: -0.1f);
        shark.MovementControl!.m_breachLock = false;
        shark.velocity = new Vector3(0, speed, 0);
        // The shark is set just above the surface because the loop below runs only while y is over
        // 0. The limit of 200 frames turns an endless flight into a failed check.
        shark.Thing.Teleport(new Vector3(0, 0.05f, 0));
        shark.MovementControl.MoveTowardsVelocity(shark.velocity, true, false);
        var highest = 0f;
        var frames = 0;
        while (shark.position.Y > 0 && frames < 200)
        {
            Frames(1);
            frames++;
            highest = MathF.Max(highest, shark.position.Y);
        }
        Assert.InRange(highest, top * 0.9f, top * 1.1f);
        Assert.InRange(frames / 30f, seconds - 0.15f, seconds + 0.15f);
    }

    /// <summary>
    /// The second number is the bound that the height of the nose must stay under: a slanting leap
    /// must come down clearly nose first, while one straight up may still be almost level.
    /// </summary>
    [Theory]
    [InlineData(0.5f, -0.3f)]
    [InlineData(0, 0.1f)]
    public void It_comes_down_on_the_nose(float x, float lowest)
    {
        var shark = Swim();
        Steer(x, 1);
        Input.Set(Key.Space, true);
        // The first loop waits for the rise and the second for the fall. If the shark never leaps,
        // the second ends at once and the check for a falling speed over 10 fails.
        for (var i = 0; i < 60 && shark.position.Y < 3; i++) Frames(1);
        for (var i = 0; i < 60 && shark.position.Y > 0.5f; i++) Frames(1);
        Assert.True(shark.velocity.Y < -10);
        Assert.True(shark.Thing.Right.Y < lowest && shark.Thing.Right.X > 0.5f, $"nose {shark.Thing.Right}");
    }

    [Fact]
    public void The_player_never_loses_sight_of_it()
    {
        var shark = Swim(SharkType.megalodon, x: 5, y: -19);
        var eye = World.FindByTag("MainCamera")!.Get<Camera>()!;
        Seconds(2);
        Steer(0, 1);
        Input.Set(Key.Space, true);
        // The view runs from 0 to 1 over the height of the picture, so the shark keeps 8 percent
        // away from both edges through 2.5 seconds of sprinting upwards.
        for (var i = 0; i < 75; i++)
        {
            Frames(1);
            Assert.InRange(eye.WorldToView(shark.position).Y, 0.08f, 0.92f);
        }
    }

    [Fact]
    public void Without_a_sprint_it_must_dive_before_it_leaps_again()
    {
        // It starts a little above the water and pushes up for 1.5 seconds, which alone must not
        // lift it out again. A sprint does so within 12 frames, with no dive before it.
        var shark = Swim(y: 0.3f);
        Steer(0, 1);
        Frames(45);
        Assert.True(shark.position.Y < 0.3f, "it got out again at once");
        Input.Set(Key.Space, true);
        Frames(12);
        Assert.True(shark.position.Y > 1, "the sprint did not lift it");
    }

    [Fact]
    public void A_sprint_is_used_up_and_comes_back()
    {
        var shark = Swim();
        Steer(0, -0.01f);
        Input.Set(Key.Space, true);
        // The sprint uses about 30 points a second, one a frame, so the 99 points down to 1.01
        // take 3.3 seconds. If it never ran down, the count would end over 200 and fail the range.
        var frames = 0;
        while (shark.boostPower > 30.4f / 30 && frames++ < 200) Frames(1);
        Assert.InRange(frames / 30f, 3.15f, 3.4f);
        Input.Set(Key.Space, false);
        shark.boostPower = 0;
        // Power returns at about 20 a second: 4.8 seconds bring 96, and 5.1 would bring 102 but
        // stop at 100.
        Seconds(4.8f);
        Assert.InRange(shark.boostPower, 90, 99);
        Seconds(0.3f);
        Assert.Equal(100, shark.boostPower);
        shark.IsGoldRush = true;
        Input.Set(Key.Space, true);
        Seconds(1);
        Assert.True(shark.isBoosting);
        Assert.Equal(100, shark.boostPower);
    }

    /// <summary>
    /// The share is in tenths of the base speed: 3.3 is a third of it, 10 all of it and 15 half as
    /// much again. Steering left leads down the beach, so after eight more seconds each shark must
    /// be swimming.
    /// </summary>
    [Theory]
    [InlineData(SharkType.reef, State.beached, 3.3f)]
    [InlineData(SharkType.megalodon, State.beached, 10)]
    [InlineData(SharkType.ghost, State.swim, 15)]
    [InlineData(SharkType.vudivuzed, State.beached, 10)]
    public void On_land_it_lies_crawls_slides_or_walks(SharkType type, State does, float shareOfSpeed)
    {
        var shark = Swim(type, 60, 7);
        Seconds(2);
        Assert.True(shark.isBeached);
        Assert.Equal(does, shark.animControl!.state);
        Steer(-1, 0);
        Seconds(0.4f);
        Assert.InRange(shark.velocity.Length() / shark.baseSpeed * 10, shareOfSpeed * 0.8f, shareOfSpeed * 1.25f);
        Seconds(8);
        Assert.False(shark.isBeached);
        Assert.Equal(State.swim, shark.animControl.state);
    }

    [Fact]
    public void A_long_body_that_stood_on_the_beach_trails_again_once_it_is_washed_off()
    {
        var shark = Swim(SharkType.vudivuzed, 60, 7);
        Seconds(2);
        Assert.False(shark.Get<EelPartFollow>()!.On);
        shark.Thing.Teleport(new Vector3(0, -8, 0));
        Seconds(0.5f);
        Assert.True(shark.Get<EelPartFollow>()!.On);
    }

    /// <summary>
    /// All three together give 2 * 1.25 * 0.5 = 1.25. No frame runs between setting the states and
    /// asking for the speed, so nothing has time to wear off.
    /// </summary>
    [Theory]
    [InlineData("", 1)]
    [InlineData("boost", 2)]
    [InlineData("rush", 1.25f)]
    [InlineData("shock", 0.5f)]
    [InlineData("boost rush shock", 1.25f)]
    public void Its_speed_is_a_product(string state, float factor)
    {
        var shark = Swim();
        if (state.Contains("boost")) shark.SetAction(true);
        shark.IsGoldRush = state.Contains("rush");
        if (state.Contains("shock")) shark.ShockStackingDamage.AddAttack("eel", 0, 9);
        Assert.Equal(shark.baseSpeed * factor, shark.GetSpeed(), 3);
    }

    [Fact]
    public void A_door_takes_it_in_and_lets_it_out()
    {
        var shark = Swim();
        var door = Door(new Vector3(8, -8, 0));
        var other = Door(new Vector3(-20, -10, 0));
        // The shark is closed to attacks and to other doors from this call on, before any frame
        // has run. Two seconds later it has gone 10 to 14 units deep, out of the plane of play.
        shark.OnPortalEnter(door);
        Assert.False(shark.CanEnterPortal() || shark.CanBeAttacked() || shark.CachedCollider!.On);
        Seconds(2);
        Assert.InRange(shark.position.Z, 10, 14);
        // The test itself carries the shark to the other door, and only then tells it to come out.
        // It must shoot out faster than it swims, then get its collider and control back and
        // return to z = 0.
        shark.Thing.Teleport(other.insidePoint.Position);
        shark.OnPortalExit(other);
        Seconds(0.5f);
        Assert.InRange(shark.velocity.Length(), 11.99f, 17.51f);
        Seconds(2);
        Assert.Equal(Player.CinematicState.none, shark.cinematicState);
        Assert.True(shark.CachedCollider.On && shark.CanEnterPortal());
        Steer(1, 0);
        Seconds(1);
        Assert.True(shark.velocity.X > 9 && MathF.Abs(shark.position.Z) < 0.01f, $"{shark.velocity} at {shark.position}");
    }

    [Fact]
    public void The_leash_pulls_to_the_mouse_and_a_button_does_not()
    {
        var shark = Swim();
        // The camera looks at the shark: right of the middle is right of it.
        Input.SetPointer(new Vector2(1500, 540));
        Input.Set(Key.MouseLeft, true);
        Frames(12);
        Assert.InRange(shark.velocity.X, 9, 10.1f);
        Assert.False(shark.isBoosting);
        // One point of power is gone almost at once. With the key still held, the speed must fall
        // back to normal and not to nothing.
        shark.boostPower = 1;
        Input.Set(Key.Space, true);
        Seconds(1);
        Assert.InRange(shark.velocity.Length(), 9, 10.1f); // out of breath, but not out of hand
        Input.Set(Key.Space, false);
        Input.Set(Key.MouseLeft, false);
        Seconds(3);
        Assert.InRange(shark.velocity.Length(), 0, 0.3f);
        // The button lies under the pointer, 540 to the right of the middle: 960 + 540 = 1500. The
        // same press that pulled the shark before now belongs to the button and must not move it.
        Ui.Button(Ui.Canvas("hud"), "!", Skin.Go, new Vector2(540, 0), new Vector2(200, 200));
        Frames(2);
        Input.Set(Key.MouseLeft, true);
        Frames(12);
        Assert.InRange(shark.velocity.Length(), 0, 0.3f);
    }
}
