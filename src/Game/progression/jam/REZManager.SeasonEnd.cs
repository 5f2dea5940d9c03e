/*
 * Settles the old season for CreateNewSeason, which calls PayLastSeason before it clears the given
 * flags, honor and reached steps that the payment is worked out from. Steps and late packs are
 * summed up into a single message.
 */
using QZM;
using static QZMMenu_HegemonyRoad;
using Reward = LiveEventCollectablesManager.LiveEventCollectables.Reward;

/// <summary>What a season owes is paid before the next one begins, whichever way the player takes there.</summary>
public sealed partial class REZManager
{
    private void PayLastSeason()
    {
        var hadNone = QZMTool.getUserDataByKey(LevelKey, 0) == 0;
        // ChooseLevel stores at least 1, so 0 means that no season has begun yet.
        if (hadNone) return;
        // A payment may have ended while nobody looked.
        var hasPass = TakePass() | QZMTool.getUserDataByKey(INV_PURCHASED_KEY, false);
        var gems = RedeemLatePacks();
        var reached = GetMaxInvaderRewardIndex();
        var (coins, ofSteps, items) = (0, 0, new List<string>());
        void Pay(List<Reward> track, bool isFree)
        {
            // With 3 steps reached, only the first three are looked at, and those already given
            // are left out.
            foreach (var step in track[..Math.Min(reached, track.Count)].FindAll(static step => !step.mGiven))
            {
                // The face is taken before the reward is given, because owning the item would turn
                // it into its replacement.
                if (RewardFace.Of(step).Item is { } item) items.Add(item.LocalisedName);
                GiveRewardBYInvader(step, Vector3.Zero, isFree, ref coins, ref ofSteps);
            }
        }
        Pay(GetInvaderRewards(), true);
        if (hasPass) Pay(GetInvaderIapRewards(), false);
        gems += ofSteps;
        if (gems > 0) items.Insert(0, StoreWords.Amount(gems, true));
        // Coins go in after the gems, and so stand first.
        if (coins > 0) items.Insert(0, StoreWords.Amount(coins, false));
        if (items.Count == 0) return;
        CurrencyManager.Instance.OrNone()?.ShowWallet();
        PopupManager.Instance.OpenShowMessage(Localization.Get("TID_PVP_SEASON_END_POPUP_TITLE"),
            string.Format(Localization.Get("QZM_MOD_SEASON_PAID"), string.Join('\n', items)), null);
    }
}
