/*
 * Prepares what marks invaders and clean-up zones on the world map. Build makes one canvas for
 * each in the scene and hands its component the template for a single mark; the path constants tie
 * these lookups to the Template attributes. Both templates start with Pin, which makes the root an
 * area held by a MapPin, and end with LetPointerThrough, which has to come last because it reaches
 * only the graphics that exist by then.
 */
using SharkTide.Content.frontend.store;
using SharkTide.Content.pictures;
using static SharkTide.Content.frontend.ModeParts;

namespace SharkTide.Content.frontend.hud;

/// <summary>What the world map shows of the invaders and of the clean-up. It lies on canvases below the display of the run.</summary>
internal static class MapMarks
{
    private const string InvaderPath = "prefabs/MapSharkInvader", ZonePath = "prefabs/MapZoneLabel";
    private const int Order = 50;

    [Scene("Map")]
    private static void Build()
    {
        Ui.Canvas("PF_SharkInvaderSpawners", Order).Add<UIHudMapSharkInvaders>().SharkInvaderIcon = Templates.Get(InvaderPath)!;
        Ui.Canvas("PF_HUD_REZAreas", Order).Add<UIHUDMapREZAreas>().m_zoneLabel = Templates.Get(ZonePath)!;
    }

    [Template(InvaderPath)]
    private static void Invader(Thing root)
    {
        var view = root.Add<UIHudMapSharkInvaderObject>();
        // Pin returns the root itself, so this ring is a child of the root like the rest; the call
        // stands here so that the area exists before the first child. The sizes 84, 68 and 60
        // leave a border of 8 from the back ring and of 4 from the front ring.
        view.BackRingColor = Ui.Panel(Pin(root), Skin.Danger.Round, default, new Vector2(84), "BackRing").Add<UIColorFX>();
        view.FrontRingColor = Ui.Panel(root, Skin.Gold, default, new Vector2(68), "FrontRing").Add<UIColorFX>();
        view.BackGroundColor = Ui.Panel(root, Skin.Red, default, new Vector2(60), "BackGround").Add<UIColorFX>();
        view.m_avatarSprite = Picture(root, Icons.Fin, default, 66, "Avatar");
        view.AvatarColor = view.m_avatarSprite.Add<UIColorFX>();
        view.ScratchAnim = Picture(root, ModePictures.Scratch, default, 80, "Scratch").Thing;
        view.m_name = OfferParts.Line(root, "Name", 24, new Vector2(0, -54), 170);
        LetPointerThrough(root);
    }

    [Template(ZonePath)]
    private static void Zone(Thing root)
    {
        Ui.Panel(Pin(root), Glass, default, new Vector2(240, 112), "Plate");
        // Clear of all displays.
        root.Get<MapPin>()!.m_margin = new Vector2(270, 290);
        // No field keeps these two texts, unlike those of the invader, so their names are the only
        // handle they get here. Renaming them can break whoever looks them up.
        OfferParts.Line(root, "ZoneName", 32, new Vector2(0, 26), 220);
        OfferParts.Line(root, "Percentage", 44, new Vector2(0, -22), 220, Texts.Golden);
        LetPointerThrough(root);
    }

    private static Thing Pin(Thing root)
    {
        root.Add<Area>();
        root.Add<Afloat>();
        return root.Add<MapPin>().Thing;
    }

    /// <summary>The map is dragged wherever it is touched.</summary>
    private static void LetPointerThrough(Thing root) { foreach (var graphic in root.GetAllBelow<Graphic>(withInactive: true)) graphic.IsTouchable = false; }
}
