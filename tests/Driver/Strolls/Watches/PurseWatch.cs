/*
 * Compares coins and gems with those of the look before, and takes a loss as honest only if
 * something else changed between the same two looks. What was bought is not named: possessions are
 * folded into one number, and the flags and tasks into a short list. Look stores all three anew
 * each time, so a change can explain a loss only in the very look that sees both.
 */
using System.Linq;
using QZM;

namespace SharkTide.Driver;

/// <summary>Looks at the purse after every frame. Whatever leaves it must have brought something in that very frame.</summary>
public sealed class PurseWatch : Watch
{
    private (int Coins, int Gems)? purse;
    private long goods;
    private object?[] errands = [];

    public static (int Coins, int Gems) Purse => (Deza._Instance._SharkStats.Currency, Deza._Instance._SharkStats.PremiumCurrency);

    public override void Look()
    {
        // On the first look there is no purse yet, so it is compared with itself and nothing can
        // seem lost.
        var (before, now, goodsBefore, errandsBefore) = (purse ?? Purse, Purse, goods, errands);
        (purse, goods, errands) = (now, Goods(), Errands());
        if (now.Coins < 0 || now.Gems < 0) Complain("The purse is below nothing");
        if (now.Coins >= before.Coins && now.Gems >= before.Gems) return;
        // Gems also buy coins.
        if (goods != goodsBefore || !errands.SequenceEqual(errandsBefore) || now.Coins > before.Coins) Count("purchases");
        else Complain($"The purse became smaller without a purchase\nfrom {before} to {now}");
    }

    private static long Goods()
    {
        var sum = Bag();
        if (IsAtHome) foreach (var head in QZMSharkCameraManager.Instance.HeldHeads()) sum = sum * 31 + head.m_level;
        return sum;
    }

    /// <summary>One number for sharks, upgrades, items and rescues.</summary>
    public static long Bag()
    {
        long sum = GameLogic.mNumSaveMeDoneWithGems;
        // Multiplying by 31 makes the order count: from 0, adding 2 and 3 gives 65, but 3 and 2
        // gives 95.
        void Add(int amount) => sum = sum * 31 + amount;
        foreach (var shark in Deza._Instance._SharkStats.AllStats)
        {
            // Locked is -1, so that unlocking a shark without upgrades still changes the number,
            // from -1 to 0.
            Add(shark.progress.playLocked ? -1 : shark.progress.biteLevel + shark.progress.speedLevel + shark.progress.boostLevel);
        }
        foreach (var item in Deza._Instance._InventoryManager.TheInventory.GetAllItems()) Add(item.IsLent ? 0 : item.quantity);
        return sum;
    }

    /// <summary>A trial, a duel, and the tasks of the pub.</summary>
    private static object?[] Errands() =>
        [DataVaderEdu.isTrial, PVPUIManager.isPVP, IsAtHome ? Json.Write(QZMSharkHomeManager.Instance.Save()) : null];

    private static bool IsAtHome => MenuManager.Instance.CurrentMenuType == MenuManager.EMenuType.MenuSharkHome;
}
