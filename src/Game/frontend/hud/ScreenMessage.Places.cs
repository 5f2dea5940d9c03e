/// <summary>Keeps texts readable: those that stand form a column, those that float make room for each other.</summary>
public sealed partial class ScreenMessage
{
    private const float ShareOfWayPerFrame = 0.3f, Near = 190;
    private const int MostSteps = 5;

    /// <summary>The upper edge of the column, from the middle of the screen, and the height of one text.</summary>
    [Stored] public float m_firstLine = 380, m_lineHeight = 88;

    /// <summary>The same while the shark is dead: the offer to go on needs the foot of the screen.</summary>
    [Stored] public float m_firstLineWhenDead = 380;

    /// <summary>The height of the column. Where more is said at once, all texts get smaller.</summary>
    [Stored] public float m_roomForLines = 270;

    /// <summary>Until the same words may come again, and until other words of their kind may.</summary>
    [Stored] public float m_secondsBetweenSame = 60, m_secondsBetweenKind = 20;

    private readonly List<TextPreset> standing = [];
    private readonly Dictionary<string, double> saidAt = [];

    private float FirstLine => GameLogic.player.OrNone() is { isDead: true } ? m_firstLineWhenDead : m_firstLine;

    private bool Rests(string words, float seconds) => saidAt.TryGetValue(words, out var then) && Clock.Now - then < seconds;

    private void PutInLine(TextPreset preset, string text)
    {
        saidAt[text] = Clock.Now;
        standing.Remove(preset);
        standing.Add(preset);
        // All at once: one that still slides up could lie under the new one.
        Arrange(1);
    }

    private void Arrange(float shareOfWay)
    {
        standing.RemoveAll(static text => !text.Alive() || !text.IsActive());
        if (standing.Count == 0) return;
        var height = MathF.Min(m_lineHeight, m_roomForLines / standing.Count);
        for (var i = 0; i < standing.Count; i++)
        {
            var line = FirstLine - (i + 0.5f) * height;
            standing[i].Thing.LocalPosition = new Vector3(0, Maths.Lerp(standing[i].Thing.LocalPosition.Y, line, shareOfWay), 0);
            standing[i].Size = height / m_lineHeight;
        }
    }

    protected override void AfterFrame()
    {
        if (App.paused) return;
        FreeLostNames();
        Arrange(ShareOfWayPerFrame);
        SpreadFloating();
        KeepInPicture();
        KeepOffShark();
        UpdateBanner();
    }

    /// <summary>Texts rise at different speeds: those that meet on the way shove each other up and down.</summary>
    private void SpreadFloating()
    {
        var texts = m_presetsFloating ?? [];
        for (var i = 0; i < texts.Length; i++)
        {
            if (texts[i].OrNone() is not { } one || !one.IsActive()) continue;
            for (var k = 0; k < i; k++) if (texts[k].OrNone() is { } other && other.IsActive()) Shove(one, other);
        }
    }

    private static void Shove(TextPreset one, TextPreset other)
    {
        var way = (one.Thing.LocalPosition - other.Thing.LocalPosition).XY();
        var depth = one.Extents + other.Extents - Vector2.Abs(way);
        if (depth is not { X: > 0, Y: > 0 }) return;
        var up = MathF.CopySign(depth.Y / 2, way.Y);
        Push(one, up);
        Push(other, -up);
    }

    /// <summary>Moves a new floating text to the next free row: up, or down when the one in the way will not make room soon.</summary>
    private void KeepApart(TextPreset preset)
    {
        preset.Shift = Vector2.Zero;
        if (preset.Label.OrNone() is not { } label) return;
        var start = preset.Thing.LocalPosition;
        var row = label.TextSize * 1.1f;
        for (var step = 0; step < MostSteps && FindNear(preset, row) is { } other; step++)
        {
            preset.Shift.Y += other.m_velocity.Y > preset.m_velocity.Y ? -row : row;
            preset.Thing.LocalPosition = start + preset.Shift.XY0();
        }
    }

    private TextPreset? FindNear(TextPreset preset, float row)
    {
        var at = preset.Thing.LocalPosition;
        foreach (var other in m_presetsFloating ?? [])
        {
            if (other == preset || !other.Alive() || !other.IsActive()) continue;
            var way = other.Thing.LocalPosition - at;
            if (MathF.Abs(way.X) < Near && MathF.Abs(way.Y) < row * 0.9f) return other;
        }
        return null;
    }

    /// <summary>Words about something just outside the picture are still read. What is far away stays there.</summary>
    private void KeepInPicture()
    {
        foreach (var text in m_presetsFloating ?? [])
        {
            if (!text.Alive() || !text.IsActive() || text.Points != 0) continue;
            var at = text.Thing.LocalPosition.XY();
            var most = Interface.Size / 2 - text.Extents - new Vector2(m_edge);
            var way = Vector2.Clamp(at, -most, most with { Y = most.Y - m_heightOfDisplays }) - at;
            if (way != Vector2.Zero && way.Length() < m_reachBeyondEdge + text.Extents.X) Push(text, way);
        }
    }
}
