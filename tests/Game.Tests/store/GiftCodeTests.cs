/*
 * Types codes into the redeem window and reads the answer from its label or from the purse. Faults
 * double, silence or delay the partner's reply, and a restart shows what was kept.
 */
using System.Linq;
using QZM;

namespace SharkTide.GameTests;

public sealed class GiftCodeTests : PayingGame
{
    public GiftCodeTests() => Begin("2026-12-23T12:00");

    /// <summary>
    /// Returns the form even if a success has closed it, so that its result text can still be read.
    /// </summary>
    private static Popup_ExchargeCode Enter(string code)
    {
        var form = BFOAPI.showOnPopup(PrefabPath.popupRedeem, TextKey.redeemPack, null, true).Get<Popup_ExchargeCode>()!;
        Seconds(0.5f);
        form.m_inputField.Text = code;
        Click(form.m_btnSure);
        return form;
    }

    [Fact]
    public void A_code_pays_once_and_outlives_the_game()
    {
        // The reply comes twice but pays once: 2,000 + 1,000 coins and 500 + 10 gems. Spaces and
        // small letters make no other code.
        Faults.Inject("partner/giftExchange", "twice");
        Enter(" shark2026 ");
        Assert.Null(Top);
        Assert.Equal(["宝石x10", "金币x1,000"], GUIRoot.Instance.topLayerChild()!.GetAllBelow<QZMTipItemView>().Select(static row => row.description.Text));
        Restart();
        Assert.Equal(("礼包码已使用", (3000, 510)), (Enter("SHARK2026").m_textResult.Text, Purse));
    }

    [Fact]
    public void A_code_whose_reply_the_game_did_not_live_to_hear_pays_the_next_time_and_no_more()
    {
        // The first reply is swallowed, so the second entry pays the 50 gems and the third is
        // refused.
        Faults.Inject("partner/giftExchange", "silence", 1);
        Enter("DEEPBLUE");
        Restart();
        Enter("DEEPBLUE");
        Restart();
        Assert.Equal(("礼包码已使用", 550), (Enter("DEEPBLUE").m_textResult.Text, Purse.Gems));
    }

    [Fact]
    public void What_is_too_short_is_not_sent()
    {
        var isSent = false;
        Plugins.Called += call => isSent |= call.Method == "giftExchange";
        // The tuple is evaluated from left to right, so isSent is read after both entries. Without
        // its spaces " ABCD " has four characters, one too few.
        Assert.Equal(("请先输入礼包码", "礼包码至少有 5 位", false), (Enter(" ").m_textResult.Text, Enter(" ABCD ").m_textResult.Text, isSent));
        Assert.Equal(("礼包码不存在或不可用", true), (Enter("ABCDE").m_textResult.Text, isSent));
    }

    [Fact]
    public void A_success_that_comes_after_the_window_has_closed_is_kept()
    {
        Faults.Inject("partner/giftExchange", "late:23");
        var form = Enter("DEEPBLUE");
        // The window gives up before the reply at 23 seconds, which then finds it closed.
        Seconds(20);
        Assert.Equal((Localization.Get(TextKey.redeemTimeOut), false), (form.m_textResult.Text, BFOAPI.isSpinnerRunning));
        Escape();
        Seconds(3);
        Restart();
        Assert.Equal(550, Purse.Gems);
    }
}
