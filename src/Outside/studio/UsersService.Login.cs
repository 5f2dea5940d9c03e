/*
 * Turns a posted login into an account and a reply with its session, automatic credentials and
 * storage keys. LogIn runs Identify, then Upgrade when the form names a network, then Admit. The
 * steps before Admit change objects in memory; Admit registers a new account and saves the file. A
 * step that refuses throws, and LogIn turns that into the error reply, so nothing is saved for a
 * refused login.
 */
using System.Globalization;

namespace SharkTide.Outside.studio;

/// <summary>Logins. A player is known by his credentials, never by the id that the form claims.</summary>
public sealed partial class UsersService
{
    /// <summary>
    /// Refusal sends the number as failureReason and the member's name as the message, so both
    /// belong to the answer.
    /// </summary>
    private enum Reason { UnknownAuthMethod = -5, AuthFailed = -6, InvalidRequest = -7, SocialUserAlreadyExists = -8, AlreadyUpgradedToSocial = -12 }

    /// <param name="Password">The automatic one, when the login has shown it or the account is new.</param>
    private sealed record Login(Account Account, string State, string Password = "");

    private sealed class RefusedException(Reason reason) : Exception
    {
        public Reason Reason => reason;
    }

    private const string Automatic = "AUTOMATIC", NewUser = "NewUser", NewSocialLogin = "NewSocialLogin", Authenticated = "Authenticated";
    /// <summary>
    /// 30 * 86,400 makes 2,592,000 seconds for the session; the storage keys last one Day.
    /// </summary>
    private const int Day = 86_400, SessionSeconds = 30 * Day;

    private ServerReply LogIn(StudioCall call)
    {
        try
        {
            // An injected reason strikes before any account is looked up. "reason:-6" splits in
            // two and is thrown as AuthFailed.
            if (Faults.Take(call.Place, "reason")?.Split(':') is [_, var reason])
                throw new RefusedException((Reason)int.Parse(reason, CultureInfo.InvariantCulture));
            var credentials = Json.ObjectIn(call["credentials"]) ?? throw new RefusedException(Reason.InvalidRequest);
            // Upper case makes "abc" and "ABC" one network, since the method becomes part of the
            // Social key.
            var login = Identify(call["authMethod"].ToUpperInvariant(), Text(credentials, "socialID"), Text(credentials, "accessToken"));
            if (call["upgradeToSocialNetwork"] != "") login = Upgrade(login, call, credentials);
            return Admit(login, call);
        }
        catch (RefusedException refused) { return Refusal(nameof(AuthError), AuthError, refused.Reason); }
    }

    private Login Identify(string method, string id, string password)
    {
        if (method == "") throw new RefusedException(Reason.UnknownAuthMethod);
        // Without an id the password is blanked, so BySocialId refuses; otherwise all who send no
        // id would share the account "ABC:".
        if (method != Automatic) return BySocialId($"{method}:{id}", id == "" ? "" : password);
        // A first login brings no id. The fresh pair matches no account and falls through to the
        // adoption below.
        if (id == "") (id, password) = (NewSecret(), NewSecret());
        if (Accounts.Find(account => account.Id == id) is { } known)
        {
            // Any one of the stored hashes will do, as several computers may hold different
            // passwords for the account.
            if (!known.Passwords.Contains(known.Hash(password))) throw new RefusedException(Reason.AuthFailed);
            return new Login(known, Authenticated, password);
        }
        // An unknown id is adopted: a lost file must lock nobody out.
        var made = new Account { Id = id };
        // Hashed with this account's own salt. The account joins the list later, in Admit.
        made.Passwords.Add(made.Hash(password));
        return new Login(made, NewUser, password);
    }

    private Login BySocialId(string social, string password)
    {
        if (password == "") throw new RefusedException(Reason.InvalidRequest);
        // The new account takes "NETWORK:ID" as its Id too. Tie replaces NewUser by
        // NewSocialLogin, and the empty Password makes Admit hand one over.
        if (Accounts.Find(account => account.Social == social) is not { } known) return Tie(new Login(new Account { Id = social }, NewUser), social, password);
        return known.SocialPassword == known.Hash(password) ? new Login(known, Authenticated) : throw new RefusedException(Reason.AuthFailed);
    }

    private Login Upgrade(Login login, StudioCall call, ValueMap credentials)
    {
        var social = $"{call["upgradeToSocialNetwork"].ToUpperInvariant()}:{Text(credentials, "upgradeToSocialID")}";
        var password = Text(credentials, "upgradeToSocialPW");
        // Already tied to this very network id: the login stands as it is and the stored
        // SocialPassword stays.
        if (login.Account.Social == social) return login;
        // Two accounts must not share a Social, because Find would reach just the first. With
        // exactly "True" the login moves to the network's account, whose password must match; the
        // automatic one is not deleted.
        if (Accounts.Exists(account => account.Social == social))
            return call["discardAutomaticUser"] == "True" ? BySocialId(social, password) : throw new RefusedException(Reason.SocialUserAlreadyExists);
        // An account keeps its first network; a second one is refused with -12.
        return login.Account.Social == "" ? Tie(login, social, password) : throw new RefusedException(Reason.AlreadyUpgradedToSocial);
    }

    private static Login Tie(Login login, string social, string password)
    {
        (login.Account.Social, login.Account.SocialPassword) = (social, login.Account.Hash(password));
        return login with { State = NewSocialLogin };
    }

    /// <summary>The game stores the automatic account that comes back. Its passwords are not known here, so it gets another.</summary>
    private static Login HandOver(Login login)
    {
        var password = NewSecret();
        // Added, not replaced, so computers with an earlier password can still log in.
        login.Account.Passwords.Add(login.Account.Hash(password));
        return login with { Password = password };
    }

    private ServerReply Admit(Login login, StudioCall call)
    {
        // Empty after a login by network. It must be filled before the save, which keeps the hash,
        // and before the reply, which carries the plain text.
        if (login.Password == "") login = HandOver(login);
        var (account, session) = (login.Account, NewSecret());
        // Contains compares references here, so it tells a just made account from a found one.
        // Alias and image are taken from the form for a new account alone; Rename changes them
        // later.
        if (!Accounts.Contains(account))
        {
            Accounts.Add(account);
            if (Json.ObjectIn(call["metaData"]) is { } given) (account.Alias, account.ProfileImage) = (Text(given, "alias"), Text(given, "profileImage"));
        }
        // One session per account: a new login ends the earlier token.
        account.Session = account.Hash(session);
        file.Save();
        // Nothing of these keys is stored. KeysOf derives them again from their id,
        // "owner-expiry", and the same service key.
        var keys = StorageKeys.For(account.ZelkId(), Clock.UnixNow + Day, file.Value.Key);
        return call.Success(new ValueMap
        {
            ["zelkID"] = account.ZelkId(),
            ["authState"] = Faults.Take(call.Place, "state")?.Split(':')[^1] ?? login.State,
            ["authType"] = account.Social == "" ? Automatic : account.Social.Split(':')[0],
            ["automaticID"] = account.Id,
            ["automaticPW"] = login.Password,
            ["alias"] = account.Alias,
            ["profileImage"] = account.ProfileImage,
            ["sessionToken"] = session,
            ["sessionExpiry"] = SessionSeconds,
            ["socialExpiry"] = Day,
            ["upgradeAvailable"] = account.Social == "",
            ["cloudSaveAvailable"] = true,
            ["bucket"] = StorageKeys.Bucket,
            ["savePath"] = account.ZelkId() + "/save",
            ["cloudCredentialsExpiry"] = keys.Expiry,
            ["cloudCredentials"] = new ValueMap { ["AccessKeyId"] = keys.Id, ["SecretAccessKey"] = keys.Secret, ["SessionToken"] = keys.Token },
        });
    }

    /// <summary>For the storage: the keys that were handed out under this id, or null when it is none.</summary>
    public StorageKeys? KeysOf(string accessKeyId) => StorageKeys.Of(accessKeyId, file.Value.Key);

    /// <summary>
    /// A missing member, a null and a value that is no string all read as empty, so a socialID sent
    /// as a number counts as not sent.
    /// </summary>
    private static string Text(ValueMap data, string name) => data.GetValueOrDefault(name) as string ?? "";
}
