/*
 * Holds the building blocks of the duel screens together with templates for the duel manager, the
 * point counter and the overlay in a run. Card makes a player's plate, and WithBadges can then add
 * the frame and the bonus to it; the overlay uses the plain card. Entry turns a tile of the main
 * menu into the way to the duels. The methods build parts and store them in component fields, and
 * leave it to those components to fill in names, pictures and numbers. Untouchable is called after
 * a tree is built, as it reaches only what is already there.
 */
using QZM;
using SharkTide.Content.china.camera;
using SharkTide.Content.frontend;
using SharkTide.Content.menu;
using SharkTide.Content.pictures;

namespace SharkTide.Content.china.duels;

/// <summary>What the screens of the duels share, and what they add to the main menu and to a run.</summary>
internal static class DuelWidgets
{
    /// <summary>How far from the middle of the screen each shark swims.</summary>
    public const float Aside = 480;

    /// <summary>
    /// The face of the entry is painted in greys, and the ramp below brings the colour.
    /// </summary>
    private static readonly Skin unlit = new()
    {
        Top = Colour.Hex("B4B4B4"), Bottom = Colour.Hex("727272"), Lip = Colour.Hex("484848"), LipHeight = 9, Gloss = 0.8f, Radius = 40, Shadow = 0,
    };

    /// <summary>
    /// The ramp has three stretches that meet without a step: both sides give E2382F at 0.45 and
    /// FF9478 at 0.72. At x 0.225 it is halfway from the darkest red to E2382F, and at 1 it is
    /// white.
    /// </summary>
    private static readonly Picture lit = Picture.Paint(32, 1, static (x, _) => x < 0.45f
        ? Colour.Lerp(Colour.Hex("400408"), Colour.Hex("E2382F"), x / 0.45f)
        : x < 0.72f ? Colour.Lerp(Colour.Hex("E2382F"), Colour.Hex("FF9478"), (x - 0.45f) / 0.27f)
        : Colour.Lerp(Colour.Hex("FF9478"), Colour.White, (x - 0.72f) / 0.28f));

    [Template("singleton/QZMPVPManager")]
    private static void Manager(Thing root)
    {
        // The four positions come from the menu's stage, so they are changed there and not here.
        var duels = root.Add<QZMPVPManager>();
        (duels.m_sharkPosition, duels.cameraPosition, duels.sharkOffsetLeft, duels.sharkOffsetRight) = MenuStage.DuelPositions();
    }

    [Template(PrefabPath.QZMPointAmountName)]
    private static void Points(Thing root)
    {
        // The chained assignment leaves the plain vector in size, which the counter then takes as
        // its own.
        var size = root.Add<Area>().Pin(Side.TopLeft, 200, -50).Size = new Vector2(280, 72);
        var amount = Ui.Counter(root, EditionPictures.Pearl, "0", default, size);
        // The tween goes on the first child of the amount's parent, so it depends on the order in
        // which Ui.Counter adds its children.
        var counter = root.Add<QZMPointAmount>();
        (counter.pointAmount, counter.tween) = (amount.Add<QZMQuantities>(), amount.Thing.Parent!.Children[0].Add<Tween>());
    }

    /// <summary>Name and head on a plate in the colour of the side; the head stands outside.</summary>
    public static ProfileInfo Card(Thing parent, Spot at, Vector2 size, bool isOwn)
    {
        var plate = Ui.Panel(parent, isOwn ? DuelPictures.Blue : DuelPictures.Red, at, size, isOwn ? "ProfileMe" : "ProfileOp").Thing;
        // The head is 1.2 times as high as the plate, and side puts it left for the player and
        // right for the opponent. On a 340 by 76 plate the edge is 91.2 and the opponent's head is
        // centred at 132.4, so it reaches 178, 8 past the plate's end at 170.
        var (card, edge, side) = (plate.Add<ProfileInfo>(), size.Y * 1.2f, isOwn ? -1 : 1);
        (card.profileLoader, var frame) = HeadViews.Head(plate, new Vector2(side * (size.X - edge + 16) / 2, 0), edge);
        // The frame is off on a plain card; WithBadges only stores it in img_frame and does not
        // switch it on.
        frame.Thing.On = false;
        // The name fills the rest of the plate: on the same 340 by 76 it ends at 74.8, 12 short of
        // the head.
        card.userName = Name(plate, size.Y * 0.36f, new Vector2(-side * (edge - 16) / 2, 2), new Vector2(size.X - edge - 24, size.Y * 0.55f));
        return card;
    }

    /// <summary>Adds the frame of the head's level, and its bonus on a tag below the plate.</summary>
    public static ProfileInfo WithBadges(ProfileInfo card)
    {
        // Head makes the frame the picture's only child, which is why index 0 finds it. The card
        // has to come from Card, or at least have its picture and name set.
        card.img_frame = card.profileLoader.Thing.Children[0].Get<Image>();
        // The tag is centred under the name, 14 below the plate's lower edge. Being 52 high, it
        // overlaps the plate by 12.
        var at = new Vector2(card.userName.Area.Offset.X, -card.Get<Area>()!.Height / 2 - 14);
        var tag = card.obj_itemProperty = Ui.Panel(card.Thing, Skin.Pill, at, new Vector2(380, 52), "Property").Thing;
        card.lab_property = Ui.Label(tag, "", 28, new Vector2(-22, 0), new Vector2(300, 44), name: "Bonus");
        card.lab_property.Fits = true;
        card.btn_homeInfo = Ui.IconButton(tag, Icons.Info, Skin.Back, Side.Right.At(2, 0), 56, name: "BtnHomeInfo");
        return card;
    }

    /// <summary>Names come from a server: they are shown letter for letter.</summary>
    public static Label Name(Thing parent, float textSize, Spot at, Vector2 size)
    {
        var name = Ui.Label(parent, "", textSize, at, size, Texts.Plain, "Name");
        // Without this, a name that contains markup would be read as formatting and not shown as
        // written.
        name.IsRich = false;
        name.Fits = true;
        name.LeastSize = 24;
        return name;
    }

    /// <summary>A shark's place, with a dark shape for one that is not known.</summary>
    public static SharkLoader Corner(Thing parent, bool isOwn)
    {
        // The place is Aside from the middle, left for the player and right for the opponent.
        var place = Ui.Area(parent, isOwn ? "SharkMe" : "SharkOp", new Vector2(isOwn ? -Aside : Aside, 0)).Thing;
        var loader = place.Add<SharkLoader>();
        loader.placeholder = Ui.Image(place, DuelPictures.Stranger, default, new Vector2(460), "Stranger").Thing;
        loader.tip = Frames.Text(place, "QZM_PVP_UNKNOWN_SHARK", 36, new Vector2(-20, -4), new Vector2(280, 50)).Thing;
        // Both start off, and the loader has them in its fields to show when the shark is unknown.
        loader.placeholder.On = loader.tip.On = false;
        return loader;
    }

    /// <summary>The two colours behind the sharks, with both letters between them.</summary>
    public static (Thing Root, Image V, Image S) Arena(Thing parent, float scale)
    {
        var root = Ui.Area(parent, "Arena", default, Interface.Size).Thing;
        Ui.Image(root, DuelPictures.Arena, default, Interface.Size);
        // The letters mirror each other: V stands at (-72, 26) and S at (72, -26), both times the
        // scale, which also sizes them. The background keeps the size of the interface.
        Image Half(Sprite letter, float side) => Ui.Image(root, letter, new Vector2(side * 72, -side * 26) * scale, letter.Size * scale);
        var (v, s) = (Half(DuelPictures.V, -1), Half(DuelPictures.S, 1));
        Untouchable(root);
        return (root, v, s);
    }

    /// <summary>Says who the opponents are.</summary>
    public static void ComputerNote(Thing parent, Spot at)
    {
        var note = Ui.Panel(parent, Skin.Pill, at, new Vector2(820, 48), "ComputerNote").Thing;
        Frames.Text(note, "QZM_PVP_COMPUTER_NOTE", 28, default, new Vector2(770, 42), Texts.Small);
        note.Add<EmbeddedOnly>();
    }

    /// <summary>A number behind its icon, without a pill.</summary>
    public static (Image Icon, Label Amount) Amount(Thing parent, Sprite icon, Vector2 at, float edge, float width, TextStyle? style = null)
    {
        var picture = Ui.Image(parent, icon, at, new Vector2(edge));
        // The offset leaves 8 between icon and label. With an edge of 60 and a width of 100 the
        // label's centre is 88 to the right, so it begins at 38 where the icon ends at 30.
        var amount = Ui.Label(parent, "0", edge * 0.8f, at + new Vector2((edge + width) / 2 + 8, 0), new Vector2(width, edge * 1.1f), style, "Amount");
        picture.IsTouchable = false;
        amount.Align = Side.Left;
        amount.Fits = true;
        return (picture, amount);
    }

    /// <summary>It springs up whenever it is played.</summary>
    public static Tween Spring(Thing thing, float from, bool playsAtOnce)
    {
        // Grows from the given scale to full size in 0.3 seconds. Without playsAtOnce it waits
        // until something plays it.
        var tween = thing.Add<Tween>();
        tween.m_tweentype = Tween.TweenType.Scale;
        tween.m_tweenEffect = Tween.TweenEffect.Decelerate;
        tween.m_tweenDuration = 0.3f;
        tween.m_from = new Vector3(from);
        tween.m_to = Vector3.One;
        tween.m_playOnAwake = playsAtOnce;
        return tween;
    }

    public static void Untouchable(Thing root)
    {
        // Inactive parts are included, since they would otherwise take touches once they are
        // switched on.
        foreach (var graphic in root.GetAllBelow<Graphic>(withInactive: true)) graphic.IsTouchable = false;
    }

    // ---- on the main menu

    /// <summary>Makes a tile the way to the duels: grey and locked at first, then red, with the player's head.</summary>
    public static void Entry(Thing tile)
    {
        var entry = tile.Add<QZMPVPButton>();
        // The face is moved to index 0, behind what the tile already holds, and left untouchable
        // so that the tile gets the click.
        var face = Ui.Panel(tile, unlit, default, MenuPlaces.Pvp.Size, "Face");
        (face.IsTouchable, face.Thing.SiblingIndex) = (false, 0);
        entry.colorFX = face.Thing.Add<UIColorFX>();
        entry.colorFX.colorRamp = lit;
        // The head has a corner object of its own, whose group is given to the padlock below as
        // the thing it hides.
        var corner = Ui.Area(tile, "Corner", new Vector2(58, 56)).Thing;
        (entry.m_imgSprite3D, entry.m_imgSprite3DFrame) = HeadViews.Head(corner, default, 56);
        entry.m_imgSprite3DFrame.Thing.On = false;
        (entry.m_tranPropertyBG, entry.m_labProperty) = Tag(tile, "Property");
        // This is the same object as the pill, kept once as an area and once as a thing.
        entry.m_objMainProperty = entry.m_tranPropertyBG.Thing;
        (entry.locked, entry.tip) = MenuEntries.Padlock(tile);
        entry.locked.Get<Padlocked>()!.Hidden = corner.Add<Group>();
        entry.hintObj = ModeParts.Badge(tile, Side.TopLeft.At(-12, 12), "Hint");
    }

    /// <summary>
    /// Gives back the pill's area and the label in it, because the entry keeps them in separate
    /// fields.
    /// </summary>
    private static (Area Pill, Label Text) Tag(Thing parent, string name)
    {
        var pill = Ui.Panel(parent, Skin.Pill, new Vector2(0, -96), new Vector2(170, 38), name);
        pill.IsTouchable = false;
        return (pill.Area, Ui.Label(pill.Thing, "", 24, default, new Vector2(156, 34)));
    }

    // ---- in a run

    [Template(QZMUIHud.PrefabPath)]
    private static void Overlay(Thing root)
    {
        root.Add<Area>().Stretch();
        var hud = root.Add<QZMUIHud>();
        var card = Card(root, Side.BottomLeft.At(116, 156), new Vector2(340, 76), isOwn: false);
        // The letters and the standing are children of the card too, so this one object shows or
        // hides the whole display of the opponent.
        hud.m_PvpRoot = card.Thing;
        Ui.Image(card.Thing, DuelPictures.V, Side.Left.At(-96, 8), DuelPictures.V.Size * 0.32f);
        Ui.Image(card.Thing, DuelPictures.S, Side.Left.At(-52, -8), DuelPictures.S.Size * 0.32f);
        var plate = Ui.Panel(card.Thing, Skin.Pill, Side.Top.At(0, 56), new Vector2(300, 48), "Standing").Thing;
        (hud.standing = Ui.Label(plate, "", 32, default, new Vector2(276, 42), Texts.Plain)).Fits = true;
        // The countdown hangs on the root and not on the card, so it can be shown without the
        // opponent.
        hud.m_TextLeftTime = Ui.Label(root, "", 150, new Vector2(0, 270), new Vector2(1000, 200), Texts.Alarm, "CoolDown");
        hud.m_TextLeftTime.Fits = true;
        (hud.m_CoolDownObj = hud.m_TextLeftTime.Thing).On = false;
        // This stays last so that it catches the whole overlay, the hidden countdown included, and
        // touches pass through to the run.
        Untouchable(root);
    }
}
