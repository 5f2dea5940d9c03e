/*
 * Builds the pub page and wires it to a QZMMI_SH_SharkPub component. Everything hangs in one room
 * picture: three posters, each with a view of its own, and along the counter the day's tally, the
 * choice of tiers and the refresh button. Poster makes a poster's parts through AddSharkAndReward
 * and AddButtons and stores them in its view, which is left to fill the texts and choose what
 * shows. HomeMenu later passes the same component to PubSetup.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using static SharkTide.Content.china.home.HomeParts;

namespace SharkTide.Content.china.home;

/// <summary>The pub: three posters on the wall, and the day's tally chalked on the counter.</summary>
internal static class PubTab
{
    /// <summary>
    /// The height shared by the three things on the counter. Side by side they reach from -920 to
    /// 60, from 87 to 457 and from 489 to 919, so widening one means moving its neighbours.
    /// </summary>
    private const float CounterY = -366;

    private static readonly Skin slate = new()
    {
        Top = Colour.Hex("1E2C2A"), Bottom = Colour.Hex("2C403A"), Rim = Colour.Hex("C88A48"), RimWidth = 7, Radius = 14,
        IsSunken = true,
    };

    public static QZMMI_SH_SharkPub Build(Thing menu)
    {
        var pub = Ui.Full(menu, "SharkPub").Thing.Add<QZMMI_SH_SharkPub>();
        // The menu hides the first child while a task is set up.
        var room = Ui.Image(pub.Thing, PubPictures.Room, name: "Room").Thing;
        // A poster's index here is also its place on the wall, from left to right.
        pub.m_pubViews = [Poster(room, 0), Poster(room, 1), Poster(room, 2)];
        // Day halves this panel's width for its two sides, 490 each. It returns five parts in a
        // fixed order, and as several share a type, a mix-up in the assignment would still
        // compile.
        var day = Ui.Panel(room, slate, new Vector2(-430, CounterY), new Vector2(980, 88), "Day").Thing;
        (pub.m_lab_GetedPubNum, pub.m_obj_AllNotComplete, pub.m_lab_BotttomCountdown, pub.m_obj_AllComplete,
            pub.m_lab_RestCountdown) =
            Day(day, Texts.Small with { IsBold = true });
        pub.m_lab_MaxRefreshLevel = RefreshLevel(room, new Vector2(272, CounterY), new Vector2(370, 88),
            pub.OnButton_ShowRefreshPub);
        AddRefresh(pub, room);
        return pub;
    }

    private static void AddRefresh(QZMMI_SH_SharkPub pub, Thing room)
    {
        // The button's own text stays empty, since its face is put together by hand: picture,
        // word, coin and cost.
        var button = Ui.Button(room, "", Skin.Buy, new Vector2(704, CounterY), new Vector2(430, 96), pub.OnButton_PubRefresh, "Btn_Refresh").Thing;
        pub.m_fxRefreshTask = button.Add<UIColorFX>();
        Decor(button, HomePictures.Refresh, new Vector2(-160, 5), new Vector2(54));
        Frames.Text(button, "QZM_HOME_BAR_REFRESH", 40, new Vector2(-48, 5), new Vector2(156, 52));
        Decor(button, Icons.Coin, new Vector2(66, 5), new Vector2(50));
        pub.m_lab_RefreshCost = Line(button, "Cost", 40, new Vector2(144, 5), new Vector2(96, 52), Texts.Plain);
    }

    private static QZMMI_SH_SharkPubView Poster(Thing room, int slot)
    {
        // The middle poster is at 198 + 4 = 202 and its neighbours 414 to either side, at -212 and
        // 616.
        var sheet = Decor(room, PubPictures.Poster, new Vector2(SlotsX + 4 + (slot - 1) * (SlotSpacing + 10), 72),
            name: "Task" + slot).Thing;
        var view = sheet.Add<QZMMI_SH_SharkPubView>();
        view.m_lab_Title = Line(sheet, "Name", 42, new Vector2(0, 248), new Vector2(340, 56), Inked);
        // All rows of stars start hidden; the view has to turn on the one for its task's tier.
        view.m_parent_Stars = Stars(sheet, new Vector2(0, 178), QZMSharkHomeManager.PubTiers);
        AddSharkAndReward(view, sheet);
        view.m_lab_Desc = Line(sheet, "Desc", 30, new Vector2(0, -84), new Vector2(350, 44), Inked);
        view.m_progress = EditionWidgets.Progress(sheet, new Vector2(0, -140), new Vector2(330, 50));
        AddButtons(view, sheet, new Vector2(0, -232));
        // No handler is given, unlike the radio's lock, so a press does nothing until one is
        // attached.
        view.m_obj_BtnIsLock = Lock(sheet, new Vector2(158, 182), null);
        view.m_tran_IsLock = view.m_obj_BtnIsLock.Thing;
        return view;
    }

    private static void AddSharkAndReward(QZMMI_SH_SharkPubView view, Thing sheet)
    {
        // Once halved, the portrait of 310 measures 155 and fits in this water of 184 by 186.
        var water = Ui.Panel(sheet, ItemTile.Water, new Vector2(-84, 46), new Vector2(184, 186), "Water").Thing;
        // Portraits are painted for the size that they are given; the view halves it.
        view.m_img_Shark = Decor(water, Icons.Fin, default, new Vector2(310), "Shark");
        (view.m_img_Reward, view.m_img_RewardFrame) = Head(sheet, new Vector2(98, 72), 132, "Reward");
        view.m_img_Reward.KeepsShape = true;
        view.m_lab_RedAmount = Line(sheet, "Amount", 42, new Vector2(98, -34), new Vector2(160, 50), Texts.Golden);
        view.m_img_Mul = Ui.Panel(sheet, Skin.Danger, new Vector2(22, 122), new Vector2(112, 52), "Multiplier");
        view.m_img_Mul.Thing.LocalAngles = new Vector3(0, 0, 12);
        // A child of the tilted plate, so the text leans by the same 12 degrees.
        view.m_lab_Mul = Line(view.m_img_Mul.Thing, "Text", 30, new Vector2(0, 4), new Vector2(96, 40), Skin.Danger.Text);
    }

    /// <summary>
    /// All five faces of the button share one place and size, and this method hides none of them:
    /// the view must leave on just the one that suits the task.
    /// </summary>
    private static void AddButtons(QZMMI_SH_SharkPubView view, Thing sheet, Vector2 at)
    {
        view.m_obj_BtnStartTask = Frames.Button(sheet, "QZM_HOME_BAR_BTN01", Skin.Go, at, SlotButton, name: "Btn_Start").Thing;
        view.m_obj_BtnStopTask = Frames.Button(sheet, "QZM_HOME_BAR_BTN02", Skin.Danger, at, SlotButton, name: "Btn_Stop").Thing;
        // Says the same as the start button; only the video picture tells them apart.
        view.m_obj_BtnAD = Frames.Button(sheet, HomePictures.Video, "QZM_HOME_BAR_BTN01", Skin.Go, at, SlotButton, name: "Btn_AD").Thing;
        view.m_obj_BtnGetReward = Frames.Button(sheet, Icons.Gift, "QZM_HOME_RADIO_BTN02", Skin.Buy, at, SlotButton,
            name: "Btn_GetReward").Thing;
        // The cast gives the list a type, without which foreach can't run over it.
        foreach (var wanted in (Thing[])[view.m_obj_BtnStartTask, view.m_obj_BtnAD, view.m_obj_BtnGetReward]) wanted.Get<Button>()!.IsMain = true;
        view.m_obj_BtnStopTask.Get<Button>()!.IsCostly = true;
        // A plain panel, not a button: it only tells that there is no room.
        view.m_obj_BtnTaskUnempty = Ui.Panel(sheet, Skin.Cannot, at, SlotButton, "Unempty").Thing;
        Frames.Text(view.m_obj_BtnTaskUnempty, "QZM_HOME_BAR_FULL", 32, new Vector2(0, 4), new Vector2(280, 50), Skin.Cannot.Text);
    }
}
