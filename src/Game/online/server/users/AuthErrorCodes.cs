/*
 * Names the numbers that AuthError.Reason casts from replies, so the values must not be
 * renumbered.
 */
namespace ZELKUsersLib;

public enum AuthErrorCodes
{
    None = 0, Unknown = -1, FailedToSave = -2, FailedToSaveData = -3, DataNotFound = -4, UnknownAuthMethod = -5, AuthFailed = -6,
    InvalidRequest = -7, SocialUserAlreadyExists = -8, LookupUpdateFailed = -9, UpgradeToSocialFailed = -10, DBError = -11,
    AlreadyUpgradedToSocial = -12,
}
