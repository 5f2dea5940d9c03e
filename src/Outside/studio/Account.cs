using System.Security.Cryptography;
using System.Text;

namespace SharkTide.Outside.studio;

/// <summary>One player of the users service. His password and session are kept as salted hashes only.</summary>
public sealed class Account
{
    private const int IdDigits = 24;

    /// <summary>The id with which he logs in: the automatic one, or his network's when he has never had one.</summary>
    public string Id = "";

    /// <summary>"NETWORK:ID", once he has one.</summary>
    public string Social = "";

    public string Salt = Dice.NewId().ToString("N"), SocialPassword = "", Session = "";

    /// <summary>One for each computer to which the automatic account was handed.</summary>
    public List<string> Passwords = [];

    public string Alias = "", ProfileImage = "";

    /// <summary>It follows from the id, so it stays the same when the service has lost its file.</summary>
    public string ZelkId() => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Id)))[..IdDigits];

    public string Hash(string secret) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Salt + secret)));
}
