/*
 * Registers corals, weed and the glowing plants of the deep, and turns the name of one plant into
 * that of another of like colour. AddPlants calls the three groups, which hand over names,
 * delegates that build the shapes, and Kinds. The part of a name from its last hyphen on is taken
 * for the hue: OnStone, FanLike and ClingingFansLike get it from HueOf and put another shape
 * before it. They count on AddCorals having registered those shapes in the same hues.
 */
using SharkTide.Content.bodies.props.plants;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    private static void AddPlants()
    {
        AddCorals();
        AddWeed();
        AddStrangePlants();
        // Seeds are 7, 14 and 21, and the second argument grows with them: 3.4 + 7 * 0.08 = 3.96,
        // then 4.52 and 5.08. The seed is declared inside the loop, so each lambda keeps its own.
        for (var i = 1; i <= 3; i++) { var seed = i * 7; Thin($"palm{i}", () => Trees.Palm(seed, 3.4f + seed * 0.08f)); }
        Solid("fir", Trees.Fir);
    }

    /// <summary>
    /// Each tone yields the same eight shapes, so that a hue found for one exists for the others. A
    /// shape left out for a single tone would break the exchange of names in OnStone and
    /// ClingingFansLike.
    /// </summary>
    private static void AddCorals()
    {
        (string name, string low, string high)[] tones = [("red", "B3243F", "FF8F9E"), ("orange", "E0641E", "FFD27A"),
            ("purple", "6B2FC0", "E0A8FF"), ("teal", "12857A", "9CF7D8"), ("pink", "D93A8C", "FFC2E6"),
            ("yellow", "D99A12", "FFF08A")];
        for (var i = 0; i < tones.Length; i++)
        {
            var (name, low, high) = tones[i];
            // Runs from 1 for red to 6 for yellow, and is a copy because the lambdas must not
            // share i.
            var seed = i + 1;
            Grown("branches-" + name, () => Plants.Branches(seed, Hex(low), Hex(high)), Kind.branches);
            Grown("fingers-" + name, () => Plants.Fingers(seed, 7, Hex(low), Hex(high)), Kind.fingers);
            Grown("tubes-" + name, () => Plants.Tubes(seed, 4, Hex(low), Hex(high)), Kind.pipes);
            Thin("brain-" + name, () => Plants.Brain(Hex(high), Hex(low)), Kind.ball);
            Grown("fan-" + name, () => Plants.Fan(Hex(low), Hex(high), 1.3f), Kind.fan);
            Grown("clinging-fans-" + name, () => Plants.ClingingFans(Hex(low), Hex(high)), Kind.clinging, 0.75f);
            Grown("table-" + name, () => Plants.Table(Hex(high), Hex(low)), Kind.table);
            // The middle colour lies 0.6 of the way from low to high, so a little nearer to high.
            Thin("anemone-" + name, () => Plants.Anemone(Hex(low), Lerp(Hex(low), Hex(high), 0.6f), Hex(high)), Kind.anemone);
        }
        (string Pink, string Orange, string Peach, string Violet, string Red) reef = ("FF5C9C", "FF8A2C", "FFB070", "A450F0", "F03C50");
        // The heads draw on one set of five tones, each in an order of its own: a tone changed in
        // the tuple changes every head that uses it.
        Thin("reef-head1", () => Reefs.Head(1, Hex(reef.Orange), Hex(reef.Pink), Hex(reef.Peach), Hex(reef.Violet)), Kind.head);
        Thin("reef-head2", () => Reefs.Head(2, Hex(reef.Pink), Hex(reef.Violet), Hex(reef.Orange), Hex(reef.Peach)), Kind.head);
        Thin("reef-head3", () => Reefs.Head(3, Hex(reef.Peach), Hex(reef.Red), Hex(reef.Orange), Hex(reef.Pink)), Kind.head);
        Thin("reef-head4", () => Reefs.Head(4, Hex(reef.Red), Hex(reef.Peach), Hex(reef.Violet), Hex(reef.Pink)), Kind.head);
    }

    private static void AddWeed()
    {
        for (var i = 1; i <= 3; i++)
        {
            var seed = i;
            // Only seed 2 takes the other light colour, and the last argument is 2.5, 3 and 3.5
            // for seeds 1 to 3.
            Grown($"kelp{i}", () => Plants.Kelp(seed, 5, Hex("0B5E45"), Hex(seed == 2 ? "B8D64A" : "6FD66B"), 2 + seed * 0.5f), Kind.weed);
            Grown($"grass{i}", () => Plants.Grass(seed, 15, Hex("137A5A"), Hex(seed == 3 ? "F0D24A" : "9CE86B")), Kind.weed);
        }
        Grown("kelp-afar", static () => Plants.Kelp(2, 6, Hex("0B5E45"), Hex("6FD66B"), 2, steps: 3), Kind.weed);
        // Of the cold sea, where all else is blue: golden or pale weed would be brown or grey in its haze.
        Colour wine = Hex("FF70DC"), rose = Hex("FFC8E8");
        // Cannot be a static lambda, since it captures the locals wine and rose.
        Grown("kelp-rose1", () => Plants.Kelp(1, 5, wine, rose, 2.5f, steps: 6), Kind.weed);
        Grown("kelp-rose2", () => Plants.Kelp(3, 5, wine, Lerp(wine, rose, 0.7f), 3, steps: 6), Kind.weed);
        Thin("giant-kelp", static () => Weed.GiantKelp(Hex("1C6C40"), Hex("B4D84C")), Kind.giantWeed);
        Thin("giant-kelp-top", static () => Weed.KelpCrown(Hex("2C7C48"), Hex("D8E060")), Kind.giantWeed);
        Thin("kelp-tree", Weed.KelpTree, Kind.weed);
        Thin("weed-raft", Weed.WeedRaft);
    }

    private static void AddStrangePlants()
    {
        // Hides the static field of the same name within this method. Both hold the same colour
        // but are set apart, so a change to one leaves the other as it was.
        var stalk = Hex("6838B8");
        Hide("stalk-roots", () => Stalks.StalkRoots(stalk));
        // The variables of a foreach are new in each round, so the lambdas may capture them
        // without a copy. A tone added to glowing adds this whole set of plants, and crystals in
        // AddStone.
        foreach (var (name, deep, light) in glowing)
        {
            Hide("giant-mushrooms-" + name, () => Hermitage.Group(Hex(deep), Hex(light)), Kind.group);
            Hide("shelf-mushrooms-" + name, () => Hermitage.Shelves(Hex(deep), Hex(light)), Kind.closed);
            Hide("mushroom-" + name, () => Mushrooms.Small(Hex(deep), Hex(light), 1.3f), Kind.mushroom);
            Hide("mushroom-low-" + name, () => Mushrooms.Small(Hex(deep), Hex(light), 0.6f), Kind.mushroom);
            // The same builder as for the two mushrooms before, told apart by the last argument:
            // 1.3, 0.6, and 0 here.
            Hide("cap-" + name, () => Mushrooms.Small(Hex(deep), Hex(light), 0));
            Hide("great-cap-" + name, () => Mushrooms.Great(Hex(deep), Hex(light)), Kind.greatCap);
            Hide("stalk-" + name, () => Stalks.Stalk(stalk, Hex(light)));
            Slender("lanterns-" + name, () => Rooted(Stalks.Lanterns(Hex(deep) * 0.6f, Hex(light)), 0.35f, 0.4f), Kind.bells);
            Slender("hanging-lanterns-" + name, () => Stalks.HangingLanterns(Hex(deep) * 0.6f, Hex(light)), Kind.hangingBells);
            Hide("garland-" + name, () => Stalks.Garland(stalk, Hex(deep), Hex(light)));
            Solid("garland-" + name + Lights, () => Stalks.FruitsOfGarland(stalk, Hex(deep), Hex(light)));
            Solid("hanging-fruits-" + name, () => Stalks.HangingFruits(stalk, Hex(deep), Hex(light)), Kind.lamp);
            Hide("grove-caps-" + name, () => Groves.Caps(Hex(deep), Hex(light)), Kind.grove | Kind.whole);
            Solid("grove-crystals-" + name, () => Groves.Crystals(Hex(deep), Hex(light)), Kind.grove);
            Slender("grove-lanterns-" + name, () => Groves.Lanterns(Hex(deep), Hex(light)), Kind.grove);
            Slender("grove-corals-" + name, () => Groves.Corals(Hex(deep), Hex(light)), Kind.grove);
        }
        Hide("hermitage", Hermitage.House);
        Solid("hermitage" + Lights, Hermitage.LampsOfHouse);
        // They would be posts on the sand.
        Hide("hoop-tree", AlienPlants.HoopTree, stand: new(Roots: 2));
        // Roots would stand beside it as an open stump.
        Hide("alien-horn", AlienPlants.Horn, stand: new(Rubble: 1.4f, Foot: AlienPlants.FootOfHorn));
        Hide("lamp-tree", AlienPlants.LampTree, stand: new(Roots: 2));
        Hewn("ring-gate", AlienPlants.RingGate, Kind.feet | Kind.smooth);
    }

    /// <summary>A table coral stands on a trunk that belongs into the ground. On thin stone it would be seen, like a barrel on a wall.</summary>
    public static string OnStone(string plant) => Is(plant, Kind.table) ? "fingers" + HueOf(plant) : plant;

    /// <summary>What holds on to a wall, in the colour of another plant that cannot.</summary>
    public static string FanLike(string plant) => "fan" + HueOf(plant);

    /// <summary>
    /// HueOf has looked only for a "fan" in that hue. This name exists as well because AddCorals
    /// registers both shapes for each tone.
    /// </summary>
    public static string ClingingFansLike(string plant) => "clinging-fans" + HueOf(plant);

    /// <summary>
    /// Cuts from the last hyphen on and keeps it: "table-red" gives "-red", which stays because
    /// "fan-red" exists. "kelp-rose1" gives "-rose1", for which AddCorals makes no fan, so teal
    /// takes its place; that tone must therefore remain. Without a hyphen LastIndexOf returns -1,
    /// at which the slice would throw; Max lifts it to 0, and the whole name goes through the same
    /// test.
    /// </summary>
    private static string HueOf(string plant) => plant[Math.Max(0, plant.LastIndexOf('-'))..] is var hue && Exists("fan" + hue) ? hue : "-teal";
}
