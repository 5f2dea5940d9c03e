/// <summary>Texts that stand form a column, which needs no more than its room.</summary>
public sealed partial class ScreenMessage
{
    private const float ShareOfWayPerFrame = 0.3f, GapBelowShark = 14;

    /// <summary>With more of them than this, none stands longer than its kind has to.</summary>
    private const int LinesAtLeisure = 2;

    /// <summary>The upper edge of the column, from the middle of the screen, and the height of one text.</summary>
    [Stored] public float m_firstLine = 380, m_lineHeight = 88;

    /// <summary>The same while the shark is dead: the offer to go on needs the foot of the screen.</summary>
    [Stored] public float m_firstLineWhenDead = 380;

    /// <summary>The height of the column. Where more is said at once, all texts get smaller.</summary>
    [Stored] public float m_roomForLines = 270;

    /// <summary>Until the same words may come again, and until other words of their kind may.</summary>
    [Stored] public float m_secondsBetweenSame = 60, m_secondsBetweenKind = 20;

    /// <summary>From one warning to the next, while what it is about goes on.</summary>
    [Stored] public float m_secondsBetweenWarnings = 4;

    private readonly List<TextPreset> standing = [];
    private readonly Dictionary<string, double> saidAt = [];
    private double warnedAt = double.NegativeInfinity;

    private float FirstLine => GameLogic.player.OrNone() is { isDead: true } ? m_firstLineWhenDead : m_firstLine;

    private bool Rests(string words, float seconds) => saidAt.TryGetValue(words, out var then) && Clock.Now - then < seconds;

    private void PutInLine(TextPreset preset, string text)
    {
        saidAt[text] = Clock.Now;
        standing.Remove(preset);
        // Who has been read long enough makes room for the news.
        if (standing.Count >= LinesAtLeisure) foreach (var older in standing) older.Longer = 0;
        standing.Add(preset);
        // All at once: one that still slides up could lie under the new one.
        Arrange(1);
    }

    private void Arrange(float shareOfWay)
    {
        standing.RemoveAll(static text => !text.Alive() || !text.IsActive());
        if (standing.Count == 0) return;
        var height = MathF.Min(m_lineHeight, m_roomForLines / standing.Count);
        var first = ClearOfShark(height * standing.Count);
        // A new one is not to be seen on its way off the shark. The others go with it, or it would overtake them.
        if (standing.Exists(static text => text.LifeTime <= Clock.Delta)) shareOfWay = 1;
        for (var i = 0; i < standing.Count; i++)
        {
            var line = first - (i + 0.5f) * height;
            standing[i].Thing.LocalPosition = new Vector3(0, Maths.Lerp(standing[i].Thing.LocalPosition.Y, line, shareOfWay), 0);
            standing[i].Size = Maths.Lerp(standing[i].Size, height / m_lineHeight, shareOfWay);
        }
    }

    /// <summary>The upper edge of the column, further down where a diving shark would swim into it.</summary>
    private float ClearOfShark(float height)
    {
        var (first, lowest) = (FirstLine, m_firstLine - m_roomForLines + height);
        if (first != m_firstLine) return first;
        var middle = Interface.Size / 2;
        var half = 0f;
        foreach (var text in standing) if (text.Label.OrNone() is { } label) half = MathF.Max(half, LettersOf(label).Width / 2);
        foreach (var part in shark.Parts)
        {
            if (part.High.X > middle.X - half && part.X < middle.X + half && part.High.Y > middle.Y + first - height) first = MathF.Min(first, part.Y - middle.Y - GapBelowShark);
        }
        return MathF.Max(first, MathF.Min(lowest, m_firstLine));
    }

    protected override void AfterFrame()
    {
        if (App.paused) return;
        if (cutShort.Count > 0) SayAgain();
        FreeLostNames();
        ClearNames();
        var isTalking = floating.Count > 0 || standing.Count > 0 || m_presetInfoMiddle.Alive() && m_presetInfoMiddle.IsActive();
        if (isTalking) shark.Find();
        Arrange(ShareOfWayPerFrame);
        if (isTalking)
        {
            ShowShark();
            PlaceFloating();
        }
        UpdateBanner();
    }
}
