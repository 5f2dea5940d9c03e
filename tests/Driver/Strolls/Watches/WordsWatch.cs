namespace SharkTide.Driver;

/// <summary>What is written can be read: it is large enough, and neither another text nor the shark's head is behind it.</summary>
public sealed class WordsWatch : Watch
{
    private const int FramesBetweenLooks = 6, Looks = 4;
    private const float LeastShareOfSize = 0.795f, Touch = 0.3f, EdgeOfLetters = 10;

    private Dictionary<string, int> before = [], now = [];

    public override void Look()
    {
        if (Clock.FrameCount % FramesBetweenLooks != 0) return;
        (before, now) = (now, before);
        now.Clear();
        // Only what stays: texts also move, and windows glide over them.
        foreach (var (fault, found) in FaultsNow())
            if ((now[fault] = before.GetValueOrDefault(fault) + 1) == Looks) Complain($"{fault}\n{found}");
    }

    /// <summary>What cannot be read in this moment, and why.</summary>
    public static IEnumerable<(string Fault, string Found)> FaultsNow()
    {
        var (words, head) = (Reading.Now, Head);
        for (var i = 0; i < words.Count; i++)
        {
            var (label, share) = (words[i].Label, words[i].Label.ShownSize / words[i].Label.TextSize);
            if (share < LeastShareOfSize) yield return ($"A text is too small: {words[i].Name}", $"{share:0%} of its size: {label.Text}");
            if (head is { } place && words[i].Place.Grown(-EdgeOfLetters).Contains(place)) yield return ($"A text hides the shark's head: {words[i].Name}", label.Text);
            for (var j = i + 1; j < words.Count; j++)
            {
                if (!Collide(words[i], words[j]) || IsOfSystem(words[j]) && !IsOfSystem(words[i])) continue;
                if (IsHeldOnItsWay(words[i]) || IsHeldOnItsWay(words[j])) continue;
                yield return ($"Two texts lie on each other: {words[i].Name} and {words[j].Name}", $"{label.Text} | {words[j].Label.Text}");
            }
        }
    }

    /// <summary>A banner that slides past others stands still in a pause.</summary>
    private static bool IsHeldOnItsWay(Reading.Words words) => App.paused && words.Label.Thing.GetAbove<ClipPlayer>().Alive();

    /// <summary>Its card lies over every game for a moment.</summary>
    private static bool IsOfSystem(Reading.Words words) => words.Label.Thing.GetAbove<Outside.common.Notice>().Alive();

    private static bool Collide(Reading.Words a, Reading.Words b)
    {
        if (!a.Place.Touches(b.Place)) return false;
        var both = a.Place.And(b.Place).And(a.Window).And(b.Window);
        var least = MathF.Min(MathF.Min(a.Place.Height, a.Label.ShownSize), MathF.Min(b.Place.Height, b.Label.ShownSize));
        return both.Width > Touch * least && both.Height > Touch * least;
    }

    /// <summary>At a chest, and at the ceiling of the sea, the camera does not follow it.</summary>
    private static Vector2? Head => Moment.IsSwimming ? GameLogic.gameCamera!.IsAtCeiling || GameLogic.gameCamera.OverrideDesiredPosition != null ? null
        : OnCanvas(GameLogic.gameCamera.NorvCamera, GameLogic.player!.mouthPoint.Position)
        : Moment.IsAtHome && SharksCarouselManager.Instance is { } row && row.GetMenuShark(row.ActiveShark)?.m_renderer.OrNone() is { } shark
        ? OnCanvas(row.m_sharksCam!.GetBelow<Camera>(), shark.Bounds.Centre + shark.Thing.Right.Unit() * shark.Bounds.Size.X * 0.35f) : null;

    private static Vector2? OnCanvas(Camera? camera, Vector3 place) => camera.Alive() ? camera.WorldToScreen(place).XY() : null;
}
