/// <summary>Opening and closing.</summary>
public partial class UIPopup
{
    /// <summary>Opens the window. On an open one it only takes the place of who hears of the closing.</summary>
    public void ShowPopup(Action<ECloseAction>? callback)
    {
        UseCloseCallback = callback;
        if (m_state != EState.None) return;
        PopupManager.Instance.OnShowPopup(this);
        Open(false);
    }

    /// <summary>
    /// For a window that nobody has asked for: what the player presses before he can have seen it was meant for what is below, and
    /// does nothing here. A run waits until he has read it.
    /// </summary>
    public void ComeUnasked(float seconds = SecondsToSee)
    {
        secondsToSee = seconds;
        if (!Modal.IsAnyOpen) Interface.Deafen(seconds);
        if (Deza._FlowManager.State == FlowManager.EState.InGame) App.AddToPauseStack(Thing);
    }

    private void BeSeen()
    {
        // Below a sheet nobody sees it, and the sheet has to hear.
        if (Modal.IsAnyOpen) return;
        // A later one takes keys as it likes.
        if (PopupManager.Instance.TopLayer != this)
        {
            secondsToSee = 0;
            return;
        }
        Interface.Deafen(SecondsOfFrame);
        // The first picture of the game may still lie over it. It fades slowly: when it has gone, the player has read the window.
        secondsToSee = MathF.Max(secondsToSee - Clock.RealDelta, SplashLoader.IsSeen ? SecondsOfFrame : 0);
    }

    public void SetOnCloseCallback(Action<ECloseAction>? callback) => UseCloseCallback = callback;

    public void Open(bool anim)
    {
        InitializeCurrencyBarControl();
        SetScale(anim ? 0 : 1);
        mScaleTime = 0;
        m_state = anim ? EState.Opening : EState.Running;
        Play(Sfx.sfx_GUI_popup_on);
        if (m_showCurrencyBar) KeepPurseBright();
        else if (m_canControlCurrencyBar && CurrencyManager.Instance.OrNone() is { } purse)
        {
            purse.FadeCurrencyBar();
            isBarDimmed = true;
        }
    }

    /// <summary>Where the player pays he reads what he has, also when a window below has dimmed the purse.</summary>
    public void KeepPurseBright()
    {
        m_showCurrencyBar = true;
        isBarDimmed = false;
        if (CurrencyManager.Instance.OrNone() is { IsDimmed: true } purse) purse.ShowCurrencyBar();
    }

    /// <summary>The first who closes decides what the opener hears.</summary>
    public void Close(ECloseAction action, bool anim)
    {
        ButtonSelectedForJoystick = null;
        if (!anim) CloseNow(action);
        else if (m_state is EState.Opening or EState.Running)
        {
            mScaleTime = 0;
            m_state = EState.Closing;
            mCloseAction = action;
            Play(Sfx.sfx_GUI_popup_off);
        }
        ReturnCurrencyBar();
    }

    public void CloseNow(ECloseAction action)
    {
        ButtonSelectedForJoystick = null;
        if (m_state is not (EState.Opening or EState.Running)) return;
        Play(Sfx.sfx_GUI_popup_off);
        (m_state, mCloseAction) = (EState.Over, action);
    }

    /// <summary>Closes a window whose question has settled itself: its opener hears nothing.</summary>
    public void Withdraw()
    {
        UseCloseCallback = null;
        Close(ECloseAction.PopupXButton, false);
    }

    /// <summary>The close button; a second press counts no more.</summary>
    public virtual void OnButtonClose()
    {
        if (mButtonCloseClicked) return;
        mButtonCloseClicked = true;
        Close(ECloseAction.PopupXButton, false);
    }

    /// <summary>The button that says yes.</summary>
    public virtual void OnAcceptClicked() => Close(ECloseAction.AcceptButton, false);

    /// <summary>Windows that leave the purse alone say so here.</summary>
    protected virtual void InitializeCurrencyBarControl() => m_canControlCurrencyBar = true;

    /// <summary>The window above has gone, and has brought the purse back, which would lie over the cross of this one.</summary>
    internal void ComeBack()
    {
        Thing.On = true;
        if (isBarDimmed) CurrencyManager.Instance.OrNone()?.FadeCurrencyBar();
    }

    private void ReturnCurrencyBar()
    {
        if (!isBarDimmed && !m_currencyBarOverrideFaded) return;
        isBarDimmed = m_currencyBarOverrideFaded = false;
        if (CurrencyManager.Instance.OrNone() is { } purse) purse.ShowCurrencyBar();
    }

    protected override void Frame()
    {
        if (IsNews) BeSeen();
        switch (m_state)
        {
            case EState.Opening:
                if (Grow(0, 1)) m_state = EState.Running;
                break;
            case EState.Running:
                // Behind the busy sign it would close what the player means to come back to.
                if (HasWayBack && !GUIRoot.Instance.IsSpinnerEnabled() && IsBackPressed() && !IsNews) GoBack();
                break;
            case EState.Closing:
                if (Grow(1, 0)) m_state = EState.Over;
                break;
            case EState.Over when !mPopupAlreadyClosed:
                mPopupAlreadyClosed = true;
                PopupManager.Instance.OnClosePopup(mCloseAction, this);
                break;
        }
        if (mTicksCount >= FramesUntilFocus) return;
        if (++mTicksCount == FramesUntilFocus) FocusCloseButton();
        // The second of two quick taps answers no question.
        Interface.Calm(SecondsToRead);
    }

    private void GoBack()
    {
        if (PopupManager.Instance.Notification is { } notification) notification.OnNotification_Clicked();
        else if (m_showClosePopupButton) Close(ECloseAction.PopupXButton, false);
        else PressedByBack.OrNone()?.Click();
    }

    protected override Thing? WayOut => mCloseButtonGO;

    protected void FocusCloseButton()
    {
        if (m_showClosePopupButton && mCloseButtonGO.Alive() && !HasFirstButton) ButtonSelectedForJoystick = mCloseButtonGO;
    }

    /// <summary>Goes on with a change of size, in real time; true at its end.</summary>
    private bool Grow(float from, float to)
    {
        mScaleTime += Clock.RealDelta;
        SetScale(Maths.Lerp(from, to, Maths.Clamp01(mScaleTime / m_secondsToOpenClosePopup)));
        return mScaleTime >= m_secondsToOpenClosePopup;
    }

    private void SetScale(float scale)
    {
        if (mPopupRoot.Alive()) mPopupRoot.LocalScale = new Vector3(scale);
        if (mPopupContent.Alive()) mPopupContent.LocalScale = new Vector3(scale);
    }

    private void Play(Sfx effect)
    {
        if (Deza._Instance.OrNone()?._SoundPlayer.OrNone() is { } sounds) sounds.PlaySoundEffectAtPos(effect, Thing.Position);
    }
}
