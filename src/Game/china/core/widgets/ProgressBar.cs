/*
 * Keeps a fill bar and its label in step: set Total first, then Progress.
 */
namespace QZM;

/// <summary>A bar with its numbers.</summary>
public sealed class ProgressBar : Component
{
    public delegate string Formater(float progress, float total);

    [Stored] public UIFillBar fillBar = null!;
    [Stored] public Label label = null!;

    /// <summary>
    /// The label is rewritten only when Progress is set, so assign another formater before that.
    /// </summary>
    public Formater formater = formaterDefault;

    private float total, progress;

    /// <summary>A new total begins at 0.</summary>
    public float Total
    {
        get => total;
        set
        {
            // The total must be stored before Progress, which is capped by it.
            fillBar.MaxValue = total = value;
            Progress = 0;
        }
    }

    public float Progress
    {
        get => progress;
        set
        {
            // With a total of 10, a value of 12 reads 10/10.
            progress = MathF.Min(value, total);
            label.Text = formater(progress, total);
            fillBar.Value = value;
        }
    }

    public static string formaterDefault(float progress, float total) => $"{progress}/{total}";
}
