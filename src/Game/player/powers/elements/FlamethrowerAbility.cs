/*
 * Uses its own On as the switch: SetAbility flips it together with the particles and the loop of
 * the sound, and Frame does the burning. Each frame finds the nearest wall, fits the particles to
 * that length, sweeps a capsule along it and passes to Ignite what no wall hides. There
 * m_attacksPlayer decides between the shark and prey, and m_isPoisonFlame between poison and fire.
 */
namespace ZELK;

/// <summary>A flame along its object's x axis, up to the next wall. It burns or poisons prey; that of an enemy burns the shark.</summary>
public sealed class FlamethrowerAbility : ElementalAbility
{
    private const float ShortestLife = 0.1f, ChanceOfBoast = 0.7f, ChanceOfQuip = 0.2f, Rise = 2;

    /// <summary>The deeper the flame, the lower its voice.</summary>
    private const float LowPitch = 0.6f, HighPitch = 1.4f, LowAt = -260, HighAt = 40, PitchOfAir = 0.2f;

    /// <summary>All particles on its object make the flame.</summary>
    [Stored] public ParticleView m_vfx = null!;
    [Stored] public SoundSource m_flamingSfx = null!;
    [Stored] public float m_igniteTimeMin = 0.2f, m_igniteTimeMax = 3;
    [Stored] public float m_playerDamageRate = 8;

    /// <summary>Both are multiplied by the size that its object has when it wakes.</summary>
    [Stored] public float m_MaxFlameDistance = 5, m_MaxRadius = 1;
    [Stored] public bool m_isPoisonFlame;

    private JetEffects flame = null!;
    private readonly List<Hit> hits = [];

    protected override void Wake()
    {
        base.Wake();
        On = false;
        flame = new JetEffects([.. m_vfx.Thing.GetAll<ParticleView>()]);
        // The stored distance itself is overwritten: 5 at a scale of 2 becomes 10. Later growth
        // does not change it.
        m_MaxFlameDistance *= Thing.Scale.X;
        m_MaxRadius *= Thing.Scale.X;
    }

    public float GetIgniteTime() => Dice.Between(m_igniteTimeMin, m_igniteTimeMax);

    public override bool SetAbility(bool turnOn)
    {
        // A request that is already met changes nothing. One to turn on while CanBeUsed is false
        // counts as one to turn off, so it can put out a burning flame.
        if ((turnOn && CanBeUsed) == On) return false;
        On = !On;
        flame.Emit(On);
        // Turning off ends only the loop; the clip itself is not stopped here.
        m_flamingSfx.Loops = On;
        if (!On) return true;
        if (App.soundPlayer.Alive()) App.soundPlayer.PlayOwnClip(m_flamingSfx);
        if (m_isPoisonFlame && Dice.Chance(ChanceOfBoast)) Powers.Say(ScreenMessage.EPresetStyle.BigInfo, "IG_TEXTPULSE_TOXAR_POISONFIRE");
        return true;
    }

    protected override void Frame()
    {
        if (App.paused || !CanBeUsed)
        {
            // Fire goes out and needs a new SetAbility. A poison flame stays on, does no harm
            // meanwhile, and resumes by itself.
            if (!m_isPoisonFlame) SetAbility(false);
            return;
        }
        var (from, way) = (Thing.Position, Thing.Right);
        // Halfway between the two depths, at y = -110, the pitch is 1; above y = 0 another 0.2 is
        // added.
        m_flamingSfx.Pitch = Maths.Lerp(LowPitch, HighPitch, Maths.Between(LowAt, HighAt, from.Y)) + (from.Y > 0 ? PitchOfAir : 0);
        var isBlocked = Physics.Ray(from, way, out var wall, m_MaxFlameDistance, GameLogic.layerBitDefault, triggers: false);
        var length = isBlocked ? wall.Distance : m_MaxFlameDistance;
        // The particles take a share, not a distance: a wall at 4 on a flame of 10 gives 0.4.
        flame.Reach(ShortestLife, length / m_MaxFlameDistance);
        var layers = m_attacksPlayer ? GameLogic.layerBitPlayer : GameLogic.layerBitFish | GameLogic.layerBitSolidEnemy;
        Physics.SweepCapsule(from.XY0(), (from + way * length).XY0(), m_MaxRadius, way, length, hits, layers);
        foreach (var hit in hits)
        {
            // The sweep goes on for another length, and so through thin walls.
            if (!hit.Collider.Alive() || Physics.Segment(from, hit.Thing.Position, GameLogic.layerBitDefault, triggers: false)) continue;
            Ignite(hit.Thing);
        }
    }

    private void Ignite(Thing victim)
    {
        if (m_attacksPlayer)
        {
            victim.Get<Player>()?.TryIgniteForSeconds("EnemyPyroFlamethrower", m_playerDamageRate, GetIgniteTime());
            return;
        }
        // The collider that was hit may belong to a part of the animal, so the root is asked when
        // the part has no Edible.
        if ((victim.Get<Edible>() ?? victim.Root.Get<Edible>()) is not { } edible || GameLogic.player is not { } shark) return;
        if (m_isPoisonFlame)
        {
            // The poison is tried on each hit; chance decides only about the words, and only once
            // the poison has taken.
            if (edible.OnPoisonEnemy() && Dice.Chance(ChanceOfQuip)) Powers.SayAt(Thing.Position, "IG_TEXTPULSE_TOXAR_POISONSKIN", Rise);
            return;
        }
        // The sweep meets the same prey frame after frame, and this keeps a burning one from being
        // lit again.
        if (edible.IsIgnited) return;
        var kills = new KillAccumulator(shark.position, 0, false);
        edible.OnIgnite(GetIgniteTime(), kills);
        kills.ProcessKills(true);
    }
}
