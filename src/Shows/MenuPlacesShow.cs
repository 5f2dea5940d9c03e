/*
 * Builds the menu through MenuShow and lays a second canvas of sample buttons over it. Positions
 * come from MenuPlaces and the buttons from MenuEntries, so the scene shows whether the places fit
 * together. The samples are given null where an action would go.
 */
using SharkTide.Content.menu;
using SharkTide.Content.pictures;
using static SharkTide.Content.menu.MenuPlaces;

namespace SharkTide.Shows;

/// <summary>The main menu on a day that never comes: a sample of every button that it can have stands in its place.</summary>
internal static class MenuPlacesShow
{
    [Scene("MenuPlacesShow")]
    private static void Build()
    {
        MenuShow.Build();
        var samples = Ui.Canvas("Samples", 150);
        AddSides(samples);
        Tile(Discovery, MenuIcons.Compass, "探险", MenuEntries.Teal);
        Tile(Pvp, MenuIcons.Duel, "对战", Skin.Danger);
        Tile(Mode, MenuIcons.Flag, "挑战", Skin.Back);
        Tile(Home, MenuIcons.Home, "家园", MenuEntries.Teal);
        MenuEntries.Wide(samples, Evolve, MenuIcons.Evolve, "进化", MenuEntries.Violet, null, "Evolve");
        // The badge component is switched off while its thing is switched on, so it is seen
        // without running, and the text set by hand stays.
        var badge = MenuEntries.DiscountBadge(samples, Discount.Centre);
        (badge.On, badge.Thing.On, badge.m_discountLabel!.Text) = (false, true, "-25%");
        Ui.Label(Ui.Panel(samples, Skin.Back, AgeHint.Centre, AgeHint.Size).Thing, "12+", 34, new Vector2(0, 4));
        var grid = MenuEntries.RightGrid(samples).Thing;
        foreach (var text in (string[])["客服", "家长监护", "隐私政策"]) MenuEntries.Small(grid, text, null, text);

        // Turns a place into a position on the canvas; the text serves as the name too.
        void Tile(MenuPlace place, Sprite icon, string text, Skin skin) =>
            MenuEntries.Tile(samples, place.In(default), icon, text, skin, null, text);
    }

    private static void AddSides(Thing samples)
    {
        (MenuPlace, Sprite, string)[] entries =
        [
            (DailyShark, MenuIcons.Calendar, "每日鲨鱼"), (LiveEvents, MenuIcons.Trophy, "活动"), (CrossPromotion, Icons.Fish, "好游推荐"),
            (AutonymReward, Icons.Shield, "实名有礼"), (SuperSharks, Icons.Crown, "赛季"), (XPromo, Icons.Star, "联动"),
            (DailyReward, Icons.Gift, "每日奖励"), (RezEvent, Icons.Drop, "净海"), (Photo, Icons.Camera, "拍照"),
            (Card, MenuIcons.Card, "特权卡"), (Packs[0], Icons.Gem, "累充"), (Packs[1], Icons.Gift, "周末礼包"),
            (Packs[2], Icons.Bag, "节日礼包"), (Packs[3], Icons.Fin, "远古礼包"), (News, MenuIcons.Horn, "新闻"),
            (Bonus, Icons.Up, "双倍成长"), (PubEnter, MenuIcons.Mug, "酒馆"), (GiftBox, Icons.Gift, "限时优惠"),
        ];
        foreach (var (place, icon, text) in entries) MenuEntries.Round(samples, place.In(default), icon, text, null, text);
    }
}
