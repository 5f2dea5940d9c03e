using System.Globalization;
using static QZM.PersistencePopulationTool;

namespace QZM;

/// <summary>All expeditions, the seats that they share, and their day.</summary>
public sealed class DiscoveryMissonData
{
    public enum SeatType { none, common, ad }

    private const string kLastResetTime = "a", kDataDiscover = "b";

    public int refreshTime, maxDiscovery, maxAdsDiscovery;
    public List<MissionData> missionList = [];

    private DateTime lastResetDateTime = DateTime.MinValue;

    public List<MissionData> missions => missionList;

    /// <summary>The kind of seat that is free; common ones come first.</summary>
    public SeatType hasSeatType => Away(isAd: false) < maxDiscovery ? SeatType.common
        : Away(isAd: true) < maxAdsDiscovery ? SeatType.ad : SeatType.none;

    private int Away(bool isAd) => missions.FindAll(mission => mission.hasExplorer && mission.isAd == isAd).Count;

    public int allowDiscoverNumber(bool noAd) => maxDiscovery + (noAd ? 0 : maxAdsDiscovery);

    public bool isExploring(string condition) => missions.Exists(mission => mission.isExploring(condition));

    /// <summary>A reward waits, or there is a free seat and a shark for it. With onAd only common seats count.</summary>
    public bool isTip(DateTime current, bool onAd) => missions.Exists(mission => mission.hasExplorer && mission.hasCompleted(current))
        || Away(isAd: false) + Away(isAd: true) < allowDiscoverNumber(onAd) && missions.Exists(mission => CanSetOut(mission, current));

    private bool CanSetOut(MissionData mission, DateTime now) => !mission.hasExplorer && !(mission.isMax && notNeedReset(now))
        && !BFOMissionDiscovery.SharkNamed(mission.unlockCondition).progress.playLocked
        && (BFOMissionDiscovery.IsFree(mission.baseCondition) || BFOMissionDiscovery.IsFree(mission.specialCondition));

    public bool notNeedReset(DateTime now) =>
        lastResetDateTime != DateTime.MinValue && now.AddHours(-refreshTime).Date == lastResetDateTime.AddHours(-refreshTime).Date;

    /// <summary>Begins a new day if one is due, and tells whether it did.</summary>
    public bool checkReset(DateTime now)
    {
        if (notNeedReset(now)) return false;
        lastResetDateTime = now;
        foreach (var mission in missions) mission.reset();
        return true;
    }

    public ValueMap save()
    {
        var (data, states) = (new ValueMap(), new ValueMap());
        foreach (var mission in missions) addValue(states, KeyOf(mission), mission.save());
        addValue(data, kLastResetTime, lastResetDateTime);
        addValue(data, kDataDiscover, states);
        return data;
    }

    public void load(ValueMap data)
    {
        lastResetDateTime = getValue(data, kLastResetTime, DateTime.MinValue);
        foreach (var mission in missions) mission.load(getValue(getValue(data, kDataDiscover), KeyOf(mission)));
    }

    private static string KeyOf(MissionData mission) => mission.id.ToString(CultureInfo.InvariantCulture);
}
