/// <summary>The badge that tells by how much a shark is cheaper. It goes when the time of the offer is over.</summary>
public sealed class SharkDiscountView : Component
{
    [Stored] public Label? m_percentage;

    public SharkDiscountsManager.SharkDiscount? Discount { get; private set; }

    public bool hasDiscount => Discount != null;

    public void Setup(SharkDiscountsManager.SharkDiscount? discount, bool showsGems)
    {
        var share = discount == null ? 0 : showsGems ? discount.gemsDiscount : discount.coinsDiscount;
        Discount = share > 0 ? discount : null;
        Thing.On = hasDiscount;
        if (m_percentage.Alive()) m_percentage.Text = $"-{share * 100:F0}%";
    }

    protected override void Frame()
    {
        if (Discount is not { } running || running.IsAlive()) return;
        Setup(null, false);
        if (MenuManager.Instance.GetCurrentMenu is UIMenu_Main { m_sharkNavigator: { } strip } && strip.Alive()) strip.HideSharkDiscount();
    }
}
