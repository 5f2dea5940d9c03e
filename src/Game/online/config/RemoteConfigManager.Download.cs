/*
 * Fetches the main settings document, checks it for damage and keeps a copy on disk.
 * InitializeZELK reads the cached copy into cachedConfigData and then starts the download. A
 * document that parses and matches its checksum goes to downloadedConfigData and is written over
 * the cache file. The checksum is part of the document it protects, so its text is masked before
 * the sum is computed.
 */
using System.Globalization;
using System.IO;
using System.Text;
using ZELK;

/// <summary>The main document from its endpoint, and its copy in the cache. This edition never starts either.</summary>
public sealed partial class RemoteConfigManager
{
    private const string DocumentName = "GooglePlay.json", CheckMember = "OrgnCRC";

    // Shared with whoever writes the documents. The sum finds damage, not forgery.
    private const ulong AllBits = 0xFFFFFFFFFFFF, Feedback = 0x5A17C3E94B2D;
    private const int TopBit = 47;

    /// <summary>
    /// Twelve marks, one for each hex digit of a 48-bit sum, so masking a full sum keeps the
    /// length. Whoever writes the documents must compute the sum with the same marks in its place.
    /// </summary>
    private static ReadOnlySpan<byte> Placeholder => "############"u8;

    private static string? CacheFile => Preferences.InUserFolder(Path.Combine("cache", DocumentName));

    public void InitializeZELK()
    {
        if (mInitStarted) return;
        mInitStarted = true;
        // The cache comes first, so there are settings to use while the download runs or if it
        // fails.
        LoadCachedRemoteConfig();
        CoroutineUtils.StartCoroutine("RemoteConfigDownloader", DownloadRemoteConfig(static _ => { }));
    }

    public void LoadCachedRemoteConfig()
    {
        if (!File.Exists(CacheFile)) return;
        try { cachedConfigData = Json.ReadObject(File.ReadAllText(CacheFile)); }
        catch (Exception e) when (e is FormatException or IOException or UnauthorizedAccessException)
        {
            // A damaged copy leaves an empty map, while a missing file leaves the field untouched.
            cachedConfigData = [];
            Complain("Got error while parsing JSON: " + e.Message);
        }
    }

    /// <summary>A good document takes effect at the next populate.</summary>
    public IEnumerator DownloadRemoteConfig(Action<bool> callback)
    {
        // The random number makes the address differ between requests, so a cache on the way is
        // unlikely to answer with an old document.
        var download = new Download($"{Web.Address("online.configUrl")}bforgn/production/Config/{DocumentName}?n={Dice.Int(0, int.MaxValue)}");
        yield return download;
        callback(download.Error == null ? TakeDocument(download) : Complain("Failed to download server config: " + download.Error));
    }

    private bool TakeDocument(Download download)
    {
        try
        {
            var document = Json.ReadObject(download.Text);
            // The check writes its marks into the bytes, so it gets a copy. A document that fails
            // it leaves the earlier download in place, whereas one that cannot be parsed clears
            // it.
            if (!IsIntact(document, [.. download.Bytes])) return false;
            downloadedConfigData = document;
        }
        catch (Exception e) when (e is FormatException or OverflowException)
        {
            downloadedConfigData = null;
            return Complain("Exception while parsing JSON: " + e.Message);
        }
        // Only a checked document reaches the cache. A failed write is logged and does not change
        // the result, since the document is already in memory.
        if (CacheFile is { } file) FileWriter.Write(file, Encoding.UTF8.GetBytes(download.Text), static fault =>
        {
            if (fault != null) Complain("Exception when downloading config: " + fault.Message);
        });
        return true;
    }

    private static bool IsIntact(ValueMap document, byte[] bytes)
    {
        if (!document.TryGetValue(CheckMember, out var member)) return Complain($"JSON must contains '{CheckMember}' param");
        var tag = ZELK.Server.Members.AsText(member) ?? "";
        // An empty checksum finds no place and is rejected below.
        var at = IndexOfBytes(bytes, Encoding.ASCII.GetBytes(tag));
        if (at < 0) return Complain($"JSON binary doesn't contains expected '{CheckMember}' value");
        ReplaceBytes(bytes, at, Placeholder);
        return ulong.TryParse(tag, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var sum) && sum == OrgnCRC(bytes)
            || Complain($"{CheckMember} doesn't match!");
    }

    private static bool Complain(string what)
    {
        ZELKLogger.LogError(DEBUG_TAG + what);
        return false;
    }

    public static ulong OrgnCRC(ReadOnlySpan<byte> bytes)
    {
        var register = AllBits;
        foreach (var value in bytes)
        {
            // The highest bit of each byte goes first; another order would give another sum.
            for (var bit = 7; bit >= 0; bit--)
            {
                var differs = (value >> bit & 1) != (int)(register >> TopBit & 1);
                // Bits pushed above the top bit stay in the 64-bit register, but they are not read
                // again and the final mask drops them.
                register = differs ? register << 1 ^ Feedback : register << 1;
            }
        }
        // The result is inverted within its 48 bits, so empty input gives 0.
        return register & AllBits ^ AllBits;
    }

    /// <summary>The first place of the pattern, or -1; in linear time whatever a server sends.</summary>
    public static int IndexOfBytes(byte[] data, byte[] pattern)
    {
        if (pattern.Length == 0) return -1;
        var failure = IndexOfBytesComputeFailure(pattern);
        // The data index never steps back. For "aab" in "aaab", the mismatch at the third letter
        // drops matched from 2 to 1, that letter raises it to 2 again, and the match ends at index
        // 3, so the result is 3 + 1 - 3 = 1.
        for (int i = 0, matched = 0; i < data.Length; i++)
        {
            while (matched > 0 && pattern[matched] != data[i]) matched = failure[matched - 1];
            if (pattern[matched] == data[i] && ++matched == pattern.Length) return i + 1 - matched;
        }
        return -1;
    }

    /// <summary>For each beginning of the pattern, how long its longest end is that is a beginning too.</summary>
    private static int[] IndexOfBytesComputeFailure(byte[] pattern)
    {
        var failure = new int[pattern.Length];
        for (int i = 1, matched = 0; i < pattern.Length; i++)
        {
            while (matched > 0 && pattern[matched] != pattern[i]) matched = failure[matched - 1];
            // For "abab" the table is 0, 0, 1, 2.
            failure[i] = pattern[matched] == pattern[i] ? ++matched : 0;
        }
        return failure;
    }

    /// <summary>
    /// Cut to what is left of the data, so a place near the end cannot overrun the array.
    /// </summary>
    private static void ReplaceBytes(byte[] data, int at, ReadOnlySpan<byte> replacement) =>
        replacement[..Math.Min(replacement.Length, data.Length - at)].CopyTo(data.AsSpan(at));
}
