/*
 * Builds the reward calendar and the window of a single reward, and stores their widgets in the
 * popup components. Calendar makes a masked window with a row of day heads above a row of rewards,
 * and puts just one template of each kind into them; filling the rows is left to the popup. Day
 * and Reward build those templates, and SingleReward uses Reward again for its box.
 */
using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.store.OfferParts;

namespace SharkTide.Content.frontend;

/// <summary>The calendar that is shared with the sibling game, and the window of a single reward.</summary>
internal static class XpromoPopups
{
    /// <summary>
    /// Shared on purpose: the rows' areas have the size of the templates inside them, and both
    /// windows use the same size of button.
    /// </summary>
    private static readonly Vector2 cellSize = new(400, 400), headSize = new(330, 84), buttonSize = new(460, 100);

    [Template("UIPrefabs/Popups/Popup_Xpromo")]
    private static void Calendar(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_Xpromo>(root, "TID_XPROMO_TITLE", new Vector2(1640, 820));
        Frames.ShortenRibbon(root);
        popup.m_showCurrencyBar = true;
        // Room for three cells of 400 with 96 to spare; the mask cuts off what lies beyond.
        var window = Ui.Area(content, "Window", new Vector2(0, 50), new Vector2(1296, 580)).Thing;
        window.Add<Mask>();
        window.Add<EmptyGraphic>();
        // Heads span 196 to 280 and rewards -254 to 146, inside the window's half height of 290.
        // The 50 between them is where Day hangs its clock.
        var (days, rewards) = (Ui.Area(window, "Days", new Vector2(0, 238), headSize), Ui.Area(window, "Rewards", new Vector2(0, -54), cellSize));
        // Only the row of rewards is given to the scroll as its content. The row of days is not,
        // so keeping the two in step is work for other code.
        popup.m_scroll = window.Add<ScrollSnapContent>();
        (popup.m_scroll.m_content, popup.m_scroll.m_center) = (rewards, window.Get<Area>());
        window.Add<ScrollSnapDrag>();
        popup.m_dayTemplate = Day(days.Thing);
        popup.m_ownRewardTemplate = Reward(rewards.Thing, "Own", default, Water, Icons.Fin);
        popup.m_siblingRewardTemplate = Reward(rewards.Thing, "Sibling", default, StoreParts.Sunny, SiblingPictures.Logo);
        // The cast gives the list a type: its members are of two different classes, and foreach
        // alone offers the brackets no target.
        foreach (var cell in (Component[])[popup.m_dayTemplate, popup.m_ownRewardTemplate, popup.m_siblingRewardTemplate])
        {
            cell.Thing.Add<Button>().Navigation = Navigation.None;
        }
        popup.m_arrowLeft = NewsPopups.Arrow(content, -1, 712, popup.OnButton_ArrowLeft);
        popup.m_arrowRight = NewsPopups.Arrow(content, 1, 712, popup.OnButton_ArrowRight);
        // The handler passes a fixed 0, whichever day is scrolled into view.
        popup.m_buttonLabel = StoreParts.BuyButton(content, new Vector2(0, -278), () => popup.OnButton_DayX(0), buttonSize);
        // BuyButton returns the label, and the button is the thing right above it. With another
        // layer between them, the lookup of Button below would find nothing and fail.
        popup.m_collectButton = popup.m_showDefaultButtonForConsole = popup.m_buttonLabel.Thing.Parent!;
        // The same green, but nothing is paid here.
        popup.m_collectButton.Get<Button>()!.IsCostly = false;
    }

    private static XPromoDayView Day(Thing parent)
    {
        var head = Ui.Area(parent, "Day", default, headSize).Thing;
        var view = head.Add<XPromoDayView>();
        // Stands to the right of the head, from 196 to 244 where the head ends at 165, and so
        // points on to the next day.
        view.m_separator = Ui.Image(head, Icons.Right, new Vector2(220, 0), new Vector2(48), "Separator").Thing;
        // The three backgrounds cover the same area, one for each state of the day. All are built
        // here and none is hidden, so the view has to leave just one on.
        view.m_bgNonClaimable = Ui.Panel(head, Skin.Pill, default, headSize, "Later").Thing;
        view.m_bgClaimed = Ui.Panel(head, Skin.Back, default, headSize, "Claimed").Thing;
        view.m_bgClaimable = Ui.Panel(head, Skin.Go, default, headSize, "Today").Thing;
        view.m_dayLabel = Line(head, "Number", 46, new Vector2(0, 4), 200);
        view.m_clockLabel = Line(head, "Clock", 34, new Vector2(0, -66), headSize.X, Texts.Golden);
        view.m_tick = Tick(head, new Vector2(122, 4), 54);
        return view;
    }

    private static Thing Tick(Thing parent, Vector2 at, float size)
    {
        var tick = Ui.Image(parent, Icons.Tick, at, new Vector2(size), "Tick");
        tick.Colour = TickGreen;
        return tick.Thing;
    }

    /// <summary>The mark in its corner says in which game the reward waits.</summary>
    private static XpromoRewardView Reward(Thing parent, string name, Vector2 at, Skin skin, Sprite logo)
    {
        var cell = Ui.Panel(parent, skin, at, cellSize, name).Thing;
        var view = cell.Add<XpromoRewardView>();
        // Added first, to lie behind the picture. The tick comes last, because it has to lie over
        // it.
        Rays(cell, new Vector2(0, 14), 340);
        view.m_ImgReward = Ui.Image(cell, Icons.Gift, new Vector2(0, 24), new Vector2(236), "Picture");
        view.m_logo = Ui.Image(cell, logo, new Vector2(-146, 146), new Vector2(76), "Logo");
        view.m_txtReward = Line(cell, "Text", 48, new Vector2(0, -152), 250);
        view.m_currencyReward = Ui.Image(cell, Icons.Coin, new Vector2(-148, -150), new Vector2(56), "Currency");
        // Centred 96 to the right and 30 below the middle, so it covers a corner of the picture
        // and leaves the rest to be seen.
        view.m_tick = Tick(cell, new Vector2(96, -30), 170);
        return view;
    }

    /// <summary>Its close button appears when the reward is taken: the menu would offer a waiting one again at once.</summary>
    [Template("UIPrefabs/Popups/Popup_XpromoReward")]
    private static void SingleReward(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_XpromoReward>(root, "FE_SCREEN_XpromoReward", new Vector2(1180, 680), hasClose: false);
        popup.m_showCurrencyBar = true;
        // The skin and the sibling's logo are fixed here, while in the calendar they differ
        // between the two templates.
        popup.m_rewardBox = Reward(content, "Reward", new Vector2(-300, 10), Royal, SiblingPictures.Logo);
        popup.m_description = Lines(content, "Description", 46, new Vector2(230, 76), new Vector2(560, 270));
        // One thing fills both fields, so the button that collects is also the one a console
        // starts on.
        popup.m_collectButton = popup.m_showDefaultButtonForConsole =
            Frames.Button(content, "TID_DAILYREWARD_COLLECT", Skin.Buy, new Vector2(230, -136), buttonSize, popup.OnButton_Collect).Thing;
    }
}
