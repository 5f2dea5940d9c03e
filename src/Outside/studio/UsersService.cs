using System.Globalization;

namespace SharkTide.Outside.studio;

/// <summary>
/// The studio's accounts: ping, login and the player's name. Faults of its own: "reason:-6" refuses a login for that reason,
/// "state:Unknown" answers it with that state, and "wrong-session" finds no session.
/// </summary>
[Serves("online.usersUrl")]
public sealed partial class UsersService() : StudioService("users")
{
    public sealed class Register
    {
        public List<Account> Accounts = [];

        /// <summary>From it follow the keys to the storage.</summary>
        public string Key = NewSecret();
    }

    private const int LongestAlias = 16;
    private const int ValidationError = -3, AuthError = -7, UserAuthError = -23;

    private readonly StateFile<Register> file = new("users.json");

    private List<Account> Accounts => file.Value.Accounts;

    /// <summary>Whether this token is the one of that player's last login.</summary>
    public bool HasSession(string zelkID, string sessionToken) => SessionOf(zelkID, sessionToken) != null;

    private Account? SessionOf(string zelkID, string sessionToken) =>
        Accounts.Find(account => account.ZelkId() == zelkID && account.Session == account.Hash(sessionToken));

    protected override ServerReply? Answer(StudioCall call) => call.Path.Split('/') switch
    {
        ["Ping"] => call.Success(new ValueMap { ["Pong"] = true }),
        ["Auth"] or [_, "Auth"] => LogIn(call),
        ["MetaData", _, "UpdatePlayerInGameProfile"] => Rename(call),
        _ => null,
    };

    private ServerReply Rename(StudioCall call)
    {
        if (Faults.Strikes(call.Place, "wrong-session") || SessionOf(call["zelkID"], call["sessionToken"]) is not { } account)
            return Refusal(nameof(UserAuthError), UserAuthError, Reason.AuthFailed);
        if (new StringInfo(call["alias"]).LengthInTextElements is < 1 or > LongestAlias)
            return Refusal(nameof(ValidationError), ValidationError, Reason.InvalidRequest);
        (account.Alias, account.ProfileImage) = (call["alias"], call["profileImage"]);
        file.Save();
        return call.Success(new ValueMap { ["alias"] = account.Alias });
    }

    /// <summary>The game finds the reason only inside the message, and the users library only beside it.</summary>
    private static ServerReply Refusal(string name, int code, Reason reason)
    {
        var data = new ValueMap { ["failureReason"] = (int)reason, ["failureMessage"] = reason.ToString() };
        var error = new ValueMap { ["name"] = name, ["message"] = reason.ToString(), ["code"] = code, ["data"] = data };
        return StudioCall.Failure(new ValueMap(error) { ["message"] = Json.Write(new ValueMap { ["error"] = error }) });
    }

    private static string NewSecret() => Dice.NewId().ToString("N");
}
