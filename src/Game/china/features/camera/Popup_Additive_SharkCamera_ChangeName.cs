/*
 * Lets the player type a name or draw a random one, and accepts it only after two checks: the
 * rules of ProfileNames at once, then a word list that answers through a callback. A refusal stays
 * in the popup as text. An accepted name goes into the caller's label, then the caller's callback
 * runs and the popup closes. The opener has to set m_labSetHeadUserName before the first frame,
 * which reads it.
 */
using QZM;

/// <summary>Asks for a new name and writes it on the player's card. It goes to the server when he saves the card.</summary>
public sealed class Popup_Additive_SharkCamera_ChangeName : Popup_Additive_Base_SharkRadio
{
    public const string Path = "GUIPrefabs/Popup_Additive_SharkCamera_ChangeName";

    public Label m_labSetHeadUserName = null!;
    public Action? m_onPopupChangedName;
    public TextField m_inputField = null!;

    private Thing m_objRootSCChangeName = null!;
    private SensitiveTextChecker? wordList;

    protected override void FirstFrame()
    {
        m_objRootSCChangeName = AddContent(Path).FindBelow("Root_SC_ChangeName")!;
        Part<Button>("Btn_Sure").Clicked += OnButton_ChangeName;
        Part<Button>("Button_Random").Clicked += OnButton_RandomName;
        m_inputField = Part<TextField>("InputField");
        m_inputField.Text = m_labSetHeadUserName.Text;
        m_inputField.Submitted += _ => OnButton_ChangeName();
        m_inputField.Focus();
        m_inputField.Mark();
    }

    protected override void Removed() => wordList?.Dispose();

    private T Part<T>(string name) where T : Component => m_objRootSCChangeName.FindBelow(name)!.Get<T>()!;

    public void OnButton_RandomName() => m_inputField.Text = QZMSharkCameraManager.Instance.RandomUserName();

    public void OnButton_ChangeName()
    {
        var name = m_inputField.Text;
        // Check gives the key of a complaint, or null for a name that may go on to the word list.
        if (ProfileNames.Check(name) is { } complaint) Refuse(Localization.Get(complaint));
        else (wordList ??= new SensitiveTextChecker()).check(name, error => OnChecked(name, error?.Message));
    }

    private void OnChecked(string name, string? complaint)
    {
        // The answer can come after the popup has gone, and must then change nothing.
        if (!this.Alive() || Popup.IsPopupOver()) return;
        if (complaint != null)
        {
            Refuse(complaint);
            return;
        }
        m_labSetHeadUserName.Text = name;
        m_onPopupChangedName?.Invoke();
        Popup.OnButtonClose();
    }

    private void Refuse(string complaint) => Part<Label>("Lab_Complaint").Text = complaint;
}
