using System.Globalization;
using System.Linq;
using System.Security.Cryptography;
using System.Text;

namespace ZELK;

/// <summary>Facing tests, version numbers, texts, and small helpers for objects and collections.</summary>
public static class ZELKUtilities
{
    private const int LongestLoggedText = 10;

    public static bool m_showMovementArea;
    public static readonly DateTime UnixEpoch = DateTime.UnixEpoch;

    // ---- facing

    /// <summary>Whether an actor seen from the side looks at another; the angle is a cosine, 1 straight ahead.</summary>
    public static bool isFacing(Thing from, Thing to, float angle) => isFacing(from.Position, to.Position, from.Right, angle);

    public static bool isFacing(Vector3 from, Vector3 to, Vector3 direction, float angle) =>
        Vector3.Dot((to - from).Unit(), direction) >= angle;

    // ---- rectangles

    public static Vector2 BottomLeft(FastBounds2D bounds) => new(bounds.x0, bounds.y0);
    public static Vector2 BottomRight(FastBounds2D bounds) => new(bounds.x1, bounds.y0);
    public static Vector2 TopLeft(FastBounds2D bounds) => new(bounds.x0, bounds.y1);
    public static Vector2 TopRight(FastBounds2D bounds) => new(bounds.x1, bounds.y1);
    public static FastBounds2D ToFastBounds2D(Rect rect) => new(rect.X, rect.Y, rect.Width, rect.Height);
    public static void DrawGizmoBox(FastBounds2D bounds) => Util.DrawDebugBounds2D(bounds);

    /// <summary>A titled box on a canvas, with a mark for where a stick stands. The caller takes it away again.</summary>
    public static Thing DrawControllerAxis(string axisName, Rect boxRect, Vector2 axis)
    {
        // The rectangle counts from the upper left corner.
        var size = new Vector2(boxRect.Width, boxRect.Height);
        var box = Ui.Panel(Interface.Top, Skin.Well, Side.TopLeft.At(boxRect.X, -boxRect.Y), size, axisName);
        box.IsTouchable = false;
        Ui.Label(box.Thing, axisName, 24, Side.Top.At(), size with { Y = 30 });
        Ui.Image(box.Thing, null, axis * size / 2, new Vector2(2), "Mark").IsTouchable = false;
        return box.Thing;
    }

    // ---- versions

    /// <summary>"8.3.0.1" as numbers; a part that is no whole number throws.</summary>
    public static int[] ParseBundleVersion(string bundleVersion) =>
        Array.ConvertAll(bundleVersion.Split('.'), static part => int.Parse(part, CultureInfo.InvariantCulture));

    public static int[] ParseBundleVersionZELK(string bundleVersion)
    {
        var numbers = ParseBundleVersion(bundleVersion);
        if (numbers.Length == 3) return numbers;
        ZELKLogger.LogWarn($"Couldn't parse loaded bundle version: {bundleVersion}");
        return new int[3];
    }

    /// <summary>-1 when the first version is older, 1 when it is newer; parts that only one of them has do not count.</summary>
    public static int CompareBundleVersions(string compareVersion, string baseVersion) =>
        CompareBundleVersionsZELK(compareVersion, baseVersion, static (a, b) => Math.Min(a.Length, b.Length));

    public static int CompareBundleVersionsZELK(string compareVersion, string baseVersion, Func<int[], int[], int> count)
    {
        var (a, b) = (ParseBundleVersion(compareVersion), ParseBundleVersion(baseVersion));
        var n = count(a, b);
        for (var i = 0; i < n; i++) if (a[i] != b[i]) return a[i] < b[i] ? -1 : 1;
        return 0;
    }

    /// <summary>"8.3.0.1" as "08030001"; missing parts count as 0.</summary>
    public static string formatBundleVersions(string bundleVersion)
    {
        var numbers = ParseBundleVersion(bundleVersion);
        var text = new StringBuilder(8);
        for (var i = 0; i < 4; i++) text.Append(CultureInfo.InvariantCulture, $"{(i < numbers.Length ? numbers[i] : 0):00}");
        return text.ToString();
    }

    // ---- time

    public static DateTime UnixTimeStampToDateTime(long unixTimeStamp) => UnixEpoch.AddSeconds(unixTimeStamp);

    /// <summary>A local time is converted to UTC first.</summary>
    public static long DateTimeToUnixTimeStamp(DateTime dateTime)
    {
        var utc = dateTime.Kind == DateTimeKind.Utc
            ? dateTime
            : dateTime - Clock.Source.Zone.GetUtcOffset(DateTime.SpecifyKind(dateTime, DateTimeKind.Unspecified));
        return (long)(utc - UnixEpoch).TotalSeconds;
    }

    public static string FormatSeconds(int elapsed)
    {
        int hours = elapsed / 3600, minutes = elapsed / 60 % 60, seconds = elapsed % 60;
        return hours == 0
            ? string.Format(CultureInfo.InvariantCulture, "{0:00}:{1:00}", minutes, seconds)
            : string.Format(CultureInfo.InvariantCulture, "{0:00}:{1:00}:{2:00}", hours, minutes, seconds);
    }

    // ---- texts and numbers

    /// <summary>Replaces the code points that Unicode keeps free for ever; stores and servers refuse them.</summary>
    public static string ReplaceNonCharacters(string aString, char replacement)
    {
        var text = new StringBuilder(aString.Length);
        for (var i = 0; i < aString.Length; i++)
        {
            var isPair = i + 1 < aString.Length && char.IsSurrogatePair(aString[i], aString[i + 1]);
            var point = isPair ? char.ConvertToUtf32(aString[i], aString[i + 1]) : aString[i];
            if (!IsCharacter(point)) text.Append(replacement);
            else text.Append(aString, i, isPair ? 2 : 1);
            if (isPair) i++;
        }
        return text.ToString();
    }

    public static bool IsCharacter(int point) => point < 0xFDD0 || point >= 0xFDF0 && (point & 0xFFFE) != 0xFFFE;

    /// <summary>A colour as web pages write it, "#" optional; transparent black when it cannot be read.</summary>
    public static Colour HexToColor(string hex)
    {
        hex = hex.StartsWith('#') ? hex[1..] : hex;
        if (hex.Length is not (3 or 4 or 6 or 8) || !hex.All(char.IsAsciiHexDigit)) return Named(hex);
        return Colour.Hex(hex.Length > 4 ? hex : string.Concat(hex.Select(static c => new string(c, 2))));
    }

    private static Colour Named(string name) => name.ToLowerInvariant() switch
    {
        "white" => Colour.White,
        "black" => Colour.Black,
        "red" => new Colour(1, 0, 0),
        "green" => new Colour(0, 0.5f, 0),
        "blue" => new Colour(0, 0, 1),
        "yellow" => new Colour(1, 1, 0),
        "orange" => new Colour(1, 0.647f, 0),
        "grey" or "gray" => new Colour(0.5f, 0.5f, 0.5f),
        _ => Colour.Clear,
    };

    public static string BytesToString(long byteCount)
    {
        string[] units = ["B", "KB", "MB", "GB", "TB", "PB", "EB"];
        if (byteCount == 0) return "0B";
        var size = Math.Abs((double)byteCount);
        var power = 0;
        while (size >= 1024) { size /= 1024; power++; }
        return (Math.Sign(byteCount) * Math.Round(size, 1)).ToString(CultureInfo.CurrentCulture) + units[power];
    }

    public static string SHA1Hash(string input) => Convert.ToHexString(SHA1.HashData(Encoding.UTF8.GetBytes(input)));

    public static IEnumerable<string> Split(string str, int chunkSize)
    {
        for (var i = 0; i < str.Length; i += chunkSize) yield return str.Substring(i, Math.Min(chunkSize, str.Length - i));
    }

    /// <summary>A copy with long texts cut short, for the log.</summary>
    public static ValueMap TruncateStrings(ValueMap data)
    {
        var copy = new ValueMap();
        foreach (var (key, value) in data)
        {
            copy[key] = value switch
            {
                string text when text.Length > LongestLoggedText => text[..LongestLoggedText],
                ValueMap inner => TruncateStrings(inner),
                _ => value,
            };
        }
        return copy;
    }

    public static float Mod(float val, float mod) => val % mod is var rest && rest < 0 ? rest + mod : rest;

    public static int Mod(int val, int mod)
    {
        if (mod == 0) return val;
        if (mod == -1) return 0;
        var rest = val % mod;
        return rest < 0 ? rest + mod : rest;
    }

    // ---- objects

    public static void CallSafely(string name, Action action)
    {
        try { action(); }
        catch (Exception e) { ZELKLogger.LogError($"Caught exception while calling: {name} : {e}"); }
    }

    public static bool InternetReachable(bool logResult) => InternetReachableZELK(logResult);
    public static bool InternetReachableZELK(bool logResult) => Network.Probe() != Reachability.None;

    public static void PurposefullySetActiveRecursively(Thing go, bool newState)
    {
        go.On = newState;
        foreach (var child in Util.GetImmediateChildren(go)) PurposefullySetActiveRecursively(child, newState);
    }

    public static void DisableAllColliders(Thing go) => DisableAll<Collider>(go);

    /// <summary>Everything below the object, but not itself.</summary>
    public static void SetLayerRecursive(Thing t, int layer) { foreach (var child in t.Children) child.SetLayerBelow(layer); }

    public static T GetOrAddComponent<T>(Thing go) where T : Component, new() => go.GetOrAdd<T>();

    /// <summary>The first component of the same object that is a T, which is mostly an interface.</summary>
    public static T? GetScript<T>(Component c) where T : class => c.Thing.Get<T>();

    public static T? GetScriptBelow<T>(Component c) where T : class => c.Thing.GetBelow<T>();

    public static void DestroyAll<T>(Thing go) where T : class
    {
        foreach (var found in go.GetAllBelow<T>(withInactive: true)) (found as Component)!.Remove();
    }

    public static void DisableAll<T>(Thing go) where T : class
    {
        foreach (var found in go.GetAllBelow<T>(withInactive: true)) (found as Component)!.On = false;
    }

    /// <summary>Keeps the next picture of the screen in the working folder.</summary>
    public static IEnumerator TakePhoto()
    {
        yield return Wait.EndOfFrame;
        Window.Shot("photomaton.jpg");
    }

    // ---- collections

    public static T Rand<T>(T[] arr) => Dice.Pick(arr);
    public static string ArrayToString<T>(T[] array) => string.Join(',', array);

    public static T[] StringToArray<T>(string value, char separator) =>
        Array.ConvertAll(value.Split(separator), static part => (T)Convert.ChangeType(part, typeof(T), CultureInfo.CurrentCulture));

    public static T[] SubArray<T>(T[] data, int index, int length) => data[index..(index + length)];
    public static V[] ToArray<K, V>(Dictionary<K, V>.ValueCollection values) where K : notnull => [.. values];

    public static List<T> ToList<T>(IEnumerable list)
    {
        var typed = new List<T>();
        foreach (var item in list) typed.Add((T)item!);
        return typed;
    }
}
