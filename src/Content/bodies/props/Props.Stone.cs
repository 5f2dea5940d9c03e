/*
 * Registers rock, basalt, lava, smokers and crystals, the seeded variants in loops and the single
 * pieces between them. A Kind goes with those that others look for by what they are. The tones in
 * glowing serve for the crystals here and for the plants in AddStrangePlants, so both keep to the
 * same hues.
 */
using SharkTide.Content.bodies.props.stone;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    /// <summary>The colours of what glows in the deep, whether it grows or is a crystal.</summary>
    private static readonly (string Name, string Deep, string Light)[] glowing =
        [("teal", "1878A8", "70FFE8"), ("pink", "C8288C", "FFB0F0"), ("purple", "6428D0", "D8A0FF"), ("yellow", "E87820", "FFF070")];

    private static void AddStone()
    {
        for (var i = 1; i <= 4; i++)
        {
            var seed = i;
            // The remainder makes the first measure 1.2 for odd seeds and 0.9 for even ones, while
            // the second climbs by 0.2: rock1 is (1.2, 0.75, 0.8) and rock4 (0.9, 1.35, 0.8).
            // Rooted is called inside the lambda, so it too waits until the shape is built.
            Stone($"rock{i}", () => Rooted(Rocks.Rock(seed, new Vector3(0.9f + 0.3f * (seed % 2), 0.55f + 0.2f * seed, 0.8f)), 0.6f, 0.5f), Kind.boulder);
        }
        for (var i = 1; i <= 3; i++)
        {
            // A copy for each round, so that the lambdas do not all read the last value of i.
            var seed = i;
            Stone($"stack{i}", () => Cliffs.Drum(seed), Kind.slabs);
            Stone($"crag{i}", () => Cliffs.Crag(seed), Kind.crag);
            Tower($"basalt{i}", () => LavaRock.Basalt(seed, LavaRock.Warm));
            Tower($"basalt-violet{i}", () => LavaRock.Basalt(seed, LavaRock.Violet));
        }
        for (var i = 1; i <= 2; i++)
        {
            var seed = i;
            Stone($"arch{i}", () => Rocks.Arch(seed), Kind.arch);
            // Marked as wide besides, so that whoever places a smoker knows to look for level
            // ground.
            Hewn($"smoker{i}", () => Smokers.Smoker(seed), Kind.smoker | Kind.wide);
        }
        for (var i = 1; i <= 2; i++)
        {
            var seed = i;
            Stone($"dripstone{i}", () => Dripstones.Cluster(seed), Kind.dripstone);
            Stone($"dripstone-pillar{i}", () => Dripstones.Pillar(seed), Kind.dripstone);
        }
        Stone("knoll", Rocks.Knoll, Kind.hill);
        Stone("rubble", static () => Rocks.Rock(4, new(1, 0.8f, 0.9f), rows: 3), Kind.rubble);
        Stone("span", Rocks.Span);
        Stone("islet", Rocks.Islet);
        Stone("ledge", Cliffs.Ledge);
        Stone("terrace", Cliffs.Terrace);
        Tower("basalt-block", static () => LavaRock.BasaltBlock(LavaRock.Warm));
        Tower("basalt-violet-block", static () => LavaRock.BasaltBlock(LavaRock.Violet));
        Tower("fire-mountain", static () => FireMountains.Cone(isDeep: true), Kind.crater);
        Tower("fire-hill", static () => FireMountains.Cone(isDeep: false), Kind.crater);
        Solid("lava-orange", FireMountains.LavaPool, Kind.pool | Kind.wide);
        Hewn("chimneys", Smokers.Chimneys);
        foreach (var (name, deep, light) in glowing)
        {
            Solid("crystals-" + name, () => Minerals.Crystals(Hex(deep), Hex(light)), Kind.crystal);
            // These settle but are no Kind.crystal: a search for that flag, or for grows, finds
            // the small crystals and not the great ones.
            Solid("great-crystals-" + name, () => Minerals.GreatCrystals(Hex(deep), Hex(light)), Kind.settles);
        }
        Solid("crystals-ice", static () => Minerals.Crystals(Hex("48A8F0"), Hex("E8FCFF")), Kind.crystal);
        Thin("vein-teal", static () => Hollows.Vein(Hex("1880B0"), Hex("70F0E8")));
        Thin("vein-purple", static () => Hollows.Vein(Hex("6C2CC8"), Hex("E8A0FF")));
        Thin("vein-pink", static () => Hollows.Vein(Hex("C02880"), Hex("FFB0D8")));
        Thin("den", Hollows.Den);
    }
}
