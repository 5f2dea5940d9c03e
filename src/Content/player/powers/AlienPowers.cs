namespace SharkTide.Content.player.powers;

/// <summary>A second mouth that darts out of the first.</summary>
internal static class AlienPowers
{
    [PowerOf(SharkType.alien)]
    private static void Build(SharkBuilder shark)
    {
        shark.Player.m_specialAbility = ZELK.Player.SpecialAbility.alienMouth;
        // Off until it darts out: its touch opens submarines.
        var jaws = shark.Root.FindBelow("AlienMouthPoint")!.Add<SphereCollider>();
        (jaws.Radius, jaws.On) = (0.2f, false);
    }
}
