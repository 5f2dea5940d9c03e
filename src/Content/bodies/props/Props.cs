using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

/// <summary>
/// All things that do not move by themselves, by name. Thin ones (leaves, cloth) are seen from both sides and may sway with the
/// water.
/// </summary>
public static partial class Props
{
    private sealed record Prop(Func<Sculptor> Make, bool IsThin, bool IsStone = false, bool IsFar = false, bool IsTower = false, bool IsIce = false,
        bool IsHewn = false, bool IsSlender = false);

    [Cache] private static readonly Dictionary<string, Prop> all = new(StringComparer.OrdinalIgnoreCase);

    static Props()
    {
        AddPlants();
        AddGround();
        AddBeach();
        AddDangers();
        AddWeapons();
        AddTown();
        AddWrecks();
        AddFormations();
        AddReefs();
        AddDwellers();
        AddRelics();
        AddWonders();
        AddVistas();
        AddAlienPlants();
        foreach (var (name, make) in Trinkets.All) Solid(name, () => Sculpt(make));
        foreach (var (name, make) in Trinkets.OfSeasons) Solid(name, () => Sculpt(make));
    }

    /// <summary>What shines on a stone is a prop of its own, which bears the stone's name and this.</summary>
    public const string Lights = "-lights";

    public static IEnumerable<string> Names => all.Keys;

    public static bool HasLights(string name) => all.ContainsKey(name + Lights);

    /// <summary>Drawn from both sides, with the material that lets corners swing.</summary>
    public static bool IsThin(string name) => all[name].IsThin;

    /// <summary>Its stems are so thin that they would be the first to go where fewer triangles are drawn, and what they carry would hang loose.</summary>
    public static bool IsSlender(string name) => all[name].IsSlender;

    /// <summary>Looks like the ground on which it stands.</summary>
    public static bool IsStone(string name) => all[name].IsStone;

    /// <summary>An animal that is only ever seen in the haze.</summary>
    public static bool IsFar(string name) => all[name].IsFar;

    /// <summary>Whether it is ice or lava rock that stands behind the play.</summary>
    public static bool IsTower(string name) => all[name].IsTower;

    /// <summary>Whether somebody built it of stone that has the grain of those towers.</summary>
    public static bool IsHewn(string name) => all[name].IsHewn;

    /// <summary>Ice that floats, or fell from what floats.</summary>
    public static bool IsIce(string name) => all[name].IsIce;

    /// <summary>Whether a mesh of this name is a piece of a tower, a mountain or a boulder.</summary>
    public static bool IsRock(string name) => all.TryGetValue(name, out var prop) && (prop.IsStone || prop.IsTower);

    internal static Sculptor? Make(string name) => all.GetValueOrDefault(name)?.Make();

    private static Sculptor Sculpt(Action<Sculptor> make)
    {
        var s = new Sculptor();
        make(s);
        return s;
    }

    /// <summary>Little light comes where it touches the ground: its corners are darker up to this height.</summary>
    private static Sculptor Rooted(Sculptor s, float high, float left = 0.22f)
    {
        s.Shade((p, c) => Colour.Lerp(c * new Colour(left * 0.8f, left * 0.95f, left * 1.15f), c,
            Maths.SmoothStep(0, 1, Maths.Between(0, high, p.Y))).WithAlpha(c.A));
        return s;
    }

    private static void Grown(string name, Func<Sculptor> make, float high = 0.5f) => Thin(name, () => Rooted(make(), high));

    private static void Thin(string name, Func<Sculptor> make) => all[name] = new Prop(make, true);
    private static void Solid(string name, Func<Sculptor> make) => all[name] = new Prop(make, false);
    private static void Stone(string name, Func<Sculptor> make) => all[name] = new Prop(make, false, true);
    private static void Tower(string name, Func<Sculptor> make) => all[name] = new Prop(make, false, IsTower: true);
    private static void Hewn(string name, Func<Sculptor> make) => all[name] = new Prop(make, false, IsHewn: true);
    private static void Ice(string name, Func<Sculptor> make) => all[name] = new Prop(make, false, IsIce: true);
    private static void Far(string name, Func<Sculptor> make) => all[name] = new Prop(make, false, IsFar: true);
    private static void AddPlants()
    {
        (string name, string low, string high)[] tones = [("red", "B3243F", "FF8F9E"), ("orange", "E0641E", "FFD27A"),
            ("purple", "6B2FC0", "E0A8FF"), ("teal", "12857A", "9CF7D8"), ("pink", "D93A8C", "FFC2E6"),
            ("yellow", "D99A12", "FFF08A")];
        for (var i = 0; i < tones.Length; i++)
        {
            var (name, low, high) = tones[i];
            var seed = i + 1;
            Grown("branches-" + name, () => Plants.Branches(seed, Hex(low), Hex(high)));
            Grown("fingers-" + name, () => Plants.Fingers(seed, 7, Hex(low), Hex(high)));
            Grown("tubes-" + name, () => Plants.Tubes(seed, 4, Hex(low), Hex(high)));
            Thin("brain-" + name, () => Plants.Brain(Hex(high), Hex(low)));
            Grown("fan-" + name, () => Plants.Fan(Hex(low), Hex(high), 1.3f));
            Grown("table-" + name, () => Plants.Table(Hex(high), Hex(low)));
            Thin("anemone-" + name, () => Plants.Anemone(Hex(low), Colour.Lerp(Hex(low), Hex(high), 0.6f), Hex(high)));
        }
        for (var i = 1; i <= 3; i++)
        {
            var seed = i;
            Grown($"kelp{i}", () => Plants.Kelp(seed, 5, Hex("0B5E45"), Hex(seed == 2 ? "B8D64A" : "6FD66B"), 2 + seed * 0.5f));
            Grown($"grass{i}", () => Plants.Grass(seed, 15, Hex("137A5A"), Hex(seed == 3 ? "F0D24A" : "9CE86B")));
        }
        Grown("kelp-afar", static () => Plants.Kelp(2, 6, Hex("0B5E45"), Hex("6FD66B"), 2, steps: 3));
        // Of the cold sea, where all else is blue: golden or pale weed would be brown or grey in its haze.
        Colour wine = Hex("FF70DC"), rose = Hex("FFC8E8");
        Grown("kelp-rose1", () => Plants.Kelp(1, 5, wine, rose, 2.5f, steps: 6));
        Grown("kelp-rose2", () => Plants.Kelp(3, 5, wine, Colour.Lerp(wine, rose, 0.7f), 3, steps: 6));
        Grown("fan-weed", static () => Plants.Plume(Hex("FF5CA0"), Hex("FFD0DC")));
    }

    private static void AddGround()
    {
        for (var i = 1; i <= 4; i++)
        {
            var seed = i;
            Stone($"rock{i}", () => Rooted(Ground.Rock(seed, new Vector3(0.9f + 0.3f * (seed % 2), 0.55f + 0.2f * seed, 0.8f)), 0.6f, 0.5f));
        }
        Solid("starfish-red", static () => Ground.Starfish(Hex("FF5A3C"), Hex("FFC29A")));
        Solid("starfish-yellow", static () => Ground.Starfish(Hex("FFC21E"), Hex("FFF3B0")));
        Thin("scallop", static () => Ground.Scallop(Hex("FFD9E0"), Hex("F08FA6")));
        Solid("conch", static () => Ground.Conch(Hex("FFE6C2"), Hex("F2A06B")));
        Solid("wreck-bow", SailingShips.Bow);
        Solid("wreck-mast", SailingShips.Mast);
        Solid("anchor", static () => Ground.Anchor(Hex("5A6472")));
        Solid("chest", static () => Ground.Chest(Hex("9A5E2E"), Hex("E0B23A"), Hex("FFD84A")));
        Solid("barrel", static () => Ground.Barrel(Hex("A8703A"), Hex("5A6472")));
        Solid("drum", static () => Ground.Barrel(Hex("B8D62E"), Hex("3A4230")));
        Stone("column", static () => Ground.Column(Hex("E8E2D0")));
        Stone("column-broken", static () => Ground.Column(Hex("E8E2D0"), 1.5f));
    }

    private static void AddBeach()
    {
        for (var i = 1; i <= 3; i++) { var seed = i * 7; Thin($"palm{i}", () => Beach.Palm(seed, 3.4f + seed * 0.08f)); }
        Solid("umbrella-red", static () => Beach.Umbrella(Hex("FF4A3C"), Colour.White));
        Solid("umbrella-blue", static () => Beach.Umbrella(Hex("2E8CFF"), Hex("FFE24A")));
        Thin("chair", static () => Beach.Chair(Hex("2EB8D6")));
        Solid("towel", static () => Beach.Towel(Hex("FF7AA8"), Hex("FFF3D2")));
        Solid("beach-ball", static () => Beach.Ball());
        Solid("pier", static () => Beach.Pier());
        Solid("hut", static () => Beach.Hut());
        Solid("sandcastle", static () => Beach.Castle());
        Solid("lighthouse", static () => Beach.Lighthouse());
        Solid("dinghy", static () => Boats.Dinghy(Hex("2EA8D6"), Hex("FFD22E")));
        Solid("fishing-boat", static () => Boats.Fishing(Hex("2E7AC9"), Hex("FFFFFF")));
        Solid("speedboat", static () => Boats.Speedboat(Hex("FF4A3C"), Hex("FFFFFF")));
        Solid("sailboat", static () => Boats.Sailboat(Hex("FFFFFF"), Hex("FF8A3C")));
        Solid("jet-ski", static () => Boats.JetSki(Hex("FFD22E"), Hex("E8402E")));
        Solid("submarine", static () => Boats.Submarine(Hex("FFC21E"), Hex("E8502E")));
    }

    private static void AddDangers()
    {
        Solid("mine", static () => Dangers.Mine(0.55f, Hex("3A4252"), Hex("E8402E"), Hex("FFC21E"), 12));
        Solid("mega-mine", static () => Dangers.Mine(1, Hex("2A2E3C"), Hex("FFB01E"), Hex("FF4A2E"), 16));
        Solid("ultra-mine", static () => Dangers.Mine(1.5f, Hex("4A1E5E"), Hex("39F0C8") with { A = 0 }, Hex("39F0C8"), 20));
        Solid("crate", static () => Dangers.Crate(Hex("C9935A"), Hex("9A6534")));
        Solid("bottle", static () => Dangers.Bottle(Hex("4FC98A"), Hex("FFF3D2"), Hex("A8703A")));
        Solid("plastic-bottle", static () => Dangers.Bottle(Hex("BFEBFF"), Hex("2E8CFF"), Hex("E8402E")));
        Solid("torpedo", static () => Dangers.Rocket(1.6f, Hex("5A6880"), Hex("E8402E")));
        Solid("missile", static () => Dangers.Rocket(0.8f, Hex("E8EEF4"), Hex("F2801E")));
        Solid("spear", static () => Dangers.Spear(1.4f, Hex("FFC21E"), Hex("8896A6")));
        Solid("harpoon", static () => Dangers.Spear(1.9f, Hex("A8703A"), Hex("8896A6")));
        Solid("football", Dangers.Football);
        Solid("tyre", Dangers.Tyre);
        Solid("can", static () => Dangers.Can(Hex("E8402E")));
    }

    private static void AddWeapons()
    {
        Solid("depth-charge", Weapons.DepthCharge);
        Solid("enemy-missile", static () => Dangers.Rocket(1.1f, Hex("3A4252"), Hex("FF2A2A")));
        Solid("candy-rocket", static () => Dangers.Rocket(0.9f, Colour.White, Hex("E8283C")));
        Solid("dart", static () => Dangers.Rocket(0.6f, Hex("5AD8FF"), Hex("FFE24A")));
        Solid("arrow", static () => Dangers.Spear(0.9f, Hex("A8703A"), Hex("E8EEF4")));
        Solid("snowball", Weapons.Snowball);
        Solid("plunger", Weapons.Plunger);
        Solid("quill", static () => Weapons.Quill(Hex("D93A8C"), Hex("FFF3E0")));
        Solid("gold-spark", Weapons.GoldSpark);
        Solid("mine-chain", Hazards.Chain);
        Solid("bauble-mine", Hazards.Bauble);
        Solid("space-mine", Hazards.SpaceMine);
        Solid("toxic-drum", Hazards.ToxicDrum);
        Solid("oil-drums", Hazards.OilDrums);
        Solid("oil-pipe", Hazards.OilPipe);
        Solid("turret-tower", Hazards.Tower);
        Solid("turret-crystal", Hazards.Crystal);
        Solid("turret-eye", Hazards.Eye);
        Solid("turret-fork", Hazards.Fork);
        Solid("turret-barrel", Hazards.Barrel);
    }

    private static void AddTown()
    {
        (string name, string wall, string roof)[] houses = [("white", "FFF8EC", "E8603A"), ("yellow", "FFD978", "C94A3A"),
            ("blue", "8CCBEC", "E8E2D2"), ("pink", "FFB2A8", "8A5AA0"), ("green", "A8DCA0", "D6803A")];
        for (var i = 0; i < houses.Length; i++)
        {
            var (name, wall, roof) = houses[i];
            var seed = i;
            Thin("house-" + name, () => Town.House(Hex(wall), Hex(roof), seed));
        }
        Solid("hotel", static () => Town.Hotel(Hex("FFFAF0"), Hex("4AB0D6"), 7));
        Solid("hotel-small", static () => Town.Hotel(Hex("FFE2C2"), Hex("E8744A"), 4));
        Thin("warehouse", static () => Town.Warehouse(Hex("C9563E"), Hex("7C93A8")));
        Solid("crane", static () => Town.Crane(Hex("F2A82E")));
        Solid("containers1", static () => Town.Containers(1));
        Solid("containers2", static () => Town.Containers(2));
        Solid("big-wheel", Town.Wheel);
    }

    private static void AddWrecks()
    {
        Hewn("whale-bones", Wrecks.WhaleBones);
        Solid("steamer", Relics.Steamer);
        for (var i = 1; i <= 2; i++)
        {
            var seed = i;
            Hewn($"smoker{i}", () => Wrecks.Smoker(seed));
            Stone($"arch{i}", () => Wrecks.Arch(seed));
        }
        for (var i = 1; i <= 3; i++)
        {
            var seed = i;
            Ice($"iceberg{i}", () => Icebergs.Heap(seed));
            Ice($"iceberg-afloat{i}", () => Icebergs.Berg(seed));
        }
    }
}
