/*
 * Plays a social network with one stored member. Init, login and Api call back later through
 * Answers, and their faults are taken only at that moment. The access token lives in memory and
 * alone decides whether someone is logged in, so each start begins logged out.
 */
namespace SharkTide.Outside.social;

/// <summary>
/// A social network with one member. Faults: "fail" at "social/Init" and "social/Api"; "fail", "cancel" and "nothing" at "social/LogIn".
/// </summary>
[Plugin(nameof(ISocialNetwork))]
public sealed class SocialNetwork : ISocialNetwork
{
    public sealed class Member
    {
        public string Id = Dice.NewId().ToString("N"), Name = "本地好友";
        public int Activations;
    }

    private readonly StateFile<Member> file = new("social.json");

    public Member Kept => file.Value;
    public bool IsInitialized { get; private set; }
    public bool IsLoggedIn => CurrentAccessToken.Text != "";
    public (string UserId, string Text) CurrentAccessToken { get; private set; } = ("", "");

    public void Init(Action done) => Answers.Later(() =>
    {
        IsInitialized = !Faults.Strikes("social/Init", "fail");
        done();
    });

    public void ActivateApp()
    {
        Kept.Activations++;
        file.Save();
    }

    /// <summary>
    /// A success and "cancel" both give a result without an error, so the caller has to look at
    /// IsLoggedIn. A fault leaves an earlier token in place.
    /// </summary>
    public void LogInWithReadPermissions(string[] permissions, Action<ISocialNetwork.LoginResult?> done) => Answers.Later(() =>
    {
        var fault = Faults.Take("social/LogIn");
        if (fault == null) CurrentAccessToken = (Kept.Id, Dice.NewId().ToString("N"));
        done(fault == "nothing" ? null : new ISocialNetwork.LoginResult(fault == "fail" ? "The network has refused the login" : null));
    });

    public void LogOut() => CurrentAccessToken = ("", "");

    /// <summary>
    /// Answers this one request, matched to the letter; others, and calls without a login, get
    /// null.
    /// </summary>
    public void Api(string path, string method, Action<ValueMap?> done) => Answers.Later(() =>
        done((path, method, IsLoggedIn) is ("me?fields=name", "GET", true) && !Faults.Strikes("social/Api", "fail") ? new() { ["name"] = Kept.Name } : null));
}
