/// <summary>As long as a gold rush lasts, golden light falls into a violet sea, before which all that is golden stands out.</summary>
public sealed class GoldenLight : Component
{
    private const float SecondsToChange = 0.4f;
    private static readonly Colour gold = new(1.28f, 0.94f, 0.30f), violet = new(0.50f, 0.28f, 0.80f);

    public bool Shines { get; set; }

    private float share;

    protected override void Frame()
    {
        // The results, behind which the run stands still, show the shark in its own colours.
        var shines = Shines && !GameLogic.IsGameOver;
        if (share == (shines ? 1 : 0)) return;
        share = Maths.Clamp01(share + (shines ? 1 : -1) * Clock.RealDelta / SecondsToChange);
        Stage.Globals.Mood = gold.WithAlpha(Maths.SmoothStep(0, 1, share));
        Stage.Globals.MoodWater = violet;
    }

    protected override void SwitchedOff()
    {
        share = 0;
        Stage.Globals.Mood = Colour.Clear;
    }
}
