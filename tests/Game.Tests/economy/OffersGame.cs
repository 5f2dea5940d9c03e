namespace SharkTide.GameTests;

/// <summary>A player with 2,000 coins and 500 gems in the main menu, whose game is saved, and for whom every offer is switched on.</summary>
public abstract class OffersGame : FreshGame
{
    protected OffersGame()
    {
        Scenes.LoadNow("OffersShow");
        Frames(20);
        Deza._PersistenceManager.InitAndLoadPersistence(static () => { });
        (Sharks.Currency, Sharks.PremiumCurrency, ZELKAnalytics.m_GameLoopCount) = (2000, 500, 3);
        Sharks.GetStats(SharkType.mako)!.progress.buyLocked = false;
    }

    protected static SharkStats Sharks => Deza._Instance._SharkStats;
    protected static UIMenu_Main Menu => (UIMenu_Main)MenuManager.Instance.GetCurrentMenu!;
    protected static RemoteConfigManager Settings => RemoteConfigManager.Instance;
    protected static T Window<T>() where T : UIPopup => PopupManager.Instance.GetCurrentPopup<T>()!;
    protected static void Travel(double seconds) => Date.Start = Date.Start.AddSeconds(seconds);

    protected static void CloseWindow()
    {
        Window<UIPopup>().OnButtonClose();
        Frames(2);
    }

    protected static void DoubleClick(Thing button)
    {
        button.Get<Button>()!.Click();
        button.Get<Button>()!.Click();
        Frames(1);
        if (button.Alive()) button.Get<Button>()!.Click();
    }

    /// <summary>The game ends without a last save, and is started again with the same settings.</summary>
    protected static void KillAndLoad()
    {
        EndGame();
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        Deza._PersistenceManager.InitAndLoadPersistence(static () => { });
        Settings.GetMasterRemoteConfig().Data = Json.ReadObject(Shows.OffersShow.Settings);
        Deza._FlowManager.ApplyRemoteConfigZELK();
    }
}
