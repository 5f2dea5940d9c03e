namespace SharkTide.Engine;

/// <summary>
/// A behaviour of an object. Derived types override the hooks they need; an empty hook costs nothing,
/// and an exception in one is logged and ends that hook alone.
/// </summary>
public abstract class Component : Living
{
    [Stored] private bool isOn = true;
    internal bool hasWoken, hasHadFirstFrame, isRunning, hasHadRoutines;
    internal ComponentKind? kind;

    /// <summary>The object this component belongs to; still readable after both were removed.</summary>
    public Thing Thing { get; internal set; } = null!;

    /// <summary>A component that is off gets no frame hooks; its methods still work.</summary>
    public bool On
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            isOn = value;
            if (Thing != null && !isGone) World.Switched(this);
        }
    }

    /// <summary>On, and on an object that is active in the scene.</summary>
    public bool IsRunning => isRunning;

    /// <summary>True once the first-frame hook has run.</summary>
    public bool HasStarted => hasHadFirstFrame;

    // Hooks, in the order in which a component meets them.
    protected internal virtual void Wake() { }
    protected internal virtual void SwitchedOn() { }
    protected internal virtual void FirstFrame() { }
    protected internal virtual void PhysicsStep() { }
    protected internal virtual void Frame() { }
    protected internal virtual void AfterFrame() { }
    protected internal virtual void SwitchedOff() { }
    protected internal virtual void Removed() { }

    protected internal virtual void ContactBegan(Contact contact) { }
    protected internal virtual void ContactStays(Contact contact) { }
    protected internal virtual void TriggerEntered(Collider other) { }
    protected internal virtual void TriggerStays(Collider other) { }
    protected internal virtual void TriggerLeft(Collider other) { }

    protected internal virtual void WindowMinimised() { }
    protected internal virtual void WindowRestored() { }
    protected internal virtual void WindowFocus(bool hasFocus) { }
    protected internal virtual void GameClosing() { }

    /// <summary>Removes this component at the end of the frame.</summary>
    public void Remove() => World.RemoveLater(this);

    /// <summary>Removes this component at once.</summary>
    public void RemoveNow() => World.RemoveNow(this);

    /// <summary>Starts a routine; its first step runs inside this call. It ends with this component.</summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    public void StopRoutines() => Routines.StopAll(this);

    /// <summary>Calls the named method without arguments after scaled seconds; <see cref="CancelCall"/> takes it back.</summary>
    public void CallLater(string method, float seconds) => Routines.CallLater(this, method, seconds);

    public void CancelCall(string method) => Routines.CancelCall(this, method);

    // Lookups go to the object.
    public T? Get<T>() where T : class => Thing.Get<T>();
    public T Add<T>() where T : Component, new() => Thing.Add<T>();

    public override string ToString() => $"{GetType().Name} of {Thing?.Name}";
}
