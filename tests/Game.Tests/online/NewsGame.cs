/*
 * Gives the news tests a purse of 200 coins and no gems, a recorder for analytics reports, and
 * helpers that press buttons, close windows and move the clock.
 */
using SharkTide.Shows;

namespace SharkTide.GameTests;

/// <summary>A saved game without a menu, whose store has the products that the feed promotes.</summary>
public abstract class NewsGame : StoreGame
{
    protected NewsGame()
    {
        // Has to precede the wait, which ends once the store has loaded its products.
        NewsShow.SupplyProducts();
        Until(static () => Store.mRemoteStoreProductInfosLoaded);
        (Purse.Currency, Purse.PremiumCurrency) = (200, 0);
        Reports = RecordingSender.Register();
    }

    protected RecordingSender Reports { get; }
    protected static (int Coins, int Gems) Money => (Purse.Currency, Purse.PremiumCurrency);
    protected static T? Window<T>() where T : UIPopup => PopupManager.Instance.GetCurrentPopup<T>();
    /// <summary>
    /// Moves the clock only; no frames run.
    /// </summary>
    protected static void Travel(double seconds) => Date.Start = Date.Start.AddSeconds(seconds);

    protected static void Press(Thing button)
    {
        Assert.True(button.IsActive);
        button.Get<Button>()!.Click();
        Seconds(0.5f);
    }

    protected static void CloseWindow()
    {
        Window<UIPopup>()!.OnButtonClose();
        Frames(3);
    }
}
