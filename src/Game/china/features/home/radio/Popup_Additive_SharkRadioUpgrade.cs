/*
 * Compares the radio's present level with the one below it, once, as the window opens. It relies
 * on the home manager having been raised already, which CalIsCanUpgrade does before showing it.
 */
using static QZM.SharkHomeViews;

/// <summary>Tells what the radio's new level has brought.</summary>
public sealed class Popup_Additive_SharkRadioUpgrade : SharkHomePopup
{
    public const string prefabPath = "GUIPrefabs/Popup_Additive_SharkRadioUpgrade";

    protected override void FirstFrame()
    {
        AddContent(prefabPath);
        Offer(Part("Btn_Close"), Popup.OnButtonClose);
        var (level, now) = (Home.m_sharkRadioLevel, Home.m_currentRadioConfig);
        // With the radio now at level 3, this is the config of level 2.
        var before = Home.GetSharkRadioConfigByLevel(level - 1);
        LabelOf("Lab_Title").Text = Text("QZM_HOME_RADIO_TIP_DESC15", level);
        LabelOf("Lab_RadioLevel").Text = Text("QZM_HOME_RADIO_TIP_DESC16", level - 1, level);
        LabelOf("Lab_RadioNum").Text = Step("QZM_HOME_RADIO_TIP_DESC17", "QZM_HOME_RADIO_TIP_DESC11", before.m_dailyRadioNum, now.m_dailyRadioNum);
        FillOdds("Img_SRU_BG", hasHeader: false, "QZM_HOME_RADIO_TIP_DESC18", before.Odds, now.Odds);
    }
}
