using System.Linq;
using QZM;

namespace SharkTide.Driver;

/// <summary>
/// What a shark wears changes only before a shelf, by a purchase or by a change of form; what is bought is worn, and what is worn is seen.
/// </summary>
public sealed class ClothesWatch : Watch
{
    private const int FramesToDress = 30, FramesBetweenLooks = 30, LooksUntilMissed = 10, FramesUntilDelivered = 150;

    private HashSet<(SharkType Shark, string Item)>? worn;
    private HashSet<string> owned = [];
    private SharkType[] evolved = [];
    private SharkType shelfOf = SharkType.none;
    private (SharkType Shark, string[] Worn)? triedOn;
    private int dressedAt = -1, paidAt = -FramesUntilDelivered, shelfOpenFor;

    private static SharkStats Sharks => Deza._Instance._SharkStats;
    private static ShopManager Shop => Deza._Instance._ShopManager;

    private static QZMMI_SH_SharkPub? Pub => (MenuManager.Instance.GetCurrentMenu.OrNone() as QZMMenu_SharkHome)?.m_SH_SharkPub;

    private static SharkType[] Evolved => [.. SharkStats.m_evolvedToBase.Values.Where(static shark => Sharks.GetStats(shark)!.IsEvolved)];

    /// <summary>Before the shelf of the shop, or of the pub, the player dresses the selected shark.</summary>
    private static SharkType Shelf => Moment.IsShopping || Pub is { m_openEquipPanel: true } ? Sharks.currentShark : SharkType.none;

    private static bool IsTryingOn => Pub is { m_openEquipPanel: true }
        || Deza._Instance._InventoryManager.TheInventory.GetAllItems().Any(static item => item.IsLent);

    public override void Look()
    {
        var (wornBefore, ownedBefore, shelfBefore, evolvedBefore) = (worn, owned, shelfOf, evolved);
        (worn, owned, shelfOf, evolved) = (Wardrobe.Worn(), Wardrobe.Owned(), Shelf, Evolved);
        // One that has failed is not followed by what was bought.
        if (PopupManager.Instance.GetCurrentPopup<Popup_IAP_InProgress>().OrNone() is { } payment)
            paidAt = payment.m_waitingSign.On ? Clock.FrameCount : -FramesUntilDelivered;
        if (wornBefore == null) return;
        var bought = owned.Except(ownedBefore).ToHashSet();
        if (!worn.SetEquals(wornBefore))
        {
            if (evolved.SequenceEqual(evolvedBefore)) Explain(wornBefore, bought, shelfBefore); else CheckForms(wornBefore);
        }
        foreach (var item in bought) CheckPurchase(item);
        FollowTrying(wornBefore, bought);
        if (Clock.FrameCount == dressedAt && Moment.IsAtHome)
        {
            CheckModel();
            CheckSave();
        }
        shelfOpenFor = shelfOf == shelfBefore && Moment.IsShopping ? shelfOpenFor + 1 : 0;
        if (shelfOpenFor == FramesToDress) CheckShelf();
        if (Clock.FrameCount % FramesBetweenLooks == 0 && Moment.IsSwimming) CheckSwimmer();
    }

    public override void ComeHome() => dressedAt = Clock.FrameCount + FramesToDress;

    // ---- who changed it

    private void Explain(HashSet<(SharkType Shark, string Item)> before, HashSet<string> bought, SharkType shelfBefore)
    {
        var (on, off) = (worn!.Except(before).ToList(), before.Except(worn!).ToList());
        bool IsByHand(SharkType shark) => shark == shelfOf || shark == shelfBefore;
        bool IsNew(string item) => bought.Contains(item) || IsGift(item);
        bool MakesRoom((SharkType Shark, string Item) old) =>
            on.Exists(one => one.Shark == old.Shark && IsNew(one.Item) && Place(one.Item) == Place(old.Item));
        var odd = on.Where(one => !IsByHand(one.Shark) && !IsNew(one.Item)).Select(static one => $"{one.Shark} puts on {one.Item}")
            .Concat(off.Where(one => !IsByHand(one.Shark) && !MakesRoom(one)).Select(static one => $"{one.Shark} takes off {one.Item}")).ToList();
        if (odd.Count > 0) Complain($"Clothes changed and nobody changed them\n{string.Join(", ", odd)}");
        else Count("changes of clothes");
    }

    /// <summary>The reward for a real name goes to the shelf, and onto the shark when the player asks to see it.</summary>
    private static bool IsGift(string item) => QZMKidsValidate.Instance.m_antiAddictionRewardList.Any(reward => reward.itemKey == item);

    private static Accessory.AttachType Place(string item) => ShopManager.GetAccessoryAttachType(Shop.GetItemFromName(item)!);

    private void CheckForms(HashSet<(SharkType Shark, string Item)> before)
    {
        Count("changes of form");
        foreach (var (evolved, basic) in SharkStats.m_evolvedToBase)
        {
            if (before.Of(basic).SequenceEqual(worn!.Of(basic)) && before.Of(evolved).SequenceEqual(worn!.Of(evolved))) continue;
            // The form that nobody saw may still have worn a skin that the other one has taken off.
            var (from, to) = Sharks.GetStats(basic)!.IsEvolved ? (basic, evolved) : (evolved, basic);
            if (!worn!.Of(from).Any() && !before.Of(from).SequenceEqual(worn!.Of(to)))
            {
                Complain($"A change of form loses clothes\n{from} wore {Words(before.Of(from))}, {to} wears {Words(worn!.Of(to))}");
            }
        }
    }

    // ---- what was bought

    private void CheckPurchase(string item)
    {
        if (!IsWearable(item)) return;
        Count("clothes bought");
        if (shelfOf != SharkType.none)
        {
            if (!worn!.Contains((shelfOf, item))) Complain($"What was bought for a shark is not worn by it\n{shelfOf}, {item}");
            return;
        }
        // A gift may leave it to the player who wears it, and out of sight nobody loses a hat for a new one.
        var isPaid = Clock.FrameCount - paidAt < FramesUntilDelivered;
        if (isPaid && !IsGift(item) && FitsWhoIsShown(item) && !worn!.Any(one => one.Item == item)) Complain($"What was bought is worn by nobody\n{item}");
    }

    private static bool FitsWhoIsShown(string item)
    {
        var (shown, owner) = (Deza._Instance._InventoryManager.GetCurrentMenuShark(), Shop.GetItemFromName(item)!.sharkExclusivityID);
        return Sharks.GetStats(shown) is { progress.playLocked: false } && !SharkStats.IsNoveltyShark(shown) && (owner == SharkType.none || owner == shown);
    }

    /// <summary>A skin may be tried before it is bought, and for a task a shark is dressed anew. After that it wears its own clothes again.</summary>
    private void FollowTrying(HashSet<(SharkType Shark, string Item)> before, HashSet<string> bought)
    {
        var isTrying = IsTryingOn;
        if (isTrying && triedOn == null) triedOn = (Sharks.currentShark, [.. before.Of(Sharks.currentShark)]);
        if (isTrying || triedOn is not var (shark, clothes)) return;
        triedOn = null;
        if (bought.Count > 0) return;
        Count("clothes tried on");
        if (worn!.Of(shark).SequenceEqual(clothes)) return;
        Complain($"To try clothes on has changed them\n{shark} wore {Words(clothes)}, wears {Words(worn!.Of(shark))}");
    }

    /// <summary>What is not listed can neither be taken off nor put on again.</summary>
    private void CheckShelf()
    {
        Count("shelves looked at");
        var listed = Moment.Menu.OrNone()?.m_sharkEquip.OrNone()?.Items.Select(static item => item.id) ?? [];
        if (worn!.Of(shelfOf).Except(listed).ToList() is { Count: > 0 } lost) Complain($"What is worn cannot be taken off\n{shelfOf}, {Words(lost)}");
    }

    /// <summary>Else it would have changed when the game is started again.</summary>
    private void CheckSave()
    {
        if (Wardrobe.Saved() is not { } saved) return;
        var others = saved.Worn.Except(worn!).Concat(worn!.Except(saved.Worn)).Select(static one => $"{one.Item} of {one.Shark}").ToList();
        if (others.Count > 0) Complain($"Clothes are not saved\n{Words(others)}");
        var painted = saved.Colours.Where(static skin => skin.Value != Wardrobe.ColoursOf(skin.Key)).Select(static skin => skin.Key).ToList();
        if (painted.Count > 0) Complain($"The colours of a skin are not saved\n{Words(painted)}");
    }

    // ---- what is seen

    private void CheckModel()
    {
        var shark = SharksCarouselManager.Instance!.ActiveShark;
        if (Sharks.GetStats(shark) is not { progress.playLocked: false }) return;
        if (SharksCarouselManager.Instance.GetMenuShark(shark) is not { } model) return;
        Count("models looked at");
        var (clothes, seen) = (worn!.Of(shark).ToList(), Wardrobe.Seen(model.Thing));
        if (clothes.Except(seen).ToList() is { Count: > 0 } hidden) Complain($"What is worn is not seen in the menu\n{shark}, {Words(hidden)}");
        if (Clothes(seen).Except(clothes).ToList() is { Count: > 0 } strange) Complain($"The menu shows clothes that are not worn\n{shark}, {Words(strange)}");
    }

    private void CheckSwimmer()
    {
        // On a clean-up dive it wears nothing but the vacuum cleaner.
        if (REZManager.Instance.mIsREZRun) return;
        var (shark, swimmer) = (Sharks.currentShark, GameLogic.player!);
        var babies = (GameLogic.babySharks ?? []).Where(static baby => baby.Alive()).Select(static baby => baby.Thing);
        var (clothes, seen) = (worn!.Of(shark).ToList(), Wardrobe.Seen([swimmer.Thing, .. babies]));
        var (hidden, strange) = (clothes.Except(seen).ToList(), Clothes(seen).Except(clothes).ToList());
        Expect("What is worn is not seen in the run", hidden.Count == 0, LooksUntilMissed, () => $"{shark}, {Words(hidden)}");
        Expect("The run shows clothes that are not worn", strange.Count == 0, LooksUntilMissed, () => $"{shark}, {Words(strange)}");
    }

    /// <summary>What is carried by the piece can be seen as well.</summary>
    private static IEnumerable<string> Clothes(IEnumerable<string> items) =>
        items.Where(IsWearable);

    private static bool IsWearable(string item) => Shop.GetItemFromName(item) is { IsEquipable: true } or { itemtype: ItemType.BabyShark };

    private static string Words(IEnumerable<string> items) => string.Join(" + ", items) is { Length: > 0 } words ? words : "nothing";
}
