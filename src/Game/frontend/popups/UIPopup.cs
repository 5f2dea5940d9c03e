/// <summary>
/// A window over the menu or the sea. It opens with <see cref="ShowPopup"/> right after it was made and set up, and tells
/// how it was closed when it has left the screen.
/// </summary>
public partial class UIPopup : UIJoystickLayer
{
    public enum EState { None, Opening, Running, Closing, Over }

    public enum ECloseAction { PopupXButton, AcceptButton, CancelButton, QuitGameRun, LaterButton }

    public enum ETypeIcon { dontShow, information, alert, error }

    /// <summary>Whoever opens a window may choose a first button in this time; then the close button is selected.</summary>
    private const int FramesUntilFocus = 3;

    private const float SecondsToSee = 0.7f, SecondsToRead = 0.25f, SecondsOfFrame = 0.1f;

    // What templates choose.
    [Stored] public string m_titleTextID = "##TITLE##";

    /// <summary>Without a close button "back" does not close the window either.</summary>
    [Stored] public bool m_showClosePopupButton;
    [Stored] public bool m_ignoreDeviceBackButton;

    /// <summary>The main button: selected first, and pressed by the first Enter of those who play with a mouse.</summary>
    [Stored, Optional("then its opener names one, or it is the close button")] public Thing? m_showDefaultButtonForConsole;
    [Stored] public ETypeIcon m_showPopupTypeIcon;
    [Stored] public float m_secondsToOpenClosePopup = 0.2f;

    /// <summary>The purse stays bright while the window is open.</summary>
    [Stored] public bool m_showCurrencyBar;

    /// <summary>The window below disappears while this one is open.</summary>
    [Stored] public bool m_hideLastPopup = true;

    /// <summary>Hears how the window was closed, when all is as it was before.</summary>
    public Action<ECloseAction>? UseCloseCallback;
    public PopupManager.EPopupType mPopupType;

    /// <summary>The window has to do with the purse: it dims it, and brings it back.</summary>
    protected bool m_canControlCurrencyBar = true;

    /// <summary>A window that dimmed the purse by itself sets this, and closing brings it back.</summary>
    protected bool m_currencyBarOverrideFaded;

    protected Thing? mPopupRoot, mPopupContent, mPopupSpinner, mCloseButtonGO;
    protected Image? mPopupIcon;
    protected Label? mTitle;

    private EState m_state;
    private ECloseAction mCloseAction;
    private float mScaleTime, secondsToSee;
    private int mTicksCount;
    private bool mPopupAlreadyClosed, mButtonCloseClicked, isBarDimmed;

    public EState State => m_state;

    /// <summary>Some questions want an answer, and have no way back.</summary>
    public bool HasWayBack => (m_showClosePopupButton || PressedByBack.Alive()) && !m_ignoreDeviceBackButton;

    /// <summary>Where there is no cross: the one button of a window that only tells something.</summary>
    public Button? PressedByBack { get; set; }

    /// <summary>It has come by itself, and takes no presses before the player can have seen it.</summary>
    public bool IsNews => secondsToSee > 0;

    public bool IsPopupOver() => m_state == EState.Over;

    /// <summary>Where a window keeps what makes it different from others.</summary>
    [NeverGone] public Thing? Content => mPopupContent.OrNone();

    protected override void Wake()
    {
        ButtonSelectedForJoystick = null;
        mPopupRoot = Thing.FindBelow("BasePopup");
        mPopupContent = Thing.FindBelow("PopupContent");
        mPopupSpinner = Thing.FindBelow("Spinner");
        Show(mPopupSpinner, false);
        mPopupIcon = Thing.FindBelow("Icon")?.Get<Image>();
        mTitle = Thing.FindBelow("Title")?.Get<Label>();
        mCloseButtonGO = Thing.FindBelow("CloseButton");
        SetTitleId(m_titleTextID);
        if (mTitle.Alive()) mTitle.Thing.GetOrAdd<UIFontReplacer>();
        ShowClosePopupButton = m_showClosePopupButton;
        if (m_showPopupTypeIcon != ETypeIcon.dontShow) SetPopupIconType(m_showPopupTypeIcon);
    }

    protected override void FirstFrame()
    {
        if (mCloseButtonGO.Alive() && mCloseButtonGO.Get<Button>() is { } close)
        {
            close.Clicked += OnButtonClose;
            if (HasJoypad) close.Navigation = Navigation.None;
        }
        if (m_showDefaultButtonForConsole.Alive() && !HasFirstButton) ButtonSelectedForJoystick = m_showDefaultButtonForConsole;
    }

    protected override void Removed() => ReturnCurrencyBar();

    // ---- how it looks

    public bool ShowClosePopupButton
    {
        get => m_showClosePopupButton;
        set
        {
            m_showClosePopupButton = value;
            Show(mCloseButtonGO, value);
        }
    }

    public void SetTitle(string text) => Write(mTitle, text);
    public void SetTitleId(string key) => SetTitle(Localization.Get(key));

    /// <summary>For windows that draw a frame of their own.</summary>
    public void SetBasePopupInvisible() => Show(mPopupRoot, false);

    /// <summary>A sign to wait in place of the content.</summary>
    public void SetPopupSpinner(bool enabled)
    {
        if (!mPopupSpinner.Alive() || !mPopupContent.Alive()) return;
        mPopupSpinner.On = enabled;
        mPopupContent.On = !enabled;
    }

    /// <summary>Moves an object to where it is drawn right behind the title.</summary>
    public void showBehindTitle(Thing what)
    {
        if (!mTitle.Alive() || mTitle.Thing.Parent is not { } parent) return;
        what.Parent = parent;
        what.SiblingIndex = mTitle.Thing.SiblingIndex;
    }

    public void SetPopupIconType(ETypeIcon icon)
    {
        m_showPopupTypeIcon = icon;
        if (!mPopupIcon.Alive()) return;
        mPopupIcon.Thing.On = icon != ETypeIcon.dontShow;
        mPopupIcon.Sprite = icon switch { ETypeIcon.information => Icons.Info, ETypeIcon.alert => Icons.Question, _ => Icons.Cross };
    }
}
