using Kind = QZMMI_SH_SharkPub.PubPopupType;

namespace QZM;

/// <summary>Stands in place of the equip button while the shark is busy: it calls him back, or leads to his reward.</summary>
public sealed class SharkPubStop : ButtonOnMenu
{
    private const double SecondsBetweenLooks = 1;

    [Stored] public Label m_labStop = null!;

    /// <summary>The shark is in the pub; else he is on an expedition.</summary>
    private bool m_stopPubTask;
    private bool m_pubTaskComplete;
    private double lastLook;

    private static QZMSharkHomeManager Home => QZMSharkHomeManager.Instance;
    private static SharkType Shark => SharksCarouselManager.Instance!.ActiveShark;

    private static MissionData? Expedition =>
        QZMManager.Instance.missionDiscovery.missions.Find(static mission =>
            mission.explorer == SharkStats.GetBasicSharkFromEvolved(Shark).ToString());

    internal static bool IsBackFromExpedition => Expedition?.hasCompleted(ServerTimeManager.Instance.Now) == true;

    internal static TimeSpan TimeUntilBack
    {
        get
        {
            if (Expedition is not { } trip) return default;
            var left = trip.totalSeconds - trip.duration(ServerTimeManager.Instance.Now).TotalSeconds;
            return TimeSpan.FromSeconds(Math.Clamp(left, 0, trip.totalSeconds));
        }
    }

    public static SharkPubStop createOn(Thing parent, UIMenu menu) =>
        doCreateOn<SharkPubStop>(parent, menu, "prefabs/sharkPubStop");

    /// <summary>What the shark is busy with also ends while the player looks at the menu.</summary>
    protected override void Frame() { if (Clock.RealNow - lastLook >= SecondsBetweenLooks) InitStopType(m_stopPubTask); }

    public void InitStopType(bool stopPubTask)
    {
        lastLook = Clock.RealNow;
        m_stopPubTask = stopPubTask;
        if (stopPubTask) Home.CalPubTaskIsComplete();
        m_pubTaskComplete = stopPubTask && Home.SharkInPubIsComplete(Shark);
        var hasReward = stopPubTask ? m_pubTaskComplete : IsBackFromExpedition;
        m_labStop.Text = Localization.Get(hasReward ? "QZM_HOME_RADIO_BTN02" : stopPubTask ? "QZM_HOME_BAR_BTN02" : "QZM_HOME_BAR_BTN13");
    }

    public void onClick()
    {
        if (isMenuTouchBlocked() || LeadToReward()) return;
        QZMMenu_SharkHome.ShowPopWnd<Popup_Additive_SharkPubWnds>(Localization.Get(TextKey.accountbandtip))
            .InitWnds(m_stopPubTask ? Kind.StopTask : Kind.StopDiscovery, this,
                m_stopPubTask ? Home.FindInProgressSharkIndexBySharkType(Shark) : 0);
    }

    public void ConfirmStopTask(int itemIndex)
    {
        var slots = Home.GetSharkPubReward(true);
        if (itemIndex < 0 || itemIndex >= slots.Count || LeadToReward()) return;
        Home.PubStopTask(slots[itemIndex]);
        slots[itemIndex].mInProgress = false;
        SaveAndRedraw();
    }

    public void ConfirmStopDiscovery()
    {
        if (!ServerTimeManager.Instance.isReady) TellNoNetwork();
        else if (!LeadToReward() && Expedition is { } expedition)
        {
            expedition.stopDiscover();
            SaveAndRedraw();
        }
    }

    /// <summary>
    /// What has ended while the menu or its question stood open is never stopped: its own screen opens. Tells whether that is so.
    /// </summary>
    private bool LeadToReward()
    {
        InitStopType(m_stopPubTask);
        if (m_pubTaskComplete) SharkPubEnter.TryOpenPub();
        else if (m_stopPubTask || !IsBackFromExpedition) return false;
        else if (ServerTimeManager.Instance.isReady) MenuManager.Instance.openMissionDiscovery();
        else TellNoNetwork();
        return true;
    }

    private static void TellNoNetwork() => QZMPopupMessage.show(TextKey.cannotAccessNet, TextKey.checkNet,
        QZMPopupMessage.ContentIconType.Insular, QZMPopupMessage.TitleIconType.Warning);

    private static void SaveAndRedraw()
    {
        BFOAPI.savePlayerData();
        MenuManager.Instance.backMain(SharkType.none, false);
    }
}
