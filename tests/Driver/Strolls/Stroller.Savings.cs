using System.Linq;
using QZM;
using ZELK.IAP;
using ZELK.LiveEvents;

namespace SharkTide.Driver;

/// <summary>What takes days to earn and then waits to be taken comes at once, so that there is something to lose.</summary>
public sealed partial class Stroller
{
    private const int ManyPieces = 20_000, ManyPoints = 3_000_000, HalfAnHour = 1800;

    private bool hasSaved;

    /// <summary>The servers have told what day it is and what is on.</summary>
    private static bool HasNews => ServerTimeManager.Instance.isReady && LiveEventsManager.Instance.GetState() != LiveEventsManager.EState.Init;

    /// <summary>Once in some lives, in the main menu: some of it.</summary>
    private void SaveUp()
    {
        if (hasSaved || life.IsPast || place != MainMenu || !Moment.IsAtHome || SplashLoader.IsSeen || life.Means == Life.Wealth.New) return;
        hasSaved = true;
        if (life.Seed % 3 == 0) return;
        foreach (var earn in Earnings.Where(_ => random.Next(2) == 0)) earn();
        LookAnew();
        if (random.Next(2) == 0) BuySomething();
        Remember("earnings of many days");
        Deza.SaveGame();
    }

    /// <summary>All of it, and none of it taken: his next life finds it waiting.</summary>
    private void Earn()
    {
        isBeyondPlay = true;
        QZMManager.Instance.DailySharkController.fireCheckToResetTask();
        SharkInvadersManager.Instance.CreateNextSeason();
        foreach (var earn in Earnings) earn();
        LiveEventsManager.Instance.PostAllDirtyScores(static _ => { }, true);
        Deza.SaveGame();
    }

    private IEnumerable<Action> Earnings =>
    [
        static () => QZMManager.Instance.DailySharkController.fireGameOver(ManyPoints, ManyPoints, HalfAnHour, ManyPieces, 9, 9, GameMode.PVE),
        () => REZManager.Instance.OnGarbageCollected("", random.Next(ManyPieces)),
        SharkInvadersManager.Instance.DEBUG_CompleteAllChallenges,
        () => SharkInvadersManager.Instance.GetKills().Add(new() { mUserWins = random.Next(60) }),
        static () => { foreach (var slot in QZMSharkHomeManager.Instance.m_sharkReward.Where(static slot => slot.mName != "").Take(1)) slot.mComplete = true; },
        static () =>
        {
            var (journeys, now) = (QZMManager.Instance.missionDiscovery, ServerTimeManager.Instance.Now);
            if (!journeys.isUnlocked || journeys.hasSeatType != DiscoveryMissonData.SeatType.common) return;
            journeys.checkReset(now);
            foreach (var one in journeys.missions.Where(static one => !one.hasExplorer).Take(1)) one.startDiscover(now, one.baseCondition, viaAd: false);
        },
        () =>
        {
            LiveEventsManager.Instance.CurrentLiveEvent?.BeginSession();
            LiveEventsManager.Instance.CurrentLiveEvent?.UpdateScore(random.Next(10, ManyPoints));
        },
        static () => { for (var i = 0; i < 100; i++) LiveEventCollectablesManager.Instance.CollectableCollected(""); },
    ];

    /// <summary>With money: it counts for those rewards that payments bring.</summary>
    private void BuySomething()
    {
        var packs = InAppPurchase.Instance.Products.Where(static product => product is GemsLocalStoreProduct { RemoteProductInfo: not null }).ToList();
        // Whoever sells shows what has come into the purse.
        if (packs.Count > 0)
            BuyingProgress.Instance.BuyIAP(packs[random.Next(packs.Count)], ZELKAnalytics.EIAPOrigin.QZM, static _ => CurrencyManager.Instance!.ShowWallet());
    }
}
