/// <summary>One full screen of the menus.</summary>
public partial class UIMenu : UIJoystickLayer
{
    private const int FramesUntilReturn = 3;

    private int framesOpen;
    private bool wantsBack;

    /// <summary>Tints what is chosen.</summary>
    public Colour mColorSelected = Colour.Hex("00FFEAFF");

    /// <summary>A shark is evolving on this screen; it wants to be watched.</summary>
    public bool mIsVaderEdulving;

    /// <summary>The button by which the player had left this screen.</summary>
    public string? ReturnsTo { get; set; }

    /// <summary>To which side a stick, a cross or an arrow key is held: -1, 0 or 1.</summary>
    protected static int HeldWay
    {
        get
        {
            var way = Input.AxisNow("Horizontal") + (Input.IsHeld("DPadRight") ? 1 : 0) - (Input.IsHeld("DPadLeft") ? 1 : 0);
            return MathF.Abs(way) >= 0.5f ? MathF.Sign(way) : 0;
        }
    }

    /// <summary>-1 or 1 in the frame in which a shoulder button or a page key asks for the shark before or after.</summary>
    protected static int PagedWay =>
        Input.IsDown("L1") || Input.IsDown(Key.PageUp) ? -1 : Input.IsDown("R1") || Input.IsDown(Key.PageDown) ? 1 : 0;

    /// <summary>For each frame: "back" that is pressed while the game is busy leads back as soon as it can, unless a window has come.</summary>
    protected bool IsToGoBack()
    {
        wantsBack = !PopupManager.Instance.IsPopupShowing() && (wantsBack || IsBackPressed());
        if (!wantsBack || GUIRoot.Instance.IsSpinnerEnabled()) return false;
        wantsBack = false;
        return true;
    }

    /// <summary>After all that opening the screen has selected.</summary>
    public override void KeepSelection()
    {
        if (ReturnsTo != null && ++framesOpen >= FramesUntilReturn)
        {
            // What the edition adds to a screen stands beside it.
            var button = PlaysWithButtons
                ? Thing.Parent!.GetAllBelow<Control>()
                    .Find(control => control.Thing.Name == ReturnsTo && control is { CanUse: true, IsCostly: false })
                : null;
            if (button.Alive()) Interface.Selected = button.Thing;
            ReturnsTo = null;
        }
        base.KeepSelection();
    }

    /// <summary>Every button asks this first, exactly once per press, and does nothing when it is so.</summary>
    public virtual bool IsMenuTouchBlocked()
    {
        var current = MenuManager.Instance.GetCurrentMenu;
        return !current.Alive() || current != this || mIsVaderEdulving || PopupManager.Instance.IsPopupShowing() || GUIRoot.Instance.IsCovered
            || IsTouchBlocked();
    }

    /// <summary>The same for the screens of the edition.</summary>
    public bool IsMenuTouchBlockedQZM() => IsMenuTouchBlocked();

    /// <summary>Another screen takes the place of this one, which goes at the end of the frame.</summary>
    public virtual void OnMenuClosed() => ButtonSelectedForJoystick = null;

    /// <summary>The last window over this screen has closed.</summary>
    public virtual void OnPopupsClosed() { }
}
