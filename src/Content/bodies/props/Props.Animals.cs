using SharkTide.Content.bodies.props.animals;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    private static void AddAnimals()
    {
        Solid("starfish-red", static () => Shells.Starfish(Hex("FF5A3C"), Hex("FFC29A")));
        Solid("starfish-yellow", static () => Shells.Starfish(Hex("FFC21E"), Hex("FFF3B0")));
        Thin("scallop", static () => Shells.Scallop(Hex("FFD9E0"), Hex("F08FA6")));
        Solid("conch", static () => Shells.Conch(Hex("FFE6C2"), Hex("F2A06B")));
        Hide("great-pearl", Sleepers.Clam);
        Solid("great-pearl" + Lights, Sleepers.Pearl);
        Thin("octopus", Sleepers.Octopus);
        Hide("dragon", Dragons.Mother);
        Solid("brood" + Lights, Dragons.Brood);
        Hide("hatchling", Dragons.Hatchling);
        Solid("hatchling" + Lights, Dragons.Eggs);
    }
}
