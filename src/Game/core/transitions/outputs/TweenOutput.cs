using TransitionFramework;

/// <summary>
/// What a tween writes to: one aspect of one object. It lives as long as its tween, and a newer one of its kind on the
/// same object takes its place.
/// </summary>
public class TweenOutput : Component
{
    public sealed class DestroyedEventArgs : EventArgs;

    private bool m_inited;
    private bool m_destroyed;
    private Transition? m_owner;

    /// <summary>Raised once, whoever removed the output.</summary>
    public event EventHandler<DestroyedEventArgs>? Destroyed;

    public Transition? Owner => m_owner;

    /// <summary>Called when the tween begins: takes note of where the movement starts.</summary>
    public virtual void Init(Transition transition)
    {
        m_inited = true;
        m_owner = transition;
    }

    /// <summary>Every output of this kind on the object, this one included.</summary>
    protected virtual List<TweenOutput> GetConflictingTweenOutputs() => Thing.GetAll<TweenOutput>().FindAll(GetType().IsInstanceOfType);

    /// <summary>Ends the tweens of this kind that began earlier; those still to begin stay.</summary>
    public void DestroyConflictingTweenOutputs()
    {
        foreach (var other in GetConflictingTweenOutputs()) if (other != this && other.m_inited) other.Destroy();
    }

    public virtual void Output(float normalizedTime) { }

    public void Destroy() { if (!m_destroyed) Remove(); }

    protected virtual void OnDestroyed() => Destroyed?.Invoke(this, new DestroyedEventArgs());

    protected override void Removed()
    {
        if (m_destroyed) return;
        m_destroyed = true;
        OnDestroyed();
    }
}
