/// <summary>What a run has brought.</summary>
public partial class Popup_ResultsScreen : UIPopup
{
    public ZELKAnalytics.EMultiplyEarnedCoinsResult MultiplyCoinsResult { get; private set; }
    public int TotalCoins { get; private set; }

    public void Setup() { }
}
