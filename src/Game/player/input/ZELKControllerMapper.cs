/// <summary>
/// Gamepads and remotes by logical names. Each family of devices has a map, a text with lines like "BUTTON_A=Action"; the
/// keyboard takes part through the same names.
/// </summary>
[FrameOrder(-95)]
public sealed partial class ZELKControllerMapper : Component
{
    /// <summary>
    /// The numbers are places in m_platformMappings, so a change of order would pair stored texts
    /// with the wrong devices. NONE stands for nothing loaded yet, and MAX is the count.
    /// </summary>
    public enum ControllerMaps { NONE = -1, AMAZON, X360, IOS, ANDROID_GENERIC, SHIELD, TVOS, MAX }

    private const float ControllerStickThreshold = 0.5f, SecondsBetweenLooks = 2;

    private static ZELKControllerMapper? m_instance;
    private static IReadOnlyList<string> m_controllerNames = [];

    private readonly Dictionary<string, string> m_controllerDictionary = [];
    private ControllerMaps m_currentlyLoadedControllerMap = ControllerMaps.NONE;

    /// <summary>By the number of the map.</summary>
    [Stored] public TextAsset?[] m_platformMappings = new TextAsset?[(int)ControllerMaps.MAX];

    /// <summary>There once the game's input has started.</summary>
    [NeverGone] public static ZELKControllerMapper? Instance => m_instance.OrNone();

    public ControllerMaps LoadedMap => m_currentlyLoadedControllerMap;
    public bool ControllerConnected { get; private set; }
    public bool RemoteConnected { get; private set; }

    /// <summary>The map gives the cross as two axes.</summary>
    public bool DpadAsAxis { get; set; }

    protected override void Wake()
    {
        // A second mapper removes its Thing and stops before it loads a map or starts a search, so
        // the first one stays in charge.
        if (m_instance.Alive()) { Thing.Remove(); return; }
        m_instance = this;
        // The keyboard is always there, and speaks through the map of ordinary pads.
        Load(ControllerMaps.ANDROID_GENERIC);
        StartRoutine(CheckForControllers());
    }

    /// <summary>A keyboard is none: with a pad, popups leave the mouse no clicks behind them.</summary>
    public bool HasJoypadConnected() => RemoteConnected || ControllerConnected || PlatformUtils.Instance.IsConsole;

    // ---- reading

    private string Mapped(string name) => m_controllerDictionary.GetValueOrDefault(name, "");

    /// <summary>
    /// The name is looked up at each call, so a newly loaded map counts at once. A name that the
    /// map lacks is passed on as an empty string.
    /// </summary>
    public float GetAxis(string axis) => Input.Axis(Mapped(axis));
    /// <summary>
    /// Zero is returned as it is, since negating a float zero would give minus zero.
    /// </summary>
    public float GetAxisInverted(string axis) => GetAxis(axis) is var value and not 0 ? -value : 0;
    public float GetAxisRaw(string axis) => Input.AxisNow(Mapped(axis));
    public bool GetButton(string button) => Input.IsHeld(Mapped(button));
    public bool GetButtonDown(string button) => Input.IsDown(Mapped(button));
    public bool GetButtonUp(string button) => Input.IsUp(Mapped(button));

    public Vector2 GetDPadAxis()
    {
        if (DpadAsAxis)
        {
            // On these devices the vertical axis is turned round, so that up is positive as it is
            // for the buttons below.
            var isTurned = PlatformUtils.Instance is { IsConsole: true } or { IsAmazonConsole: true } or { IsAmazonFireStick: true };
            return new Vector2(GetAxis("AXIS_DPAD_HORZ"), isTurned ? GetAxisInverted("AXIS_DPAD_VERT") : GetAxis("AXIS_DPAD_VERT"));
        }
        // The first button held wins and there are no diagonals: up and left together give (0, 1).
        // The axes above can give both parts.
        if (GetButton("BUTTON_DPAD_UP")) return Vector2.UnitY;
        if (GetButton("BUTTON_DPAD_DOWN")) return -Vector2.UnitY;
        if (GetButton("BUTTON_DPAD_LEFT")) return -Vector2.UnitX;
        return GetButton("BUTTON_DPAD_RIGHT") ? Vector2.UnitX : Vector2.Zero;
    }

    /// <summary>
    /// The cross or stick answers for as long as it is pushed over, while the arrow key goes
    /// through IsDown, the same test as GetButtonDown.
    /// </summary>
    public bool GetDPadLeft() => Points("HORZ", -1) || Input.IsDown(Key.Left);
    public bool GetDPadRight() => Points("HORZ", 1) || Input.IsDown(Key.Right);
    public bool GetDPadDown() => Points("VERT", -1) || Input.IsDown(Key.Down);
    public bool GetDPadUp() => Points("VERT", 1) || Input.IsDown(Key.Up);

    private bool Points(string way, int sign)
    {
        var isAcross = way == "HORZ";
        // Multiplying by the sign lets one test serve both ways: -0.7 with sign -1 gives 0.7 and
        // counts as left, while a value of just 0.5 does not count. The stick is asked when the
        // cross does not point that way.
        return GetAxis(isAcross ? "AXIS_DPAD_HORZ" : "AXIS_DPAD_VERT") * sign > ControllerStickThreshold
            || GetAxis(isAcross ? "AXIS_LEFT_STICK_HORZ" : "AXIS_LEFT_STICK_VERT") * sign > ControllerStickThreshold;
    }

    // ---- maps

    public void Load(ControllerMaps controllerMap)
    {
        // Loading the same map again costs nothing, so the connecting methods may call this
        // freely. NONE must not be asked for once a map is loaded, as it would index the array at
        // -1.
        if (controllerMap == m_currentlyLoadedControllerMap) return;
        // Set before the text is found: with a missing map LoadedMap still names it, the
        // dictionary is empty, and the error is not logged again by a repeated call.
        m_currentlyLoadedControllerMap = controllerMap;
        m_controllerDictionary.Clear();
        if (m_platformMappings[(int)controllerMap] is { } map) ReadMap(map);
        else ZELK.ZELKLogger.LogError("There is no controller map " + controllerMap, this);
        // Worked out anew for each map, which overwrites a value set from outside. One of the two
        // axes is enough.
        DpadAsAxis = m_controllerDictionary.ContainsKey("AXIS_DPAD_HORZ") || m_controllerDictionary.ContainsKey("AXIS_DPAD_VERT");
    }

    private void ReadMap(TextAsset map)
    {
        foreach (var line in System.Text.Encoding.ASCII.GetString(map.Bytes).Split('\n'))
        {
            // Only the first equals sign divides the line, so a value may hold others. Lines
            // without one are skipped.
            var split = line.IndexOf('=');
            if (split < 0) continue;
            var name = line[..split].Trim();
            // Trimming comes first and also takes off a carriage return. A backslash and n written
            // in the text then become a real line break, which trimming afterwards could remove
            // from the end.
            var value = line[(split + 1)..].Trim().Replace("\\n", "\n");
            // When a name occurs twice, the later line wins.
            if (name != "" && value != "") m_controllerDictionary[name] = value;
        }
    }

    // ---- which device is there

    public void OnControllerDisconnected() { }

    private static bool IsFingerprintReader(string name) => name.Equals("uinput-fpc", StringComparison.OrdinalIgnoreCase);

    public IEnumerator CheckForControllers()
    {
        // The inner loop does not end, so this routine does not either; starting it twice would
        // search twice.
        yield return StartRoutine(CheckForControllersZELK(IsFingerprintReader));
    }

    public IEnumerator CheckForControllersZELK(Func<string, bool> ignore)
    {
        while (true)
        {
            // The first look comes at once, and the wait only after it.
            LookForDevices(Input.JoystickNames, ZELKNativeBinding.GetNumGamepads(), ignore);
            yield return Wait.RealSeconds(SecondsBetweenLooks);
        }
    }

    /// <summary>One look at what is plugged in.</summary>
    public void LookForDevices(IReadOnlyList<string> names, int gamepads, Func<string, bool> ignore)
    {
        // Either source can show that a device is there, but only names are connected: one gamepad
        // without a name gives a count of 1 and changes no flag.
        var count = Math.Max(gamepads, names.Count);
        // A copy, so that taking out the fingerprint reader leaves the caller's list as it was.
        var found = new List<string>(names);
        found.RemoveAll(IsFingerprintReader);
        m_controllerNames = found;
        if (count >= 1)
        {
            // Once something is connected, later looks change nothing while any device remains, so
            // a second pad does not swap the map in the middle of play.
            if (ControllerConnected || RemoteConnected) return;
            // With several names each may load its map, and the last one loaded stays.
            foreach (var name in found) Connect(name, ignore);
            // This can only switch the interface over to keys; losing the device does not switch
            // it back here.
            Interface.IsByKeys |= HasJoypadConnected();
        }
        else if (ControllerConnected)
        {
            // A lost pad goes in two steps. This look puts a remote in its place, with the
            // ordinary map that the keyboard needs too; the next look that still finds nothing
            // clears the remote as well.
            ControllerConnected = false;
            if (!RemoteConnected) ConnectRemote(ControllerMaps.ANDROID_GENERIC);
        }
        else RemoteConnected = RemoteConnected && found.Exists(static name => name == "" || name.Contains("Remote"));
    }

    private void Connect(string name, Func<string, bool> ignore)
    {
        // Known families are tested first, so the ignore function is asked only about names that
        // match none of them.
        if (name.Contains("Thunder") || name.Contains("Amazon Fire Game Controller")) ConnectPad(ControllerMaps.AMAZON);
        else if (name.Contains("NVIDIA")) ConnectPad(ControllerMaps.SHIELD);
        else if (!ignore(name))
        {
            // What cannot be told apart may be a remote. On a desktop it is a pad all the same, with all its buttons.
            ConnectRemote(ControllerMaps.ANDROID_GENERIC);
            // Both flags are then true, except on a Fire Stick, where the device counts as a
            // remote only.
            ControllerConnected = !PlatformUtils.Instance.IsAmazonFireStick;
        }
    }

    private void ConnectPad(ControllerMaps map)
    {
        Load(map);
        ControllerConnected = true;
    }

    private void ConnectRemote(ControllerMaps map)
    {
        // ControllerConnected is left alone, so a device can count as remote and pad at once.
        Load(map);
        RemoteConnected = true;
    }
}
