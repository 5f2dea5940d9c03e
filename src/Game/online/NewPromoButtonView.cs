/// <summary>The main menu's way to the news. Not available yet.</summary>
public partial class NewPromoButtonView : Component
{
    public bool HasPromo => false;

    public void CheckPromos() { }
}
