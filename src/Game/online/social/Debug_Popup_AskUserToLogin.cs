/// <summary>A row of made-up players for the debugging platform. Each is called like his button.</summary>
public sealed class Debug_Popup_AskUserToLogin : UIPopup
{
    [Stored] public Button[] m_buttons = [];

    /// <summary>The one that keys and gamepad begin with.</summary>
    [Stored] public int m_currentButton;

    public string mUserSelected { get; private set; } = "";

    protected override void FirstFrame()
    {
        base.FirstFrame();
        foreach (var button in m_buttons) button.Clicked += () => OnUserClicked(button.Thing);
        ButtonSelectedForJoystick = m_buttons[m_currentButton].Thing;
    }

    private void OnUserClicked(Thing button)
    {
        mUserSelected = button.Name;
        OnAcceptClicked();
    }
}
