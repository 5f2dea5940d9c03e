/*
 * Answers the game's two identity calls from the settings and a small state file. kidsPolicyLogin
 * hands out a stored id, and kidsPolicyGetIdCardInfo sends a text of three numbers, found by the
 * identity setting, an earlier choice or the panel. Both reply to Replies.Gate. A choice lasts
 * only while the identity under which it was made stays set.
 */
using SharkTide.Outside.edition;

namespace SharkTide.Outside.partner;

/// <summary>
/// Says who the player is, by the setting "partner.identity". Nobody is asked for a name: he only chooses an age. Faults:
/// "empty-id" at "partner/kidsPolicyLogin", "done" at "partner/kidsPolicyGetIdCardInfo".
/// </summary>
[Plugin(Plugins.ActivityName)]
public sealed class Login
{
    public sealed class State
    {
        public string OpenId = "";

        /// <summary>What was chosen on the panel, and under which identity.</summary>
        public string Choice = "", ChosenAs = "";
    }

    private const string Adult = "1;1;30", Nobody = "0;0;0";

    /// <summary>All others ask again at once after a "no".</summary>
    private static readonly string[] patientChannels = ["7802477184065818", "8550041923737959"];

    private readonly StateFile<State> state = new("partner.json");
    /// <summary>
    /// Kept in memory only, so the first query after a start counts as the first again.
    /// </summary>
    private bool wasAsked;

    private static string Identity => OutsideSettings.Text("partner.identity");

    /// <summary>Only an unknown channel lets visitors in.</summary>
    internal static string Channel => Identity == "visitor" ? "0" : OutsideSettings.Text("partner.channel");

    public void kidsPolicyLogin()
    {
        if (state.Value.OpenId == "")
        {
            state.Value.OpenId = Dice.NewId().ToString("N");
            state.Save();
        }
        // True just for a visitor without a valid choice; Remembered also wipes one that was made
        // under another identity.
        Parties.Get<Restrictions>().PutsOffNext = Remembered() == "" && Identity == "visitor";
        var isGivenUp = Replies.Strikes(nameof(kidsPolicyLogin), "empty-id");
        Replies.Send(nameof(kidsPolicyLogin), "onLoginCallback", isGivenUp ? "" : state.Value.OpenId, Replies.Gate);
    }

    /// <summary>
    /// The order of the branches decides: a fixed identity wins over a kept choice, and a patient
    /// channel gets "0;0;0" once before the panel opens on the next query.
    /// </summary>
    public void kidsPolicyGetIdCardInfo()
    {
        (var isFirst, wasAsked) = (!wasAsked, true);
        if (Replies.Strikes(nameof(kidsPolicyGetIdCardInfo), "done")) Plugins.Send(Replies.Gate, "onDone", "");
        else if (Identity == "minor") Answer(Minor(OutsideSettings.Number("partner.age")));
        else if (Identity is not ("ask" or "visitor")) Answer(Adult);
        else if (Remembered() != "") Answer(Remembered());
        else if (isFirst && Array.IndexOf(patientChannels, Channel) >= 0) Answer(Nobody);
        else Ask();
    }

    private static string Minor(int age) => FormattableString.Invariant($"1;0;{age}");

    private static void Answer(string info) => Replies.Send(nameof(kidsPolicyGetIdCardInfo), "onFetchInfoCallback", info, Replies.Gate);

    private string Remembered()
    {
        // A choice of "1;0;12" made under "ask" is wiped, and saved as empty, once the setting
        // says "visitor".
        if (state.Value.Choice != "" && state.Value.ChosenAs != Identity) Remember("");
        return state.Value.Choice;
    }

    private void Remember(string info)
    {
        (state.Value.Choice, state.Value.ChosenAs) = (info, Identity);
        state.Save();
    }

    /// <summary>
    /// Cancelling answers without remembering, so a later query asks again; quitting sends no
    /// identity at all.
    /// </summary>
    private void Ask() => Sheet.Show("实名认证", "请选择要模拟的年龄。\n不需要填写姓名或证件号码。",
        As("成年人", Adult), As("17岁", Minor(17)), As("12岁", Minor(12)), As("7岁", Minor(7)), Choice.WayOut("取消", static () => Answer(Nobody)),
        new Choice("退出游戏", static () => Plugins.Send(Replies.Receiver, "QuitGameCallback", "shark-tide"), Skin.Danger));

    private Choice As(string text, string info) => new(text, () =>
    {
        Remember(info);
        Answer(info);
    });
}
