/*
 * Builds the three windows of a contest as templates: Info with the podium, Leaderboard with a
 * scrolling list, and Reward with the prize won. They lay out the parts and store them in fields
 * of their popups, and the buttons call methods of those popups. Podium makes one step for each
 * skin in steps, and RankRow makes the hidden row that the leaderboard gets as its entry template.
 * Info and Reward both fill a LiveEventInfoPrizeView with a picture, a band and a reward text.
 * SignOfEvent swaps in the picture of the current event when the window first runs.
 */
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.store.OfferParts;

namespace SharkTide.Content.frontend;

/// <summary>The three windows of a contest: its prizes on a podium, its ranking, and what the player has won.</summary>
internal static class EventPopups
{
    private const float StepWidth = 252, Ground = -222;

    private static readonly Vector2 buttonSize = new(380, 112);

    /// <summary>From the winner's down.</summary>
    private static readonly Skin[] steps =
        [Step("FFE27A", "F0A01C"), Step("F2F7FB", "9FB4CA"), Step("F5B987", "C46A2E"), Step("7CF2DA", "14A9A6"), Step("8CD2FF", "2E86D8")];

    private static Skin Step(string top, string bottom) =>
        new() { Top = Colour.Hex(top), Bottom = Colour.Hex(bottom), RimWidth = 4, Radius = 18, Gloss = 0.4f };

    [Template("UIPrefabs/Popups/Popup_LiveEventInfo")]
    private static void Info(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_LiveEventInfo>(root, "FE_EVENT_NAME_GENERIC", new Vector2(1440, 880));
        Frames.ShortenRibbon(root);
        var task = Ui.Panel(content, Skin.Paper, new Vector2(134, 270), new Vector2(1020, 160), "Task").Thing;
        // The trophy gives way to the picture of the event in the first frame, and stays if there
        // is no current event.
        Ui.Image(task, MenuIcons.Trophy, Side.Left.At(22), new Vector2(124), "Sign").Thing.Add<SignOfEvent>();
        popup.m_messageLabel = Lines(task, "Message", 42, new Vector2(70, 0), new Vector2(820, 136));
        (popup.m_messageLabel.Style, popup.m_messageLabel.Align) = (Texts.Dark, Side.Left);
        popup.m_Prizes = new LiveEventInfoPrizeView[steps.Length];
        // The number of skins decides the number of prizes. Podium centres its places around index
        // 2, so a sixth skin would also need a new spacing there.
        for (var i = 0; i < steps.Length; i++) popup.m_Prizes[i] = Podium(content, i);
        // Has to follow the loop, since it hangs on the winner's stand. Measured from the foot of
        // that stand, it sits at the upper right corner of the prize picture, whose top is at
        // about 507.
        popup.m_infoButton = Ui.IconButton(popup.m_Prizes[0].Thing, Icons.Info, Skin.Back, new Vector2(95, 506), 68, popup.OnButtonClick_Info, "BtnInfo").Thing;
        var buttons = Ui.Area(content, "Buttons", new Vector2(0, -304), new Vector2(900, 120)).Thing;
        Ui.Arrange<Row>(buttons, 40).Align = Side.Centre;
        popup.m_LeaderboardButtonGO = Frames.Button(buttons, Icons.Crown, "FE_EVENT_LEADERBOARD_BUTTON", Skin.Back, default, buttonSize,
            popup.OnButtonClick_Leaderboard, "BtnLeaderboard").Thing;
        popup.m_showDefaultButtonForConsole = Frames.Button(buttons, "FE_EVENT_JOIN", Skin.Go, default, buttonSize, popup.OnAcceptClicked).Thing;
    }

    private static LiveEventInfoPrizeView Podium(Thing content, int place)
    {
        // The winner stands out with a step of 300 and a picture of 220. The others shrink evenly:
        // place 1 gets 208 and 190, place 4 gets 142 and 160.
        var (height, picture) = (place == 0 ? 300 : 230 - 22 * place, place == 0 ? 220 : 200 - 10 * place);
        // The stand has no size and lies on the ground line, so heights below count up from its
        // foot. The places are 260 apart, from -520 for the winner at the left to 520.
        var stand = Ui.Area(content, "Prize" + place, new Vector2((place - 2) * (StepWidth + 8), Ground), Vector2.Zero).Thing;
        var view = stand.Add<LiveEventInfoPrizeView>();
        // With its middle 0.44 of its size above the step, the picture reaches 0.06 of it below
        // the edge, about 13 for the winner, and so seems to stand on the step.
        var onTop = new Vector2(0, height + picture * 0.44f);
        // Comes before the step and the picture so that the rays lie behind both.
        if (place == 0) Rays(stand, onTop, 300);
        Ui.Panel(stand, steps[place], new Vector2(0, height / 2f), new Vector2(StepWidth, height), "Step");
        view.m_rewardSprite = Ui.Image(stand, Icons.Gift, onTop, new Vector2(picture), "Picture");
        // The plate starts 14 above the ground, and the band is centred between its top and the
        // top of the step: (300 + 144) / 2 = 222 for the winner, (208 + 68) / 2 = 138 for place 1.
        var plate = new Vector2(StepWidth - 28, place == 0 ? 130 : 54);
        // In the middle of what the plate leaves free: prizes reach a little over the edge on which they stand.
        view.m_topXLabel = Line(stand, "Band", 44, new Vector2(0, (height + 14 + plate.Y) / 2), StepWidth - 24, Texts.Headline);
        var tag = Ui.Panel(stand, Skin.Well, new Vector2(0, 14 + plate.Y / 2), plate, "Plate").Thing;
        view.m_rewardLabel = Lines(tag, "Reward", 34, default, plate - new Vector2(16, 6));
        return view;
    }

    [Template("UIPrefabs/Popups/Popup_LiveEventLeaderboard")]
    private static void Leaderboard(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_LiveEventLeaderboard>(root, "FE_EVENT_LEADERBOARD_BUTTON", new Vector2(1280, 900));
        FrameReef.Clear(root);
        Frames.ShortenRibbon(root);
        // Hangs on the parent of the content, so it can still be seen while the content is hidden.
        var wait = Ui.Image(content.Parent!, Icons.Star, default, new Vector2(140), "Spinner").Thing;
        // A full turn ends at the angle where it began, so with the even speed set below there is
        // no jump when it starts over.
        var turn = Swing(wait, Tween.TweenType.Rotation, Vector3.Zero, new Vector3(0, 0, -360));
        (turn.m_tweenEffect, turn.m_playOnAwake) = (Tween.TweenEffect.Lineal, true);
        var well = Ui.Panel(content, Skin.Well, new Vector2(0, 58), new Vector2(1160, 604), "Board").Thing;
        // Shifted 20 to the left, the list ends at 520 in a well that reaches to 580, which leaves
        // room for the scroll bar between 536 and 562.
        var scroll = Ui.Scroll(well, new Vector2(-20, 0), new Vector2(1080, 580), 0);
        (popup.m_scrollView, popup.m_scrollContent) = (scroll.Get<Area>()!, scroll.Content!);
        popup.m_leaderboardGO = scroll.Content!.Thing;
        // The row is made inside the list itself and stays off, so it is no entry but takes a
        // place among the children of the list.
        popup.m_leaderboardEntryTemplateGO = RankRow(popup.m_leaderboardGO);
        popup.m_showDefaultButtonForConsole = Ui.ScrollBar(well, scroll, Side.Right.At(-18, 0), new Vector2(26, 570)).Thing;
        popup.m_noEntriesLabel = Frames.Text(well, "FE_EVENT_LEADERBOARD_EMPTY", 48, new Vector2(0, -170), new Vector2(1000, 80));
        // Rays and trophy are children of the label, so they come and go with the message that
        // there are no entries.
        Rays(popup.m_noEntriesLabel.Thing, new Vector2(0, 226), 430);
        Ui.Image(popup.m_noEntriesLabel.Thing, MenuIcons.Trophy, new Vector2(0, 226), new Vector2(270));
        // The note for a running contest and the one for an ended contest use this same place, so
        // only one of them may be on at a time.
        var note = (At: new Vector2(-210, -316), Size: new Vector2(720, 60));
        popup.m_leaderboardButtonGO = Frames.Text(content, "FE_EVENT_LEADERBOARD_RUNNING", 36, note.At, note.Size).Thing;
        popup.m_endedLabel = Frames.Text(content, "FE_EVENT_RESULT_ENDED", 44, note.At, note.Size, Texts.Golden);
        popup.m_ShowPrizesButtonGO = Frames.Button(content, Icons.Gift, "FE_EVENT_VIEW_PRIZES", Skin.Go, new Vector2(390, -316), buttonSize,
            popup.OnButton_ViewPrizes, "BtnPrizes").Thing;
        // Downwards the keys would have to scroll through the whole list first.
        var prizes = popup.m_ShowPrizesButtonGO.Get<Button>();
        // Left and right both lead to the prizes button, so either key gets out of the bar.
        popup.m_showDefaultButtonForConsole.Get<ScrollBar>()!.Neighbours(left: prizes, right: prizes);
    }

    private static Thing RankRow(Thing list)
    {
        // The height comes from the popup class, so the row and any reckoning there with RowHeight
        // agree. The card is 116 high and has to fit into it.
        var thing = Ui.Area(list, "Row", default, new Vector2(1080, Popup_LiveEventLeaderboard.RowHeight)).Thing;
        var row = thing.Add<LiveEventLeaderboardEntry>();
        row.m_bgImage = Ui.Panel(thing, Step("FFFFFF", "DCE6EE"), default, new Vector2(1064, 116), "Card");
        (row.m_myPlayerColor, row.m_nonPlayerColor) = (Colour.Hex("FFD84A"), Colour.Hex("E4F6FF"));
        // The medals lie on top of each other at one spot, in the order of EventPictures.Medals,
        // so no more than one should be on.
        row.m_medals = Array.ConvertAll(EventPictures.Medals, medal => Ui.Image(thing, medal, Side.Left.At(24), new Vector2(88), "Medal").Thing);
        // Here x is the left end of the cell, counted from the left side of the row. The cells run
        // from 124 to 334, 346 to 714 and 726 to 1040, with 12 between them, so a wider cell has
        // to push the next one along. The score is aligned to the right, which lets the figures of
        // all rows end on one line.
        Label Cell(string name, float size, float x, float width, Vector2 side)
        {
            var label = Line(thing, name, size, Side.Left.At(x), width, Texts.Dark);
            label.Align = side;
            return label;
        }
        row.m_positionLabel = Cell("Position", 42, 124, 210, Side.Left);
        (row.m_nameLabel, row.m_scoreLabel) = (Cell("Name", 40, 346, 368, Side.Left), Cell("Score", 46, 726, 314, Side.Right));
        thing.On = false;
        return thing;
    }

    [Template("UIPrefabs/Popups/Popup_LiveEventReward")]
    private static void Reward(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_LiveEventReward>(root, "FE_EVENT_NAME_GENERIC", new Vector2(1300, 800));
        popup.m_showCurrencyBar = true;
        Frames.ShortenRibbon(root);
        var stage = Ui.Panel(content, Royal, new Vector2(-350, 0), new Vector2(460, 600), "Prize").Thing;
        Rays(stage, new Vector2(0, 20), 440).Get<Image>()!.Colour = Colour.Hex("FFE27A");
        // The same view as on the podium, so whatever fills a prize there can fill this one; it
        // needs the picture, the band and the reward text set below.
        var prize = popup.m_prizeView = stage.Add<LiveEventInfoPrizeView>();
        prize.m_rewardSprite = Ui.Image(stage, Icons.Gift, new Vector2(0, 20), new Vector2(300), "Picture");
        prize.m_topXLabel = Line(stage, "Band", 64, new Vector2(0, 236), 400, Texts.Golden);
        prize.m_rewardLabel = Lines(stage, "Reward", 50, new Vector2(0, -214), new Vector2(420, 140));
        popup.m_messageLabel = Line(content, "Message", 52, new Vector2(250, 268), 640, Texts.Headline);
        var letter = Ui.Panel(content, Skin.Paper, new Vector2(250, 26), new Vector2(660, 390), "Letter").Thing;
        popup.m_prizeMessageLabel = Lines(letter, "Result", 36, default, new Vector2(610, 364));
        popup.m_prizeMessageLabel.Style = Texts.Dark;
        popup.m_showDefaultButtonForConsole = Frames.Button(content, "FE_EVENT_RESULT_TAKE", Skin.Buy, new Vector2(250, -246), buttonSize,
            popup.OnAcceptClicked).Thing;
    }

    /// <summary>Gives its image the picture of the shown event.</summary>
    internal sealed class SignOfEvent : Component
    {
        /// <summary>
        /// Reads the event once, in the first frame and not while the template is built. It needs
        /// an Image on the same thing, and does nothing if there is no current event.
        /// </summary>
        protected override void FirstFrame()
        {
            if (ZELK.LiveEvents.LiveEventsManager.Instance.CurrentLiveEvent is { } shown) Get<Image>()!.Sprite = LiveEventIconView.IconOf(shown);
        }
    }
}
