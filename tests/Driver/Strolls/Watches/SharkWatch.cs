/*
 * Holds what the main menu shows against the shark in the middle of the row, and then against the
 * shark that really swims. At home, Look compares each label, the camera and the prices with that
 * shark's own data, and keeps in "invited" whom the play button offered. Away from home it leaves
 * that note alone, so BeginRun can compare it with the current shark and then clear it.
 */
using QZM;

namespace SharkTide.Driver;

/// <summary>In the main menu name, level, picture, price and "play" belong to the shark in the middle.</summary>
public sealed class SharkWatch : Watch
{
    private const int FramesToFollow = 20;
    /// <summary>
    /// How far the camera may be from the shark from side to side; exactly 8 is already too far.
    /// </summary>
    private const float InView = 8;

    /// <summary>With whom the player could have played when he was last at home; none if that shark was not his, or away.</summary>
    private SharkType invited = SharkType.none;

    private static SharkStats Sharks => Deza._Instance._SharkStats;

    public override void Look()
    {
        // Who has turned the row and goes on before it rests has seen no other shark yet.
        if (SharksCarouselManager.Instance is { IsScrolling: true }) invited = SharkType.none;
        // Returning here keeps the last invitation alive on the way from the menu into the run.
        if (!Moment.IsAtHome) return;
        var (menu, row) = (Moment.Menu!, SharksCarouselManager.Instance!);
        var (shark, panel) = (row.ActiveShark, menu.m_sharkProgress!);
        var stats = Sharks.GetStats(shark)!;
        string Who(object? other) => $"{other} for {shark}";
        // The kind of thing becomes part of the promise's name, so a wrong name and a wrong level
        // are followed apart.
        void Belongs(string what, bool does, Func<string> found) => Expect($"The menu shows the {what} of another shark", does, FramesToFollow, found);

        Belongs("name", panel.m_sharkName!.Text == stats.LocalisedShortName, () => Who(panel.m_sharkName.Text));
        // A locked shark, or a level that is not displayed, has nothing to compare.
        Belongs("level", stats.progress.playLocked || panel.m_level is not { Thing.IsActive: true } level || Numbers.In(level.Text) == stats.progress.sizeLevel,
            () => Who($"{panel.m_level!.Text} instead of {stats.progress.sizeLevel}"));
        Belongs("picture", row.GetMenuShark(shark) is { Thing.IsActive: true } model
            && MathF.Abs(row.m_sharksCam!.Position.X - model.Thing.Position.X) < InView,
            () => Who($"the camera at {row.m_sharksCam!.Position}, the shark at {row.GetMenuShark(shark)?.Thing.Position}"));
        Belongs("icon in the strip", menu.m_sharkNavigator!.CurrentIndex == row.ActiveSharkIndex,
            () => Who(row.GetSharkType(menu.m_sharkNavigator.CurrentIndex)));
        // The row and the stats each keep a shark of their own; here they must agree.
        Belongs("clothes and records", Sharks.currentShark == shark, () => Who(Sharks.currentShark));

        // The same discount goes into both prices, so a label still showing the full price is
        // noticed.
        var discount = SharkDiscountsManager.Instance.GetSharkDiscountIfExists(shark);
        Price(menu.m_buttonCoinsAmount, BuyingProgress.PriceInCoins(stats, discount), shark);
        Price(menu.m_buttonGemsAmount, BuyingProgress.PriceInGems(stats, discount), shark);

        var mayPlay = menu.m_buttonPlay is { Thing.IsActive: true };
        Expect("A shark that the player does not own can be played", !mayPlay || !stats.progress.playLocked, FramesToFollow, () => $"{shark}");
        invited = mayPlay ? shark : SharkType.none;
    }

    /// <summary>
    /// A hidden label passes. A visible one without a number does not, because no number equals no
    /// price.
    /// </summary>
    private void Price(Label? label, int price, SharkType shark) => Expect("The menu shows another price than is asked",
        label is not { Thing.IsActive: true } || Numbers.In(label.Text) == price, FramesToFollow, () => $"{label!.Text} instead of {price} for {shark}");

    public override void BeginRun()
    {
        // Trials and duels may put in another shark than the one chosen at home.
        if (invited != SharkType.none && !DataVaderEdu.isTrial && !PVPUIManager.isPVP && Sharks.currentShark != invited)
            Complain($"Another shark swims than the menu has shown\n{Sharks.currentShark} instead of {invited}");
        // Cleared after every start, so a run begun without a new visit home is not held against
        // an old invitation.
        invited = SharkType.none;
    }
}
