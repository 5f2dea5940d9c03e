namespace SharkTide.Engine;

/// <summary>Highlighted is a button under the pointer, or the selected one for who plays with keys.</summary>
public enum ButtonState { Normal, Highlighted, Pressed, Disabled }

/// <summary>Does something when it is clicked.</summary>
public class Button : Control, IClicked
{
    [field: Stored] public event Action? Clicked;

    /// <summary>What it shows to the player now.</summary>
    public ButtonState State => !CanUse ? ButtonState.Disabled
        : IsDown && IsHovered ? ButtonState.Pressed
        : (Interface.IsByKeys ? IsSelected : IsHovered) ? ButtonState.Highlighted : ButtonState.Normal;

    /// <summary>Clicks it, if it can be used.</summary>
    public bool Click()
    {
        if (!CanUse) return false;
        Interface.TellClicked(this);
        Handlers.Call(Clicked, this);
        return true;
    }

    /// <summary>Forgets all handlers.</summary>
    public void ClearHandlers() => Clicked = null;

    public override void Submit() => Click();

    void IClicked.Clicked(Pointer pointer) => Click();
}
