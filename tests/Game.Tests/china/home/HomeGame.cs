using QZM;

namespace SharkTide.GameTests;

/// <summary>A player with reef shark, mako and hammerhead, in a main menu whose home is open. It is noon.</summary>
public abstract class HomeGame : PartnerGame
{
    protected HomeGame()
    {
        Start();
        VideoAdsManager.Instance.Initialize();
        SharkHomeModelTests.Configure();
        foreach (var shark in (SharkType[])[SharkType.mako, SharkType.hammerhead])
            Purse.GetStats(shark)!.progress.playLocked = false;
        (Purse.Currency, Purse.PremiumCurrency) = (1000, 100);
        Frames(2);
        FramesToAnswer = 10;
    }

    protected static QZMSharkHomeManager Home => QZMSharkHomeManager.Instance;
    protected static QZMMenu_SharkHome Screen => Assert.IsType<QZMMenu_SharkHome>(MenuManager.Instance.GetCurrentMenu);
    protected static DateTime Now => ServerTimeManager.Instance.Now;

    protected static void Pass(TimeSpan time)
    {
        Date.Start += time;
        Frames(2);
    }

    protected static void PassUntilNextDay() => Pass(Now.Date.AddHours(29).AddSeconds(1) - Now);

    protected static void WatchVideo(Thing button)
    {
        Click(button);
        Seconds(5.5f);
    }

    /// <summary>The text of the notice, which is sent away.</summary>
    protected static string TakeNotice()
    {
        var notice = PopupManager.Instance.Notification!;
        var text = notice.Thing.GetBelow<Label>()!.Text;
        notice.OnNotification_Clicked();
        Seconds(1);
        return text;
    }

    /// <summary>What the sheet of rewards names, if there is one; it is sent away.</summary>
    protected static string? ReadReward()
    {
        if (GUIRoot.Instance.topLayerChild() is not { } sheet) return null;
        Seconds(1);
        var words = sheet.GetBelow<QZMTipItemView>()!.description.Text;
        Press(Key.Escape);
        return words;
    }

    /// <summary>The game ends without a last save, and is started again.</summary>
    protected static void Kill()
    {
        Restart();
        SharkHomeModelTests.Configure();
    }
}
