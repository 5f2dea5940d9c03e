/*
 * Walks through ten stops, two for each of five sharks, on top of the scene that MenuShow builds.
 * Frame moves the index, clears the popup layer and has Dress equip the shark before the equip
 * screen or the result screen opens. Match makes up the finished duel that the result screen is
 * given.
 */
using QZM;

namespace SharkTide.Shows;

/// <summary>The screens before and after a duel, for a shark with its whole family: PageDown, PageUp.</summary>
public sealed class DuelShow : Component
{
    private const string Family = "Baby Seal,Baby Bunny,Baby Pirate,Baby Ball";

    private static readonly SharkType[] sharks = [SharkType.reef, SharkType.hammerhead, SharkType.ice, SharkType.megalodon, SharkType.kraken];

    private int at = -1;

    [Scene("DuelShow")]
    public static void Build()
    {
        MenuShow.Build();
        new Thing("Tour").Add<DuelShow>();
    }

    protected override void Frame()
    {
        var way = Input.IsDown(Key.PageDown) ? 1 : Input.IsDown(Key.PageUp) ? -1 : 0;
        if (way == 0) return;
        // Even stops are equip screens and odd ones results: 3 is the result for sharks[1], the
        // hammerhead. The added length keeps the sum from going negative, as % would keep the
        // sign.
        at = (at + way + sharks.Length * 2) % (sharks.Length * 2);
        var shark = sharks[at / 2];
        GUIRoot.Instance.CleanPopupLayer();
        Dress(shark);
        if (at % 2 == 0) MenuManager.Instance.openPVPEquip(shark);
        else MenuManager.Instance.OpenPVPResult(Match(shark));
    }

    private static void Dress(SharkType shark)
    {
        var owned = Deza._Instance._InventoryManager;
        foreach (var id in (string[])["Shark Signal Upgrade1", "Shark Signal Upgrade2", "Shark Signal Upgrade3"]) owned.AddItemToInventory(id, 1, false, shark);
        foreach (var id in (string[])[.. Family.Split(','), "Baby " + shark])
        {
            // Names that the shop doesn't know are skipped, so a shark without a baby of its own
            // still gets the rest.
            if (Deza._Instance._ShopManager.GetItemFromName(id) == null) continue;
            if (!owned.HasBoughtItem(id)) owned.AddItemToInventory(id, 1, false, shark);
            owned.SetEquipped(shark, id, true);
        }
    }

    public static QZMMatchVO Match(SharkType shark)
    {
        var match = new QZMMatchVO { status = MatchStatus.end, userIndex = 1, opponentIndex = 2, winner = 1, withDraw = 1 };
        // Both sides get the same shark and equipment; name and score alone differ.
        foreach (var (side, name, score) in ((QZMPlayerVO, string, int)[])[(match.player, "小鲨", 3200), (match.opponent, "浪里小礁", 2750)])
            (side.UserName, side.sharkType, side.score, side.equipments) = (name, shark, score, $"{Family},Baby {shark}");
        return match;
    }
}
