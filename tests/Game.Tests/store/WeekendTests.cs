/*
 * Tests the weekend pack, a random shark with a bonus of gems drawn on a reel. Each test sets the
 * clock around a weekend, looks at the menu button and opens the offer through it. Restart is used
 * to show that the pack, the draw and the claim are saved, and that a claim outlives the offer.
 */
using System.Linq;
using QZM;

namespace SharkTide.GameTests;

public sealed class WeekendTests : PayingGame
{
    /// <summary>
    /// Null while there is nothing to offer or to claim, so tests use it to ask whether the pack is
    /// there.
    /// </summary>
    private static Thing? Button => Seen("BtnWeekendPack");
    private static QZMPopupRandomPack Offer => Top!.Thing.GetBelow<QZMPopupRandomPack>()!;

    private static void OpenOffer() => Click(Button, 2.2f);

    [Fact]
    public void The_button_comes_on_Friday_and_keeps_its_pack_until_Monday()
    {
        Begin("2026-12-24T23:58");
        Assert.Null(Button);
        SetDate("2026-12-25T00:00");
        Frames(2);
        var pack = QZMRandomPack.getCurrentPackProduct()!.ProductIdentifier;
        // 25 December 2026 is a Friday. After a restart on Sunday the pack must be the same one
        // and not be drawn again.
        Restart("2026-12-27T23:58");
        Assert.Equal(("20261225", pack, new DateTime(2026, 12, 28)), (QZMRandomPack.currentDateBlock!.startString(),
            QZMRandomPack.getCurrentPackProduct()!.ProductIdentifier, Button!.Get<QZMRandomPack>()!.endDateObserver!.Model));
        SetDate("2026-12-28T00:00");
        Frames(2);
        Assert.Null(Button);
    }

    [Fact]
    public void The_reel_stops_on_what_was_drawn_and_that_is_paid_once()
    {
        Begin();
        // Leaves 100 as the only possible draw, so the reel's resting place and the payment can be
        // foretold.
        foreach (var odds in Button!.Get<QZMRandomPack>()!.randomGems.oddsValues) odds.odds = odds.v == 100 ? 1 : 0;
        OpenOffer();
        var cells = Offer.gachaGemsRoot.Children.OrderBy(cell => cell.LocalPosition.Y).Select(cell => cell.GetBelow<Label>()!.Text);
        Assert.Equal(("X50 X500 X250 X150 X100 X50 X500 X250 X150 X100 X50 X500", "??%"), (string.Join(" ", cells), Offer.donatePercent!.Text));
        Click(Seen("BtnDraw"), 2.2f);
        Assert.Equal((-1920, "40%", false), ((int)MathF.Round(Offer.gachaGemsRoot.LocalPosition.Y), Offer.donatePercent!.Text, Offer.gachaGems.On));
        Click(Seen("BtnBuy"), 3);
        // It is Wednesday and the offer is over, but the bought gems are not claimed yet, so the
        // button must still be there with its reminder.
        Restart("2026-12-30T11:00");
        Assert.True(Button!.Get<QZMRandomPack>()!.reminder.IsActive);
        Click(Button);
        var claim = Offer;
        claim.checkClaimGems();
        // The second claim must pay nothing: 500 and one bonus of 100 make the 600 expected after
        // the restart.
        claim.checkClaimGems();
        Restart();
        Assert.Equal((600, null), (Purse.Gems, Button));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_buys_without_spinning_has_his_bonus_also_after_midnight_or_a_crash(bool dies)
    {
        Begin("2026-12-27T23:58");
        // Read while the offer still runs, because the purchase below falls after midnight.
        var shark = QZMRandomPack.getCurrentPackProduct()!.Goods.Sharks[0];
        OpenOffer();
        SetDate("2026-12-28T00:01");
        Click(Seen("BtnBuy"), 0);
        // Waits just until the partner has the order, so that a restart here falls between the
        // payment and its delivery.
        Until(() => Orders.Count > 0);
        if (dies) Restart();
        else
        {
            Seconds(2);
            // A sheet tells of the shark, which is not the one in the middle.
            World.Find<QZMTipReward>()!.onClicked();
            Frames(2);
        }
        // No spin was made, so the bonus is not known beforehand. The check asks for at least 50,
        // the smallest value on the reel.
        var bonus = QZMRandomPack.gems();
        Click(Button);
        Click(Seen("BtnClaim"));
        Assert.Equal((true, 500 + bonus, false), (bonus >= 50, Purse.Gems, Sharks.GetStats(shark)!.progress.playLocked));
    }

    [Fact]
    public void Nobody_is_offered_a_shark_that_he_has()
    {
        Begin("2026-12-24T12:00");
        // With three sharks owned before Friday, only one pack is left to draw. Once its shark is
        // owned too, the button goes while the weekend still runs.
        foreach (var shark in (SharkType[])[SharkType.ice, SharkType.narwhal, SharkType.horror]) QZMTool.UnlockShark(shark, "");
        SetDate("2026-12-25T12:00");
        Frames(2);
        Assert.Equal("weekend4", QZMRandomPack.getCurrentPackProduct()!.AnalyticsName);
        QZMTool.UnlockShark(SharkType.robo, "");
        Frames(2);
        Assert.Null(Button);
    }
}
