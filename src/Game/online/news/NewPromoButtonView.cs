/// <summary>The main menu's button for a promotion, which counts down its time.</summary>
public sealed class NewPromoButtonView : Component
{
    private const float SecondsBetweenChecks = 5;

    [Stored] public Label mTimerLabel = null!;

    /// <summary>Off until a promotion is known, or every menu would show it for its first picture.</summary>
    [Stored] public Thing m_button = null!;

    private NewsPromo? mPromo;
    private float m_currentTime;
    private int secondsShown;

    public bool HasPromo => mPromo != null;

    protected override void FirstFrame()
    {
        mPromo = NewsPromoManager.Instance.GetPromoToShow(NewsPromoManager.Zones.any, false);
        Thing.On = HasPromo;
    }

    /// <summary>The menu calls it in every frame, since a hidden button has none of its own.</summary>
    public void CheckPromos()
    {
        m_currentTime += Clock.RealDelta;
        if (m_currentTime < SecondsBetweenChecks) return;
        (mPromo, m_currentTime) = (NewsPromoManager.Instance.GetPromoToShow(NewsPromoManager.Zones.any, true), 0);
        if (HasPromo) Thing.On = true;
    }

    protected override void Frame()
    {
        var seconds = mPromo is { availableState: NewsPromoManager.AvailabilityState.Active } ? mPromo.endTimeStamp - Util.GetUnixTimestamp() : 0;
        Thing.On = m_button.On = seconds > 0;
        if (seconds <= 0) mPromo = null;
        else if (seconds != secondsShown) mTimerLabel.Text = Util.TimeLeftToString2Units(secondsShown = seconds);
    }

    public void OnButtonPressed()
    {
        if (Deza.ShouldIgnoreButtonClick()) return;
        NewsPromoManager.Instance.TryDisplayPopup(NewsPromoManager.Zones.any, ZELKAnalytics.EOfferPromoOrigin.MainMenuIcon, false, null);
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.infopopup_offers);
    }
}
