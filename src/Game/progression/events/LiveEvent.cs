namespace ZELK.LiveEvents;

/// <summary>A contest or a package of settings that runs for some days, and how the player stands in it.</summary>
public sealed partial class LiveEvent
{
    public const int EventExpiryDays = 31, CleanLeaderboardMinutes = 5;

    /// <summary>As a required accessory: any baby will do.</summary>
    public const string AnyBaby = "baby";

    private const string Tag = LiveEventsManager.DEBUG_TAG;

    /// <summary>What is counted, and whether the best run or the sum of all is kept.</summary>
    public enum Type
    {
        SCORE_MAX, COINS_MAX, COINS_SUM, TIME_MAX, TIME_SUM, ENEMY_MAX, ENEMY_SUM, GENERIC_MAX, GENERIC_SUM, ENEMY_TIME_MIN,
    }

    private List<PrizeTier> m_prizeTiers = [];
    private string m_eventId = "", m_nameKey = "";
    private DateTime m_startDate, m_endDate;
    private string m_minimumBundleVersion = "";
    private PlatformUtils.DeviceType m_minDeviceType = PlatformUtils.DeviceType.low;
    private SharkType m_requiredShark = SharkType.none;
    private string m_requiredAccessory = "";
    private AreaTransitionManager.Area m_requiredArea;
    private Type m_eventType;
    private string m_genericEventKey = "";
    private TypeAttributes.TypeID m_targetEnemyType;
    private TypeAttributes.Species m_targetEnemySpecies = TypeAttributes.Species.noSpecies;
    private int m_scoreToPost = -1;
    private ValueMap m_jsonData = [];
    private bool m_dirtyScore, m_claimedReward, m_viewedPrizes, m_disableClientUpdateButton, m_isDBUpdate, m_hiddenForX;
    private NestedDictionary? m_remoteConfig;
    private DateTime m_dirtyLeaderboardTime = DateTime.MinValue;

    public string EventId => m_eventId;
    public string NameKey => m_nameKey;

    /// <summary>On the server's clock.</summary>
    public DateTime StartDate => m_startDate;
    public DateTime EndDate => m_endDate;

    /// <summary>The narrowest band first.</summary>
    public List<PrizeTier> PrizeTiers => m_prizeTiers;
    public Type EventType => m_eventType;
    public string GenericEventKey => m_genericEventKey;
    public TypeAttributes.TypeID TargetEnemyType => m_targetEnemyType;
    public TypeAttributes.Species TargetEnemySpecies => m_targetEnemySpecies;
    public string MinimumBundleVersion => m_minimumBundleVersion;
    public PlatformUtils.DeviceType MinDeviceType => m_minDeviceType;
    public SharkType RequiredShark => m_requiredShark;
    public string RequiredAccessory => m_requiredAccessory;
    public AreaTransitionManager.Area RequiredArea => m_requiredArea;

    /// <summary>It only carries settings: nobody sees it, nothing is scored.</summary>
    public bool IsDBUpdate => m_isDBUpdate;
    public bool IsHiddenForX => m_hiddenForX;
    public bool ClaimedReward => m_claimedReward;
    public bool ViewedPrizes => m_viewedPrizes;

    /// <summary>In this start it waits behind its button.</summary>
    public bool IsQuiet { get; private set; }
    public bool DisableClientUpdateButton => m_disableClientUpdateButton;
    public int ScoreToPost => m_scoreToPost;
    public bool DirtyScore => m_dirtyScore && m_scoreToPost > 0;
    public NestedDictionary? RemoteConfig => m_remoteConfig;
    public bool FullyParsed { get; private set; }

    /// <summary>The present run has the shark and the accessory that the event asks for.</summary>
    public bool PlayerMeetsRequirements { get; private set; }
    public Leaderboard.Entry[]? CachedLeaderboardEntries { get; private set; }

    public bool IsPointsEvent => m_eventType == Type.SCORE_MAX;
    public bool IsCoinsEvent => m_eventType is Type.COINS_MAX or Type.COINS_SUM;
    public bool IsTimeEvent => m_eventType is Type.TIME_MAX or Type.TIME_SUM or Type.ENEMY_TIME_MIN;
    public bool IsEnemyTypeEvent => m_eventType is Type.ENEMY_MAX or Type.ENEMY_SUM or Type.ENEMY_TIME_MIN;
    public bool IsGenericEvent => m_eventType is Type.GENERIC_MAX or Type.GENERIC_SUM;
    public bool IsCumulativeScoreEvent => IsCumulativeScoreEventZELK || m_eventType == Type.GENERIC_SUM;
    public bool IsCumulativeScoreEventZELK => m_eventType is Type.COINS_SUM or Type.TIME_SUM or Type.ENEMY_SUM;

    // ---- time

    public TimeSpan TimeLeft => LiveEventsManager.Instance.ServerTimeToClientTime(m_endDate) - Clock.LocalNow;
    public bool Ended => TimeLeft < TimeSpan.Zero;

    public bool Active => !Ended && !IsToCome;

    /// <summary>It was saved while the clock ran ahead, or this one is behind. Less than a day may be the zone's.</summary>
    private bool IsToCome => (LiveEventsManager.Instance.ServerTimeToClientTime(m_startDate) - Clock.LocalNow).TotalDays > 1;

    public bool IsOwing => Ended && IsUnpaid;

    /// <summary>The player has taken part, and does not have his prize yet.</summary>
    private bool IsUnpaid => !m_claimedReward && m_scoreToPost > 0;

    /// <summary>
    /// A contest is remembered for a month, and one that may have a prize for the player until he has it. What is to come will be listed anew.
    /// </summary>
    public bool Expired => m_isDBUpdate && Ended || (IsToCome || TimeLeft.TotalDays < -EventExpiryDays) && !IsUnpaid;

    // ---- who may take part

    public bool MeetsMinimumBundleVersionRequirement =>
        ZELKUtilities.CompareBundleVersions(ZELKNativeBinding.GetBundleVersion(), m_minimumBundleVersion) >= 0;

    public bool MeetsMinimumDeviceTypeRequirement => PlatformUtils.Instance.deviceType >= m_minDeviceType;
    public bool MeetsDisplayRequirements => MeetsMinimumBundleVersionRequirement && MeetsMinimumDeviceTypeRequirement && !m_hiddenForX;
    public bool HasSharkRequirement => m_requiredShark != SharkType.none;
    public bool HasAccessoryRequirement => m_requiredAccessory != "";
    public bool HasRequirements => HasSharkRequirement || HasAccessoryRequirement;
    public bool MeetsParticipationRequirements => MeetsDisplayRequirements && (!HasRequirements || PlayerMeetsRequirements);

    public bool IsRequiredAccessoryWornBy(SharkType shark) => Deza._Instance._ShopManager.m_shopItems.Exists(item =>
        (m_requiredAccessory == AnyBaby ? item.itemtype is ItemType.BabyShark or ItemType.SecondaryBabyShark
            : item.id.Equals(m_requiredAccessory, StringComparison.OrdinalIgnoreCase))
        && Deza._Instance._InventoryManager.IsEquipped(shark, item.id));

    public void BeginSession()
    {
        var sharks = Deza._Instance._SharkStats;
        PlayerMeetsRequirements = (!HasSharkRequirement || m_requiredShark == sharks.currentShark)
            && (!HasAccessoryRequirement || !sharks.IsCurrentNoveltyShark() && IsRequiredAccessoryWornBy(sharks.currentShark));
    }

    public void EndSession() => PlayerMeetsRequirements = false;

    // ---- the score

    /// <summary>Takes in the result of one run.</summary>
    public void UpdateScore(int score)
    {
        if (score < 1) return;
        if (IsCumulativeScoreEvent) SetScore((int)Math.Min((long)m_scoreToPost + score, int.MaxValue));
        else if (m_eventType == Type.ENEMY_TIME_MIN ? m_scoreToPost == 0 || score < m_scoreToPost : score > m_scoreToPost) SetScore(score);
        if (m_dirtyScore) ZELKAnalytics.ReportLiveEventScoreUpdated(m_eventId, m_eventType.ToString(), m_scoreToPost);
    }

    private void SetScore(int score)
    {
        m_scoreToPost = score;
        m_dirtyScore = true;
        m_dirtyLeaderboardTime = Clock.LocalNow;
    }

    public void OnScorePosted() => m_dirtyScore = false;
    public void OnClaimedReward() => m_claimedReward = true;
    public void OnViewedPrizes() => m_viewedPrizes = true;

    public void updateScoreToPost()
    {
        if (CachedLeaderboardEntries != null && m_scoreToPost < 0) (m_scoreToPost, m_dirtyScore) = (0, false);
    }

    public void UpdatePersistentData(LiveEvent other)
    {
        m_scoreToPost = other.m_scoreToPost;
        m_dirtyScore = other.DirtyScore;
        m_claimedReward = other.m_claimedReward;
        m_viewedPrizes = other.m_viewedPrizes;
    }

    public bool LeaderboardIsDirty => Clock.LocalNow > m_dirtyLeaderboardTime;

    public void OnLeaderboardRetrieved(Leaderboard.Entry[] entries) =>
        (CachedLeaderboardEntries, m_dirtyLeaderboardTime) = (entries, Clock.LocalNow.AddMinutes(CleanLeaderboardMinutes));

    /// <summary>The payload as it came, with the player's state written into it.</summary>
    public ValueMap Save()
    {
        (m_jsonData[ScoreKey], m_jsonData[DirtyKey]) = (m_scoreToPost, DirtyScore);
        (m_jsonData[ClaimedKey], m_jsonData[ViewedKey]) = (m_claimedReward, m_viewedPrizes);
        return m_jsonData;
    }

    // ---- its settings and prizes

    public bool HasVariable(string name) => m_remoteConfig != null && m_remoteConfig.ContainsKey(name);
    public string GetVariableString(string name, string defaultValue = "") => m_remoteConfig?.GetString(name, defaultValue) ?? defaultValue;
    public bool IsEventPrize(string shopItemId) => m_prizeTiers.Exists(tier => tier.ItemRewardId == shopItemId);

    public float GetPercentageTierForShopItemPrize(string shopItemId)
    {
        if (m_prizeTiers.Find(tier => tier.ItemRewardId == shopItemId) is { } found) return found.Percentile;
        ZELKLogger.LogError(Tag + "GetPercentageTierForShopItemPrize - didn't find prize: " + shopItemId);
        return 0;
    }
}
