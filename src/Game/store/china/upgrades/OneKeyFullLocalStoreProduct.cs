/*
 * Sells the bite, speed and boost levels of one shark as a single product that lifts each to at
 * least FullLevel. CanRaise decides whether there is anything left to sell: IsSoldOut is its
 * opposite, and both the offer button and the start of a purchase consult it before the store is
 * asked for money. The grant runs through addToInventory into RaiseLevels, while doFinalise plays
 * the sounds and builds the record of the purchase.
 */
using ZELK.IAP;

namespace QZM;

/// <summary>All upgrades of one shark at once.</summary>
public sealed class OneKeyFullLocalStoreProduct : LocalStoreProduct
{
    public const int FullLevel = 5;

    /// <summary>Its name among the rewards of a purchase's record.</summary>
    public const string Reward = "oneKeyFull";

    public SharkType shark = SharkType.none;

    public SharkType Shark => shark;
    public override bool IsSoldOut => !CanRaise(QZMTool.sharkStats(shark));
    public override Sfx SoundToPlayOnPurchase => Sfx.sfx_BuyCoins;

    public override string GetPackTitle() => QZMTool.sharkStats(shark).LocalisedName + Localization.Get("FE_UPGRADE_GET_MAX_LEVEL");

    /// <summary>
    /// One level below FullLevel is enough: 5, 5 and 4 give true, 5, 5 and 5 give false. A shark
    /// without progress, or with playLocked set, also gives false and so counts as sold out.
    /// </summary>
    public static bool CanRaise(SharkStats.Stats stats) => stats.progress is { playLocked: false } levels
        && (levels.biteLevel < FullLevel || levels.speedLevel < FullLevel || levels.boostLevel < FullLevel);

    /// <summary>A level that is higher already stays.</summary>
    public static void RaiseLevels(SharkType shark)
    {
        if (Deza._Instance._SharkStats.GetStats(shark) is not { progress: var levels } stats) return;
        levels.biteLevel = Math.Max(levels.biteLevel, FullLevel);
        levels.boostLevel = Math.Max(levels.boostLevel, FullLevel);
        levels.speedLevel = Math.Max(levels.speedLevel, FullLevel);
        Deza._Instance._SharkStats.checkUnlockBuyNextShark(stats);
    }

    protected override void addToInventory(ZELKAnalytics.CURRENCY_SOURCES source) => RaiseLevels(shark);

    protected override ReconcilableIAP doFinalise(IIAPTransaction transaction)
    {
        foreach (var sound in (Sfx[])[Sfx.sfx_chop_1, Sfx.sfx_BubblySurge, Sfx.sfx_turtle_boost])
        {
            Deza._Instance._SoundPlayer.OrNone()?.PlaySoundEffectAtPos(sound, Vector3.Zero);
        }
        // The coin and gem amounts are 0; the shark and the single Reward entry tell what was
        // bought.
        return new ReconcilableIAP(ReconcilableIAP.EType.PurchaseReconcilableData, transaction.TransactionId, 0, 0, shark, null,
            new() { [Reward] = 1 }, null);
    }
}
