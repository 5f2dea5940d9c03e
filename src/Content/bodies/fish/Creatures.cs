/*
 * Looks up creatures that have a builder of their own and hands out the function that makes one.
 * The table pairs a name with a Func<Critter>, so filling it builds no mesh: the work is done when
 * a caller invokes what Get returned, and is done again at a further call, because nothing built
 * is kept here. Lambdas bind sizes and colours for builders that several creatures share, while
 * builders without parameters are entered directly.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.fish;

/// <summary>Creatures with a build of their own, under the names of their types.</summary>
public static class Creatures
{
    /// <summary>
    /// Keys match without regard to case, so "sealmum" finds "SealMum". A second entry under the
    /// same key would not fail: the indexer form lets the later one replace the earlier. The name
    /// passed inside a lambda is separate text and does not follow when a key is renamed.
    /// </summary>
    private static readonly Dictionary<string, Func<Critter>> all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["stingray"] = static () => Stingray.Make(1.6f, Hex("8A5BD0"), Hex("F2C8FF"), Hex("FFF3F8"), "stingray"),
        ["turtle"] = static () => Turtle.Make(1.5f),
        ["jellyfish1"] = static () => Drifters.Jellyfish("jellyfish1", Hex("FF8AC8"), Hex("FFE3F4"), Hex("FF5FA8")),
        ["jellyfish2"] = static () => Drifters.Jellyfish("jellyfish2", Hex("5AB8FF"), Hex("E0FBFF"), Hex("2E7AE8")),
        ["jellyfish3"] = static () => Drifters.Jellyfish("jellyfish3", Hex("FF7A2E"), Hex("FFF08A"), Hex("D9321E")),
        ["pufferFish"] = Drifters.Puffer,
        ["lionfish"] = Drifters.Lionfish,
        ["crabSmall"] = static () => Shorelings.Crab("crabSmall", 0.9f, Hex("F2502E"), Hex("FFD9A8")),
        ["crabNormal"] = static () => Shorelings.Crab("crabNormal", 1.6f, Hex("E8702E"), Hex("FFE3B0"), 1.2f),
        ["crabGiant"] = static () => Shorelings.Crab("crabGiant", 8, Hex("C2321E"), Hex("FFC88A"), 1.5f,
            static s => CrabPieces.Armour(s, Hex("6A1410"), Hex("FFE0A0"))),
        ["crabGiantBlack"] = static () => Shorelings.Crab("crabGiantBlack", 8, Hex("3E3A54"), Hex("FF7A2E"), 1.6f,
            static s => CrabPieces.Armour(s, Hex("15131A"), Hex("FF9A2E") with { A = 0 })),
        ["crabby"] = static () => Shorelings.Crab("crabby", 1.6f, Hex("3AB8E8"), Hex("E0FBFF"), 0.8f, CrabPieces.Conch),
        ["giftopus"] = Oddballs.Octopus,
        ["rez_trashBoss"] = Oddballs.TrashBoss,
        ["rez_spillMonster"] = Oddballs.SpillMonster,
        ["rez_jellyfish"] = Oddballs.BagJelly,
        ["dezaOfSummer"] = Oddballs.Crocodile,
        ["babySeal"] = static () => Shorelings.Paddler("babySeal", 1.1f, false, Hex("F4F7FA"), Hex("FFFFFF"), Hex("1A1A22")),
        ["SealMum"] = static () => Shorelings.Paddler("SealMum", 2.4f, false, Hex("7A8A9C"), Hex("D9E0E8"), Hex("1A1A22")),
        ["Penguin"] = static () => Shorelings.Paddler("Penguin", 0.9f, true, Hex("1E2638"), Hex("FFFFFF"), Hex("FFA21E")),
        ["Snowman"] = Snowman.Make,
        ["pelican"] = static () => Shorelings.Pelican("pelican", Hex("E8DCC8"), Hex("5A4A44"), Hex("FFA84A")),
        ["alienPelican"] = static () => Shorelings.Pelican("alienPelican", Hex("8A5BE0"), Hex("2E1A5E"), Hex("7AF05A"), Plumage.Feelers),
        ["rareBird"] = static () => Shorelings.Pelican("rareBird", Hex("FF3C5A"), Hex("1E8CFF"), Hex("FFD22E"), Plumage.Plumes),
    };

    public static IEnumerable<string> Names => all.Keys;
    /// <summary>
    /// An unknown name gives null instead of an exception, so the result needs a test before it is
    /// invoked. A null name throws.
    /// </summary>
    public static Func<Critter>? Get(string name) => all.GetValueOrDefault(name);

}
