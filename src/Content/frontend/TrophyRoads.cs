/*
 * Builds the widget trees of two track windows and hands each widget to a field of the popup
 * component, which has to fill and drive them. Both templates go the same way: Frames.Popup makes
 * the window, the window's own bars and labels follow, a loop calls Step once per reward, and
 * AddCollect adds the shared button. Step and AddCollect see the popups and views only through
 * TrophyRoadPopup and TrophyStepView, so a change there reaches both windows.
 */
using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.ModeParts;

namespace SharkTide.Content.frontend;

/// <summary>The two windows that show a track as a row of steps: that of a hunt for pieces, and that of the clean-up.</summary>
internal static class TrophyRoads
{
    private static readonly Skin parchment = Card("F6DCA0", "D09A50"), lagoon = Card("6CE0D4", "178C9C");

    [Template("UIPrefabs/Popups/Popup_TrophyRoad")]
    private static void Hunt(Thing root)
    {
        const int steps = 5;
        var (popup, content) = Frames.Popup<Popup_TrophyRoad>(root, "FE_SCREEN_TrophyRoad", new Vector2(1500, 800));
        FrameReef.Clear(root);
        popup.m_descriptionLabel = OfferParts.Lines(content, "Description", 36, new Vector2(0, 255), new Vector2(1320, 110));
        popup.m_progresbar = Bar(content, Skin.Gold, new Vector2(-10, -120), new Vector2(1100, 40));
        popup.m_iconToCollect = Picture(content, Icons.Map, new Vector2(-600, 70), 150, "Collectable");
        popup.m_collectablesCollectedLabel = OfferParts.Line(content, "Collected", 48, new Vector2(-600, -44), 170, Texts.Golden);
        popup.m_rewardsView = new Popup_TrophyRoad.RewardView[steps];
        for (var i = 0; i < steps; i++)
        {
            // The slot and the local hold the same object, so what Step writes into the view is
            // seen through the array. RewardView must therefore stay a class.
            var view = popup.m_rewardsView[i] = new Popup_TrophyRoad.RewardView();
            // Centres run from -340 to 540, so cards 190 wide stand 30 apart. A sixth would centre
            // on 760, past the window's half width of 750: raising the count needs a tighter pitch
            // too. The info button comes back as an out value because the two view classes keep it
            // in differently named fields.
            var step = Step(content, popup, view, i, new Vector2(-340 + 220 * i, 60), parchment, out view.m_infoIcon);
            view.m_collectableIcon = Picture(step, Icons.Map, new Vector2(-62, -180), 60, "Piece");
        }
        popup.m_morePartText = Frames.Text(content, "TID_TROPHY_ROAD_MORE", 34, new Vector2(-510, -256), new Vector2(290, 50), Texts.Small).Thing;
        popup.m_timeToNextCollectables = OfferParts.Line(content, "Timer", 38, new Vector2(-170, -256), 370, Texts.Golden).LeftAligned();
        AddCollect(content, popup);
    }

    [Template("UIPrefabs/Popups/Popup_TrophyRoad_REZ")]
    private static void CleanUp(Thing root)
    {
        const int steps = 7;
        var (popup, content) = Frames.Popup<Popup_TrophyRoad_REZ>(root, "TID_REZ_POPUP_TITLE", new Vector2(1838, 800));
        FrameReef.Clear(root);
        (popup.m_amountArrow, popup.m_trashTubeParts) = Gauge(content, new Vector2(-760, 10), Popup_TrophyRoad_REZ.ArrowLow, Popup_TrophyRoad_REZ.ArrowHigh);
        popup.m_garbageCollected = OfferParts.Lines(content, "Counter", 28, new Vector2(-750, -240), new Vector2(170, 90));
        popup.m_progresbar = Bar(content, Skin.Green, new Vector2(120, -180), new Vector2(1440, 34));
        popup.m_rewardsView = new Popup_TrophyRoad_REZ.RewardView[steps];
        for (var i = 0; i < steps; i++)
        {
            var view = popup.m_rewardsView[i] = new Popup_TrophyRoad_REZ.RewardView();
            // Seven cards, centred from -500 to 742, leave gaps of 17. The last one ends at 837,
            // within the half width of 919.
            var step = Step(content, popup, view, i, new Vector2(-500 + 207 * i, 60), lagoon, out view.m_infoButton);
            Picture(step, ModePictures.Bottle, new Vector2(-62, -180), 56);
            view.m_tipBubble = Ui.Panel(step, Skin.Paper, new Vector2(0, 194), new Vector2(200, 100), "Tip").Thing.Hidden();
            // Steps 0 and 1 share the text that ends in 1, and step 6 takes the one that ends in
            // 6, so seven steps need six texts.
            Frames.Text(view.m_tipBubble, "TID_REZ_POPUP_TIP_" + Math.Max(i, 1), 26, default, new Vector2(170, 84), Texts.Dark).Wraps = true;
        }
        Frames.Text(content, "TID_REZ_POPUP_DESC", 32, new Vector2(-100, -262), new Vector2(1000, 90), Texts.Small).LeftAligned().Wraps = true;
        Ui.IconButton(content, Icons.Star, Skin.Back, new Vector2(-620, 270), 84, popup.OnButton_Glow, "ShimmerwaneIcon");
        AddCollect(content, popup);
    }

    private static void AddCollect(Thing content, TrophyRoadPopup popup)
    {
        popup.m_showCurrencyBar = true;
        Frames.ShortenRibbon(popup.Thing);
        popup.m_buttonCollect = Frames.Button(content, "TID_TROPHY_ROAD_COLLECT", Skin.Buy, Side.BottomRight.At(-30, 12), new Vector2(340, 104),
            popup.OnButton_Collect, "BtnCollect");
        // Reads the button stored just above, so it has to come after that assignment.
        popup.m_showDefaultButtonForConsole = popup.m_buttonCollect.Thing;
    }

    private static Thing Step(Thing content, TrophyRoadPopup popup, TrophyStepView view, int index, Vector2 at, Skin skin, out Thing info)
    {
        var size = new Vector2(190, 250);
        var step = Ui.Area(content, "Step" + index, at, size).Thing;
        // Added before the card and 16 larger in both directions, so that a rim of 8 shows around
        // it.
        view.m_glow = Ui.Panel(step, Lit, default, size + new Vector2(16), "Glow").Thing;
        view.m_grayFX = Ui.Panel(step, skin, default, size, "Card").Add<UIColorFX>();
        view.m_rewardIcon = Picture(step, Icons.Gift, new Vector2(0, 26), 140, "Reward");
        // Card and picture carry an effect of their own, so whoever greys a step has two of them
        // to drive.
        view.m_grayFX2 = view.m_rewardIcon.Add<UIColorFX>();
        view.m_rewarName = OfferParts.Line(step, "Name", 34, new Vector2(0, -84), 174);
        view.m_tick = Tick(step, new Vector2(40, 0), 110);
        // The handler captures this call's own index. Made straight in a caller's loop over i, the
        // handlers would share one variable and all report its final value.
        info = Ui.IconButton(step, Icons.Info, Skin.Back, Side.TopRight.At(8, 8), 60, () => popup.ShowItemInfo(index), "BtnInfo").Thing;
        // Hangs 27 below the card. The amount is moved 14 to the right because the callers put a
        // small picture at -62 on the returned step, over the plate's left end.
        var plate = Ui.Panel(step, Skin.Pill, new Vector2(0, -180), new Vector2(140, 56), "Requirement").Thing;
        view.m_collectablesAmountLabel = OfferParts.Line(plate, "Amount", 32, new Vector2(14, 0), 90);
        return step;
    }
}
