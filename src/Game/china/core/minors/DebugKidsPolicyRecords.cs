/*
 * Refreshes labels each frame with the server time, the minutes played today, the month's spending
 * and the age. The time is white while minors may play and red otherwise.
 */
using static System.Globalization.CultureInfo;

namespace QZM;

/// <summary>Shows a developer what the rules for minors go by.</summary>
public sealed class DebugKidsPolicyRecords : Component
{
    private static readonly Colour outside = Colour.Hex("FF0000");

    [Stored] public Label m_ServerTime = null!, m_MonthIAPRecord = null!, m_DayPlayTime = null!, m_Age = null!;

    private QZMKidsValidate? profile;

    protected override void FirstFrame() => profile = World.Find<QZMKidsValidate>();

    protected override void Frame()
    {
        // Read once, so that text and colour judge the same moment.
        var now = KidsPolicyTimeUtil.serverTime;
        m_ServerTime.Text = now.ToString("yyyy-MM-dd HH:mm:ss", InvariantCulture);
        m_ServerTime.Colour = KidsPolicyHolidayUtil.isHoliday(now) ? Colour.White : outside;
        m_DayPlayTime.Text = QZMKidsRecordManager.DayMinutes.ToString(InvariantCulture);
        m_MonthIAPRecord.Text = QZMKidsRecordManager.MonthSpending.ToString(InvariantCulture);
        // Without a living profile the label keeps its last text.
        if (profile.Alive()) m_Age.Text = profile.age.ToString(InvariantCulture);
    }
}
