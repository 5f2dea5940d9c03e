/*
 * Brings a test's game through login and restart, and records its traffic. LogIn calls Listen
 * last, so Asked and Logged leave out the login itself; a test that needs those requests calls
 * Listen first and starts the game on its own. Auth hands out a list that its callbacks go on
 * filling, and Accepted and Refused demand exactly one answer in it.
 */
using SharkTide.Outside.common;
using ZELKUsersLib;

namespace SharkTide.GameTests;

/// <summary>A game in its main menu that has logged in to the studio's server, and what was sent and logged since.</summary>
public abstract class OnlineGame : PartnerGame
{
    protected static ZELKServer Client => ZELKServer.Instance;

    protected List<ServerRequest> Asked { get; } = [];
    protected List<string> Logged { get; } = [];

    protected void LogIn(params string[] settings)
    {
        Start(settings);
        Client.Init();
        SocialFeatures.Auth_InBootTime(null);
        Frames(10);
        Assert.True(Client.IsLogged);
        Listen();
    }

    /// <summary>
    /// Adds handlers and removes none, so a second call in the same run would record everything
    /// twice.
    /// </summary>
    protected void Listen()
    {
        Web.Asked += Asked.Add;
        Log.Written += line => Logged.Add(line.Text);
    }

    /// <summary>The next start of this profile, or of another one.</summary>
    protected static void Quit(string? nextProfile = null)
    {
        // Pending writes are finished first. Clock and folder are read before the reset and put
        // back after it, so that time runs on and the profile is found again.
        Preferences.Flush();
        FileWriter.Finish();
        var (now, profile) = (Clock.UtcNow, nextProfile ?? Preferences.UserFolder);
        Loop.Reset();
        Date.Start = now;
        (Clock.Source, Preferences.UserFolder) = (Date, profile);
    }

    protected Dictionary<string, string> LastForm(string pathEnd) =>
        UrlForm.Read(Asked.FindLast(request => request.Path.EndsWith(pathEnd, StringComparison.Ordinal))!.Text);

    protected static (string Id, string Password) OwnAccount => (Secrets.Text("SocialID"), Secrets.Text("SocialToken"));

    /// <summary>Every answer to one login: a reply or an error.</summary>
    protected static List<object> Auth(string id, string password, string? upgradeId = null, string? upgradePassword = "social secret")
    {
        var answers = new List<object>();
        Client.auth("AUTOMATIC", id, password, 0, answers.Add, answers.Add, false, upgradeId == null ? null : "WEIBO", upgradeId, upgradePassword);
        // An answer may come later than this, for instance when a popup waits for the player.
        Frames(20);
        return answers;
    }

    protected static AuthResponseInternal Accepted(List<object> answers) => Assert.IsType<AuthResponseInternal>(Assert.Single(answers));
    protected static AuthError Refused(List<object> answers) => Assert.IsType<AuthError>(Assert.Single(answers));

    /// <summary>
    /// Needs an open message; the frames let the login that follows finish.
    /// </summary>
    protected static void Answer(bool yes)
    {
        if (yes) Message!.OnAcceptClicked();
        else Message!.OnCancelClicked();
        Frames(30);
    }
}
