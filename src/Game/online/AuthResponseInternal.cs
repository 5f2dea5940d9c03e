namespace ZELKUsersLib;

/// <summary>What the server tells of an account. Its session is not available yet.</summary>
public partial class AuthResponseInternal
{
    public int socialExpiry;
    public string? automaticID, automaticPW, alias, profileImage;
}
