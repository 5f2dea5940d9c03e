/// <summary>Counts down to the start or the end of a weekend of double growth.</summary>
public sealed class Popup_GrowthWeekendInterstitial : UIPopup
{
    [Stored] public Label m_clockLabel = null!;

    protected override void Frame()
    {
        base.Frame();
        m_clockLabel.Text = BonusEventManager.Instance.GetLocalised_CountdownTime_Or_EndTime();
    }
}
