/// <summary>The handle of an effect that follows an object.</summary>
public sealed partial class Emitter : Component
{
    public bool isPaused { get; private set; }

    /// <summary>How large its particles begin; all of the effect grows with them.</summary>
    public float StartSize
    {
        set { if (Get<ParticleView>()?.Preset is { } preset) Thing.LocalScale = new Vector3(value / ((preset.Size.Low + preset.Size.High) / 2)); }
    }

    public void Pause() => Set(false);
    public void UnPause() => Set(true);
    public void SwitchOn() => Set(true);
    public void SwitchOff() => Set(false);

    private void Set(bool on)
    {
        isPaused = !on;
        if (Get<ParticleView>() is not { } view) return;
        if (on) view.Play(); else view.Stop();
    }
}
