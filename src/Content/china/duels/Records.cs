/*
 * Builds the scrolling list of past duels and a single record cell inside it, which
 * Popup_PVPBattleRecord receives as its pattern. Build makes the list, the cell and its button,
 * then Fill puts the opponent's head and name on the left and the outcome on the right. AddGain
 * and AddUnclaimed place two alternative displays in the same outcome area. Parts for different
 * results lie on top of each other, and QZMPVPBattleRecordView gets a field for each so it can
 * choose.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china.duels;

/// <summary>The list of past duels.</summary>
internal static class Records
{
    private static readonly Vector2 size = new(1240, 540), rowSize = new(1160, 136);

    /// <summary>Nearly white: each row gives it the colour of its outcome.</summary>
    private static readonly Skin tinted = new() { Top = Colour.White, Bottom = Colour.Hex("C8C8C8"), RimWidth = 0, Radius = 26, Shadow = 0 };

    private static readonly Skin row = new() { Top = Colour.Hex("2C6CAC"), Bottom = Colour.Hex("174680"), RimWidth = 4, Radius = 32, Shadow = 0.25f };

    [Template(PrefabPath.pvpRecords)]
    private static void Build(Thing root)
    {
        root.Add<Area>().Size = size;
        // The list is 1208 wide and sits against the left edge, which leaves 32 at the right for
        // the bar of 16. A cell, 1160 + 40 = 1200 wide, just fits in it.
        var list = Ui.Scroll(root, new Vector2(-16, 0), size - new Vector2(32, 0), 0);
        Ui.ScrollBar(root, list, Side.Right.At(-4, 0), new Vector2(16, size.Y - 20)).Navigation = Navigation.None;
        // The cell leaves room for its button to grow.
        var cell = Ui.Area(list.Content!.Thing, "Record", default, rowSize + new Vector2(40, 18)).Thing;
        root.Add<Popup_PVPBattleRecord>().m_qzmPVPBattleRecordView = cell;
        var view = cell.Add<QZMPVPBattleRecordView>();
        var face = Ui.Button(cell, "", row, default, rowSize, view.OnFindClick, "BtnRecord");
        face.Moves = false;
        Fill(face.Thing, view);
    }

    private static void Fill(Thing face, QZMPVPBattleRecordView view)
    {
        view.m_imageProfileIcon = Ui.Image(face, null, Side.Left.At(16, 0), new Vector2(108), "Head");
        view.m_textProfileName = DuelWidgets.Name(face, 40, Side.Left.At(144, 2), new Vector2(330, 60));
        view.m_textProfileName.Align = Side.Left;
        view.bgRight = Ui.Panel(face, tinted, Side.Right.At(-10, 0), new Vector2(660, 116), "Outcome");
        var right = view.bgRight.Thing;
        view.m_textWaitResult = Frames.Text(right, "QZM_PVP_WAITING", 44, new Vector2(0, 2), new Vector2(560, 64)).Thing;
        // The waiting text and this area are siblings, so either can be shown without the other.
        // The three verdicts inside share one place and are all left on here.
        var result = view.m_result = Ui.Area(right, "Result").Thing;
        Thing Verdict(string key) => Frames.Text(result, key, 60, new Vector2(-210, 2), new Vector2(190, 84)).Thing;
        view.m_resultVictory = Verdict("QZM_PVP_VICTORY");
        view.m_resultDefeat = Verdict("QZM_PVP_DEFEAT");
        view.m_resultDraw = Verdict("QZM_PVP_DRAW");
        AddGain(result, view);
        AddUnclaimed(result, view);
        // This has to stay last, as children added afterwards would be missed. It goes through the
        // children and leaves out the face itself, which is the button that must take the tap.
        foreach (var child in face.Children) DuelWidgets.Untouchable(child);
    }

    private static void AddGain(Thing result, QZMPVPBattleRecordView view)
    {
        // Caption, icon and amount stand in a row: the caption ends at 89, the icon covers 98 to
        // 162 and the amount starts at 174. Widening one means moving the others.
        view.m_textRewardAmount = Ui.Label(result, "", 50, new Vector2(244, 2), new Vector2(140, 70), name: "Amount");
        (view.m_textRewardAmount.Align, view.m_textRewardAmount.Fits) = (Side.Left, true);
        // It comes and goes with the amount.
        var caption = Frames.Text(view.m_textRewardAmount.Thing, TextKey.claimReward, 34, new Vector2(-240, 0), new Vector2(170, 50));
        view.m_textLabelReward = caption.Get<UILocalizePro>()!;
        (view.m_imageRewardCoins, view.m_imageRewardGems, view.m_imageRewardPoint) = Kinds(result, new Vector2(130, 2), 64);
    }

    private static void AddUnclaimed(Thing result, QZMPVPBattleRecordView view)
    {
        // The halo is added before the icons so that it lies behind them. The label that follows
        // covers 75 to 305, the same stretch as the icon and amount of a gain, so the two displays
        // are not meant to be seen together.
        view.imageTopLight = Halo.Add(result, new Vector2(-10, 0), 170, Colour.White).Thing;
        (view.m_imageTopCoins, view.m_imageTopGems, view.m_imageTopPoint) = Kinds(result, new Vector2(-10, 0), 80);
        view.m_textUnclaimedLabel = Ui.Panel(result, Skin.Buy, new Vector2(190, 0), new Vector2(230, 88), "Unclaimed").Thing;
        Frames.Text(view.m_textUnclaimedLabel, "QZM_PVP_UNCLAIMED", 40, new Vector2(0, 5), new Vector2(190, 56), Skin.Buy.Text);
        view.m_resultTip = Ui.Panel(result, Skin.Danger.Round, new Vector2(298, 34), new Vector2(46), "Tip").Thing;
        Ui.Label(view.m_resultTip, "!", 28, new Vector2(0, 3));
    }

    /// <summary>
    /// Stacks the three icons at one spot, all hidden, so that the view can turn on the one it
    /// needs. Callers unpack the result by position, so the order coins, gems, points must hold.
    /// </summary>
    private static (Thing Coins, Thing Gems, Thing Points) Kinds(Thing parent, Vector2 at, float edge)
    {
        Thing Hidden(Sprite icon)
        {
            var thing = Ui.Image(parent, icon, at, new Vector2(edge)).Thing;
            thing.On = false;
            return thing;
        }
        return (Hidden(Icons.Coin), Hidden(Icons.Gem), Hidden(EditionPictures.Pearl));
    }
}
