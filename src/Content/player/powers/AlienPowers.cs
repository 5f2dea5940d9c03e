namespace SharkTide.Content.player.powers;

/// <summary>A second mouth that darts out of the first.</summary>
internal static class AlienPowers
{
    [PowerOf(SharkType.alien)]
    private static void Build(SharkBuilder shark) => shark.Player.m_specialAbility = ZELK.Player.SpecialAbility.alienMouth;
}
