using System.Globalization;
using System.Security.Cryptography;
using System.Text;

public static partial class PersistenceUtils
{
    /// <summary>Bits.</summary>
    public const int KeySize = 128;

    /// <summary>No save comes near; a damaged one must not take all memory.</summary>
    private const int MostBytes = 64 << 20;

    // Every save ever written depends on these two: they stay as they are.
    private const int Iterations = 4000;
    private static string SaltOf(string userID) => "hga." + userID.Length.ToString(CultureInfo.InvariantCulture) + ".save";

    /// <summary>Key and start of the last player whose save was read or written: they take a while to derive.</summary>
    public sealed class CryptCache
    {
        public string mKey = "";
        public byte[] mCryptoKey = [], mCryptoIV = [];
    }

    public static CryptCache mCryptCache { get; private set; } = new();

    public static void GenerateEncryptionKey(string key)
    {
        if (key != "" && mCryptCache.mKey == key) return;
        const int size = KeySize / 8;
        var bytes = Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(SaltOf(key)), Iterations,
            HashAlgorithmName.SHA1, 2 * size);
        mCryptCache = new CryptCache { mKey = key, mCryptoKey = bytes[..size], mCryptoIV = bytes[size..] };
    }

    public static byte[] CompressAndEncrypt(string key, ReadOnlySpan<byte> bytes)
    {
        using var aes = Cipher(key);
        return aes.EncryptCbc(Lzf.Compress(bytes), mCryptCache.mCryptoIV);
    }

    public static byte[] DecryptAndDecompress(string key, byte[] bytes)
    {
        using var aes = Cipher(key);
        return Lzf.Decompress(aes.DecryptCbc(bytes, mCryptCache.mCryptoIV), MostBytes);
    }

    private static Aes Cipher(string key)
    {
        GenerateEncryptionKey(key);
        var aes = Aes.Create();
        aes.Key = mCryptCache.mCryptoKey;
        return aes;
    }
}
