using System.Linq;

namespace QZM;

/// <summary>Tells a minor when he may play, and what the daily task of that hour pays.</summary>
public sealed class QZMPopupKidTime : Component
{
    [Stored] public Label coins = null!;
    [Stored] public UILocalizePro time = null!;

    /// <summary>Holds both labels.</summary>
    [Stored] public Thing task = null!;

    public static Popup_Message show(string title, string acceptButton, Action<UIPopup.ECloseAction>? onCloseCallback)
    {
        var popup = PopupManager.Instance.OpenShowMessage(Localization.Get(title), "", onCloseCallback);
        popup.SetButtonAccept(acceptButton, null);
        popup.SetLayoutType(Popup_Message.ELayoutType.One_Button);
        popup.ShowClosePopupButton = false;
        popup.AddBody(PrefabPath.popupKidTime);
        popup.ComeUnasked();
        return popup;
    }

    protected override void FirstFrame()
    {
        var timed = QZMManager.Instance.DailySharkController.OrNone()?.Tasks.OfType<TaskTime>().FirstOrDefault();
        // Who has to stop now cannot fetch it.
        task.On = timed.Alive() && KidsPolicyHolidayUtil.isHoliday(KidsPolicyTimeUtil.serverTime);
        if (!timed.Alive() || !task.On) return;
        coins.Text = timed.RewardDescription;
        // Of the task's hours only those in which he may play.
        time.SetKey(TextKey.autonymTaskTip, [TaskTime.Hour(Math.Max(timed.hourStart, KidsPolicyHolidayUtil.PlayHour)),
            TaskTime.Hour(Math.Min(timed.hourEnd, KidsPolicyHolidayUtil.PlayHour + 1))]);
    }
}
