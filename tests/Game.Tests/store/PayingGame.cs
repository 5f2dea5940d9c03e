using SharkTide.Outside.partner;

namespace SharkTide.GameTests;

/// <summary>The main menu of a saved game with 2,000 coins and 500 gems, whose partner takes every payment without asking.</summary>
public abstract class PayingGame : FreshGame
{
    protected static SharkStats Sharks => Deza._Instance._SharkStats;
    protected static (int Coins, int Gems) Purse => (Sharks.Currency, Sharks.PremiumCurrency);
    protected static UIPopup? Top => PopupManager.Instance.GetCurrentPopup<UIPopup>();
    protected static List<Ledger.Order> Orders => Parties.Get<Ledger>().Orders;

    /// <summary>Noon of a Saturday, unless a test says otherwise.</summary>
    protected static void Begin(string localTime = "2026-12-26T12:00")
    {
        SetDate(localTime);
        Open();
        (Sharks.Currency, Sharks.PremiumCurrency) = (2000, 500);
        Deza.SaveGame();
    }

    protected static void SetDate(string localTime) =>
        Date.Start += DateTime.Parse(localTime, System.Globalization.CultureInfo.InvariantCulture) - Clock.LocalNow;

    private static void Open()
    {
        OutsideSettings.Set("partner.checkout", "pay");
        Scenes.LoadNow("MainMenu");
        Until(static () => Deza._FlowManager.State == FlowManager.EState.InFrontEnd);
        (Localization.instance.currentLanguage, ZELKAnalytics.m_GameLoopCount) = (Localization.Chinese, 5);
        if (MenuManager.Instance.GetCurrentMenu is not UIMenu_Main) MenuManager.Instance.OpenMainMenu(SharkType.none, false);
        Seconds(1.5f);
        CloseWindows();
    }

    /// <summary>The game ends without a last save, starts again, perhaps on another day, and takes its lost orders.</summary>
    protected static void Restart(string? localTime = null)
    {
        if (localTime != null) SetDate(localTime);
        Date.Start = Clock.UtcNow;
        EndGame();
        Open();
        IAPCNManager.Instance.SpreadsInquire();
        Frames(15);
        CloseWindows();
    }

    private static void CloseWindows() { for (var i = 0; i < 3 && Top.Alive(); i++) Escape(); }

    protected static string Text(string name, Thing? below = null) => Seen(name, below)!.GetBelow<Label>()!.Text;

    protected static void Click(Thing? thing, float thenSeconds = 0.6f)
    {
        var at = thing!.Get<Area>()!.OnCanvas.Centre;
        Interface.ClickAt(at.X, Interface.Size.Y - at.Y);
        Seconds(thenSeconds);
    }

    protected static void Escape() => Press(Key.Escape, 18);
}
