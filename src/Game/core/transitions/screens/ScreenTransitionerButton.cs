/// <summary>A button of a screen. A pointer control hands it what the player does.</summary>
[Unplaced("menus and windows have buttons of their own")]
public class ScreenTransitionerButton : Component
{
    public enum State { Ready = 0, Hovered = 1, Pressed = 2, Disabled = 3 }

    public sealed class ButtonEventArgs : EventArgs;

    [Stored] private State m_currentState;

    public event EventHandler<ButtonEventArgs>? Clicked, Hovered, Pressed;

    public State CurrentState => m_currentState;
    public object? UserData { get; set; }

    /// <summary>Set while its screen is hidden.</summary>
    public bool TemporarilyDisabled { get; set; }

    private bool IsUsable => m_currentState != State.Disabled && !TemporarilyDisabled;

    /// <summary>For builders: the state that it has for good.</summary>
    public void StartsAs(State state) => m_currentState = state;

    public void Click(bool force) { if (force || IsUsable) Clicked?.Invoke(this, new ButtonEventArgs()); }

    public void OnClick() => Click(false);

    public void OnHover() { if (IsUsable) Hovered?.Invoke(this, new ButtonEventArgs()); }

    public void OnPress() { if (IsUsable) Pressed?.Invoke(this, new ButtonEventArgs()); }
}
