/*
 * Builds the radio page and wires it to a QZMMI_SH_SharkRadio component. AddSet lays down the
 * case, the loudspeaker and the dial, Station makes each of the three windows, and the day's tally
 * and the refresh button follow. A station's buttons call the radio with their slot number, so one
 * component serves all three. Playing runs by itself each frame and moves only the badge and the
 * needle.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using static SharkTide.Content.china.home.HomeParts;

namespace SharkTide.Content.china.home;

/// <summary>The radio: each of its three stations is a lit window with a key below it.</summary>
internal static class RadioTab
{
    private const float LeftX = -640, DialY = 284;

    private static readonly TextStyle glowing = Texts.Small with { Colour = Colour.Hex("9CFFD2"), IsBold = true };

    private static readonly Skin window = new()
    {
        Top = Colour.Hex("0A3A4A"), Bottom = Colour.Hex("12808A"), Rim = Colour.Hex("C8923A"), RimWidth = 7, Radius = 40,
        Shadow = 0.4f, IsSunken = true,
    };

    private static readonly Skin display = new()
    {
        Top = Colour.Hex("08201E"), Bottom = Colour.Hex("12403A"), Rim = Colour.Hex("C8923A"), RimWidth = 4, Radius = 30,
        Shadow = 0, IsSunken = true,
    };

    public static QZMMI_SH_SharkRadio Build(Thing menu)
    {
        var root = Ui.Full(menu, "SharkRadio").Thing;
        var radio = root.Add<QZMMI_SH_SharkRadio>();
        AddSet(root);
        // The order must match the slot numbers, since the buttons of each station report that
        // number.
        radio.SetStations(Station(radio, 0), Station(radio, 1), Station(radio, 2));
        var day = Ui.Panel(root, display, new Vector2(SlotsX, -328), new Vector2(1160, 64), "Day").Thing;
        (radio.m_lab_GetedRadioNum, radio.m_obj_AllNotComplete, radio.m_lab_BotttomCountdown, radio.m_obj_AllComplete,
            radio.m_lab_RestCountdown) =
            Day(day, glowing);
        radio.m_lab_MaxRefreshLevel = RefreshLevel(root, new Vector2(LeftX, -200), new Vector2(350, 80),
            radio.OnButton_ShowRefreshRadio);
        AddRefresh(radio);
        return radio;
    }

    private static void AddSet(Thing root)
    {
        Decor(root, RadioPictures.Aerial, new Vector2(30, 452));
        Decor(root, RadioPictures.Case, new Vector2(0, -16));
        // Both of its fields must be set before its first frame, as Frame uses them unchecked.
        var playing = root.Add<Playing>();
        playing.Badge = Decor(root, RadioPictures.Badge, new Vector2(LeftX, 167)).Thing;
        var dial = Decor(root, RadioPictures.Dial, new Vector2(SlotsX, DialY)).Thing;
        // Eleven marks, both ends included, from 88 at -500 to 108 at 500; the fourth, for
        // example, reads 94 at -200.
        for (var i = 0; i <= 10; i++) Ui.Label(dial, $"{88 + 2 * i}", 26, new Vector2(-500 + 100 * i, 14), style: Inked);
        // Hangs on the dial, so its offset counts from the dial's middle, not the screen's. Frame
        // relies on that.
        playing.Needle = Ui.Panel(dial, Skin.Red, default, new Vector2(8, 76), "Needle").Area;
    }

    private static QZMMI_SH_SharkRadio.Station Station(QZMMI_SH_SharkRadio radio, int slot)
    {
        // The windows stand 404 - 8 = 396 apart, at -198, 198 and 594, and being 376 wide leave 20
        // between them.
        var card = Ui.Panel(radio.Thing, window, new Vector2(SlotsX + (slot - 1) * (SlotSpacing - 8), -30), new Vector2(376, 510), "Station" + slot).Thing;
        Decor(card, ItemTile.Rays, new Vector2(0, 40), new Vector2(320, 280)).Alpha = 0.55f;
        // Shares the middle of the window with the head below: one place for two kinds of reward.
        var reward = Decor(card, Icons.Coin, new Vector2(0, 56), new Vector2(150), "Reward");
        reward.KeepsShape = true;
        var (head, frame) = Head(card, new Vector2(0, 58), 142);
        // Low enough to leave the words above it clear of the ring around it.
        var (key, size) = (new Vector2(0, -194), SlotButton with { Y = 88 });
        // Both buttons lie on the same spot, so only one of them should be on at a time. Each
        // handler keeps the slot of its own call.
        var watch = Frames.Button(card, HomePictures.Video, "QZM_HOME_RADIO_BTN01", Skin.Go, key, size, () => radio.OnButton_AD(slot), "Btn_AD");
        var take = Frames.Button(card, Icons.Gift, "QZM_HOME_RADIO_BTN02", Skin.Buy, key, size, () => radio.OnButton_GetReward(slot), "Btn_GetReward");
        // Only watching is marked as leading away; both are main buttons.
        watch.IsMain = watch.LeadsAway = take.IsMain = true;
        // The parts are passed by position, and several have the same type, so their order must
        // follow the constructor's. They are also created in this order, as arguments are
        // evaluated from left to right.
        return new(Line(card, "Name", 40, new Vector2(0, 208), new Vector2(330, 54), Texts.Plain),
            Line(card, "Amount", 46, new Vector2(0, -57), new Vector2(260, 58), Texts.Golden), reward, head, frame,
            Line(card, "Desc", 26, new Vector2(0, -108), new Vector2(340, 36), glowing),
            Stars(card, new Vector2(0, 158), QZMSharkHomeManager.RadioTiers),
            watch.Thing, take.Thing,
            Lock(card, new Vector2(136, 92), () => radio.OnButton_IsLock(slot)).Thing);
    }

    private static void AddRefresh(QZMMI_SH_SharkRadio radio)
    {
        var button = Ui.Button(radio.Thing, "", Skin.Buy, new Vector2(LeftX, -90), new Vector2(350, 116),
            radio.OnButton_RadioRefresh, "Btn_Refresh").Thing;
        var style = Texts.Plain;
        radio.m_UCF_RefreshBtn = button.Add<UIColorFX>();
        Decor(button, HomePictures.Refresh, new Vector2(-114, 5), new Vector2(64));
        // As built, the caption reaches down to -21 and the countdown up to -1, so they overlap
        // until one is moved or hidden. The radio is given the caption's Area and the Things of
        // clock and countdown, with which it can do either.
        radio.m_tran_RefreshBtnLabelFrist =
            Frames.Text(button, "QZM_HOME_RADIO_REFRESH", 42, new Vector2(40, 5), new Vector2(220, 52), style).Area;
        radio.m_tran_RefreshBtnImgThird = Decor(button, Icons.Clock, new Vector2(-40, -20), new Vector2(30)).Thing;
        radio.m_lab_RefreshBtnLabel = Line(button, "Countdown", 30, new Vector2(58, -20), new Vector2(150, 38), style);
        radio.m_tran_RefreshBtnLabelSecond = radio.m_lab_RefreshBtnLabel.Thing;
    }

    /// <summary>The loudspeaker throbs, and the needle seeks the station that the player points at.</summary>
    private sealed class Playing : Component
    {
        [Stored] public Thing Badge = null!;
        [Stored] public Area Needle = null!;

        protected override void Frame()
        {
            var time = (float)Clock.RealNow;
            // The fourth power keeps the badge near its normal size for most of a beat and swells
            // it briefly, to 1.07 at most. A beat lasts pi / 5.8, about 0.54 seconds.
            Badge.LocalScale = new Vector3(1 + 0.07f * MathF.Pow(MathF.Abs(MathF.Sin(time * 5.8f)), 4));
            // With keys the needle follows the selected thing; with none selected, or without
            // keys, it follows the pointer.
            var pointed = Interface.IsByKeys && Interface.Selected.OrNone() is { } selected ? selected.Position.X
                : Input.Pointer.X;
            // Turns a place on the screen into one on the dial: at a width of 1920, 1158 - 960 -
            // 198 = 0, the middle. The sway is added after the clamp, so the needle still trembles
            // at the ends, up to 496.
            var wanted = Math.Clamp(pointed - Interface.Size.X / 2 - SlotsX, -490, 490) + 6 * MathF.Sin(time * 2);
            // Covers 15 % of the remaining way each frame: towards 100 it goes from 0 to 15, then
            // to 27.75, so it slows as it arrives.
            Needle.setPos(Maths.Lerp(Needle.Offset.X, wanted, 0.15f));
        }
    }
}
