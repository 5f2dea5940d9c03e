/*
 * Builds the daily reward window: a grid for the small day tiles, a large tile for the last day,
 * and a row of buttons under them. Build makes one small tile and the large one with the same
 * method, Day, and hands both to the popup. Day stacks a tile from back to front and calls AddPile
 * for the picture of the reward and AddMarks for the signs of its state. Glow, rays, tick,
 * bubbles, clock and the x2 label are off at first, so a new tile shows only its plain look.
 */
using SharkTide.Content.frontend.store;
using SharkTide.Content.menu;

namespace SharkTide.Content.frontend;

/// <summary>The window with the days of the daily reward: small tiles in a grid, the last day large beside them.</summary>
internal static class DailyRewardPopup
{
    private const float Foot = -256;

    /// <summary>
    /// The last day is as high as two cells, 2 * 262 = 524, so two rows of small tiles end level
    /// with it. Change both heights together.
    /// </summary>
    private static readonly Vector2 cell = new(260, 262), lastDay = new(360, 524), buttonSize = new(400, 106);

    private static readonly Skin halo = new() { Top = Colour.Hex("FFF09A"), Bottom = Colour.Hex("FFB31C"), RimWidth = 0, Radius = 38 };

    /// <summary>Gems are counted in green here: this takes the glare out of it, and a white line parts it from the tile.</summary>
    private static readonly TextStyle gems = Texts.Plain with
    {
        Gradient = (Colour.Hex("B8B8B8"), Colour.Hex("808080")),
        Outline = Colour.White,
        OutlineWidth = 0.09f,
    };

    [Template("UIPrefabs/Popups/Popup_DailyReward")]
    private static void Build(Thing root)
    {
        var (popup, content) = Frames.Popup<Popup_DailyReward>(root, "FE_POPUP_DAILYRWD_TITLE", new Vector2(1400, 880));
        FrameReef.Clear(root, alsoRight: true);
        popup.m_showCurrencyBar = true;
        // Room for the purse above the cross.
        root.FindBelow("Stage")!.Get<Area>()!.Stretch(0, -24, 0, 24);
        // Reaches from 354 down to -170. The buttons around Foot begin at -203, so 33 stay free
        // between them.
        var days = Ui.Area(content, "Days", new Vector2(0, 92), new Vector2(1280, lastDay.Y)).Thing;
        Ui.Arrange<Row>(days, 50).Align = Side.Centre;
        var grid = popup.m_gridLayout = Ui.Arrange<Grid>(Ui.Area(days, "Grid", default, new Vector2(840, lastDay.Y)).Thing);
        grid.CellSize = cell;
        // Three cells and two gaps take 3 * 260 + 2 * 26 = 832 of the 840. With the gap of 50 and
        // the last day that makes 1242, which fits the row of 1280.
        grid.Columns = 3;
        grid.Spacing = new Vector2(26, 0);
        grid.Add<Fit>().Width = true;
        popup.m_rewardViewPrefab = Day(grid.Thing, "Day", cell, OfferParts.Water, 1);
        popup.m_rewardViewLastDay = Day(days, "LastDay", lastDay, OfferParts.Royal, 1.4f);
        AddButtons(popup, content);
        Frames.Text(content, "FE_POPUP_DAILYRWD_EVERY_DAY", 30, new Vector2(0, Foot - 96), new Vector2(1240, 46), Texts.Small);
        var bubbles = popup.m_bubbles = Ui.Area(content, "Bubbles", default, Vector2.Zero).Thing.Add<Sparks>();
        (bubbles.m_sprite, bubbles.m_count, bubbles.m_size, bubbles.m_speed) = (Icons.Coin, 24, 66, 900);
    }

    private static void AddButtons(Popup_DailyReward popup, Thing content)
    {
        // Three buttons of 400 with two gaps of 40 fill the 1280 exactly, so a wider button or gap
        // needs a wider row.
        var row = Ui.Area(content, "Buttons", new Vector2(0, Foot), new Vector2(1280, buttonSize.Y)).Thing;
        Ui.Arrange<Row>(row, 40).Align = Side.Centre;
        popup.m_claimButton = Frames.Button(row, "FE_POPUP_DAILYRWD_CLAIM", Skin.Buy, default, buttonSize, popup.OnButton_Claim).Thing;
        popup.m_adButton = Frames.Button(row, Icons.Play, "FE_POPUP_DAILYRWD_VIDEO", Skin.Go, default, buttonSize, popup.OnButton_AdClaim).Thing;
        popup.m_adButton.Add<UIColorFX>();
        popup.m_adButton.Add<ButtonAddOns>();
        popup.m_goItButton = Frames.Button(row, "FE_POPUP_DAILYRWD_GOT_IT", Skin.Go, default, buttonSize, popup.OnAcceptClicked).Thing;
        // A child of the claim button, so it moves and hides with it.
        popup.m_x2Label = Ui.Label(popup.m_claimButton, "x2", 64, new Vector2(186, 40), new Vector2(110, 80), Texts.Golden, "X2").Thing;
        popup.m_x2Label.On = false;
    }

    private static DailyRewardView Day(Thing parent, string name, Vector2 size, Skin skin, float scale)
    {
        var tile = Ui.Area(parent, name, default, size).Thing;
        var view = tile.Add<DailyRewardView>();
        // The pile is the smaller of two limits: a small tile gets min(200, 131) = 131, the last
        // day min(300, 262) = 262.
        var (face, pile) = (size - new Vector2(0, 20), MathF.Min(size.X - 60, size.Y * 0.5f));
        // Lies behind the face and is 18 larger each way, so a rim of 9 shows around it when it is
        // on.
        view.m_backGlow = Ui.Panel(tile, halo, default, face + new Vector2(18), "BackGlow").Thing;
        Ui.Panel(tile, skin, default, face, "Face");
        view.m_glow = Ui.Image(tile, ItemTile.Rays, default, new Vector2(pile * 1.15f), "Glow").Thing;
        view.m_rays = OfferParts.Rays(tile, default, MathF.Min(face.X, face.Y) - 10);
        AddPile(view, pile);
        // Title and amount stand equally far from the middle: 121 - 36 = 85 on a small tile, 252 -
        // 50.4 = 201.6 on the last day.
        var edge = face.Y / 2 - 36 * scale;
        view.m_dayTitle = OfferParts.Line(tile, "Day title", 38 * scale, new Vector2(0, edge), size.X - 30);
        OfferParts.Swing(view.m_dayTitle.Thing, Tween.TweenType.Scale, Vector3.One, new Vector3(1.14f));
        view.m_rewardAmount = OfferParts.Line(tile, "Amount", 48 * scale, new Vector2(0, -edge), size.X - 30);
        // The style is only handed to the view here; the amount label keeps the look that
        // OfferParts.Line gave it.
        view.m_fontGemsMaterial = gems;
        view.m_gradient = (Colour.Hex("FFFBD0"), Colour.Hex("FFC21C"));
        AddMarks(view, pile);
        view.m_backGlow.On = view.m_glow.On = view.m_rays.On = view.m_tick.Thing.On = false;
        return view;
    }

    private static void AddPile(DailyRewardView view, float size)
    {
        var pile = view.m_rewardSprite = Ui.Image(view.Thing, Icons.Coin, new Vector2(0, 8), new Vector2(size), "Pile");
        // The faded look is prepared but off, so the pile has its full colours until the effect is
        // switched on.
        var faded = pile.Add<UIColorFX>();
        faded.saturation = -0.12f;
        faded.alpha = 0.9f;
        faded.On = false;
        view.m_tween = OfferParts.Swing(pile.Thing, Tween.TweenType.Rotation, new Vector3(0, 0, -7), new Vector3(0, 0, 7));
    }

    private static void AddMarks(DailyRewardView view, float pile)
    {
        var bubbles = view.m_bubblesActive = Ui.Area(view.Thing, "BubblesActive", default, new Vector2(pile)).Thing;
        // Places are fractions of the pile and grow with it, while the sizes are fixed: -0.56 is
        // 73 left of the middle for a pile of 131.
        foreach (var (x, y, size) in ((float, float, float)[])[(-0.56f, 0.1f, 36), (-0.46f, 0.36f, 22), (0.54f, 0.26f, 30)])
        {
            Ui.Image(bubbles, Icons.Bubble, new Vector2(x, y) * pile, new Vector2(size));
        }
        view.m_bubbleInactive = Ui.Image(view.Thing, Icons.Clock, new Vector2(0.52f, 0.2f) * pile, new Vector2(52), "BubbleInactive").Thing;
        // It lies beside the pile, as far as its box reaches.
        var aside = MathF.Min(pile * 0.4f, view.Get<Area>()!.Size.X / 2 - pile * 0.4f - 16);
        // Half the tick is 0.4 of the pile, and aside keeps its right end at least 16 inside the
        // tile. On a small tile min(52.4, 61.6) leaves it at 52.4; on the last day min(104.8,
        // 59.2) pulls it in to 59.2.
        var tick = view.m_tick = Ui.Image(view.Thing, Icons.Tick, new Vector2(aside, pile * -0.02f), new Vector2(pile * 0.8f), "Tick");
        (tick.Filling, tick.Colour) = (Filling.FromLeft, OfferParts.TickGreen);
        bubbles.On = view.m_bubbleInactive.On = false;
    }
}
