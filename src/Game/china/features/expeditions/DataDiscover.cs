using static QZM.PersistencePopulationTool;

namespace QZM;

/// <summary>How one expedition stands: who is away since when, and what it will pay.</summary>
public sealed class DataDiscover
{
    public delegate int IndexGenerator();

    private const string kStartDate = "a", kDiscoveredCount = "b", kExplorer = "c", kBaseRewardIndex = "d", kSpecialRewardIndex = "e",
        kIsAd = "f", kSpecialConditionIndex = "g";

    private const int NotDrawn = -1;

    private DateTime startDate = DateTime.MinValue;
    private int baseRewardIndex = NotDrawn, specialRewardIndex = NotDrawn;

    public string Explorer { get; private set; } = "";

    /// <summary>Departures since the day began.</summary>
    public int DiscoveredCount { get; private set; }
    public bool IsAd { get; private set; }
    public int SpecialConditionIndex { get; private set; }

    /// <summary>Where the clock has been put back since, or the player has gone west, the trip begins anew: it lasts its whole time at most.</summary>
    public TimeSpan duration(DateTime now)
    {
        if (startDate > now) startDate = now;
        return startDate == DateTime.MinValue ? TimeSpan.Zero : now - startDate;
    }

    public void startDiscover(DateTime now, string explorer, bool viaAd)
    {
        startDate = now;
        Explorer = explorer;
        IsAd = viaAd;
        DiscoveredCount = DiscoveredCount + 1;
    }

    /// <summary>The departure is given back, unless it was one of yesterday's.</summary>
    public void stopDiscover()
    {
        startDate = DateTime.MinValue;
        Explorer = "";
        IsAd = false;
        DiscoveredCount = Math.Max(0, DiscoveredCount - 1);
    }

    public void reset(IndexGenerator specialCondition)
    {
        DiscoveredCount = 0;
        if (Explorer == "") SpecialConditionIndex = specialCondition();
    }

    public void onClaimed(IndexGenerator specialCondition) => (Explorer, SpecialConditionIndex) = ("", specialCondition());

    /// <summary>A reward is drawn once, and stays for good.</summary>
    public int rewardBase(IndexGenerator draw) => baseRewardIndex == NotDrawn ? baseRewardIndex = draw() : baseRewardIndex;
    public int rewardSpecial(IndexGenerator draw) => specialRewardIndex == NotDrawn ? specialRewardIndex = draw() : specialRewardIndex;

    public ValueMap save()
    {
        var data = new ValueMap();
        addValue(data, kStartDate, startDate);
        addValue(data, kDiscoveredCount, DiscoveredCount);
        addValue(data, kExplorer, Explorer);
        addValue(data, kBaseRewardIndex, baseRewardIndex);
        addValue(data, kSpecialRewardIndex, specialRewardIndex);
        addValue(data, kIsAd, IsAd);
        addValue(data, kSpecialConditionIndex, SpecialConditionIndex);
        return data;
    }

    public void load(ValueMap data)
    {
        startDate = getValue(data, kStartDate, DateTime.MinValue);
        DiscoveredCount = getValue(data, kDiscoveredCount, 0);
        Explorer = getValue(data, kExplorer, "");
        baseRewardIndex = getValue(data, kBaseRewardIndex, NotDrawn);
        specialRewardIndex = getValue(data, kSpecialRewardIndex, NotDrawn);
        IsAd = getValue(data, kIsAd, false);
        SpecialConditionIndex = getValue(data, kSpecialConditionIndex, 0);
    }
}
