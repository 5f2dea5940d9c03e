/*
 * Shows the present levels of a shark beside the level that the full upgrade reaches, with the
 * price. Wake fills the three target bars, which are the same for any shark; Setup adds what
 * depends on the shark and then sends an analytics event.
 */
namespace QZM;

/// <summary>A shark's three levels as they are, and as the full upgrade would make them.</summary>
public sealed class Popup_QZMSharkUpgrade : Component
{
    [Stored] public Label priceLabel = null!;
    [Stored] public QZMEvolveAttribute bite = null!, speed = null!, boost = null!, biteR = null!, speedR = null!, boostR = null!;

    protected override void Wake()
    {
        foreach (var bar in (QZMEvolveAttribute[])[biteR, speedR, boostR]) bar.setProgress(OneKeyFullLocalStoreProduct.FullLevel);
    }

    public void Setup(SharkStats.Stats stats, string price)
    {
        priceLabel.Text = price;
        bite.setProgress(stats.progress.biteLevel);
        speed.setProgress(stats.progress.speedLevel);
        boost.setProgress(stats.progress.boostLevel);
        // Three sharks have event names of their own. Any other takes the name of its product, so
        // that product must be in the catalogue.
        IAPCNManager.Instance.UUMEvent(stats.sharkType switch
        {
            SharkType.reef => "HP_ReefSharkPopup",
            SharkType.mako => "HP_MakoSharkPopup",
            SharkType.hammerhead => "HP_HammerheadSharkPopup",
            var other => ZELK.IAP.InAppPurchase.Instance.getOneKeyFull(other)!.AnalyticsName,
        });
    }
}
