/*
 * Builds the recharge menu and the popup for a claimed reward, each in a method marked with the
 * template it stands for. Build lays out title, total and last day, then has Step make one
 * pedestal for each tier read from the data file. Reward makes two layouts, for a plain reward and
 * for a converted one. Both methods create parts, store them in fields of view components and wire
 * the buttons to those components' handlers; which part is shown when is left to them. Picture and
 * Case, the flat and the modelled view of an item, serve both.
 */
using QZM;
using SharkTide.Content.china.duels;
using SharkTide.Content.pictures;
using static IAPRechargeRewards_CN;
using static SharkTide.Content.frontend.store.OfferParts;

namespace SharkTide.Content.frontend.store;

/// <summary>The recharge campaign: a stair of pedestals in a sunken treasury, with the top reward on the highest one.</summary>
internal static class RechargeMenu
{
    /// <summary>
    /// Number of pedestals built, whatever the data file holds. The last index is the wide top
    /// step.
    /// </summary>
    private const int Steps = 6;
    /// <summary>
    /// Floor is the height at which all pedestals end, measured in the stair and not in the single
    /// step. CaseHeight is in model units. PixelsAUnit scales a case's layout size to its surface:
    /// 250 by 220 becomes 375 by 330 pixels.
    /// </summary>
    private const float StepWidth = 260, TopWidth = 470, Rise = 44, Floor = -600, CaseHeight = 2, PixelsAUnit = 1.5f;

    private static readonly Skin stone = new()
    {
        Top = Colour.Hex("3E86B8"), Bottom = Colour.Hex("132F5E"), Rim = Colour.Hex("0C2248"), RimWidth = 4, Radius = 14
    };
    private static readonly Skin royal = new()
    {
        Top = Colour.Hex("9A56E0"), Bottom = Colour.Hex("35146E"), Rim = Colour.Hex("FFD66B"), RimWidth = 5, Radius = 14
    };
    private static readonly Skin gold = new()
    {
        Top = Colour.Hex("FFE68A"), Bottom = Colour.Hex("E8961C"), Rim = Colour.Hex("7A4208"), RimWidth = 4, Radius = 16, Gloss = 0.6f,
    };

    /// <summary>
    /// The order of the records is the order of the steps: the first is the lowest pedestal, the
    /// sixth the top one.
    /// </summary>
    public static RechargeRewardInfo[] Tiers() => [.. DataFile.Records<RechargeRewardInfo>("store/recharge.json")];

    [Template("UIPrefabs/Menus/Menu_RechargePackage")]
    private static void Build(Thing root)
    {
        root.Add<Area>().Stretch();
        var menu = root.Add<Menu_RechargePackage>();
        Ui.Image(root, RewardPictures.Vault, default, Interface.Size, "Vault");
        Frames.Text(root, TextKey.rechargeTitle, 92, new Vector2(-560, 452), new Vector2(400, 124), Texts.Golden, "Title").Align = Side.Left;
        Ui.IconButton(root, Icons.Info, Skin.Back, new Vector2(-300, 450), 80, menu.OnRechargeInfoButtonClick, "BtnRules");
        AddTotal(root, menu);
        // Set before the loop, since each step is hung below it.
        menu.m_contentItem = Ui.Full(root, "Tiers").Thing;
        var tiers = Tiers();
        menu.m_rechargeItemList = new QZMRechargePackageItem[Steps];
        // With fewer than six records the remaining steps get a blank tier, so the list has no
        // null in it; records after the sixth get no step.
        for (var i = 0; i < Steps; i++) menu.m_rechargeItemList[i] = Step(menu.m_contentItem, i, i < tiers.Length ? tiers[i] : new());
        var lastDay = Ui.Panel(root, Skin.Pill, new Vector2(-560, 162), new Vector2(720, 54), "LastDay").Thing;
        menu.m_lastDay = Line(lastDay, "Text", 30, default, 690, Texts.Golden);
    }

    private static void AddTotal(Thing root, Menu_RechargePackage menu)
    {
        var panel = Ui.Panel(root, Skin.Panel, new Vector2(-420, 282), new Vector2(1000, 160), "Total").Thing;
        menu.m_totalText = Line(panel, "Sum", 54, new Vector2(-232, 22), 460, Texts.Golden);
        menu.m_totalText.Align = Side.Left;
        var counting = Frames.Text(panel, "QZM_RECHARGE_COUNTING", 28, new Vector2(-232, -40), new Vector2(460, 40), Texts.Small, "Counting");
        (menu.m_imageRecharge, counting.Align) = (counting.Thing, Side.Left);
        // The cool-down plate below is made after this button and overlaps its lower part, with
        // the same middle at x 76.
        menu.btnRefresh = Ui.IconButton(panel, RewardPictures.Refresh, Skin.Back, new Vector2(76, 0), 104, menu.OnTotalButtonClick, "BtnRefresh");
        var overlay = Ui.Panel(panel, Skin.Pill, new Vector2(76, -40), new Vector2(116, 44), "CoolDown");
        (menu.m_CoolDown, menu.txtCoolDown) = (overlay.Thing, Line(overlay.Thing, "Left", 28, default, 104));
        var shop = Frames.Button(panel, Icons.Gem, "QZM_RECHARGE_GO", Skin.Go, new Vector2(316, 0), new Vector2(320, 112),
            menu.OnRechargeButtonClick, "BtnRecharge");
        shop.IsMain = shop.LeadsAway = true;
        menu.btnRecharge = shop;
        // Takes up nearly the same place as the recharge button (x 310 against 316), and so starts
        // switched off.
        var over = Frames.Text(panel, TextKey.rechargeEndTip, 34, new Vector2(310, 0), new Vector2(330, 112), Texts.Small, "OnlyClaims");
        (menu.m_onlyClaims, over.Wraps, over.Thing.On) = (over.Thing, true, false);
    }

    /// <summary>Everything is measured from the middle of the pedestal's upper edge.</summary>
    private static QZMRechargePackageItem Step(Thing stair, int number, RechargeRewardInfo tier)
    {
        var isTop = number == Steps - 1;
        // The upper edge rises by 44 a step: -250 for the first, -206 for the second, -30 for the
        // top one.
        var (width, top) = (isTop ? TopWidth : StepWidth, -250 + Rise * number);
        // Steps stand 274 apart and are 260 wide, which leaves gaps of 14. The fifth is at 298 and
        // ends at 428; the top one, 470 wide around 680, begins at 445. A change of either width
        // needs new positions here.
        var root = Ui.Area(stair, "Tier" + (number + 1), new Vector2(isTop ? 680 : -798 + 274 * number, top), Vector2.Zero).Thing;
        var view = root.Add<QZMRechargePackageItem>();
        var room = isTop ? new Vector2(500, 400) : new Vector2(250, 220);
        // Keeps the lower edge of the item's room 20 above the pedestal: the middle is at 130 for
        // a common step and at 220 for the top one.
        var middle = new Vector2(0, room.Y / 2 + 20);
        Halo.Add(root, middle, room.Y * 1.35f, Colour.Hex(isTop ? "FFE27AD0" : "FFF2B070"));
        // Reaches from the step's upper edge down to Floor. The first step has top -250, so its
        // height is 350 and its middle -175; the top one has 570 and -285.
        Ui.Panel(root, isTop ? royal : stone, new Vector2(0, (Floor - top) / 2), new Vector2(width - 22, top - Floor), "Pedestal");
        var slab = Ui.Panel(root, gold, default, new Vector2(width, 62), "Slab").Thing;
        Ui.Label(slab, $"¥{tier.rechargeCount}", 42, new Vector2(0, 2), new Vector2(width, 56), Texts.Plain, "Threshold");
        (view.m_item3D, view.m_imageItem) = (Case(root, middle, room, CaseHeight, turned: 24), Picture(root, middle, 170));
        view.m_textName = Line(root, "Name", isTop ? 64 : 34, new Vector2(0, isTop ? -96 : -70), width - 40);
        (view.m_itemImage, view.m_itemInfo) = EffectPlate(root, new Vector2(0, -104), width - 40);
        view.m_btnInfo = Ui.IconButton(root, Icons.Info, Skin.Back, new Vector2(width / 2 - 34, 70), 60, view.OnInfoButtonClick, "BtnInfo").Thing;
        // Taking top away again puts the states of all steps on one line, at -456 in the stair:
        // -206 from the first step's edge, -426 from the top one's.
        AddStates(view, Ui.Area(root, "State", new Vector2(0, -456 - top), Vector2.Zero).Thing, new Vector2(width - 56, 96));
        if (isTop) AddCrown(root);
        if (tier.itemType == RechargeItemType.ConsumablesType) AddConsumable(view, tier, middle);
        return view;
    }

    /// <summary>Grows downwards with what the item can do.</summary>
    private static (Thing Plate, Label Text) EffectPlate(Thing root, Vector2 top, float width)
    {
        var plate = Ui.Panel(root, Skin.Pill, top, new Vector2(width, 48), "Effect").Thing;
        // With the pivot on the upper edge, that edge stays where it is when Fit changes the
        // height.
        plate.Get<Area>()!.Pivot = Side.Top;
        var column = Ui.Arrange<Column>(plate, 0);
        column.FillAcross = true;
        column.Padding(12, 10, 12, 8);
        plate.Add<Fit>();
        var text = Ui.Label(plate, "", 24, default, new Vector2(width - 24, 30), Texts.Small, "Text");
        text.Wraps = true;
        // Two fits work together: this one makes the label as high as its wrapped lines, and the
        // plate's own then follows the column around it. The paddings of 12 at each side match the
        // 24 taken off the label's width.
        text.Thing.Add<Fit>();
        return (plate, text);
    }

    private static void AddCrown(Thing pedestal)
    {
        Frames.Text(pedestal, "QZM_RECHARGE_ONLY_HERE", 34, new Vector2(0, -166), new Vector2(TopWidth - 60, 48), Texts.Golden);
        Ui.Image(pedestal, RewardPictures.Crown, new Vector2(0, -280), new Vector2(130));
    }

    /// <summary>The view itself draws nothing for one.</summary>
    private static void AddConsumable(QZMRechargePackageItem view, RechargeRewardInfo tier, Vector2 at)
    {
        // Made after the name, the plate and the info button, this picture would be drawn over
        // them; it therefore moves to the index of the view's own picture. That field must be set
        // before this method is called.
        Picture(view.Thing, at + new Vector2(0, 16), 170, "Consumable", tier.Icon).Thing.SiblingIndex = view.m_imageItem.Thing.SiblingIndex;
        Ui.Label(view.Thing, $"×{tier.itemCount}", 44, new Vector2(0, -124), new Vector2(StepWidth - 40, 56), Texts.Golden, "Count");
        // The name comes from a text key in the tier, through a localizer put on the view's label.
        view.m_textName.Thing.Add<UILocalizePro>().key = tier.rewardsName;
    }

    /// <summary>
    /// Builds claimable, not reached and claimed on the same spot and hides none of them; the view
    /// has to choose.
    /// </summary>
    private static void AddStates(QZMRechargePackageItem view, Thing place, Vector2 size)
    {
        view.m_canRecv = Frames.Button(place, TextKey.claim, Skin.Buy, default, size, view.OnRecvButtonClick, "BtnClaim").Thing;
        view.m_canRecv.Add<FirstChoice>();
        view.m_notRecv = Ui.Panel(place, Skin.Well, default, size with { Y = 76 }, "NotReached").Thing;
        view.m_notRecvText = Line(view.m_notRecv, "Progress", 36, default, size.X - 20);
        view.m_hasRecv = Ui.Area(place, "Claimed", default, size).Thing;
        // The tick reaches from -96 to -44 and the word from -40 to 96, so that the pair as a
        // whole is centred.
        Ui.Image(view.m_hasRecv, Icons.Tick, new Vector2(-70, 0), new Vector2(52)).Colour = TickGreen;
        Frames.Text(view.m_hasRecv, TextKey.claimed, 36, new Vector2(28, 0), new Vector2(136, 50));
    }

    /// <summary>
    /// Without a sprite the picture is a blank for a view to fill. It takes no touches, so it does
    /// not get in the way of buttons.
    /// </summary>
    private static Image Picture(Thing parent, Vector2 at, float size, string name = "Image_item", Sprite? sprite = null)
    {
        var picture = Ui.Image(parent, sprite, at, new Vector2(size), name);
        (picture.KeepsShape, picture.IsTouchable) = (true, false);
        return picture;
    }

    /// <summary>Shows the model that is put below it. Its camera sees a few units only, and so none of the neighbours.</summary>
    private static Thing Case(Thing parent, Vector2 at, Vector2 size, float unitsHigh, float turned)
    {
        const float Distance = 12;
        var view = Ui.Area(parent, "3D_item", at, size).Thing.Add<RawPicture>();
        (view.Picture, view.IsTouchable) = (Engine.Picture.Surface((int)(size.X * PixelsAUnit), (int)(size.Y * PixelsAUnit)), false);
        // The eye hangs 12 units back on this arm, so that turning the arm swings the camera
        // around the middle of the case and keeps its distance.
        var arm = new Thing("Arm", view.Thing) { LocalAngles = new Vector3(10, -turned, 0) };
        var eye = new Thing("Eye", arm, new Vector3(0, 0, -Distance)).Add<Camera>();
        eye.Target = view.Picture;
        eye.Clearing = Clearing.Colour;
        eye.Background = Colour.Clear;
        // Puts the middle of the case, at 12, halfway into the visible depth of 24.
        eye.Far = 2 * Distance;
        // The angle at which unitsHigh units fill the picture at that distance: for 2 units, twice
        // the arctangent of 1/12, about 9.5 degrees; for the popup's 4 units, about 18.9.
        eye.FieldOfView = 2 * MathF.Atan(unitsHigh / 2 / Distance) / Maths.ToRadians;
        return view.Thing;
    }

    // ---- what a claim has brought

    [Template(PrefabPath.tipRewardRecharge)]
    private static void Reward(Thing root)
    {
        root.Add<Area>().Stretch();
        var popup = root.Add<Popup_QZMGetRechargeReward>();
        var veil = Ui.Veil(root, 0.92f).Thing;
        // Larger than the screen, so that no frame is seen around it when keys select it.
        veil.Get<Area>()!.Stretch(-60, -60, -60, -60);
        var tap = veil.Add<Button>();
        tap.Moves = false;
        // Each direction leads back to the button itself, so that keys cannot move the selection
        // to something behind the popup.
        tap.Neighbours(tap, tap, tap, tap);
        tap.Clicked += popup.OnImageClosedClick;
        root.Add<Flourish>().Sound = Sfx.sfx_BuyShark;
        Frames.Text(root, TextKey.claimReward, 92, new Vector2(0, 380), new Vector2(900, 130), Texts.Golden);
        Frames.Text(root, "QZM_TIP_GO_ON", 34, Side.Bottom.At(0, 90), new Vector2(900, 50), Texts.Small);
        popup.normalObj = Layout(root, "Normal", 0);
        // The item moves 360 to the left here, to leave the right half for the money it was turned
        // into.
        var swap = popup.conversionObj = Layout(root, "Conversion", -360);
        Frames.Text(swap, "QZM_RECHARGE_CONVERTED", 40, new Vector2(60, 30), new Vector2(260, 130), Texts.Small).Wraps = true;
        Halo.Add(swap, new Vector2(420, 30), 520, Colour.Hex("FFE27AC0"));
        // Coin and gem lie on the same spot, and both are handed to the popup, so that it can show
        // the one that fits.
        Thing Money(Sprite sign) => Picture(swap, new Vector2(420, 30), 260, "Money", sign).Thing;
        (popup.conversionCoinImage, popup.conversionGemImage) = (Money(Icons.Coin), Money(Icons.Gem));
        popup.conversionTextName = Line(swap, "Amount", 68, new Vector2(420, -270), 560, Texts.Golden);
    }

    /// <summary>
    /// Returns the layout only, so the icon, the case and the name label can be reached just by
    /// their child names. Both layouts share these; keep them alike.
    /// </summary>
    private static Thing Layout(Thing root, string name, float x)
    {
        var layout = Ui.Full(root, name).Thing;
        var icon = Ui.Area(layout, "ItemIcon", new Vector2(x, 30), Vector2.Zero).Thing;
        Halo.Add(icon, default, 680, Colour.Hex("FFE27AC0"));
        Picture(icon, default, 340);
        Case(icon, default, new Vector2(660, 480), 2 * CaseHeight, turned: 0);
        // Sits on the icon, so that halo, picture and case grow as one while the name below keeps
        // its size.
        var grow = icon.Add<Tween>();
        grow.m_tweentype = Tween.TweenType.Scale;
        grow.m_tweenEffect = Tween.TweenEffect.Decelerate;
        grow.m_to = Vector3.One;
        grow.m_tweenDuration = 0.35f;
        Line(layout, "Text_Name", 68, new Vector2(x, -270), 700);
        return layout;
    }
}
