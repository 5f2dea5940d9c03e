/*
 * Tests the form of a save file from its outer bytes to its values: version, header, hash, packed
 * and encrypted content, and the JSON inside. Most tests write with the game's own code and read
 * back, some after changing bytes; one reads a fixed file that this code did not write, so a
 * change made to writer and reader alike is still noticed. With changes single bytes of a finished
 * file, while Sealed wraps any text in a valid file to get past the hash. The last tests take the
 * helpers alone: commas, compression, lists and number conversion.
 */
using System.Text;
using State = PersistenceData.EState;

namespace SharkTide.GameTests;

/// <summary>The bytes of a save, and what becomes of damaged ones.</summary>
public sealed class SaveFileTests : FreshGame
{
    /// <summary>Made by another program from the description of the form. It has to be read for ever.</summary>
    private const string FirstRelease =
        "AQAAADkAAAAApRhqTQAAAAkAAADml6fnlLXohJFGRDYwQ0ZBOTlCMjUzNDZGNThCOUZBMTk1QkE5QUZBNrAAAAB7umBRSje+EVCvNGfiJCPBTHMmRIS3p8bWYoF8tmN4uX2UwTxC"
        + "UgNBHblOFaYQMaeHlL5dq86MdGAAhb6AMnMAq4KayOH8lwKUubpALz5/ptLXO6/26D0UAhtrMpqey1MQmLen5KmvpPwLKQH2HLrcsbMmALGV/NhJvWPldKmBlB8nu4iwchv1Ez6D"
        + "xK9uCdLBVUTI/wUBsf4EgNUmrHY5Efqcm7+SQyYdtejoZTM10g==";

    /// <summary>
    /// Fails when a change to the form, the key or the compression leaves old files unreadable,
    /// even if new files still come back well.
    /// </summary>
    [Fact]
    public void A_save_of_the_first_release_is_read()
    {
        var save = new PersistenceData("local");
        Assert.Equal(State.Valid, save.ImportFromBinay(Convert.FromBase64String(FirstRelease)));
        // These three come from the header, the values below from the content. Whole numbers
        // arrive as long and fractions as double, whatever type the game uses for them.
        Assert.Equal(("旧电脑", 77u, 1780000000), (save.DeviceName, save.Progress, save.TimestampOfLastSave));
        Assert.Equal((4321L, 0.25, 7L, "小鲨"),
            (save["StandardCurrency"], save["SharkProgress[0].Growth"], save["ZELKAnalytics.GameDay"], save["名字"]));
        // An unknown key gives null and no exception.
        Assert.Null(save["SharkProgress[9].Growth"]);
    }

    /// <summary>What goes in, and what comes back: other types, but the same numbers.</summary>
    public static TheoryData<object?, object?> Values => new()
    {
        { 7, 7L }, { long.MinValue, long.MinValue }, { 0.5f, 0.5 }, { 0.1f, 0.1 }, { 2f, 2L },
        // Such a small number has no point of its own, and one shark with it made a whole save unreadable.
        { 0.00001f, 0.00001 }, { -3e30f, -3e30 }, { 1.0 / 3, 1.0 / 3 }, { float.NaN, 0L }, { double.PositiveInfinity, 0L },
        { "鲨\"\\\n🦈", "鲨\"\\\n🦈" }, { null, null }, { true, true },
    };

    /// <summary>
    /// JSON text keeps no C# type. So 2f has no fraction and returns as 2L, 0.1f returns as the
    /// double 0.1 and not as 0.10000000149, and NaN or infinity, which JSON cannot hold, become 0.
    /// </summary>
    [Theory]
    [MemberData(nameof(Values))]
    [LogsFault("is no number for a save")]
    public void Values_come_back(object? value, object? expected)
    {
        // The value goes in twice, directly and inside a list, since both must be written alike.
        // The dots and brackets of the key are plain text and have to come back unchanged.
        var save = new PersistenceData("local") { ["a.b[3].c"] = value, ["list"] = new List<object?> { value } };
        var copy = new PersistenceData("local");
        Assert.Equal(State.Valid, copy.ImportFromBinay(save.ExportToBinay(true)));
        Assert.Equal(expected, copy["a.b[3].c"]);
        Assert.Equal([expected], (List<object?>)copy["list"]!);
    }

    /// <summary>Changes a whole file, and what the game then takes it for.</summary>
    public static TheoryData<string, Func<byte[], byte[]>, State> Damages => new()
    {
        { "nothing", static file => file, State.Valid },
        { "no bytes", static _ => [], State.Empty },
        { "only a version", static file => file[..4], State.Corrupted },
        { "cut", static file => file[..^1], State.Corrupted },
        { "last byte", static file => With(file, file.Length - 1, file[^1] ^ 1), State.Corrupted },
        { "another form", static file => With(file, 0, 2), State.VersionMismatch },
        { "another form, damaged", static file => With(With(file, 0, 2), file.Length - 1, file[^1] ^ 1), State.Corrupted },
        { "a name of a gigabyte", static file => With(file, 19, 64), State.Corrupted },
        { "a name of less than nothing", static file => With(file, 19, 255), State.Corrupted },
        { "content of a gigabyte", static file => With(file, 55 + NameLength(file), 64), State.Corrupted },
        { "content of less than nothing", static file => With(file, 55 + NameLength(file), 255), State.Corrupted },
        { "a newer game", static _ => Sealed("""{"version":"1.0.1"}"""), State.NewerVersion },
        { "the same game, more exactly", static _ => Sealed("""{"version":"1.0"}"""), State.Valid },
        { "no version", static _ => Sealed("{}"), State.Valid },
        { "a strange version", static _ => Sealed("""{"version":"1.x"}"""), State.Corrupted },
        { "no JSON", static _ => Sealed("save"), State.Corrupted },
        { "no object", static _ => Sealed("[1]"), State.Corrupted },
        { "a thousand levels", static _ => Sealed(new string('[', 1000)), State.Corrupted },
        { "a bomb", static _ => Sealed(new string(' ', 65 << 20) + "{}"), State.Corrupted },
        { "another player's", static _ => new PersistenceData("somebody").ExportToBinay(true), State.Corrupted },
    };

    /// <summary>
    /// Works on a copy and leaves the given file as it was. Only the low eight bits of the value
    /// are used; a row that passes the old byte ^ 1 is certain to change it.
    /// </summary>
    private static byte[] With(byte[] file, int at, int value)
    {
        var changed = (byte[])file.Clone();
        changed[at] = (byte)value;
        return changed;
    }

    /// <summary>
    /// The length of the name is the int at bytes 16 to 19, lowest byte first, so 64 at byte 19
    /// means about a gigabyte and 255 makes it negative. After the name come 32 bytes of hash and
    /// the length of the content, whose highest byte is therefore at 55 plus this length.
    /// </summary>
    private static int NameLength(byte[] file) => BitConverter.ToInt32(file, 16);

    /// <summary>
    /// Gives a file whose hash and lengths are right, so that only the text inside can be the
    /// reason for refusing it. The payload is made first because the header needs its hash and
    /// length; the hash covers the encrypted bytes. The player must be "local", as in the reader.
    /// </summary>
    private static byte[] Sealed(string text)
    {
        var payload = PersistenceUtils.CompressAndEncrypt("local", Encoding.UTF8.GetBytes(text));
        return [.. PersistenceUtils.SerializeVersion(1),
            .. PersistenceUtils.SerializeHeader(0, 0, "test", PersistenceUtils.CalculateMD5Hash(payload), payload.Length), .. payload];
    }

    /// <summary>
    /// The rows also fix the order of the checks: another form with a right hash is a
    /// VersionMismatch, but with a damaged last byte it is Corrupted. The bomb is valid JSON after
    /// 65 MiB of spaces and must be refused for its size.
    /// </summary>
    [Theory]
    [MemberData(nameof(Damages), DisableDiscoveryEnumeration = true)]
    [LogsFault("PersistenceData ::", "JSON parsing FAILED")]
    public void Damage_is_noticed(string what, Func<byte[], byte[]> damage, State expected)
    {
        var file = new PersistenceData("local") { ["coins"] = 5 }.ExportToBinay(true);
        // The row's name stands on both sides only so that a failure tells which damage it was.
        Assert.Equal((what, expected), (what, new PersistenceData("local").ImportFromBinay(damage(file))));
    }

    /// <summary>Readers take 1024 bytes, and a Chinese character has three.</summary>
    [Theory]
    [InlineData('a', 2000, 1021, 1024)]
    [InlineData('鲨', 1000, 340, 1023)]
    [InlineData('a', 9, 9, 9)]
    public void A_long_name_of_a_computer_can_be_read_back(char letter, int count, int left, int bytes)
    {
        // The header alone, without the version that stands before it in a file.
        var header = PersistenceUtils.SerializeHeader(1, 2, new string(letter, count), new string('F', 32), 3);
        Assert.True(PersistenceUtils.DeserializeHeader(new System.IO.MemoryStream(header), out var length, out _, out _, out var name, out _, out var content));
        // The limit counts bytes, dots included: 1021 letters and "..." make 1024. Of the
        // three-byte character 340 fit, 1020 + 3 = 1023, since one more would need 1026. Nine
        // letters stay whole and get no dots. The 48 are the header's fixed bytes beside the name.
        Assert.Equal((48 + bytes, 3, new string(letter, left) + (left < count ? "..." : "")), (length, content, name));
    }

    /// <summary>
    /// Only a comma between digits in the value of Growth or CurrentLevelGrowth becomes a point.
    /// One before the next key, before a closing brace, inside a list or under another key has to
    /// stay, or sound JSON would be spoiled.
    /// </summary>
    [Theory]
    [InlineData("""{"Growth":1,5,"x":2}""", """{"Growth":1.5,"x":2}""")]
    [InlineData("""{"Growth":1,5}""", """{"Growth":1.5}""")]
    [InlineData("""{"CurrentLevelGrowth":0,25,"Growth":0,5}""", """{"CurrentLevelGrowth":0.25,"Growth":0.5}""")]
    [InlineData("""{"Growth":1,"x":2}""", """{"Growth":1,"x":2}""")]
    [InlineData("""{"Growth":1,}""", """{"Growth":1,}""")]
    [InlineData("""{"Growth":[1,5]}""", """{"Growth":[1,5]}""")]
    [InlineData("""{"Other":1,5}""", """{"Other":1,5}""")]
    public void Commas_of_early_versions_are_mended(string text, string mended) => Assert.Equal(mended, SaveText.MendCommas(text));

    /// <summary>Each kind of text that a block can hold: repeated, repeated from far away, and with nothing to repeat.</summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(5000, 1)]
    [InlineData(30000, 3)]
    [InlineData(30000, 256)]
    [InlineData(400000, 20)]
    public void Blocks_come_back(int length, int letters)
    {
        // A fixed seed gives the same bytes in each run, so a failure can be repeated.
        var random = new Random(length + letters);
        var bytes = new byte[length];
        // Beyond 9000, 60 of each 97 bytes repeat what lies 8192 bytes back, the farthest that LZF
        // can point. The distance shrinks by one per 20000 bytes, to 8173 near the end of 400000.
        // The first copy, at 9001, reads index 809, so no index is negative.
        for (var i = 0; i < length; i++) bytes[i] = i > 9000 && i % 97 < 60 ? bytes[i - 8192 + i / 20000] : (byte)random.Next(letters);
        var block = Lzf.Compress(bytes);
        // Bytes without repetition cost one control byte per 32, so 30000 of them may take at most
        // 30000 + 937 + 1. An empty input may give one byte.
        Assert.True(block.Length <= length + length / 32 + 1);
        Assert.Equal(bytes, Lzf.Decompress(block, length));
    }

    /// <summary>
    /// A list becomes a map with its count and one key per index.
    /// </summary>
    [Fact]
    public void A_list_is_kept_with_its_count()
    {
        var node = PersistenceUtils.SerializeList([5, 6], static number => number);
        Assert.Equal(["Count", "0", "1"], node.Keys);
        Assert.Equal([5, 6], PersistenceUtils.DeserializeList(node, Convert.ToInt32));
        // Count still says 2, so reading must fail at the missing entry and not hand back a
        // shorter list.
        node.Remove("1");
        Assert.Throws<KeyNotFoundException>(() => PersistenceUtils.DeserializeList(node, Convert.ToInt32));
    }

    /// <summary>
    /// -1 is the fallback. It is expected for a number too large for an int, for text that is no
    /// number, for a list and for the missing key "g", while a saved 0 has to stay 0.
    /// </summary>
    [Fact]
    public void Numbers_are_read_from_whatever_holds_them()
    {
        var node = new ValueMap { ["a"] = 3000000000, ["b"] = 2.5, ["c"] = "12", ["d"] = "abc", ["e"] = 0L, ["f"] = new List<object?>() };
        int Number(string key) => GameDataUtils.GetValue(node, key, -1);
        Assert.Equal([-1, 2, 12, -1, 0, -1, -1], [Number("a"), Number("b"), Number("c"), Number("d"), Number("e"), Number("f"), Number("g")]);
        // The fallback is true, so the false below can only come from the saved 0.
        Assert.True(GameDataUtils.TryConvertValue(node, "e", out var yes, true));
        Assert.False(yes);
        Assert.Equal("2.5", GameDataUtils.GetValue(node, "b", ""));
    }
}
