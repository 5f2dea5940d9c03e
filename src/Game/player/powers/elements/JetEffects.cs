namespace ZELK;

/// <summary>The particles of a flame or jet. How long they live is noted once, so that a jet that was cut short grows back in full.</summary>
internal sealed class JetEffects(ParticleView[] views)
{
    private readonly float[] fullLives = Array.ConvertAll(views, static view => view.StartLife);

    public void Emit(bool on)
    {
        foreach (var view in views) if (on) view.Play(); else view.Stop();
    }

    /// <summary>From the shortest life at 0 to the full one at 1.</summary>
    public void Reach(float shortestLife, float share)
    {
        for (var i = 0; i < views.Length; i++) views[i].StartLife = Maths.Lerp(MathF.Min(shortestLife, fullLives[i]), fullLives[i], share);
    }
}
