/*
 * Fills a window with two pages from the home manager's radio level and configs, then opens it on
 * the level page. The figures are read once in FirstFrame, so they do not follow changes while the
 * window is open.
 */
using QZM;
using static QZM.SharkHomeViews;

/// <summary>What the radio's level gives and the next one adds; on a second page, how the radio works.</summary>
public sealed class Popup_Additive_SharkRadioInfo : SharkHomePopup
{
    public const string prefabPath = "GUIPrefabs/Popup_Additive_SharkRadioInfo";

    protected override void FirstFrame()
    {
        AddContent(prefabPath);
        Offer(Part("Btn_ToDesc"), OnButton_ShowDesc);
        Offer(Part("Btn_ToLevel"), OnButton_ShowLevel);
        var (level, now) = (Home.m_sharkRadioLevel, Home.m_currentRadioConfig);
        // At the top level the texts that speak of a next step are swapped for plain ones, and the
        // upgrade line is hidden below.
        var (isTop, next) = (level >= QZMSharkHomeManager.SharkRadioMaxLevel, Home.GetSharkRadioConfigByLevel(level + 1));
        LabelOf("Lab_RadioLevel").Text =
            Text(isTop ? "QZM_HOME_RADIO_TIP_DESC10" : "QZM_HOME_RADIO_TIP_DESC05", level, level + 1);
        // At the top both keys are the same, DESC11, so whichever Step picks, no rise is
        // announced.
        LabelOf("Lab_RadioNum").Text = Step(isTop ? "QZM_HOME_RADIO_TIP_DESC11" : "QZM_HOME_RADIO_TIP_DESC06",
            "QZM_HOME_RADIO_TIP_DESC11", now.m_dailyRadioNum, next.m_dailyRadioNum);
        LabelOf("Lab_UpgradeDesc").Text =
            Text("QZM_HOME_RADIO_TIP_DESC09", now.m_updateNeedLevel, Home.m_radioUpdatedNum, now.m_updateNeedNum);
        Part("Lab_UpgradeDesc").On = !isTop;
        FillOdds("Img_SRI_BG", hasHeader: false, isTop ? "QZM_HOME_RADIO_TIP_DESC12" : "QZM_HOME_RADIO_TIP_DESC08", now.Odds, next.Odds);
        OnButton_ShowLevel();
    }

    /// <summary>
    /// Reads the level anew for the title, unlike the figures on the page.
    /// </summary>
    public void OnButton_ShowLevel() =>
        TurnTo(Part("Root_SRI_Level"), Part("Root_SRI_Desc"), Text("QZM_HOME_RADIO_TIP_TITLE02", Home.m_sharkRadioLevel));
    public void OnButton_ShowDesc() =>
        TurnTo(Part("Root_SRI_Desc"), Part("Root_SRI_Level"), Localization.Get("QZM_HOME_RADIO_TIP_TITLE03"));
}
