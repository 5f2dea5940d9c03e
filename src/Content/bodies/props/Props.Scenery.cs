/*
 * Registers formations, dwellers, reefs, relics, wonders, alien plants and distant views, with one
 * method for each group. Each call files a name with a delegate that builds the shape, and the
 * helper chosen, such as Solid, Thin or Hewn, says how the prop is treated; a few entries go
 * straight into the table, with their flags written out. The methods do not call one another and
 * meet only in that table. Some names are given by other methods of the class too, often with a
 * Kind; no call here passes one.
 */
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    /// <summary>
    /// One colour for the roots and for the stalk of each hue, so that they match. As a static
    /// field it can be read even by a static lambda, which may not capture a local.
    /// </summary>
    private static readonly Colour stalk = Hex("6838B8");

    /// <summary>
    /// Variants end in a number from 1 on and families of colour in a hue such as "-teal". Whoever
    /// asks for one has to put the name together in just that way.
    /// </summary>
    private static void AddFormations()
    {
        for (var i = 1; i <= 3; i++)
        {
            // The six lambdas below take this copy. With i itself they would share one variable,
            // which holds 4 once the loop is over, and run after it the three variants would come
            // out alike.
            var seed = i;
            Stone($"stack{i}", () => Cliffs.Drum(seed));
            Stone($"crag{i}", () => Cliffs.Crag(seed));
            Ice($"ice-crag{i}", () => Icebergs.Peak(seed));
            Ice($"ice-keel{i}", () => Icebergs.Floe(seed));
            Tower($"basalt{i}", () => Formations.Basalt(seed, Formations.Warm));
            // Same builder and seed as in the line before: each violet basalt is the twin of a
            // warm one and differs by the tone passed.
            Tower($"basalt-violet{i}", () => Formations.Basalt(seed, Formations.Violet));
        }
        Tower("basalt-block", static () => Formations.BasaltBlock(Formations.Warm));
        Tower("basalt-violet-block", static () => Formations.BasaltBlock(Formations.Violet));
        Tower("basalt-islet", Formations.BasaltIslet);
        Ice("ice-block", Icebergs.Block);
        Stone("ledge", Cliffs.Ledge);
        Stone("terrace", Cliffs.Terrace);
        Stone("rubble", static () => Ground.Rock(4, new(1, 0.8f, 0.9f), rows: 3));
        Stone("span", Formations.Span);
        Stone("knoll", Formations.Knoll);
        for (var i = 1; i <= 2; i++)
        {
            // Copied for the same reason as above; here i would end at 3.
            var seed = i;
            Stone($"dripstone{i}", () => Dripstones.Cluster(seed));
            Stone($"dripstone-pillar{i}", () => Dripstones.Pillar(seed));
        }
        Ice("ice-arch", Icebergs.Arch);
        Ice("icicles", Icebergs.Icicles);
        // Mountain and hill come from one builder and isDeep decides between them, so a change to
        // Cone touches both.
        Tower("fire-mountain", static () => Formations.Cone(isDeep: true));
        Tower("fire-hill", static () => Formations.Cone(isDeep: false));
        Solid("lava-orange", Formations.LavaPool);
        Solid("lava-cap-orange", Formations.LavaCap);
        Solid("crystals-ice", static () => Formations.Crystals(Hex("48A8F0"), Hex("E8FCFF")));
        Thin("giant-kelp", static () => Formations.GiantKelp(Hex("1C6C40"), Hex("B4D84C")));
        Thin("giant-kelp-top", static () => Formations.KelpCrown(Hex("2C7C48"), Hex("D8E060")));
        Thin("weed-raft", Formations.WeedRaft);
        Solid("stalk-roots", static () => Formations.StalkRoots(stalk));
        (string name, string deep, string light)[] tones =
            [("teal", "1878A8", "70FFE8"), ("pink", "C8288C", "FFB0F0"), ("purple", "6428D0", "D8A0FF"), ("yellow", "E87820", "FFF070")];
        // Name, deep and light are new in each round, so no copy is made. One more tone in the
        // array adds one prop to every family below, from the crystals to the corals of the grove.
        foreach (var (name, deep, light) in tones)
        {
            Solid("crystals-" + name, () => Formations.Crystals(Hex(deep), Hex(light)));
            Solid("great-crystals-" + name, () => Formations.GreatCrystals(Hex(deep), Hex(light)));
            Solid("giant-mushrooms-" + name, () => Hermitage.Group(Hex(deep), Hex(light)));
            Solid("shelf-mushrooms-" + name, () => Hermitage.Shelves(Hex(deep), Hex(light)));
            Solid("mushroom-" + name, () => Mushrooms.Small(Hex(deep), Hex(light), 1.3f));
            // The builder of the mushroom again, with 0 instead of 1.3 as its last argument.
            Solid("cap-" + name, () => Mushrooms.Small(Hex(deep), Hex(light), 0));
            Solid("great-cap-" + name, () => Mushrooms.Great(Hex(deep), Hex(light)));
            Solid("stalk-" + name, () => Formations.Stalk(stalk, Hex(light)));
            // Goes straight into the table with both flags written out. The indexer replaces an
            // entry of the same name without a word, where Add would throw. The deep colour is
            // multiplied by 0.6 before the shape is built, the light one is passed as it is.
            all["lanterns-" + name] = new Prop(() => Formations.Lanterns(Hex(deep) * 0.6f, Hex(light)), IsThin: true, IsSlender: true);
            Solid("grove-caps-" + name, () => Groves.Caps(Hex(deep), Hex(light)));
            Solid("grove-crystals-" + name, () => Groves.Crystals(Hex(deep), Hex(light)));
            // Unlike the lanterns above, these hand over the deep colour undimmed.
            all["grove-lanterns-" + name] = new Prop(() => Groves.Lanterns(Hex(deep), Hex(light)), IsThin: true, IsSlender: true);
            all["grove-corals-" + name] = new Prop(() => Groves.Corals(Hex(deep), Hex(light)), IsThin: true, IsSlender: true);
        }
    }

    /// <summary>
    /// House, hatchling and drill come in pairs: one prop under the plain name, another under the
    /// same name with Lights. A name changed in one line has to be changed in the other, or the tie
    /// is lost.
    /// </summary>
    private static void AddDwellers()
    {
        Solid("mushroom-house", Hermitage.House);
        Solid("mushroom-house" + Lights, Hermitage.LampsOfHouse);
        Solid("dragon", Dragons.Mother);
        // Outside the pairs: its name is made from "brood", for which no plain prop is registered
        // here, and not from "dragon".
        Solid("brood" + Lights, Dragons.Brood);
        Solid("hatchling", Dragons.Hatchling);
        Solid("hatchling" + Lights, Dragons.Eggs);
        Solid("drill", Machines.Drill);
        Solid("drill" + Lights, Machines.LampsOfDrill);
    }

    private static void AddReefs()
    {
        Thin("ammonite", Fossils.Ammonite);
        Thin("saurian", Fossils.Saurian);
        Thin("old-fish", Fossils.Fish);
        Thin("tyrant", Fossils.Tyrant);
        Thin("mammoth", Fossils.Mammoth);
        Thin("longboat", Fossils.Longboat);
        Thin("frozen-air", Fossils.FrozenAir);
        Thin("serpent-head", Fossils.SerpentHead);
        // One builder makes both pieces, and hasRib tells it which.
        Thin("serpent-rib", static () => Fossils.Spool(hasRib: true));
        Thin("serpent-spool", static () => Fossils.Spool(hasRib: false));
        Thin("jars", Finds.Jars);
        Thin("lost-anchor", Finds.LostAnchor);
        Thin("machine-teal", static () => Finds.Machine(Hex("40E0D0")));
        Thin("machine-pink", static () => Finds.Machine(Hex("FF70C8")));
        Thin("den", Fossils.Den);
        Thin("niche", Fossils.Niche);
        // The hue in the name is not read by the builder. It gets two colours of its own, so name
        // and colours have to be changed together.
        Thin("vein-teal", static () => Fossils.Vein(Hex("1880B0"), Hex("70F0E8")));
        Thin("vein-purple", static () => Fossils.Vein(Hex("6C2CC8"), Hex("E8A0FF")));
        Thin("vein-pink", static () => Fossils.Vein(Hex("C02880"), Hex("FFB0D8")));
        Thin("vein-ember", static () => Fossils.Vein(Hex("902008"), Hex("F08838")));
        (string Pink, string Orange, string Peach, string Violet, string Red) tones = ("FF5C9C", "FF8A2C", "FFB070", "A450F0", "F03C50");
        // Four of the five tones go into each head: the first two leave out Red, the third Violet,
        // the fourth Orange. The order counts, as the arguments have no names.
        Thin("reef-head1", () => Reefs.Head(1, Hex(tones.Orange), Hex(tones.Pink), Hex(tones.Peach), Hex(tones.Violet)));
        Thin("reef-head2", () => Reefs.Head(2, Hex(tones.Pink), Hex(tones.Violet), Hex(tones.Orange), Hex(tones.Peach)));
        Thin("reef-head3", () => Reefs.Head(3, Hex(tones.Peach), Hex(tones.Red), Hex(tones.Orange), Hex(tones.Pink)));
        Thin("reef-head4", () => Reefs.Head(4, Hex(tones.Red), Hex(tones.Peach), Hex(tones.Violet), Hex(tones.Pink)));
    }

    private static void AddRelics()
    {
        Solid("liner", Relics.Liner);
        // The three striped, banded and golden ships share one builder and differ by its argument
        // alone; the old galleon has its own.
        Solid("galleon", static () => SailingShips.Galleon(SailingShips.Striped));
        Solid("galleon-blue", static () => SailingShips.Galleon(SailingShips.Banded));
        Solid("galleon-gold", static () => SailingShips.Galleon(SailingShips.Golden));
        Solid("galleon-old", SailingShips.OldGalleon);
        Solid("junk", SailingShips.Junk);
        Solid("funnel", Relics.Funnel);
        Solid("aeroplane", Relics.Aeroplane);
        Solid("lifeboat", static () => Boats.Dinghy(Hex("F4F0E4"), Hex("C85030")));
        Solid("buoy", Relics.Buoy);
        Solid("chain", Relics.Chain);
        Solid("oil-platform", Platforms.OilPlatform);
        Solid("igloo", Relics.Igloo);
        Solid("fir", Relics.Fir);
        Solid("north-pole", Relics.Pole);
        Solid("torch", Relics.Torch);
        // Both stone and hewn, with the flags written out. The eyes follow as a prop of their own,
        // under the idol's name with Lights.
        all["idol"] = new Prop(Relics.Idol, IsThin: false, IsStone: true, IsHewn: true);
        Solid("idol" + Lights, Relics.EyesOfIdol);
        Solid("fish-bones", Relics.FishBones);
        Solid("saucer", Relics.Saucer);
        Solid("planet", Relics.Planet);
        Far("whale", FarLife.Whale);
        Far("mantas", FarLife.Mantas);
        Far("turtles", FarLife.Turtles);
        Thin("jellies", static () => FarLife.Jellies(Hex("E04CC0"), Hex("3CD0F0")));
    }

    private static void AddWonders()
    {
        Hewn("great-bones", Wonders.GreatBones);
        Hewn("great-jaws", Wonders.GreatJaws);
        Hewn("fallen-temple", Wonders.FallenTemple);
        Hewn("temple", Wonders.Temple);
        Hewn("guard", Statues.Guard);
        Stone("viaduct", Wonders.Viaduct);
        Solid("viaduct" + Lights, Wonders.LampOfViaduct);
        Solid("lost-submarine", Wonders.LostSubmarine);
        Solid("sea-house", Wonders.SeaHouse);
        Solid("drowned-light", Wonders.DrownedLight);
        Hewn("chimneys", Wonders.Chimneys);
        Thin("great-pearl", Wonders.Pearl);
        Thin("octopus", Wonders.Octopus);
        Thin("kelp-tree", Wonders.KelpTree);
        Stone("islet", Wonders.Islet);
        // The count comes from DrownedTown, so the names grow with it: 3 houses would give
        // drowned-house1 to drowned-house3, and 0 would give none.
        for (var i = 0; i < DrownedTown.Houses; i++)
        {
            // House and lamp must both keep the number of their own round, or a lamp could be
            // built for another house.
            var number = i;
            Stone($"drowned-house{i + 1}", () => DrownedTown.House(number));
            // Even numbers only: 0 and 2 light houses 1 and 3. Whoever asks for the lamp of
            // drowned-house2 finds none from here.
            if (i % 2 == 0) Solid($"drowned-house{i + 1}{Lights}", () => DrownedTown.LampIn(number));
        }
        Stone("drowned-tower", DrownedTown.Tower);
    }

    private static void AddAlienPlants()
    {
        Solid("hoop-tree", AlienPlants.HoopTree);
        Solid("alien-horn", AlienPlants.Horn);
        Solid("lamp-tree", AlienPlants.LampTree);
        Hewn("ring-gate", AlienPlants.RingGate);
    }

    /// <summary>
    /// The prefix keeps these views apart from the props they resemble: without it "bank-galleon"
    /// and "galleon" would be one key of the table.
    /// </summary>
    private static void AddVistas()
    {
        Solid("bank-galleon", Vistas.Galleon);
        Solid("bank-broken", Vistas.Broken);
        Solid("bank-gate", Vistas.Gate);
        Solid("bank-columns", Vistas.Columns);
        Solid("bank-steamer", Vistas.Steamer);
        Solid("bank-liner", Vistas.Liner);
        Solid("bank-glade", Vistas.Glade);
    }
}
