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

    /// <summary>Back, belly and accent of each skin.</summary>
    private static readonly Dictionary<string, (SharkType shark, string back, string belly, string accent)> skins = new(StringComparer.OrdinalIgnoreCase)
    {
        ["Commando"] = (SharkType.reef, "#5E6E3A", "#C8C79A", "#39461F"),
        ["Skin Reef Painter"] = (SharkType.reef, "#3FA9F5", "#F7F3E3", "#FF7A45"),
        ["Sharkinator"] = (SharkType.mako, "#9AA7B4", "#DCE3EA", "#D22B2B"),
        ["Chelonoid"] = (SharkType.hammerhead, "#9A6A2C", "#F0DDA8", "#5E3A12"),
        ["Firescale"] = (SharkType.tiger, "#B0281E", "#FFD27A", "#FFB21C"),
        ["Skin GreatWhite Scarfin"] = (SharkType.greatWhite, "#66707C", "#E9E4DA", "#B0342C"),
        ["Skin GreatWhite Tidewatch"] = (SharkType.greatWhite, "#1F6F8B", "#F4F1E8", "#FFB31C"),
        ["Skin Megalodon Darkalodon"] = (SharkType.megalodon, "#1D1F2B", "#5B5F72", "#7B2FBE"),
        ["Skin Alien BigSkin"] = (SharkType.alien, "#B8906A", "#F1DCC4", "#7D5636"),
        ["Skin Mosasaur Pinchy"] = (SharkType.mosasaur, "#D7382A", "#FFC9A8", "#8E1A14"),
        ["Skin Xeno TheMartian"] = (SharkType.xeno, "#C9502E", "#F4C49A", "#3AD27A"),
        ["Skin Moby Melville"] = (SharkType.moby, "#CBD6DE", "#FFFFFF", "#2B5A78"),
        ["Skin Dino Stegoshark"] = (SharkType.dino, "#7A5C9E", "#E9DDF2", "#E8A22C"),
        ["Skin Ruroru Harajuku"] = (SharkType.ruroru, "#7FE0D6", "#FFF7D6", "#FF5FA8"),
        ["Skin Vizizader NuclearThreat"] = (SharkType.vizizader, "#E2C21E", "#3A3A3A", "#1C1C1C"),
        ["Harlequin"] = (SharkType.vudivuzed, "#C4264E", "#F6F0E4", "#22262E"),
        ["MossyDick"] = (SharkType.kraken, "#5C7A3A", "#CFD8A0", "#35501E"),
        ["Crocoshark"] = (SharkType.zadirevo, "#3F6B34", "#D9D08A", "#F0B429"),
    };

    [Registers]
    private static void Register() => Sprites.RegisterFamily("Textures/ShopIcons/", Make);

    private static Sprite? Make(string id)
    {
        if (skins.TryGetValue(id, out var skin)) return SharkPictures.Dressed(id, skin.shark, skin.back, skin.belly, skin.accent);
        if (id.StartsWith("Baby ", StringComparison.OrdinalIgnoreCase))
        {
            var parent = babies.TryGetValue(id, out var other) ? other : MyUtils.ParseEnum(id[5..], SharkType.reef);
            return SharkPictures.Baby(id, parent, BabyLooks.Of(id), worn.GetValueOrDefault(id, []));
        }
        return things.TryGetValue(id, out var shapes) || gear.TryGetValue(id, out shapes) ? Drawn.Picture(id, shapes) : GiftPictures.Of(id);
    }
}
