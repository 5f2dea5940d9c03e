/// <summary>A title, a text, perhaps a picture, and up to two buttons.</summary>
public partial class Popup_Message : UIPopup
{
    public enum ELayoutType { Message_Only, One_Button, Two_Buttons }

    [Stored] public Label? m_messageLabel;

    // Each label stands directly in its button.
    [Stored] public Thing? m_oneButtonGO, m_twoButtonsGO;
    [Stored] public Label? m_oneButtonAcceptLabel, m_twoButtonsAcceptLabel, m_twoButtonsCancelLabel;
    [Stored] public Image? m_image;

    private ELayoutType mLayoutType;
    private Action? mButtonAcceptClickedCallback, mButtonCancelClickedCallback;

    /// <summary>For a question whose "yes" loses something. Set it before the first frame.</summary>
    public bool SelectsCancel { get; set; }

    /// <summary>For a question whose "yes" pays for something. Set it before the first frame.</summary>
    public bool Sells { get; set; }

    protected override void Wake()
    {
        base.Wake();
        Show(m_oneButtonGO, false);
        Show(m_twoButtonsGO, false);
    }

    protected override void FirstFrame()
    {
        base.FirstFrame();
        SetLayoutType(mLayoutType);
    }

    private static Thing? ButtonOf(Label? label) => label.Alive() ? label.Thing.Parent : null;

    public void SetLayoutType(ELayoutType type)
    {
        mLayoutType = type;
        Show(m_oneButtonGO, type == ELayoutType.One_Button);
        Show(m_twoButtonsGO, type == ELayoutType.Two_Buttons);
        FitAroundBodies();
        if (SelectsCancel || Sells) Dress(m_twoButtonsAcceptLabel, SelectsCancel ? Skin.Danger : Skin.Buy);
        ButtonSelectedForJoystick = type switch
        {
            ELayoutType.One_Button => ButtonOf(m_oneButtonAcceptLabel),
            ELayoutType.Two_Buttons => ButtonOf(SelectsCancel ? m_twoButtonsCancelLabel : m_twoButtonsAcceptLabel),
            _ => mCloseButtonGO,
        };
    }

    private static void Dress(Label? label, Skin skin)
    {
        if (!label.Alive() || label.Thing.Parent?.Get<Image>() is not { } face) return;
        (face.Skin, label.Style) = (skin, skin.Text);
    }

    public void SetMessage(string? text) => Write(m_messageLabel, text ?? "");
    public void SetMessageId(string key) => SetMessage(Localization.Get(key));

    public void SetImage(Sprite picture)
    {
        if (!m_image.Alive()) return;
        m_image.Thing.On = true;
        m_image.Sprite = picture;
    }

    public void SetImage(string path) { if (Sprites.Get(path) is { } picture) SetImage(picture); }

    /// <summary>An action takes the place of closing: it decides whether the window goes.</summary>
    public void SetButtonAccept(string key, Action? action)
    {
        foreach (var label in (Label?[])[m_oneButtonAcceptLabel, m_twoButtonsAcceptLabel])
        {
            Write(label, Localization.Get(key));
            Show(ButtonOf(label), true);
        }
        mButtonAcceptClickedCallback = action;
    }

    /// <summary>Without a key there is no such button.</summary>
    public void SetButtonCancel(string? key, Action? action)
    {
        Write(m_twoButtonsCancelLabel, key == null ? "" : Localization.Get(key));
        Show(ButtonOf(m_twoButtonsCancelLabel), key != null);
        mButtonCancelClickedCallback = action;
    }

    /// <summary>For a message that has only to be read: "back" presses its one button too.</summary>
    public void ClosesByBack() => PressedByBack = ButtonOf(m_oneButtonAcceptLabel)?.Get<Button>();

    public override void OnAcceptClicked() => Answer(mButtonAcceptClickedCallback, ECloseAction.AcceptButton);
    public void OnCancelClicked() => Answer(mButtonCancelClickedCallback, ECloseAction.CancelButton);

    private void Answer(Action? instead, ECloseAction action)
    {
        if (instead != null) instead();
        else Close(action, false);
    }
}
