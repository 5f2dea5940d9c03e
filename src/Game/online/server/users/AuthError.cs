/*
 * Carries the general error of a failed login together with a numeric reason, on which
 * ZELKServer.auth decides whether to ask the player.
 */
namespace ZELKUsersLib;

/// <summary>Why a login has failed.</summary>
public sealed class AuthError : ZELKError
{
    public sealed class AuthErrorInternal
    {
        public int failureReason;
        public string? failureMessage;
    }

    public AuthErrorInternal data = new();

    public AuthError() { }

    public AuthError(string? name, string? message, int code, int failureReason, string? failureMessage) : base(name, code, message) =>
        (data.failureReason, data.failureMessage) = (failureReason, failureMessage);

    public AuthError(ZELKError error, int failureReason, string? failureMessage)
        : this(error.name, error.message, error.code, failureReason, failureMessage) { }

    /// <summary>
    /// The cast checks no range: -8 reads as SocialUserAlreadyExists, and an unlisted number keeps
    /// its value.
    /// </summary>
    public AuthErrorCodes Reason => (AuthErrorCodes)data.failureReason;
}
