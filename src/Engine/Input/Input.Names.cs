namespace SharkTide.Engine;

/// <summary>Logical axes and buttons: what the game asks for by name, whatever device it comes from.</summary>
public static partial class Input
{
    /// <summary>A key as an axis needs a third of a second to its end and back, like a thumb on a stick.</summary>
    private const float KeySpeed = 3;

    private sealed class AxisState(Stick stick, Key[] less, Key[] more)
    {
        public readonly Stick Stick = stick;
        public readonly Key[] Less = less, More = more;
        public float Value, Raw;
    }

    private static readonly Dictionary<string, AxisState> axes = new()
    {
        ["Horizontal"] = new(Stick.LeftX, [Key.A, Key.Left], [Key.D, Key.Right]),
        ["Vertical"] = new(Stick.LeftY, [Key.S, Key.Down], [Key.W, Key.Up]),
        ["RightHorizontal"] = new(Stick.RightX, [], []),
        ["RightVertical"] = new(Stick.RightY, [], []),
        ["TriggerL"] = new(Stick.TriggerL, [], []),
        ["TriggerR"] = new(Stick.TriggerR, [], []),
    };

    /// <summary>Those that every game has. It adds its own.</summary>
    private static readonly Dictionary<string, Key[]> buttons = new()
    {
        ["Action"] = [Key.Space, Key.LeftShift, Key.RightShift, Key.MouseRight, Key.GamepadSouth],
        ["Cancel"] = [Key.Escape],
        ["Back"] = [Key.GamepadEast],
        ["Submit"] = [Key.Enter, Key.PadEnter, Key.GamepadSouth],
        ["Pause"] = [Key.GamepadStart],
        ["Select"] = [Key.GamepadSelect],
        ["L1"] = [Key.GamepadL1],
        ["R1"] = [Key.GamepadR1],
        ["Button5"] = [Key.Left, Key.A],
        ["Button6"] = [Key.Right, Key.D],
        ["Button7"] = [Key.Up, Key.W],
        ["Button8"] = [Key.Down, Key.S],
        ["DPadUp"] = [Key.GamepadUp],
        ["DPadDown"] = [Key.GamepadDown],
        ["DPadLeft"] = [Key.GamepadLeft],
        ["DPadRight"] = [Key.GamepadRight],
    };

    /// <summary>-1 to 1, smoothed for keys; exactly 0 when nobody steers, and for a name that does not exist.</summary>
    public static float Axis(string name) => axes.TryGetValue(name, out var axis) ? Seen(axis, axis.Value) : 0;

    /// <summary>The same without smoothing.</summary>
    public static float AxisNow(string name) => axes.TryGetValue(name, out var axis) ? Seen(axis, axis.Raw) : 0;

    private static float Seen(AxisState axis, float value) => isAllTaken ? 0 : isKeyboardTaken ? Tilted(axis.Stick) : value;

    /// <summary>A logical button of this game, for good. A script that presses it takes the first key.</summary>
    public static void AddButton(string name, params Key[] keys) => buttons[name] = keys;

    /// <summary>Whether a logical button has this name.</summary>
    public static bool IsButton(string name) => buttons.ContainsKey(name);

    public static bool IsHeld(string button) => Any(button, held);

    /// <summary>True in the one frame in which the button went down.</summary>
    public static bool IsDown(string button) => Any(button, down);

    /// <summary>True in the one frame in which the button was let go.</summary>
    public static bool IsUp(string button) => Any(button, up);

    private static bool Any(string button, bool[] state)
    {
        if (!buttons.TryGetValue(button, out var keys)) return false;
        foreach (var key in keys) if (state[(int)key] && !IsTaken(key)) return true;
        return false;
    }

    private static void AdvanceAxes()
    {
        foreach (var axis in axes.Values)
        {
            var stick = Tilted(axis.Stick);
            var keys = (AnyHeld(axis.More) ? 1 : 0) - (AnyHeld(axis.Less) ? 1 : 0);
            IsAnyUsed |= stick != 0;
            axis.Raw = stick != 0 ? stick : keys;
            if (stick != 0) { axis.Value = stick; continue; }
            if (keys * axis.Value < 0) axis.Value = 0;
            axis.Value = Maths.MoveTowards(axis.Value, keys, KeySpeed * Clock.FrameSeconds);
        }
    }

    private static bool AnyHeld(Key[] keys)
    {
        foreach (var key in keys) if (held[(int)key]) return true;
        return false;
    }
}
