/*
 * Shows one evolved form with its prices and trials left, and runs the buying and trying of it.
 * setup must come first, since the click handlers read the shark it stores. Buying goes through
 * Buy, which may ask a question, to Sell, which returns to the main menu on success. Trying goes
 * through QZMKidsValidate to TryForVideo or TryForGems; once paid, they count the trial, keep a
 * mark of the payment in DataVaderEdu, save and start the game. That mark is removed when the run
 * begins.
 */
namespace QZM;

/// <summary>Sells an evolved form, and lets the player try it for a video or for gems.</summary>
public sealed class MenuVaderEdu : Menu
{
    private const string Trial = "shark_trial";

    [Stored] public SharkLoader sharkLoader = null!;
    [Stored] public UIMenu_Main_SharkProgress sharkProgress = null!;
    [Stored] public Label priceCoin = null!, priceGem = null!, priceTrial = null!, whoGrows = null!;
    [Stored] public UILocalizePro trialAdInfo = null!, trialGemInfo = null!;
    [Stored] public Thing trialAd = null!, trialGem = null!, getSharkViaRecharge = null!;

    /// <summary>Its parent holds both ways to buy.</summary>
    [Stored] public ButtonAddOns buyCoin = null!;

    public SharkType shark { get; private set; }

    private static DataVaderEdu Trials => DataVaderEdu.Instance;
    private static DateTime Now => ServerTimeManager.Instance.Now;
    private DataVaderEdu.SharkInfo Info => Trials.sharkInfo(shark);

    public void setup(SharkType sharkType)
    {
        shark = sharkType;
        sharkLoader.showShark(shark, QZMSharkPosition.center(shark));
        sharkProgress.Setup(shark);
        priceCoin.Text = Amounts.Of(Info.priceCoins);
        priceGem.Text = Amounts.Of(Info.priceGems);
        priceTrial.Text = Amounts.Of(Info.priceGemTrial);
        whoGrows.Text = DataVaderEdu.WhoGrows(shark);
        var isWatched = Trials.isWatched(shark);
        // A watched video was already counted as used, though its run has not begun, so it is
        // added back. With a limit of 3, 3 counted and one of them still waiting, 3 - 3 + 1 = 1 is
        // shown and the button stays usable.
        setTrial(trialAd, trialAdInfo, Info.enableTrialViaAd, Trials.remainingTrialsViaAd(shark, Now) + (isWatched ? 1 : 0));
        trialAd.GetBelow<UILocalizePro>(withInactive: true)!.SetKey(isWatched ? "QZM_VUR_WATCHED" : "QZM_VUR_BY_VIDEO");
        setTrial(trialGem, trialGemInfo, Info.enableTrialViaGem, Trials.remainingTrialsViaGem(shark, Now));
        Render(buyCoin, !Info.disableBuyWithCoins);
        getSharkViaRecharge.On = QZMApp.Instance.qzmIAPRechargeReward.isLocked(shark);
        // Hides both ways to buy while the form is locked behind the recharge reward, so that
        // either they or the way to the recharge are on show.
        buyCoin.Thing.Parent!.On = !getSharkViaRecharge.On;
        // Every other button spends something without a question.
        ButtonSelectedForJoystick = trialAd.Get<Button>() is { CanUse: true } ? trialAd : sharkProgress.m_btnInfoBkg!.Thing;
    }

    private static void setTrial(Thing root, UILocalizePro info, bool enable, int remaining)
    {
        // A limit below the trials already counted gives a negative number, which is shown as 0.
        info.setParams([Math.Max(0, remaining)]);
        root.On = enable;
        if (!enable) return;
        Render(root.Get<ButtonAddOns>()!, remaining >= 1);
        root.Get<Button>()!.IsInteractable = remaining >= 1;
    }

    private static void Render(ButtonAddOns button, bool isNormal)
    {
        if (isNormal) button.RenderAs_Normal();
        else button.RenderAs_Disabled();
    }

    // ---- buying

    public void buyWithCoin()
    {
        if (IsMenuTouchBlocked()) return;
        // Below the needed number of sharks nothing is sold; the tip shows that number and how
        // many the player owns.
        if (!Info.disableBuyWithCoins) Buy(Info.priceCoins, isGem: false);
        else BFOAPI.showNotification(string.Format(Localization.Get(TextKey.vurTip), Info.sharksToBuyWithCoins, BFOAPI.sharksPlayerOwned));
    }

    public void buyWithGem() { if (!IsMenuTouchBlocked()) Buy(Info.priceGems, isGem: true); }

    /// <summary>An evolved form is a shark like others: it is sold without a question only to those who want none.</summary>
    private void Buy(int price, bool isGem)
    {
        if (BuyingProgress.m_dontAskConfirmBuy) { Sell(price, isGem); return; }
        var words = string.Format(Localization.Get(isGem ? "QZM_VUR_ASK_GEMS" : "QZM_VUR_ASK_COINS"), Amounts.Of(price),
            QZMTool.sharkStats(shark).LocalisedShortName);
        // The question may outlive this menu, so the answer sells only while the menu is still
        // alive.
        PopupManager.Instance.AskBeforeBuying("QZM_VUR_BUY", words, () => { if (this.Alive()) Sell(price, isGem); }).KeepPurseBright();
    }

    private void Sell(int price, bool isGem)
    {
        BuyingProgress.Instance.BuyEvolvedShark(shark, null, isBought =>
        {
            if (!isBought) return;
            BackToMain();
            // A frame later, when the purchase has also opened the next shark.
            Deza.Wait(0, BFOAPI.savePlayerData);
        }, price, isGem);
    }

    // ---- trying

    /// <summary>Who may not play shall not have paid for it.</summary>
    public void trialWithAd() { if (!IsMenuTouchBlocked()) QZMKidsValidate.checkAutonym(TryForVideo); }

    public void trialWithGem() { if (!IsMenuTouchBlocked()) QZMKidsValidate.checkAutonym(TryForGems); }

    private void TryForVideo()
    {
        // The earlier video pays for this run: no new video, no second count, and the mark stays
        // until the run has begun.
        if (Trials.isWatched(shark)) { Trials.startGameTrial(shark); return; }
        BFOAPI.isSpinnerRunning = true;
        VideoAdsManager.Instance.ShowAd(AdLocationName.v4vcGems, result =>
        {
            BFOAPI.isSpinnerRunning = false;
            if (!VideoAdsManager.IsWatched(result)) return;
            // Count and mark come before saveAndStartGame, because it saves and then leaves for
            // the game; set later, they would miss that save.
            Trials.trialedOnceViaAd(shark, Now);
            Trials.keepVideo(shark);
            saveAndStartGame("ads", "", 0);
        }, false, Trial, Trial);
    }

    private void TryForGems() => BuyingProgress.Instance.buyVaderEdulvedTrial(Info.priceGemTrial, shark, isPaid =>
    {
        if (!isPaid) return;
        Trials.trialedOnceViaGem(shark, Now);
        // Remembers the price paid, so that returnFees can give back this amount if the run never
        // begins.
        Trials.keepFee(shark, Info.priceGemTrial);
        saveAndStartGame("gem", "Gems", Info.priceGemTrial);
    });

    private void saveAndStartGame(string trialType, string currency, int amount)
    {
        QZMTracking.Instance.trial(trialType, currency, amount, Currency.coins, Currency.gems, shark.ToString());
        BFOAPI.savePlayerData();
        Trials.startGameTrial(shark);
    }

    // ---- elsewhere

    public void sharkInfoClick() { if (!IsMenuTouchBlocked()) QZMShowSharkInfo.showSharkInfo(shark); }
    public void gotoRecharge() { if (!IsMenuTouchBlocked()) MenuManager.Instance.tryOpenRecharge(); }
    public override void OnBackButtonClicked() { if (!IsMenuTouchBlocked()) BackToMain(); }

    private static void BackToMain() => MenuManager.Instance.backMain(SharkType.none, false);
}
