namespace QZM;

/// <summary>Moves the main menu's buttons for packs up into the places of those that are hidden.</summary>
public sealed class QZMPackButtonsController : Component
{
    private const string RechargeButton = "rechargPackageBtn";

    [Stored] public Thing[] slots = [];

    /// <summary>The most important first.</summary>
    [Stored] public Thing[] buttons = [];

    protected override void AfterFrame() => updateButtons();

    public void updateButtons()
    {
        var taken = 0;
        foreach (var button in buttons)
        {
            if (button.Name == RechargeButton) button.On = QZMApp.Instance.qzmIAPRechargeReward.enableRecharge;
            if (taken == slots.Length) button.On = false;
            if (!button.On) continue;
            var place = slots[taken++].LocalPosition;
            if (button.LocalPosition != place) button.LocalPosition = place;
        }
    }
}
