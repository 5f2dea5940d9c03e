using SharkTide.Content.effects;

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
        landing.m_effectPrefab = Elements.Stars;
        landing.m_minHeightToArrive = 5;
        landing.m_stunTime = 3;
        // A second skin on a layer that meets prey and boats, but no land: the body itself must feel the beach.
        var belly = shark.Child("Smash", layer: GameLayers.HitAllEdibles);
        var (body, skin) = (shark.Root.Get<CapsuleCollider>()!, belly.Add<CapsuleCollider>());
        skin.Axis = body.Axis;
        skin.Height = body.Height;
        skin.Radius = body.Radius;
        skin.On = false;
        belly.Add<SmashOnFall>();
    }

    [PowerOf(SharkType.vizizader, SharkType.vizizaderEvolved)]
    private static void Stomp(SharkBuilder shark) => shark.Child("Stomp", new Vector3(0, -0.1f * shark.Length, 0)).Add<StompDetection>();
}
