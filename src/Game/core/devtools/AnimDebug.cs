/// <summary>Lets a creature swim, turn and flip over and over, to check that its clips fit together.</summary>
[Unplaced("a tool for developers")]
public sealed class AnimDebug : Component
{
    public enum State { swim, wait1, turn, wait2, finished }

    private const float SecondsOfAState = 2;

    [Stored] public bool m_testVerticalTurn;

    private float timer;
    private AnimControl m_animControl = null!;

    public State state { get; private set; }

    protected override void FirstFrame()
    {
        // SetState plays clips through this control, so it must be fetched before the first state
        // is set.
        m_animControl = Get<AnimControl>()!;
        SetState(State.swim);
    }

    protected override void Frame()
    {
        // The pause is tested first, so the timer stands still meanwhile.
        if (App.paused || (timer += Clock.Delta) <= SecondsOfAState) return;
        NextState();
    }

    public void NextState()
    {
        timer = 0;
        // After wait2 it starts over, so NextState never leads to finished: swim, wait1, turn,
        // wait2, swim.
        SetState(state >= State.wait2 ? State.swim : state + 1);
    }

    public void SetState(State next)
    {
        state = next;
        // The states without a case, wait1 and finished, give the control no new order.
        switch (state)
        {
            case State.swim: m_animControl.PlaySwim(0); break;
            case State.turn: m_animControl.PlayTurn(m_testVerticalTurn ? AnimControl.TurnType.vertical : AnimControl.TurnType.horizontal); break;
            case State.wait2: m_animControl.EndTurn(); break;
        }
    }
}
