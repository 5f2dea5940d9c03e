using System.Linq;
using QZM;

namespace SharkTide.Driver;

/// <summary>What he has and wears when his lives begin, since nobody could earn it in a few hundred presses.</summary>
public sealed partial class Stroller
{
    private const string Baby = "Baby Narwhal";

    /// <summary>Something happens that no player could bring about: the watchers look away.</summary>
    private bool isBeyondPlay;

    private bool IsRich => life.Means is Life.Wealth.Rich or Life.Wealth.Veteran;

    private static bool IsBeginner => BFOAPI.sharksPlayerOwned == 1 && Sharks.Currency < 10_000;

    private static SharkStats Sharks => Deza._Instance._SharkStats;

    /// <summary>His own that stand in the row, each in one of its forms: the other one wears nothing.</summary>
    private static IEnumerable<SharkStats.Stats> Shown => Sharks.AllStats.Where(static shark => !shark.progress.playLocked && SharkStats.isSelectable(shark)
        && shark.sharkType != SharkType.box && !shark.IsEvolved && (!shark.isEvolution || Sharks.GetStats(shark.baseSharkType) is { IsEvolved: true }));

    private void Enrich()
    {
        (Sharks.Currency, Sharks.PremiumCurrency) = life.Means switch
        {
            Life.Wealth.Middling => (3000, 60),
            Life.Wealth.Heir => (9_000_000, 900_000),
            _ => (2_000_000, 30_000),
        };
        if (life.Means == Life.Wealth.Middling) Grow(SharkType.hammerhead + random.Next(3));
        if (life.Means == Life.Wealth.Rich) BecomeRich();
        if (life.Means == Life.Wealth.Veteran) BecomeVeteran();
        Deza.SaveGame();
    }

    /// <summary>These sharks open the menus.</summary>
    private void Grow(SharkType best)
    {
        foreach (var shark in Sharks.AllStats)
        {
            var isExtra = IsRich && SharkStats.GetBasicSharkFromEvolved(shark.sharkType) == shark.sharkType
                && (shark.sharkType == SharkType.ruroru || random.Next(2) == 0);
            if (shark.sharkType > best && !isExtra) continue;
            shark.progress.buyLocked = shark.progress.playLocked = false;
            if (random.Next(2) == 0) (shark.progress.growth, shark.progress.sizeLevel) = (1, 10);
        }
    }

    /// <summary>He has most sharks and can buy the rest.</summary>
    private void BecomeRich()
    {
        Grow(SharkType.megalodon);
        foreach (var item in Deza._Instance._ShopManager.m_shopItems.Where(static item => item.id == Baby || IsMap(item)))
        {
            Bag.AddItemToInventory(item.id, 1, false, SharkType.none);
        }
        // A contest asks those without a baby for one before they start.
        foreach (var shark in SharkStats.basicTypes.Where(_ => random.Next(2) == 0)) Bag.SetEquipped(shark, Baby, true);
        Sharks.currentShark = SharkType.ruroru;
    }

    /// <summary>He has nearly everything, some sharks in their second form, and few missions left.</summary>
    private void BecomeVeteran()
    {
        foreach (var shark in Sharks.AllStats.Where(static shark => !shark.isEvolution))
        {
            shark.progress.buyLocked = shark.progress.playLocked = false;
            (shark.progress.growth, shark.progress.sizeLevel) = (1, shark.maxNumLevels);
            if (random.Next(2) == 0) Evolve(shark);
        }
        foreach (var item in Deza._Instance._ShopManager.m_shopItems.Where(static item => IsThing(item) && !item.removeFromInventory))
        {
            if (random.Next(10) > 0) Bag.AddItemToInventory(item.id, item.MaxCarryable, false, SharkType.none);
        }
        foreach (var mission in Deza._Instance._MissionAchievementsManager.newMissions.SelectMany(static set => set))
        {
            if (!mission.IsSuperMission && random.Next(10) > 0) mission.Status = MissionStatus.eCompleted;
        }
    }

    private static void Evolve(SharkStats.Stats shark)
    {
        if (Sharks.GetStats(shark.evolvedSharkType) is not { } evolved || shark.IsEvolved) return;
        Bag.TakeOffAll(shark.sharkType);
        shark.progress.buyLocked = shark.progress.playLocked = evolved.progress.buyLocked = evolved.progress.playLocked = false;
        shark.IsEvolved = shark.ShowEvolved = evolved.ShowEvolved = true;
        evolved.progress.sizeLevel = shark.progress.sizeLevel;
    }

    private static bool IsThing(ShopManager.ShopItem item) => IsMap(item) || item.itemtype is not (ItemType.eInvalid or ItemType.OneOffPurchase);

    private static bool IsMap(ShopManager.ShopItem item) => item.id.EndsWith(" Map", StringComparison.Ordinal);

    /// <summary>Each shark goes out in some of what is his and suits it, own babies and skins among it, and another one comes first.</summary>
    private void Dress()
    {
        foreach (var shark in Shown.Select(static shark => shark.sharkType))
        {
            foreach (var item in Bag.TheInventory.GetAllItems())
            {
                if (item.m_shopItem is not { } thing || !Suits(thing, shark)) continue;
                if (Bag.IsEquipped(shark, thing.id) != (random.Next(3) == 0)) Bag.Toggle(shark, thing);
            }
        }
        if (random.Next(2) == 0)
        {
            var first = Rarest(Shown, static shark => "begins with " + shark.sharkType).sharkType;
            Sharks.currentShark = first;
            // The row may stand already.
            if (Moment.Menu.OrNone() is { } menu) menu.OnTryScrollToShark(first);
        }
        Deza.SaveGame();
    }

    private static bool Suits(ShopManager.ShopItem item, SharkType shark) => (item.IsEquipable || item.itemtype == ItemType.BabyShark)
        && !item.dontUseWithSharks.Contains(shark) && !Bag.HasBoughtItem(item.m_updateTo) && (item.m_updateFrom == "" || Bag.HasBoughtItem(item.m_updateFrom))
        && (item.sharkExclusivityID == SharkType.none || item.sharkExclusivityID == shark || item.vaderEdulvedExclusiveID == shark);

    /// <summary>Weeks of tasks are cut short: the rich player has heads to spare, and is one task from the next pub and radio.</summary>
    private static void FurnishHome()
    {
        var (home, heads) = (QZMSharkHomeManager.Instance, QZMSharkCameraManager.Instance);
        home.m_pubUpdatedNum = Math.Max(home.m_pubUpdatedNum, home.m_currentPubUpgradeConfig.m_updateNeedNum - 1);
        home.m_radioUpdatedNum = Math.Max(home.m_radioUpdatedNum, home.m_currentRadioConfig.m_updateNeedNum - 1);
        if (heads.HeldHeads().Count() > 3) return;
        foreach (var head in heads.m_sharkCameraConfig.Keys.Take(4)) heads.GiveRewardHeadByPub(head, 20, 1);
        heads.GiveRewardHeadByPub(QZMSharkCameraManager.MaterialSku + 1, 50, 1);
    }
}
