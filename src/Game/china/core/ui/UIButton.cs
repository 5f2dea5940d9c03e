namespace QZM;

/// <summary>A button that tells when it comes to look different.</summary>
[Unplaced("buttons show by themselves that they are pressed")]
public sealed class UIButton : Button
{
    /// <summary>Instant is the state in which the button appears.</summary>
    public delegate void StateTransition(bool instant);

    public event StateTransition? OnNormal, OnHighlighted, OnPressed, OnDisabled;

    private ButtonState? told;

    protected override void SwitchedOff()
    {
        base.SwitchedOff();
        told = null;
    }

    protected override void AfterFrame()
    {
        var (state, instant) = (State, told == null);
        if (state == told) return;
        told = state;
        var listeners = state switch
        {
            ButtonState.Normal => OnNormal,
            ButtonState.Highlighted => OnHighlighted,
            ButtonState.Pressed => OnPressed,
            _ => OnDisabled,
        };
        listeners?.Invoke(instant);
    }
}
