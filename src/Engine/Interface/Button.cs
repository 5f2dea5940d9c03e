namespace SharkTide.Engine;

/// <summary>Does something when it is clicked.</summary>
public sealed class Button : Control, IClicked
{
    [field: Stored] public event Action? Clicked;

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
