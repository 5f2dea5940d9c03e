/// <summary>What menus and windows have in common: the button that is selected first, and when presses do not count.</summary>
public abstract class UIJoystickLayer : Component
{
    /// <summary>What was selected when a window opened over this layer; selected again when that window closes.</summary>
    public Thing? mButtonFocusForJoystick;

    /// <summary>A gamepad is there, or the player has been using the keys: then something always has to be selected.</summary>
    public static bool PlaysWithButtons => HasJoypad || Interface.IsByKeys;

    public static bool HasJoypad => ZELKControllerMapper.Instance.OrNone()?.HasJoypadConnected() == true;

    /// <summary>Selects with every device. An object that is no button itself passes it on to its first one.</summary>
    public Thing? ButtonSelectedByDefault
    {
        get => Interface.Selected;
        set => Interface.Selected = value.Alive() ? value.GetBelow<Control>()?.Thing ?? value : null;
    }

    /// <summary>Selects only for those who play with buttons; a mouse needs no selection.</summary>
    public Thing? ButtonSelectedForJoystick
    {
        get => Interface.Selected;
        set { if (PlaysWithButtons) ButtonSelectedByDefault = value; }
    }

    /// <summary>
    /// Ask once per press and nowhere else: the answer "no" makes the next presses, for a moment, not count. While the game
    /// loads no press counts.
    /// </summary>
    public static bool IsTouchBlocked() => Deza._FlowManager.State is not (FlowManager.EState.InFrontEnd or FlowManager.EState.InGame
        or FlowManager.EState.ResultsScreen) || Deza.ShouldIgnoreButtonClick();
}
