using System.Linq;
using QZM;
using ZELK.IAP;

namespace SharkTide.Driver;

/// <summary>What takes days to earn and then waits to be taken comes at once, so that there is something to lose.</summary>
public sealed partial class Stroller
{
    private const int ManyPieces = 20_000, ManyPoints = 3_000_000, HalfAnHour = 1800;

    private bool hasSaved;

    /// <summary>Once in some lives, in the main menu.</summary>
    private void SaveUp()
    {
        if (hasSaved || place != MainMenu || !Moment.IsAtHome || life.Means == Life.Wealth.New) return;
        hasSaved = true;
        if (life.Seed % 3 == 0) return;
        foreach (var earn in Earnings.Where(_ => random.Next(2) == 0)) earn();
        Remember("earnings of many days");
        Deza.SaveGame();
    }

    private IEnumerable<Action> Earnings =>
    [
        static () => QZMManager.Instance.DailySharkController.fireGameOver(ManyPoints, ManyPoints, HalfAnHour, ManyPieces, 9, 9, GameMode.PVE),
        () => REZManager.Instance.OnGarbageCollected("", random.Next(ManyPieces)),
        SharkInvadersManager.Instance.DEBUG_CompleteAllChallenges,
        () => SharkInvadersManager.Instance.GetKills().Add(new() { mUserWins = random.Next(60) }),
        () => { if (QZMSharkHomeManager.Instance is { Enabled: true } home) home.GetSharkRadioReward()[random.Next(QZMSharkHomeManager.Slots)].mComplete = true; },
        static () => ZELK.LiveEvents.LiveEventsManager.Instance.CurrentLiveEvent?.UpdateScore(ManyPoints),
        static () => { for (var i = 0; i < 100; i++) LiveEventCollectablesManager.Instance.CollectableCollected(""); },
        () => BuySomething(random),
    ];

    /// <summary>With money: it counts for those rewards that payments bring.</summary>
    private static void BuySomething(Random random)
    {
        var packs = InAppPurchase.Instance.Products.Where(static product => product is GemsLocalStoreProduct { RemoteProductInfo: not null }).ToList();
        if (packs.Count > 0) BuyingProgress.Instance.BuyIAP(packs[random.Next(packs.Count)], ZELKAnalytics.EIAPOrigin.QZM, static _ => { });
    }
}
