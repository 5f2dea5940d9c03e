/*
 * Runs the weekend pack's window in one of two states: showPackContent offers the pack,
 * showClaimGems the gems already won. While no gems are saved, the offer includes a reel:
 * checkGachaGems starts a draw, Frame slides the reel to the drawn amount, and gachaGemsEnd saves
 * it and rewrites the texts. The drawn amount stays in randomPack and shows up in
 * QZMRandomPack.gems only after saveTheGachaGems, so the draw has to come before the save.
 */
using System.Linq;

namespace QZM;

/// <summary>The pack of the weekend with the reel that draws its bonus gems; or, after the purchase, those gems.</summary>
public sealed class QZMPopupRandomPack : Component
{
    /// <summary>The height of one cell of the reel.</summary>
    public const int wideGachaGemsItem = 240;

    private const int PercentDenominator = 250, wideGachaGemsItemAmount = 2;
    private const float moveSpeed = 1200, SecondsAtRest = 0.2f;
    private const string Unknown = "??";

    [Stored] public Label noProducts = null!, sharkName = null!;
    [Stored] public Thing content = null!, packContent = null!, claimGems = null!, gachaGems = null!;
    [Stored, Optional("in a shorter layout")] public Label? gemsAmount, price, priceOriginal, description, donatePercent;

    /// <summary>The reel. Its first child is the pattern of its cells.</summary>
    [Stored] public Thing gachaGemsRoot = null!;
    [Stored] public QZMShowSharkInfo sharkInfoButton = null!;
    [Stored] public Image sharkSprite = null!;

    private QZMRandomPack randomPack = null!;
    private List<int> allGemsItems = [];
    private int moveDirection = -1, gachaGemsRootY;
    private bool isGachaing;
    private SharkType sharkType;

    public void showPackContent(QZMRandomPack pack)
    {
        randomPack = pack;
        var product = QZMRandomPack.getCurrentPackProduct();
        // Needs the store's info and at least one shark, because Sharks[0] is read below.
        content.On = product is { RemoteProductInfo: not null, Goods.Sharks.Count: > 0 };
        noProducts.Thing.On = !content.On;
        if (!content.On) return;
        (claimGems.On, packContent.On) = (false, true);
        Write(price, product!.FormattedPrice());
        Write(priceOriginal, product!.OriginalPrice);
        sharkInfoButton.sharkType = sharkType = product.Goods.Sharks[0];
        (sharkSprite.Sprite, sharkName.Text) = (Atlas.GetSharkMuseum(sharkType), QZMTool.sharkStats(sharkType).LocalisedName);
        // Comes after the shark's name is set, since the description is built from that label's
        // text.
        updateGachaGemsUI();
    }

    public void showClaimGems(QZMRandomPack pack)
    {
        randomPack = pack;
        noProducts.Thing.On = gachaGems.On = packContent.On = false;
        content.On = claimGems.On = true;
        Write(gemsAmount, StoreWords.Format("QZM_AMOUNT_GEMS", QZMRandomPack.gems()));
    }

    private void updateGachaGemsUI()
    {
        var gems = QZMRandomPack.gems();
        Write(donatePercent, StoreWords.Format(TextKey.percent, percentGems(gems)));
        Write(description, string.Format(Localization.Get(TextKey.randomPackDescription), sharkName.Text, gems == 0 ? Unknown : $"{gems:N0}"));
        gachaGems.On = gems == 0;
        // The filled list marks the reel as built, so a later refresh does not add its cells
        // again.
        if (gems == 0 && allGemsItems.Count == 0) loadGems();
    }

    /// <summary>
    /// Whole-number division drops the fraction: 100 gems give 40, and 96 give 38.
    /// </summary>
    private static string percentGems(int gems) => gems == 0 ? Unknown : $"{gems * 100 / PercentDenominator}";

    // ---- the reel

    /// <summary>One more cell at either end lets it look endless.</summary>
    private void loadGems()
    {
        allGemsItems = [.. randomPack.allGemsItems.OrderDescending()];
        if (gachaGemsRoot.Children is not [var pattern, ..] || allGemsItems.Count == 0) return;
        // The amounts are laid out twice, plus one cell that repeats the first. With three amounts
        // the index runs from 0 to 6, and the pattern itself becomes cell -1 with the last amount.
        for (var index = 0; index <= allGemsItems.Count * wideGachaGemsItemAmount; index++)
        {
            setGemItemContext(Templates.Make(pattern, under: gachaGemsRoot), index, allGemsItems[index % allGemsItems.Count]);
        }
        setGemItemContext(pattern, -1, allGemsItems[^1]);
    }

    private void setGemItemContext(Thing cell, int index, int amount)
    {
        QZMTool.setParentAndReset(cell, gachaGemsRoot);
        // With moveDirection at its initial -1 the cells go upwards: index 2 sits at 480.
        cell.LocalPosition = -Vector3.UnitY * index * wideGachaGemsItem * moveDirection;
        cell.GetBelow<Label>(withInactive: true)!.Text = Amounts.Times(amount);
    }

    public void checkGachaGems(Thing? clicked) { if (clicked.Alive() && !isGachaing && QZMRandomPack.gems() == 0) gachaGemsBegin(clicked); }

    private void gachaGemsBegin(Thing clicked)
    {
        clicked.Get<Button>()!.IsInteractable = false;
        QZMTracking.Instance.findTreasure();
        var place = allGemsItems.IndexOf(randomPack.generateOneRandomGems());
        // Aims at the drawn amount's cell in the second round. With three amounts and place 1 that
        // is cell 4 at height 960, so the root has to reach -960. This needs the old
        // moveDirection, the one the cells were laid out with; only the next line replaces it with
        // the direction of travel.
        gachaGemsRootY = moveDirection * (place + allGemsItems.Count) * wideGachaGemsItem;
        (isGachaing, moveDirection) = (true, gachaGemsRoot.LocalPosition.Y < gachaGemsRootY ? 1 : -1);
    }

    protected override void Frame()
    {
        var at = gachaGemsRoot.LocalPosition;
        var left = (gachaGemsRootY - at.Y) * moveDirection;
        // What is left counts down to 0 whichever way the reel moves. The last step lands exactly
        // on the target, so the frames during the rest stop here and gachaGemsEnd is scheduled
        // only once.
        if (!isGachaing || left <= 0) return;
        var step = Clock.Delta * moveSpeed;
        gachaGemsRoot.LocalPosition = at with { Y = step < left ? at.Y + step * moveDirection : gachaGemsRootY };
        if (step >= left) CallLater(nameof(gachaGemsEnd), SecondsAtRest);
    }

    private void gachaGemsEnd()
    {
        isGachaing = false;
        // Saved before the refresh, which reads the gems back from the save and hides the reel
        // once they are not 0.
        randomPack.saveTheGachaGems();
        updateGachaGemsUI();
        if (price.Alive()) UIJoystickLayer.BeginAt(price.Thing.Parent);
    }

    // ---- buying and claiming

    public void checkBuyPack()
    {
        if (QZMRandomPack.getCurrentPackProduct() is not { } product) return;
        // Whoever buys before the reel has stopped must not pay for a bonus of nothing.
        if (QZMRandomPack.gems() == 0)
        {
            // A reel in motion has already drawn its amount, and that one is kept. gachaGemsEnd
            // then stops the reel and saves at once, so the gems are fixed before payment starts,
            // and a failed payment does not change them.
            if (!isGachaing) randomPack.generateOneRandomGems();
            gachaGemsEnd();
        }
        BuyingProgress.Instance.BuyIAP(product, ZELKAnalytics.EIAPOrigin.QZM, result =>
        {
            if (result != BuyingProgress.Result.Purchased) return;
            QZMRandomPack.randomPackPurchased();
            UIMenu_Main.onSharksBought(product.Goods);
            CloseWindow();
        });
    }

    public void checkClaimGems()
    {
        randomPack.claimGems();
        CloseWindow();
    }

    private void CloseWindow() { if (this.Alive()) BFOAPI.getUIPopup(Thing)?.CloseNow(UIPopup.ECloseAction.AcceptButton); }
}
