/// <summary>A round pad on the screen: it appears below the finger, or stays in the lower right corner.</summary>
public sealed class UITouchControlsDPad : TouchControls
{
    /// <summary>
    /// The glide is worked out as 1 minus the timer, which reaches zero just at this limit. Another
    /// limit needs that formula changed too, or the speed would jump at the end.
    /// </summary>
    private const float m_decelerationTimeLimit = 1;
    private const string PadPath = "GUIRoot/Canvas/TouchLayer/DPadCircle";

    [Stored] public bool m_isFixed;

    // Shares of the screen's height, once it is known.
    private float m_radiusToCheck = 40, m_boostRadiusToCheck = 50;
    private float m_decelerationTimer;
    private bool m_isInitialTouchPosSet;
    private Area? m_dpadRect;
    private Image? m_dpadDotImage;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        m_type = TouchControlsType.dpad;
        // On a screen 1000 high the pad gives full speed from 90 away and boosts from 150.
        m_radiusToCheck = Interface.Size.Y * 0.09f;
        m_boostRadiusToCheck = Interface.Size.Y * 0.15f;
        LoadRemoteConfig(RemoteConfigManager.Instance);
    }

    public void LoadRemoteConfig(RemoteConfigManager provider)
    {
        // LoadPad returns early while it holds a living pad, so the old one must be dropped before
        // it will search again.
        m_dpadRect = null;
        m_dpadDotImage = null;
        LoadPad();
    }

    /// <summary>Looks for the pad on the display; there is none before the display is there.</summary>
    public void LoadPad()
    {
        if (m_dpadRect.Alive() || World.Find(PadPath) is not { } pad) return;
        m_dpadRect = pad.Get<Area>();
        m_dpadDotImage = pad.Child("DPadCircleFill")?.Get<Image>();
        // The dot starts clear and the pad switched off; SetRender turns the pad on.
        SetDot(0, 0);
        pad.On = false;
    }

    private void SetDot(float alpha, float angle)
    {
        if (!m_dpadDotImage.Alive()) return;
        m_dpadDotImage.Colour = m_dpadDotImage.Colour.WithAlpha(alpha);
        m_dpadDotImage.Thing.LocalAngles = new Vector3(0, 0, angle);
    }

    protected override void SetRender(bool enable)
    {
        LoadPad();
        // LoadPad is tried again at each change of rendering, as the display may have come since
        // the last try. Outside the game itself the pad stays hidden even when a finger is down.
        if (m_dpadRect.Alive()) m_dpadRect.Thing.On = enable && Deza._FlowManager.State == FlowManager.EState.InGame;
    }

    public override void SetTouchObjRendering(bool on)
    {
        base.SetTouchObjRendering(on);
        // A pad that appears below the finger needs no update once hidden, but a fixed one is
        // placed again even on release. The base class calls SetRender only on a change, while the
        // lines below run at each accepted touch and move the dot.
        if (!on && !m_isFixed || !m_dpadRect.Alive()) return;
        m_dpadRect.Thing.Position = m_initialTouchPos.XY0();
        var way = (m_currentTouchPos - m_initialTouchPos).XY();
        SetDot(Maths.Clamp01(way.Length() / m_radiusToCheck), Util.ToAngleDegrees(way) - 45);
    }

    public override void UpdateTouchControls()
    {
        // The fixed pad needs its place before the base class handles the finger, because
        // OnTouchPress measures the touch from it.
        if (IsInUse && m_isFixed && !m_isInitialTouchPosSet) SetInitialTouchPos();
        base.UpdateTouchControls();
    }

    private void SetInitialTouchPos()
    {
        PutPadAt(new Vector2(Interface.Size.X * 0.8f, Interface.Size.Y * 0.2f));
        m_isInitialTouchPosSet = true;
        SetTouchObjRendering(true);
    }

    private void PutPadAt(Vector2 place)
    {
        // The place on the screen is set even without a camera, and steering needs no more; only
        // the place in the world waits for one.
        m_initialTouchPos = place.XY0();
        if (!FindCamera()) return;
        m_initialTouchPos.Z = -m_touchCamera.Thing.Position.Z;
        m_initialTouchPosWorldSpace = m_touchCamera.ScreenToWorld(m_initialTouchPos);
    }

    protected override bool OnTouchPress()
    {
        var finger = GameInput.touchPosition[0];
        if (m_isFixed)
        {
            // The larger of the two offsets counts, so the area is a square: with a radius of 90,
            // a touch 80 across and 80 up is taken, though it is 113 away.
            var off = Vector2.Abs(finger - m_initialTouchPos.XY());
            if (MathF.Max(off.X, off.Y) >= m_radiusToCheck) return false;
        }
        else
        {
            // After a refusal the base class does not count the finger as down, so holding it or
            // sliding it off the button steers nothing until a new press.
            if (Deza._FlowManager.State == FlowManager.EState.InGame && GameInput.IsOverButton(finger)) return false;
            PutPadAt(finger);
        }
        RefreshCurrentTouchPos();
        RefreshDiffVec();
        return true;
    }

    private void RefreshDiffVec()
    {
        m_diffVec = (m_currentTouchPos - m_initialTouchPos).XY0();
        m_diffVecNorm = m_diffVec.Unit();
    }

    protected override bool OnTouchHeld()
    {
        RefreshCurrentTouchPos();
        RefreshDiffVec();
        // Measured on the screen, not in the sea. A press alone does not boost; the first held
        // frame can.
        m_wantsBoost = m_boostWithRadiusCheck && m_diffVec.Length() >= m_boostRadiusToCheck;
        return true;
    }

    protected override bool OnTouchRelease()
    {
        // The finger's place is not read again here, so the glide keeps the direction last held.
        RefreshDiffVec();
        m_decelerationTimer = 0;
        return true;
    }

    public override void CalcSharkDesiredVelocity(float speed, bool disableDecceleration)
    {
        var glide = 1f;
        if (m_decelerate)
        {
            // This method moves the timer itself, so it must run once a frame; a second call would
            // shorten the glide.
            m_decelerationTimer += Clock.Delta;
            if (m_decelerationTimer >= m_decelerationTimeLimit || disableDecceleration) EndGlide();
            else glide = Maths.Clamp01(1 - m_decelerationTimer);
        }
        var pull = Maths.Clamp01(m_diffVec.Length() / m_radiusToCheck);
        // With a radius of 90, a finger 45 away pulls at 0.5; a quarter of a second into the glide
        // that becomes 0.75 * 0.5, or 0.375 of the speed. After EndGlide the direction is zero,
        // and so is the result, whatever the other factors.
        m_sharkDesiredVel = m_diffVecNorm.XY() * (glide * pull * speed);
    }

    private void EndGlide()
    {
        m_diffVecNorm = Vector3.Zero;
        m_decelerate = false;
        m_decelerationTimer = 0;
    }

    public override void ClearBoost(bool forceDecceleration)
    {
        base.ClearBoost(forceDecceleration);
        // A finger still on the pad goes on steering; the glide is only for a shark that nobody
        // leads.
        m_decelerate = forceDecceleration && !IsDown;
    }
}
