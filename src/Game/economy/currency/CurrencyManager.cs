/// <summary>
/// Shows the purse: on the bar of the menus, on the display of a run, and in coins and gems that fly into the bar.
/// The purse itself has changed before anything is shown.
/// </summary>
public partial class CurrencyManager : Component
{
    public const int MAX_ANIMATIONS = 3, MAX_PARTICLES = 60;
    public const float CURRENCY_VISIBILITY_FADED = 0.5f;

    public enum ECurrencyType { Coins, Gems }

    /// <summary>Raised for every icon that lands in the bar, with its amount.</summary>
    public Action<int, ECurrencyType>? OnCurrencyArrived;

    [Stored] public UICurrency? m_uICurrencyScript;
    [Stored] public Group? m_currencyCanvasGroup;
    [Stored] public Thing? m_currencyPrefab;

    /// <summary>Seconds of the burst, and of the way to the bar.</summary>
    [Stored] public ZELK.Range m_explosionDuration = new(0.25f, 0.45f), m_goToHudDuration = new(0.4f, 0.7f);

    /// <summary>How far the burst reaches.</summary>
    [Stored] public float m_explosionRange = 1;

    [Stored]
    public Tween.TweenEffect m_explosionTweenEffect = Tween.TweenEffect.Accelerate,
        m_goToTweenEffect = Tween.TweenEffect.Decelerate;

    private readonly List<CurrenciesAnimation> m_playingAnims = [];
    private CurrencyParticle[] m_currencies = [];
    private CurrenciesAnimation[] m_currencyAnimations = [];

    public static CurrencyManager? Instance { get; private set; }

    /// <summary>Nothing flies there: whatever goes into the purse is counted at once.</summary>
    public static bool IsSlowDevice => PlatformUtils.Instance.deviceType == PlatformUtils.DeviceType.low;

    protected override void Wake()
    {
        if (Instance.Alive()) return;
        Instance = this;
        if (IsSlowDevice || !m_currencyPrefab.Alive()) return;
        m_currencies = new CurrencyParticle[MAX_PARTICLES];
        for (var i = 0; i < MAX_PARTICLES; i++)
        {
            var icon = Templates.Make(m_currencyPrefab, under: Thing);
            icon.Name = "Particle_Currency_" + i;
            icon.On = false;
            m_currencies[i] = icon.GetOrAdd<CurrencyParticle>();
        }
        m_currencyAnimations = new CurrenciesAnimation[MAX_ANIMATIONS];
        for (var i = 0; i < MAX_ANIMATIONS; i++) m_currencyAnimations[i] = new CurrenciesAnimation(this);
    }

    protected override void Frame()
    {
        for (var i = m_playingAnims.Count - 1; i >= 0; i--)
        {
            m_playingAnims[i].Update();
            if (!m_playingAnims[i].IsPlaying) m_playingAnims.RemoveAt(i);
        }
    }

    // ---- the counters

    /// <summary>Counts a change up or down, on the display of the run while there is one.</summary>
    public void AddCurrency(int amount, ECurrencyType type)
    {
        if (Deza._FlowManager is { State: FlowManager.EState.InGame })
        {
            var hud = UIHudManager.Instance;
            if (!hud.Alive()) return;
            if (type == ECurrencyType.Gems) hud.AddGems(amount); else hud.AddGold(amount);
            return;
        }
        var bar = m_uICurrencyScript;
        if (!bar.Alive()) return;
        if (type == ECurrencyType.Gems)
        {
            if (amount < 0) bar.SubstractGems(amount); else bar.AddGems(amount);
        }
        else if (amount < 0) bar.SubstractGold(amount);
        else bar.AddGold(amount);
    }

    public void SetCurrency(int amount, ECurrencyType type)
    {
        var bar = m_uICurrencyScript;
        if (!bar.Alive()) return;
        if (type == ECurrencyType.Gems) bar.SetGems(amount); else bar.SetGold(amount);
    }

    /// <summary>For a menu or a run that opens: all that the player has. What still flies is part of it.</summary>
    public void ShowWallet()
    {
        foreach (var flight in m_playingAnims) flight.IsCounted = true;
        SetCurrency(Deza._Instance._SharkStats.PremiumCurrency, ECurrencyType.Gems);
        SetCurrency(Deza._Instance._SharkStats.Currency, ECurrencyType.Coins);
    }

    // ---- the bar

    public UICurrency? GetUICurrencyScript() => m_uICurrencyScript.OrNone();

    public void InitializeUICurrency()
    {
        if (m_uICurrencyScript.Alive()) m_uICurrencyScript.Thing.On = true;
        ShowCurrencyBar();
    }

    public void ShowCurrencyBar() => SetBar(1, true);

    /// <summary>While a window is open the bar steps back; a hidden one stays hidden.</summary>
    public void FadeCurrencyBar()
    {
        if (m_currencyCanvasGroup.Alive() && m_currencyCanvasGroup.Opacity > 0) SetBar(CURRENCY_VISIBILITY_FADED, false);
    }

    /// <summary>It has stepped back behind a window.</summary>
    public bool IsDimmed => m_currencyCanvasGroup.Alive() && m_currencyCanvasGroup.Opacity < 1;

    /// <summary>The same, and nothing flies into it.</summary>
    public bool IsDimmedAndStill => IsDimmed && m_playingAnims.Count == 0;

    public bool IsHidden => m_uICurrencyScript.OrNone() is { Thing.On: false };

    public void HideUICurrency() { if (m_uICurrencyScript.Alive()) m_uICurrencyScript.Thing.On = false; }

    private void SetBar(float opacity, bool isUsable)
    {
        if (!m_currencyCanvasGroup.Alive()) return;
        m_currencyCanvasGroup.Opacity = opacity;
        m_currencyCanvasGroup.IsInteractable = m_currencyCanvasGroup.IsTouchable = isUsable;
    }

    public void OnButton_AddCurrency() => OpenStore(PopupManager.EIAPTab.Gems);
    public void OnButton_AddCurrencyCoins() => OpenStore(PopupManager.EIAPTab.Coins);

    private static void OpenStore(PopupManager.EIAPTab tab)
    {
        var menu = MenuManager.Instance.GetCurrentMenu;
        if (menu.Alive() && !menu.IsMenuTouchBlocked())
        {
            PopupManager.Instance.OpenPromoOrIAP(tab, ZELKAnalytics.EIAPStoreOrigin.MenuButton, null);
        }
    }
}
