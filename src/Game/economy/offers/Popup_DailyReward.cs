/*
 * Shows the days of the reward cycle and pays the one that is due. Setup comes first: it asks the
 * manager for the day, builds and fills the tiles, and goes on to ShowDue or ShowNothingDue. Both
 * ways of claiming end in GetReward, which pays through the manager and hands ShowTomorrow to the
 * currency animation as its callback. mMultiplyEarnedCoinsResult follows the video offer and is
 * reported on closing. ShowWhatChestPaid needs the tiles, so it belongs after Setup.
 */
using ZELK.Ads;
using Offer = ZELKAnalytics.EMultiplyEarnedCoinsResult;

/// <summary>The days of the cycle, and the claim of today's reward where the chest has not paid it already.</summary>
public sealed class Popup_DailyReward : UIPopup
{
    private const int DaysOfNarrowGrid = 5, VideoMultiplier = 2;

    [Stored] public Thing m_claimButton = null!, m_adButton = null!, m_goItButton = null!, m_x2Label = null!;

    /// <summary>The tile of day 1, of which the following ones are copies, and the large one.</summary>
    [Stored] public DailyRewardView m_rewardViewPrefab = null!, m_rewardViewLastDay = null!;
    [Stored] public Grid m_gridLayout = null!;
    [Stored] public Sparks m_bubbles = null!;

    private DailyRewardView[] m_rewardViews = [];
    private DailyRewardManager.Reward m_currentReward = null!;
    /// <summary>
    /// The current view stays null when nothing is due, and GetReward then refuses to pay.
    /// </summary>
    private DailyRewardView? m_currentRewardView, m_tomorrowRewardView;
    /// <summary>
    /// The day counts from 1, while the tiles are indexed from 0.
    /// </summary>
    private int m_dayToReward, m_rewardsCount, m_rewardAmount, m_coinsIndex, m_gemsIndex;
    private Offer mMultiplyEarnedCoinsResult = Offer.NoVideoAdsSupported;
    private bool m_dailyRewardActive, isPaid;

    private static DailyRewardManager Rewards => DailyRewardManager.Instance;
    private static bool IsOnline => MyUtils.internetReachability != Reachability.None;

    public void Setup()
    {
        m_dailyRewardActive = Rewards.CalcDailyRewardDaysPassed() > 0;
        m_dayToReward = Rewards.CalcDayToReward();
        (m_currentReward, m_rewardsCount) = (Rewards.GetReward(m_dayToReward), Rewards.GetTotalDays());
        // The tiles are copied before any is filled, so the copies start from an untouched first
        // tile.
        MakeViews();
        FillViews();
        OfferVideo();
        if (m_dailyRewardActive) ShowDue(); else ShowNothingDue();
        SetOnCloseCallback(OnCoseAction);
    }

    private void MakeViews()
    {
        m_rewardViews = new DailyRewardView[m_rewardsCount];
        (m_rewardViews[0], m_rewardViews[^1]) = (m_rewardViewPrefab, m_rewardViewLastDay);
        if (m_rewardsCount == DaysOfNarrowGrid) (m_gridLayout.Columns, m_gridLayout.Spacing) = (2, new Vector2(60, 0));
        // The first and last tiles exist already, so only the days between are copied: five copies
        // for a cycle of seven.
        for (var i = 1; i < m_rewardsCount - 1; i++)
        {
            m_rewardViews[i] = Templates.Make(m_rewardViewPrefab.Thing, under: m_gridLayout.Thing).Get<DailyRewardView>()!;
        }
    }

    private void FillViews()
    {
        for (var i = 0; i < m_rewardsCount; i++)
        {
            var paysGems = Rewards.GetReward(i + 1).type == DailyRewardManager.DailyRewardType.Gems;
            // Each currency has its own count, so coins, gems, coins get 0, 0, 1. The counts are
            // fields that are not reset, so Setup should run once per window.
            m_rewardViews[i].Setup(i, paysGems ? m_gemsIndex++ : m_coinsIndex++);
            // With day 3 due, indexes 0 and 1 are ticked. With nothing due and day 1 next, all but
            // index 0 are, since that one is tomorrow's tile.
            if (IsGiven(i)) m_rewardViews[i].SetupGiven();
        }
    }

    /// <summary>On the evening of the last day all has been received, though the next day is the first one again.</summary>
    private bool IsGiven(int index) => index < m_dayToReward - 1 || !m_dailyRewardActive && m_dayToReward == 1 && index > 0;

    private void OfferVideo()
    {
        // Owning the ad-free game is checked before the platform. Where a video can be offered the
        // result starts as ignored, which holds if the player never touches the button.
        mMultiplyEarnedCoinsResult = GameProgress.BizLogic.IsAdsFree ? Offer.UserOwnsAdsFree
            : !VideoAdsManager.Instance.IsAvailableForThisPlatform() ? Offer.NoVideoAdsSupported
            : Offer.VideoAdIgnored;
        m_x2Label.On = mMultiplyEarnedCoinsResult == Offer.UserOwnsAdsFree;
        m_adButton.On = mMultiplyEarnedCoinsResult == Offer.VideoAdIgnored;
        DrawAdButton();
    }

    private void DrawAdButton()
    {
        // Frame calls this again and again, so the button follows the connection. Leaving early
        // for a hidden button keeps the result of an ad-free owner, or of a video already shown,
        // from being overwritten.
        if (!m_adButton.On || m_adButton.Get<ButtonAddOns>() is not { } look) return;
        if (IsOnline) { look.RenderAs_Normal(); return; }
        look.RenderAs_Disabled();
        mMultiplyEarnedCoinsResult = Offer.NoInternetReady;
    }

    private void ShowDue()
    {
        // Day 3 is index 2, and index 3 is then tomorrow's. On the last day there is no tile for
        // tomorrow, and ShowTomorrow skips it.
        m_currentRewardView = m_rewardViews[m_dayToReward - 1];
        if (m_dayToReward < m_rewardsCount) m_tomorrowRewardView = m_rewardViews[m_dayToReward];
        m_currentRewardView.SetupCurrent();
        m_claimButton.On = true;
        // The window cannot be left by these buttons until ShowTomorrow brings them back.
        m_goItButton.On = ShowClosePopupButton = false;
        ButtonSelectedForJoystick = m_claimButton;
    }

    private void ShowNothingDue()
    {
        CurrencyManager.Instance.OrNone()?.FadeCurrencyBar();
        m_currencyBarOverrideFaded = true;
        // With nothing due, the day to reward is the next one to come, so its own tile is
        // tomorrow's.
        m_tomorrowRewardView = m_rewardViews[m_dayToReward - 1];
        m_adButton.On = m_claimButton.On = false;
        ShowTomorrow();
    }

    /// <summary>The chest has paid just now: that day is ticked off before the player's eyes.</summary>
    public void ShowWhatChestPaid() => StartRoutine(Celebrate(m_rewardViews[(m_dayToReward + m_rewardsCount - 2) % m_rewardsCount]));

    /// <summary>
    /// The caller steps back two from the day, one for the index and one for the day before, and
    /// wraps round. Of 7 days, day 3 next gives index 1, and day 1 next gives (1 + 7 - 2) % 7 = 6,
    /// the last tile.
    /// </summary>
    private IEnumerator Celebrate(DailyRewardView got)
    {
        // FillViews has ticked this tile already; the tick is taken off so that PlayTick can show
        // it anew.
        got.m_tick.Thing.On = false;
        got.m_glow.On = got.m_backGlow.On = true;
        Show(got.m_rays, true);
        yield return Wait.RealSeconds(0.35f);
        got.PlayTick();
        // The type comes from the manager, because m_currentReward already stands for the next
        // day.
        Burst(got, Rewards.RewardTypeGiven);
        var swell = got.Thing.Add<Tween>();
        swell.Begin(new Vector3(1.22f), Vector3.One, 0.4f, Tween.TweenType.Scale, Tween.TweenEffect.Decelerate);
        swell.Play();
    }

    private void Burst(DailyRewardView view, DailyRewardManager.DailyRewardType type)
    {
        m_bubbles.m_sprite = Atlas.GetCurrencySprite(type == DailyRewardManager.DailyRewardType.Gems);
        m_bubbles.Thing.Position = view.Thing.Position;
        m_bubbles.Play();
    }

    protected override void Frame()
    {
        base.Frame();
        DrawAdButton();
    }

    // ---- collecting

    public void OnButton_Claim() => GetReward(GameProgress.BizLogic.IsAdsFree);

    public void OnButton_AdClaim()
    {
        if (Deza.ShouldIgnoreButtonClick()) return;
        // Only OnVideoOver takes the spinner off, so ShowAd has to call back whatever the outcome.
        GUIRoot.Instance.SetSpinner(true);
        VideoAdsManager.Instance.ShowAd(AdLocationName.DailyReward, OnVideoOver);
    }

    public void OnVideoOver(AdResult video)
    {
        GUIRoot.Instance.SetSpinner(false);
        mMultiplyEarnedCoinsResult = video.Type switch
        {
            AdResultType.Success => Offer.VideoAdShown,
            AdResultType.Cancelled => Offer.VideoAdIgnored,
            _ => Offer.VideoAdFailedToPlay,
        };
        // A cancelled video does nothing more: the buttons stay, and the player can claim the
        // plain reward or try again.
        if (mMultiplyEarnedCoinsResult == Offer.VideoAdShown) GetReward(true);
        else if (mMultiplyEarnedCoinsResult == Offer.VideoAdFailedToPlay) PopupManager.Instance.OpenShowMessage_PlayVideoAdFailed(null);
    }

    /// <summary>Pays the day that is due; a window does so once.</summary>
    public void GetReward(bool isX2)
    {
        if (isPaid || !m_currentRewardView.Alive()) return;
        // Set before anything is paid, so a press on the other button during the animation finds
        // the day settled.
        isPaid = true;
        m_rewardAmount = Rewards.GiveRewardAndIncreaseCycle(m_dayToReward, DailyRewardManager.EDailyRewardOrigin.PopupDailyReward, isX2);
        var from = m_currentRewardView.Thing.Position;
        // Read in Setup, m_currentReward still names the paid day, though the manager has moved
        // the cycle on.
        var currency = m_currentReward.type == DailyRewardManager.DailyRewardType.Gems
            ? CurrencyManager.ECurrencyType.Gems : CurrencyManager.ECurrencyType.Coins;
        // Without a currency bar there is no animation to call back, so the window is released
        // directly.
        if (CurrencyManager.Instance.OrNone() is { } purse) purse.PlayCurrencies(from, m_rewardAmount, currency, ShowTomorrow);
        else ShowTomorrow();
        m_claimButton.On = m_adButton.On = false;
        m_currentRewardView.PlayTick();
        Burst(m_currentRewardView, m_currentReward.type);
        // The save is requested here and does not wait for the animation's callback.
        Deza.SaveGame(false);
    }

    /// <summary>Today is ticked off, and the window may be left.</summary>
    public void ShowTomorrow()
    {
        // The animation may call back after the window is gone.
        if (!this.Alive()) return;
        if (m_tomorrowRewardView.Alive()) m_tomorrowRewardView.SetupTomorrow();
        if (m_currentRewardView.Alive()) m_currentRewardView.SetupGiven();
        m_goItButton.On = ShowClosePopupButton = true;
        ButtonSelectedForJoystick = m_goItButton;
    }

    /// <summary>
    /// The way of closing makes no difference to the report. Without a claim the amount is 0, and
    /// the multiplier is sent as 2 even if nothing was doubled, so only the result tells.
    /// </summary>
    public void OnCoseAction(ECloseAction closeAction) =>
        ZELKAnalytics.ReportMultiplyEarnedCoinsByVideoAdWatch(mMultiplyEarnedCoinsResult, VideoMultiplier, m_rewardAmount);
}
