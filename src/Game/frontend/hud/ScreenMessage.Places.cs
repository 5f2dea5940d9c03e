/// <summary>
/// What is said to the player stands in two lines at the foot of the picture, far from the shark, and never moves. Who finds both lines
/// taken waits unseen: warnings come before news, and news before the rest.
/// </summary>
public sealed partial class ScreenMessage
{
    private const int Lines = 2;

    /// <summary>A remark that comes later than this is about nothing.</summary>
    private const float LongestWait = 1;

    /// <summary>The upper edge of the lines, from the middle of the screen, and the height of one.</summary>
    [Stored] public float m_firstLine = -370, m_lineHeight = 58;

    /// <summary>The same while the shark is dead: above the offer to go on, and clear of all that drops in below the score.</summary>
    [Stored] public float m_firstLineWhenDead = -172;

    /// <summary>Until the same words may come again, and until other words of their kind may.</summary>
    [Stored] public float m_secondsBetweenSame = 60, m_secondsBetweenKind = 20;

    /// <summary>From one warning to the next, while what it is about goes on.</summary>
    [Stored] public float m_secondsBetweenWarnings = 4;

    /// <summary>In the order in which they came.</summary>
    private readonly List<TextPreset> standing = [];
    private readonly Dictionary<string, double> saidAt = [];
    private double warnedAt = double.NegativeInfinity;

    private bool Rests(string words, float seconds) => saidAt.TryGetValue(words, out var then) && Clock.Now - then < seconds;

    private void PutInLine(TextPreset preset, string text)
    {
        saidAt[text] = Clock.Now;
        standing.Remove(preset);
        standing.Add(preset);
        (preset.Line, preset.Waited, preset.Size) = (null, 0, 1);
        Arrange();
    }

    private void Arrange()
    {
        standing.RemoveAll(static text => !text.Alive() || !text.IsActive());
        while (NextInTurn() is { } next && FindLine(next) is { } line) next.Line = line;
        var isDead = GameLogic.player is { isDead: true };
        var first = isDead ? m_firstLineWhenDead : m_firstLine;
        foreach (var text in standing)
        {
            // What the shark died of can be read for as long as the offer to go on stands.
            if (isDead && text.Urgency == Urgency.News) text.Longer = MathF.Max(text.Longer, text.LifeTime - text.m_startFadeOut + 0.1f);
            text.IsWaiting = text.Line == null;
            if (text.Line is { } line) text.Thing.LocalPosition = new Vector3(0, first - (line + 0.5f) * m_lineHeight, 0);
            else text.Thing.GetOrAdd<Group>().Opacity = 0;
        }
    }

    private TextPreset? NextInTurn()
    {
        TextPreset? next = null;
        foreach (var text in standing)
        {
            if (text.Line != null || !text.IsActive()) continue;
            if (text.Urgency < Urgency.News && text.Waited > LongestWait) Stop(text);
            else if (!next.Alive() || text.Urgency > next.Urgency) next = text;
        }
        return next;
    }

    /// <summary>News take the line of what is none, and a warning that of news that could be read.</summary>
    private int? FindLine(TextPreset next)
    {
        for (var line = 0; line < Lines; line++) if (!standing.Exists(text => text.Line == line && text.IsActive())) return line;
        for (var line = 0; line < Lines; line++)
        {
            var text = standing.Find(text => text.Line == line && text.IsActive())!;
            // Who has been read long enough makes room.
            text.Longer = 0;
            if (next.Urgency < Urgency.News || text.Urgency >= next.Urgency || text.Urgency == Urgency.News && text.LifeTime < SecondsToNotice) continue;
            Stop(text);
            return line;
        }
        return null;
    }

    protected override void AfterFrame()
    {
        if (App.paused)
        {
            // A window would cover them by halves, or they it.
            if (PopupManager.Instance.GetPopupsCount() == 0) return;
            foreach (var text in standing) text.Thing.GetOrAdd<Group>().Opacity = 0;
            foreach (var text in floating) if (text.Alive()) text.Thing.GetOrAdd<Group>().Opacity = 0;
            return;
        }
        if (cutShort.Count > 0) SayAgain();
        FreeLostNames();
        ClearNames();
        Arrange();
        if (floating.Count > 0 || standing.Count > 0)
        {
            shark.Find();
            ShowShark();
            PlaceFloating();
        }
        UpdateBanner();
    }
}
