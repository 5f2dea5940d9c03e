using SharkTide.Content.effects;

namespace SharkTide.Content.player.powers;

/// <summary>It glows, and its boost takes it through walls.</summary>
internal static class GhostPowers
{
    private static readonly Colour ghostly = Colour.Hex("5CFFD0");

    [PowerOf(SharkType.ghost)]
    private static void Build(SharkBuilder shark)
    {
        shark.Skin.Material = shark.Skin.Material!.OwnCopy().Set("_FresnelColor", ghostly);
        var crossing = shark.Ability(ZELK.Player.SpecialAbility.crossWalls, shark.Root.Add<ZELK.CrossWallsAbility>());
        // Solid, for its outline: pale and see-through it would be lost among pale stones.
        var inRock = new Material("creature", "ghost in rock").Keyword("FRESNEL_ON").Set("_FresnelColor", ghostly)
            .Set("_FresnelIntensity", 1.6f).Set("_Color", Colour.Hex("98F6E2")).Set("_EmissionIntensity", 0.1f);
        crossing.m_targetMaterials = [new() { m_renderer = shark.Skin, m_targetMaterial = inRock }];
        var trail = crossing.m_trail = shark.Child("GhostTrail").Add<TrailView>();
        trail.Material = PlayerEffects.SoftLight;
        trail.StartWidth = 0.6f;
        trail.EndWidth = 0.1f;
        trail.Life = 0.6f;
        trail.Grows = false;
        (trail.StartColour, trail.EndColour) = (ghostly.WithAlpha(0.45f), ghostly.WithAlpha(0));
        crossing.m_glideSound = shark.Voice(Powers.ToolVoice);
        crossing.m_glideSound.Clip = sound.SoundTable.Clip("ghost_glide");
        // A long way through rock would otherwise be over before the eye has followed.
        crossing.m_maxTeleportingTimeAtMaxDistance = 1.4f;
        var light = shark.Child("LightInRock").Add<MeshView>();
        (light.Mesh, light.Material) = (bodies.Bodies.Halo, bodies.Bodies.GlowLook(ghostly.WithAlpha(0.75f)));
        light.Add<LightInRock>().crossing = crossing;
        shark.Glow(0.5f, 1.5f, 0.7f);
        shark.Effect("ghostWisps").PlaysAtOnce = true;
    }

    /// <summary>Rock through which it glides lights up around it, or it would seem to lie there by mistake.</summary>
    private sealed class LightInRock : Component
    {
        private const float Size = 13, Behind = 2, SecondsToCome = 0.15f;

        [Stored] public ZELK.CrossWallsAbility crossing = null!;

        private float share;

        protected override void Frame()
        {
            share = Maths.Clamp01(share + (crossing.IsCrossing ? 1 : -1) * Clock.Delta / SecondsToCome);
            // However the shark turns, the disc faces the player.
            Thing.Rotation = Quaternion.Identity;
            Thing.Position = Thing.Parent!.Position + new Vector3(0, 0, Behind);
            // It ends at the surface: on a sunny beach it would be a white glare.
            var depth = MathF.Max(0, Stage.Globals.SeaSurface - Thing.Position.Y);
            Thing.LocalScale = new Vector3(share * MathF.Min(Size, 2 * depth));
        }
    }
}
