/*
 * Logs the player in and keeps the storage keys that come with the reply. auth builds the request,
 * doAuth flattens it into a form, and AuthZELK completes that form once the social platform has
 * answered, then runs mAuthCommand. TakeLogin stores the user, session, login flag and credentials
 * before the success callbacks run. Failures travel back as an Error, which doAuth turns into an
 * AuthError.
 */
using System.Linq;
using ZELK.Server;
using ZELKUsersLib;
using Form = System.Collections.Generic.Dictionary<string, string?>;

/// <summary>The login.</summary>
public sealed partial class ZELKServer
{
    private const string FirstUserIdKey = "ZELKID";

    /// <summary>
    /// TakeLogin reads most of these through the indexer, which throws on an absent key, so a reply
    /// is checked against this list first.
    /// </summary>
    private static readonly string[] loginMembers =
        ["cloudCredentials", "cloudCredentialsExpiry", "zelkID", "savePath", "bucket", "sessionToken", "sessionExpiry", "socialExpiry", "authState"];

    /// <summary>One of the two callbacks comes, once. When the account to upgrade to exists already, the player is asked first.</summary>
    public void auth(string authMethod, string socialID, string accessToken, int expiry, Action<AuthResponseInternal>? callbackOK,
        Action<AuthError>? callbackFail, bool silent, string? socialNetwork, string? upgradeToSocialID, string? upgradeToSocialPW)
    {
        var request = new AuthRequest(PLATFORM, ZELKNativeBinding.GetBundleVersion(), authMethod, socialID, accessToken, expiry) { game = GameID };
        // An upgrade needs all three values; if one is null or empty, the login goes out without
        // it.
        if (!string.IsNullOrEmpty(socialNetwork) && !string.IsNullOrEmpty(upgradeToSocialID) && !string.IsNullOrEmpty(upgradeToSocialPW))
            request.SetUpgradeToSocial(socialNetwork, upgradeToSocialID, upgradeToSocialPW, discardAutomaticUser: false);
        doAuth(request, callbackOK, failure =>
        {
            // Without an upgrade there is nothing to choose, and at the start the question would wait behind the splash for ever.
            if (failure.Reason != AuthErrorCodes.SocialUserAlreadyExists || request.upgradeToSocialNetwork == null) callbackFail?.Invoke(failure);
            else PopupManager.Instance.showMessage("GMTOOL_LIVE_EVENT", "WB_ACCOUNT_EXIST", "IG_POPUP_QUIT_YES", "IG_POPUP_QUIT_NO", TryAgain, false);
        }, silent);

        // The same request is sent again with its upgrade changed. A second refusal goes straight
        // to callbackFail, so the question is not repeated.
        void TryAgain(UIPopup.ECloseAction choice)
        {
            // Any choice but acceptance, such as closing the popup, still logs in, only without
            // the upgrade.
            if (choice != UIPopup.ECloseAction.AcceptButton) request.ClearUpgradeToSocial();
            else request.SetUpgradeToSocial(socialNetwork, upgradeToSocialID, upgradeToSocialPW, discardAutomaticUser: true);
            doAuth(request, callbackOK, callbackFail, silent);
        }
    }

    public void doAuth(AuthRequest authReq, Action<AuthResponseInternal>? callbackOK, Action<AuthError>? callbackFail, bool silent)
    {
        // Null values become empty texts, so no field drops out of the form.
        var form = authReq.GetAsDictionary().ToDictionary(static field => field.Key, static string? (field) => Members.AsText(field.Value) ?? "");
        AuthZELK(form, (error, _, reply) =>
        {
            if (error != null)
            {
                callbackFail?.Invoke(AuthErrorOf(error));
                return;
            }
            // The id is written only while none is stored, so a later login as another user leaves
            // the first one in place.
            if (Preferences.Text(FirstUserIdKey) == "" && mGameServerUserId != Nobody) Preferences.Set(FirstUserIdKey, mGameServerUserId);
            // The splash waits for the callback, so nothing that fails here may keep it from coming.
            FlowManager.Guard("ZELKAnalyticsVYN", () => ZELKAnalyticsVYN.SetSocialPlatformPlayerID(mGameServerUserId));
            FlowManager.Guard("QZMPVPManager", () => QZM.QZMPVPManager.Instance.getPlayerData(mGameServerUserId));
            callbackOK?.Invoke(RecordJson.Read<AuthResponseInternal>(reply!));
        }, silent);
    }

    /// <summary>The users service puts the reason of a refusal into the message, as JSON.</summary>
    private static AuthError AuthErrorOf(Error error)
    {
        // The JSON is taken from the first brace to the end: in "Refused: {...}" it starts at
        // index 9.
        var start = error.Message.IndexOf('{');
        if (start >= 0 && RecordJson.Read<AuthResponse>(error.Message[start..])?.error is { name: not null } told) return told;
        // Without a named error in the JSON the reason is 0, so auth passes the failure on and
        // asks nothing.
        return new AuthError("", error.Message, error.ErrorCode, 0, "");
    }

    /// <summary>
    /// The callback gets either an error and two nulls, or a null error with both the credentials
    /// and the raw reply.
    /// </summary>
    public void AuthZELK(Form parameters, Action<Error?, CloudSaveCredentials?, ValueMap?> callback, bool silent) =>
        SocialPlatform.InstanceForCloudSave.GetCredentials((success, social) =>
        {
            if (!success)
            {
                callback(new Error(), null, null);
                return;
            }
            // These entries are written into the caller's own table, replacing any of the same
            // name.
            parameters["deviceToken"] = GetDeviceToken();
            parameters["zelkID"] = Deza._Instance.Alive() ? Deza._PersistenceManager.GetCloudUserId() : Nobody;
            Commander.Instance.RunCommand(mAuthCommand, parameters, (error, reply) =>
            {
                // The reply is examined only when the command reported no error.
                error ??= Lacking(reply!, loginMembers);
                if (error != null) callback(error, null, null);
                else callback(null, TakeLogin(reply!, social?.expiry ?? 0), reply);
            });
        }, silent);

    private CloudSaveCredentials TakeLogin(ValueMap reply, int socialLifetime)
    {
        // A login without a user id is stored as Nobody and leaves IsLogged false.
        var userId = Members.Text(reply, "zelkID");
        (mGameServerUserId, mGameServerSessionToken) = (userId ?? Nobody, Members.Text(reply, "sessionToken"));
        // If the keys are no object, the table starts empty, and a later S3Request answers with
        // its credentials error.
        var keys = (reply["cloudCredentials"] as ValueMap ?? []).ToDictionary(static key => key.Key, static key => Members.AsText(key.Value) ?? "");
        keys["Expiration"] = Members.AsText(reply["cloudCredentialsExpiry"]) ?? "";
        var credentials = new CloudSaveCredentials(mGameServerUserId, $"{Members.AsText(reply["bucket"])}/{Members.AsText(reply["savePath"])}", keys);
        // SetExpiry must come first, because it overwrites the end that EndNoLaterThan can only
        // bring forward. A lifetime of 3600 seconds gives 3240; keys that end in 600 seconds cut
        // that to 600. A lifetime of 0 keeps the default of a year until the cut.
        credentials.SetExpiry(socialLifetime);
        if (Members.AsLong(keys["Expiration"]) is { } end) credentials.EndNoLaterThan(end);
        // The credentials are cached even when this is false, so users of the cache have to check
        // IsLogged as well.
        IsLogged = userId != null
            && reply["authState"] is nameof(AuthState.NewUser) or nameof(AuthState.NewSocialLogin) or nameof(AuthState.Authenticated);
        return mCachedCloudSaveCredentials = credentials;
    }
}
