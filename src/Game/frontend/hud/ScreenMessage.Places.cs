/// <summary>Keeps texts readable: those that stand form a column, those that float make room for each other.</summary>
public sealed partial class ScreenMessage
{
    private const float ShareOfWayPerFrame = 0.3f, Near = 190;
    private const int MostLines = 3, MostSteps = 5;

    /// <summary>The upper edge of the first text, from the middle of the screen, and the height of one.</summary>
    [Stored] public float m_firstLine = 380, m_lineHeight = 88;

    /// <summary>The same while the shark is dead: the offer to go on needs the foot of the screen.</summary>
    [Stored] public float m_firstLineWhenDead = 380;

    /// <summary>What the banner of a rush needs above them.</summary>
    [Stored] public float m_bannerHeight = 130;

    private readonly List<TextPreset> standing = [];

    private bool HasBanner => m_presetBigGoldRush.Alive() && m_presetBigGoldRush.Thing.On;

    private float FirstLine => GameLogic.player.OrNone() is { isDead: true } ? m_firstLineWhenDead : m_firstLine;

    private float LineAt(int line) => FirstLine - (HasBanner ? m_bannerHeight : 0) - (line + 0.5f) * m_lineHeight;

    /// <summary>Saying it twice at once tells the player nothing new. Some callers ask in every frame, so no string is made for it.</summary>
    private bool IsStanding(string text)
    {
        foreach (var other in standing)
        {
            if (!other.Alive() || !other.IsActive() || other.Label.OrNone() is not { } label) continue;
            if (label.Text.Equals(text, StringComparison.OrdinalIgnoreCase)) return true;
        }
        return false;
    }

    /// <summary>The oldest text gives way where there would be too many: the shark wants to be seen.</summary>
    private void PutInLine(TextPreset preset)
    {
        standing.Remove(preset);
        standing.RemoveAll(static text => !text.Alive() || !text.IsActive());
        while (standing.Count >= (HasBanner ? MostLines - 1 : MostLines))
        {
            standing[0].StopPreset();
            standing.RemoveAt(0);
        }
        standing.Add(preset);
        // All at once: one that still slides up could lie under the new one.
        for (var i = 0; i < standing.Count; i++) standing[i].Thing.LocalPosition = new Vector3(0, LineAt(i), 0);
    }

    protected override void AfterFrame()
    {
        if (App.paused) return;
        FreeLostNames();
        standing.RemoveAll(static text => !text.Alive() || !text.IsActive());
        for (var i = 0; i < standing.Count; i++)
        {
            var at = standing[i].Thing.LocalPosition;
            standing[i].Thing.LocalPosition = at with { Y = Maths.Lerp(at.Y, LineAt(i), ShareOfWayPerFrame) };
        }
        SpreadFloating();
        KeepOffShark();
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
        if (depth is not { X: > 0, Y: > 0 } || one.m_velocity == Vector3.Zero || other.m_velocity == Vector3.Zero) return;
        var up = MathF.CopySign(depth.Y / 2, way.Y);
        Push(one, up);
        Push(other, -up);
    }

    /// <summary>Moves a new floating text to the next free row: up, or down when the one in the way will not make room soon.</summary>
    private void KeepApart(TextPreset preset)
    {
        preset.Shift = Vector2.Zero;
        if (preset.m_velocity == Vector3.Zero || preset.Label.OrNone() is not { } label) return;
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
}
