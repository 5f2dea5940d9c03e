/*
 * Drives the shark with simulated fingers, pads, keys, a mouse and gravity, and checks the
 * velocity, boost or tilt that comes out. A case sets the input first and then lets frames run,
 * because the game takes input up as its frames pass. Touch begins the leash cases, and At turns
 * an offset from the shark into pixels for whatever is pointed at in the world. The tilt cases
 * make a GameInput of their own and need no shark. CurrentControlMethod is static, so the touch
 * and tilt cases set it anew.
 */
using Maps = ZELKControllerMapper.ControllerMaps;

namespace SharkTide.GameTests;

/// <summary>Hands, keys, pads and tilted devices: what becomes of them.</summary>
public sealed class SteeringTests : SharkGame
{
    // ---- the leash, in units from the shark; the shark of these cases may swim at 10

    [Theory]
    [InlineData(1, 0, 2.857f, false)]
    [InlineData(0.5f, 0, 2, false)]
    [InlineData(0, -3.5f, 10, false)]
    [InlineData(5, 5, 10, false)]
    [InlineData(9, 0, 10, true)]
    [InlineData(0, 6.5f, 10, true)]
    public void A_finger_pulls_the_shark_by_its_distance(float x, float y, float speed, bool boosts)
    {
        // Speed grows in proportion up to 3.5 units: 1 / 3.5 of 10 is 2.857. Half a unit would
        // give 1.43, but 2 is expected, so slow pulls have a floor. Distance alone does not decide
        // the boost: (5, 5) is 7.07 away and does not boost, while 6.5 straight up does.
        var (shark, leash) = Touch(x, y);
        // Asked directly with a top speed of 10, so the rows hold whatever speed the shark itself
        // has.
        leash.CalcSharkDesiredVelocity(10, false);
        Assert.InRange(leash.SharkDesiredVel.Length(), speed * 0.99f, speed * 1.01f);
        Assert.Equal(boosts, shark.isBoosting);
        // A finger lifted where it was pressed is no swipe, so its boost must be over within two
        // frames.
        Input.SetFinger(0, false, At(shark, x, y));
        Frames(2);
        Assert.False(shark.isBoosting);
    }

    [Fact]
    public void A_swipe_goes_on_boosting_after_the_finger_has_left()
    {
        var (shark, _) = Touch(-3, 0);
        // The finger crosses 0.8 units a frame, from -3 to 2.6, and lifts at 3. At is asked again
        // in each frame because the shark and the camera move meanwhile.
        for (var i = 0; i < 8; i++)
        {
            Input.SetFinger(0, true, At(shark, -3 + i * 0.8f, 0));
            Frames(1);
        }
        Input.SetFinger(0, false, At(shark, 3, 0));
        Frames(20);
        Assert.True(shark.isBoosting);
        Seconds(3);
        Assert.False(shark.isBoosting);
        Seconds(3);
        Assert.InRange(shark.velocity.Length(), 0, 0.5f);
    }

    [Fact]
    public void Whoever_lets_go_and_presses_again_at_once_steers_on()
    {
        var (shark, _) = Touch(-5, 0);
        Input.SetFinger(0, false, At(shark, -5, 0));
        // One frame without a finger lies between the presses. The velocity must follow the second
        // press and not glide on to the left.
        Frames(1);
        Input.SetFinger(0, true, At(shark, 5, 0));
        Seconds(1);
        Assert.True(shark.velocity.X > 2);
    }

    [Theory]
    [InlineData(48.6f, 5, false)]
    [InlineData(97.2f, 10, false)]
    [InlineData(165, 10, true)]
    public void The_pad_on_the_screen_appears_below_the_finger(float way, float speed, bool boosts)
    {
        Swim();
        var controls = App.gameInput.Thing;
        // The controls are switched before the scene is loaded again, and the shark is fetched
        // only after that, so that it is the one of the new scene.
        controls.Get<TouchControlsLeash>()!.On = false;
        controls.Get<UITouchControlsDPad>()!.On = true;
        Scenes.LoadNow("SwimLab");
        Frames(3);
        var shark = GameLogic.player!;
        GameInput.CurrentControlMethod = ControlMethod.touch;
        Assert.Equal(TouchControlsType.dpad, App.gameInput.touchControlsType);
        Input.SetFinger(0, true, new Vector2(700, 400));
        Frames(2);
        // Pixels count upwards, so a smaller y pulls down. The pull is full at 97.2 pixels, and
        // half of that gives 5; 165 pixels add the boost but leave the desired velocity at 10.
        Input.SetFinger(0, true, new Vector2(700, 400 - way));
        Frames(2);
        var pad = shark.m_touchControls!;
        pad.CalcSharkDesiredVelocity(10, false);
        Assert.Equal(-speed, pad.SharkDesiredVel.Y, 2);
        Assert.Equal(boosts, shark.isBoosting);
        Input.SetFinger(0, false, default);
        Seconds(0.5f);
        // The frames have worked with the shark's own speed, not with 10, so it is divided out.
        // About half the pull is left after 0.5 seconds and none after 1.1.
        Assert.InRange(pad.SharkDesiredVel.Length() / shark.GetSpeed() * 10 / speed, 0.35f, 0.65f);
        Seconds(0.6f);
        Assert.Equal(Vector2.Zero, pad.SharkDesiredVel);
    }

    /// <summary>
    /// Presses a finger x and y units from a resting shark and runs one frame, so that the controls
    /// have seen it before the case goes on.
    /// </summary>
    private static (ZELK.Player, TouchControls) Touch(float x, float y)
    {
        var shark = Swim();
        Seconds(3); // the camera has come to rest
        GameInput.CurrentControlMethod = ControlMethod.touch;
        Input.SetFinger(0, true, At(shark, x, y));
        Frames(1);
        return (shark, shark.m_touchControls!);
    }

    /// <summary>
    /// The result is good only for the moment of the call: once the shark or the camera has moved,
    /// the same pixels mean another offset.
    /// </summary>
    private static Vector2 At(ZELK.Player shark, float x, float y) =>
        World.FindByTag("MainCamera")!.Get<Camera>()!.WorldToScreen(shark.position + new Vector3(x, y, 0)).XY();

    // ---- pads

    [Theory]
    [InlineData("uinput-FPC", false, false, Maps.ANDROID_GENERIC)]
    [InlineData("NVIDIA Controller v01.04", true, false, Maps.SHIELD)]
    [InlineData("Amazon Fire Game Controller", true, false, Maps.AMAZON)]
    [InlineData("Thunder", true, false, Maps.AMAZON)]
    [InlineData("Wireless Controller", true, true, Maps.ANDROID_GENERIC)]
    public void Pads_are_known_by_their_names(string name, bool isPad, bool isRemote, Maps map)
    {
        Swim();
        var pads = ZELKControllerMapper.Instance!;
        pads.LookForDevices([name], 0, static _ => false);
        Assert.Equal((isPad, isRemote), (pads.ControllerConnected, pads.RemoteConnected));
        Assert.Equal(map, pads.LoadedMap);
        // Two empty searches are made before the pad must count as gone. After that the space key
        // answers for BUTTON_A, and a name that no pad has gives false instead of failing.
        pads.LookForDevices([], 0, static _ => false);
        pads.LookForDevices([], 0, static _ => false);
        Assert.False(pads.HasJoypadConnected());
        Input.Set(Key.Space, true);
        Frames(1);
        Assert.True(pads.GetButton("BUTTON_A") && !pads.GetButton("BUTTON_OF_NO_PAD"));
    }

    [Fact]
    public void With_a_pad_plugged_in_whoever_is_used_last_steers()
    {
        var shark = Swim();
        ZELKControllerMapper.Instance!.LookForDevices(["Wireless Controller"], 0, static _ => false);
        GameInput.ChooseControlMethod();
        void Mouse(bool isHeld)
        {
            Input.SetPointer(At(shark, 5, 0));
            Input.Set(Key.MouseLeft, isHeld);
            Seconds(1);
        }
        // Two rounds, so that control must pass from the stick to the mouse and back again. Each
        // device is let go before the other is used.
        foreach (var _ in (int[])[1, 2])
        {
            Steer(-1, 0);
            Seconds(1);
            Assert.True(shark.velocity.X < -2);
            Steer(0, 0);
            Mouse(true);
            Assert.True(shark.velocity.X > 2);
            Mouse(false);
        }
        // The stick ends the glide to where the mouse let go.
        Steer(-1, 0);
        Seconds(1);
        Steer(0, 0);
        Seconds(2);
        // 0.5f is a tolerance; a whole number in this place, as in the cases below, counts
        // decimals.
        Assert.Equal(0, shark.velocity.X, 0.5f);
    }

    [Fact]
    public void A_stick_gives_directions_and_keys_answer_at_once()
    {
        Swim();
        Steer(1, 1);
        Frames(1);
        // A push into the corner is cut to length 1, which leaves 1 / √2 on each axis. A push of
        // 0.6 is shorter than that and comes through unchanged.
        Assert.Equal(0.7071f, App.gameInput.tiltX, 3);
        Steer(0, 0);
        Seconds(0.5f);
        Steer(-0.6f, 0);
        Frames(1);
        Assert.Equal(-0.6f, App.gameInput.tiltX, 3);
        Assert.True(ZELKControllerMapper.Instance!.GetDPadLeft() && !ZELKControllerMapper.Instance.GetDPadRight());
        Steer(0, 0);
        Seconds(0.5f);
        Assert.Equal((0, 0), (App.gameInput.tiltX, App.gameInput.tiltY));
        Input.Set(Key.D, true);
        Frames(1);
        Assert.Equal(1, App.gameInput.tiltX);
    }

    // ---- tilting

    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(18, 0.8f, 0)]
    [InlineData(18, 1, 0.5f)]
    [InlineData(0.9f, 0.03f, 0.5f)]
    [InlineData(9, 0.6f, 0.5f)]
    public void Tilting_steers_from_the_way_the_device_was_held(float degrees, float steers, float sensitivity)
    {
        var input = new Thing("input").Add<GameInput>();
        GameInput.CurrentControlMethod = ControlMethod.tilt;
        input.m_tiltFilter = 1;
        input.tiltSensitivity = sensitivity;
        // Calibration must come before the device is turned, as it fixes what counts as level. The
        // answer is not linear: at sensitivity 0.5, 0.9 degrees give 0.03 but ten times the angle
        // gives 0.6, twenty times as much.
        input.CalibrateTilt();
        // Turned about its long edge: what lay along z now pulls to the side too.
        var (sin, cos) = MathF.SinCos(degrees * Maths.ToRadians);
        input.Acceleration = () => new Vector3(0, sin, -cos);
        Frames(2);
        Assert.Equal(steers, new Vector2(input.tiltX, input.tiltY).Length(), 2);
    }

    [Fact]
    public void On_its_edge_a_device_keeps_its_last_direction()
    {
        var input = new Thing("input").Add<GameInput>();
        GameInput.CurrentControlMethod = ControlMethod.tilt;
        input.m_tiltFilter = 1;
        // All of gravity lies along y and nothing is left in z. The position must be flagged, and
        // the tilt must stay finite, because a NaN would spread through whatever is computed from
        // it.
        input.Acceleration = static () => new Vector3(0, 1, 0);
        Frames(3);
        Assert.True(input.isDodgyCalibratePosition);
        Assert.True(float.IsFinite(input.tiltX) && float.IsFinite(input.tiltY));
    }
}
