using static FlowManager.EState;

namespace QZM;

/// <summary>Counts a minor's minutes, and ends the game when his hour is over.</summary>
public sealed class QZMKidsTimePolicy : Component
{
    public enum TimePolicyType { OK, CANT_PLAY }

    private const int DAY_MAX_TIME = 90, HOLIDAY_MAX_TIME = 180, TimeToBonus = 60, TimeToBonusHoliday = 150;
    private const float SecondsInMinute = 60, SecondsToRead = 3;

    private QZMKidsValidate profileInfo = null!;
    private bool tiped;

    private static bool IsInWindow => KidsPolicyHolidayUtil.isHoliday(KidsPolicyTimeUtil.serverTime);

    protected override void FirstFrame()
    {
        profileInfo = Get<QZMKidsValidate>()!;
        startCheckTask();
    }

    public void startCheckTask() => StartRoutine(Check());

    public TimePolicyType doCheck() => IsInWindow ? TimePolicyType.OK : TimePolicyType.CANT_PLAY;

    public bool checkOneDayTime() => QZMKidsRecordManager.DayMinutes >= (IsInWindow ? HOLIDAY_MAX_TIME : DAY_MAX_TIME);

    public void checkKidRewardTip()
    {
        if (tiped || Deza._FlowManager.State != InFrontEnd) return;
        if (QZMKidsRecordManager.DayMinutes < (IsInWindow ? TimeToBonusHoliday : TimeToBonus)) return;
        tiped = true;
        QZMPopupKidTime.show(TextKey.antiAddictionBonusTip, TextKey.confirm, null);
    }

    private IEnumerator Check()
    {
        while (!profileInfo.isValidated) yield return null;
        if (profileInfo.isAdult) yield break;
        while (true)
        {
            QZMKidsRecordManager.updateDayTimeRecord(1);
            if (!IsInWindow) break;
            checkKidRewardTip();
            yield return Wait.Seconds(SecondsInMinute);
        }
        QZMTracking.Instance.timeLimited(nameof(TimePolicyType.CANT_PLAY));
        yield return StopPlay();
    }

    /// <summary>A change of scene sweeps all windows away unanswered, so this one comes back until it is.</summary>
    private static IEnumerator StopPlay()
    {
        while (!Window.WantsToClose)
        {
            // Below a sheet of rewards it would not be seen.
            while (Deza._FlowManager.State is not (InFrontEnd or InGame or ResultsScreen) || GUIRoot.Instance.topLayerChild().Alive()) yield return null;
            var popup = QZMPopupKidTime.show(TextKey.TimeLimit, TextKey.quitGame, static _ => Deza.quitGame());
            // Its answer ends the game, and comes while he may be tapping the key that sprints.
            popup.ComeUnasked(SecondsToRead);
            while (popup.Alive()) yield return null;
            yield return null;
        }
    }
}
