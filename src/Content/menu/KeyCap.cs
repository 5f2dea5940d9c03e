namespace SharkTide.Content.menu;

/// <summary>The key that presses a button of the main menu from anywhere, on a small cap at the button. Mouse players do not see it.</summary>
internal sealed class KeyCap : Component
{
    private const float Height = 44, TextSize = 28;

    [Stored] public Label Text = null!;
    [Stored] public string OnPad = "", OnKeyboard = "";

    /// <summary>A keyboard may have no such key.</summary>
    public static void Put(Thing button, Vector2 at, string onPad, string onKeyboard = "")
    {
        var size = new Vector2(onKeyboard == "" ? Height : 84, Height);
        var cap = Ui.Panel(button, Skin.Knob, at, size, "KeyCap");
        var hint = button.Add<KeyCap>();
        (hint.OnPad, hint.OnKeyboard) = (onPad, onKeyboard);
        hint.Text = Ui.Label(cap.Thing, onPad, TextSize, new Vector2(0, 2), size, Texts.Dark);
        hint.Text.IsBold = true;
        cap.IsTouchable = false;
        cap.Thing.On = false;
    }

    protected override void AfterFrame()
    {
        var text = UIJoystickLayer.HasJoypad ? OnPad : OnKeyboard;
        var cap = Text.Thing.Parent!;
        cap.On = text != "" && Interface.IsByKeys && MenuManager.Instance.CurrentMenuType == MenuManager.EMenuType.Main
            && !PopupManager.Instance.IsPopupShowing();
        if (cap.On) Text.Text = text;
    }
}
