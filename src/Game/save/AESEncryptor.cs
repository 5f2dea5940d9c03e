/*
 * Encrypts and decrypts whole byte arrays; both ways pass through Run, which makes an AES object
 * for each call, so no state is kept between calls.
 */
using System.Security.Cryptography;

namespace ZELK.Encryption;

/// <summary>AES in CBC mode with PKCS#7 padding. A failure is logged and gives null.</summary>
public static class AESEncryptor
{
    public const int KeySize = 128;

    public static byte[]? Encrypt(byte[] key, byte[] iv, byte[] data) => Run("Encryption", key, aes => aes.EncryptCbc(data, iv));
    public static byte[]? Decrypt(byte[] key, byte[] iv, byte[] data) => Run("Decryption", key, aes => aes.DecryptCbc(data, iv));

    private static byte[]? Run(string what, byte[] key, Func<Aes, byte[]> work)
    {
        try
        {
            using var aes = Aes.Create();
            // The key's length picks the variant: 16, 24 or 32 bytes. Another length throws here
            // and ends as a logged null.
            aes.Key = key;
            return work(aes);
        }
        catch (Exception e) when (e is CryptographicException or ArgumentException)
        {
            ZELKLogger.LogError($"AESEncryptor :: {what} failed with exception: {e.Message}");
            ZELKLogger.LogError(e);
            return null;
        }
    }
}
