/// <summary>
/// Small fish have no bones: their bodies bend in the picture alone. This beats their tails as fast as they swim, and stops them
/// when they are frozen or stone.
/// </summary>
public sealed class TailBeat : Component
{
    private const int Steps = 8;

    private MeshView? view;
    private Body? body;
    private AI? mind;
    private Swim atEase;
    private int step = -1;

    /// <summary>At this speed the tail beats as it was made.</summary>
    [Stored] public float UsualSpeed = 6;

    protected override void FirstFrame()
    {
        view = Thing.GetBelow<MeshView>();
        body = Get<Body>();
        mind = Get<AI>();
        if (!view.Alive()) return;
        // No two of a shoal beat in step.
        var (beat, phase) = (view.Swim.Frequency * Util.RandRange(0.9f, 1.1f), Util.RandAngleRadians());
        atEase = view.Swim = view.Swim with { Frequency = beat, Phase = phase };
    }

    protected override void Frame()
    {
        if (App.paused || !view.Alive()) return;
        // In steps, so that most frames change nothing.
        var now = (int)(Steps * Rate() + 0.5f);
        if (now == step) return;
        step = now;
        view.Swim = view.Swim with { Frequency = atEase.Frequency * now / Steps };
    }

    private float Rate()
    {
        if (mind is { state: AI.State.frozen or AI.State.medusaStunned or AI.State.ignited or AI.State.die }) return 0;
        if (mind is { state: AI.State.stunned or AI.State.laserStunned }) return 2.5f;
        return body.Alive() ? Math.Clamp(0.4f + 0.6f * body.Velocity.Length() / UsualSpeed, 0.5f, 2) : 1;
    }
}
