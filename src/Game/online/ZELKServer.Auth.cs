/*
 * Answers account requests with a failure passed through Answers.Later, without contacting
 * anything.
 */
using ZELK.Server;
using ZELKUsersLib;

/// <summary>Accounts are not available yet, so every request for one fails.</summary>
public partial class ZELKServer
{
    private const string NoAccounts = "The server keeps no accounts";

    /// <summary>
    /// Only callbackFail is used: callbackOK is never called, and when callbackFail is null the
    /// caller hears nothing.
    /// </summary>
    public void auth(string authMethod, string socialID, string accessToken, int expiry, Action<AuthResponseInternal>? callbackOK,
        Action<AuthError>? callbackFail, bool silent, string? socialNetwork, string? upgradeToSocialID, string? upgradeToSocialPW) =>
        Answers.Later(() => callbackFail?.Invoke(new AuthError()));

    public void UpdatePlayerProfile(string username, string profileImage, Action<Error?, ValueMap?> callback) =>
        Answers.Later(() => callback(new Error(NoAccounts), null));
}
