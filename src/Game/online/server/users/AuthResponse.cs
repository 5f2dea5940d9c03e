namespace ZELKUsersLib;

/// <summary>The whole reply to a login.</summary>
public sealed class AuthResponse : ZELKResponse
{
    public AuthResponseInternal? response;
    public new AuthError? error;

    public AuthResponse() { }
    public AuthResponse(AuthError error) => base.error = this.error = error;
}
