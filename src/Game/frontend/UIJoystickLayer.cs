/// <summary>What menus and windows have in common: the button that is selected first, and when presses do not count.</summary>
public abstract class UIJoystickLayer : Component
{
    /// <summary>What was selected when a window opened over this layer; selected again when that window closes.</summary>
    public Thing? mButtonFocusForJoystick;

    /// <summary>Whoever opens or changes a screen selects something in this time.</summary>
    private const int FramesToChoose = 4;

    private Control? mainButton, lastChosen;
    private int framesWithout;

    /// <summary>Where the last chosen button stood.</summary>
    private Vector2? lastPlace;

    /// <summary>A gamepad is there, or the player has been using the keys: then something always has to be selected.</summary>
    public static bool PlaysWithButtons => HasJoypad || Interface.IsByKeys;

    public static bool HasJoypad => ZELKControllerMapper.Instance?.HasJoypadConnected() == true;

    /// <summary>
    /// Selects with every device. An object that is no button itself passes it on to its first one. Nothing that costs money is selected
    /// for the player: then the screen begins elsewhere.
    /// </summary>
    public Thing? ButtonSelectedByDefault
    {
        get => Interface.Selected;
        set
        {
            Remember(value);
            Interface.Selected = IsCostly(value) ? null : mainButton.OrNone()?.Thing ?? value.OrNone();
        }
    }

    /// <summary>Selects for those who play with buttons. With a mouse nothing is selected until a key is pressed: then it is this one.</summary>
    public Thing? ButtonSelectedForJoystick
    {
        get => Interface.Selected;
        set
        {
            if (PlaysWithButtons) ButtonSelectedByDefault = value;
            else Remember(value);
        }
    }

    /// <summary>
    /// Escape or start, which only the first who asks hears of, and the gamepad's button that leads back everywhere. Below a sheet that lies
    /// over everything nobody hears it.
    /// </summary>
    public static bool IsBackPressed() => !GUIRoot.Instance.topLayerChild().Alive() && IsBackPressedOnSheet();

    /// <summary>The same for such a sheet.</summary>
    public static bool IsBackPressedOnSheet() =>
        !PopupManager.Instance.IsShopComing && (Deza.IsBackButtonPressed() || Input.IsDown("Back"));

    /// <summary>For a piece of a menu or window: keys and gamepad begin here in the whole of it.</summary>
    public static void BeginAt(Thing? button)
    {
        if (button.OrNone()?.GetAbove<UIJoystickLayer>() is { } layer) layer.ButtonSelectedForJoystick = button;
    }

    /// <summary>Keys and gamepad know where to begin.</summary>
    protected bool HasFirstButton => Interface.Selected.Alive() || !PlaysWithButtons && mainButton is { CanUse: true };

    /// <summary>Moves by itself at the moment, and will select something at the end.</summary>
    protected virtual bool IsBusy => false;

    /// <summary>Where to go on when the selected button is gone, if that is not the main one.</summary>
    protected virtual Thing? NextButton => null;

    /// <summary>The button that is left when there is no other: a gamepad does not reach it from its neighbours.</summary>
    protected virtual Thing? WayOut => null;

    /// <summary>
    /// Those who play with buttons always have one selected, also when the chosen one is gone or has turned grey. The root asks this
    /// of the topmost screen in every frame.
    /// </summary>
    public virtual void KeepSelection()
    {
        // A menu that still moves may choose its button when a window has come over it.
        if (IsBelow(Interface.Selected)) Interface.Selected = null;
        var chosen = Interface.Selected.OrNone()?.Get<Control>();
        // Buttons that wait for a notice to go answer again.
        var isChosen = chosen is { CanUse: true } || chosen.Alive() && PopupManager.Instance.Notification.Alive();
        if (!PlaysWithButtons || IsBusy || isChosen) framesWithout = 0;
        else if (++framesWithout % FramesToChoose == 0)
        {
            var next = NextButton.OrNone();
            if (next.Alive()) Remember(next);
            if (Interface.SelectFirst(next.Alive() ? mainButton : null, lastChosen.OrNone() is { CanUse: true } ? null : lastPlace)) return;
            // What is still covered will have a better button than this one when it is seen.
            if (WayOut.OrNone()?.Get<Control>() is { } wayOut && Interface.IsReachable(wayOut)) Interface.Selected = wayOut.Thing;
        }
    }

    /// <summary>It belongs to a screen over which this window lies.</summary>
    private bool IsBelow(Thing? chosen) => this is UIPopup && chosen.OrNone()?.GetAbove<UIJoystickLayer>() is { } layer && layer != this;

    /// <summary>
    /// Who goes on tapping means the button that has just gone, not what was selected in its place. One that is like it may be tapped:
    /// so rewards are taken one after the other. Asked after <see cref="KeepSelection"/>.
    /// </summary>
    public void KeepCalm()
    {
        if (framesWithout == 0)
        {
            // A sheet of rewards comes between a button and the next.
            if (GUIRoot.Instance.topLayerChild().Alive()) return;
            lastChosen = Interface.Selected.OrNone()?.Get<Control>();
            lastPlace = lastChosen.OrNone()?.Get<Area>()!.OnCanvas.Centre;
            return;
        }
        var hasJustGone = framesWithout <= FramesToChoose && lastChosen.Alive() && !lastChosen.CanUse;
        if (hasJustGone && Interface.Selected.OrNone()?.Name != lastChosen!.Thing.Name) Interface.Calm();
    }

    private static bool IsCostly(Thing? button) => button.OrNone()?.GetBelow<Control>() is { IsCostly: true };

    /// <summary>Keys and gamepad begin here, unless something is selected.</summary>
    protected void Remember(Thing? button)
    {
        if (mainButton.Alive()) mainButton.IsMain = false;
        mainButton = IsCostly(button) ? null : button.OrNone()?.GetBelow<Control>();
        if (mainButton.Alive()) mainButton.IsMain = true;
    }

    /// <summary>
    /// Ask once per press and nowhere else: the answer "no" makes the next presses, for a moment, not count. While the game
    /// loads no press counts.
    /// </summary>
    public static bool IsTouchBlocked() => Deza._FlowManager.State is not (FlowManager.EState.InFrontEnd or FlowManager.EState.InGame
        or FlowManager.EState.ResultsScreen) || Deza.ShouldIgnoreButtonClick();
}
