/*
 * Checks how a player's name and head are changed, how a match record is read and how pending
 * claims are loaded. The name tests go through Rename, which works the real form and hands it
 * back, so that its result text and open state can be read afterwards.
 */
using QZM;

namespace SharkTide.GameTests;

public sealed class ProfileTests : DuelGame
{
    /// <summary>
    /// The head is counted from 1, as UserIconIndex is, while the children of the form are counted
    /// from 0. Enter is held for one frame with the input field focused, and that submits the form.
    /// </summary>
    private static Popup_UpdateName Rename(string name, int head = 1)
    {
        Popup_UpdateName.Open(needPVPUI: false);
        Frames(10);
        var form = World.Find<Popup_UpdateName>()!;
        form.m_inputField.Text = name;
        form.m_countent.Children[head - 1].Get<Button>()!.Click();
        form.m_inputField.Focus();
        Input.Set(Key.Enter, true);
        Frames(1);
        Input.Set(Key.Enter, false);
        Seconds(1);
        return form;
    }

    [Theory]
    [InlineData("", "EMPTYINPUTWARNNING")]
    [InlineData("a b", "CONTAINSPACE")]
    [InlineData("小鲨", "INPUTWARNNING01")]
    [InlineData("1234567890123", "INPUTWARNNING01")]
    [InlineData(null, "INPUTWARNNING04")]
    [InlineData("电脑·小浪", "Error13")]
    [InlineData("[ff0000]红", "Error13")]
    public void A_name_that_will_not_do_is_refused_with_its_reason(string? name, string reason)
    {
        var before = Account.Name;
        // Null stands for the present name, which is refused as well. Two characters are too few
        // here and thirteen too many; the test below shows that three will do.
        var form = Rename(name ?? before);
        Assert.Equal(Localization.Get("FE_POPUP_UpdatePlayerProfile_" + reason), form.m_textResult.Text);
        Assert.Equal((before, before, true, false), (Account.Name, Duels.playerVo!.UserName, form.m_profileContent.On, BFOAPI.isSpinnerRunning));
    }

    [Fact]
    public void A_new_name_and_head_outlast_a_restart()
    {
        Assert.False(Rename("大白鲨", head: 7).m_profileContent.On);
        Kill();
        Assert.Equal(("大白鲨", 7), (Duels.playerVo!.UserName, Duels.playerVo.UserIconIndex));
    }

    [Theory]
    [InlineData("""{"user_index":2,"winner":2,"withdraw":1,"status":"END","shark2":"Mako","icon2":"7","score2":9}""", "end 1 False mako 7 9")]
    [InlineData("""{"user_index":1,"winner":-1,"withdraw":3,"status":1,"shark1":"tiger","icon1":31}""", "end 0 True tiger 1 0")]
    [InlineData("""{"user_index":1,"withdraw":2,"status":"soon","timestamp":"x","shark1":"3","icon1":[]}""", "waiting -1 False reef 1 0")]
    public void A_match_is_read_from_the_players_side(string json, string read)
    {
        var match = new QZMMatchVO();
        match.SetMatchInfo(Json.ReadObject(json));
        var side = match.player;
        // The digit in user_index picks the side: 2 reads shark2, icon2 and score2. A withdraw of
        // 1 leaves player 2 unclaimed and 2 leaves player 1 so, while 3 counts as claimed for
        // player 1. Icons 31 and [] both fall back to 1.
        Assert.Equal(read, $"{match.status} {match.isWinner} {match.hasClaimedReward} {side.sharkType} {side.UserIconIndex} {side.score}");
    }

    [Fact]
    public void Claims_under_way_survive_a_damaged_entry()
    {
        PVPUIManager.Instance.load(new() { ["Count"] = 3, ["0"] = "12", ["1"] = "x", ["2"] = "15" });
        // The entry "x" is dropped and the rest close up: "15" moves from key 2 to key 1, and
        // Count falls from 3 to 2.
        Assert.Equal("""{"Count":2,"0":"12","1":"15"}""", Json.Write(PVPUIManager.Instance.save()));
    }
}
