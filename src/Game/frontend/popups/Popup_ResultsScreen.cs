/*
 * Fills the results popup after a run and decides when the player may leave it. Wake locks the
 * buttons, Setup writes the figures and starts the timeline coroutine, and Frame waits until both
 * the timeline and the shark's growth have ended. Then, or after a skipped timeline or
 * MostSeconds, ActivateButtons opens the way on. OnButtonClicked_Close lets the coins fly once and
 * leads to OnButtonClose. The coroutines and Frame share m_finishedAnimation, and
 * m_totalCoinsCollected is what the labels, the purse and the flight go by.
 */
using Outcome = ZELKAnalytics.EMultiplyEarnedCoinsResult;

/// <summary>
/// What a run has brought: the score, the coins line by line, and how the shark has grown. The purse has been filled before; the
/// coins that fly into it here only show that.
/// </summary>
public partial class Popup_ResultsScreen : UIPopup
{
    /// <summary>
    /// MostMarks caps the mark for many kills; Collectables is the number after the slash in
    /// m_collectablesGot.
    /// </summary>
    private const int MostMarks = 9, Collectables = 15;

    /// <summary>Whatever goes wrong, the player gets his buttons after so many seconds.</summary>
    private const float MostSeconds = 20;

    /// <summary>
    /// m_bestScore shows how long the run lasted, not a score.
    /// </summary>
    [Stored]
    public Label? m_bestScore, m_currentScore, m_currentCoins, m_survivalCoins, m_collectablesCoins, m_collectablesGot, m_equipmentCoins,
        m_equipmentPercent, m_totalCoins, m_superSharksKilled;
    [Stored] public Image? m_coinCurrentCoins, m_coinSurvival, m_coinCollectables, m_coinEquipment, m_coinTotalCoins;
    [Stored] public Sparks? m_fxCurrentCoins, m_fxSurvival, m_fxCollectables, m_fxEquipment;
    [Stored] public Thing? m_newBestCore;
    [Stored, Optional("it would never be shown")] public Thing? m_videoButton;
    [Stored] public UIMenu_Main_SharkProgress? m_sharkProgress;
    [Stored] public Button? m_nextButton, m_leaderboardButton;

    /// <summary>Seconds in which a line comes, and a shorter pause.</summary>
    [Stored] public float m_tweenTime = 0.5f, m_tweenTimeBest = 0.2f;

    [Stored] public Tween? m_totalCoinsTween, m_nextTween;
    [Stored] public Thing? m_adButton, m_textAdDescription;
    [Stored] public Label? m_textX2;

    /// <summary>Stands where the buttons will be.</summary>
    [Stored] public Thing? m_empty;

    /// <summary>What the shark has died of.</summary>
    [Stored] public Label? m_end;

    /// <summary>What to play for next.</summary>
    [Stored] public Label? m_nextGoal;

    [Stored] public Thing? m_superSharksArea;
    [Stored] public ResultsSuperSharksView[] m_superSharksView = [];
    [Stored] public Thing[] m_superSharksMultiKills = [];

    /// <summary>
    /// m_finishedAnimation reaches 2 when the timeline and the shark's growth have each ended by
    /// themselves. The equipment coins are kept apart because FinalTotal must not multiply them.
    /// </summary>
    private int m_totalCoinsCollected, m_totalScore, m_finishedAnimation, equipmentCoins;
    /// <summary>
    /// m_timer belongs to whichever count is running; age is the real time that the popup has spent
    /// in the running state.
    /// </summary>
    private float m_timer, age;
    private bool m_videoAdAvailable, m_checkAnimationFinished = true, m_exit, isMultiplied;
    /// <summary>
    /// Not null while the routine runs. Skip goes by these to find what still moves, so each
    /// routine clears its own at the end.
    /// </summary>
    private Routine? m_scoreAnimCoroutine, m_multiplyCoroutine;

    public Outcome MultiplyCoinsResult { get; private set; } = Outcome.NoVideoAdsSupported;
    public int TotalCoins => m_totalCoinsCollected;
    /// <summary>
    /// The next button itself holds this state. IsBusy, the back key and skipping by key all go by
    /// it, so LetPress changes them too.
    /// </summary>
    public bool IsReadyToLeave => m_nextButton.Alive() && m_nextButton.IsInteractable;

    private static SharkStats Sharks => Deza._Instance._SharkStats;

    private static void Play(Sfx effect, float pitch = 1)
    {
        // Without a game instance or a sound player the effect is simply dropped.
        if (Deza._Instance.OrNone()?._SoundPlayer.OrNone() is { } sounds) sounds.PlaySoundEffectAtPos(effect, Vector3.Zero, pitch != 1, 0.5f, pitch);
    }

    protected override void Wake()
    {
        AwakeZELK();
        FlowManager.Guard("Daily tasks", TellDailyTasks);
        // The icon keeps its picture if the child, its image or the sprite is missing.
        if (m_superSharksKilled.Alive() && m_superSharksKilled.Thing.Parent?.Child("IcShark")?.Get<Image>() is { } icon
            && Sprites.Get("Textures/IconSuperShark") is { } sprite) icon.Sprite = sprite;
    }

    private void AwakeZELK()
    {
        base.Wake();
        // Makes IsReadyToLeave false, and the popup busy, until ActivateButtonsZELK runs.
        LetPress(false);
        Show(m_empty, true);
        Show(m_newBestCore, false);
        Show(m_adButton, false);
        Show(m_textX2, false);
        Show(m_textAdDescription, false);
        Show(m_videoButton, false);
    }

    public static void TellDailyTasks()
    {
        // Counts the collectables marked as found; without a kill manager it reports 0.
        var treasure = App.killManager.Alive() ? Array.FindAll(App.killManager.m_isCollectableCollected, static isFound => isFound).Length : 0;
        QZM.QZMManager.Instance.DailySharkController.fireGameOver(GameLogic.sessionStandardCurrency, GameLogic.playerScore, (int)GameLogic.GameTime,
            GameLogic.numEats, GameLogic.mNumSaveMeDone, treasure, QZM.PVPUIManager.isPVP ? QZM.GameMode.PVP : QZM.GameMode.PVE);
    }

    // ---- the figures

    public void Setup()
    {
        SetupZELK();
        // Has to follow SetupZELK, which may set this through FindVideoResult. The timeline reads
        // it only much later, in OfferMore.
        m_videoAdAvailable = false;
    }

    public void SetupZELK()
    {
        Show(m_nextButton, false);
        m_totalScore = GameLogic.playerScore;
        // Comes before ShowPurseBefore and FindVideoResult, since both need the total that is set
        // here.
        WriteCoins();
        ShowPurseBefore();
        Write(m_bestScore, Util.TimeLeftToString((int)GameLogic.GameTime, false, false));
        Write(m_end, GameLogic.player is { CauseOfDeath: { Length: > 0 } cause } ? Localization.Get(cause) : "");
        Write(m_currentScore, "0");
        Write(m_superSharksKilled, Amounts.Of(SharkInvadersManager.Instance.GetKillsInCurrentRUN()));
        Show(m_leaderboardButton, ZELK.LiveEvents.LiveEventsManager.Instance.CurrentLiveEvent is { ScoreToPost: >= 1 }
            && !LiveEventCollectablesManager.Instance.IsActive());
        Write(m_textX2, "X" + Multiplier);
        MultiplyCoinsResult = FindVideoResult();
        Write(m_nextGoal, "");
        // Without this view no timeline starts, and in Frame only the MostSeconds limit is left to
        // open the buttons.
        if (m_sharkProgress.Alive())
        {
            m_sharkProgress.SetupOld(Sharks.currentShark);
            if (Sharks.IsCurrentNoveltyShark()) m_sharkProgress.DisableGraphics();
            m_scoreAnimCoroutine = StartRoutine(StartLabelsAnimations());
        }
        ShowInvaders();
    }

    private static int Multiplier =>
        GameProgress.BizLogic.IsAdsFree ? GameProgress.BizLogic.mEndGameAdsFreeMultiplier : GameProgress.BizLogic.mEndGameVideoAdMultiplier;

    /// <summary>Exactly what was paid, so that all lines add up to the change of the purse.</summary>
    private void WriteCoins()
    {
        // Set before the sum, which includes it: 700 from the run, 60 for survival, 40 for the
        // bonus and 200 for equipment make 1000.
        equipmentCoins = GameLogic.friendsBonusGoldAmount;
        m_totalCoinsCollected = GameLogic.sessionStandardCurrency + GameLogic.survivalBonus + GameLogic.bonusObjBonus + equipmentCoins;
        Write(m_currentCoins, Amounts.Of(GameLogic.sessionStandardCurrency));
        Write(m_survivalCoins, "+" + Amounts.Of(GameLogic.survivalBonus));
        Write(m_collectablesCoins, "+" + Amounts.Of(GameLogic.bonusObjBonus));
        Write(m_collectablesGot, $"{BonusMultiplier.Instance.AmountCollected}/{Collectables}");
        Write(m_equipmentCoins, "+" + Amounts.Of(equipmentCoins));
        Write(m_equipmentPercent, $"+{Amounts.Of(GameLogic.accessoriesGoldPercentage)}%");
        // The timeline counts up from here, or a skip writes the end value.
        Write(m_totalCoins, "0");
    }

    /// <summary>Players without adverts are paid more for everything but what their things add.</summary>
    private int FinalTotal => GameProgress.BizLogic.IsAdsFree
        ? (m_totalCoinsCollected - equipmentCoins) * GameProgress.BizLogic.mEndGameAdsFreeMultiplier + equipmentCoins : m_totalCoinsCollected;

    /// <summary>The flight at the end fills the bar up to what the purse holds.</summary>
    private void ShowPurseBefore()
    {
        if (CurrencyManager.Instance.OrNone() is not { } purse) return;
        // It shows what comes in; the shop is elsewhere.
        if (purse.m_currencyCanvasGroup.Alive()) purse.m_currencyCanvasGroup.IsInteractable = false;
        purse.SetCurrency(Sharks.PremiumCurrency, CurrencyManager.ECurrencyType.Gems);
        // The purse already holds the payment, so it is taken off for show. With 5000 in the
        // purse, a total of 1000, 200 of it for equipment, and a multiplier of 2, FinalTotal is
        // 1800 and the bar starts at 3200. This holds only before Multiply has changed the total.
        purse.SetCurrency(Sharks.Currency - FinalTotal, CurrencyManager.ECurrencyType.Coins);
    }

    private Outcome FindVideoResult()
    {
        var videos = VideoAdsManager.Instance;
        // The first reason that fits wins. m_videoAdAvailable is set only when none of the earlier
        // ones did.
        if (GameProgress.BizLogic.IsAdsFree) return Outcome.UserOwnsAdsFree;
        if (!videos.IsAvailableForThisPlatform()) return Outcome.NoVideoAdsSupported;
        if (m_totalCoinsCollected == 0) return Outcome.NoCoinsCollected;
        if (MyUtils.internetReachability == Reachability.None) return Outcome.NoInternetReady;
        m_videoAdAvailable = videos.CanShowAdNow(AdLocationName.DailyReward);
        // An offered video counts as ignored until AfterVideo says otherwise.
        return m_videoAdAvailable ? Outcome.VideoAdIgnored : Outcome.NoVideoAdToShow;
    }

    private void ShowInvaders()
    {
        var best = SharkInvadersManager.Instance.GetTop3();
        Show(m_superSharksArea, best.Length > 0);
        if (best.Length == 0) return;
        var kills = SharkInvadersManager.Instance.GetKillsInCurrentRUN();
        // At most one mark is lit: none for 0 kills, index 2 for 3 kills, and index 8 for 9 or
        // more.
        for (var i = 0; i < m_superSharksMultiKills.Length; i++) Show(m_superSharksMultiKills[i], kills >= 1 && i == Math.Min(kills, MostMarks) - 1);
        for (var i = 0; i < m_superSharksView.Length; i++)
        {
            var view = m_superSharksView[i];
            // There may be fewer invaders than views; the views left over are hidden.
            var invader = i < best.Length ? best[i] : null;
            Show(view, invader != null);
            if (invader == null) continue;
            Write(view.m_name, invader.mDef?.GetName() ?? "");
            Write(view.m_kills, "x" + invader.mLastRunKills);
            if (view.m_avatarSprite.Alive() && invader.mDef is { } who) view.m_avatarSprite.Sprite = Atlas.GetSuperSharkAvatar(who.avatar);
        }
    }

    // ---- each frame

    protected override void Frame()
    {
        base.Frame();
        // In any other state neither the keys nor the time limit count.
        if (State != EState.Running) return;
        if (IsBackPressed())
        {
            // The back key leaves at once, without the flight of the coins. Before the buttons are
            // open it skips instead.
            if (IsReadyToLeave) { OnButtonClose(); return; }
            m_exit = true;
        }
        // The flag lets the shark's growth count once. Without it AnimFinished would add one in
        // each frame, and the buttons would open while the timeline still runs.
        if (m_checkAnimationFinished && m_sharkProgress.Alive() && m_sharkProgress.AnimFinished)
        {
            m_checkAnimationFinished = false;
            m_finishedAnimation++;
        }
        age += Clock.RealDelta;
        // More than 1 means that both have ended. From then on this is called in each frame, and
        // hasButtons turns the later calls away.
        if (m_finishedAnimation > 1 || age > MostSeconds) ActivateButtons();
        if (!IsReadyToLeave && (Input.IsDown("Submit") || Input.IsDown("Action"))) m_exit = true;
        if (m_exit) Skip();
    }

    /// <summary>Anywhere but on a button a click skips what still moves.</summary>
    public void OnTab_Exit() => m_exit = true;

    // ---- buttons

    /// <summary>While the results still grow, and while the coins fly, nothing else may be pressed by accident.</summary>
    protected override bool IsBusy => !IsReadyToLeave;

    public void ActivateButtons() => ActivateButtonsZELK(static () => { });

    /// <summary>
    /// Both buttons change together, and with them IsReadyToLeave.
    /// </summary>
    private void LetPress(bool isOn)
    {
        if (m_nextButton.Alive()) m_nextButton.IsInteractable = isOn;
        if (m_leaderboardButton.Alive()) m_leaderboardButton.IsInteractable = isOn;
    }

    /// <summary>Once: a button that was used stays used.</summary>
    public void ActivateButtonsZELK(Action extra)
    {
        // Without this guard the calls from Frame would unlock the buttons again right after
        // OnButtonClicked_Close has locked them.
        if (hasButtons || !m_nextButton.Alive()) return;
        hasButtons = true;
        Show(m_nextButton, true);
        LetPress(true);
        Show(m_empty, false);
        ButtonSelectedForJoystick = m_nextButton.Thing;
        if (m_nextTween.Alive()) m_nextTween.Play();
        Write(m_nextGoal, FindNextGoal());
        extra();
    }

    /// <summary>
    /// Neither is set back here: the buttons open once, and the coins fly once.
    /// </summary>
    private bool hasButtons, haveCoinsFlown;

    public void OnButtonClicked_Close()
    {
        if (!IsReadyToLeave) return;
        // Nothing opens over results that are about to close.
        LetPress(false);
        // LetPress does not cover the advert button, so it is locked separately.
        if (m_adButton.Alive() && m_adButton.On && m_adButton.Get<Button>() is { } ad) ad.IsInteractable = false;
        // A visitor whose hour is over stays here, and asks again.
        if (haveCoinsFlown || m_totalCoinsCollected < 1 || !m_coinTotalCoins.Alive() || CurrencyManager.Instance.OrNone() is not { } purse) OnButtonClose();
        else
        {
            // Set before the flight, which ends in OnButtonClose. If that keeps the player here,
            // the next click closes without paying out the show again.
            haveCoinsFlown = true;
            purse.PlayCurrencies(m_coinTotalCoins.Thing.Position, m_totalCoinsCollected, CurrencyManager.ECurrencyType.Coins, OnButtonClose);
        }
    }

    public override void OnButtonClose()
    {
        SharkInvadersManager.Instance.mEnabledInSettings = false;
        // Checked before every way of closing, so this popup stays open when it is true.
        if (QZM.QZMKidsValidate.checkGuestTimeOver())
        {
            // The player stays here, so the way on must stay open.
            LetPress(true);
            return;
        }
        if (!QZM.PVPUIManager.isPVP) { base.OnButtonClose(); return; }
        if (GUIRoot.Instance.IsSpinnerEnabled()) return;
        // In a PVP run the closing is handed over as a callback, so the popup stays until that is
        // called.
        QZM.PVPUIManager.Instance.checkResultPopup(base.OnButtonClose);
    }

    public void OnButton_Leaderboard()
    {
        // The shark is hidden while the leaderboard is open. It is looked up again on the way
        // back, as it may no longer be alive.
        if (m_sharkProgress.Alive()) m_sharkProgress.ShowShark(false);
        ZELK.LiveEvents.LiveEventsManager.Instance.OpenLeaderboardsPopup(false, () => { if (m_sharkProgress.Alive()) m_sharkProgress.ShowShark(true); });
    }

    public void OnShowVideoClicked() { }
}
