using Result = ZELK.Ads.AdResultType;
using TopUp = ZELKAnalytics.ETopUpOrigin;

/// <summary>The panel that offers to go on after death, for gems or for a video. It slides up as it grows, and waits a few seconds.</summary>
[FrameOrder(100)]
public sealed class SharkDeath : Component
{
    public enum SaveMeResult { Waitting = 0, Gems = 1, VideoAds = 2, NotClicked = 3 }

    /// <summary>A duel that ends sooner leaves no time to eat again: then a rescue would buy nothing.</summary>
    private const float SecondsWorthALife = 10;

    private const float SecondsOfVideo = 30;

    /// <summary>A rescue that is taken in the last moment of an offer still leaves time to eat.</summary>
    public static bool IsWorthIt(float secondsOfOffer) => QZM.QZMUIHud.SecondsLeft >= secondsOfOffer + SecondsWorthALife;

    private const float MoreSecondsAfterShop = 0.5f, MoreSecondsAfterVideo = 2;

    /// <summary>
    /// One button of the gamepad says yes and sprints: only a press that begins after this long is meant. Enter does nothing else, and a
    /// click is aimed, so these count as soon as the panel stands still.
    /// </summary>
    private const float SecondsToSee = 0.8f, SecondsToStop = 1.6f, SecondsToAim = 0.35f;
    private const int FramesOfCalm = 18;

    /// <summary>Taps that follow each other more slowly than this do not sprint.</summary>
    private const int FramesBetweenTaps = 12;

    /// <summary>Just enough for everything in it to be drawn.</summary>
    private const float Unseen = 0.012f;

    /// <summary>The sign of a key that does not count yet.</summary>
    private const float Dim = 0.35f;

    [Stored] public Thing? m_gemsButton, m_saveMeVideoButton;

    /// <summary>The button's looks: with a price, and with a life that costs nothing.</summary>
    [Stored] public Thing? m_gemsMultiplierGO, m_gemsFreeLiveGO;
    [Stored] public Label? m_gemsButtonLabel, m_gemsAmountLabel;
    [Stored] public Group? m_buttons;
    [Stored] public Tween? m_tweenPos;
    [Stored] public Vector3 m_panelOpenedPos = new(0, 188, 0);

    /// <summary>A word in the place of the video.</summary>
    [Stored] public Thing? m_cheer;

    /// <summary>Runs empty with the time, and the seconds that are left.</summary>
    [Stored] public Image? m_clock;
    [Stored] public Label? m_seconds;

    /// <summary>Names the key, or the button of the gamepad, that says yes.</summary>
    [Stored] public Label? m_key;

    private int m_gemsAmount, shownSeconds;
    private float m_deathTime, wholeTime = 1, besideVideo;
    private SaveMeResult m_saveMeResult;
    private bool mTopUpFunnelStart = true;
    private Action<SaveMeResult>? m_callback;

    /// <summary>What happened during this offer.</summary>
    public bool mIapDone { get; private set; }
    public bool mAdsButtonShown { get; private set; }
    public bool mAdsFailedToShown { get; private set; }

    public SaveMeResult Outcome => m_saveMeResult;

    private static SharkStats Sharks => Deza._Instance._SharkStats;

    protected override void Wake() { if (m_gemsButton.Alive()) besideVideo = m_gemsButton.Get<Area>()!.Offset.X; }
    protected override void FirstFrame() { if (m_callback == null) Thing.On = false; }

    public void ShowSaveMeButtons(float time, int gems, Action<SaveMeResult> callback) =>
        ShowSaveMeButtonsZELK(time, gems, callback, QZM.ChannelFeatureManager.isActive(QZM.ChannelFeature.noAd));

    public void ShowSaveMeButtonsZELK(float time, int gems, Action<SaveMeResult> callback, bool noAd)
    {
        m_gemsAmount = gems;
        m_deathTime = time;
        m_callback = callback;
        mIapDone = mAdsFailedToShown = false;
        m_saveMeResult = SaveMeResult.Waitting;
        var isFree = gems < 1;
        Show(m_gemsFreeLiveGO, isFree);
        Show(m_gemsMultiplierGO, !isFree);
        if (!isFree && m_gemsAmountLabel.Alive()) m_gemsAmountLabel.Text = gems.ToString(Localization.CurrentCultureInfo);
        Write(m_gemsButtonLabel, Localization.Get(isFree ? "FE_FREE_CONTINUE" : "IG_POPUP_SHARKDEATH_CONTINUE"));
        Thing.On = true;
        mAdsButtonShown = !noAd && CanOfferVideo();
        Show(m_saveMeVideoButton, mAdsButtonShown);
        Show(m_cheer, !mAdsButtonShown);
        if (m_gemsButton.OrNone()?.Get<Area>() is { } gemsButton) gemsButton.Offset = gemsButton.Offset with { X = mAdsButtonShown ? besideVideo : 0 };
        LeadKeys();
        Slide();
    }

    private static bool CanOfferVideo() => !PlatformUtils.Instance.IsConsole && PlatformUtils.Instance.deviceType != PlatformUtils.DeviceType.low
        && GameLogic.mNumSaveMeDone < GameProgress.BizLogic.mSaveMe_MaxVideoAdsAllowed && ZELK.ZELKUtilities.InternetReachable(false)
        && !GameProgress.BizLogic.IsAdsFree && QZM.QZMUIHud.SecondsLeft > SecondsOfVideo + SecondsWorthALife;

    /// <summary>From one answer to the other: whoever still steers must not get to the buttons of the run.</summary>
    private void LeadKeys()
    {
        if (m_gemsButton.OrNone()?.Get<Button>() is not { } pay || m_saveMeVideoButton.OrNone()?.Get<Button>() is not { } watch) return;
        pay.Neighbours(pay, mAdsButtonShown ? watch : pay, pay, pay);
        watch.Neighbours(pay, watch, watch, watch);
    }

    private void Slide()
    {
        if (m_tweenPos.Alive())
        {
            m_tweenPos.Begin(Vector3.Zero, m_panelOpenedPos, m_tweenPos.m_tweenDuration, Tween.TweenType.AnchoredPostion, Tween.TweenEffect.Decelerate);
            m_tweenPos.OnFinish = null;
            m_deathTime += m_tweenPos.m_tweenDuration;
        }
        wholeTime = MathF.Max(0.1f, m_deathTime);
        (hasEnteredEarly, isNew) = (false, true);
        Grow();
        ShowTime();
        SelectGems();
    }

    /// <summary>The offer is too short to show first where the player is: he sees it at once, and his first arrow already moves.</summary>
    private void SelectGems()
    {
        Interface.IsByKeys = true;
        Interface.Selected = m_gemsButton;
        Interface.Deafen(SecondsToAim);
    }

    // ---- the time runs

    protected override void Frame()
    {
        // The clock of a duel does not wait for an answer.
        if (GameLogic.IsGameOver) { Thing.On = false; return; }
        if (m_deathTime <= 0) return;
        // Nobody shall lose a shark while he cannot see the offer, or has nothing to answer with. As soon as he is back, it hears him.
        if (Age >= SecondsToAim && UIHudManager.Instance is { IsAway: true } or { IsHelpless: true })
        {
            ShowKey();
            return;
        }
        m_deathTime -= Clock.Delta;
        NoteTap();
        ShowTime();
        HearEarlyEnter();
        if (m_deathTime <= 0) TimeIsUp();
    }

    /// <summary>After the slide, whichever way it goes.</summary>
    protected override void AfterFrame()
    {
        Grow();
        isNew = false;
    }

    /// <summary>The first picture has it whole, though all but unseen, as letters are painted for the size in which they are drawn first.</summary>
    private void Grow()
    {
        if (Get<Area>() is not { } area) return;
        var share = isNew ? 0 : Maths.Clamp01(area.Offset.Y / m_panelOpenedPos.Y);
        Thing.LocalScale = new Vector3(share == 0 ? 1 : share);
        if (m_buttons.Alive()) m_buttons.Opacity = Maths.Lerp(Unseen, 1, 2 * share);
    }

    private float Age => wholeTime - m_deathTime;

    /// <summary>The frames of the last press of the button that also sprints, and of the one before it.</summary>
    private int lastTap = -FramesOfCalm, tapBefore = -FramesOfCalm;

    /// <summary>He has tapped it without a break since the shark was alive: that is no answer, however long it goes on.</summary>
    private bool isStillTapping;
    private bool hasEnteredEarly, isNew;

    /// <summary>Whoever sprints to the last, or goes on tapping, must not find that he has said yes. Space does nothing but sprint.</summary>
    private bool IsStillSprinting => Input.IsDown(Key.Space) || NoteTap() && !IsHeard(tapBefore);

    private bool IsHeard(int tap) => Age >= SecondsToSee && (Age >= SecondsToStop && !isStillTapping || Clock.FrameCount - tap >= FramesOfCalm);

    /// <summary>Called in every frame of the run: the offer has to know what came before it.</summary>
    public bool NoteTap()
    {
        if (!Input.IsDown(Key.GamepadSouth)) return false;
        if (lastTap == Clock.FrameCount) return true;
        isStillTapping = GameLogic.player is { isDead: false } || isStillTapping && Clock.FrameCount - lastTap < FramesBetweenTaps;
        tapBefore = lastTap;
        lastTap = Clock.FrameCount;
        return true;
    }

    /// <summary>Who was waiting for the offer presses while it still slides in, and may not press again.</summary>
    private void HearEarlyEnter()
    {
        if (Interface.IsDeaf) hasEnteredEarly |= Input.IsDown(Key.Enter) || Input.IsDown(Key.PadEnter);
        else if (hasEnteredEarly)
        {
            hasEnteredEarly = false;
            Interface.Submit();
        }
    }

    private void ShowTime()
    {
        if (m_buttons.Alive()) m_buttons.IsTouchable = m_buttons.IsInteractable = Age >= SecondsToAim;
        ShowKey();
        if (m_clock.Alive()) m_clock.Filled = Maths.Clamp01(m_deathTime / wholeTime);
        var seconds = (int)MathF.Ceiling(MathF.Max(0, m_deathTime));
        if (!m_seconds.Alive() || seconds == shownSeconds) return;
        shownSeconds = seconds;
        m_seconds.Text = seconds.ToString(Localization.CurrentCultureInfo);
    }

    /// <summary>The key presses what is selected, and its sign hangs there; it is dim until it counts.</summary>
    private void ShowKey()
    {
        if (!m_key.Alive()) return;
        Write(m_key, UIJoystickLayer.HasJoypad ? "A" : Localization.Get("FE_KEY_ENTER"));
        var sign = m_key.Thing.Parent!;
        var chosen = m_saveMeVideoButton.Alive() && Interface.Selected == m_saveMeVideoButton ? m_saveMeVideoButton : m_gemsButton;
        if (chosen.Alive()) sign.SetParent(chosen, keepWorldPose: false);
        sign.Get<Group>()!.Opacity = (UIJoystickLayer.HasJoypad ? IsHeard(lastTap) : Age >= SecondsToAim) ? 1 : Dim;
    }

    private void TimeIsUp()
    {
        if (Get<Area>() is { } area) area.Offset = Vector2.Zero;
        if (m_saveMeResult != SaveMeResult.Waitting) return;
        m_saveMeResult = SaveMeResult.NotClicked;
        if (m_tweenPos.Alive()) m_tweenPos.PlayInverse(Leave); else Leave();
    }

    private void Leave()
    {
        Thing.On = false;
        OnSaveMeResult(SaveMeResult.NotClicked);
    }

    public void OnSaveMeResult(SaveMeResult type)
    {
        UIHudManager.AppWasPaused = false;
        m_saveMeResult = type;
        m_callback?.Invoke(type);
    }

    // ---- for gems

    private static int GemsThere => Sharks.PremiumCurrency + GameLogic.sessionPremiumCurrency;

    public void OnClickBuyWithGems()
    {
        if (m_saveMeResult != SaveMeResult.Waitting || IsStillSprinting) return;
        if (GemsThere >= m_gemsAmount)
        {
            Thing.On = false;
            OnSaveMeResult(SaveMeResult.Gems);
            return;
        }
        App.AddToPauseStack(Thing);
        var before = Sharks.PremiumCurrency;
        ZELKAnalytics.ReportTopUpFunnelStart(mTopUpFunnelStart);
        mTopUpFunnelStart = false;
        ZELKAnalytics.ReportTopUpFunnel(ZELKAnalytics.ETopUpAction.ConfirmPopup_viewed, TopUp.BuySaveMe, "none", "none");
        Thing.On = false;
        PopupManager.Instance.OpenIAPTopUp(true, m_gemsAmount, ZELKAnalytics.EIAPStoreOrigin.SaveMeButton, TopUp.BuySaveMe, _ => AfterShop(before));
    }

    private void AfterShop(int gemsBefore)
    {
        App.RemoveFromPauseStack(Thing);
        var bought = Sharks.PremiumCurrency - gemsBefore;
        if (bought > 0)
        {
            if (UIHudManager.Instance is { } hud) hud.AddGems(bought);
            mIapDone = true;
        }
        if (GemsThere >= m_gemsAmount && QZM.QZMUIHud.SecondsLeft > SecondsWorthALife) OnSaveMeResult(SaveMeResult.Gems);
        else Return(MoreSecondsAfterShop);
    }

    private void Return(float moreSeconds)
    {
        (m_deathTime, wholeTime) = (m_deathTime + moreSeconds, wholeTime + moreSeconds);
        if (!IsWorthIt(m_deathTime))
        {
            m_deathTime = 0;
            Leave();
            return;
        }
        Thing.On = true;
        SelectGems();
    }

    // ---- for a video

    public void OnClickSaveMeVideo()
    {
        if (m_saveMeResult != SaveMeResult.Waitting || IsStillSprinting) return;
        GUIRoot.Instance.SetSpinner(true);
        App.AddToPauseStack(Thing);
        Thing.On = false;
        VideoAdsManager.Instance.ShowAd(AdLocationName.SaveMe, AfterVideo);
    }

    private void AfterVideo(ZELK.Ads.AdResult result)
    {
        GUIRoot.Instance.SetSpinner(false);
        mAdsFailedToShown = result.Type != Result.Success;
        if (mAdsFailedToShown)
        {
            PopupManager.Instance.OpenShowMessage_PlayVideoAdFailed(() =>
            {
                App.RemoveFromPauseStack(Thing);
                Return(MoreSecondsAfterVideo);
            });
            return;
        }
        App.RemoveFromPauseStack(Thing);
        OnSaveMeResult(SaveMeResult.VideoAds);
    }
}
