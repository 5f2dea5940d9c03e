/// <summary>Tells a screen when its button gets selected, and when it is left.</summary>
public sealed class ButtonListener : Component, ISelected
{
    private Button? mButton;
    private Action? mOnSelectCallback, mOnDeselectCallback;

    protected override void Wake() => mButton = Get<Button>();

    public Button? GetButton() => mButton.OrNone();
    public void OnSelectCallback(Action? callback) => mOnSelectCallback = callback;
    public void OnDeselectCallback(Action? callback) => mOnDeselectCallback = callback;

    public void GotSelected() => mOnSelectCallback?.Invoke();
    public void GotDeselected() => mOnDeselectCallback?.Invoke();
}
