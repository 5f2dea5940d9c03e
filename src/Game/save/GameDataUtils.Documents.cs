using System.Globalization;
using System.Text;
using ZELK;
using ZELK.Encryption;

/// <summary>A cached document of game data: merging changes into it, and keeping it from casual eyes.</summary>
public static partial class GameDataUtils
{
    /// <summary>Base64 of "KEY/IV", each sixteen hexadecimal bytes joined by "-".</summary>
    private static string PKIV => OutsideSettings.Text("gameData.key");

    /// <summary>The base itself, changed; null when the text is no JSON object.</summary>
    public static ValueMap? GetMergedData(ValueMap baseData, string overrideJson)
    {
        if (Json.ObjectIn(overrideJson) is { } changes) return MergeGameDictionaries(baseData, changes);
        ZELKLogger.LogError("GameDataUtils :: Failed to deserialize cached gameDB json!");
        return null;
    }

    /// <summary>Changes the base in place. A null takes its key out.</summary>
    public static ValueMap MergeGameDictionaries(ValueMap baseData, ValueMap overrideData)
    {
        foreach (var (key, change) in overrideData)
        {
            if (change == null) baseData.Remove(key);
            else baseData[key] = Merged(baseData.GetValueOrDefault(key), change);
        }
        return baseData;
    }

    /// <summary>Item by item, and no longer than the override. A null leaves its item as it is.</summary>
    public static List<object?> MergeGameLists(List<object?> baseList, List<object?> overrideList)
    {
        var merged = baseList.GetRange(0, Math.Min(baseList.Count, overrideList.Count));
        for (var i = 0; i < overrideList.Count; i++)
        {
            if (overrideList[i] is not { } change) continue;
            if (i < baseList.Count) merged[i] = Merged(baseList[i], change);
            else merged.Add(change);
        }
        return merged;
    }

    private static object Merged(object? old, object change) => (old, change) switch
    {
        (ValueMap node, ValueMap changes) => MergeGameDictionaries(node, changes),
        (List<object?> list, List<object?> changes) => MergeGameLists(list, changes),
        _ => change,
    };

    // ---- the cipher: a failure is logged and gives null

    public static byte[]? EncryptGameData(string text, Encoding encoding) =>
        Tried("(EncryptGameData):: Error Encrypting Game DB", () => EncryptBytes([.. encoding.Preamble, .. encoding.GetBytes(text)]));

    public static string? DecryptGameData(byte[] bytes, Encoding encoding)
    {
        const string Failure = "(DecryptGameData):: Error Decrypting Game DB";
        if (DecryptBytes(bytes) is { } plain)
            return Tried(Failure, () => encoding.GetString(plain.AsSpan(plain.AsSpan().StartsWith(encoding.Preamble) ? encoding.Preamble.Length : 0)));
        ZELKLogger.LogError("GameDataUtils " + Failure);
        return null;
    }

    public static byte[]? EncryptBytes(byte[] bytes) => Tried("(EncryptBytes):: Error Encrypting Bytes", () => Ciphered(AESEncryptor.Encrypt, bytes));
    public static byte[]? DecryptBytes(byte[] bytes) => Tried("(DecryptBytes):: Error Dencrypting Bytes", () => Ciphered(AESEncryptor.Decrypt, bytes));

    public static byte[] KeyToBytes(string text) =>
        Array.ConvertAll(text.Split('-'), static part => byte.Parse(part, NumberStyles.HexNumber, CultureInfo.InvariantCulture));

    private static byte[]? Ciphered(Func<byte[], byte[], byte[], byte[]?> cipher, byte[] bytes)
    {
        var halves = Encoding.UTF8.GetString(Convert.FromBase64String(PKIV)).Split('/');
        return cipher(KeyToBytes(halves[0]), KeyToBytes(halves[1]), bytes);
    }

    private static T? Tried<T>(string failure, Func<T?> work) where T : class
    {
        try { return work(); }
        catch (Exception e)
        {
            ZELKLogger.LogError($"GameDataUtils {failure} - {e}");
            return null;
        }
    }
}
