/// <summary>The rewards of the days. Not available yet.</summary>
public partial class Popup_DailyReward : UIPopup
{
    public void Setup() { }
}
