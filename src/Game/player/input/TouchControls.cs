/// <summary>
/// Steers the shark with one finger, or with the mouse in its place. A second finger, a far touch or a swipe boosts. It sits
/// beside <see cref="GameInput"/>.
/// </summary>
public abstract class TouchControls : Component
{
    /// <summary>Touching far enough away boosts; or a second finger does.</summary>
    [Stored] public bool m_boostWithRadiusCheck = true, m_boostWithSecondTouch;

    /// <summary>Turns places on the screen into places in the sea; the scene's camera when none is set.</summary>
    [Stored, Optional("the camera comes with each scene, and is looked up")] public Camera? m_touchCamera;

    protected TouchControlsType m_type;
    protected TouchState m_currentTouchState, m_currentTouchState2;
    protected Vector3 m_currentTouchPos, m_currentTouchPosWorldSpace, m_initialTouchPos, m_initialTouchPosWorldSpace;

    /// <summary>From the shark, or from the middle of the pad, to the finger; and its direction.</summary>
    protected Vector3 m_diffVec, m_diffVecNorm;

    protected Vector2 m_sharkDesiredVel;

    /// <summary>Let go, and gliding on.</summary>
    protected bool m_decelerate;

    protected bool m_isTouchObjsRendering;

    /// <summary>What the steering finger wants of the boost. It lasts over the release only after a swipe.</summary>
    protected bool m_wantsBoost;

    public TouchControlsType TouchType => m_type;
    public TouchState CurrentTouchState => m_currentTouchState;
    public Vector3 CurrentTouchPos => m_currentTouchPos;
    public Vector2 SharkDesiredVel => m_sharkDesiredVel;

    protected override void FirstFrame() => m_isTouchObjsRendering = false;

    protected static bool IsInUse => GameInput.CurrentControlMethod is ControlMethod.touch or ControlMethod.webgl;

    // ---- what each kind of steering decides

    /// <summary>False refuses the touch.</summary>
    protected abstract bool OnTouchPress();
    protected abstract bool OnTouchHeld();

    /// <summary>True when the shark glides on.</summary>
    protected abstract bool OnTouchRelease();

    /// <summary>Works out <see cref="SharkDesiredVel"/> for a speed.</summary>
    public abstract void CalcSharkDesiredVelocity(float speed, bool disableDecceleration);

    /// <summary>A boost has ended by itself.</summary>
    public virtual void ClearBoost(bool forceDecceleration) => m_wantsBoost = false;

    protected virtual void SetRender(bool enable) { }

    // ---- the finger

    public virtual void UpdateTouchControls()
    {
        if (m_currentTouchState != TouchState.none) Deza.UserInactivityReset();
        if (!IsInUse) return;
        FollowFirstFinger(GameInput.CheckTouchState(0));
        if (m_boostWithSecondTouch) FollowSecondFinger(GameInput.CheckTouchState(1));
        // With the mouse a button of its own boosts. The shark hears one word a frame, or its abilities would flicker.
        if (GameInput.CurrentControlMethod != ControlMethod.touch || GameLogic.player is not { } shark) return;
        shark.SetAction(m_wantsBoost || m_currentTouchState2 != TouchState.none);
    }

    protected bool IsDown => m_currentTouchState is TouchState.pressed or TouchState.held;

    private void FollowFirstFinger(TouchState finger)
    {
        switch (finger)
        {
            case TouchState.none:
                m_currentTouchState = TouchState.none;
                SetTouchObjRendering(false);
                break;
            case TouchState.pressed when !IsDown:
                m_wantsBoost = false;
                if (OnTouchPress()) Accept(TouchState.pressed);
                break;
            case TouchState.held when IsDown:
                if (OnTouchHeld()) Accept(TouchState.held);
                break;
            case TouchState.released:
                if (IsDown) Release();
                m_currentTouchState2 = TouchState.none;
                break;
        }
    }

    private void Accept(TouchState state)
    {
        m_decelerate = false;
        m_currentTouchState = state;
        SetTouchObjRendering(true);
    }

    private void Release()
    {
        m_currentTouchState = TouchState.released;
        SetTouchObjRendering(false);
        m_wantsBoost = false;
        if (OnTouchRelease()) m_decelerate = true;
    }

    private void FollowSecondFinger(TouchState finger)
    {
        if (finger == TouchState.pressed && m_currentTouchState2 == TouchState.none) m_currentTouchState2 = TouchState.pressed;
        else if (finger == TouchState.held && m_currentTouchState2 != TouchState.none) m_currentTouchState2 = TouchState.held;
        else if (finger is TouchState.none or TouchState.released) m_currentTouchState2 = TouchState.none;
    }

    /// <summary>Forgets the finger: the game pauses, the shark dies, or somebody else takes it.</summary>
    public virtual void ReleaseTouch(bool force)
    {
        if (m_currentTouchState == TouchState.none && !force) return;
        ResetTouchValues();
        SetTouchObjRendering(false);
    }

    private void ResetTouchValues()
    {
        m_currentTouchState = m_currentTouchState2 = TouchState.none;
        m_currentTouchPos = m_currentTouchPosWorldSpace = m_initialTouchPos = m_initialTouchPosWorldSpace = Vector3.Zero;
        m_diffVec = m_diffVecNorm = Vector3.Zero;
        m_sharkDesiredVel = Vector2.Zero;
        m_decelerate = m_wantsBoost = false;
    }

    public virtual void SetTouchObjRendering(bool on)
    {
        if (!Deza._Instance.Alive() || m_isTouchObjsRendering == on) return;
        m_isTouchObjsRendering = on;
        SetRender(on);
    }

    // ---- places

    protected void RefreshCurrentTouchPos()
    {
        m_currentTouchPos = GameInput.touchPosition[0].XY0();
        if (!FindCamera()) return;
        m_currentTouchPos.Z = -m_touchCamera.Thing.Position.Z;
        m_currentTouchPosWorldSpace = m_touchCamera.ScreenToWorld(m_currentTouchPos);
    }

    /// <summary>The camera changes with the scene, and this stays.</summary>
    [MemberNotNullWhen(true, nameof(m_touchCamera))]
    protected bool FindCamera()
    {
        if (!m_touchCamera.Alive()) m_touchCamera = World.FindByTag("MainCamera")?.GetBelow<Camera>();
        return m_touchCamera.Alive();
    }
}
