/*
 * Shows one privilege card and drives its purchase and its daily claim. The menu must call setup
 * first, as nearly everything else relies on the card set there. Buying runs from buy to
 * requestBuy, which reports the payment to the server. Claiming runs from claimReward over a save
 * and the server's reply to Pay; when the claim fails, RetryClaim asks for the card's status
 * before it decides anything. The CardType holds the state, and refreshBuy and refreshClaim bring
 * the buttons in line with it.
 */
using ZELK.IAP;
using static QZM.QZMPopupMessage;
using TipItem = QZM.QZMTipItemView.TipItem;

namespace QZM;

/// <summary>One privilege card: what it gives, and the button that buys it or claims its reward of the day.</summary>
public sealed class CardUI : Component
{
    /// <summary>The child of the claim button that shows while the reward waits.</summary>
    public const string Reminder = "Notification";

    /// <summary>
    /// Used for the texts only. Pay grants its level through addOneLevelForPlayerMaxBasicShark, so
    /// the two have to change together.
    /// </summary>
    private const int dailyLevels = 1;

    [Stored] public Button btnBuy = null!, btnClaim = null!;

    /// <summary>Its head, which leads to the price.</summary>
    [Stored] public Button pass = null!;

    /// <summary>What it tells of levels for sharks; gone while all that the player has are full-grown.</summary>
    [Stored] public Thing levels = null!;

    [Stored] public UILocalizePro txtClaim = null!;
    [Stored] public Label txtPrice = null!, remainingDays = null!;
    [Stored] public string productID = "";

    /// <summary>
    /// Set by setup and both shown and paid out from here, so the promise and the payment agree.
    /// </summary>
    private int dailyCoins, dailyGems;

    public CardType card { get; private set; } = null!;

    /// <summary>
    /// Looked up at each use. An unknown productID gives null, and setup then fails at
    /// product.Goods.
    /// </summary>
    private PackLocalStoreProduct product => (PackLocalStoreProduct)InAppPurchase.Instance.GetByProductId(productID)!;

    /// <summary>
    /// The total of gems adds those of the purchase to those of the days: 100 at once and 10 a day
    /// for 30 days show as 400.
    /// </summary>
    public void setup(int coinsPerDay, int gemsPerDay, int percent, CardType cardType)
    {
        dailyCoins = coinsPerDay;
        dailyGems = gemsPerDay;
        card = cardType;
        var (days, gems) = (card.totalDays, product.Goods.Gems);
        txtPrice.Text = product.FormattedPrice();
        Fill("TotalGems", Amounts.Of(gems + gemsPerDay * days));
        Fill("TotalCoins", Amounts.Of(days * coinsPerDay));
        Fill("GainGems", Amounts.Of(gems));
        Fill("DayGems", Amounts.Of(gemsPerDay));
        Fill("DayCoins", Amounts.Of(coinsPerDay));
        Fill("DaySharkLevel", StoreWords.Format(TextKey.sharkUpgradeXLevel, dailyLevels));
        Fill("SaleText", StoreWords.Format(TextKey.percentGreater, percent));
        Fill("ClaimPerDays", StoreWords.Format(TextKey.claimXDays, days));
        refreshBuy();
    }

    /// <summary>A new day may begin while the page stands open.</summary>
    protected override void Frame()
    {
        // Refreshes only when button and card disagree, as after midnight, when claimed turns
        // false by itself. The pattern also covers a card that is still null before setup.
        if (btnClaim.Thing.On && card is { hasCard: true } && btnClaim.IsInteractable != card.HasReward) refreshClaim();
    }

    private void Fill(string label, string text) => Write(Thing.FindBelow(label)?.Get<Label>(), text);

    /// <summary>
    /// Takes away both ways to buy, the button and the head; refreshBuy restores what fits the
    /// card.
    /// </summary>
    public void HideButtons() => btnBuy.Thing.On = btnClaim.Thing.On = remainingDays.Thing.On = pass.IsInteractable = false;

    public void refreshBuy()
    {
        btnBuy.Thing.On = pass.IsInteractable = !card.hasCard;
        btnClaim.Thing.On = remainingDays.Thing.On = card.hasCard;
        var levelsToGrow = Deza._Instance._SharkStats.LevelsToGrow;
        levels.On = levelsToGrow > 0;
        // Promises no more levels than the sharks can still take: 30 days with 12 levels to grow
        // show 12.
        Fill("TotalSharkLevel", StoreWords.Format(TextKey.sharkUpgradeXLevel, Math.Min(card.totalDays * dailyLevels, levelsToGrow)));
        if (card.hasCard) refreshClaim();
    }

    /// <summary>
    /// HasReward is also false when no days remain, so the button then reads as claimed too.
    /// </summary>
    public void refreshClaim()
    {
        btnClaim.IsInteractable = card.HasReward;
        btnClaim.Get<UIColorFX>()!.saturation = card.HasReward ? 0 : -1;
        Show(btnClaim.Thing.Child(Reminder), card.HasReward);
        txtClaim.SetKey(card.HasReward ? TextKey.claim : TextKey.claimed);
        remainingDays.Text = StoreWords.Format(TextKey.remainingXDay, card.remainingDays);
    }

    // ---- buying

    public void buy() => BuyingProgress.Instance.BuyIAP(product, ZELKAnalytics.EIAPOrigin.QZM, result =>
    {
        if (result != BuyingProgress.Result.Purchased) return;
        QZMTipReward.show([Sum(product.Goods.Gems, isGems: true)]);
        requestBuy();
    });

    /// <summary>
    /// Needs a lastTransaction, hence a finished purchase. A retry reports the payment again and
    /// does not charge again.
    /// </summary>
    public void requestBuy()
    {
        BFOAPI.isSpinnerRunning = true;
        card.requestBuy(product.lastTransaction!.TransactionId, isRecorded =>
        {
            BFOAPI.isSpinnerRunning = false;
            if (isRecorded) refreshBuy();
            else tipRetry(requestBuy);
        });
    }

    // ---- claiming

    public void claimReward()
    {
        BFOAPI.isSpinnerRunning = true;
        // The save notes the day and the days left before the server is asked. If 12 were left and
        // a later status says 11, IsClaimOwed knows that a claim was taken but not paid.
        card.MarkClaiming(isSafe =>
        {
            if (isSafe) { card.requestClaim(OnClaimed); return; }
            // The server would count the day as paid, and after a crash nobody here would know that it was not.
            BFOAPI.isSpinnerRunning = false;
            if (!Deza._PersistenceManager.TryShowUnsavedPopup()) tipRetry(claimReward);
        });
    }

    /// <summary>
    /// On a refusal the card has already dropped its claim mark; with no answer at all the mark
    /// stays for RetryClaim to judge by.
    /// </summary>
    private void OnClaimed(bool isTaken)
    {
        BFOAPI.isSpinnerRunning = false;
        if (isTaken) Pay();
        else tipRetry(() => StartRoutine(RetryClaim()));
    }

    /// <summary>The server may have taken the claim, and only its reply was lost.</summary>
    private IEnumerator RetryClaim()
    {
        BFOAPI.isSpinnerRunning = true;
        // Does nothing if a status request is already under way; the loop then waits for that one.
        card.request();
        while (card.isRequesting) yield return null;
        BFOAPI.isSpinnerRunning = false;
        // The order matters: an owed claim must be paid before the other cases are looked at,
        // since its day already counts as claimed and would otherwise end in a mere refresh.
        if (card.isFail) tipRetry(() => StartRoutine(RetryClaim()));
        else if (card.IsClaimOwed) Pay();
        else if (card is { hasCard: true, claimed: false }) claimReward();
        else refreshBuy();
    }

    /// <summary>Goes by the card's latest status.</summary>
    public void PayOwedClaim() { if (card.IsClaimOwed) Pay(); }

    private void Pay()
    {
        const ZELKAnalytics.CURRENCY_SOURCES source = ZELKAnalytics.CURRENCY_SOURCES.ClaimWeeklyCard;
        // Cleared before the save below, so that the payment and the end of the debt reach the
        // save together. Apart, a crash between them could pay twice or not at all.
        card.ClearClaiming();
        Currency.addCoins(dailyCoins, source, SharkStats.EAddCurrencyMode.Animated);
        Currency.addGems(dailyGems, source, SharkStats.EAddCurrencyMode.Animated);
        var grown = Deza._Instance._SharkStats.addOneLevelForPlayerMaxBasicShark();
        BFOAPI.savePlayerData();
        // The other card promises levels as well, and there may be none left.
        Thing.GetAbove<QZMMenu_MonthlyCard>()!.Thing.GetAllBelow<CardUI>().ForEach(static view => view.refreshBuy());
        // Without a shark that grew, grown is none and the tip lists coins and gems only.
        TipItem[] paid = [Sum(dailyCoins, isGems: false), Sum(dailyGems, isGems: true)];
        QZMTipReward.show(grown == SharkType.none ? paid : [.. paid, new()
        {
            info = string.Format(Localization.Get(TextKey.sharkLevelUp1), QZMTool.sharkStats(grown).LocalisedShortName),
            sprite = QZMSprite.Instance.sharkLevelUp,
        }]);
    }

    private static TipItem Sum(int amount, bool isGems) => new()
    {
        info = Amounts.Before(StoreWords.CurrencyName(isGems)) + Amounts.Times(amount),
        sprite = isGems ? QZMSprite.Instance.gem(amount) : QZMSprite.Instance.coin(amount),
    };

    public void tipRetry(Action doRetry) => StartRoutine(AskForRetry(doRetry));

    /// <summary>
    /// Waits until the reward tip has been read before asking. Any way of closing the box other
    /// than accepting leads back to the main menu.
    /// </summary>
    private static IEnumerator AskForRetry(Action doRetry)
    {
        yield return QZMTipReward.WaitUntilRead();
        show(TextKey.noNetPrevilegeCard, TextKey.busyPrevilegeCard, ContentIconType.Insular, TextKey.retry, TextKey.giveUp, TitleIconType.Warning, false,
            action =>
            {
                if (action == UIPopup.ECloseAction.AcceptButton) doRetry();
                else MenuManager.Instance.backMain(SharkType.none, false);
            });
    }
}
