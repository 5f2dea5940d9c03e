namespace ZELK;

/// <summary>Has an enemy use its ability in bursts, whenever something edible is before its mouth.</summary>
public sealed class AbilityControlAI : Component
{
    private const float FirstWait = 4, SecondsBetweenLooks = 0.5f;

    [Stored] public float m_durationSecondsMin = 1, m_durationSecondsMax = 2, m_cooldownSecondsMin = 8, m_cooldownSecondsMax = 8;
    [Stored] public AbilityControl m_ability = null!;

    /// <summary>It looks into a ball of this size, so far ahead.</summary>
    [Stored] public float m_targetCheckRadius = 4, m_targetCheckForward = 5;

    private Edible? owner;

    protected override void Wake() => owner = Thing.GetAbove<Edible>();
    protected override void SwitchedOn() => StartRoutine(CR_ToggleAbility(FirstWait));
    protected override void SwitchedOff() => EndCycle();

    /// <summary>An enemy that hangs in the shark's jaws burns nobody any more.</summary>
    protected override void Frame() { if (owner.Alive() && owner.isDying) On = false; }

    /// <summary>Ends a burst, and begins no other before these seconds are over.</summary>
    public void RestartCycle(float downtime)
    {
        EndCycle();
        if (IsRunning) StartRoutine(CR_ToggleAbility(downtime));
    }

    private void EndCycle()
    {
        StopRoutines();
        if (m_ability.Alive()) m_ability.SetAbility(false);
    }

    public Vector3 GetSpaceInFrontOfMouth() => Thing.Position + Thing.Right * m_targetCheckForward;
    public bool CheckTargetInFront() => Physics.Touches(GetSpaceInFrontOfMouth(), m_targetCheckRadius, GameLogic.layerBitsEdible);

    private IEnumerator CR_ToggleAbility(float downtime)
    {
        yield return Wait.Seconds(downtime);
        while (true)
        {
            var burst = Dice.Between(m_durationSecondsMin, m_durationSecondsMax);
            var pause = Dice.Between(m_cooldownSecondsMin, m_cooldownSecondsMax);
            while (!CheckTargetInFront()) yield return Wait.Seconds(SecondsBetweenLooks);
            m_ability.SetAbility(true);
            yield return Wait.Seconds(burst);
            m_ability.SetAbility(false);
            yield return Wait.Seconds(pause);
        }
    }
}
