namespace SharkTide.Content.frontend;

/// <summary>Names the button of a gamepad that does the same as the one on which it stands. Without a gamepad it is hidden.</summary>
internal sealed class PadSign : Component
{
    [Stored] public Thing Sign = null!;

    /// <summary>The gamepad's button works on this menu alone. None is for signs that go with their menu.</summary>
    [Stored] public MenuManager.EMenuType OnlyOn;

    public static void Put(Thing button, string letter, Vector2 at, MenuManager.EMenuType onlyOn = MenuManager.EMenuType.None)
    {
        var sign = Ui.Panel(button, Skin.Pill.Round, at, new Vector2(50), "PadSign");
        Ui.Label(sign.Thing, letter, 30, new Vector2(0, 2), new Vector2(44), Texts.Golden).Fits = true;
        var part = button.Add<PadSign>();
        (part.Sign, part.OnlyOn) = (sign.Thing, onlyOn);
    }

    protected override void Frame() => Sign.On = UIJoystickLayer.HasJoypad
        && (OnlyOn == MenuManager.EMenuType.None || MenuManager.Instance.CurrentMenuType == OnlyOn && !PopupManager.Instance.IsPopupShowing());
}
