/*
 * Registers mines, missiles and turrets as solid props without a Kind, so Is answers false for
 * them whatever kinds are asked for, while HasFoot answers true. The static constructor calls
 * AddWeapons after AddThings, so a name used in both would keep the weapon. Some builders serve
 * several names with other numbers and colours, and run only when Make asks for the prop.
 */
using SharkTide.Content.bodies.props.weapons;
using static SharkTide.Engine.Colour;

namespace SharkTide.Content.bodies.props;

public static partial class Props
{
    private static void AddWeapons()
    {
        Solid("mine", static () => Explosives.Mine(0.55f, Hex("3A4252"), Hex("E8402E"), Hex("FFC21E"), 12));
        Solid("mega-mine", static () => Explosives.Mine(1, Hex("2A2E3C"), Hex("FFB01E"), Hex("FF4A2E"), 16));
        // Only the alpha becomes 0 in the first of these two; its red, green and blue stay equal
        // to those of the second.
        Solid("ultra-mine", static () => Explosives.Mine(1.5f, Hex("4A1E5E"), Hex("39F0C8") with { A = 0 }, Hex("39F0C8"), 20));
        Solid("bauble-mine", Explosives.Bauble);
        Solid("space-mine", Explosives.SpaceMine);
        Solid("depth-charge", Explosives.DepthCharge);
        Solid("torpedo", static () => Missiles.Rocket(1.6f, Hex("5A6880"), Hex("E8402E")));
        Solid("missile", static () => Missiles.Rocket(0.8f, Hex("E8EEF4"), Hex("F2801E")));
        Solid("enemy-missile", static () => Missiles.Rocket(1.1f, Hex("3A4252"), Hex("FF2A2A")));
        Solid("candy-rocket", static () => Missiles.Rocket(0.9f, White, Hex("E8283C")));
        Solid("dart", static () => Missiles.Rocket(0.6f, Hex("5AD8FF"), Hex("FFE24A")));
        Solid("spear", static () => Missiles.Spear(1.4f, Hex("FFC21E"), Hex("8896A6")));
        Solid("harpoon", static () => Missiles.Spear(1.9f, Hex("A8703A"), Hex("8896A6")));
        Solid("arrow", static () => Missiles.Spear(0.9f, Hex("A8703A"), Hex("E8EEF4")));
        Solid("snowball", Missiles.Snowball);
        Solid("plunger", Missiles.Plunger);
        Solid("quill", static () => Missiles.Quill(Hex("D93A8C"), Hex("FFF3E0")));
        Solid("gold-spark", Missiles.GoldSpark);
        Solid("turret-tower", Guns.Tower);
        Solid("turret-crystal", Guns.Crystal);
        Solid("turret-eye", Guns.Eye);
        Solid("turret-fork", Guns.Fork);
        Solid("turret-barrel", Guns.Barrel);
    }
}
