/*
 * Compares the pub's level just reached with the one below it, in daily tasks and odds. Everything
 * is filled once in FirstFrame, so the manager has to hold the new level before the window opens.
 */
using static QZM.SharkHomeViews;

/// <summary>Tells what the pub's new level has brought.</summary>
public sealed class Popup_Additive_SharkPubUpgrade : SharkHomePopup
{
    public const string prefabPath = "GUIPrefabs/Popup_Additive_SharkPubUpgrade";

    private Thing m_objRootSRUUpgrade = null!;

    protected override void FirstFrame()
    {
        AddContent(prefabPath);
        m_objRootSRUUpgrade = Part("Root_SRU_Upgrade");
        Offer(m_objRootSRUUpgrade.Child("Btn_Close")!, Popup.OnButtonClose);
        var (level, now) = (Home.m_sharkPubLevel, Home.m_currentPubUpgradeConfig);
        // The old level is derived, not passed in: at level 3 the window compares 2 with 3.
        var before = Home.GetSharkPubConfigByLevel(level - 1);
        LabelOf("Lab_Title").Text = Text("QZM_HOME_BAR_TASK_TIP38", level);
        LabelOf("Lab_RadioLevel").Text = Text("QZM_HOME_BAR_TASK_TIP39", level - 1, level);
        LabelOf("Lab_RadioNum").Text = Step("QZM_HOME_BAR_TASK_TIP40", "QZM_HOME_BAR_TASK_TIP20", before.m_dailyPubNum, now.m_dailyPubNum);
        FillOdds("Img_SRU_BG", hasHeader: true, "QZM_HOME_BAR_TASK_TIP45", before.Odds, now.Odds);
    }
}
