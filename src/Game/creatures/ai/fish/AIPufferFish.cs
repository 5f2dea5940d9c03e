/// <summary>Anybody may eat it while it is thin. It puffs itself up from time to time, and whenever it is angry.</summary>
public class AIPufferFish : AISpinyFish
{
    /// <summary>It has its full size long before the clip has blown it up.</summary>
    private const float GrowthLead = 4;

    [Stored] public float m_extraPuffedScale = 0.3f, m_autoPuffedTimeOff = 3, m_autoPuffedTimeOn = 2;

    private PufferFishAnimControl m_pufferFishAnimControl = null!;
    private Edible m_edible = null!;
    private float m_baseScale = 1, m_autoPuffWaitTimer;
    private bool m_doingAutoPuff;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        (m_pufferFishAnimControl, m_edible) = (Get<PufferFishAnimControl>()!, Get<Edible>()!);
        m_audioSource = Surroundings.AddVoice(Thing);
        // Taken before any puffing, as UpdateSize works out each size from it. Only X is read, and
        // the scale is later set alike on all axes.
        m_baseScale = Thing.LocalScale.X;
        // It starts thin, so its minimum shark type doesn't count until PuffUp turns the rule on.
        m_edible.useMinSharkType = false;
        m_autoPuffWaitTimer = m_autoPuffedTimeOff;
    }

    protected override void Frame()
    {
        base.Frame();
        // A dying fish keeps the shape and size it has.
        if (m_state == State.die) return;
        // One timer serves both phases: 3 seconds thin, then 2 puffed, and so on. It also runs
        // during a chase, so the fish may stay puffed for a while after its anger.
        if ((m_autoPuffWaitTimer -= Clock.Delta) <= 0)
        {
            m_doingAutoPuff = !m_doingAutoPuff;
            m_autoPuffWaitTimer = m_doingAutoPuff ? m_autoPuffedTimeOn : m_autoPuffedTimeOff;
        }
        var wanted = m_state == State.chase || m_doingAutoPuff;
        if (wanted && !m_pufferFishAnimControl.puffed) PuffUp();
        else if (!wanted && m_pufferFishAnimControl.puffed) UnPuff();
        UpdateSize();
    }

    private void PuffUp()
    {
        // The looks and the eating rule change together. Set one without the other, and a fish
        // that looks thin would be guarded, or a puffed one would not.
        m_pufferFishAnimControl.puffed = m_edible.useMinSharkType = true;
        Surroundings.Play(Sfx.sfx_puffapuff, m_audioSource);
    }

    private void UnPuff() => m_pufferFishAnimControl.puffed = m_edible.useMinSharkType = false;

    private void UpdateSize()
    {
        var share = m_pufferFishAnimControl.puffedFactor;
        // On the way up a factor of 0.25 already gives the full size. On the way down the size
        // follows the factor itself.
        if (m_pufferFishAnimControl.isPuffingUp) share = MathF.Min(1, GrowthLead * share);
        // With a base of 1 and 0.3 extra, a fully puffed fish has a scale of 1.3.
        var scale = m_baseScale * (1 + share * m_extraPuffedScale);
        if (Thing.LocalScale.X != scale) Thing.LocalScale = new Vector3(scale);
    }

    /// <summary>It goes for nobody: it puffs up where it is.</summary>
    protected override void UpdateChase()
    {
        if (!m_targetObject.Alive()) { SetStateWander(); return; }
        // The place swings about its home by the wander ranges and phases. The target only has to
        // be alive; where it is plays no part.
        var place = m_homePos + new Vector3(m_wanderRangeX * MathF.Sin(m_wanderPhaseX), m_wanderRangeY * MathF.Sin(m_wanderPhaseY), 0);
        AdvanceWanderPhases();
        ClampToWaterLine(ref place);
        if (m_movementControl.Alive()) m_movementControl.MoveTowardsPoint(place, false, false);
        // The time limit for evading also ends its anger.
        if (m_stateTime > m_evadeTimeout) SetStateWander();
    }

    public override void OnFailedBite(Eater? eater, bool showNeedBiggerSharkHud) =>
        Prick(eater, Sfx.sfx_puffa_attack);
}
