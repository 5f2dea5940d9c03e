/*
 * Shows the pub's current level beside the next one and switches between that page and an
 * explanation. FirstFrame loads the content, looks up its parts, fills the level page once from
 * the manager and then opens it.
 */
using QZM;
using static QZM.SharkHomeViews;

/// <summary>What the pub's level gives and the next one adds; on a second page, how the pub works.</summary>
public sealed class Popup_Additive_SharkPubInfo : SharkHomePopup
{
    public const string prefabPath = "GUIPrefabs/Popup_Additive_SharkPubInfo";

    private Thing m_objRootLevel = null!, m_objRootDesc = null!;
    private Label m_labPubLevel = null!, m_labPubNum = null!, m_labUpgradeDesc = null!;

    protected override void FirstFrame()
    {
        AddContent(prefabPath);
        (m_objRootLevel, m_objRootDesc) = (Part("Root_SRI_Level"), Part("Root_SRI_Desc"));
        m_labPubLevel = LabelOf("Lab_RadioLevel");
        m_labPubNum = LabelOf("Lab_RadioNum");
        m_labUpgradeDesc = LabelOf("Lab_UpgradeDesc");
        Offer(Part("Btn_ToDesc"), OnButton_ShowDesc);
        Offer(Part("Btn_ToLevel"), OnButton_ShowLevel);
        ShowLevel(Home.m_sharkPubLevel, Home.m_currentPubUpgradeConfig);
        // Comes after both calls of Offer, which may have selected a button of their own; TurnTo
        // sets the selection to the page.
        OnButton_ShowLevel();
    }

    private void ShowLevel(int level, QZMSharkHomeManager.SharkPubUpgradeConfig now)
    {
        var (isTop, next) = (level >= QZMSharkHomeManager.SharkPubMaxLevel, Home.GetSharkPubConfigByLevel(level + 1));
        m_labPubLevel.Text = Text(isTop ? "QZM_HOME_BAR_TASK_TIP19" : "QZM_HOME_BAR_TASK_TIP14", level, level + 1);
        // Step takes the plain text when both numbers are equal, so a daily 3 that stays 3 is not
        // shown as a gain.
        m_labPubNum.Text = Step(isTop ? "QZM_HOME_BAR_TASK_TIP20" : "QZM_HOME_BAR_TASK_TIP15", "QZM_HOME_BAR_TASK_TIP20",
            now.m_dailyPubNum, next.m_dailyPubNum);
        m_labUpgradeDesc.Text = Text("QZM_HOME_BAR_TASK_TIP18", now.m_updateNeedLevel, Home.m_pubUpdatedNum, now.m_updateNeedNum);
        m_labUpgradeDesc.Thing.On = !isTop;
        // At the top level the key is the same as the plain one inside FillOdds, so no row
        // promises a rise.
        FillOdds("Img_SRI_BG", hasHeader: true, isTop ? "QZM_HOME_BAR_TASK_TIP22" : "QZM_HOME_BAR_TASK_TIP17", now.Odds, next.Odds);
    }

    public void OnButton_ShowLevel() =>
        TurnTo(m_objRootLevel, m_objRootDesc, Text("QZM_HOME_BAR_TASK_TIP13", Home.m_sharkPubLevel));
    public void OnButton_ShowDesc() => TurnTo(m_objRootDesc, m_objRootLevel, Localization.Get("QZM_HOME_BAR_TASK_TIP23"));
}
