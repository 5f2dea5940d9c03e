/// <summary>Lets the player choose up to which tier the radio's refresh replaces rewards.</summary>
public sealed class Popup_Additive_SharkRadioRefresh : SharkHomePopup
{
    public const string prefabPath = "GUIPrefabs/Popup_Additive_SharkRadioRefresh";

    /// <summary>
    /// Written by the opener after the window is made, so FirstFrame does not rely on it.
    /// </summary>
    public QZMMI_SH_SharkRadio? m_QZMMI_SH_SharkRadio;

    protected override void FirstFrame()
    {
        AddContent(prefabPath);
        FillChoices(Part("Root_Center"), "QZM_HOME_RADIO_TIP_DESC01", "QZM_HOME_RADIO_TIP_DESC02",
            OnButton_SetNewRefreshMaxLevel);
        MarkChoice(Part("Root_Center"), Home.m_radioMaxRefreshLevel);
    }

    public void OnButton_SetNewRefreshMaxLevel(string index)
    {
        // The buttons count from zero and the levels from one: "0" gives level 1. Text that is no
        // number throws.
        var level = int.Parse(index) + 1;
        Home.SetNewRefreshMaxLevel(level);
        // The radio tab may be gone by now; the choice is already with the home manager.
        m_QZMMI_SH_SharkRadio.OrNone()?.SetNewRefreshMaxLevel(level);
        MarkChoice(Part("Root_Center"), level);
    }
}
