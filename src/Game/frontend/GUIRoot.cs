/// <summary>
/// The root of everything that is drawn over the scene. Four layers lie over each other: the menu, the windows, what
/// covers the windows, and the sign that the player has to wait. It lives as long as the game.
/// </summary>
[WakesFirst]
public sealed partial class GUIRoot : Component
{
    private const string Template = "UIPrefabs/GUIRoot", BusySign = "UIPrefabs/Nested/BusySign", CurrencyBar = "UIPrefabs/Nested/CurrencyBar";

    /// <summary>The purse stands above the windows' veil, so that it can stay bright over a shop.</summary>
    private const int CurrencyOrder = 250;

    /// <summary>While it is dimmed it lies below them, or it would shine through a tall window.</summary>
    private const int DimmedCurrencyOrder = 190;

    private const float SecondsToStepBack = 0.15f;

    private static GUIRoot? instance;

    /// <summary>Hears the game when no run's camera does.</summary>
    [Stored] public SoundListener? m_camAudioListener;

    public Thing m_menusLayer = null!, m_popupsLayer = null!, m_topLayer = null!, m_spinnerLayer = null!;
    public UIEventSystem m_eventSystem = new();
    public Group m_canvasGroup = null!, m_menuCanvasGroup = null!;

    private Canvas? currencyLayer;

    /// <summary>Made when somebody first asks for it.</summary>
    public static GUIRoot Instance => instance.Alive() ? instance
        : Templates.Make<GUIRoot>(Template) ?? new Thing(nameof(GUIRoot)).Add<GUIRoot>();

    public static bool IsThere => instance.Alive();

    public UIFontLoader? FontLoader { get; private set; }

    public UIEventSystem GetEventSystem() => m_eventSystem;
    public Vector3 GetMenuLayerScale() => m_menusLayer.LocalScale;

    protected override void Wake()
    {
        if (instance.Alive() && instance != this) { Thing.Remove(); return; }
        instance = this;
        Thing.Keep();
        FontLoader = Get<UIFontLoader>();
        m_canvasGroup = Thing.GetOrAdd<Group>();
        m_menusLayer = Take(Interface.Menus);
        m_popupsLayer = Take(Interface.Popups);
        m_topLayer = Take(Interface.Top);
        m_spinnerLayer = Take(Interface.Spinner);
        m_menuCanvasGroup = m_menusLayer.GetOrAdd<Group>();
        Templates.Make(BusySign, under: m_spinnerLayer);
        m_spinnerLayer.On = false;
        AddCurrencyBar();
        Interface.ButtonClicked += PlayClick;
    }

    /// <summary>Buttons with <see cref="ButtonAddOns"/> have a say in their sound.</summary>
    private static void PlayClick(Button button) { if (!button.Thing.Has<ButtonAddOns>()) ButtonAddOns.PlayButtonSound(); }

    private Thing Take(Thing layer)
    {
        layer.Parent = Thing;
        return layer;
    }

    private void AddCurrencyBar()
    {
        if (CurrencyManager.Instance.Alive()) return;
        var layer = Take(Ui.Canvas("Currency", CurrencyOrder));
        currencyLayer = layer.Get<Canvas>();
        Templates.Make(CurrencyBar, under: layer);
        // Menus call for it; the first pictures of the game do without.
        if (CurrencyManager.Instance.OrNone() is { } purse) purse.HideUICurrency();
    }

    protected override void FirstFrame()
    {
        if (!PlatformUtils.HasMargins) return;
        var margins = PlatformUtils.GetMarginOffsets_LeftRightTopBottom();
        SetCutOutMargins(m_menusLayer, margins);
        SetCutOutMargins(m_popupsLayer, margins);
        SetCutOutMargins(m_topLayer, margins);
    }

    protected override void AfterFrame()
    {
        if (instance != this) return;
        var order = CurrencyManager.Instance.OrNone() is { IsDimmedAndStill: true } ? DimmedCurrencyOrder : CurrencyOrder;
        if (currencyLayer.Alive() && currencyLayer.Order != order) currencyLayer.Order = order;
        StepBack();
        if (PopupManager.Instance.TopLayer.OrNone() is not { } screen) return;
        screen.KeepSelection();
        screen.KeepCalm();
    }

    /// <summary>Behind a window shines the sea, and no crowd of buttons that cannot be pressed. A paused run still tells how it stands.</summary>
    private void StepBack()
    {
        var isCovered = PopupManager.Instance.GetPopupsCount() > 0 && Deza._FlowManager.State != FlowManager.EState.InGame;
        m_menuCanvasGroup.Opacity = Maths.MoveTowards(m_menuCanvasGroup.Opacity, isCovered ? 0 : 1, Clock.RealDelta / SecondsToStepBack);
    }

    protected override void Removed()
    {
        if (instance != this) return;
        instance = null;
        Interface.ButtonClicked -= PlayClick;
    }

    // ---- menus

    /// <summary>Puts a copy on the layer of the menu, which answers again if a window had switched it off.</summary>
    public Thing SetMenuLayer(Thing template, bool cleanLayer)
    {
        if (cleanLayer) CleanMenuLayer();
        m_menuCanvasGroup.IsInteractable = true;
        return instantiateOnMenuLayer(template);
    }

    public Thing instantiateOnMenuLayer(Thing template) => Templates.Make(template, under: m_menusLayer);

    /// <summary>What closes lives until the end of the frame, so that it can still be told.</summary>
    public void CleanMenuLayer() { foreach (var child in m_menusLayer.Children) child.Remove(); }

    // ---- windows

    /// <summary>With <paramref name="disableCanvasGroup"/> the menu answers no more, so that a gamepad cannot leave the window.</summary>
    public Thing AddToPopupLayer(Thing template, bool disableCanvasGroup)
    {
        if (disableCanvasGroup) m_menuCanvasGroup.IsInteractable = false;
        return Templates.Make(template, under: m_popupsLayer);
    }

    /// <summary>Takes all windows away at once, without asking them or telling who had opened them.</summary>
    public void CleanPopupLayer()
    {
        Clean(m_popupsLayer);
        PopupManager.Instance.ClearPopupsStack();
        m_menuCanvasGroup.IsInteractable = true;
    }

    // ---- what covers the windows

    public Thing AddToTopLayer(Thing template) => Templates.Make(template, under: m_topLayer);
    public void CleanTopLayer() => Clean(m_topLayer);
    public Thing? topLayerChild() => m_topLayer.Children.Count > 0 ? m_topLayer.Children[0] : null;

    /// <summary>The mouse reaches nothing of menus and windows, and no key shall.</summary>
    public bool IsCovered => IsSpinnerEnabled() || topLayerChild().Alive() || !InteractableUI;

    private static void Clean(Thing layer)
    {
        for (var i = layer.Children.Count - 1; i >= 0; i--) if (i < layer.Children.Count) layer.Children[i].RemoveNow();
    }

    // ---- the whole

    /// <summary>Shows or hides the sign that the player has to wait; tells whether it was there before.</summary>
    public bool SetSpinner(bool enable)
    {
        var before = IsSpinnerEnabled();
        m_spinnerLayer.On = enable;
        return before;
    }

    public bool IsSpinnerEnabled() => m_spinnerLayer.On;

    /// <summary>Whether any button answers.</summary>
    public bool InteractableUI
    {
        get => m_canvasGroup.IsInteractable;
        set => (m_canvasGroup.IsInteractable, m_canvasGroup.Opacity) = (value, 1);
    }

    /// <summary>The camera of a run has ears of its own.</summary>
    public bool EnableAudioListener { set => Enable(m_camAudioListener, value); }
}
