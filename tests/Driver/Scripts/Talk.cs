using System.Linq;

namespace SharkTide.Driver;

/// <summary>Counts the words that a run shows over the sea. Points are no words.</summary>
public sealed class Talk
{
    private readonly Dictionary<TextPreset, float> ages = [];
    private readonly Dictionary<string, int> counts = [];

    public IEnumerable<(string Text, int Times)> Heard =>
        counts.OrderByDescending(static entry => entry.Value).Select(static entry => (entry.Key, entry.Value));

    /// <summary>After each frame. A text that is younger than before has been said again.</summary>
    public void Listen()
    {
        if (UIHudManager.Instance?.ScreenMessage is not { } messages) return;
        foreach (var text in messages.Thing.GetAllBelow<TextPreset>())
        {
            if (!text.IsActive() || text.Label is not { } label) continue;
            var isNew = !ages.TryGetValue(text, out var age) || text.LifeTime < age;
            ages[text] = text.LifeTime;
            if (isNew && text.Points == 0 && label.Text.Any(static letter => letter > 0x2E80)) counts[label.Text] = counts.GetValueOrDefault(label.Text) + 1;
        }
        foreach (var text in ages.Keys.Where(static text => !text.Alive() || !text.IsActive()).ToArray()) ages.Remove(text);
    }
}
