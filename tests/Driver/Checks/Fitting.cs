/*
 * Goes through the sharks one by one and tries on them what the shop has, in a run and in the
 * menu, gathering faults as it goes. Lines yields commands that the session plays, and its own
 * code between two yields acts directly on the game. For each shark, DressSwimmer notes during a
 * run which items can be seen; DressModel then buys or puts on each listed item in the menu and
 * compares. Note groups the faults, and Run returns them after those of the session.
 */
using System.Linq;
using SharkTide.Desktop;

namespace SharkTide.Driver;

/// <summary>
/// A table, where strollers would need years: the shop lists all that is made for a shark, puts on it whatever is bought, and that is seen in
/// the menu and in a run.
/// </summary>
public sealed class Fitting
{
    private const int FramesToDress = 2, Plenty = 1_000_000;

    /// <summary>By what is wrong: the items, and the sharks that it concerns.</summary>
    private readonly SortedDictionary<string, SortedDictionary<string, List<SharkType>>> faults = new(StringComparer.Ordinal);
    /// <summary>
    /// Runs on over all sharks, so the figure told after each one is a running total.
    /// </summary>
    private int tried;

    private static SharkStats Sharks => Deza._Instance._SharkStats;
    private static InventoryManager Bag => Deza._Instance._InventoryManager;
    private static ShopManager Shop => Deza._Instance._ShopManager;

    public static IReadOnlyList<string> Run(Action<string> say, string[] sharks)
    {
        var fitting = new Fitting();
        var session = new Session { Scene = Assembling.FirstScene, Say = say };
        // Lines is lazy: each stretch of its code runs only when the session asks for the next
        // command. The faults and the count are therefore complete only after Play.
        session.Play(fitting.Lines([.. sharks.Select(SharkStats.ParseSharkType)], say));
        say($"{fitting.tried} fittings");
        return [.. session.Faults, .. fitting.faults.Select(static fault => fault.Key
            + string.Concat(fault.Value.Select(static item => $"\n    {item.Key}: {string.Join(", ", item.Value)}")))];
    }

    private IEnumerable<string> Lines(SharkType[] wanted, Action<string> say)
    {
        foreach (var line in (string[])["run reef", "die"]) yield return line;
        foreach (var line in GoHome()) yield return line;
        // Everything is owned from the start, so that a missing item in the list is not for want
        // of owning it.
        foreach (var item in Shop.m_shopItems.Where(static item => !item.removeFromInventory && !item.IsMarker))
        {
            Bag.AddItemToInventory(item.id, 1, false, SharkType.none);
        }
        foreach (var stats in Sharks.AllStats)
        {
            // The menu puts on by itself whatever form is owned.
            stats.progress.buyLocked = stats.progress.playLocked = stats.isEvolution;
            (stats.progress.growth, stats.progress.sizeLevel) = (1, 10);
        }
        // No names given means all sharks; novelty sharks are passed over in either case.
        foreach (var shark in wanted.Length > 0 ? wanted : [.. Sharks.AllStats.Select(static stats => stats.sharkType)])
        {
            if (SharkStats.IsNoveltyShark(shark)) continue;
            TakeForm(shark);
            yield return "run " + shark;
            // Must come before the next yield: it needs the living swimmer of the run that has
            // just begun, and "die" ends that run.
            var seen = DressSwimmer(shark);
            yield return "die";
            foreach (var line in GoHome()) yield return line;
            foreach (var line in DressModel(shark, seen)) yield return line;
            say($"{shark}: {tried}");
        }
    }

    /// <summary>
    /// Sets the pair that the shark belongs to, if any. For an evolved shark its form is unlocked
    /// and the basic one marked as evolved; for a basic shark the form is locked and the marks are
    /// cleared, so the menu shows the one wanted.
    /// </summary>
    private static void TakeForm(SharkType shark)
    {
        foreach (var (evolved, basic) in SharkStats.m_evolvedToBase)
        {
            if (shark != evolved && shark != basic) continue;
            var (form, first) = (Sharks.GetStats(evolved)!, Sharks.GetStats(basic)!);
            form.progress.buyLocked = form.progress.playLocked = shark != evolved;
            first.IsEvolved = first.ShowEvolved = form.ShowEvolved = shark == evolved;
        }
    }

    /// <summary>
    /// Home must be seen four times in a row, 15 frames apart, since a window may still open after
    /// the menu appears; any other sight starts the count again. It gives up silently after 300
    /// rounds.
    /// </summary>
    private static IEnumerable<string> GoHome()
    {
        for (var (i, rested) = (0, 0); i < 300 && rested < 4; i++)
        {
            if (GameCommands.HasWindow) yield return "close";
            yield return "step 15";
            rested = Moment.IsAtHome ? rested + 1 : 0;
        }
    }

    /// <summary>
    /// Returns the ids of the items that show on the swimmer, or an empty set if there is no player
    /// or it has no attach points. Items without an owner and those made for this shark are tried.
    /// </summary>
    private static HashSet<string> DressSwimmer(SharkType shark)
    {
        HashSet<string> seen = [];
        if (GameLogic.player?.Get<AttachPointController>() is not { } places) return seen;
        foreach (var item in Shop.m_shopItems.Where(item => item.IsEquipable && item.itemtype != ItemType.SecondaryBabyShark
            && (item.sharkExclusivityID == SharkType.none || item.sharkExclusivityID == shark || item.vaderEdulvedExclusiveID == shark)))
        {
            if (places.SpawnAttachment(shark, ShopManager.GetAccessoryPrefab(item)) is not { } body) continue;
            if (Wardrobe.Seen(places.Thing).Contains(item.id)) seen.Add(item.id);
            // Removed at once, so that one item neither hides the next nor is taken for it.
            body.Thing.RemoveNow();
        }
        return seen;
    }

    private IEnumerable<string> DressModel(SharkType shark, HashSet<string> seenInRun)
    {
        // The menu may have looked at another one meanwhile.
        Moment.Menu.OrNone()?.OnTryScrollToShark(shark);
        yield return "step 90";
        var row = SharksCarouselManager.Instance!;
        // Without the right model in the middle, every later check would blame the items, so one
        // fault is noted and the shark is left.
        if (Moment.Menu.OrNone() is not { } menu || row.GetMenuShark(shark).OrNone() is not { } model || row.ActiveShark != shark)
        {
            Note("A shark does not come to the middle of the menu", "", shark);
            yield break;
        }
        menu.SetSubMenuPanel(UIMenu_Main.ESubPanel.SharkEquip);
        yield return "step 10";
        var shop = menu.m_sharkEquip!;
        // A copy, as buying and dressing below may change the shop's own list while the loop runs.
        var listed = shop.Items.ToList();
        foreach (var item in Shop.m_shopItems.Except(listed))
        {
            var isMadeForIt = item.sharkExclusivityID == shark || item.vaderEdulvedExclusiveID == shark;
            if (isMadeForIt && !item.removeFromInventory) Note("What is made for a shark is not listed for it", item.id, shark);
        }
        foreach (var item in listed)
        {
            if (!item.IsEquipable && item.itemtype != ItemType.BabyShark) continue;
            tried++;
            Bag.TakeOffAll(shark);
            // The prizes of events cannot be bought again.
            if (item.IsForSale)
            {
                // The item is owned already, so it is taken away first to make the purchase a real
                // one. Money is refilled each time, so that no price stands in the way. Buying is
                // expected to put the item on as well.
                Bag.TheInventory.RemoveItem(Bag.TheInventory.FindItemByName(item.id)!);
                Sharks.Currency = Sharks.PremiumCurrency = Plenty;
                shop.FinishBuyItem(item);
                if (!Bag.IsEquipped(shark, item.id)) Note("What was bought for a shark is not worn by it", item.id, shark);
            }
            // Toggle would take off what the purchase has just put on, hence the question first.
            if (!Bag.IsEquipped(shark, item.id)) Bag.Toggle(shark, item);
            yield return $"step {FramesToDress}";
            // What could not be put on is not also reported as unseen in the menu.
            if (!Bag.IsEquipped(shark, item.id)) Note("What the shop lists for a shark cannot be put on", item.id, shark);
            else if (!Wardrobe.Seen(model.Thing).Contains(item.id)) Note("What is worn is not seen in the menu", item.id, shark);
            // Companions swim beside the shark, so they are not looked for among what was seen on
            // its body.
            var swimsAlong = item.itemtype is ItemType.BabyShark or ItemType.SecondaryBabyShark;
            if (!swimsAlong && !seenInRun.Contains(item.id)) Note("What is worn is not seen in the run", item.id, shark);
        }
        // Leaves the shark bare and the menu at the navigator, where the next one starts.
        Bag.TakeOffAll(shark);
        menu.SetSubMenuPanel(UIMenu_Main.ESubPanel.SharkNavigator);
        yield return "step 5";
    }

    /// <summary>
    /// Files the shark under fault and item, creating either level when first needed. Sorting by
    /// ordinal keeps the report in the same order from run to run.
    /// </summary>
    private void Note(string fault, string item, SharkType shark)
    {
        if (!faults.TryGetValue(fault, out var items)) faults[fault] = items = new(StringComparer.Ordinal);
        if (!items.TryGetValue(item, out var sharks)) items[item] = sharks = [];
        sharks.Add(shark);
    }
}
