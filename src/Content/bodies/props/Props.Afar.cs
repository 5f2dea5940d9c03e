/*
 * Gives the class its "bank-" scenes and far swimmers: each call pairs a name with a delegate that
 * can build the shape, and only the jellies need a lambda, to pass their two colours.
 */
using SharkTide.Content.bodies.props.afar;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    private static void AddFarThings()
    {
        Far("whale", FarLife.Whale);
        Far("mantas", FarLife.Mantas);
        Far("turtles", FarLife.Turtles);
        Thin("jellies", static () => FarLife.Jellies(Hex("E04CC0"), Hex("3CD0F0")));
        Solid("bank-galleon", Vistas.Galleon);
        Solid("bank-broken", Vistas.Broken);
        Solid("bank-gate", Vistas.Gate);
        Solid("bank-columns", Vistas.Columns);
        Solid("bank-steamer", Vistas.Steamer);
        Solid("bank-glade", Vistas.Glade);
    }
}
