/// <summary>What rises from a place in the sea: one voice at a time, and one sum of all that was earned just now.</summary>
public sealed partial class ScreenMessage
{
    private const float SecondsToAddUp = 0.8f, Near = 420, SizeOfFewPoints = 0.78f, ReachOfJokes = 0.36f;

    /// <summary>Says something about what happens at a place, unless somebody speaks there already or much is said at the foot of the picture.</summary>
    public bool Joke(Vector3 place, string text, Vector3 rise, Colour colour, TextStyle? look)
    {
        if (standing.Count >= Lines || !IsAmidPicture(place) || floating.Exists(static text => text.Points == 0 && text.Alive() && text.IsActive()))
            return false;
        ShowMessage(Urgency.Boast, EPresetStyle.Floating, text, colour, look, rise, place);
        return true;
    }

    /// <summary>At the edge it would hang on a display, beside nothing that it is about.</summary>
    private static bool IsAmidPicture(Vector3 place)
    {
        if (GameLogic.gameCamera is not { NorvCamera: { } camera }) return true;
        var view = camera.WorldToView(place);
        return MathF.Abs(view.X - 0.5f) < ReachOfJokes && MathF.Abs(view.Y - 0.5f) < ReachOfJokes;
    }

    /// <summary>Who has something to say interrupts a joke.</summary>
    private void Hush(Urgency speaker)
    {
        foreach (var text in floating) if (text.Points == 0 && text.Urgency == Urgency.Boast && speaker > Urgency.Boast) Stop(text);
    }

    /// <summary>Only what drifts is placed over the sea.</summary>
    private void Float(TextPreset preset, string message, Colour color, TextStyle? mat, Vector3 velocity, Vector3 position)
    {
        preset.m_startPosition = position;
        preset.m_velocity = velocity == Vector3.Zero ? TextPreset.Standstill : velocity;
        (preset.Points, preset.Size) = (0, 1);
        preset.IsWaiting = false;
        BeginAnew(preset);
        LeaveTimeToRead(preset, message);
        preset.Show(MyUtils.GetUpperCase(message)!, color, mat);
        floating.Remove(preset);
        floating.Add(preset);
    }

    /// <summary>Nobody has seen it at its new place, so it need not fade there to make room.</summary>
    private static void BeginAnew(TextPreset text)
    {
        text.Shift = Vector2.Zero;
        text.Thing.GetOrAdd<Group>().Opacity = 0;
    }

    /// <summary>Takes a text out of the column. What floats up from the sea makes room for it.</summary>
    private void Attach(TextPreset preset, Vector3 place)
    {
        standing.Remove(preset);
        (preset.Line, preset.IsWaiting) = (null, false);
        BeginAnew(preset);
        preset.StandAt(place);
        floating.Add(preset);
    }

    private void Detach(TextPreset preset)
    {
        preset.m_velocity = default;
        floating.Remove(preset);
    }

    /// <summary>Points that were earned at a place. What is earned a moment later is added to the same number, which goes along.</summary>
    public void ShowPoints(int points, Vector3 velocity, Vector3 position)
    {
        if (points == 0) return;
        if (floating.Find(static text => text.Points != 0 && text.Alive() && text.IsActive() && text.LifeTime <= SecondsToAddUp) is { } shown)
        {
            shown.Points += points;
            shown.Rewrite(Amounts.Of(shown.Points), GetPointsColor(shown.Points));
            shown.Size = SizeOf(shown.Points);
            if (Vector2.Distance(shown.WorldToLocalPoint(position).XY(), shown.Thing.LocalPosition.XY() - shown.Shift) < Near) return;
            shown.m_startPosition = position - shown.m_velocity * shown.LifeTime;
            BeginAnew(shown);
            shown.Thing.MarkTeleported();
            return;
        }
        if (GetPreset(EPresetStyle.Floating).OrNone() is not { } preset) return;
        Float(preset, Amounts.Of(points), GetPointsColor(points), m_pointsMaterial, velocity, position);
        preset.Points = points;
        preset.Size = SizeOf(points);
    }

    /// <summary>A sardine is not worth as much of the picture as a boat.</summary>
    private float SizeOf(int points) => Maths.Lerp(SizeOfFewPoints, 1, Maths.Clamp01((float)points / Math.Max(1, m_maxPointsColorBlend)));
}
