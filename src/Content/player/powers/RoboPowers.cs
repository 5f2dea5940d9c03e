using SharkTide.Content.spawning;

namespace SharkTide.Content.player.powers;

/// <summary>Missiles, and the lamps on its back that count them.</summary>
internal static class RoboPowers
{
    [PowerOf(SharkType.robo)]
    private static void Build(SharkBuilder shark)
    {
        var robot = shark.Player;
        (robot.m_specialAbility, robot.m_roboMissilePrefab) = (ZELK.Player.SpecialAbility.missile, Shots.Get("RoboMissile"));
        robot.m_roboMinesIndicators = [Lamp(shark, 1), Lamp(shark, 2), Lamp(shark, 3)];
        robot.m_roboMinesIndicatorsMaterials =
        [
            new Material("creature", "lamp off").Set("_Color", Colour.Hex("583040")),
            new Material("creature", "lamp on").Set("_EmissionIntensity", 0.8f),
        ];
    }

    /// <summary>It reaches through the body, so that it is seen from both sides.</summary>
    private static Thing Lamp(SharkBuilder shark, int number)
    {
        var lamp = shark.Root.FindBelow("roboshark-light" + number)!;
        lamp.Position = lamp.Position.XY0();
        lamp.LocalScale *= new Vector3(2.3f, 3.6f, 10);
        return lamp;
    }
}
