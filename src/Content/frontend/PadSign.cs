namespace SharkTide.Content.frontend;

/// <summary>Names the button of a gamepad that does the same as the one on which it stands, or else the key if there is one.</summary>
internal sealed class PadSign : Component
{
    [Stored] public Thing Sign = null!;
    [Stored] public Label Name = null!;
    [Stored] public string Letter = "", Key = "";

    /// <summary>The gamepad's button works on this menu alone. None is for signs that go with their menu.</summary>
    [Stored] public MenuManager.EMenuType OnlyOn;

    public static void Put(Thing button, string letter, Vector2 at, MenuManager.EMenuType onlyOn = MenuManager.EMenuType.None, string key = "")
    {
        var sign = Ui.Panel(button, Skin.Pill.Round, at, new Vector2(50), "PadSign");
        var part = button.Add<PadSign>();
        (part.Sign, part.OnlyOn, part.Letter, part.Key) = (sign.Thing, onlyOn, letter, key);
        part.Name = Ui.Label(sign.Thing, letter, 30, new Vector2(0, 2), new Vector2(44), Texts.Golden);
        part.Name.Fits = true;
    }

    protected override void Frame()
    {
        var name = UIJoystickLayer.HasJoypad ? Letter : Key;
        Sign.On = name != "" && (OnlyOn == MenuManager.EMenuType.None
            || MenuManager.Instance.CurrentMenuType == OnlyOn && !PopupManager.Instance.IsPopupShowing());
        if (Sign.On) Name.Text = name;
    }
}
