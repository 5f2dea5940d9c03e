/*
 * Plays seven days of the game through its menus and checks after each errand that coins, gems,
 * points and heads equal a running notebook of what the screens promised. The theory calls Begin,
 * then Day with a list of errands; an errand adds to the notebook, and Day or AfterClaim calls
 * Compare to set it against the real purse. The notebook lives in noted and notedHeads and runs on
 * through the whole week. In the unlucky variant replies are lost and the game is killed after
 * claims, and the same sums must still come out.
 */
using System.Linq;
using QZM;
using Screen = MenuManager.EMenuType;

namespace SharkTide.GameTests;

/// <summary>A week of everything that brings a player back. He writes down what each screen says that he gets or pays.</summary>
public sealed partial class WeekTests : DuelGame
{
    /// <summary>
    /// First path segments of the requests that may lose a reply. The last assertion of an unlucky
    /// week expects a loss for every entry here and in deeds, so a route that the week does not ask
    /// for fails the test.
    /// </summary>
    private static readonly string[] fetches = ["servertime", "register", "static", "matchlist", "pvppoint", "queue", "queueinfo", "matchinfo", "shop"];
    private static readonly string[] deeds = ["scorev2", "withdraw", "dailyevent", "purchase"];

    /// <summary>
    /// Names whose first reply has been lost already. Add answers false for these, which lets the
    /// repeated request through.
    /// </summary>
    private readonly HashSet<string> lost = [];
    /// <summary>
    /// Starts at whole amounts and not at zero, because Compare sets it against the full purse. A
    /// different starting purse needs different numbers here.
    /// </summary>
    private (int Coins, int Gems, int Points) noted = (1000, 50, 0);
    private int notedHeads;
    private bool isUnlucky;

    private static int HeldHeads => QZMSharkCameraManager.Instance.HeldHeads().Sum(static pile => pile.m_num);

    /// <param name="withBadLuck">The game is killed after every claim. Every request that changes something loses its first reply,
    /// and so does every kind of fetch.</param>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void What_he_owns_on_Sunday_is_what_the_screens_showed(bool withBadLuck)
    {
        Begin(withBadLuck);
        Day(ListenForHeads, RaiseHead, () => Duel("BtnCoins", 5000, "victory", inTheSea: true), () => Duel("BtnGems", 10, "defeat"), ClaimTasks);
        Day(WorkAndTravel, () => Duel("BtnCoins", 3000, "draw"), () => Duel("BtnGems", 3005, "victory"), ClaimTasks);
        Day(AbandonDuel, ListenToRadio);
        Day(ClaimRecords, TryEvolvedForm);
        Day(WalkSevenDays, WalkRulersRoad);
        Day(WorkAndTravel, ListenToRadio);
        Day(ClaimTasks, BuyMoustache);

        // One more kill before the last look, so that the sums are also checked after a restart.
        Kill();
        Assert.Equal((noted.Coins, noted.Gems), CurrencyManager.Instance!.GetUICurrencyScript()!.Shown);
        OpenPointShop();
        Assert.Equal(noted.Points, Number(Menu<Menu_PVPPointShop>().pointAmount.pointAmount.Get<Label>()!));
        Assert.Equal((2, 1), (Account.DailyClaims.Count, Deza._Instance._InventoryManager.GetItemQuantity("Moustache")));
        Assert.All(Account.Matches, static match => Assert.True(match.IsClaimed));
        // Cut to the first segment, so several paths of one deed count once. Both sides are
        // sorted, as the order of the requests does not matter.
        if (withBadLuck) Assert.Equal(fetches.Concat(deeds).Order(), lost.Select(static path => path.Split('/')[0]).Distinct().Order());
    }

    private void Begin(bool withBadLuck)
    {
        foreach (var shark in (SharkType[])[SharkType.mako, SharkType.hammerhead])
        {
            var progress = Purse.GetStats(shark)!.progress;
            progress.buyLocked = progress.playLocked = false;
        }
        // Saved before the kill below, as the unlocked sharks have to outlast it.
        Deza.SaveGame();
        // Evenings, for the task that wants a visit then.
        Date.Start += Clock.LocalNow.Date.AddHours(18.5) - Clock.LocalNow;
        (isUnlucky, FramesToAnswer) = (withBadLuck, 20);
        Kill();
    }

    /// <summary>The real start: the show's would fill the purse.</summary>
    protected override void Boot()
    {
        OutsideSettings.Set("edition.rivalScore", "3000");
        Faults.Inject("events/BFY/GetRunningEvents", "without:runningEvents");
        // Reads isUnlucky, so Begin has to set that before the game boots.
        if (isUnlucky) Web.Asked += LoseFirstReply;
        Scenes.LoadNow("MainMenu");
        Until(static () => Deza._FlowManager.State == FlowManager.EState.InFrontEnd, 40);
        (Localization.instance.currentLanguage, ZELKAnalytics.m_GameLoopCount) = (Localization.Chinese, 3);
        Until(static () => ServerTimeManager.Instance.isReady, 40);
        if (Shows(TextKey.noNet)) Message!.OnAcceptClicked();
        GoHome();
    }

    /// <summary>
    /// A deed is remembered by its whole path and a fetch by its route alone. Two different
    /// purchases therefore lose one reply each, while all requests to "shop" together lose one.
    /// Other routes get a null name and are left alone.
    /// </summary>
    private void LoseFirstReply(ServerRequest request)
    {
        var route = request.Segments.FirstOrDefault() ?? "";
        var name = deeds.Contains(route) ? string.Join('/', request.Segments) : fetches.Contains(route) ? route : null;
        if (name != null && lost.Add(name)) Faults.Inject("edition/" + route, "lost", 1);
    }

    /// <summary>
    /// Each errand starts from the main screen and is checked on its own, so a wrong sum points to
    /// the errand that caused it.
    /// </summary>
    private void Day(params Action[] errands)
    {
        var evening = Clock.UtcNow;
        foreach (var errand in errands)
        {
            GoHome();
            errand();
            Compare();
        }
        // Moves on to the same time tomorrow whatever the errands took: after ten minutes of
        // errands it adds 23 hours and 50 minutes.
        Date.Start += evening.AddDays(1) - Clock.UtcNow;
    }

    // ---- the notebook

    private static int Number(Label label) => int.Parse(string.Concat(label.Text.Where(char.IsAsciiDigit)));

    /// <summary>
    /// Amounts are added as they come, so a payment has to be passed as a negative number. Any kind
    /// but the three named ones is counted as heads.
    /// </summary>
    private void Note(string kind, int amount)
    {
        if (kind == "Coins") noted.Coins += amount;
        else if (kind == "Gems") noted.Gems += amount;
        else if (kind == "Points") noted.Points += amount;
        else notedHeads += amount;
    }

    private void Compare() => Assert.Equal((noted, notedHeads), ((Currency.coins, Currency.gems, Account.Points), HeldHeads));

    /// <summary>
    /// An unlucky claim is followed by a kill, so Compare then sees what is left after it.
    /// </summary>
    private void AfterClaim()
    {
        if (isUnlucky) Kill();
        else GoHome();
        Compare();
    }

    // ---- getting about

    /// <summary>Fails when a spinner stays.</summary>
    private static void Settle()
    {
        // Frames pass before the first look, so that a spinner which starts a little late is not
        // missed.
        Frames(2);
        Until(static () => !BFOAPI.isSpinnerRunning, 40);
        Frames(12);
    }

    private static void GoHome()
    {
        // A pass takes one step back at most: it closes the popup, or leaves the current screen.
        // Arrival is noticed at the start of the next pass, so five passes allow four steps.
        for (var i = 0; i < 5; i++)
        {
            Settle();
            GUIRoot.Instance.CleanTopLayer();
            if (PopupManager.Instance.GetCurrentPopup<UIPopup>() is { } window) window.CloseNow(UIPopup.ECloseAction.PopupXButton);
            else if (Shown == Screen.Menu_PVP) Menu<Menu_PVP>().OnBackButtonClicked();
            else if (Shown != Screen.Main) MenuManager.Instance.backMain(SharkType.none, false);
            else return;
        }
        Assert.Fail($"There is no way home from {Shown}");
    }

    /// <summary>As a player does who is told to try again.</summary>
    private static void Insist(Func<bool> attempt)
    {
        // The assertion stops the loop when i is 6, that is after the seventh failed attempt.
        for (var i = 0; !attempt(); i++)
        {
            Assert.True(i < 6, $"It never works; the screen is {Shown}");
            GoHome();
        }
    }

    private static void TurnTo(SharkType shark)
    {
        SharksCarouselManager.Instance!.ScrollToShark(shark);
        Seconds(1.5f);
    }
}
