using System.Globalization;
using System.IO;
using System.Security.Cryptography;
using System.Text;

/// <summary>The bytes of a save file: its header, its checksum and where it lies.</summary>
public static partial class PersistenceUtils
{
    public const int MD5HashLength = 32, MaxDeviceNameLength = 1024;

    /// <summary>Version, lengths, time and progress: what a header holds beside its texts.</summary>
    private const int NumbersInHeader = 4 * 4;

    private const string Cut = "...", TestFile = "test";

    // ---- places

    /// <summary>Where a player's save lies. An id that is no plain name, as a changed setting may hold, counts as nobody's.</summary>
    public static string GetSavePath(string userID) =>
        Path.Combine(ZELKNativeBinding.PersistentDataPath, (IsName(userID) ? userID : PersistenceManager.LOCAL_USER_ID) + ".sav");

    internal static bool IsName(string userID) => userID.Length is > 0 and <= 100
        && userID.AsSpan().IndexOfAnyExcept("ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789._-") < 0;

    /// <summary>Whether so many bytes can be written where saves go.</summary>
    public static bool TestWriteFile(int size)
    {
        var folder = ZELKNativeBinding.PersistentDataPath;
        var file = Path.Combine(folder, TestFile);
        var isWritten = false;
        try
        {
            Directory.CreateDirectory(folder);
            using var stream = new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.None);
            stream.Write(new byte[size]);
            stream.Flush(flushToDisk: true);
            isWritten = true;
        }
        // The last is how a limit on the size of files is told.
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or ArgumentOutOfRangeException)
        {
            ZELK.ZELKLogger.LogError("[Persistence] Exception while writing test file:" + e);
        }
        try { File.Delete(file); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            ZELK.ZELKLogger.LogError("[Persistence] Exception while deleting test file:" + e);
        }
        return isWritten;
    }

    // ---- the header

    public static byte[] SerializeVersion(int version) => BitConverter.GetBytes(version);

    public static int DeserializeVersion(Stream stream) => ReadInt(stream);

    public static byte[] SerializeHeader(int modifiedTime, uint progress, string deviceName, string md5Hash, int contentLength)
    {
        var name = NameBytes(deviceName);
        using var stream = new MemoryStream();
        using var header = new BinaryWriter(stream);
        header.Write(NumbersInHeader + name.Length + MD5HashLength);
        header.Write(modifiedTime);
        header.Write(progress);
        header.Write(name.Length);
        header.Write(name);
        header.Write(Encoding.UTF8.GetBytes(md5Hash));
        header.Write(contentLength);
        return stream.ToArray();
    }

    /// <summary>Readers take no longer name, counted in bytes: a Chinese name has three for each character.</summary>
    private static byte[] NameBytes(string name)
    {
        if (name.Length > MaxDeviceNameLength) name = name[..(MaxDeviceNameLength - Cut.Length)] + Cut;
        var bytes = Encoding.UTF8.GetBytes(name);
        if (bytes.Length <= MaxDeviceNameLength) return bytes;
        var end = MaxDeviceNameLength - Cut.Length;
        while ((bytes[end] & 0xC0) == 0x80) end--;
        return [.. bytes.AsSpan(0, end), .. Encoding.UTF8.GetBytes(Cut)];
    }

    /// <summary>False for a name that is too long; throws when the file ends before the header does.</summary>
    public static bool DeserializeHeader(Stream stream, out int headerLength, out int modifiedTime, out uint progress, out string deviceName,
        out string md5Hash, out int contentLength)
    {
        headerLength = ReadInt(stream);
        modifiedTime = ReadInt(stream);
        progress = (uint)ReadInt(stream);
        deviceName = md5Hash = "";
        contentLength = 0;
        var nameLength = ReadInt(stream);
        if (nameLength > MaxDeviceNameLength) return false;
        deviceName = Encoding.UTF8.GetString(ReadBytes(stream, nameLength));
        md5Hash = Encoding.UTF8.GetString(ReadBytes(stream, MD5HashLength));
        contentLength = ReadInt(stream);
        return true;
    }

    private static int ReadInt(Stream stream) => BitConverter.ToInt32(ReadBytes(stream, sizeof(int)));

    private static byte[] ReadBytes(Stream stream, int count)
    {
        var bytes = new byte[count];
        stream.ReadExactly(bytes);
        return bytes;
    }

    /// <summary>Tells a damaged file. It keeps nobody from changing one.</summary>
    public static string CalculateMD5Hash(byte[] bytes) => Convert.ToHexString(MD5.HashData(bytes));

    // ---- lists

    public const string SerializeListCountKey = "Count";

    /// <summary>A list as a node: how many there are, and each under its number.</summary>
    public static ValueMap SerializeList<T>(List<T> list, Func<T, object?> serialize)
    {
        var node = new ValueMap { [SerializeListCountKey] = list.Count };
        for (var i = 0; i < list.Count; i++) node[i.ToString(CultureInfo.InvariantCulture)] = serialize(list[i]);
        return node;
    }

    /// <summary>Throws when an item is missing.</summary>
    public static List<T> DeserializeList<T>(ValueMap node, Func<object?, T> deserialize)
    {
        var count = Convert.ToInt32(node[SerializeListCountKey], CultureInfo.InvariantCulture);
        var list = new List<T>();
        for (var i = 0; i < count; i++) list.Add(deserialize(node[i.ToString(CultureInfo.InvariantCulture)]));
        return list;
    }
}
