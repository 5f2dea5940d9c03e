/// <summary>A trigger that the shark carries: what it touches is blown up or eaten in the player's name.</summary>
public sealed class TriggerKillEnemies : Component
{
    [Stored] public ParticleManager.ID m_vfx = ParticleManager.ID.none;
    /// <summary>
    /// The value sfx_Illegal means that a kill makes no sound of its own.
    /// </summary>
    [Stored] public Sfx m_sfx = Sfx.sfx_Illegal;
    [Stored] public bool m_destroyWall, m_instaKillInvaders;
    [Stored] public Edible.DeathCause causeOfDeath;

    /// <summary>Live events count its kills under this name.</summary>
    private string m_prefabName = "";

    protected override void Wake() => m_prefabName = Util.RemoveCloneSuffix(Thing.Name);

    protected override void TriggerEntered(Collider other)
    {
        if (Deza._FlowManager.State == FlowManager.EState.InFrontEnd || GameLogic.player is not { } shark) return;
        var victim = other.Thing;
        // Read before the kill, so that the particles appear where the victim was touched,
        // whatever the kill does to it.
        var at = victim.Position;
        // The flag guards walls only; buildings are tried in either case. A success with one of
        // them ends the matter here, without the sound, particles or live event of a kill.
        if (m_destroyWall && BreaksWall(victim, shark) || Demolishes(victim, shark)) return;
        // Kill hands this on to whatever does the killing, and ProcessKills settles it afterwards,
        // even when nothing was killed.
        var kills = new KillAccumulator(Thing.Position, 0, false);
        var hasKilled = Kill(victim, shark, kills);
        kills.ProcessKills(true);
        if (!hasKilled) return;
        if (m_sfx != Sfx.sfx_Illegal) App.soundPlayer.PlaySoundEffectAtPos(m_sfx, Thing.Position);
        ParticleManager.EmitBatchedParticle(m_vfx, at);
        GameLogic.LiveEventSession?.AddGenericEvent(m_prefabName, 1);
    }

    private static bool BreaksWall(Thing piece, ZELK.Player shark)
    {
        // A wall too strong for this shark also gives false, so the touch goes on to the other
        // checks and, with no Edible above it, ends in the clang of Eat.
        if (piece.Tag != "BreakableWall" || piece.GetAbove<BreakWallController>() is not { } wall) return false;
        if (!wall.CanBeDestroyed(shark.SharkType)) return false;
        wall.DestroyWall(piece.Position);
        return true;
    }

    private static bool Demolishes(Thing building, ZELK.Player shark)
    {
        if (building.Tag != "DadodizoviBuilding" || building.GetAbove<Edible>() is not { } edible) return false;
        building.GetAbove<AICollisionBasedEntity>()?.Destroy(shark.eater);
        Powers.Charge(edible.m_healthForKilling);
        return true;
    }

    private bool Kill(Thing victim, ZELK.Player shark, KillAccumulator kills)
    {
        // The first match wins, so a mine, helicopter, submarine or invader that also has an
        // Edible above it is not eaten. Invaders give false even when killed, which leaves out the
        // sound, particles and live event.
        if (victim.GetAbove<AIMine>() is { } mine) mine.Explode(damagePlayer: false, killEdibles: true);
        else if (victim.GetAbove<AIHelicopter>() is { } helicopter) helicopter.Kill(shark.eater, kills, Edible.DeathCause.BlownUp);
        else if (victim.GetAbove<AISub>() is { } submarine) submarine.Thing.Tell("OnSelfDestruct", kills);
        else if (victim.GetAbove<AIEnemyPlayers>() is { } invader)
        {
            if (m_instaKillInvaders) invader.Kill();
            return false;
        }
        else return Eat(victim, shark, kills);
        return true;
    }

    private bool Eat(Thing victim, ZELK.Player shark, KillAccumulator kills)
    {
        // Nothing to eat: a hard knock is heard, and false keeps the touch from counting as a
        // kill.
        if (victim.GetAbove<Edible>() is not { } edible)
        {
            App.soundPlayer.PlaySoundEffectAtPos(Sfx.sfx_CageImpactHard, Thing.Position);
            return false;
        }
        (edible.On, edible.CauseOfDeath) = (true, causeOfDeath);
        edible.OnBitten(shark.eater, Edible.KillStyle.instagibs, kills);
        return true;
    }
}
