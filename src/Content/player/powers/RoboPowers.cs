using SharkTide.Content.spawning;

namespace SharkTide.Content.player.powers;

/// <summary>Missiles, and the lamps on its head that count them.</summary>
internal static class RoboPowers
{
    [PowerOf(SharkType.robo)]
    private static void Build(SharkBuilder shark)
    {
        var robot = shark.Player;
        (robot.m_specialAbility, robot.m_roboMissilePrefab) = (ZELK.Player.SpecialAbility.missile, Shots.Get("RoboSharkMissile"));
        robot.m_roboMinesIndicators = [Lamp(shark, 1), Lamp(shark, 2), Lamp(shark, 3)];
        robot.m_roboMinesIndicatorsMaterials =
        [
            new Material("creature", "lamp off").Set("_Color", Colour.Hex("C8A0B0")),
            new Material("creature", "lamp on").Set("_Color", Colour.Hex("90FF70")).Set("_EmissionIntensity", 1.1f),
        ];
    }

    /// <summary>On the crown of the head, where it is seen from both sides.</summary>
    private static Thing Lamp(SharkBuilder shark, int number)
    {
        var lamp = shark.Root.FindBelow("roboshark-light" + number)!;
        lamp.Position = new Vector3(0.1f + 0.075f * number, 0.165f - 0.014f * number, 0) * shark.Length;
        lamp.LocalScale *= 2.6f;
        return lamp;
    }
}
