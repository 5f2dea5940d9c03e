/*
 * Registers small props, from cargo and beach toys to finds, machines and trinkets, in the
 * dictionary that all of Props shares. The static constructor calls AddThings, which runs AddCargo
 * and AddPlaythings before its own entries. Makers are stored here, not meshes: one is built when
 * Make runs its maker. Names ignore case, and a name given twice keeps the later entry without an
 * error.
 */
using SharkTide.Content.bodies.props.things;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    private static void AddThings()
    {
        AddCargo();
        AddPlaythings();
        Solid("buoy", Marks.Buoy);
        Worn("chain", Marks.Chain);
        Solid("north-pole", Marks.Pole);
        Solid("torch", Marks.Torch);
        Solid("toxic-drum", Drums.ToxicDrum);
        Worn("oil-drums", Drums.OilDrums);
        Worn("oil-pipe", Drums.OilPipe);
        Sunk("jars", Finds.Jars);
        Sunk("lost-anchor", Finds.LostAnchor);
        // Thin makes it Matter.leaf, and as its kind is not head, HasFoot is false for it.
        Thin("machine-teal", static () => Finds.Machine(Hex("40E0D0")));
        Thin("machine-pink", static () => Finds.Machine(Hex("FF70C8")));
        Worn("drill", Machines.Drill, Kind.closed);
        // The key becomes "drill-lights", which is what HasLights("drill") looks up.
        Solid("drill" + Lights, Machines.LampsOfDrill);
        Hide("saucer", FromTheStars.Saucer, Kind.whole, new(Rim: FromTheStars.Radius));
        Solid("planet", FromTheStars.Planet);
        // Trinkets fill a sculptor that is handed to them, so Sculpt adapts them to the makers
        // stored here. Each turn of the loop has its own make, which the lambda keeps until the
        // prop is built.
        foreach (var (name, make) in Trinkets.All) Solid(name, () => Sculpt(make));
        foreach (var (name, make) in Trinkets.OfSeasons) Solid(name, () => Sculpt(make));
    }

    /// <summary>
    /// Starts from a new sculptor at each call, so that two builds share no corners.
    /// </summary>
    private static Sculptor Sculpt(Action<Sculptor> make)
    {
        var s = new Sculptor();
        make(s);
        return s;
    }

    private static void AddCargo()
    {
        Worn("anchor", static () => Cargo.Anchor(Hex("5A6472")), Kind.strewn);
        Solid("chest", static () => Cargo.Chest(Hex("9A5E2E"), Hex("E0B23A"), Hex("FFD84A")), Kind.lost);
        Solid("crate", static () => Cargo.Crate(Hex("C9935A"), Hex("9A6534")), Kind.strewn);
        Solid("barrel", static () => Cargo.Barrel(Hex("A8703A"), Hex("5A6472")), Kind.strewn);
        Worn("drum", static () => Cargo.Barrel(Hex("A87C28"), Hex("3A4230")), Kind.strewn);
        Solid("bottle", static () => Litter.Bottle(Hex("4FC98A"), Hex("FFF3D2"), Hex("A8703A")), Kind.strewn);
        Solid("plastic-bottle", static () => Litter.Bottle(Hex("BFEBFF"), Hex("2E8CFF"), Hex("E8402E")), Kind.strewn);
        Solid("tyre", Litter.Tyre, Kind.strewn);
        Solid("can", static () => Litter.Can(Hex("E8402E")), Kind.strewn);
    }

    private static void AddPlaythings()
    {
        Solid("umbrella-red", static () => Beach.Umbrella(Hex("FF4A3C"), White));
        Solid("umbrella-blue", static () => Beach.Umbrella(Hex("2E8CFF"), Hex("FFE24A")));
        Thin("chair", static () => Beach.Chair(Hex("2EB8D6")), Kind.flat);
        Solid("towel", static () => Beach.Towel(Hex("FF7AA8"), Hex("FFF3D2")));
        Solid("beach-ball", static () => Beach.Ball());
        Solid("football", Beach.Football);
        Solid("sandcastle", static () => Beach.Castle());
    }
}
