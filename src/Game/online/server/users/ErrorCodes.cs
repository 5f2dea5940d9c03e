/*
 * Pairs each failure's name with a fixed number. ZELKError copies both, the member's name as text
 * and its value as the code, so renaming or renumbering a member changes what an error carries.
 */
namespace ZELKUsersLib;

public enum ErrorCodes
{
    /// <summary>
    /// Unset is zero and therefore the value of an ErrorCodes field that nobody has assigned.
    /// </summary>
    Unset = 0, UnknownError = -1, ParamError = -2, ValidationError = -3, SDKError = -4, UserError = -5, ConfigError = -6, AuthError = -7,
    CompatibilityError = -8, UploadDisallowedError = -9, MaintanenceError = -10, ClientConnectionTimeout = -11, ClientConnectionError = -12,
    ServerConnectionTimeout = -13, ServerConnectionError = -14, InvalidResponseError = -15, LoginError = -16, PermissionError = -17,
    FileNotFoundError = -18, FilePermissionError = -19, CorruptedFileError = -20, SaveError = -21, S3TokenInvalid = -22, UserAuthError = -23,
    DnsHostResolveError = -24, SaveLockedError = -25, S3InvalidUploadIntegrity = -26, NotInitializedError = -200, MaxConnectionsError = -201,
    SeasonEnded = -202,
}
