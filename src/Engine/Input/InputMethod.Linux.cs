using System.Runtime.InteropServices;
using System.Text;

namespace SharkTide.Engine;

/// <summary>
/// On Linux the letters that steer are heard, but the input method lays its words over the game. So the window opens without one. While a text
/// field listens, a second connection to the screen brings it: there it sees each key first, and all that is written comes from there.
/// </summary>
internal static unsafe partial class InputMethod
{
    private const string Choice = "XMODIFIERS";
    private const int KeyPress = 2, DestroyNotify = 17, LongsOfEvent = 24, MostBytes = 1024;
    private const int ModifiersAt = 20, Control = 4, Alt = 8;
    private const nint KeysMask = 3, PreeditNothing = 8, StatusNothing = 0x400;
    private const int CharacterType = 0, CodeSet = 14;

    /// <summary>Those that also edit unfinished words, by the names that X has for them.</summary>
    private static readonly Dictionary<nint, Key> shared = new()
    {
        [0xff08] = Key.Backspace, [0xff09] = Key.Tab, [0xfe20] = Key.Tab, [0xff0d] = Key.Enter, [0xff1b] = Key.Escape, [0xff50] = Key.Home,
        [0xff51] = Key.Left, [0xff52] = Key.Up, [0xff53] = Key.Right, [0xff54] = Key.Down, [0xff57] = Key.End, [0xff8d] = Key.PadEnter,
        [0xffff] = Key.Delete,
    };

    /// <summary>Empty when the player has none. Then what the window itself hears will do.</summary>
    private static string chosen = "";

    private static nint display, context;

    public static bool IsConnected => display != 0;

    /// <summary>It has ended, or was not there yet: it may come at any time.</summary>
    private static bool IsMissing => chosen != "" && !IsConnected;

    /// <summary>The field gets this key only when the input method has no use for it.</summary>
    public static bool Hears(Key key) => IsConnected && shared.ContainsValue(key);

    /// <summary>From the window library, which looks for one while it opens the window. It reads what only the C library can set.</summary>
    public static void Hide(bool isHidden)
    {
        if (!OperatingSystem.IsLinux()) return;
        if (isHidden) chosen = Environment.GetEnvironmentVariable(Choice) ?? "";
        if (chosen != "") _ = setenv(Choice, isHidden ? "@im=none" : chosen, 1);
    }

    private static void Connect(bool isWriting)
    {
        // Taking leave of the input method first would wait for its answer, and it may have ended.
        if (display != 0) _ = XCloseDisplay(display);
        display = isWriting && chosen != "" ? XOpenDisplay(0) : 0;
        if (display == 0) return;
        _ = XGetInputFocus(display, out var window, out _);
        // In a locale without Chinese its words would be lost on their way.
        if (Marshal.PtrToStringUTF8(nl_langinfo(CodeSet)) != "UTF-8") _ = setlocale(CharacterType, "C.UTF-8");
        XSetLocaleModifiers("");
        var method = XOpenIM(display, 0, 0, 0);
        context = method == 0 ? 0 : XCreateIC(method, "inputStyle", PreeditNothing | StatusNothing, "clientWindow", window, "focusWindow", window, 0);
        if (context == 0) { Connect(false); return; }
        XSetICFocus(context);
        // It also wants to know what is let go: a tap of Shift switches between languages.
        _ = XSelectInput(display, window, KeysMask);
    }

    /// <summary>Adds what was written since the last time, and presses the keys that are left for the field.</summary>
    public static void Read(StringBuilder typed, Action<Key> press)
    {
        var it = stackalloc nint[LongsOfEvent];
        var text = stackalloc byte[MostBytes];
        while (IsConnected && XPending(display) > 0)
        {
            _ = XNextEvent(display, it);
            var kind = *(int*)it;
            // The input method has ended.
            if (kind == DestroyNotify) { Connect(false); return; }
            var modifiers = ((int*)it)[ModifiersAt];
            if (XFilterEvent(it, 0) != 0 || kind != KeyPress || (modifiers & Alt) != 0) continue;
            nint name = 0;
            var length = Xutf8LookupString(context, it, text, MostBytes, &name, out _);
            if (length <= MostBytes && (modifiers & Control) == 0) typed.Append(Encoding.UTF8.GetString(text, length));
            if (shared.TryGetValue(name, out var key)) press(key);
        }
    }

    [DllImport("libc")] private static extern int setenv(string name, string value, int overwrites);
    [DllImport("libc")] private static extern nint setlocale(int category, string locale);
    [DllImport("libc")] private static extern nint nl_langinfo(int item);
    [DllImport(ScreenProbe.Library)] private static extern nint XOpenDisplay(nint name);
    [DllImport(ScreenProbe.Library)] private static extern int XCloseDisplay(nint display);
    [DllImport(ScreenProbe.Library)] private static extern int XGetInputFocus(nint display, out nint window, out int revert);
    [DllImport(ScreenProbe.Library)] private static extern int XSelectInput(nint display, nint window, nint mask);
    [DllImport(ScreenProbe.Library)] private static extern nint XSetLocaleModifiers(string modifiers);
    [DllImport(ScreenProbe.Library)] private static extern nint XOpenIM(nint display, nint database, nint name, nint kind);
    [DllImport(ScreenProbe.Library)]
    private static extern nint XCreateIC(nint method, string name1, nint style, string name2, nint client, string name3, nint focus, nint end);
    [DllImport(ScreenProbe.Library)] private static extern void XSetICFocus(nint context);
    [DllImport(ScreenProbe.Library)] private static extern int XPending(nint display);
    [DllImport(ScreenProbe.Library)] private static extern int XNextEvent(nint display, nint* it);
    [DllImport(ScreenProbe.Library)] private static extern int XFilterEvent(nint* it, nint window);
    [DllImport(ScreenProbe.Library)]
    private static extern int Xutf8LookupString(nint context, nint* it, byte* text, int room, nint* name, out int status);
}
