/*
 * Carries the ad-free offer from remote settings to a popup after a run. LoadRemoteConfiguration
 * settles the test group, picks that group's offer and fills in its settings; Initialize must
 * follow, since it switches the offer on only if that loading succeeded. The checks and the popup
 * then read the shared offer and mEnabled. Group, time last shown and videos watched are read from
 * the preferences, so they carry over between runs of the program.
 */
using System.Linq;
using ZELK.IAP;

/// <summary>Who is offered the pack, at which price, and when it speaks up after a run.</summary>
public sealed partial class AdsFreeOfferPackManager
{
    private const float ShareOfControl = 0.333f, ShareOfControlAndA = 0.666f;

    public void LoadRemoteConfiguration(RemoteConfigManager provider)
    {
        // Either flag is enough to go on. Once Initialize has set mEnabled, later settings are
        // ignored, so an offer in use keeps its values.
        if (mEnabled || !provider.GetVariableBoolean("AdsFreeOffer.Enabled", false) && !provider.GetVariableBoolean("AdsFreeOffer.EnabledSince722", false))
            return;
        m_abTestType = provider.GetVariableInt("AdsFreeOffer.ABTestType", NoGroup);
        GetABTest();
        // Leaving here skips the remote switch below, without which Initialize does nothing.
        if (m_abTestType == AB_ADS_FREE_CONTROL) return;
        // Only groups A and B get this far. A list too short for the index gives null instead of
        // throwing.
        m_adsFreeOffer = m_adsFreeOffers.ElementAtOrDefault(m_abTestType == AB_ADS_FREE_A ? 0 : 1);
        if (m_adsFreeOffer == null) return;
        LoadInterstitial(m_adsFreeOffer, provider);
        m_rewardCoinsValue = provider.GetVariableInt("AdsFreeOffer.RewardCoins", UsualCoins);
        m_rewardGemsValue = provider.GetVariableInt("AdsFreeOffer.RewardGems", UsualGems);
        m_rewardInterval = provider.GetVariableInt("AdsFreeOffer.RewardInterval", UsualInterval);
        m_adsFreeOffer.mEnabled = mIsRemotelyEnabled = true;
    }

    private static void LoadInterstitial(AdsFreeOffer offer, RemoteConfigManager provider)
    {
        const string Keys = "AdsFreeOffer.Interstitial.";
        offer.mInterstitialTimeLastShown = Preferences.Number(LastShown);
        offer.mInterstitialEnabled = provider.GetVariableBoolean(Keys + "Enabled", offer.mInterstitialEnabled);
        // Configured in minutes but kept in seconds: a remote 5 becomes 300. The default is
        // divided first because the result is multiplied again.
        offer.mInterstitialFrequency = provider.GetVariableInt(Keys + "Frequency", offer.mInterstitialFrequency / 60) * 60;
        offer.mInterstitialForceMaxPrio = provider.GetVariableBoolean(Keys + "ForceMaxPrio", offer.mInterstitialForceMaxPrio);
        offer.mMustWatchVideoAdFirst = provider.GetVariableBoolean(Keys + "MustWatchFirstVideoAd", offer.mMustWatchVideoAdFirst);
    }

    /// <summary>Settles the player's group: the configured one, else the one he has drawn, else he draws now.</summary>
    public void GetABTest()
    {
        if (m_abTestType == NoGroup) m_abTestType = Preferences.Number(Experiment, NoGroup);
        var isDrawn = m_abTestType == NoGroup;
        if (isDrawn)
        {
            // The bounds are cumulative, so the order of the arms matters: 0.2 draws control, 0.5
            // draws A and 0.9 draws B.
            m_abTestType = Dice.Value switch { <= ShareOfControl => AB_ADS_FREE_CONTROL, <= ShareOfControlAndA => AB_ADS_FREE_A, _ => AB_ADS_FREE_B };
            Preferences.Set(Experiment, m_abTestType);
            Preferences.Flush();
        }
        // A configured or stored number outside the known groups counts as control. This must come
        // before the number is used as an index below.
        if (m_abTestType is < AB_ADS_FREE_CONTROL or > AB_ADS_FREE_B) m_abTestType = AB_ADS_FREE_CONTROL;
        ZELKAnalytics.ReportABTestExperiment(Experiment, AB_anlytics[m_abTestType], isDrawn);
    }

    public void Initialize()
    {
        var platform = PlatformUtils.Instance;
        if (platform.IsConsole || platform.deviceType == PlatformUtils.DeviceType.low || !mIsRemotelyEnabled) return;
        // The product is registered before mEnabled is set, as that flag opens the price and the
        // popup to callers.
        if (m_adsFreeOffer is { mEnabled: true }) InAppPurchase.Instance.AddProducts([m_adsFreeOffer.mIAP]);
        mEnabled = true;
    }

    public AdsFreeOffer? GetAdsFreeOfferProduct() => m_adsFreeOffer;
    public string? GetPrice() => mEnabled ? m_adsFreeOffer?.mIAP.RemoteProductInfo?.FormattedPrice : null;

    public bool CanShowAdsFreeOffer() =>
        mEnabled && !GameProgress.BizLogic.IsAdsFree && InAppPurchase.Instance.mRemoteStoreProductInfosLoaded;

    /// <summary>
    /// The attribute lets callers use the offer without a null check after true; the property
    /// pattern below guarantees it.
    /// </summary>
    [MemberNotNullWhen(true, nameof(m_adsFreeOffer))]
    public bool CanInterstitialToBeShow() => CanShowAdsFreeOffer()
        && m_adsFreeOffer is { mEnabled: true, mInterstitialEnabled: true, mMustWatchVideoAdFirst: true }
        && Preferences.Number(VIDEO_AD_WATCHED_PREF) >= 1 && IsDue(m_adsFreeOffer);

    /// <summary>
    /// Zero means never shown, so it is due at once. With a frequency of 300, one shown at 1000 is
    /// due again from 1300.
    /// </summary>
    private static bool IsDue(AdsFreeOffer offer) => offer.mInterstitialTimeLastShown == 0
        || Util.GetUnixTimestamp() - offer.mInterstitialTimeLastShown >= offer.mInterstitialFrequency;

    /// <summary>Asked twice after a run, early and late; the offer takes one of the two turns. True when it is shown.</summary>
    public bool TryDislayInterstitial(bool withMaxPrio, Action? callback)
    {
        // On false the callback is not called, so the caller has to carry on by itself.
        if (!CanInterstitialToBeShow() || m_adsFreeOffer.mInterstitialForceMaxPrio != withMaxPrio) return false;
        var offer = m_adsFreeOffer;
        var popup = PopupManager.Instance.GetPopup<Popup_AdsFreeOffer>(PopupManager.EPopupType.AdsFreeOffer);
        popup.Setup(offer, ZELKAnalytics.EIAPOrigin.EndGameInterstitial, true);
        popup.ShowPopup(action =>
        {
            var outcome = action == UIPopup.ECloseAction.AcceptButton ? "Success" : "Closed";
            ZELKAnalytics.ReportViewedInterstitial("AdsFreeOfferInterstitial", offer.mName, outcome);
            callback?.Invoke();
        });
        // Counts from the showing, not the closing. Field and preference are set together, so the
        // next check and the next start agree.
        Preferences.Set(LastShown, offer.mInterstitialTimeLastShown = Util.GetUnixTimestamp());
        Preferences.Flush();
        return true;
    }
}
