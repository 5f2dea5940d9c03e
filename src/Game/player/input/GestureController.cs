/// <summary>Gestures of one or two fingers, for screens that are moved and zoomed by hand.</summary>
public abstract class GestureController : Component
{
    /// <summary>
    /// The members index m_gestureChangeEvent, and maxGestureStates gives only its size, so a new
    /// state must come before it.
    /// </summary>
    public enum GestureState { none, finger1down, finger2down, finger1and2down, maxGestureStates }

    public delegate void GestureChangeCallback();

    protected const int m_maxTouches = 2;

    protected readonly TouchState[] m_currentTouchState = new TouchState[m_maxTouches];
    protected readonly Vector2[] m_currentTouchPos = new Vector2[m_maxTouches], m_initialTouchPos = new Vector2[m_maxTouches];
    protected GestureState m_currentGestureState;

    /// <summary>Called on a change from the first state to the second.</summary>
    protected readonly GestureChangeCallback?[,] m_gestureChangeEvent =
        new GestureChangeCallback?[(int)GestureState.maxGestureStates, (int)GestureState.maxGestureStates];

    /// <summary>Called each frame with a state that is clear.</summary>
    protected abstract void DoGesture(GestureState state);

    /// <summary>
    /// While this is false the touch states and the last gesture stay frozen, so a screen takes no
    /// gesture until it overrides this.
    /// </summary>
    protected virtual bool ShouldDetectTouches() => false;

    protected override void Frame()
    {
        if (!ShouldDetectTouches()) return;
        for (var slot = 0; slot < m_maxTouches; slot++) FollowFinger(slot);
        // A finger that is pressed or released makes the pair unclear, and the last clear gesture
        // is kept. Adding a second finger therefore passes through a skipped frame and then
        // reports finger1down to finger1and2down, with no detour through none.
        if (FindGesture() is not { } gesture) return;
        // The callback runs before the new gesture is stored, so m_currentGestureState still holds
        // the old one inside it.
        if (gesture != m_currentGestureState) m_gestureChangeEvent[(int)m_currentGestureState, (int)gesture]?.Invoke();
        m_currentGestureState = gesture;
        DoGesture(gesture);
    }

    private void FollowFinger(int slot)
    {
        ref var state = ref m_currentTouchState[slot];
        var place = GameInput.touchPosition;
        switch (GameInput.CheckTouchState(slot))
        {
            case TouchState.pressed when state is TouchState.none or TouchState.held:
                state = TouchState.pressed;
                // Only a press writes the initial place; holding moves the current place alone, so
                // their difference is the drag since the press.
                m_currentTouchPos[slot] = m_initialTouchPos[slot] = place[slot];
                break;
            case TouchState.held:
                state = TouchState.held;
                m_currentTouchPos[slot] = place[slot];
                break;
            case TouchState.released when state is TouchState.pressed or TouchState.held:
                // Both places are left as they were, so the last held place can still be read
                // after the finger has gone.
                state = TouchState.released;
                break;
            case TouchState.none when state is TouchState.held or TouchState.released:
                state = TouchState.none;
                break;
        }
    }

    /// <summary>None while fingers come or go.</summary>
    private GestureState? FindGesture() => (m_currentTouchState[0], m_currentTouchState[1]) switch
    {
        (TouchState.none, TouchState.none) => GestureState.none,
        (TouchState.held, TouchState.held) => GestureState.finger1and2down,
        (TouchState.held, TouchState.none) => GestureState.finger1down,
        (TouchState.none, TouchState.held) => GestureState.finger2down,
        _ => null,
    };
}
