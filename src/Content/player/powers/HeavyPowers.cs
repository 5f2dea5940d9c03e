namespace SharkTide.Content.player.powers;

/// <summary>What sheer weight does: the white whale's blow and landing, and the feet of those who walk upright.</summary>
internal static class HeavyPowers
{
    private const float BlowLength = 9, BlowDegrees = 6;

    [PowerOf(SharkType.moby)]
    private static void Blowhole(SharkBuilder shark)
    {
        var jet = Elements.Blow(shark.Root, new Vector3(0.45f, 0.1f, 0) * shark.Length, BlowLength);
        jet.Thing.LocalRotation = Maths.About(Vector3.UnitZ, BlowDegrees);
        shark.Ability(ZELK.Player.SpecialAbility.blowhole, jet).m_edibleStunTime = 5;
    }

    [PowerOf(SharkType.moby)]
    private static void Landing(SharkBuilder shark)
    {
        var landing = shark.Root.Add<ZELK.LandingStunAbility>();
        (landing.m_effectPrefab, landing.m_minHeightToArrive, landing.m_stunTime) = (Elements.Stars, 5, 3);
        // A second skin on a layer that meets prey and boats, but no land: the body itself must feel the beach.
        var belly = shark.Child("Smash", layer: GameLayers.HitAllEdibles);
        var (body, skin) = (shark.Root.Get<CapsuleCollider>()!, belly.Add<CapsuleCollider>());
        (skin.Axis, skin.Height, skin.Radius, skin.On) = (body.Axis, body.Height, body.Radius, false);
        belly.Add<SmashOnFall>();
    }

    [PowerOf(SharkType.vizizader, SharkType.vizizaderEvolved)]
    private static void Stomp(SharkBuilder shark) => shark.Child("Stomp", new Vector3(0, -0.1f * shark.Length, 0)).Add<StompDetection>();
}
