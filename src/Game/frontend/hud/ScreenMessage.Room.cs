using System.Linq;

/// <summary>Gives every floating text a place of its own, clear of the shark, the displays, wrecks and whatever else is said.</summary>
public sealed partial class ScreenMessage
{
    private const float EdgeOfNumbers = 12, HeightOfOutlined = 1.2f;

    /// <summary>
    /// The displays have the head of the picture for themselves, and messages, while there are any, its foot: whatever stands beside them is
    /// read with them.
    /// </summary>
    private const float Head = 176, AboveMessages = 50;

    /// <summary>Between the shark and what is said near it.</summary>
    private const float AroundShark = 20;
    private const float LargestPlank = 130;
    private const int MostSteps = 24;

    /// <summary>A text that is pushed goes along with what pushes it. One that makes room further away is not seen on its way there.</summary>
    private const float Leap = 100;
    private const float Unseen = 0.05f;

    /// <summary>Half of what lies between two texts. Words side by side would otherwise read as one sentence.</summary>
    private static readonly Vector2 gap = new(24, 10), gapOfWords = new(44, 10);

    /// <summary>Words keep so far from the edge of the picture.</summary>
    [Stored] public float m_edge = 40;

    /// <summary>What happens further outside is not the shark's business.</summary>
    [Stored] public float m_reachBeyondEdge = 600;

    /// <summary>The bars, numbers and buttons of the run.</summary>
    [Stored] public Graphic[] m_displays = [];

    /// <summary>From now on texts find their place beside this display as well: beside its plates, pictures and texts that lie on no other.</summary>
    public void KeepClearOf(Thing display) => m_displays = [.. m_displays, .. Outermost(display)];

    /// <summary>Of large words that come and go over the sea only the letters take room.</summary>
    public void KeepClearOfLetters(Label words) => large.Add(words);

    private static IEnumerable<Graphic> Outermost(Thing under) =>
        under.Get<Graphic>() is { } graphic ? [graphic] : under.Children.SelectMany(Outermost);

    /// <summary>The oldest first: the others make room for it.</summary>
    private readonly List<TextPreset> floating = [];
    private readonly List<Rect> taken = [];
    private readonly List<Label> large = [];
    private readonly List<AutoDeleter> pieces = [];

    private void PlaceFloating()
    {
        floating.RemoveAll(static text => !text.Alive() || !text.IsActive());
        if (floating.Count == 0) return;
        TakeDisplays();
        foreach (var part in shark.Parts) taken.Add(part.Grown(AroundShark));
        TakeWrecks();
        TakeWords();
        if (standing.Exists(static text => text.Line != null))
            taken.Add(Rect.Between(Vector2.Zero, new Vector2(Interface.Size.X, Interface.Size.Y / 2 + m_firstLine + AboveMessages)));
        foreach (var name in m_invaderNamePool) Take(name.m_presetInvaderName);
        foreach (var text in floating) Place(text);
    }

    /// <summary>Whatever is said in a place of its own.</summary>
    private void TakeWords()
    {
        foreach (var text in standing) if (text.Line != null) Take(text);
        foreach (var words in large) if (words.Alive() && words.Thing.IsActive) taken.Add(LettersOf(words));
        Take(m_presetMultiplier);
        if (m_presetBigGoldRush.Alive() && m_presetBigGoldRush.Thing.IsActive && m_presetBigGoldRush.Thing.GetBelow<Label>() is { } banner)
            taken.Add(LettersOf(banner));
    }

    private void TakeDisplays()
    {
        taken.Clear();
        AddDisplays(taken, 0);
    }

    /// <summary>The places of all displays that are shown, with so much room around them.</summary>
    public void AddDisplays(List<Rect> to, float around)
    {
        foreach (var display in m_displays)
            if (display.Alive() && display.On && display.Thing.IsActive && display is not Label { Text: "" }) to.Add(display.Area.OnCanvas.Grown(around));
    }

    /// <summary>What breaks is worth a look, though not every plank of it.</summary>
    private void TakeWrecks()
    {
        if (GameLogic.gameCamera?.NorvCamera is not { } camera) return;
        World.FindAll(pieces);
        foreach (var piece in pieces)
        {
            if (piece.Get<MeshView>()?.Mesh is not { } mesh) continue;
            var place = SharkOutline.OnCanvas(camera, new Bounds(mesh.Low, mesh.High), piece.Thing.ToWorld);
            if (MathF.Max(place.Width, place.Height) > LargestPlank) taken.Add(place);
        }
    }

    private void Take(TextPreset? text)
    {
        if (text.Alive() && text.IsActive() && text.Label is { } label) taken.Add(LettersOf(label));
    }

    private static Rect LettersOf(Label label)
    {
        var half = new Vector2(MathF.Min(label.WishWidth, label.Area.Width), label.TextSize * HeightOfOutlined) * (label.Thing.LocalScale.X / 2);
        var at = label.Thing.Position.XY();
        return Rect.Between(at - half, at + half);
    }

    /// <summary>
    /// Words about something just outside the picture are still read, and numbers are never cut. Both fade as soon as the shark has left
    /// their place behind, or they would gather at the edge.
    /// </summary>
    private void Place(TextPreset text)
    {
        var isNumber = text.Points != 0;
        var half = text.Extents + (isNumber ? gap : gapOfWords);
        var low = text.Extents + gap + new Vector2(isNumber ? EdgeOfNumbers : m_edge);
        var (at, high) = (text.Thing.Position.XY(), Interface.Size - low);
        high.Y = MathF.Min(high.Y, Interface.Size.Y - Head - half.Y);
        var inside = Vector2.Clamp(at, low, high);
        var home = at - text.Shift;
        var reach = half + new Vector2(isNumber ? 0 : m_reachBeyondEdge);
        var isLeft = home != Vector2.Clamp(home, -reach, Interface.Size + reach);
        if (isLeft && (text.Shift == Vector2.Zero || Fade(text.Thing, 0) < Unseen))
        {
            text.Thing.LocalPosition -= text.Shift.XY0();
            text.Shift = Vector2.Zero;
            return;
        }
        var (above, below) = (FindFree(inside, half, 1), FindFree(inside, half, -1));
        var (canRise, canSink) = (above <= high.Y, below >= low.Y);
        // In a crowd the newest ones are not read anyway.
        if (!canRise && !canSink)
        {
            text.Thing.GetOrAdd<Group>().Opacity = 0;
            return;
        }
        var free = canRise && (!canSink || above - inside.Y <= inside.Y - below) ? above : below;
        var isFar = MathF.Abs(free - inside.Y) > Leap;
        // Nobody can follow words that leap over the shark. They fade where they are, unless it makes room for them, and appear over there.
        if (!isFar || Fade(text.Thing, 0) < Unseen)
        {
            inside.Y = free;
            if (isFar) text.Thing.MarkTeleported();
            if (!isLeft) text.Thing.GetOrAdd<Group>().Opacity = 1;
        }
        text.Shift += inside - at;
        text.Thing.LocalPosition += (inside - at).XY0();
        taken.Add(Rect.Between(inside - half, inside + half));
    }

    /// <summary>The next height, up or down, at which such a text touches nothing; endless when there is none.</summary>
    private float FindFree(Vector2 at, Vector2 half, int way)
    {
        for (var step = 0; step < MostSteps; step++)
        {
            var box = Rect.Between(at - half, at + half);
            var before = at.Y;
            foreach (var other in taken)
            {
                if (!box.Touches(other)) continue;
                at.Y = way > 0 ? MathF.Max(at.Y, other.High.Y + half.Y) : MathF.Min(at.Y, other.Y - half.Y);
            }
            if (at.Y == before) return at.Y;
        }
        return way * float.PositiveInfinity;
    }
}
