/*
 * Reports the start and the end of a run with the player's equipment, squad, mode and results. The
 * two overrides run under Guard, work out the mode and pass on to the public ZELK methods, which
 * build the map and send it. The start record grows in steps: fixed fields, equipment, squad,
 * mode, and then a callback that may still change the map. The callback used here also clears the
 * choice made on the mode page, so starting a run changes shared state.
 */
using QZM;
using static ZELKAnalytics;
using AreaTimes = System.Collections.Generic.Dictionary<AreaTransitionManager.Area, float>;

/// <summary>The two events at the start and the end of a run.</summary>
public sealed partial class ZELKAnalyticsVYN
{
    /// <summary>
    /// GameStart and GameEnd serve both as the label for Guard and as the ID for SendEvent. NoBaby
    /// marks a slot that is open but empty.
    /// </summary>
    private const string GameStart = "Gameplay.GameStart", GameEnd = "Gameplay.GameEnd", NoBaby = "NoBaby";
    /// <summary>
    /// Counts the secondary babies, which are sent as Baby2 to Baby5; Baby1 comes from
    /// AddEquipment.
    /// </summary>
    private const int SquadSlots = 4;

    /// <summary>What is reported for a battery that cannot be read.</summary>
    private const int BatteryLevel = 0;

    /// <summary>
    /// In a PvP run currentMatchVo must be set, as it is read without a null check; other runs give
    /// pve.
    /// </summary>
    private static string PlayMode => PVPUIManager.isPVP ? QZMPVPManager.Instance.currentMatchVo!.VYNPVPModeString : pve;

    /// <summary>
    /// A REZ run overrides the mode passed in, whatever it was.
    /// </summary>
    private static string UnlessCleanUp(string mode) => REZManager.Instance.mIsREZRun ? "rez_mode" : mode;

    /// <summary>
    /// The mode and match ID are worked out inside the lambda, so that work is under Guard too.
    /// gameLoop is replaced by null, since the record takes the loop from m_GameLoopCount.
    /// </summary>
    public override void ReportGameStarted(string? shark, string? gameLoop, int biteLevel, int speedLevel, int boostLevel,
        int sharkLevel, string? controlScheme) => Guard(GameStart, () =>
        ReportGameStartedZELK(shark, null, biteLevel, speedLevel, boostLevel, sharkLevel, controlScheme, PlayMode,
            PVPUIManager.isPVP ? QZMPVPManager.Instance.currentMatchId : null, MaxProgression, TakeChosenMode));

    /// <summary>
    /// Calls SendEvent directly, so a caller that comes here without the override goes without
    /// Guard. qzmFunc must not be null.
    /// </summary>
    public void ReportGameStartedZELK(string? shark, string? gameLoop, int biteLevel, int speedLevel, int boostLevel, int sharkLevel,
        string? controlScheme, string mode, long? pvpID, int MaxSharkProgression, Action<ValueMap> qzmFunc)
    {
        var map = new ValueMap
        {
            ["AppVersion"] = ZELKNativeBinding.GetBundleVersion(),
            ["ZELKID"] = Deza._PersistenceManager.GetCloudUserId(),
            ["GameLoop"] = m_GameLoopCount,
            ["GameTime"] = GetRealGamePlayTime(),
            ["MaxSharkProgression"] = MaxSharkProgression,
            ["SessionCount"] = m_SessionNum,
            ["SharkProgression"] = GetSharkProgression(),
            ["BiteLevel"] = biteLevel,
            ["BoostLevel"] = boostLevel,
            ["SpeedLevel"] = speedLevel,
            ["SharkLevel"] = sharkLevel,
            ["Shark"] = shark,
            ["Controls"] = controlScheme,
        };
        AddEquipment(map);
        AddSquad(map);
        map["BatteryLevel"] = BatteryLevel;
        map["ControlChoice"] = GameInput.CurrentControlMethod.ToString();
        // The key exists for PvP matches alone; a null pvpID leaves it out.
        if (pvpID is { } match) map["PVPID"] = match;
        map["is_trial"] = DataVaderEdu.isTrial;
        map["EvolutionNumber"] = IsEvolved(shark) ? 1 : -1;
        map["Mode"] = UnlessCleanUp(mode);
        // Must run after Mode is set and before the send, because TakeChosenMode overwrites Mode,
        // even "rez_mode".
        qzmFunc(map);
        SendEvent(GameStart, map);
    }

    private static void AddEquipment(ValueMap map)
    {
        var (inventory, baby, others) = (Deza._Instance._InventoryManager, NoBaby, new List<string>());
        foreach (var item in Deza._Instance._ShopManager.m_shopItems)
        {
            // Secondary babies are skipped because AddSquad reports them slot by slot.
            if (!inventory.IsEquipped(item.id) || item.itemtype == ItemType.SecondaryBabyShark) continue;
            // An enabled baby becomes Baby1, and the last one wins if there are several. An
            // equipped baby that is not enabled is listed with the other items.
            if (item.itemtype == ItemType.BabyShark && inventory.IsEnabled(item.id)) baby = WithoutSpaces(item.id);
            else others.Add(WithoutSpaces(item.id));
        }
        map["Baby1"] = baby;
        map["ItemsEquipped"] = string.Join(',', others);
    }

    private static void AddSquad(ValueMap map)
    {
        var index = SharkStats.GetBasicIndex(Sharks.currentShark);
        // Without a squad list for this shark, the keys Baby2 to Baby5 are left out altogether.
        if (InventoryManager.sharkSquadOrder is not { } squads || index < 0 || index >= squads.Length) return;
        var (squad, allowed) = (squads[index], Deza._Instance._InventoryManager.GetMaxSecondaryBabySharksAllowed());
        for (var i = 0; i < SquadSlots; i++)
        {
            // Slot 0 is Baby2. With one baby "Tiny Reef" and two allowed, Baby2 is "TinyReef",
            // Baby3 is "NoBaby", and Baby4 and Baby5 are "NotAvailable". A filled slot is reported
            // before the allowance is looked at.
            map["Baby" + Digits(i + 2)] =
                i < squad.Count && squad[i] is { } id ? WithoutSpaces(id) : i < allowed ? NoBaby : "NotAvailable";
        }
    }

    private static string WithoutSpaces(string id) => id.Replace(" ", "", StringComparison.Ordinal);

    /// <summary>A choice on the mode page is told by one run.</summary>
    private static void TakeChosenMode(ValueMap map)
    {
        if (QZMModeSelectPage.SELECT_MODE_PLAY_TYPE == QZMModeSelectPage.SelectModePlayType.none) return;
        map["Mode"] = QZMModeSelectPage.SELECT_MODE_PLAY_TYPE.ToString();
        // Cleared once used, so the next run falls back to its own mode unless the player chooses
        // again.
        QZMModeSelectPage.SELECT_MODE_PLAY_TYPE = QZMModeSelectPage.SelectModePlayType.none;
    }

    public override void ReportGameEnded(string? shark, int score, int gameDuration, int coinsCollected, int gemsCollected,
        int continuesUsed, string? postPurchase, int FriendBonus, AreaTimes areaGameTimes, string? deviceModel, string? deviceType,
        float gameLoadDuration, float averageFps, float minFps, float maxFps, string? fpsHeatmapData) => Guard(GameEnd, () =>
        ReportGameEndedZELK(shark, score, gameDuration, coinsCollected, gemsCollected, continuesUsed, postPurchase, FriendBonus,
            areaGameTimes, deviceModel, deviceType, gameLoadDuration, averageFps, minFps, maxFps, fpsHeatmapData, PlayMode));

    /// <summary>
    /// An area missing from areaGameTimes counts as 0, but the dictionary itself must not be null.
    /// Casts cut off fractions, so a lowest rate of 59.9 is sent as 59, while the average keeps its
    /// decimals. UsedContinue is read from GameLogic, not from continuesUsed.
    /// </summary>
    public void ReportGameEndedZELK(string? shark, int score, int gameDuration, int coinsCollected, int gemsCollected,
        int continuesUsed, string? postPurchase, int FriendBonus, AreaTimes areaGameTimes, string? deviceModel, string? deviceType,
        float gameLoadDuration, float averageFps, float minFps, float maxFps, string? fpsHeatmapData, string mode) =>
        SendEvent(GameEnd, new()
        {
            ["Shark"] = shark,
            ["GameDuration"] = gameDuration,
            ["GameScore"] = score,
            ["CoinsCollected"] = coinsCollected,
            ["GemsCollected"] = gemsCollected,
            ["UsedContinue"] = GameLogic.mNumSaveMeDone,
            ["PostPurchaseFlag"] = postPurchase,
            ["FriendBonus"] = FriendBonus,
            ["UnitsSwam"] = (int)GameLogic.distSwamThisTime,
            ["SessionCount"] = m_SessionNum,
            ["GameLoop"] = m_GameLoopCount,
            ["TimeInArctic"] = areaGameTimes.GetValueOrDefault(AreaTransitionManager.Area.Arctic),
            ["TimeInXeno"] = areaGameTimes.GetValueOrDefault(AreaTransitionManager.Area.AlienWorld),
            ["TimeInVolcanoIsland"] = areaGameTimes.GetValueOrDefault(AreaTransitionManager.Area.VolcanoIsland),
            ["TimeInTitanic"] = areaGameTimes.GetValueOrDefault(AreaTransitionManager.Area.Titanic),
            ["DeviceModel"] = deviceModel,
            ["DeviceType"] = deviceType,
            ["LoadTime"] = gameLoadDuration,
            ["Min"] = (int)minFps,
            ["Max"] = (int)maxFps,
            ["Average"] = averageFps,
            ["FPSData"] = fpsHeatmapData,
            ["BatteryLevel"] = BatteryLevel,
            ["ControlChoice"] = GameInput.CurrentControlMethod.ToString(),
            ["MaxSharkProgression"] = MaxProgression,
            ["Mode"] = UnlessCleanUp(mode),
            ["is_trial"] = DataVaderEdu.isTrial,
        });
}
