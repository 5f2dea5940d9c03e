/// <summary>
/// The handle of an effect that follows an object. Whoever borrowed it may pause, resume and end it; it goes back to its pool by
/// itself when its last particle is gone.
/// </summary>
[FrameOrder(-15)]
public sealed class Emitter : Component
{
    public enum State { alive, dying, dead, pause }

    public const float InfiniteLife = float.PositiveInfinity;

    /// <summary>Bubbles keep so far below the surface.</summary>
    private const float HighestUnderWater = -2;

    private Thing m_transform = null!;
    private ParticleManager.ID m_id = ParticleManager.ID.none;
    private ParticleView[] m_ps = [];
    private State m_state = State.dead;
    private float m_lifeTime;
    private bool m_requireParent, m_underWaterOnly, m_wasEmpty;

    public ParticleManager.ID id => m_id;
    public bool isPlaying => m_state is State.alive or State.dying;
    public bool isPaused => m_state == State.pause;

    /// <summary>Keeps it at a place beside its owner that does not turn with it.</summary>
    public bool useWorldSpaceOffset { get; set; }
    public Vector3 worldSpaceOffset { get; set; }

    /// <summary>The whole effect, larger or smaller than usual.</summary>
    public float Size { set => Thing.LocalScale = new Vector3(value); }

    /// <summary>How large its particles begin; all of the effect grows with them.</summary>
    public float StartSize
    {
        set
        {
            if (Get<ParticleView>()?.Preset is not { } preset) return;
            var factor = value / ((preset.Size.Low + preset.Size.High) / 2);
            // What moves with the object is scaled with it as well.
            Thing.LocalScale = new Vector3(preset.InWorld ? factor : MathF.Sqrt(factor));
        }
    }

    public void Init(ParticleManager.ID initID, bool initUnderWaterOnly)
    {
        m_id = initID;
        m_underWaterOnly = initUnderWaterOnly;
        m_transform = Thing;
        m_ps = [.. Thing.GetAllBelow<ParticleView>(withInactive: true)];
        foreach (var system in m_ps)
        {
            system.Stop();
            system.Emits = false;
            system.Clear();
        }
    }

    public void OnSpawn(float initLifeTime, bool requireParent)
    {
        (m_lifeTime, m_requireParent) = (initLifeTime, requireParent);
        SwitchOn();
    }

    /// <summary>In the pool it belongs to nobody: whoever kept the handle too long does not wake it.</summary>
    public void SwitchOn()
    {
        if (m_state == State.alive || m_state == State.dead && !Thing.On) return;
        foreach (var system in m_ps)
        {
            system.Emits = true;
            if (m_state != State.pause) system.Play();
        }
        m_state = State.alive;
    }

    public void Pause()
    {
        if (m_state != State.alive) return;
        m_state = State.pause;
        foreach (var system in m_ps) if (system.Alive()) system.Emits = false;
    }

    public void UnPause() { if (m_state == State.pause) SwitchOn(); }

    public void SwitchOff() { if (m_state == State.alive) FadeAway(); }

    public void Kill()
    {
        if (m_state == State.dead) return;
        m_state = State.dead;
        ParticleManager.KillObject(this);
    }

    private void FadeAway()
    {
        m_state = State.dying;
        m_wasEmpty = false;
        foreach (var system in m_ps)
        {
            system.Stop();
            system.Emits = false;
        }
    }

    protected override void Frame()
    {
        if (App.paused) return;
        switch (m_state)
        {
            case State.alive: Live(); break;
            // An owner that dies while its effect rests would keep it from the pool for ever.
            case State.pause when m_requireParent && m_transform.Parent == null: FadeAway(); break;
            case State.dying: Die(); break;
        }
        if (useWorldSpaceOffset && m_transform.Parent is { } parent) m_transform.Position = parent.Position + worldSpaceOffset;
    }

    private void Live()
    {
        if (m_requireParent && m_transform.Parent == null)
        {
            FadeAway();
            return;
        }
        if (m_underWaterOnly) KeepUnderWater();
        if (float.IsPositiveInfinity(m_lifeTime)) return;
        m_lifeTime -= Clock.Delta;
        if (m_lifeTime <= 0) FadeAway();
    }

    private void KeepUnderWater()
    {
        var isDeep = m_transform.Position.Y <= HighestUnderWater;
        foreach (var system in m_ps)
        {
            if (system.IsPlaying == isDeep) continue;
            if (isDeep) system.Play(); else system.Stop();
        }
    }

    /// <summary>Empty for a whole frame, so that one ended in the frame of its birth comes home too.</summary>
    private void Die()
    {
        foreach (var system in m_ps) if (system.Count > 0) return;
        if (m_wasEmpty) Kill();
        m_wasEmpty = true;
    }

    protected override void Removed() { if (m_id != ParticleManager.ID.none) ParticleManager.OnLost(m_id); }
}
