namespace QZM;

/// <summary>
/// Moves the main menu's buttons for packs up into the places of those that are hidden. The places open one by one with a newcomer's
/// first runs.
/// </summary>
public sealed class QZMPackButtonsController : Component
{
    private const string RechargeButton = "rechargPackageBtn";

    [Stored] public Thing[] slots = [];

    /// <summary>The most important first.</summary>
    [Stored] public Thing[] buttons = [];

    /// <summary>After so many runs the first place opens, and another after each further run; for whoever has paid, all are open.</summary>
    [Stored] public int runsBeforeFirst = 2;

    private int OpenSlots => ZELKAnalytics.m_TotalPurchaseCount > 0 ? slots.Length
        : Math.Clamp(ZELKAnalytics.m_GameLoopCount - runsBeforeFirst + 1, 0, slots.Length);

    protected override void AfterFrame() => updateButtons();

    public void updateButtons()
    {
        var (taken, open) = (0, OpenSlots);
        foreach (var button in buttons)
        {
            if (button.Name == RechargeButton) button.On = QZMApp.Instance.qzmIAPRechargeReward.enableRecharge;
            if (button.Get<IAPPackButtonViaShark>() is { } offer) button.On = offer.IsOnOffer;
            if (taken == open) button.On = false;
            if (!button.On) continue;
            var place = slots[taken++].LocalPosition;
            if (button.LocalPosition != place) button.LocalPosition = place;
        }
    }
}
