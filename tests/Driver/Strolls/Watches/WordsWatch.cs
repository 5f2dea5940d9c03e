using System.Linq;

namespace SharkTide.Driver;

/// <summary>What is written can be read: it is large enough, and neither another text nor the shark's head is behind it.</summary>
public sealed class WordsWatch : Watch
{
    private const int FramesBetweenLooks = 6, Looks = 4;
    private const float LeastShareOfSize = 0.795f, Touch = 0.3f;

    private Dictionary<string, int> before = [], now = [];

    public override void Look()
    {
        if (Clock.FrameCount % FramesBetweenLooks != 0) return;
        (before, now) = (now, before);
        now.Clear();
        var words = Reading.Now;
        foreach (var text in words)
        {
            if (text.Label.ShownSize < LeastShareOfSize * text.Label.TextSize)
                Find($"A text is too small: {text.Name}", $"{text.Label.ShownSize / text.Label.TextSize:0%} of its size: {text.Label.Text}");
        }
        for (var i = 0; i < words.Count; i++)
        {
            for (var j = i + 1; j < words.Count; j++)
            {
                if (Collide(words[i], words[j]))
                    Find($"Two texts lie on each other: {words[i].Name} and {words[j].Name}", $"{words[i].Label.Text} | {words[j].Label.Text}");
            }
        }
        if (Head is not { } head) return;
        foreach (var text in words.Where(text => text.Place.Contains(head))) Find($"A text hides the shark's head: {text.Name}", text.Label.Text);
    }

    private static bool Collide(Reading.Words a, Reading.Words b)
    {
        if (!a.Place.Touches(b.Place)) return false;
        var both = a.Place.And(b.Place).And(a.Window).And(b.Window);
        var least = MathF.Min(MathF.Min(a.Place.Height, a.Label.ShownSize), MathF.Min(b.Place.Height, b.Label.ShownSize));
        return both.Width > Touch * least && both.Height > Touch * least;
    }

    /// <summary>Only what stays: texts also move, and windows glide over them.</summary>
    private void Find(string fault, string found)
    {
        if ((now[fault] = before.GetValueOrDefault(fault) + 1) == Looks) Complain($"{fault}\n{found}");
    }

    private static Vector2? Head => Moment.IsSwimming ? OnCanvas(GameLogic.gameCamera!.NorvCamera, GameLogic.player!.mouthPoint.Position)
        : Moment.IsAtHome && SharksCarouselManager.Instance.OrNone() is { } row && row.GetMenuShark(row.ActiveShark)?.m_renderer.OrNone() is { } shark
            ? OnCanvas(row.m_sharksCam!.GetBelow<Camera>(), shark.Bounds.Centre + shark.Thing.Right.Unit() * shark.Bounds.Size.X * 0.35f) : null;

    private static Vector2? OnCanvas(Camera? camera, Vector3 place) => camera.Alive() ? camera.WorldToScreen(place).XY() : null;
}
