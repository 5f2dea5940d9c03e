/*
 * Gives the evolved hammerhead two separate abilities, each a component on the shark's root.
 * Ghosts sets up the projectile, its effects and its limits. Shield joins three things to one
 * HeadShield: a ram that kills, a glowing bow, and a helmet whose mesh is built in code. These
 * three are placed from one point, a share of the body's length ahead of the centre.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.effects;
using SharkTide.Content.spawning;

namespace SharkTide.Content.player.powers;

/// <summary>Ghosts, and the shield of its gold rush.</summary>
internal static class HammerheadEvolvedPowers
{
    [PowerOf(SharkType.hammerheadEvolved)]
    private static void Ghosts(SharkBuilder shark)
    {
        var ghosts = shark.Root.Add<ZELK.GhostSharkAbility>();
        ghosts.m_GhostSharkProjectile = Shots.Get("GhostSharkAbility");
        (ghosts.m_GhostSharkReadyPS, ghosts.m_GhostSharkActivatePS) = (shark.Effect("ghostsReady"), shark.Effect("ghostLaunch", shark.Mouth));
        ghosts.m_GhostSharkActivatePS.Thing.Add<SeenAtHead>();
        ghosts.m_ProjectileCount = 4;
        ghosts.m_ProjectileSpeedModifier = 1.2f;
        ghosts.m_LifeSpan = 5;
        ghosts.m_KillCount = 3;
    }

    [PowerOf(SharkType.hammerheadEvolved)]
    private static void Shield(SharkBuilder shark)
    {
        var head = new Vector3(0.34f * shark.Length, 0, 0);
        var shield = shark.Root.Add<HeadShield>();
        (shield.m_damageMultiplier, shield.m_audioSource) = (2, shark.Voice(Powers.ToolVoice));
        // For a body of length 5 the head lies at 1.7 and the ram's centre at 2.2, so a radius of
        // 1.35 covers 0.85 to 3.55. The 0.5 and the radius don't grow with the shark.
        var ram = shark.KillObject("HeadShieldCollider", head + new Vector3(0.5f, 0, 0), 1.35f, Edible.DeathCause.BlownUp,
            ParticleManager.ID.hammerShieldImpact, breaksWalls: true);
        (ram.m_sfx, shield.m_headShieldCollider) = (Sfx.sfx_hammer_head_evolved_head_shield_kill, ram.Thing);
        var bow = Stagecraft.Popping(shield.m_headShieldVFX = shark.Child("HeadShield", head)).SeenFlat();
        var arc = Energy.Fan(200, (0.3f, 0, 0), (0.8f, 0.4f, 0.7f), (0.93f, 1, 1), (1, 0, 1));
        bow.Show(arc, Energy.Of("1450F0C0", "3CC8FFFF", "FFFFFFFF").Banded(0.3f, 0, 9, 3), 2);
        bow.Shed("shieldStreaks");
        shield.m_headShieldHelmetVFX = shark.Child("Helmet", head + new Vector3(0, 0.1f, 0));
        Stagecraft.Popping(shield.m_headShieldHelmetVFX).Show(Helmet());
        // Hung on the neck bone, so that the cap follows the head's animation.
        shield.m_headShieldHelmetVFX.Parent = shark.Clips.Bones[SharkBones.Neck];
    }

    /// <summary>A steel cap with a golden crest and a ram.</summary>
    private static Mesh Helmet()
    {
        var (metal, steel, gold) = (new Sculptor(), Colour.Hex("D5DEE8"), Colour.Hex("FFC82A"));
        metal.Ball(Vector3.Zero, new Vector3(0.6f, 0.36f, 0.5f), 8, 14, _ => steel);
        metal.Tube([new(0.4f, 0.05f, 0), new(0.8f, 0.08f, 0), new(1.25f, 0.2f, 0)], 8, static t => 0.2f * (1 - t), _ => gold);
        // The crest has its feet at 0.3, 0.08, -0.14 and -0.36. They are 0.22 apart but 0.26
        // thick, so the spikes run together at the bottom.
        for (var i = 0; i < 4; i++)
        {
            var foot = new Vector3(0.3f - 0.22f * i, 0.25f, 0);
            metal.Tube([foot, foot + new Vector3(0.02f, 0.25f, 0), foot + new Vector3(-0.12f, 0.52f, 0)], 6, static t => 0.13f * (1 - t), _ => gold);
        }
        return metal.Build("helmet");
    }
}
