namespace QZM;

/// <summary>Keeps a button that leads to the screen of a shark's pack, for as long as the player does not have the shark.</summary>
public sealed class QZMIAPShark : Component
{
    [Stored] public Thing buttonGO = null!;
    [Stored] public Label nameLabel = null!;
    [Stored] public string pid = "";
    [Stored] public QZMMenu menu = null!;

    private SharkStats.Stats? shark;

    public PackLocalStoreProduct? pack => ZELK.IAP.InAppPurchase.Instance.GetByProductId(pid) as PackLocalStoreProduct;

    protected override void Wake()
    {
        buttonGO.On = false;
        if (pack is not { Goods.Sharks: [var first, ..] } sold) return;
        (nameLabel.Text, shark) = (sold.PackName, QZMTool.sharkStats(first));
    }

    protected override void Frame() => buttonGO.On = shark is { progress.playLocked: true };

    public void setup(QZMMenu menu) => this.menu = menu;

    public void clicked() { if (!menu.IsMenuTouchBlocked()) MenuManager.Instance.openMenuDino()!.setup(pack!); }
}
