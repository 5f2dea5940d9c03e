/*
 * Handles the radio's presses: a watched video completes a slot, a claim empties and refills it,
 * and enough claims raise the level. State lives in the home manager, and Init redraws the tab
 * from it after each change.
 */
using QZM;
using ZELK.Ads;
using static QZM.SharkHomeViews;
using static QZMMenu_SharkHome;

public sealed partial class QZMMI_SH_SharkRadio
{
    public void OnButton_AD(int index)
    {
        if (IsPressIgnored() || Home.GetRadioRewardByIndex(index) is not { } slot
            || Home.GetRadioRedwardConfig(slot.mName) is not { } reward) return;
        if (!Home.HasRadioVideoLeft)
        {
            var allowed = Home.m_currentRadioConfig.m_dailyRadioNum;
            BFOAPI.showNotification(Text("QZM_HOME_RADIO_TIP06", allowed, allowed));
            return;
        }
        BFOAPI.isSpinnerRunning = true;
        // The video may run past midnight, so the day it began on travels with the result.
        var day = Home.DayBegan;
        VideoAdsManager.Instance.ShowAd(AdLocationName.SharkHomeRadio, result => OnVideoEnded(index, reward, day, result),
            false, "Radio",
            reward.mSku == QZMSharkHomeManager.Coins ? "Coins" : "Gems");
    }

    private void OnVideoEnded(int index, QZMSharkHomeManager.SharkRadioRewardConfig chosen, DateTime day, AdResult result)
    {
        BFOAPI.isSpinnerRunning = false;
        if (!VideoAdsManager.IsWatched(result)) return;
        // The reward is completed even if the tab has gone; only the redraw needs it alive.
        Home.CompleteRadioReward(index, chosen, day);
        if (this.Alive()) Init();
    }

    public void OnButton_GetReward(int index)
    {
        // Only a completed slot passes, and it is emptied below, so a second press gives nothing.
        if (IsPressIgnored() || Home.GetRadioRewardByIndex(index) is not { mComplete: true } slot) return;
        if (Home.GetRadioRedwardConfig(slot.mName) is not { } reward) return;
        // Kept before the slot is cleared, because GiveRewardBYRadio still needs it.
        var isFromBefore = slot.IsFromBefore;
        (slot.mName, slot.mComplete, slot.IsFromBefore) = ("", false, false);
        hasClaimed = true;
        Home.GiveRewardBYRadio(reward, this[index].Reward.Thing.Position, isFromBefore);
        // Comes before the save, so a new level is stored together with the claim.
        CalIsCanUpgrade();
        Deza.SaveGame();
        Home.RefreshNewRadioRewardByIndex(index);
        Init();
    }

    public void CalIsCanUpgrade()
    {
        // With 5 needed, a count of 4 returns here and 5 raises the level.
        if (Home.m_radioUpdatedNum < Home.m_currentRadioConfig.m_updateNeedNum) return;
        Home.SharkRadioUpgrade();
        ZELKAnalytics.ReportNewsPopupActionWithSharkHomeRadio($"Radio{Home.m_sharkRadioLevel}", "", "");
        ShowPopWnd<Popup_Additive_SharkRadioUpgrade>(Localization.Get("QZM_HOME_RADIO_TIP_TITLE04"));
    }

    /// <summary>
    /// A second press unlocks again; the slot's reward is left as it is.
    /// </summary>
    public void OnButton_IsLock(int index)
    {
        if (IsPressIgnored() || Home.GetRadioRewardByIndex(index) is not { } slot) return;
        slot.mLock = !slot.mLock;
        Init();
        Deza.SaveGame();
    }

    public void OnButton_RadioRefresh()
    {
        if (!m_btnCanRefresh || IsPressIgnored()) return;
        // On a refusal the player is told why nothing changed, and the button stays ready.
        if (!Home.RefreshRadioReardConfigs())
        {
            BFOAPI.showNotification(Localization.Get("QZM_HOME_RADIO_TIP_DESC20"));
            return;
        }
        m_btnCanRefresh = false;
        Init();
    }

    public void OnButton_ShowRefreshRadio()
    {
        if (IsPressIgnored()) return;
        ShowPopWnd<Popup_Additive_SharkRadioRefresh>(Localization.Get("QZM_HOME_RADIO_TIP_TITLE01")).m_QZMMI_SH_SharkRadio = this;
    }

    public void ShowItemInfo() =>
        ShowPopWnd<Popup_Additive_SharkRadioInfo>(Text("QZM_HOME_RADIO_TIP_TITLE02", Home.m_sharkRadioLevel));
}
