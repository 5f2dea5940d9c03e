namespace TransitionFramework;

/// <summary>
/// Shows and hides its object by transitions. The object is on from the beginning of a show until the end of a hide.
/// </summary>
public class ScreenTransitioner : Component
{
    [Stored] public bool hideOnStart;

    /// <summary>Buttons below cannot be used from the beginning of a hide until the next show is over.</summary>
    [Stored] public bool temporarilyDisableChildButtonsWhileHidden;

    private bool m_started;

    public bool HideOnStart { get => hideOnStart; set => hideOnStart = value; }

    /// <summary>Shown or on its way there. Changes when a transition is asked for, not when it runs.</summary>
    public bool Showing { get; set; } = true;

    /// <summary>The way to the shown state, not begun yet; nothing to do when it is shown.</summary>
    public Transition GetShowTransition(bool instant)
    {
        if (Showing) return new NullTransition();
        Showing = true;
        var transition = CreateShowTransition(instant);
        transition.Began += (_, _) => HandleShowTransitionStarted();
        transition.Finished += (_, _) => HandleShowTransitionFinished();
        return transition;
    }

    /// <summary>The way to the hidden state, not begun yet; nothing to do when it is hidden.</summary>
    public Transition GetHideTransition(bool instant)
    {
        if (!Showing) return new NullTransition();
        Showing = false;
        var transition = CreateHideTransition(instant);
        transition.Began += (_, _) => HandleHideTransitionStarted();
        transition.Finished += (_, _) => HandleHideTransitionFinished();
        return transition;
    }

    protected virtual Transition CreateShowTransition(bool instant) => new NullTransition();

    protected virtual void HandleShowTransitionStarted()
    {
        m_started = true;
        if (this.Alive() && Thing.Alive()) Thing.On = true;
    }

    protected virtual void HandleShowTransitionFinished() => DisableButtons(false);

    protected virtual Transition CreateHideTransition(bool instant) => new NullTransition();

    protected virtual void HandleHideTransitionStarted()
    {
        m_started = true;
        if (temporarilyDisableChildButtonsWhileHidden) DisableButtons(true);
    }

    protected virtual void HandleHideTransitionFinished()
    {
        // A show that was asked for during the last moment of the hide keeps the object.
        if (!Showing && this.Alive() && Thing.Alive()) Thing.On = false;
    }

    protected override void Wake() { }

    protected override void FirstFrame()
    {
        if (m_started) return;
        m_started = true;
        if (hideOnStart) Hide(); else Show();
    }

    public virtual void Show() => GetShowTransition(true).Begin();

    public virtual void Hide() => GetHideTransition(true).Begin();

    /// <summary>A copy of the screen stored under this path, lying below the parent as the template lies.</summary>
    public static ScreenTransitioner? LoadAndInstantiateScreen(string resourcePath, Thing parent) =>
        Templates.Get(resourcePath)?.Get<ScreenTransitioner>() is { } template ? InstantiateScreen(template, parent) : null;

    public static ScreenTransitioner InstantiateScreen(ScreenTransitioner template, Thing parent) =>
        Templates.Make(template.Thing, under: parent).Get<ScreenTransitioner>()!;

    private void DisableButtons(bool disabled)
    {
        if (!Thing.Alive()) return;
        foreach (var button in Thing.GetAllBelow<ScreenTransitionerButton>(withInactive: true)) button.TemporarilyDisabled = disabled;
    }
}
