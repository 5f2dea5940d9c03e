using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace SharkTide.Outside.studio;

/// <summary>One player's keys to the storage for a while. They follow from their id, so nobody has to keep them.</summary>
public sealed record StorageKeys(string Owner, long Expiry, string Id, string Secret, string Token)
{
    public const string Bucket = "saves";

    public static StorageKeys For(string owner, long expiry, string serviceKey)
    {
        var id = FormattableString.Invariant($"{owner}-{expiry}");
        string Derived(string purpose) =>
            Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(serviceKey), Encoding.UTF8.GetBytes(purpose + id)));
        return new StorageKeys(owner, expiry, id, Derived(nameof(Secret)), Derived(nameof(Token)));
    }

    public static StorageKeys? Of(string id, string serviceKey) =>
        id.Split('-') is [var owner, var end] && long.TryParse(end, CultureInfo.InvariantCulture, out var expiry) ? For(owner, expiry, serviceKey) : null;
}
