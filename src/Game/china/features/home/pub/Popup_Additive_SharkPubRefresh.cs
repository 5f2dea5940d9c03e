/// <summary>Lets the player choose up to which tier the pub's refresh replaces tasks.</summary>
public sealed class Popup_Additive_SharkPubRefresh : SharkHomePopup
{
    public const string prefabPath = "GUIPrefabs/Popup_Additive_SharkPubRefresh";

    public QZMMI_SH_SharkPub? m_QZMMI_SH_SharkPub;

    private Thing m_objRootSRR = null!, m_rootCenter = null!;

    protected override void FirstFrame()
    {
        AddContent(prefabPath);
        m_objRootSRR = Part("Root_SRU_Upgrade");
        m_rootCenter = m_objRootSRR.Child("Root_Center")!;
        InitRootChooses(true);
    }

    public void InitRootChooses(bool first)
    {
        // Handlers are added with +=, so filling again after each choice would make one press call
        // the handler several times.
        if (first) FillChoices(m_rootCenter, "QZM_HOME_BAR_TASK_TIP09", "QZM_HOME_BAR_TASK_TIP10", OnButton_SetNewRefreshMaxLevel);
        MarkChoice(m_rootCenter, Home.m_pubMaxRefreshLevel);
    }

    public void OnButton_SetNewRefreshMaxLevel(string index)
    {
        // FillChoices names the choices from 0 while levels count from 1: the choice named 2 sets
        // level 3.
        var level = int.Parse(index) + 1;
        Home.SetPubNewRefreshMaxLevel(level);
        // The pub's tab is told only if there is one; the manager has the level already.
        m_QZMMI_SH_SharkPub.OrNone()?.SetNewRefreshMaxLevel(level);
        InitRootChooses(false);
    }
}
