/// <summary>As long as a gold rush lasts, the whole sea shines golden.</summary>
public sealed class GoldenLight : Component
{
    private const float SecondsToChange = 0.4f;
    private static readonly Colour gold = new(1.08f, 0.74f, 0.13f), amber = new(0.61f, 0.28f, 0.08f);

    public bool Shines { get; set; }

    private float share;

    protected override void Frame()
    {
        // The results, behind which the run stands still, show the shark in its own colours.
        var shines = Shines && !GameLogic.IsGameOver;
        if (share == (shines ? 1 : 0)) return;
        share = Maths.Clamp01(share + (shines ? 1 : -1) * Clock.RealDelta / SecondsToChange);
        Stage.Globals.Mood = gold.WithAlpha(Maths.SmoothStep(0, 1, share));
        Stage.Globals.MoodWater = amber;
    }

    protected override void SwitchedOff()
    {
        share = 0;
        Stage.Globals.Mood = Colour.Clear;
    }
}
