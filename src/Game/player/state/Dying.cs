using DeathState = ZELK.Player.DeathState;

namespace ZELK;

/// <summary>From the last movement of the shark to the end of the run, unless it is saved before.</summary>
internal sealed class Dying(Player shark)
{
    private const float LongestDying = 5, BoxDeathTime = 3;

    private static bool saidNoDeathClip;

    private DeathState m_deathState;
    private float m_deathWaitTimer, m_boxDeathTimer = BoxDeathTime, timeDying;

    public DeathState State => m_deathState;

    public void Begin() => (m_deathState, timeDying) = (DeathState.animating, 0);

    /// <summary>The run waits for this. A shark without a death clip, or one that was kept from playing it, is done after a while.</summary>
    public bool IsClipOver()
    {
        timeDying += Clock.Delta;
        if (shark.SharkType == SharkType.box) m_boxDeathTimer -= Clock.Delta;
        if (shark.SharkType == SharkType.box && m_boxDeathTimer <= 0) return true;
        if (shark.animControl is { state: AnimControl.State.die, isFinished: true }) return true;
        if (timeDying < LongestDying) return false;
        if (!saidNoDeathClip) ZELKLogger.LogError("The death of this shark did not end by itself", shark);
        saidNoDeathClip = true;
        return true;
    }

    /// <summary>The player may still save the shark.</summary>
    public void Wait()
    {
        m_boxDeathTimer = BoxDeathTime;
        m_deathState = DeathState.waiting;
        m_deathWaitTimer = 0;
    }

    public void Update()
    {
        if (m_deathState != DeathState.waiting) return;
        m_deathWaitTimer += Clock.Delta;
        if (m_deathWaitTimer > GameProgress.BizLogic.mSaveMe_SecondsToWait) m_deathState = DeathState.gameOver;
    }

    public void End()
    {
        m_deathState = DeathState.alive;
        m_boxDeathTimer = BoxDeathTime;
    }
}
