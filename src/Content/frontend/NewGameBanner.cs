/*
 * Draws the picture of one promoted game and builds the banner that shows it. Register answers
 * requests for pictures under the Pictures prefix, and Build puts the same prefix and id into the
 * texture path of its one promotion. Both sides use the constant Game, which is what makes them
 * meet.
 */
using SharkTide.Content.pictures;

namespace SharkTide.Content.frontend;

/// <summary>The banner for another game, and the one game that it knows.</summary>
internal static class NewGameBanner
{
    public const string Path = "UIPrefabs/Nested/Nested_NewGamePromo";

    private const string Pictures = "Textures/NewGamePromo/", Game = "BrinefangExpanse";

    private static readonly Sprite globe = Drawn.Picture("wide sea",
        new("M50 6A44 44 0 1 0 50.1 6Z", "#8CE8FF", "#1C6AD0"), new("M30 62C44 58 48 30 72 22C64 38 66 52 76 62Z", "#F4F8FF", "#7F9CBC"),
        new("M8 62Q18 54 29 62T50 62T71 62T92 62A44 44 0 0 1 8 62Z", "#3DE0C8", "#12508F"));

    /// <summary>
    /// Another id under this prefix gets null, so a second promotion needs its own picture here as
    /// well as an entry in m_allPromos.
    /// </summary>
    [Registers]
    private static void Register() => Sprites.RegisterFamily(Pictures, static id => id == Game ? globe : null);

    [Template(Path)]
    private static void Build(Thing root)
    {
        var size = root.Add<Area>().Size = new Vector2(440, 170);
        var promo = root.Add<NewGamePromo>();
        var banner = promo.m_root = Ui.Button(root, "", Skin.Go, default, size, promo.OnButtonPress, "Banner").Thing;
        promo.m_rawImage = Ui.Image(banner, Icons.Fin, new Vector2(-132, 6), new Vector2(132), "Picture");
        Frames.Text(banner, "FE_NEW_GAME_PROMO", 48, new Vector2(70, 4), new Vector2(250, 70), Skin.Go.Text);
        promo.m_adLabel = Ui.Panel(banner, Skin.Pill, new Vector2(160, 66), new Vector2(88, 40), "AdLabel").Thing;
        Frames.Text(promo.m_adLabel, "FE_NEW_GAME_PROMO_AD", 24, default, new Vector2(80, 36));
        // Bundle and shop address both end in Game, so renaming the id for the picture's sake
        // would also change where the banner leads.
        var store = new NewGamePromo.Platform { enabled = true, bundle = "com.zelk." + Game, shopURL = "market://details?id=com.zelk." + Game };
        promo.m_allPromos = [new NewGamePromo.Promo { id = Game, texturePath = Pictures + Game, maxSessions = 3, Google = store }];
    }
}
