/*
 * Drives the edition's managers through events, passing frames and stored values, then reads the
 * outcome back from the same shared instances. Time moves by Frames, at 30 to the second: the
 * played time below is 3 for 90 counted frames. Checks therefore follow the frames in which the
 * managers do their work.
 */
using QZM;

namespace SharkTide.GameTests;

public sealed class EditionManagerTests : GameWithManagers
{
    private sealed class Watcher : QZMManager.ResolutionChangedEvent
    {
        public int Changes;

        public void EventFired(string text) => Changes++;
    }

    private static QZMManager Manager => QZMManager.Instance;

    [Fact]
    public void The_total_of_payments_never_falls()
    {
        var (bus, refreshes) = (QZMEventManager<QZMEvents>.Instance, 0);
        bus.RegisterEvent(QZMEvents.RefreshRechargeUI, (_, _) => refreshes++);
        bus.TriggerEvent(QZMEvents.UpdateTotalRechargeCount, 300);
        bus.TriggerEvent(QZMEvents.UpdateTotalRechargeCount, 120);
        // The payments 300, 120 and one without a number leave 300, so the total is neither a sum
        // nor the last value; two of the three events refresh the screen.
        bus.TriggerEvent(QZMEvents.UpdateTotalRechargeCount);
        Assert.Equal((300, 2), (Manager.totalRechargeCount, refreshes));
    }

    [Fact]
    public void A_new_size_of_the_screen_is_told_once()
    {
        var watcher = new Watcher();
        Manager.registerResolutionChanged(watcher);
        Frames(2);
        Display.Reported = (1080, 1920);
        Frames(3);
        Assert.Equal(1, watcher.Changes);
    }

    [Fact]
    public void Time_spent_minimised_is_not_played_even_when_the_game_ends_there()
    {
        var game = QZMGame.Instance;
        Frames(60);
        game.gamePause();
        Frames(30);
        game.gameResume();
        Frames(30);
        game.gamePause();
        Frames(30);
        game.gameQuit();
        // The 60 paused frames would raise this to 5. A new object is asked, so the total must
        // have been stored outside the running game.
        Assert.Equal(3, new QZMGameTime().PlayedTime, 0.05);
    }

    [Theory]
    [InlineData(UIPopup.ECloseAction.AcceptButton, false, false)]
    [InlineData(UIPopup.ECloseAction.CancelButton, false, false)]
    [InlineData(UIPopup.ECloseAction.LaterButton, false, true)]
    [InlineData(UIPopup.ECloseAction.PopupXButton, true, true)]
    public void A_rating_is_asked_for_after_a_good_run_until_it_is_answered(UIPopup.ECloseAction answer, bool asksToday, bool asksTomorrow)
    {
        var closed = 0;
        GameLogic.playerScore = 24999;
        Assert.False(QZMLogic.RateMe(null));
        GameLogic.playerScore = 25000;
        // The score is now enough, yet nothing is asked until the link is set below.
        Assert.False(QZMLogic.RateMe(null));
        // No address of the web: nothing is opened.
        OutsideSettings.Set("links.rate", "somewhere");
        Assert.True(QZMLogic.RateMe(() => closed++));
        PopupManager.Instance.GetCurrentPopup<UIPopup>()!.CloseNow(answer);
        Frames(2);
        Assert.Equal((1, asksToday), (closed, QZMLogic.RateMe(null)));
        var asked = QZMTool.getUserDataByKey(UserDataKey.RATE_ME_TIME, Clock.UtcNow);
        // Moving the stored time back 24 hours plays the next day: accept and cancel still hold
        // then, while later has run out.
        QZMTool.setUserDataByKey(UserDataKey.RATE_ME_TIME, asked.AddHours(-24));
        Assert.Equal(asksTomorrow, QZMLogic.RateMe(null));
    }
}
