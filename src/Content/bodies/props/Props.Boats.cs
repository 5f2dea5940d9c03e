/*
 * Registers the boats by name, each with a delegate that binds two colours to a builder, so that
 * one builder can serve more than one prop.
 */
using SharkTide.Content.bodies.props.boats;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    private static void AddBoats()
    {
        Solid("dinghy", static () => Boats.Dinghy(Hex("2EA8D6"), Hex("FFD22E")));
        // The same builder as for the dinghy: a change of shape there changes both.
        Solid("lifeboat", static () => Boats.Dinghy(Hex("F4F0E4"), Hex("C85030")));
        Solid("fishing-boat", static () => Boats.Fishing(Hex("2E7AC9"), Hex("FFFFFF")));
        Solid("speedboat", static () => Boats.Speedboat(Hex("FF4A3C"), Hex("FFFFFF")));
        Solid("sailboat", static () => Boats.Sailboat(Hex("FFFFFF"), Hex("FF8A3C")));
        Solid("jet-ski", static () => Boats.JetSki(Hex("FFD22E"), Hex("E8402E")));
        Worn("submarine", static () => Boats.Submarine(Hex("FFC21E"), Hex("E8502E")));
    }
}
