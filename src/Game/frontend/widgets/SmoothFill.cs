/// <summary>
/// Shows what a slider says as a bar that runs there instead of jumping. What was lost stays light for a moment, and a bar that is
/// nearly empty, or runs out by more than use, beats red together with its icon.
/// </summary>
[FrameOrder(101)]
public sealed class SmoothFill : Component
{
    private const float ShareOfWayPerFrame = 0.3f, TrailPerSecond = 0.45f, BeatsPerSecond = 2.2f, SizeOfBeat = 0.16f;

    [Stored] public Slider? m_slider;
    [Stored] public Image? m_fill, m_trail;
    [Stored] public Thing? m_icon;

    /// <summary>0 for a bar that may be empty.</summary>
    [Stored] public float m_alarmBelow;

    [Stored] public Skin m_normal = Skin.Green, m_alarm = Skin.Red;

    /// <summary>It loses more than it should, however full it is.</summary>
    public bool IsLeaking;

    private float shown, trail, beat;
    private bool isAlarmed, isFilled;

    protected override void Frame()
    {
        if (!m_slider.Alive() || !m_fill.Alive()) return;
        var part = m_slider.Part;
        shown = isFilled ? Maths.Lerp(shown, part, ShareOfWayPerFrame) : part;
        if (MathF.Abs(shown - part) < 0.002f) shown = part;
        trail = isFilled ? MathF.Max(shown, trail - TrailPerSecond * Clock.RealDelta) : part;
        isFilled = true;
        m_fill.Filled = shown;
        if (m_trail.Alive()) m_trail.Filled = trail;
        Alarm(part > 0 && (part < m_alarmBelow || IsLeaking));
    }

    private void Alarm(bool isOn)
    {
        if (isOn != isAlarmed)
        {
            isAlarmed = isOn;
            m_fill!.Skin = isOn ? m_alarm : m_normal;
            beat = 0;
            if (!isOn) ShowBeat(0);
        }
        if (!isOn) return;
        beat += Clock.Delta * BeatsPerSecond;
        ShowBeat(MathF.Pow(0.5f + 0.5f * MathF.Cos(beat * MathF.Tau), 3));
    }

    private void ShowBeat(float strength)
    {
        m_fill!.Colour = isAlarmed ? Colour.Lerp(new Colour(0.72f, 0.6f, 0.6f), Colour.White, strength) : Colour.White;
        if (m_icon.Alive()) m_icon.LocalScale = new Vector3(1 + SizeOfBeat * strength);
    }
}
