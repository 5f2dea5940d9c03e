/*
 * Builds the gate, its popups and two main menu buttons, each under the path in its Template
 * attribute. A popup method sets the size of its root, adds the view component where there is one,
 * then lays out parts and hands the view those it has to fill or switch. The view comes before the
 * buttons because their handlers are its methods. Tile, Advice, Words and Badge hold the layout
 * that repeats, and positions are fixed numbers that must add up to the popup's size.
 */
using QZM;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using static IAPRechargeRewards_CN;

namespace SharkTide.Content.china;

/// <summary>The gate for minors, its messages, and its two buttons in the main menu.</summary>
internal static class GateTemplates
{
    /// <summary>
    /// Both names serve twice, as item keys in the reward list and as picture names under
    /// Textures/ShopIcons, so a new value has to fit both.
    /// </summary>
    private const string RewardSkin = "Skin GreatWhite Tidewatch", RewardItem = "Antidote";
    private const float Width = 1000;

    /// <summary>
    /// Three tiles with gaps of 20 take 3 * 304 + 2 * 20 = 952, which fits in Width.
    /// </summary>
    private static readonly Vector2 tileSize = new(304, 212), buttonSize = new(380, 120), besideShark = new(132, -10);

    private static Sprite? IconOf(string item) => Sprites.Get("Textures/ShopIcons/" + item);

    [Template("prefabs/KidsPolicyGameObject")]
    private static void Gate(Thing root)
    {
        // Offer shows these three rewards in the same order, with pictures chosen there by hand,
        // so a change here needs one there too.
        root.Add<QZMKidsValidate>().m_antiAddictionRewardList =
        [
            new() { m_itemType = RechargeItemType.CurrencyType, m_itemKey = "coins", m_itemCount = 200 },
            new() { m_itemType = RechargeItemType.ItemType, m_itemKey = RewardSkin, m_itemCount = 1, customIcon = true },
            new() { m_itemType = RechargeItemType.ItemType, m_itemKey = RewardItem, m_itemCount = 2 },
        ];
        root.Add<QZMKidsTimePolicy>();
        root.Add<QZMKidsIAPPolicy>();
    }

    [Template(PrefabPath.kidsRewardPopup)]
    private static void Offer(Thing root)
    {
        root.Add<Area>().Size = new Vector2(Width, 570);
        var body = root.Add<QZMKidsRewardPopup>();
        body.titleIconRoot = MessageBodies.TitleIcons(root);
        body.tipUp = MessageBodies.Text(root, Side.Top.At(0, 0), new Vector2(Width, 104), "TipUp");
        // Heading and tiles hang under one Thing, so that switching it off hides them together.
        var rewards = body.rewards = Ui.Full(root, "Rewards").Thing;
        body.heading = Frames.Text(rewards, TextKey.autonymReward, 32, Side.Top.At(0, -102), new Vector2(Width, 44), Texts.Golden);
        body.coins = Tile(rewards, -1, Atlas.GetChestOfCoins(0));
        // This caption follows a fixed key, so the popup keeps no reference to it, unlike the
        // captions of coins and shopItems, which start empty.
        Tile(rewards, 0, IconOf(RewardSkin)).Thing.Add<UILocalizePro>().key = "QZM_REALNAME_REWARD_SHARKSKIN_NAME";
        body.shopItems = Tile(rewards, 1, IconOf(RewardItem));
        // The emblem covers the same band as the tiles, from 128 to 358 below the top. It hangs on
        // the root, so it can show while the rewards are hidden.
        body.emblem = Ui.Image(root, EditionPictures.Autonym, Side.Top.At(0, -128), new Vector2(230), "Emblem").Thing;
        body.tipDown = MessageBodies.Text(root, Side.Bottom.At(0, 140), new Vector2(Width, 64), "TipDown");
        body.tipDown.TextSize = 34;
        // FillsRoom walks the children of its own Thing, so it has to sit on rewards, the parent
        // of the tiles.
        rewards.Add<FillsRoom>().Below = body.tipDown;
        body.timeTip = Frames.Text(root, "QZM_KID_TIME_HOURS", 24, Side.Bottom.At(0, 118), new Vector2(Width, 32), Texts.Small).Thing;
        var buttons = Ui.Area(root, "Buttons", Side.Bottom.At(0, 0), new Vector2(Width, buttonSize.Y)).Thing;
        Ui.Arrange<Row>(buttons, 40).Align = Side.Centre;
        body.cancelLabel = HiddenButton(buttons, Skin.Back, body.onCancelClicked, "GateCancel");
        body.acceptLabel = HiddenButton(buttons, Skin.Go, body.onAcceptClicked, "GateAccept");
    }

    /// <summary>One of the three rewards, floating in bright water; gives back its caption.</summary>
    private static Label Tile(Thing root, int place, Sprite? picture)
    {
        // Places -1, 0 and 1 give offsets of -324, 0 and 324 from the middle. FillsRoom finds the
        // panel by the name "Reward", so the two must change together.
        var tile = Ui.Panel(root, Skin.Paper, Side.Top.At(place * (tileSize.X + 20), -148), tileSize, "Reward").Thing;
        var sea = Ui.Panel(tile, ItemTile.Water, default, default, "Sea");
        // The margin of 60 leaves a strip for the caption, which ends 7 + 52 = 59 above the tile's
        // lower edge.
        sea.Area.Stretch(12, 60, 12, 12);
        Ui.Image(sea.Thing, ItemTile.Rays, default, new Vector2(tileSize.X - 24, 150), "Light").Alpha = 0.7f;
        var reward = Ui.Image(sea.Thing, picture, default, default, "Picture");
        reward.Area.Stretch(8, 2, 8, 2);
        reward.KeepsShape = true;
        var caption = Ui.Label(tile, "", 36, Side.Bottom.At(0, 7), new Vector2(tileSize.X - 24, 52), Texts.Dark, "Caption");
        (caption.Fits, caption.LeastSize) = (true, 24);
        return caption;
    }

    /// <summary>Rewards are as high as the words below them leave room.</summary>
    private sealed class FillsRoom : Component
    {
        private const float Room = 72;

        [Stored] public Label Below = null!;

        /// <summary>
        /// The choice is made once, so the text of Below has to be set before the first frame;
        /// later changes do not resize the tiles.
        /// </summary>
        protected override void FirstFrame()
        {
            // Any text below keeps the tiles at 212. Without it they grow to 284 and end 148 + 284
            // = 432 below the top, still above the buttons, which begin at 450.
            if (Below.Text != "") return;
            foreach (var child in Thing.Children) if (child.Name == "Reward") child.Get<Area>()!.Height += Room;
        }
    }

    /// <summary>
    /// The click handler is bound although the button starts switched off. The caller gets its
    /// label and can reach the button from there.
    /// </summary>
    private static Label HiddenButton(Thing row, Skin skin, Action handler, string name)
    {
        var button = Ui.Button(row, name, skin, default, buttonSize, handler, name).Thing;
        button.On = false;
        // The button is already off, so a search of active parts alone would miss the label.
        return button.GetBelow<Label>(withInactive: true)!;
    }

    [Template(PrefabPath.popupKidTime)]
    private static void PlayTime(Thing root)
    {
        // The column needs 140 + 180 + 96 for its parts and two gaps of 10, 436 in all, which just
        // fits in 440.
        root.Add<Area>().Size = new Vector2(Width, 440);
        var body = root.Add<QZMPopupKidTime>();
        var column = Ui.Full(root, "Column").Thing;
        Ui.Arrange<Column>(column, 10).Align = Side.Centre;
        Ui.Image(column, Icons.Clock, default, new Vector2(140));
        Words(column, "QZM_KID_TIME_RULE", default, new Vector2(Width, 180)).TextSize = 40;
        body.task = Ui.Panel(column, Skin.Box, default, new Vector2(Width, 96), "Task").Thing;
        // The time ends at 730, the coin spans 746 to 810 and the amount starts at 816, so a wider
        // label would run into the coin.
        var time = Ui.Label(body.task, "", 34, Side.Left.At(30, 0), new Vector2(700, 70), Texts.Small, "Time");
        (time.Fits, time.Align) = (true, Side.Left);
        body.time = time.Thing.Add<UILocalizePro>();
        Ui.Image(body.task, Icons.Coin, Side.Right.At(-190, 0), new Vector2(64));
        body.coins = Ui.Label(body.task, "", 44, Side.Right.At(-24, 0), new Vector2(160, 70), Texts.Golden, "Coins");
    }

    [Template(PrefabPath.antiAddictionSkinReward)]
    private static void SkinReward(Thing root)
    {
        // Stage, gap, title and hint fill the height exactly: 270 + 6 + 76 + 78 = 430.
        root.Add<Area>().Size = new Vector2(860, 430);
        var stage = Ui.Panel(root, ItemTile.Water, Side.Top.At(0, 0), new Vector2(620, 270)).Thing;
        Ui.Image(stage, ItemTile.Rays, default, new Vector2(620, 270), "Light").Alpha = 0.7f;
        Ui.Image(stage, IconOf(RewardSkin), default, new Vector2(270));
        // Each entry is an offset from the middle of the stage and a size. The stars stay inside
        // the stage's 620 by 270 and beside the skin, which reaches 135 to either side.
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-236, 76, 64), (-196, -84, 36), (226, -70, 56), (196, 92, 32)])
        {
            Ui.Image(stage, Icons.Star, new Vector2(x, y), new Vector2(size));
        }
        Frames.Text(root, "QZM_REALNAME_REWARD_SHARKSKIN_NAME", 56, Side.Top.At(0, -276), new Vector2(860, 76), Texts.Golden);
        Words(root, "QZM_REALNAME_REWARD_SHARKSKIN_HINT", Side.Bottom.At(0, 0), new Vector2(860, 78)).TextSize = 36;
    }

    [Template(PrefabPath.popupAgeHint)]
    private static void AgeHint(Thing root)
    {
        // The width is three sheets and two gaps: 3 * 504 + 2 * 24 = 1560.
        root.Add<Area>().Size = new Vector2(1560, 640);
        Badge(Ui.Area(Advice(root, -1, "WHO", SharkType.reef), "Badge", besideShark, new Vector2(104, 124)));
        Ui.Image(Advice(root, 0, "HOURS", SharkType.hammerhead), Icons.Clock, besideShark, new Vector2(124));
        Ui.Image(Advice(root, 1, "SPENDING", SharkType.mako), Icons.Coin, besideShark, new Vector2(124));
        // Between the two reefs of the window.
        Words(root, "QZM_AGE_WARNING_NOTE", Side.Bottom.At(0, 18), new Vector2(880, 90)).TextSize = 32;
    }

    /// <summary>One of the three sheets of advice; gives back the window on the sea where its picture belongs.</summary>
    private static Thing Advice(Thing root, int place, string topic, SharkType adviser)
    {
        // The topic also forms the text keys: "WHO" needs both QZM_AGE_WARNING_WHO_TITLE and
        // QZM_AGE_WARNING_WHO.
        var size = new Vector2(504, 500);
        var sheet = Ui.Panel(root, Skin.Paper, Side.Top.At(place * (size.X + 24), 0), size, topic).Thing;
        var sea = Ui.Panel(sheet, ItemTile.Water, Side.Top.At(0, -14), new Vector2(size.X - 28, 164), "Sea").Thing;
        Ui.Image(sea, ItemTile.Rays, default, new Vector2(size.X - 28, 164), "Light").Alpha = 0.7f;
        // Moved left to make room: the shark ends 63 right of the middle, and a picture 124 wide
        // at besideShark begins at 70.
        Ui.Image(sea, SharkPictures.Portrait(adviser), new Vector2(-50, 6), new Vector2(226), "Shark");
        Frames.Text(sheet, $"QZM_AGE_WARNING_{topic}_TITLE", 44, Side.Top.At(0, -184), new Vector2(size.X - 40, 62), Texts.Golden);
        var text = Words(sheet, "QZM_AGE_WARNING_" + topic, Side.Bottom.At(0, 18), new Vector2(size.X - 40, 234));
        (text.TextSize, text.Style, text.LineSpacing) = (30, Texts.Dark, 1.1f);
        return sea;
    }

    /// <summary>Running text that follows the language.</summary>
    public static Label Words(Thing parent, string key, Spot at, Vector2 size)
    {
        var text = MessageBodies.Text(parent, at, size);
        // The component sits on the label itself, and callers may still restyle the label they get
        // back.
        text.Thing.Add<UILocalizePro>().key = key;
        return text;
    }

    // ---- in the main menu

    [Template("prefabs/ButtonAgeHint")]
    private static void AgeButton(Thing root)
    {
        Badge(MenuPlaces.AgeHint.Put(root));
        root.Add<ButtonAgeHint>().btnAgeHint = root.Add<Button>();
    }

    private static void Badge(Area area)
    {
        // Every measure derives from the size, so the badge keeps its proportions on the advice
        // sheet and in the menu. At 104 wide, "12+" is about 44 high and the corner radius about
        // 21.
        var size = area.Size;
        Ui.Panel(area.Thing, new Skin { Top = Colour.Hex("3C9BD8"), Bottom = Colour.Hex("16528F"), RimWidth = size.X / 22, Radius = size.X / 5 },
            default, size);
        Ui.Label(area.Thing, "12+", size.X * 0.42f, new Vector2(0, size.Y * 0.16f), size with { Y = size.Y / 2 }, Texts.Plain, "Age");
        Frames.Text(area.Thing, "QZM_AGE_WARNING_BADGE", size.X * 0.29f, new Vector2(0, -size.Y * 0.23f), size * new Vector2(0.9f, 0.36f), Texts.Small);
    }

    [Template("prefabs/AutonymRewardBtn")]
    private static void RewardButton(Thing root)
    {
        var place = MenuPlaces.AutonymReward;
        place.Put(root);
        var view = root.Add<AutonymRewardBtn>();
        var button = MenuEntries.Round(root, place.In(place), Icons.Gift, TextKey.autonymReward, view.clicked, "BtnAutonymReward").Thing;
        // Depends on MenuEntries.Round naming a child "Caption" that carries a UILocalizePro;
        // without it this line throws.
        view.textLocalize = button.Child("Caption")!.Get<UILocalizePro>()!;
        // Both states use this spot: the emblem for unfinish, and the group finished with its
        // waiting and taken marks.
        var at = new Vector2(38, -8);
        view.unfinish = Ui.Image(button, EditionPictures.Autonym, at, new Vector2(44), "Unfinish").Thing;
        view.finished = Ui.Area(button, "Finished", at).Thing;
        view.waiting = ModeParts.Badge(view.finished, default, "Waiting");
        view.taken = Ui.Image(view.finished, Icons.Tick, default, new Vector2(44), "Taken").Thing;
        // Only the button is switched off; the root stays on, and with it the AutonymRewardBtn.
        button.On = false;
    }
}
