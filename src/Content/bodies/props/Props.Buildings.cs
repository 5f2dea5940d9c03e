/*
 * Registers the town ashore, the drowned town and single shelters and platforms as props.
 * AddBuildings is the way in and calls the methods of the two towns first. A building may be split
 * into several props that are tied by name alone: what lies below it adds Foundation, what shines
 * adds Lights. HasFoundation follows the first of these ties by asking the table.
 */
using SharkTide.Content.bodies.props.buildings;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    private static void AddBuildings()
    {
        AddTown();
        AddDrownedTown();
        Solid("pier", static () => Shelters.Pier());
        Solid("pier-ashore", static () => Shelters.Pier(floats: false));
        Solid("hut", static () => Shelters.Hut());
        Solid("igloo", Shelters.Igloo);
        Worn("sea-house", Shelters.SeaHouse);
        Worn("sea-house" + Foundation, Shelters.PilesOfSeaHouse);
        Solid("lighthouse", static () => Lighthouses.Lighthouse());
        Worn("drowned-light", Lighthouses.DrownedLight, stand: new(Rubble: 2.7f));
        Worn("oil-platform", Platforms.OilPlatform);
    }

    private static void AddTown()
    {
        (string name, string wall, string roof)[] houses = [("white", "FFF8EC", "E8603A"), ("yellow", "FFD978", "C94A3A"),
            ("blue", "8CCBEC", "E8E2D2"), ("pink", "FFB2A8", "8A5AA0"), ("green", "A8DCA0", "D6803A")];
        for (var i = 0; i < houses.Length; i++)
        {
            var (name, wall, roof) = houses[i];
            // Each lambda needs a copy of its own: a for loop has one i for all rounds, and a
            // lambda run after the loop would read 5. The parts of the tuple are declared inside
            // and are new in each round anyway.
            var seed = i;
            Thin("house-" + name, () => Town.House(Hex(wall), Hex(roof), seed));
        }
        Solid("hotel", static () => Town.Hotel(Hex("FFFAF0"), Hex("4AB0D6"), 7));
        Solid("hotel-small", static () => Town.Hotel(Hex("FFE2C2"), Hex("E8744A"), 4));
        Thin("warehouse", static () => Town.Warehouse(Hex("C9563E"), Hex("7C93A8")));
        Solid("crane", static () => Town.Crane(Hex("F2A82E")));
        Solid("containers1", static () => Town.Containers(1));
        Solid("containers2", static () => Town.Containers(2));
        Hide("big-wheel", Town.Wheel);
    }

    /// <summary>What is below a building that stands on the ground is a prop of its own, which bears its name and this.</summary>
    public const string Foundation = "-foundation";

    /// <summary>
    /// True only once the foundation is registered: "temple" becomes "temple-foundation", which
    /// AddDrownedTown adds. Asked before that, the answer is false.
    /// </summary>
    public static bool HasFoundation(string name) => all.ContainsKey(name + Foundation);

    private static void AddDrownedTown()
    {
        Stone("column", static () => Temples.Column(Hex("E8E2D0")), Kind.column);
        Stone("column-broken", static () => Temples.Column(Hex("E8E2D0"), 1.5f), Kind.column | Kind.strewn);
        Hewn("fallen-temple", Temples.FallenTemple);
        Hewn("fallen-temple" + Foundation, static () => Temples.Foundation(new(13, -1.05f, 6)));
        Hewn("temple", Temples.Temple, Kind.closed);
        Hewn("temple" + Foundation, static () => Temples.Foundation(new(9.6f, -1.25f, 5.4f)));
        Hewn("guard", Statues.Guard, Kind.closed | Kind.face, new(Sunk: 1.3f));
        Hewn("guard" + Foundation, Statues.Foundation);
        // The typed default is a real point, (0, 0, 0). A bare default would be null for the
        // nullable Foot, as if none were given.
        Carved("idol", Idols.Idol, Kind.closed | Kind.face, new(Rubble: 1.4f, Foot: default(Vector3)));
        Solid("idol" + Lights, Idols.EyesOfIdol);
        Hewn("viaduct", Viaducts.Viaduct);
        Hewn("viaduct-end", Viaducts.EndOfViaduct);
        Hewn("viaduct-foot", Viaducts.FootOfViaduct, stand: new(Rubble: 5, Dark: 9));
        Solid("viaduct" + Lights, Viaducts.LampOfViaduct);
        for (var i = 0; i < DrownedTown.Houses; i++)
        {
            var number = i;
            Stone($"drowned-house{i + 1}", () => DrownedTown.House(number));
            // Numbers count from 0 and names from 1, so the even numbers 0, 2, 4 light houses 1,
            // 3, 5. The lamp gets the same number as its house.
            if (i % 2 == 0) Solid($"drowned-house{i + 1}{Lights}", () => DrownedTown.LampIn(number));
        }
        Stone("drowned-tower", DrownedTown.Tower);
    }
}
