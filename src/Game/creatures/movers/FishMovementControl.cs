/// <summary>Moves fish: fast ones beat their tails faster, and turn by a clip where they have one.</summary>
public class FishMovementControl : MovementControl
{
    private const float SlowSwim = 15, FastSwim = 25;

    /// <summary>A clip turns the body only for turns of so many degrees, and from this speed on.</summary>
    [Stored] public float m_turnAnimRotThreshold = 150, m_turnAnimMinSpeedThreshold;

    [Stored] private bool m_turnAnimEnabled = true;

    public bool turnAnimEnabled { get => m_turnAnimEnabled; set => m_turnAnimEnabled = value; }

    protected override void Frame()
    {
        if (App.paused) return;
        base.Frame();
        if (m_animControl.Alive() && m_animControl is { hasFastSwim: true, state: AnimControl.State.swim })
        {
            m_animControl.SetFastSwimBlend((m_setMovementVelocity.Length() - SlowSwim) / (FastSwim - SlowSwim));
        }
    }

    public override void CheckRequestTurnAnim(float linearSpeed, float desiredPitch, float deltaAng)
    {
        if (Surroundings.Area == AreaTransitionManager.Area.Hyperspace) return;
        m_requestStartTurn = m_turnAnimEnabled && deltaAng > m_turnAnimRotThreshold && linearSpeed >= m_turnAnimMinSpeedThreshold
            && m_animControl.Alive() && m_animControl is { hasTurn: true, state: AnimControl.State.swim };
        if (m_requestStartTurn) m_requestTurnType = AnimControl.TurnType.horizontal;
    }
}
