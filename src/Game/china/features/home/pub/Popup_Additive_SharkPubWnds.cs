/*
 * Shows one of seven panels in a small window, picked by the kind handed to InitWnds. InitWnds has
 * to come before FirstFrame, which reads the kind once to switch the panels and wire the buttons.
 * Two kinds ask a question: a yes goes back to the owner that opened the window, together with the
 * stored index, and either answer closes it.
 */
using QZM;
using Kind = QZMMI_SH_SharkPub.PubPopupType;

/// <summary>Tells why a shark cannot take a task, or asks whether he is to be called back.</summary>
public sealed class Popup_Additive_SharkPubWnds : SharkHomePopup
{
    public const string prefabPath = "GUIPrefabs/Popup_Additive_SharkPubWnds";

    public int m_itemIndex;
    public Kind m_pubPopupType;

    private Thing m_objRoot = null!, m_rootStopTask = null!, m_StopDiscovery = null!, m_rootInDiscovery = null!,
        m_rootInPubTasked = null!;
    private Thing m_rootNothaveShark = null!, m_NeedNotEvolution = null!, m_NeedEvolution = null!;

    // One of the two has asked.
    private QZMMI_SH_SharkPub? m_QZMMI_SH_SharkPub;
    private SharkPubStop? m_sharkPubStop;

    public void InitWnds(Kind pubPopupType, QZMMI_SH_SharkPub qzmMI_SH_SharkPub, int itemIndex)
    {
        m_pubPopupType = pubPopupType;
        m_itemIndex = itemIndex;
        m_QZMMI_SH_SharkPub = qzmMI_SH_SharkPub;
        // The other owner is cleared, so that a confirmed StopTask reaches a single one of them.
        m_sharkPubStop = null;
    }

    public void InitWnds(Kind pubPopupType, SharkPubStop sharkPubStop, int itemIndex)
    {
        m_pubPopupType = pubPopupType;
        m_itemIndex = itemIndex;
        m_QZMMI_SH_SharkPub = null;
        m_sharkPubStop = sharkPubStop;
    }

    protected override void FirstFrame()
    {
        AddContent(prefabPath);
        m_objRoot = Part("Root_Center");
        Thing Root(string name) => m_objRoot.Child("Root_" + name)!;
        // In the order of the kinds.
        Thing[] roots =
        [
            m_rootStopTask = Root("StopTask"), m_StopDiscovery = Root("StopDiscovery"), m_rootInDiscovery = Root("InDiscovery"),
            m_rootInPubTasked = Root("InPubTasked"), m_rootNothaveShark = Root("NothaveShark"),
            m_NeedNotEvolution = Root("NeedNotEvolution"), m_NeedEvolution = Root("NeedEvolution"),
        ];
        // The kind serves as an index into roots, so a value outside the enum leaves before it can
        // be used as one.
        if (!Enum.IsDefined(m_pubPopupType)) return;
        for (var i = 0; i < roots.Length; i++) roots[i].On = i == (int)m_pubPopupType;
        // The remaining kinds merely inform, and no button of theirs is wired here.
        if (m_pubPopupType is not (Kind.StopTask or Kind.StopDiscovery)) return;
        var question = roots[(int)m_pubPopupType];
        Offer(question.Child("Btn_Ok")!, OnButton_Confirm);
        Offer(question.Child("Btn_Cancel")!, OnButton_Cancel);
    }

    public void OnButton_Confirm()
    {
        if (Popup.IsPopupOver()) return;
        if (m_pubPopupType == Kind.StopDiscovery) m_sharkPubStop.OrNone()?.ConfirmStopDiscovery();
        else if (m_pubPopupType == Kind.StopTask)
        {
            m_QZMMI_SH_SharkPub.OrNone()?.ConfirmStopTask(m_itemIndex);
            // Both owners are tried, and the one that InitWnds set to null is passed over.
            m_sharkPubStop.OrNone()?.ConfirmStopTask(m_itemIndex);
        }
        OnButton_Cancel();
    }

    public void OnButton_Cancel() => Popup.Close(UIPopup.ECloseAction.PopupXButton, false);
}
