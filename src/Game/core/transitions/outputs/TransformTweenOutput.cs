/*
 * Gives its subclasses their way to the object: Init remembers it, the subclass works out a value
 * in Output, and one of the protected methods writes it. An overriding Init must call this one
 * first, since CachedTransform is null until then.
 */
using TransitionFramework;

/// <summary>Moves, turns or scales the object it is on.</summary>
public abstract class TransformTweenOutput : TweenOutput
{
    private Thing? m_cachedTransform;

    /// <summary>Values count from the parent instead of the world.</summary>
    public bool IsLocal { get; set; }

    public Thing? CachedTransform => m_cachedTransform;

    public override void Init(Transition transition)
    {
        base.Init(transition);
        m_cachedTransform = Thing;
    }

    protected void OutputPosition(Vector3 position)
    {
        // The object may be gone while the tween still runs; the value is then dropped.
        if (!m_cachedTransform.Alive()) return;
        if (IsLocal) m_cachedTransform.LocalPosition = position; else m_cachedTransform.Position = position;
    }

    protected void OutputRotation(Quaternion rotation)
    {
        if (!m_cachedTransform.Alive()) return;
        if (IsLocal) m_cachedTransform.LocalRotation = rotation; else m_cachedTransform.Rotation = rotation;
    }

    protected void OutputScale(Vector3 scale)
    {
        // Writes the local scale whatever IsLocal says, so a world scale must be converted
        // beforehand, as ScaleTweenOutput does.
        if (m_cachedTransform.Alive()) m_cachedTransform.LocalScale = scale;
    }
}
