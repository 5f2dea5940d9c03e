/*
 * Reports who plays, the limits on minors and guests, daily missions, sharks and the promotion of
 * other games. QZMTracking calls these overrides with values it has already worked out, such as
 * the best shark and the balances. An event with details hands its pairs to Send, while a plain
 * one gives only a name to sendCountEvent or sendInteractionEvent, and all of them end in
 * sendEvent. No state is kept between calls, so whatever belongs together, such as the start and
 * end of a guest session, must be matched by the receiver.
 */
namespace QZM;

/// <summary>Who the player is, and what he does in the menus.</summary>
public partial class QZMTrackerVYN
{
    // ---- identity and the limits for minors

    public override void playerInfo(string channelName, int playerAge) => Send("player.channel", ("channel", channelName), ("age", playerAge));

    public override void iapLimit(string productAnalyticsName, int price, string reason) =>
        Send("player.antiaddicted.iapintercept", ("item", productAnalyticsName), ("price", price), ("intercept", reason));

    public override void timeLimited(string reasonLimited) => Send("player.antiaddicted.timelimited", ("limitreason", reasonLimited));
    public override void kitOfflineExit() => sendCountEvent("offline-exit");
    public override void kitOfflineRetry() => sendCountEvent("offline-retry");
    public override void guestClick() => sendCountEvent(TouristModeClick);
    /// <summary>
    /// Shares its event id with guestEnd, so the step value is the only thing that tells a start
    /// from an end.
    /// </summary>
    public override void guestStart(int duration) => Send("gameplay.touristmode", ("step", "step1_modestart"), ("duration", duration));
    public override void guestEnd(int duration) => Send("gameplay.touristmode", ("step", "step2_modeend"), ("duration", duration));

    /// <summary>
    /// The flag goes out as it is under "gender", so true stands for female.
    /// </summary>
    public override void authSuccess(string region, bool isFemale, int yearOfBirth, string maxShark, int maxSharkLevel) =>
        Send("identity.authentication.success", ("max_shark", maxShark), ("max_shark_level", maxSharkLevel), ("region", region),
            ("gender", isFemale), ("year_of_birth", yearOfBirth));

    public override void authFail(string type, string maxShark, int maxSharkLevel) =>
        Send("identity.authentication.fail", ("max_shark", maxShark), ("max_shark_level", maxSharkLevel), ("ID_fail_type", type));

    // ---- tasks and sharks

    public override void dailyMissionClick() => sendCountEvent(DailyTask);
    public override void dailyMissionOffline() => sendCountEvent(DailyTaskOffline);
    /// <summary>
    /// The prefix is added here and the caller passes the bare id: "12" is sent as "DT_12".
    /// </summary>
    public override void dailyMissionCompleted(string dmid) => Send("Gameplay.MissionComplete", ("MissionName", "DT_" + dmid));

    /// <summary>
    /// The enum is turned into its name, so renaming a SharkType member changes what is reported.
    /// </summary>
    public override void sharkObtained(SharkType sharkType, string source) =>
        Send("gameplay.sharkobtained", ("obtaintype", source), ("shark", sharkType.ToString()));

    /// <summary>
    /// The territory value is the text that QZMTracking looked up for the mission's title, not the
    /// key itself. The time is 0 in an "exploring" report and counts whole seconds in a
    /// "prizecollected" one.
    /// </summary>
    public override void territoryExplore(string territoryStatus, string territoryID, string sharkType, int sharkLevel, bool isSpecial,
        int exploreSeconds, string rewardTier, bool adViewed) =>
        Send("gameplay.territoryexplore", ("territoryStatus", territoryStatus), ("territory", territoryID), ("Shark", sharkType),
            ("SharkLevel", sharkLevel), ("isSpecial", isSpecial), ("territoryTime", exploreSeconds), ("RewardTier", rewardTier),
            ("adviewed", adViewed));

    /// <summary>
    /// Gold and gems go out as coinsbalance and gemsbalance, the same keys that evolutionClick
    /// uses.
    /// </summary>
    public override void trial(string trialType, string currentType, int amount, int currentGold, int currentGem, string maxShark,
        int maxSharkLevel, string trialShark) =>
        Send("game.shark.trial", ("trialType", trialType), ("current", currentType), ("amount", amount), ("coinsbalance", currentGold),
            ("gemsbalance", currentGem), ("max_shark", maxShark), ("max_shark_level", maxSharkLevel), ("trial_shark", trialShark));

    public override void evolutionClick(string shark, int currentGold, int currentGem, string maxShark, int maxSharkLevel) =>
        Send("game.evolution.click", ("shark", shark), ("coinsbalance", currentGold), ("gemsbalance", currentGem),
            ("max_shark", maxShark), ("max_shark_level", maxSharkLevel));

    // ---- other games

    public override void crossPromotionOpen() => sendInteractionEvent("interaction_free_gift");
    /// <summary>
    /// These strings are the Context value and not the event id, which is "interaction.click" for
    /// all four.
    /// </summary>
    public override void crossPromotionInstall() => sendInteractionEvent("interaction_instatll_game");
    public override void crossPromotionClaim() => sendInteractionEvent("interaction_get_reward");
    public override void crossPromotionRun() => sendInteractionEvent("interaction_run_game");
}
