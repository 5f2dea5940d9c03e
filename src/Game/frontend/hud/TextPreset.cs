/// <summary>Who speaks first where there is little room. Boasts and jokes are left out when anybody else speaks.</summary>
public enum Urgency { Boast, Remark, News, Warning }

/// <summary>
/// One text that shows itself in its own way: it fades, grows, blinks, moves, drifts with the water or follows something. Hidden
/// until it is shown, and again when its time is up.
/// </summary>
[FrameOrder(100)]
public sealed class TextPreset : Component
{
    private const float SecondsOfPunch = 0.22f, SecondsToReadAgain = 0.5f;

    /// <summary>Only what drifts is placed over the sea.</summary>
    public static readonly Vector3 Standstill = new(0, 0.001f, 0);

    /// <summary>Seconds it is shown; 0 until somebody stops it.</summary>
    [Stored] public float m_lifeSpan = 1;

    /// <summary>When it begins to fade; 0 for never.</summary>
    [Stored] public float m_startFadeOut;

    /// <summary>Its size at the end.</summary>
    [Stored] public Vector3 m_scaleTo = Vector3.One;

    /// <summary>Seconds between on and off; 0 for a steady light.</summary>
    [Stored] public float m_blinkDuration;

    /// <summary>After so many seconds it stands still, to be read; 0 for never.</summary>
    [Stored] public float m_secondsOfBlinking;

    /// <summary>Where it goes on its layer; zero for nowhere.</summary>
    [Stored] public Vector3 m_moveTo;

    /// <summary>How much larger a new text is in its first moment.</summary>
    [Stored] public float m_punch;

    /// <summary>Its place on its layer; for a drifting one the point in the sea that it comes from.</summary>
    public Vector3 m_startPosition;

    /// <summary>Units a second through the sea; zero stays where it is.</summary>
    public Vector3 m_velocity;

    /// <summary>Something in the sea that it follows.</summary>
    public Thing? m_target;

    /// <summary>Keeps texts from the same spot apart, in units of the canvas.</summary>
    public Vector2 Shift;

    /// <summary>The points that it shows, if it shows points.</summary>
    public int Points;

    /// <summary>Seconds that this text is shown beyond its life span, because it takes so long to read.</summary>
    public float Longer;

    public Urgency Urgency;

    /// <summary>The line that it stands in; none while it has to wait for one.</summary>
    public int? Line;

    /// <summary>Its time has not come, or has to stand still: it cannot be read.</summary>
    public bool IsWaiting;

    /// <summary>Seconds without a line.</summary>
    public float Waited;

    /// <summary>Smaller than 1 for what is worth little.</summary>
    public float Size = 1;

    /// <summary>Half of what its letters cover, in units of the canvas.</summary>
    public Vector2 Extents { get; private set; }

    private float m_currentLifeTime, m_blinkTime, punchTime;
    private Vector2 m_uiOffset;
    private Area? m_canvasRect, m_rectTransofrm;
    private Label? m_label;

    [NeverGone] public Label? Label => m_label.OrNone();
    [NeverGone] public Area? Area => m_rectTransofrm.OrNone();
    public float LifeTime => m_currentLifeTime;
    private float Span => m_lifeSpan + Longer;

    protected override void Wake()
    {
        m_label = Get<Label>();
        m_startPosition = Thing.LocalPosition;
        Thing.On = false;
        m_canvasRect = Thing.GetAbove<Canvas>()?.Get<Area>();
        m_uiOffset = (m_canvasRect.Alive() ? m_canvasRect.Size : Interface.Size) / 2;
        m_rectTransofrm = Get<Area>();
    }

    public bool IsActive() => Thing.On;

    public void StopPreset()
    {
        Thing.On = false;
        m_currentLifeTime = 0;
    }

    public void Show(string text, Colour color, TextStyle? mat)
    {
        if (m_label.Alive())
        {
            if (!IsActive() || m_label.Text != text) punchTime = 0;
            if (mat != null) m_label.Style = mat;
            m_label.Colour = color;
            m_label.Text = text;
            m_label.On = true;
            if (m_velocity != Vector3.Zero) Measure(m_label);
        }
        Thing.LocalScale = Vector3.One;
        if (m_target.Alive()) PlaceOver(m_target.Position);
        else if (m_velocity != Vector3.Zero) PlaceOver(m_startPosition);
        else if (m_moveTo != Vector3.Zero) Thing.LocalPosition = m_startPosition;
        Thing.On = true;
        m_currentLifeTime = m_blinkTime = 0;
    }

    /// <summary>Leaves its place on the canvas for one in the sea.</summary>
    public void StandAt(Vector3 point)
    {
        m_startPosition = point;
        m_velocity = Standstill;
        Size = 1;
        if (m_label.Alive()) Measure(m_label);
        PlaceOver(point);
    }

    /// <summary>Says something else in the time that is left.</summary>
    public void Rewrite(string text, Colour colour)
    {
        if (!m_label.Alive()) return;
        m_label.Text = text;
        m_label.Colour = colour;
        punchTime = 0;
        // A sum that fades as it grows is not read.
        if (m_startFadeOut > 0) Longer = MathF.Max(Longer, m_currentLifeTime + SecondsToReadAgain - m_startFadeOut);
        Measure(m_label);
    }

    private void Measure(Label label) => Extents = new Vector2(label.WishWidth, label.TextSize) / 2;

    private void PlaceOver(Vector3 point)
    {
        if (GameLogic.gameCamera?.NorvCamera is null) return;
        Thing.LocalPosition = WorldToLocalPoint(point) + Shift.XY0();
    }

    /// <summary>Where a point of the sea is on the canvas, from its middle; without a camera it is here.</summary>
    public Vector3 WorldToLocalPoint(Vector3 point)
    {
        if (GameLogic.gameCamera is not { NorvCamera: { } camera }) return Thing.LocalPosition;
        var view = camera.WorldToView(point);
        return (new Vector2(view.X, view.Y) * m_uiOffset * 2 - m_uiOffset).XY0();
    }

    /// <summary>After the camera has moved, or the text would trail behind.</summary>
    protected override void AfterFrame()
    {
        if (App.paused || !IsActive()) return;
        if (IsWaiting)
        {
            Waited += Clock.Delta;
            return;
        }
        m_currentLifeTime += Clock.Delta;
        if (m_lifeSpan > 0 && m_currentLifeTime >= Span) Thing.On = false;
        if (m_target.Alive()) { PlaceOver(m_target.Position); return; }
        var part = m_lifeSpan > 0 ? MathF.Min(1, m_currentLifeTime / Span) : 0;
        if (m_label.Alive()) { Fade(m_label); Blink(m_label); }
        Scale(part);
        if (m_moveTo != Vector3.Zero) Thing.LocalPosition = m_startPosition + (m_moveTo - m_startPosition) * part;
        if (m_velocity != Vector3.Zero) PlaceOver(m_startPosition + m_velocity * m_currentLifeTime);
    }

    private void Fade(Label label)
    {
        var fading = m_currentLifeTime - Longer - m_startFadeOut;
        if (m_startFadeOut <= 0 || fading < 0) return;
        label.Alpha = m_lifeSpan > m_startFadeOut ? MathF.Max(0, 1 - fading / (m_lifeSpan - m_startFadeOut)) : 0;
    }

    private void Blink(Label label)
    {
        if (m_blinkDuration <= 0) return;
        if (m_secondsOfBlinking > 0 && m_currentLifeTime >= m_secondsOfBlinking) { label.On = true; return; }
        m_blinkTime += Clock.Delta;
        if (m_blinkTime < m_blinkDuration) return;
        m_blinkTime = 0;
        label.On = !label.On;
    }

    private void Scale(float part)
    {
        punchTime += Clock.Delta;
        var rest = 1 - Maths.Clamp01(punchTime / SecondsOfPunch);
        Thing.LocalScale = (Vector3.One + (m_scaleTo - Vector3.One) * part) * (Size * (1 + m_punch * rest * rest));
    }
}
