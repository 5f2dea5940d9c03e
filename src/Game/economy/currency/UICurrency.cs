/// <summary>
/// The counters for coins and gems, which run to a new value instead of jumping there. They come after the windows: when one has closed, the
/// button beside them that was selected is back at once.
/// </summary>
[FrameOrder(1)]
public sealed class UICurrency : Component
{
    public const float MIN_TIME = 0.05f, MAX_TIME = 5;
    public const int MAX_CURRENCY = 50000;

    private const float SecondsOfBlink = 0.5f;

    [Stored] public Label? m_goldLabel, m_gemsLabel;
    [Stored] public Tween? m_goldTween, m_gemsTween;

    /// <summary>Tells a player who is free from ads that his reward waits in the shop.</summary>
    [Stored, Optional("over the sea, where no shop is")] public Thing? m_alertIcon;

    /// <summary>Where flying coins and gems land.</summary>
    [Stored] public Thing? m_coinsPosition, m_gemsPosition;

    [Stored] public UIBlink? m_goldBlink;

    /// <summary>The ways to the shop, which only menus open.</summary>
    [Stored] public Button[] m_addButtons = [];

    private Counter gold = null!, gems = null!;

    protected override void Wake()
    {
        gold = new Counter(m_goldLabel, m_goldTween, m_goldBlink);
        gems = new Counter(m_gemsLabel, m_gemsTween, null);
        Localization.LocalizationChanged += ShowAgain;
    }

    protected override void FirstFrame()
    {
        if (CurrencyManager.Instance.Alive()) CurrencyManager.Instance.OnCurrencyArrived += OnCurrencyArrived;
    }

    protected override void Removed()
    {
        Localization.LocalizationChanged -= ShowAgain;
        if (CurrencyManager.Instance.Alive()) CurrencyManager.Instance.OnCurrencyArrived -= OnCurrencyArrived;
    }

    private void ShowAgain(Localization _)
    {
        gold.Show();
        gems.Show();
    }

    protected override void Frame()
    {
        gold.Advance();
        gems.Advance();
        foreach (var add in m_addButtons) add.IsInteractable = !PopupManager.Instance.IsPopupShowing();
        // A window that keeps the purse bright shows what comes in; the shop is elsewhere.
        var isForShow = PopupManager.Instance.GetPopupsCount() > 0 && CurrencyManager.Instance.OrNone() is { IsDimmed: false };
        foreach (var add in m_addButtons) add.Thing.On = !isForShow;
        if (!m_alertIcon.Alive()) return;
        m_alertIcon.On = GameProgress.BizLogic.IsAdsFree && AdsFreeOfferPackManager.Instance.IsRewardClaimable();
    }

    public void AddGold(int amount) { if (amount >= 1) gold.Count(amount); }
    public void SubstractGold(int amount) { if (amount < 0) gold.Count(amount); }
    public void SetGold(int amount) => gold.Set(amount);
    public void AddGems(int amount) { if (amount >= 1) gems.Count(amount); }
    public void SubstractGems(int amount) { if (amount < 0) gems.Count(amount); }
    public void SetGems(int amount) => gems.Set(amount);

    /// <summary>What the player reads at the moment.</summary>
    public (int coins, int gems) Shown => (gold.Shown, gems.Shown);

    public void OnCurrencyArrived(int amount, CurrencyManager.ECurrencyType type) =>
        (type == CurrencyManager.ECurrencyType.Gems ? gems : gold).Land(amount);

    /// <summary>One number on its way.</summary>
    private sealed class Counter(Label? label, Tween? pulse, UIBlink? blink)
    {
        private int total, toAdd, increment;
        private float seconds, elapsed;

        public int Shown => total + increment;

        /// <summary>Runs on from what is shown, with whatever is still to come.</summary>
        public void Count(int amount)
        {
            Fold();
            toAdd += amount;
            seconds = Maths.Lerp(MIN_TIME, MAX_TIME, Math.Abs((float)toAdd) / MAX_CURRENCY);
            elapsed = 0;
            // What was still to come may have been spent to the last coin: then no frame ends the pulse.
            if (toAdd == 0) SetPulse(false);
            if (toAdd == 0 || amount < 0) return;
            SetPulse(true);
            if (blink.Alive()) blink.Blink(SecondsOfBlink);
        }

        private void Fold()
        {
            total += increment;
            toAdd -= increment;
            increment = 0;
            Show();
        }

        public void Set(int amount)
        {
            if (toAdd != 0) SetPulse(false);
            total = amount;
            toAdd = 0;
            increment = 0;
            elapsed = 0;
            Show();
        }

        /// <summary>A flying icon adds to the number at once; a count that is running goes on beside it.</summary>
        public void Land(int amount)
        {
            total += amount;
            Show();
            if (pulse.Alive() && toAdd == 0) pulse.Play();
        }

        public void Advance()
        {
            if (toAdd == 0) return;
            elapsed += Clock.RealDelta;
            increment = (int)Maths.Lerp(0, toAdd, elapsed / seconds);
            if (elapsed < seconds) { Show(); return; }
            Set(total + toAdd);
        }

        private void SetPulse(bool loops)
        {
            if (!pulse.Alive()) return;
            pulse.m_loop = loops;
            if (loops) pulse.Play();
        }

        public void Show() { if (label.Alive()) label.Text = Amounts.Of(Shown); }
    }
}
