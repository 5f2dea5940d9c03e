using QZM;
using Kind = QZMMI_SH_SharkPub.PubPopupType;

/// <summary>Tells why a shark cannot take a task, or asks whether he is to be called back.</summary>
public sealed class Popup_Additive_SharkPubWnds : SharkHomePopup
{
    public const string prefabPath = "GUIPrefabs/Popup_Additive_SharkPubWnds";

    public int m_itemIndex;
    public Kind m_pubPopupType;

    // One of the two has asked.
    private QZMMI_SH_SharkPub? m_QZMMI_SH_SharkPub;
    private SharkPubStop? m_sharkPubStop;

    /// <summary>The name of what the template shows for a kind.</summary>
    public static string RootOf(Kind kind) => kind switch
    {
        Kind.InPubTask => "Root_InPubTasked",
        Kind.NotHavedShark => "Root_NothaveShark",
        _ => "Root_" + kind,
    };

    public void InitWnds(Kind pubPopupType, QZMMI_SH_SharkPub qzmMI_SH_SharkPub, int itemIndex) =>
        (m_pubPopupType, m_itemIndex, m_QZMMI_SH_SharkPub, m_sharkPubStop) = (pubPopupType, itemIndex, qzmMI_SH_SharkPub, null);

    public void InitWnds(Kind pubPopupType, SharkPubStop sharkPubStop, int itemIndex) =>
        (m_pubPopupType, m_itemIndex, m_QZMMI_SH_SharkPub, m_sharkPubStop) = (pubPopupType, itemIndex, null, sharkPubStop);

    protected override void FirstFrame()
    {
        AddContent(prefabPath);
        if (!Enum.IsDefined(m_pubPopupType)) return;
        foreach (var kind in Enum.GetValues<Kind>()) Part(RootOf(kind)).On = kind == m_pubPopupType;
        if (m_pubPopupType is not (Kind.StopTask or Kind.StopDiscovery)) return;
        var question = Part(RootOf(m_pubPopupType));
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
            m_sharkPubStop.OrNone()?.ConfirmStopTask(m_itemIndex);
        }
        OnButton_Cancel();
    }

    public void OnButton_Cancel() => Popup.Close(UIPopup.ECloseAction.PopupXButton, false);
}
