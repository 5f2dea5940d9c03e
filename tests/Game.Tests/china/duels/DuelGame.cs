using QZM;
using SharkTide.Outside.edition.duels;
using Screen = MenuManager.EMenuType;

namespace SharkTide.GameTests;

/// <summary>A registered player with the mako, the hammerhead, 1,000 coins and 50 gems. His rivals score 3,000.</summary>
public abstract class DuelGame : OnlineGame
{
    protected DuelGame()
    {
        Boot();
        (Purse.Currency, Purse.PremiumCurrency) = (1000, 50);
    }

    protected static QZMPVPManager Duels => QZMPVPManager.Instance;
    protected static Duellist Account => DuelBook.Open.Find(Duels.UserID)!;
    protected static Screen Shown => MenuManager.Instance.CurrentMenuType;
    protected static (int Coins, int Gems, int Points) Wallet => (Currency.coins, Currency.gems, (int)Currency.points);

    protected static T Menu<T>() where T : UIMenu => Assert.IsType<T>(MenuManager.Instance.GetCurrentMenu);

    protected virtual void Boot()
    {
        LogIn("edition.rivalScore=3000");
        Frames(10);
    }

    /// <summary>The game ends without a last save, and is started again.</summary>
    protected void Kill()
    {
        Quit();
        Boot();
    }

    protected static void EnterLobby()
    {
        Duels.TryOpenPVPMenu();
        Seconds(1.5f);
    }

    /// <summary>From anywhere to the last stop before the run.</summary>
    protected static void FindRival(string wager = "BtnCoins")
    {
        EnterLobby();
        Click(wager);
        Until(static () => Shown == Screen.PVPEquip);
        Frames(10);
    }

    /// <summary>What closing the results of a run with this score does, without the sea.</summary>
    protected static void HandIn(int score)
    {
        MenuManager.Instance.CloseMenu();
        GameLogic.playerScore = score;
        PVPUIManager.KeepScore();
        PVPUIManager.Instance.checkResultPopup(PVPUIManager.Instance.gotoPVPFromGame);
        Seconds(2);
    }

    protected static void OpenNewestRecord()
    {
        EnterLobby();
        Click("BtnRecords");
        Seen("Record")!.GetBelow<Button>()!.Click();
        Seconds(1);
    }

    protected static void CloseMessage()
    {
        Message!.CloseNow(UIPopup.ECloseAction.PopupXButton);
        Seconds(1.5f);
    }
}
