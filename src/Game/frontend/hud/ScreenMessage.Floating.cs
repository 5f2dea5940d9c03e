/// <summary>Texts that rise from a place in the sea, and numbers that add up instead of lying in heaps.</summary>
public sealed partial class ScreenMessage
{
    private const float SecondsToAddUp = 0.8f, RowsToAddUp = 5, Near = 420, SizeOfFewPoints = 0.78f;

    /// <summary>Only what drifts is placed over the sea.</summary>
    private void Float(TextPreset preset, string message, Colour color, TextStyle? mat, Vector3 velocity, Vector3 position)
    {
        preset.m_startPosition = position;
        preset.m_velocity = velocity == Vector3.Zero ? TextPreset.Standstill : velocity;
        (preset.Points, preset.Size) = (0, 1);
        preset.Shift = Vector2.Zero;
        LeaveTimeToRead(preset, message);
        preset.Show(MyUtils.GetUpperCase(message)!, color, mat);
        floating.Remove(preset);
        floating.Add(preset);
    }

    /// <summary>Takes a text out of the column. What floats up from the sea makes room for it.</summary>
    private void Attach(TextPreset preset, Vector3 place)
    {
        standing.Remove(preset);
        preset.StandAt(place);
        floating.Add(preset);
    }

    private void Detach(TextPreset preset)
    {
        (preset.m_velocity, preset.Shift) = (default, default);
        floating.Remove(preset);
    }

    /// <summary>Points that were earned at a place. What is earned beside them a moment later is added to the same number.</summary>
    public void ShowPoints(int points, Vector3 velocity, Vector3 position)
    {
        if (points == 0) return;
        if (FindPoints(position) is { } shown)
        {
            shown.Points += points;
            shown.Rewrite(Written(shown.Points), GetPointsColor(shown.Points));
            shown.Size = SizeOf(shown.Points);
            return;
        }
        if (GetPreset(EPresetStyle.Floating).OrNone() is not { } preset) return;
        Float(preset, Written(points), GetPointsColor(points), m_pointsMaterial, velocity, position);
        preset.Points = points;
        preset.Size = SizeOf(points);
    }

    /// <summary>A sardine is not worth as much of the picture as a boat.</summary>
    private float SizeOf(int points) => Maths.Lerp(SizeOfFewPoints, 1, Maths.Clamp01((float)points / Math.Max(1, m_maxPointsColorBlend)));

    private static string Written(int points) => points.ToString("N0", Localization.CurrentCultureInfo);

    private TextPreset? FindPoints(Vector3 position) => floating.Find(text => text.Points != 0 && IsFreshNear(text, position));

    /// <summary>Something of this kind rises just now: one fish may speak for a whole school.</summary>
    public bool IsSaid(TextStyle? kind) => floating.Exists(text => text.Alive() && text.IsActive() && text.Label.OrNone()?.Style == kind);

    private static bool IsFreshNear(TextPreset text, Vector3 position)
    {
        if (!text.Alive() || !text.IsActive() || text.LifeTime > SecondsToAddUp) return false;
        var way = text.WorldToLocalPoint(position).XY() - (text.Thing.LocalPosition.XY() - text.Shift);
        return MathF.Abs(way.X) < Near && MathF.Abs(way.Y) < text.Extents.Y * 2 * RowsToAddUp;
    }
}
