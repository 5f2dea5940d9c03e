/// <summary>One button a language; each is named after its language.</summary>
public sealed class Popup_LanguageSelection : UIPopup
{
    [Stored] public Thing[] m_buttons = [];

    private Thing? m_currentButton;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        SetCurrentButton(Localization.instance.currentLanguage);
    }

    public void SetCurrentButton(string language)
    {
        foreach (var button in m_buttons)
        {
            // A language that no button is named after clears the ticks but leaves m_currentButton
            // as it was, null in a new window.
            if (button.Name == language) m_currentButton = button;
            // A button without a "Tick" below it is passed over.
            if (button.FindBelow("Tick") is { } tick) tick.On = button.Name == language;
        }
        if (m_currentButton.Alive() && m_currentButton.Has<Button>()) ButtonSelectedByDefault = m_currentButton;
    }

    public void OnLanguageClicked(Thing button)
    {
        // The language in use is no new choice: nothing is saved or reported, and the window stays
        // open.
        if (button == m_currentButton) return;
        SetCurrentButton(button.Name);
        Localization.instance.currentLanguage = button.Name;
        Deza.SaveGame();
        Close(ECloseAction.AcceptButton, false);
        ZELKAnalytics.ReportGameLocalization();
    }
}
