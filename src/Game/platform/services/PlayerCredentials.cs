namespace KelServices;

/// <summary>A player's way to sign in.</summary>
public abstract class PlayerCredentials : PlayerCredentialsBase
{
    private protected PlayerCredentials(Handle handle) : base(handle) { }
}
