using QZM;
using SharkTide.Driver;
using SharkTide.Shows;

namespace SharkTide.GameTests;

/// <summary>A player with the hammerhead in the main menu, with the clean-up configured, the store ready and his game saved.</summary>
public abstract class ModesGame : PartnerGame
{
    protected ModesGame() => Launch();

    protected static REZManager Jam => REZManager.Instance;
    protected static SharkInvadersManager Season => SharkInvadersManager.Instance;
    protected static QZMMenu_HegemonyRoad Road => (QZMMenu_HegemonyRoad)MenuManager.Instance.GetCurrentMenu!;
    protected static QZMMenu_SevenDChallenge SevenDays => Road.Thing.GetBelow<QZMMenu_SevenDChallenge>(withInactive: true)!;
    protected static (int Coins, int Gems) Money => (Purse.Currency, Purse.PremiumCurrency);

    protected static void Launch()
    {
        FramesToAnswer = 12;
        Restart("partner.checkout=pay");
        ModesShow.StartManagers();
        Seconds(1.5f);
        // The contest of the week introduces itself.
        for (var i = 0; i < 5 && GameCommands.HasWindow; i++)
        {
            PopupManager.Instance.GetCurrentPopup<UIPopup>()!.Close(UIPopup.ECloseAction.PopupXButton, false);
            Seconds(0.7f);
        }
    }

    protected static void Own(SharkType shark, bool isOwned = true) => QZMTool.sharkStats(shark).progress.playLocked = !isOwned;

    protected static void AssertGained((int Coins, int Gems) before, int coins, int gems) =>
        Assert.Equal((coins, gems), (Money.Coins - before.Coins, Money.Gems - before.Gems));

    /// <summary>A run of the season as its manager sees it, without a sea.</summary>
    protected static List<SharkInvadersManager.Invader> BeginRun()
    {
        Season.mEnabledInSettings = true;
        Season.TryEnableIt();
        Season.OnGamePlay_GameRunInit();
        Season.OnGamePlay_GameRunStarted();
        return Season.SuperSharks;
    }

    protected static void Kill(SharkInvadersManager.Invader invader, int times = 1)
    {
        for (var i = 0; i < times; i++) Season.OnGamePlay_SuperSharkLose(invader);
    }
}
