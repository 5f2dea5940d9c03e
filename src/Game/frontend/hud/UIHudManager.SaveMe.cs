/*
 * Decides whether a dead shark is offered to go on and at what price, then books the answer.
 * ShowSaveMe works out the price from the save counts in GameLogic and hands it to the SharkDeath
 * panel, whose result comes back to AfterOffer. There the counts rise, which moves later prices
 * and limits, and gems or a free continue are taken.
 */
using Biz = GameProgress.BizLogic;
using Outcome = SharkDeath.SaveMeResult;
using Using = ZELKAnalytics.ESaveMeUsing;

/// <summary>The rules of the offer to go on after death.</summary>
public sealed partial class UIHudManager
{
    /// <summary>The callback hears whether the shark was saved, and whether by a video.</summary>
    public void ShowSaveMe(float time, Action<bool, bool> callback)
    {
        var prices = Biz.mSaveMe_GemsSlotsCost;
        // Saves by gems always move the price on, the others only if the settings say so: two by
        // gems and one counted video give slot 3.
        var slot = GameLogic.mNumSaveMeDoneWithGems
            + (Biz.mSaveMe_AdsSavesAdvanceGemsSlots ? GameLogic.mNumSaveMeDoneWithVideoAds : 0)
            + (Biz.mSaveMe_FreeSavesAdvanceGemsSlots ? GameLogic.mNumSaveMeDoneWithFreeContinue : 0);
        var isOver = GameLogic.mNumSaveMeDone >= Biz.mSaveMe_MaxTotalSaves || Biz.mSaveMe_LastSaveAtLastGemsSlot && slot >= prices.Length;
        isOver |= !SharkDeath.IsWorthIt(time);
        if (isOver || !m_saveMe.Alive() || m_saveMe.Get<SharkDeath>() is not { } panel)
        {
            // The callback must be answered here too, since no panel will do it.
            callback(false, false);
            return;
        }
        var hasFreeLife = (m_player.OrNone() ?? GameLogic.player) is { ExtraLifes: > 0 };
        // Past the end the last price stays: with three prices, slot 5 costs the third. The same
        // value is shown and later charged.
        var price = hasFreeLife || prices.Length == 0 ? 0 : prices[Math.Min(slot, prices.Length - 1)];
        // Less than a second is no offer.
        panel.ShowSaveMeButtons(MathF.Max(1, time), price, result => AfterOffer(panel, result, price, callback));
    }

    private void AfterOffer(SharkDeath panel, Outcome result, int price, Action<bool, bool> callback)
    {
        if (result == Outcome.NotClicked) { callback(false, false); return; }
        // Raised before Report, which sends this count, so the first save is reported as 1.
        GameLogic.mNumSaveMeDone++;
        if (result == Outcome.VideoAds)
        {
            GameLogic.mNumSaveMeDoneWithVideoAds++;
            callback(true, true);
            Report(panel, Using.VideoAd, 0);
            ZELKAnalytics.ReportBoughtItemWithVideoView("SaveMe", "SaveMe", false, false);
        }
        else if (price > 0)
        {
            PayGems(price);
            GameLogic.mNumSaveMeDoneWithGems++;
            Report(panel, Using.Gems, price);
            callback(true, false);
            ZELKAnalytics.ReportSpendGemsDuringGame(price);
            ZELKAnalytics.ReportBoughtItemWithGems("SaveMe", "SaveMe", price, true, false);
        }
        else
        {
            GameLogic.accessoryEffects.m_freeContinues--;
            GameLogic.mNumSaveMeDoneWithFreeContinue++;
            Report(panel, Biz.IsAdsFree ? Using.AdsFreePack : Using.ExtraLifeItem, 0);
            callback(true, false);
        }
    }

    private static void Report(SharkDeath panel, Using way, int price) =>
        ZELKAnalytics.ReportSaveMeUsed(GameLogic.mNumSaveMeDone, way, price, panel.mIapDone, panel.mAdsButtonShown, panel.mAdsFailedToShown);

    /// <summary>Gems of this run go first.</summary>
    private void PayGems(int price)
    {
        // At a price of 10 with 4 gems from the run, 4 come from there and 6 from the purse. A
        // negative run count is taken as 0.
        var fromRun = Math.Min(price, Math.Max(0, GameLogic.sessionPremiumCurrency));
        GameLogic.sessionPremiumCurrency -= fromRun;
        m_sharkStats.PremiumCurrency -= price - fromRun;
        SetGems(m_sharkStats.PremiumCurrency + GameLogic.sessionPremiumCurrency);
    }
}
