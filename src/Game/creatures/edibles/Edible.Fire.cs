/*
 * Sets an edible alight and decides how the fire ends. OnIgnite and OnIgniteAll both lead to Burn,
 * which thaws the creature, puts on flames and a burning look, and starts a timed routine. When
 * the time is up the routine bites it in the player's name with instagibs; if it survives, PutOut
 * takes the fire away again. m_ignited ties this together: it turns away a second ignition, and
 * the routine gives up if it has been cleared meanwhile.
 */
using ZELK.MissionSystem;
using Effect = ParticleManager.ID;

public partial class Edible
{
    /// <summary>It burns for a while, then bursts.</summary>
    public virtual void OnIgnite(float igniteTime, KillAccumulator? killAccumulator)
    {
        if (m_ignited) return;
        EndShocksOfHorrorShark();
        if (!IsForFiredTusksOnly && m_allowIgnite) Burn(igniteTime, killAccumulator, Effect.ignited);
    }

    /// <summary>The breath that burns everything: what does not burn is destroyed, and pays nothing.</summary>
    public void OnIgniteAll(float igniteTime, KillAccumulator? killAccumulator, Effect particleId)
    {
        if (m_ignited) return;
        EndShocksOfHorrorShark();
        if (IsForFiredTusksOnly) return;
        if (!m_allowIgnite)
        {
            m_ignited = true;
            // The flag is up while the bite runs and then takes the bite's result, so one that
            // survives can be ignited again.
            m_ignited = OnBitten(null, KillStyle.instagibs, killAccumulator);
            return;
        }
        Burn(igniteTime, killAccumulator, particleId);
        MissionEventManager.Instance.FireKillEvent(this);
    }

    private void Burn(float igniteTime, KillAccumulator? killAccumulator, Effect effect)
    {
        // Thawing comes first because it can kill: a freeze made with killOnFreeze bites when it
        // ends. Hence the check for dying right after it.
        OnFrozenTimeOut();
        if (m_isDying) return;
        if (m_ai.Alive() && m_ai.CanBeIgnited()) m_ai.OnIgnite(igniteTime, killAccumulator);
        m_ignited = true;
        m_flames = Add<AttachedParticleEmitter>();
        m_flames.ParticlesToEmit = effect;
        m_flames.EmissionInterval = Util.RandRange(1f, 1.5f);
        m_flames.DistanceToSecondRatio = 4;
        UseLook(ShaderManager.igniteMaterial);
        StartRoutine(CR_ExplodeAfterSeconds(igniteTime));
        MissionEventManager.Instance.FireIgniteEdibleEvent(this);
    }

    private IEnumerator CR_ExplodeAfterSeconds(float igniteTime)
    {
        yield return Wait.Seconds(igniteTime);
        // The creature may have died, or the game may have been left, during the wait.
        if (!m_ignited || m_isDying || !Surroundings.IsInGame) yield break;
        var at = position;
        ParticleManager.EmitBatchedParticle(at.Y > 0 ? Effect.mineExplosion : Effect.bubbleExplosion, at);
        Surroundings.Play(Sfx.sfx_explosion_short, at, Util.RandRange(0.5f, 1f), Util.RandRange(0.7f, 1.3f));
        // The cause has to be set before the bite, and is put back below if the creature survives,
        // so that a later death is not counted as an explosion.
        var before = CauseOfDeath;
        CauseOfDeath = DeathCause.BlownUp;
        var kills = NewKills(at);
        var isDead = OnBitten(Surroundings.PlayersEater, KillStyle.instagibs, kills);
        kills.ProcessKills(true);
        if (isDead) yield break;
        CauseOfDeath = before;
        PutOut();
    }

    /// <summary>It has withstood the fire.</summary>
    private void PutOut()
    {
        m_ignited = false;
        if (m_flames.Alive()) m_flames.Remove();
        ClearCustomMaterial();
        if (AIGenericFish.OrNone() is { } fish) fish.SetStateWander();
    }
}
