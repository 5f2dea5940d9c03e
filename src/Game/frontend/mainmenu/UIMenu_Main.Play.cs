/// <summary>Into the sea.</summary>
public partial class UIMenu_Main
{
    private Action? playAgain;

    /// <summary>The flag says whether this is a dive to clean up.</summary>
    public void OnButton_Play(bool isGreenGameJam) => OnButton_PlayZELK(isGreenGameJam, StartRun);

    /// <summary>What marks this run is noted when the player really leaves: until then a question may stop him, and the next run is another one.</summary>
    public void Play(bool isCleanUp, Action mark)
    {
        // It would swallow the press. Who is on his way into the sea sees the secret when he comes back.
        EndReveal();
        isSecretInView = false;
        OnButton_PlayZELK(isCleanUp, leave => StartRun(() =>
        {
            mark();
            leave();
        }));
    }

    public void OnButton_PlayZELK(bool isGreenGameJam, Action<Action> start)
    {
        if (IsMenuTouchBlocked()) return;
        if (m_currentShark == m_sharkStats.currentShark || !m_currentSharkStats.progress.playLocked)
        {
            start(() => LeaveForRun(isGreenGameJam));
            return;
        }
        if (Row() is not { } row) return;
        playAgain = () => OnButton_PlayZELK(isGreenGameJam, start);
        row.OnScrollFinished += FinishGoToPlayeableShark;
        row.ScrollToShark(m_sharkStats.currentShark);
        m_currentShark = m_sharkStats.currentShark;
    }

    private void FinishGoToPlayeableShark()
    {
        if (Row() is { } row) row.OnScrollFinished -= FinishGoToPlayeableShark;
        playAgain!();
    }

    private void LeaveForRun(bool isCleanUp)
    {
        REZManager.Instance.mIsREZRun = isCleanUp;
        m_sharkStats.currentShark = OwnedOr(m_currentShark);
        Report(ZELKAnalytics.EUIButton.play_icon);
        Deza._Instance.StartRoutine(Deza._FlowManager.LaunchGamePlay_fromLoadingTips());
    }

    /// <summary>To look at a shark is not to own it: in its place goes the last one that did.</summary>
    private SharkType OwnedOr(SharkType wanted)
    {
        bool IsOwned(SharkType shark) => m_sharkStats.GetStats(shark) is { progress.playLocked: false };
        return IsOwned(wanted) ? wanted : IsOwned(m_sharkStats.lastPlayedBasicShark) ? m_sharkStats.lastPlayedBasicShark
            : SharkType.reef;
    }

    /// <summary>First come the law and the event; both may stop the player.</summary>
    private void StartRun(Action start) => QZM.QZMKidsValidate.checkAutonym(() =>
    {
        var swimmer = OwnedOr(m_currentShark);
        if (!ZELK.LiveEvents.LiveEventsManager.Instance.checkBeforeGameStart(swimmer, itemId => Equip(swimmer, itemId), start)) start();
    });

    /// <summary>The shark in the middle may be one that the player only looked at.</summary>
    private void Equip(SharkType shark, string itemId)
    {
        if (shark != m_currentShark) ShowAtOnce(shark);
        m_sharkStats.currentShark = m_currentShark;
        SetSubMenuPanel(ESubPanel.SharkEquip);
        StartRoutine(m_sharkEquip!.doScrollToShopItem(itemId));
    }

    private void ShowAtOnce(SharkType shark)
    {
        shark = FormOf(SharkStats.GetBasicSharkFromEvolved(shark));
        Row()?.SetShark(shark);
        if (m_sharkNavigator.Alive()) m_sharkNavigator.SetInitShark(shark);
        OnSharkChanged();
    }
}
