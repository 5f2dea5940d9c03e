/// <summary>Texts that rise from a place in the sea, and numbers that add up instead of lying in heaps.</summary>
public sealed partial class ScreenMessage
{
    private const float SecondsToAddUp = 0.5f, RowsToAddUp = 2.5f, SecondsPerLetter = 0.14f, LongestSeconds = 2.4f;

    /// <summary>Words keep so far from the edge of the picture, and from the displays along its upper edge.</summary>
    [Stored] public float m_edge = 40, m_heightOfDisplays = 100;

    /// <summary>What happens further outside is not the shark's business.</summary>
    [Stored] public float m_reachBeyondEdge = 600;

    private static readonly Vector3 standstill = new(0, 0.001f, 0);

    /// <summary>Only what drifts is placed over the sea.</summary>
    private void Float(TextPreset preset, string message, Colour color, TextStyle? mat, Vector3 velocity, Vector3 position)
    {
        (preset.m_startPosition, preset.m_velocity, preset.Points) = (position, velocity == Vector3.Zero ? standstill : velocity, 0);
        // A sentence takes longer to read than a number.
        var seconds = m_presetPointsPrefab!.m_lifeSpan;
        preset.m_lifeSpan = Math.Clamp(message.Length * SecondsPerLetter, seconds, LongestSeconds);
        preset.m_startFadeOut = m_presetPointsPrefab.m_startFadeOut + preset.m_lifeSpan - seconds;
        preset.Show(MyUtils.GetUpperCase(message)!, color, mat);
        KeepApart(preset);
    }

    /// <summary>Points that were earned at a place. What is earned beside them a moment later is added to the same number.</summary>
    public void ShowPoints(int points, Vector3 velocity, Vector3 position)
    {
        if (points == 0) return;
        if (FindPoints(position) is { } shown)
        {
            shown.Points += points;
            shown.Rewrite(Written(shown.Points), GetPointsColor(shown.Points));
            return;
        }
        if (GetPreset(EPresetStyle.Floating).OrNone() is not { } preset) return;
        Float(preset, Written(points), GetPointsColor(points), m_pointsMaterial, velocity, position);
        preset.Points = points;
    }

    private static string Written(int points) => points.ToString("N0", Localization.CurrentCultureInfo);

    private TextPreset? FindPoints(Vector3 position)
    {
        foreach (var text in m_presetsFloating ?? [])
        {
            if (!text.Alive() || !text.IsActive() || text.Points == 0 || text.LifeTime > SecondsToAddUp) continue;
            var way = text.WorldToLocalPoint(position) - text.Thing.LocalPosition;
            if (MathF.Abs(way.X) < Near && MathF.Abs(way.Y) < text.Extents.Y * 2 * RowsToAddUp) return text;
        }
        return null;
    }
}
