using Source = ZELKAnalytics.CURRENCY_SOURCES;

namespace QZM;

/// <summary>Sharks go on expeditions by the server's clock, and bring coins and gems home.</summary>
public sealed class BFOMissionDiscovery : Component
{
    private const string CONFIG_PATH = "dragon_revival", File = CONFIG_PATH + ".json", kSeatPaid = "seatPaid";

    public DragonRevivalData dragonRevivalData { get; } = new();

    /// <summary>The least shark whose owner may send any.</summary>
    public SharkType minSharkType { get; private set; }

    /// <summary>A video has been watched for a seat that nobody has taken yet.</summary>
    public bool isSeatPaid;

    public bool isDisable => !dragonRevivalData.enable;
    public DiscoveryMissonData discovery => dragonRevivalData.discoveryMissons;
    public List<MissionData> missions => discovery.missions;
    public DiscoveryMissonData.SeatType hasSeatType => discovery.hasSeatType;
    public bool isUnlocked => Deza._Instance._SharkStats.GetHighestOwnedShark() >= minSharkType;

    /// <summary>There is something to do.</summary>
    public bool isTip => ServerTimeManager.Instance is { isReady: true } server
        && discovery.isTip(server.Now, ChannelFeatureManager.isActive(ChannelFeature.noAd));

    /// <summary>Both forms of a shark travel under one name.</summary>
    public static string ExplorerName(SharkType shark) => SharkStats.GetBasicSharkFromEvolved(shark).ToString();

    public static SharkStats.Stats SharkNamed(string explorer) =>
        QZMTool.sharkStats(SharkStats.ParseSharkType(explorer) is var shark and not SharkType.none ? shark : SharkType.reef);

    /// <summary>The form in which this shark swims at present.</summary>
    public static SharkType FormOf(string explorer) =>
        SharkNamed(explorer) is { IsEvolved: true } shark ? shark.evolvedSharkType : SharkNamed(explorer).sharkType;

    /// <summary>The player owns this shark, and it is neither on an expedition nor in the pub.</summary>
    public static bool IsFree(string explorer) => explorer != "" && !SharkNamed(explorer).progress.playLocked
        && !QZMManager.Instance.missionDiscovery.isExploring(explorer) && !QZMSharkHomeManager.SharkIsInPub(FormOf(explorer));

    protected override void Wake()
    {
        DataFile.Fill(File, dragonRevivalData);
        minSharkType = SharkStats.ParseSharkType(dragonRevivalData.minConditionDragon);
        missions.RemoveAll(IsFaulty);
    }

    private static bool IsFaulty(MissionData mission)
    {
        string[] sharks = [mission.unlockCondition, mission.baseCondition, .. mission.specialRewardConditions];
        var unknown = Array.Find(sharks, static name => SharkStats.ParseSharkType(name) == SharkType.none);
        var fault = mission.baseReward.Length == 0 ? "baseReward is empty" : unknown != null ? $"\"{unknown}\" is no shark" : null;
        if (fault != null) Log.Error($"data/{File}, id {mission.id}: {fault}");
        return fault != null;
    }

    public bool isExploring(string explorer) => discovery.isExploring(explorer);

    public bool checkReset(DateTime now)
    {
        if (!discovery.checkReset(now)) return false;
        BFOAPI.savePlayerData();
        return true;
    }

    /// <summary>Pays for a shark that is back, and for nothing else.</summary>
    public void claim(MissionData mission)
    {
        if (!mission.hasExplorer || !mission.hasCompleted(ServerTimeManager.Instance.Now)) return;
        var paid = grantReward(mission.rewardBase);
        if (mission.rewardSpecial is { } special && mission.matchSpecialCondition) paid += "," + grantReward(special);
        QZMTracking.Instance.exploreClaim(mission, paid);
        mission.onClaimed();
        BFOAPI.savePlayerData();
    }

    private static string grantReward(RewardData reward)
    {
        Payout.Money(reward.type != Payout.Coins, reward.amount, Source.exploring);
        return reward.trackingTier;
    }

    public ValueMap save()
    {
        var data = discovery.save();
        PersistencePopulationTool.addValue(data, kSeatPaid, isSeatPaid);
        return data;
    }

    public void load(ValueMap data)
    {
        discovery.load(data);
        isSeatPaid = PersistencePopulationTool.getValue(data, kSeatPaid, false);
    }

    /// <summary>Nobody sets out without the server's clock: tells the player when it is not there.</summary>
    public static bool CheckServerTime()
    {
        if (ServerTimeManager.Instance.isReady) return true;
        QZMPopupMessage.show(TextKey.cannotAccessNet, TextKey.checkNet, QZMPopupMessage.ContentIconType.Insular,
            QZMPopupMessage.TitleIconType.Warning);
        return false;
    }
}
