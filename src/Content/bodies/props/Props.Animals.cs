/*
 * Registers sea animals and the parts of them that go by Lights; each call joins a name, a
 * delegate that builds the shape and, where neighbours must know it, a Kind.
 */
using SharkTide.Content.bodies.props.animals;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    private static void AddAnimals()
    {
        Solid("starfish-red", static () => Shells.Starfish(Hex("FF5A3C"), Hex("FFC29A")), Kind.starfish);
        Solid("starfish-yellow", static () => Shells.Starfish(Hex("FFC21E"), Hex("FFF3B0")), Kind.starfish);
        Thin("scallop", static () => Shells.Scallop(Hex("FFD9E0"), Hex("F08FA6")), Kind.strewn);
        Solid("conch", static () => Shells.Conch(Hex("FFE6C2"), Hex("F2A06B")), Kind.strewn);
        Hide("great-pearl", Sleepers.Clam, Kind.closed);
        Solid("great-pearl" + Lights, Sleepers.Pearl);
        Thin("octopus", Sleepers.Octopus, Kind.face);
        Hide("dragon", Dragons.Mother, Kind.closed | Kind.face);
        // The suffix follows "brood", not "dragon": the dragon's own name with Lights does not
        // lead to this prop.
        Solid("brood" + Lights, Dragons.Brood);
        Hide("hatchling", Dragons.Hatchling, Kind.closed);
        Solid("hatchling" + Lights, Dragons.Eggs);
    }
}
