using QZM;
using ZELK.LiveEvents;

/// <summary>Keeps or removes what belongs to a season. It decides once, before anything of it can wake.</summary>
[WakesFirst]
public sealed class RemoteConfigSwitch : Component
{
    public const string Prefix = "RemoteConfigSwitch.";

    [Stored] public string m_key = "";
    [Stored] public List<Thing> m_controlledObjects = [];

    /// <summary>For when no configuration names the key.</summary>
    [Stored] public bool m_defaultState;

    public static bool liveEventHasVariable(LiveEvent liveEvent, string targetKey) => liveEvent.HasVariable(Prefix + targetKey);

    public bool ShouldEnable() => RemoteConfigManager.Instance.GetVariableBoolean(Prefix + m_key, m_defaultState);

    /// <summary>Takes this key for its own when the event holds it.</summary>
    public bool replaceKey(LiveEvent liveEvent, string targetKey)
    {
        if (!liveEventHasVariable(liveEvent, targetKey)) return false;
        m_key = targetKey;
        return true;
    }

    protected override void Wake()
    {
        if (LiveEventsManager.Instance.CurrentLiveEvent is { } running) FollowFestival(running);
        AwakeZELK();
        if (m_key == "SharkWeek") Thing.On = false;
    }

    private void AwakeZELK()
    {
        if (ShouldEnable()) return;
        foreach (var controlled in m_controlledObjects) TakeAway(controlled);
    }

    /// <summary>The edition's festivals borrow the scenery of other seasons, without what would not fit them.</summary>
    private void FollowFestival(LiveEvent running)
    {
        bool FollowsTreats() => replaceKey(running, ZELKRemoteConfigKey.switchKeySpawnMooncake)
            || replaceKey(running, ZELKRemoteConfigKey.switchKeySpawnHeartNationalDay);
        switch (m_key)
        {
            case "PotofGold":
                FollowsTreats();
                break;
            case "SaintPatrick" when FollowsTreats():
                TakeChildrenAway("SP_Leprechaun");
                break;
            case "Halloween" when replaceKey(running, ZELKRemoteConfigKey.switchKeySpawnEnemySharkZombie):
                TakeChildrenAway("SP_Football_Evil", "PF_PumpkinManager");
                if (Thing.Name == "PF_PumpkinsMapObject") TakeAway(Thing);
                break;
        }
    }

    private void TakeChildrenAway(params string[] marks)
    {
        foreach (var child in Util.GetImmediateChildren(Thing)) if (Array.Exists(marks, child.Name.Contains)) TakeAway(child);
    }

    /// <summary>Off first: a removal waits for the end of the frame, and spawners would wake meanwhile.</summary>
    private static void TakeAway(Thing thing)
    {
        if (!thing.Alive()) return;
        thing.On = false;
        thing.Remove();
    }
}
