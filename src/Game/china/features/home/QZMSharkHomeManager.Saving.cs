/*
 * Turns the state of radio and pub into a section of the save and back, and decides when a new day
 * begins for them. Load keeps the raw map, and ReadPersistence parses it once the manager is
 * enabled, then passes the same data on to the camera manager. The day is judged from a time stamp
 * in the preferences, not in the save, together with resetAt in memory. Save begins a due day
 * first, then renews the stamp and writes the slots.
 */
using System.Globalization;

namespace QZM;

public sealed partial class QZMSharkHomeManager
{
    private const string CountdownPreference = SHARKHOME_TIME + "SharkRadioBtnRefrshCountdown";

    /// <summary>
    /// Without a stamp this gives the epoch, so a first start counts as a new day.
    /// </summary>
    private static DateTime LastSaved => QZMPlayerPrefHelper.getUserDataByKey(SHARKHOME_TIME, DateTime.UnixEpoch);

    /// <summary>The save comes before the configuration, and is kept until then.</summary>
    public void Load(ValueMap data)
    {
        mPersistenceData = data;
        if (Enabled) ReadPersistence();
    }

    public void ReadPersistence()
    {
        // A missing map becomes an empty one, and the reads below then fall back to their
        // defaults, such as level 1 and slots without a name.
        var data = new NestedDictionary(mPersistenceData ?? []);
        var isRefresh = IsNewDay(LastSaved, Now);
        // A countdown equal to now leaves no time to wait, so the radio's refresh is free on a new
        // day.
        m_radioBtnRefreshCountdown = isRefresh ? Now : QZMPlayerPrefHelper.getUserDataByKey(CountdownPreference, Now);
        // The stamp is not renewed here, so LastSaved still lies on the old day. Without resetAt
        // the next ReadPersistenceFromMenuUI would begin the same day a second time.
        if (isRefresh) resetAt = Now;
        m_SharkHomeType = (SharkHomeType)data.GetInt(Key("SharkHomeType"), 0);
        ReadPersistenceByRadio(data, isRefresh);
        ReadPersistenceByPub(data, isRefresh);
        QZMSharkCameraManager.Instance.ReadPersistence(data);
    }

    /// <summary>Begins a new day when one is due. The tabs draw its rewards and tasks when they ask for their slots.</summary>
    public void ReadPersistenceFromMenuUI()
    {
        if (!Enabled || !IsNewDay(resetAt > LastSaved ? resetAt : LastSaved, Now)) return;
        m_radioBtnRefreshCountdown = Now;
        BeginDay();
    }

    /// <summary>The day that was due at this moment begins, unless a save has found it first.</summary>
    public void BeginDayOf(DateTime moment) { if (resetAt < moment) BeginDay(); }

    /// <summary>
    /// Moves resetAt to now, so that a later BeginDayOf for an earlier moment does nothing. The
    /// radio's count of claims returns to zero here, so a second run on one day would hand out the
    /// daily videos again.
    /// </summary>
    private void BeginDay()
    {
        resetAt = Now;
        StampPreferences();
        RefreshRadioInfos();
        ReadPersistenceByPubFromMenuUI();
    }

    public void ReadPersistenceByPubFromMenuUI() => RefreshPubInfos();

    /// <summary>The section of the save; before the configuration has come, the one that was loaded.</summary>
    public ValueMap? Save()
    {
        if (!Enabled) return mPersistenceData is { Count: > 0 } ? mPersistenceData : null;
        // The stamp would hide a day that has begun since the last one.
        ReadPersistenceFromMenuUI();
        StampPreferences();
        ValueMap state = [];
        SaveByRadio(state);
        SaveByPub(state);
        var camera = QZMSharkCameraManager.Instance;
        // The state lies under m_eventId, the prefix that Key puts before each name on reading;
        // the camera's section lies beside it under its own id.
        return new ValueMap { [m_eventId] = state, [camera.m_eventId] = camera.Save() };
    }

    /// <summary>
    /// Shifts both times back by the refresh hour and compares the dates. If that hour were 5,
    /// 04:30 would become 23:30 of the day before and 05:00 would become midnight, so a new day
    /// would lie between them. A clock put back across the boundary counts as a new day too.
    /// </summary>
    private static bool IsNewDay(DateTime last, DateTime now) =>
        now.AddHours(-SHARKHOME_REFRESHHOUR).Date != last.AddHours(-SHARKHOME_REFRESHHOUR).Date;

    /// <summary>
    /// The countdown is written along with the stamp, because ReadPersistence takes it from the
    /// preferences and not from the save.
    /// </summary>
    private void StampPreferences()
    {
        QZMPlayerPrefHelper.setUserDataByKey(SHARKHOME_TIME, Now);
        QZMPlayerPrefHelper.setUserDataByKey(CountdownPreference, m_radioBtnRefreshCountdown);
    }

    private string Key(string name) => $"{m_eventId}.{name}";

    // ---- the radio

    private void ReadPersistenceByRadio(NestedDictionary data, bool isRefresh)
    {
        // RefreshRadioReardConfigs replaces only tiers below this level, and slots count tiers
        // from 0: level 1 replaces tier 0 alone, level 3 tiers 0 to 2.
        m_radioMaxRefreshLevel = Math.Clamp(data.GetInt(Key("SharkRadioMaxRefreshLevel"), 1), 1, RadioTiers);
        m_currentRadioCompleteNum = data.GetInt(Key("SharkRadioCurrentCompleteNum"), 0);
        m_radioUpdatedNum = data.GetInt(Key("SharkRadioAlreayUpdateNum"), 0);
        // The lower bound matters: GetSharkRadioConfigByLevel caps only the top and takes index
        // level - 1, so a saved 0 would ask for index -1.
        m_sharkRadioLevel = Math.Clamp(data.GetInt(Key("SharkRadioLevel"), 1), 1, SharkRadioMaxLevel);
        m_currentRadioConfig = GetSharkRadioConfigByLevel(m_sharkRadioLevel);
        m_sharkReward = [ReadRadioSlot(data, 0), ReadRadioSlot(data, 1), ReadRadioSlot(data, 2)];
        // Has to follow the reads above, which would otherwise put back the old count and slots.
        if (isRefresh) RefreshRadioInfos();
    }

    /// <summary>A reward that the configuration does not know any more leaves its slot empty, to be drawn anew.</summary>
    private SharkRadioReward ReadRadioSlot(NestedDictionary data, int i)
    {
        var slot = new SharkRadioReward
        {
            mName = data.GetString(Key("mRadioName" + i), ""),
            mComplete = data.GetBool(Key("mRadioComplete" + i), false),
            mLock = data.GetBool(Key("mRadioLock" + i), false),
            mSelfLevel = data.GetInt(Key("mRadioSelfLevel" + i), 0),
            IsFromBefore = data.GetBool(Key("mRadioFromBefore" + i), false),
        };
        // A tier outside 0 to RadioTiers - 1 is rejected too, and the slot then loses its lock and
        // completion along with its name.
        return GetRadioRedwardConfig(slot.mName) != null && slot.mSelfLevel is >= 0 and < RadioTiers ? slot : new();
    }

    /// <summary>
    /// Each key has to match the one used for reading, since a reader that finds none takes its
    /// default. SharkHomeType is the one that ReadPersistence reads itself.
    /// </summary>
    private void SaveByRadio(ValueMap state)
    {
        state["SharkRadioAlreayUpdateNum"] = m_radioUpdatedNum;
        state["SharkRadioLevel"] = m_sharkRadioLevel;
        state["SharkRadioCurrentCompleteNum"] = m_currentRadioCompleteNum;
        state["SharkRadioMaxRefreshLevel"] = m_radioMaxRefreshLevel;
        state["SharkHomeType"] = (int)m_SharkHomeType;
        for (var i = 0; i < m_sharkReward.Count; i++)
        {
            var slot = m_sharkReward[i];
            state["mRadioName" + i] = slot.mName;
            state["mRadioComplete" + i] = slot.mComplete;
            state["mRadioLock" + i] = slot.mLock;
            state["mRadioSelfLevel" + i] = slot.mSelfLevel;
            state["mRadioFromBefore" + i] = slot.IsFromBefore;
        }
    }

    // ---- the pub

    public void ReadPersistenceByPub(NestedDictionary data, bool isRefresh)
    {
        m_sharkPubLevel = Math.Clamp(data.GetInt(Key("SharkPubLevel"), 1), 1, SharkPubMaxLevel);
        m_currentPubUpgradeConfig = GetSharkPubConfigByLevel(m_sharkPubLevel);
        m_pubUpdatedNum = data.GetInt(Key("SharkPubUPDATENUM"), 0);
        m_currentPubCompleteNum = data.GetInt(Key("SharkPubCURRENTCOMPLETENUM"), 0);
        m_pubMaxRefreshLevel = Math.Clamp(data.GetInt(Key("SharkPubMAXREFRESHLEVEL"), 1), 1, PubTiers);
        isPubTaskPaid = data.GetBool(Key("SharkPubTaskPaid"), false);
        m_pubReward = [ReadPubSlot(data, 0), ReadPubSlot(data, 1), ReadPubSlot(data, 2)];
        if (isRefresh) RefreshPubInfos();
        // The camera has not been given its data yet, so a Save from here would write its section
        // from the state before loading.
        GetSharkPubReward(willSave: false);
        CompleteTasks();
    }

    private SharkPubTaskReward ReadPubSlot(NestedDictionary data, int i)
    {
        // A start that is missing or can't be parsed becomes now, so a running task of 3600
        // seconds waits its full hour again.
        var started = data.GetString(Key("mPubStartTime" + i), "");
        var slot = new SharkPubTaskReward
        {
            mName = data.GetString(Key("mPubName" + i), ""),
            mUseSeconds = data.GetInt(Key("mPubUseSeconds" + i), 0),
            mMulNum = data.GetInt(Key("mPubMulNum" + i), 0),
            mUseShark = data.GetString(Key("mPubUseShark" + i), ""),
            mPets = data.GetString(Key("mPubPets" + i), ""),
            mEquipments = data.GetString(Key("mPubEquipments" + i), ""),
            mStartTime = DateTime.TryParse(started, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var time)
                ? time : Now,
            mInProgress = data.GetBool(Key("mPubInProgress" + i), false),
            mComplete = data.GetBool(Key("mPubComplete" + i), false),
            mLock = data.GetBool(Key("mPubLock" + i), false),
            mSelfLevel = data.GetInt(Key("mPubSelfLevel" + i), 0),
        };
        // An unknown task or a tier out of range gives a free slot. Its start is now, as in the
        // fallback above, and not the year 1 of an unset DateTime.
        return GetPubRedwardConfig(slot.mName) != null && slot.mSelfLevel is >= 0 and < PubTiers ? slot
            : new() { mStartTime = Now };
    }

    public void SaveByPub(ValueMap state)
    {
        state["SharkPubUPDATENUM"] = m_pubUpdatedNum;
        state["SharkPubCURRENTCOMPLETENUM"] = m_currentPubCompleteNum;
        state["SharkPubMAXREFRESHLEVEL"] = m_pubMaxRefreshLevel;
        state["SharkPubLevel"] = m_sharkPubLevel;
        state["SharkPubTaskPaid"] = isPubTaskPaid;
        for (var i = 0; i < m_pubReward.Count; i++) SavePubSlot(state, m_pubReward[i], i);
    }

    private static void SavePubSlot(ValueMap state, SharkPubTaskReward slot, int i)
    {
        state["mPubName" + i] = slot.mName;
        state["mPubUseSeconds" + i] = slot.mUseSeconds;
        state["mPubMulNum" + i] = slot.mMulNum;
        state["mPubUseShark" + i] = slot.mUseShark;
        state["mPubPets" + i] = slot.mPets;
        state["mPubEquipments" + i] = slot.mEquipments;
        // Without a zone, so that it is read back as the same hour.
        state["mPubStartTime" + i] = DateTime.SpecifyKind(slot.mStartTime, DateTimeKind.Unspecified).ToString("O",
            CultureInfo.InvariantCulture);
        state["mPubInProgress" + i] = slot.mInProgress;
        state["mPubComplete" + i] = slot.mComplete;
        state["mPubLock" + i] = slot.mLock;
        state["mPubSelfLevel" + i] = slot.mSelfLevel;
    }
}
