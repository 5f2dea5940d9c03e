/*
 * Builds the dotted keys for stored values: fixed ones for single facts, and methods that put an
 * id or date into the key for facts kept once per match, task, recharge or pack. SandrelGuest, for
 * one, keeps its start, its time and its end under the three guest keys.
 */
namespace QZM;

/// <summary>The paths under which <see cref="QZMTool"/> keeps values. They stand in players' saves and never change.</summary>
public static class UserDataKey
{
    public const string RATE_ME_DONE = "rateme.done", RATE_ME_TIME = "rateme.time";
    public const string ANTIADDICTION_CLAIMED = "qzm.antiaddiction.claim", keyInstallDate = "qzm.installDate";
    /// <summary>
    /// PVP ends in a dot, unlike the other roots, so an id follows it directly: match 42 gives
    /// "qzm.pvp.42.c".
    /// </summary>
    public const string PVP = "qzm.pvp.", pvpPendingClaimedMatch = "qzm.pvp.pMIDs", pvpUnsentScore = "qzm.pvp.unsent";
    public const string recharge = "qzm.recharge", rechargeID = "qzm.recharge.ID";
    public const string guestStart = "qzm.guest.s", guestTime = "qzm.guest.t", guestEnd = "qzm.guest.e";
    public const string missionDiscovery = "qzm.mDiscovery", vaderEdu = "qzm.vur", sharkHome = "qzm.sharkHome";
    public const string task = "qzm.task", taskKey = task + ".k";
    public const string randomPackRoot = "qzm.randomPack";

    /// <summary>
    /// Version 1.2 gives "qzm.survey.1_2", so the version adds no further dots to the key. Each new
    /// version has a key of its own.
    /// </summary>
    public static string survey => "qzm.survey." + ZELKNativeBinding.GetBundleVersion().Replace('.', '_');

    /// <summary>
    /// The next four methods extend this key, so a change here moves all of a pack's values.
    /// </summary>
    public static string randomPack(string dateKey) => randomPackRoot + "." + dateKey;
    public static string randomPackPID(string dateKey) => randomPack(dateKey) + ".pid";
    public static string randomPackGems(string dateKey) => randomPack(dateKey) + ".gems";
    public static string randomPackGemsClaimed(string dateKey) => randomPack(dateKey) + ".claimed";
    public static string randomPackPurchaseDateTime(string dateKey) => randomPack(dateKey) + ".pDT";
    public static string pvpClaimedReward(long matchID) => FormattableString.Invariant($"{PVP}{matchID}.c");
    public static string rechargeClaimedKey(string rechargeID) => recharge + ".c." + rechargeID;
    public static string taskClaimed(string tid) => task + "." + tid + ".c";
    public static string taskValue(string tid) => task + "." + tid + ".v";
    public static string crossPromotionClaimed(string cpid) => "qzm.cp." + cpid;
}
