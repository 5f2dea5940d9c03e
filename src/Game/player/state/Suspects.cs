using KilledBy = ZELKAnalytics.KILLED_BY;
using Species = TypeAttributes.Species;
using Stat = GameStats.StatsType;
using TypeID = TypeAttributes.TypeID;

namespace ZELK;

/// <summary>Who or what a death counts for: the beach, whoever hit last, harm that nobody did, or hunger.</summary>
internal sealed class Suspects(Player shark)
{
    private const float m_slowKillAwardTolerance = 7, SecondsOfHarm = 0.5f;

    private TypeAttributes? m_lastAttackedBy;
    private float m_slowKillAwardToleranceTimer;

    /// <summary>Runs after harm that nobody did: light, fire, frost, poison, a fall. Who dies meanwhile has not starved.</summary>
    private float m_hazardTimer;

    private bool m_isDeathAwarded;
    private float m_deathX, m_deathY;

    /// <summary>The key of the text that tells the player what was fatal; empty for the living.</summary>
    public string Verdict { get; private set; } = "";

    public TypeID LastAttacker => m_lastAttackedBy.Alive() ? m_lastAttackedBy.ID : TypeID.unassigned;

    /// <summary>A copy: the attacker may be gone before the shark dies.</summary>
    public void Remember(TypeAttributes attacker)
    {
        if (!m_lastAttackedBy.Alive()) m_lastAttackedBy = new Thing("LastAttackedBy").Add<TypeAttributes>();
        m_lastAttackedBy.ID = attacker.ID;
        m_lastAttackedBy.m_species.Clear();
        m_lastAttackedBy.m_species.AddRange(attacker.m_species);
        m_slowKillAwardToleranceTimer = m_slowKillAwardTolerance;
    }

    /// <summary>It hurts now, or did a moment ago.</summary>
    public bool IsHarmed => m_hazardTimer > m_slowKillAwardTolerance - SecondsOfHarm;

    public void RememberHazard() => m_hazardTimer = m_slowKillAwardTolerance;

    /// <summary>Time heals, but not the dead.</summary>
    public void Update()
    {
        if (shark.isDead) return;
        if (m_slowKillAwardToleranceTimer > 0) Util.SubClamp(ref m_slowKillAwardToleranceTimer, Clock.Delta, 0);
        if (m_hazardTimer > 0) Util.SubClamp(ref m_hazardTimer, Clock.Delta, 0);
    }

    /// <summary>The shark lives on; its next death counts again.</summary>
    public void BeginAnew() => (m_isDeathAwarded, Verdict) = (false, "");

    // ---- the verdict

    public void Judge()
    {
        (m_deathX, m_deathY) = (shark.position.X, shark.position.Y);
        if (m_isDeathAwarded) return;
        if (shark.isBeached) Blame(KilledBy.Beach, Stat.deathByBeached);
        else if (m_slowKillAwardToleranceTimer > 0)
        {
            BlameLastAttacker();
            m_slowKillAwardToleranceTimer = 0;
        }
        else if (m_hazardTimer > 0) Blame(KilledBy.Hazard, null);
        else if (shark.IsTooDeep)
        {
            // The deep wears it down as hunger does, but it has not starved.
            Blame(KilledBy.Hunger, null);
            Verdict = "FE_RESULTS_END_DEEP";
        }
        else Blame(KilledBy.Hunger, Stat.deathByHunger);
        m_hazardTimer = 0;
    }

    private void Blame(KilledBy reason, Stat? stat)
    {
        ZELKAnalytics.m_KilledBy = reason.ToString();
        if (stat is { } counted) Count(counted);
        Report();
    }

    public void BlameLastAttacker()
    {
        var hasQuit = ZELKAnalytics.m_KilledBy == nameof(KilledBy.Quit);
        if (!hasQuit && m_lastAttackedBy.Alive() && m_lastAttackedBy.ID != TypeID.unassigned)
        {
            ZELKAnalytics.m_KilledBy = m_lastAttackedBy.ID.ToString();
            if (StatOf(m_lastAttackedBy) is { } stat) Count(stat);
        }
        Report();
        if (m_lastAttackedBy.Alive()) m_lastAttackedBy.ID = TypeID.unassigned;
    }

    private void Count(Stat stat)
    {
        Verdict = "FE_STATS_" + stat;
        if (App.gameStats is { } stats) stats.AddToStat(stat, 1);
    }

    private void Report()
    {
        ZELKAnalytics.ReportDeath(m_deathX, m_deathY, (int)GameLogic.GameTime, false);
        ZELKLogger.LogInfo($"{shark.SharkType} died after {GameLogic.GameTime:0} s at ({m_deathX:0}, {m_deathY:0}): {ZELKAnalytics.m_KilledBy}");
        m_isDeathAwarded = true;
        if (Verdict.Length == 0) Verdict = "FE_RESULTS_END_WOUNDS";
    }

    private static Stat? StatOf(TypeAttributes killer)
    {
        if (killer.OwnsToSpecie(Species.fish) || killer.OwnsToSpecie(Species.shark)) return Stat.deathByFish;
        if (killer.OwnsToSpecie(Species.jellyfish)) return Stat.deathByJelly;
        return killer.ID switch
        {
            TypeID.toxicBarrel or TypeID.volcano or TypeID.oilJet or TypeID.oilCloud => Stat.deathByToxic,
            TypeID.diverKnife or TypeID.diverSpearGun or TypeID.spear or TypeID.sharkCageMan => Stat.deathByDiver,
            TypeID.torpedo => Stat.deathByTorpedo,
            TypeID.megaMine or TypeID.megaMineDebris or TypeID.mine or TypeID.mineDebris or TypeID.baubleMine or TypeID.baubleMineDebris
                or TypeID.ultraMine or TypeID.ultraMineDebris or TypeID.space_mine or TypeID.space_mine_debris => Stat.deathByMine,
            _ => null,
        };
    }
}
