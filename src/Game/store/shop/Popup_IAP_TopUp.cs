/// <summary>Recommends one pack to a player who lacks coins or gems.</summary>
public partial class Popup_IAP_TopUp : UIPopup
{
    public string RecommendedProduct { get; private set; } = "none";

    public void Setup(bool isGem, int amountNeeded) { }
}
