/*
 * Gives the game one method for each kind of happening, which fills in an event and passes it to
 * EventFired of the base class. Most kinds reuse one object held here, so its values last only
 * until the next firing of that kind. Amounts go through Fire, which puts the former count back
 * afterwards, while kills share FireKill, which sets who died and how. A new kind of event needs a
 * field or a new object and a method that fills it.
 */
using ZELK.EventSystem;

namespace ZELK.MissionSystem;

/// <summary>
/// Tells the missions what happens in a run. What happens often has one event that is used again and again, so a listener must
/// not keep it.
/// </summary>
public sealed class MissionEventManager : ListEventListener<MissionEventBase>
{
    /// <summary>
    /// Made at first use by Instance and then kept, so listeners and callers meet at the same
    /// object.
    /// </summary>
    private static MissionEventManager? instance;

    private readonly KillMissionEvent m_killMissionEvent = new();
    private readonly TravelMissionEvent m_travelMissionEvent = new();
    private readonly TimeMissionEvent m_timeMissionEvent = new();
    private readonly CriticHealthTimeMissionEvent m_criticHealthTimeMissionEvent = new();
    private readonly SurviveDepthTimeMissionEvent m_surviveMissionEvent = new();
    private readonly PlayerPoisonedMissionEvent m_playerPoisonedMissionEvent = new();
    private readonly PlayerBittenMissionEvent m_playerBittenMissionEvent = new();
    private readonly PlayerCrossWallMissionEvent m_playerCrossWallMissionEvent = new();
    private readonly PlayerGoldRushMissionEvent m_playerGoldRushMissionEvent = new();
    private readonly ScoreMissionEvent m_scoreMissionEvent = new();
    private readonly CoinsMissionEvent m_coinsMissionEvent = new();
    private readonly GemsMissionEvent m_gemsMissionEvent = new();
    private readonly StunMissionEvent m_stunMissionEvent = new();
    private readonly BreakWallMissionEvent m_breakWallMissionEvent = new();
    private readonly IgniteEdibleMissionEvent m_igniteEdibleMissionEvent = new();
    private readonly FreezeEdibleMissionEvent m_freezeEdibleMissionEvent = new();
    private readonly ShockEdibleMissionEvent m_shockEdibleMissionEvent = new();

    public static MissionEventManager Instance => instance ??= new MissionEventManager();

    /// <summary>
    /// The edible must not be null, as its attributes and cause of death are read here.
    /// </summary>
    public void FireKillEvent(Edible edible) => FireKill(edible, edible.TypeAttributes, edible.CauseOfDeath);

    public void FireKillEvent(Edible edible, int amount)
    {
        // The count is set before firing and put back to 1 afterwards. Without that, the next
        // single kill would count as many as this one: after a group of 5, it would add 5.
        m_killMissionEvent.Count = amount;
        FireKillEvent(edible);
        m_killMissionEvent.Count = 1;
    }

    /// <summary>For what is no creature: a mine, a barrel, a cage.</summary>
    public void FireKillEvent(TypeAttributes? attrib, Edible.DeathCause causeOfDeath) => FireKill(null, attrib, causeOfDeath);

    private void FireKill(Edible? edible, TypeAttributes? attrib, Edible.DeathCause cause)
    {
        // All three values are written each time, so nothing remains of the last kill. The edible
        // is null for things that are no creature, and a listener has to expect that.
        m_killMissionEvent.Edible = edible;
        m_killMissionEvent.Attrib = attrib;
        m_killMissionEvent.CauseOfDeath = cause;
        EventFired(m_killMissionEvent);
    }

    public void FireTravelEvent(int distanceDelta)
    {
        // Without a player the event keeps the position of the last firing, though the distance is
        // still reported.
        if (GameLogic.player is { } shark) m_travelMissionEvent.CurrentPosition = shark.position;
        Fire(m_travelMissionEvent, distanceDelta);
    }

    /// <summary>
    /// No count is set here or in the similar methods below, so listeners get the one that the
    /// event already holds.
    /// </summary>
    public void FireTimeEvent() => EventFired(m_timeMissionEvent);
    public void FireCriticHealthTimeEvent() => EventFired(m_criticHealthTimeMissionEvent);
    /// <summary>
    /// This kind gets a new object at each call, so no values are carried over from an earlier one.
    /// </summary>
    public void FireStealhTimeEvent() => EventFired(new StealthTimeMissionEvent());
    public void FireSurviveDepthTimeEvent() => EventFired(m_surviveMissionEvent);
    public void FirePlayerPoisonedEvent() => EventFired(m_playerPoisonedMissionEvent);
    public void FirePlayerBittenEvent() => EventFired(m_playerBittenMissionEvent);
    public void FirePlayerCrossWall() => EventFired(m_playerCrossWallMissionEvent);
    public void FirePlayerGoldRush() => EventFired(m_playerGoldRushMissionEvent);
    public void FireScoreEvent(int numPointsAdded) => Fire(m_scoreMissionEvent, numPointsAdded);
    public void FireCoinsEvent(int coinsEarned) => Fire(m_coinsMissionEvent, coinsEarned);
    public void FireGemsEvent(int gemsEarned) => Fire(m_gemsMissionEvent, gemsEarned);
    public void FireStunEvent(int stunCount) => Fire(m_stunMissionEvent, stunCount);
    public void FireBreakWallEvent() => EventFired(m_breakWallMissionEvent);
    public void FireIgniteEdibleEvent(Edible edible) => Fire(m_igniteEdibleMissionEvent, edible);
    public void FireFreezeEdibleEvent(Edible edible) => Fire(m_freezeEdibleMissionEvent, edible);
    public void FireShockEdibleEvent(Edible edible) => Fire(m_shockEdibleMissionEvent, edible);
    public void FireMetamorfingEvent() => EventFired(new MetamorfingMissionEvent());
    public void FireKillByStoleSkillEvent() => EventFired(new KillStolenSkillMissionEvent());
    public void FireNightsWolfEvent() => EventFired(new NightsWolfMissionEvent());

    /// <summary>A mission's reward fires the same event again while it is under way; the listeners after it need the first count.</summary>
    private void Fire(MissionEventBase it, int count)
    {
        // If 5 coins are fired and a reward fires 20 more in between, the inner call ends by
        // putting 5 back, and the remaining listeners of the outer call still read 5.
        var outer = it.Count;
        it.Count = count;
        EventFired(it);
        it.Count = outer;
    }

    /// <summary>
    /// Used for ignited, frozen and shocked creatures. The edible must not be null, and both values
    /// stay in the event until the next firing; the count is left alone.
    /// </summary>
    private void Fire(EdibleMissionEvent it, Edible edible)
    {
        (it.Edible, it.Attrib) = (edible, edible.TypeAttributes);
        EventFired(it);
    }
}
