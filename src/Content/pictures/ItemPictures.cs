using SharkTide.Content.economy;
using SharkTide.Content.player.babies;

namespace SharkTide.Content.pictures;

/// <summary>The pictures of the shop's items.</summary>
internal static partial class ItemPictures
{
    private const string Paper = "M8 20L36 12L64 20L92 12V78L64 86L36 78L8 86Z", Folds = "M36 13V77M64 21V85", Sea = "M16 34L34 28V54L16 60ZM66 32L86 26V60L66 66Z";

    /// <summary>Baby sharks look like the shark they come from, or like one in other colours.</summary>
    private static readonly Dictionary<string, SharkType> babies = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Baby Alien Reef"] = SharkType.alien, ["Baby Gloomhop"] = SharkType.ghost, ["Baby Hushblade"] = SharkType.mako,
        ["Baby Archer"] = SharkType.tiger, ["Baby Wyrmling"] = SharkType.pyro, ["Baby Ridgewheel"] = SharkType.tiger,
        ["Baby Vaquita"] = SharkType.reef, ["Baby Seal"] = SharkType.reef, ["Baby Fire Demon"] = SharkType.pyro,
        ["Baby Astronaut"] = SharkType.reef, ["Baby Bunny"] = SharkType.reef, ["Baby Pirate"] = SharkType.tiger, ["Baby Ball"] = SharkType.greatWhite,
    };

    /// <summary>What marks each skin out, and in which colour. Back and belly are those of the shark that wears it.</summary>
    private static readonly Dictionary<string, (string colour, string mark)> skins = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Commando"] = ("#2C4220", "M26 44C32 37 41 42 38 50C32 55 25 52 26 44ZM46 34C54 29 61 36 56 42C50 47 43 42 46 34ZM63 48C69 43 76 50 70 57C63 60 58 55 63 48ZM42 54C50 49 56 55 51 60C44 63 39 59 42 54Z"),
        ["Skin Reef Painter"] = ("#FF7A45", "M28 44C28 36 42 36 42 44V58H39V50H36V56H33V50H30V48ZM50 36C50 28 66 28 66 36V54H62V44H59V50H56V42H52V40Z"),
        ["Sharkinator"] = ("#FF5A2E", "M31 41L35 38L38 64L34 64ZM48 30L52 29L55 63L51 64ZM66 29L69 30L68 40L64 40Z"),
        ["Chelonoid"] = ("#7A3C1A", "M22 49L31 42L37 49L31 57ZM37 40L47 33L53 40L48 49ZM53 36L63 31L69 39L61 47ZM41 55L49 52L55 59L46 63Z"),
        ["Firescale"] = ("#FFB02E", "M30 40C36 46 30 50 36 58L40 56C34 50 41 44 36 36ZM42 32C49 40 42 46 48 57L53 55C47 46 55 40 49 30ZM56 29C63 36 56 41 61 51L66 48C61 42 69 36 63 29Z"),
        ["Skin GreatWhite Scarfin"] = ("#F0B4A6", "M28 41L40 61L43 59L32 38ZM38 35L51 57L54 55L42 33ZM49 31L61 50L64 48L53 29ZM74 27L79 39L82 37L78 28Z"),
        ["Skin GreatWhite Tidewatch"] = ("#FFB31C", "M22 55C26 44 36 43 38 52C42 41 51 41 53 50C57 40 66 40 68 48C72 43 77 44 80 47L78 51C71 47 69 56 62 55C56 52 54 60 47 59C40 54 36 62 22 55Z"),
        ["Skin Megalodon Darkalodon"] = ("#8A4AF0", "M64 30C50 26 36 32 26 42C20 52 16 60 8 68L20 66L24 73L34 66L42 70C50 62 58 58 63 57Z"),
        ["Skin Alien BigSkin"] = ("#D9752A", "M26 44C22 50 25 60 31 65L36 65C30 58 29 48 33 39ZM42 33C37 42 39 56 46 64L51 63C44 54 44 41 49 31ZM60 29C56 36 57 48 62 57L66 55C62 46 62 37 66 30Z"),
        ["Skin Mosasaur Pinchy"] = ("#8E1A14", "M28 42C26 50 28 58 32 63L35 62C31 56 30 49 31 40ZM40 34C37 43 39 54 43 61L46 60C42 53 41 43 43 33ZM53 29C50 38 52 49 56 57L59 56C55 48 54 38 56 28Z"),
        ["Skin Xeno TheMartian"] = ("#7A2A1E", Spots(34, 45, 5, 47, 37, 4, 27, 53, 3, 60, 34, 3, 50, 52, 5, 64, 47, 2.4f)),
        ["Skin Moby Melville"] = ("#17406B", "M47 31H52V36H58V40H52V53C57 52 60 49 61 45L65 50C62 57 56 60 49.5 60C43 60 37 57 34 50L38 45C39 49 42 52 47 53V40H41V36H47Z"),
        ["Skin Dino Stegoshark"] = ("#E8641E", "M22 46L20 30L34 37ZM32 40L33 17L48 32ZM46 32L53 7L66 30ZM65 31L75 13L82 36Z"),
        ["Skin Ruroru Harajuku"] = ("#FF2E7E", "M56 24L40 13C35 20 35 30 40 37ZM60 24L76 13C81 20 81 30 76 37ZM53 19H63V30H53Z"),
        ["Skin Vizizader NuclearThreat"] = ("#1C1C1C", "M48 43L40 30A16 16 0 0 1 56 30ZM51 46L66 46A16 16 0 0 1 58.500 59.500ZM45 46L37.500 59.500A16 16 0 0 1 30 46Z"),
        ["Harlequin"] = ("#3A2F66", "M30 37L38 48L30 59L22 48ZM46 30L54 42L46 54L38 42ZM62 27L70 39L62 51L54 39ZM50 52L56 58L50 62L43 60Z"),
        ["MossyDick"] = ("#8FC24A", "M23 44C36 26 68 20 86 37L80 45L74 41L69 54L62 43L56 59L50 44L44 60L39 46L32 58L30 46L24 52Z"),
        ["Crocoshark"] = ("#FFC93A", "M27 43L35 39L36 47L28 50ZM38 37L47 33L48 42L39 46ZM50 32L59 30L60 39L51 41ZM33 52L42 49L43 57L35 59ZM45 48L54 45L55 54L46 56Z"),
    };

    private static string Spots(params ReadOnlySpan<float> places)
    {
        var path = "";
        for (var i = 0; i < places.Length; i += 3)
        {
            var (x, y, r) = (places[i], places[i + 1], places[i + 2]);
            path += FormattableString.Invariant($"M{x - r} {y}A{r} {r} 0 1 0 {x + r} {y}A{r} {r} 0 1 0 {x - r} {y}Z");
        }
        return path;
    }

    [Registers]
    private static void Register() => Sprites.RegisterFamily("Textures/ShopIcons/", Make);

    private static Sprite? Make(string id)
    {
        if (skins.TryGetValue(id, out var skin) && Accessories.SkinColours.TryGetValue(id, out var colours))
        {
            return SharkPictures.Dressed(id, "#" + colours[0], "#" + colours[1], skin.colour, skin.mark);
        }
        if (id.StartsWith("Baby ", StringComparison.OrdinalIgnoreCase))
        {
            var parent = babies.TryGetValue(id, out var other) ? other : MyUtils.ParseEnum(id[5..], SharkType.reef);
            return SharkPictures.Baby(id, parent, BabyLooks.Of(id), worn.GetValueOrDefault(id, []));
        }
        return things.TryGetValue(id, out var shapes) || gear.TryGetValue(id, out shapes) ? Drawn.Picture(id, shapes) : GiftPictures.Of(id);
    }
}
