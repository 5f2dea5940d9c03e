namespace QZM;

/// <summary>Leads to the shark of the day. Not available yet.</summary>
public partial class DailySharkMissionButton : Component
{
    public static DailySharkMissionButton? createOn(Thing parent, UIMenu menu) => null;
}
