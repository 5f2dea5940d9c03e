using SharkTide.Outside.common;

namespace SharkTide.Driver;

/// <summary>The purse shows what the player has, and can be read wherever something costs coins or gems.</summary>
public sealed class PriceWatch : Watch
{
    private const int FramesToCount = 200, FramesBetweenLooks = 15, LooksToCount = 14;

    public override void Look()
    {
        var bar = CurrencyManager.Instance.OrNone()?.m_uICurrencyScript.OrNone();
        var isShown = bar is { Thing.IsActive: true } && GameCommands.State == "InFrontEnd";
        Expect("The purse shows another amount than the player has", !isShown || bar!.Shown == PurseWatch.Purse, FramesToCount,
            () => $"{bar!.Shown} instead of {PurseWatch.Purse}");
        Expect("The purse is dark in the main menu", !Moment.IsAtHome || isShown && !CurrencyManager.Instance!.IsDimmed, FramesBetweenLooks);
        if (Clock.FrameCount % FramesBetweenLooks == 0 && !GUIRoot.Instance.IsSpinnerEnabled() && !Sheet.Current.Alive()) LookForPrices();
    }

    private void LookForPrices()
    {
        var prices = World.FindAll<Button>().FindAll(static button => KindOf(button) != null && Stroller.IsSeen(button));
        foreach (var isGems in (bool[])[false, true])
        {
            var price = prices.Find(button => KindOf(button) == isGems).OrNone();
            Expect($"The player cannot read his {(isGems ? "gems" : "coins")} where something costs some", !price.Alive() || CanRead(isGems, price), LooksToCount,
                () => $"{price!.Thing.Name} in {Places.Top}");
        }
    }

    /// <summary>Whether a button shows a price in gems or in coins.</summary>
    private static bool? KindOf(Button button)
    {
        if (!button.CanUse || button.Thing.GetAbove<UICurrency>().Alive()) return null;
        if (!button.Thing.GetAllBelow<Label>().Exists(static label => label.IsRunning && Numbers.In(label.Text) > 0)) return null;
        var icons = button.Thing.GetAllBelow<Image>();
        return icons.Exists(static icon => icon.IsRunning && icon.Sprite == Atlas.GetCurrencySprite(true)) ? true
            : icons.Exists(static icon => icon.IsRunning && icon.Sprite == Atlas.GetCurrencySprite(false)) ? false : null;
    }

    private static bool CanRead(bool isGems, Button price)
    {
        var (has, inRun) = isGems ? (PurseWatch.Purse.Gems, GameLogic.sessionPremiumCurrency) : (PurseWatch.Purse.Coins, GameLogic.sessionStandardCurrency);
        return World.FindAll<Label>().Exists(label => label.IsRunning && Numbers.In(label.Text) is { } number && (number == has || number == has + inRun)
            && label.Thing.GetAbove<Button>() != price && IsBright(label.Thing));
    }

    private static bool IsBright(Thing thing) =>
        thing.GetAbove<Group>() is not { } group || group.Opacity == 1 && (group.Thing.Parent is not { } above || IsBright(above));
}
