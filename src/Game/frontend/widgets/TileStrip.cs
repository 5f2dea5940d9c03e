/// <summary>
/// A long strip of tiles in categories, each behind its bookmark. However much is listed, a few tiles wander along it: what leaves the
/// screen on one side comes in on the other. The screen lists its categories, fills a tile, and calls <see cref="Frame"/> and
/// <see cref="AfterFrame"/> in its own.
/// </summary>
public sealed partial class TileStrip<TTile> where TTile : Component
{
    private const float RowGap = 20;

    private readonly ScrollView window;
    private readonly Thing arrowLeft, arrowRight;
    private readonly Action<TTile, int> fill;
    private readonly EasedScroll glide = new();

    /// <summary>The rectangle of each tile, and the number of the entry that it shows.</summary>
    private readonly List<(Area Area, int Entry)> places = [];
    private string template = "";
    private Vector2 tileSize;
    private Vector3 seenAt;
    private Thing? chosen;
    private float bookmarkWidth, topRowY;
    private int rows = 1;

    public readonly List<TTile> Tiles = [];

    /// <summary>One for each category, or none at all.</summary>
    public Area[] Bookmarks = [];

    /// <summary>The right arrow goes when all but this much of the last tile is within reach.</summary>
    public float LastTileSlack { get; init; } = 50;

    /// <summary>Hears which category is seen, or was chosen, also when it is the same again.</summary>
    public Action? CategoryChanged { get; init; }

    public bool IsGliding => glide.IsRunning;

    private Area Content => window.Content!;
    private float ViewportWidth => window.Get<Area>()!.Width;
    private float Scrolled => -Content.Offset.X;
    private float EndX => MathF.Min(0, ViewportWidth - Content.Width);

    /// <param name="fill">Shows the entry with this number on a tile.</param>
    public TileStrip(ScrollView window, Thing arrowLeft, Thing arrowRight, Action<TTile, int> fill)
    {
        this.window = window;
        this.arrowLeft = arrowLeft;
        this.arrowRight = arrowRight;
        this.fill = fill;
        window.Moved += _ => Follow(true);
    }

    /// <summary>So many tiles are there, made from this template.</summary>
    public void HaveTiles(int count, string path, string? name = null)
    {
        if (path != template) RemoveTilesFrom(0);
        template = path;
        RemoveTilesFrom(count);
        while (Tiles.Count < count && Templates.Get(path) is { } original)
        {
            var tile = Templates.Make(original, under: Content.Thing).Get<TTile>()!;
            if (name != null) tile.Thing.Name = name + Tiles.Count;
            Tiles.Add(tile);
            places.Add((tile.Get<Area>()!, 0));
        }
    }

    private void RemoveTilesFrom(int first)
    {
        for (var i = Tiles.Count - 1; i >= first; i--)
        {
            Tiles[i].Thing.Remove();
            Tiles.RemoveAt(i);
            places.RemoveAt(i);
        }
    }

    /// <summary>Shows what is listed, from its beginning.</summary>
    public void Rewind()
    {
        GoToBeginning();
        Enter(First);
    }

    /// <summary>Shows what is listed by now, without moving under the player's eyes.</summary>
    public void Renew()
    {
        var (x, category) = (Content.Offset.X, Category);
        GoToBeginning();
        Content.Offset = Content.Offset with { X = Math.Clamp(x, EndX, 0) };
        Follow(false);
        Enter(category);
    }

    private void GoToBeginning()
    {
        glide.Stop();
        (Content.Offset, window.Velocity) = (Content.Offset with { X = 0 }, Vector2.Zero);
        seenAt = Content.Thing.LocalPosition;
        Lay();
    }

    /// <summary>Measures the strip, and lays bookmarks and tiles out at its beginning.</summary>
    public void Lay()
    {
        if (Tiles.Count == 0) return;
        (tileSize, bookmarkWidth) = (places[0].Area.Size, Bookmarks.Length > 0 ? Bookmarks[0].Width : 0);
        Content.Width = LeftOf(end);
        for (var i = 0; i < Bookmarks.Length; i++)
        {
            var bookmark = Bookmarks[i];
            bookmark.Thing.On = CountOf(i) > 0;
            if (bookmark.Thing.On) (bookmark.Offset, bookmark.Thing.LocalScale) = (new Vector2(LeftOf(sections[i]), 0), Vector3.One);
        }
        for (var i = 0; i < Tiles.Count; i++)
        {
            Tiles[i].Thing.On = i < end.First;
            if (i >= end.First) continue;
            Place(i, i);
            fill(Tiles[i], i);
        }
    }

    private void Place(int tile, int entry)
    {
        var section = SectionOf(entry);
        var (column, row) = Math.DivRem(entry - section.First, rows);
        places[tile] = (places[tile].Area, entry);
        places[tile].Area.Offset = new Vector2(LeftOf(section) + bookmarkWidth + tileSize.X * column, topRowY - (tileSize.Y + RowGap) * row);
    }

    // ---- moving

    /// <summary>Tells whether a glide has just ended.</summary>
    public bool Frame()
    {
        if (!glide.IsRunning) return false;
        if (glide.Step(window)) Follow(false);
        return !glide.IsRunning;
    }

    /// <summary>Following the selection moves the strip without telling anybody, or leaves it where it is.</summary>
    public void AfterFrame()
    {
        var (before, now) = (chosen, Interface.Selected.OrNone());
        chosen = now;
        if (Content.Thing.LocalPosition != seenAt) Follow(true);
        else if (now != before && !glide.IsRunning && ChosenCategory is { } category && category != Category) Enter(category);
    }

    /// <summary>The last categories cannot come to the left edge.</summary>
    public void GlideTo(float x) => glide.To(Content, Math.Clamp(x, EndX, 0));

    /// <summary>Gives the tile of an entry. If that is out of sight, the strip is there at once.</summary>
    public TTile? Reach(int entry)
    {
        var section = SectionOf(entry);
        var left = LeftOf(section) + tileSize.X * ((entry - section.First) / rows);
        if (left + bookmarkWidth + tileSize.X > Scrolled + ViewportWidth)
        {
            Content.Offset = Content.Offset with { X = Math.Clamp(-left, EndX, 0) };
            Follow(false);
            Enter(sections.IndexOf(section));
        }
        return places.FindIndex(place => place.Entry == entry) is >= 0 and var tile ? Tiles[tile] : null;
    }

    /// <summary>The strip has moved.</summary>
    public void Follow(bool tracksCategory)
    {
        var (before, at) = (seenAt, Content.Thing.LocalPosition);
        seenAt = at;
        if (at.X != before.X) for (var i = 0; i < Tiles.Count; i++) Recycle(i, before.X - at.X);
        ShowArrows();
        if (!tracksCategory || at == before || glide.IsRunning) return;
        var seen = ChosenCategory ?? CategoryAt(Scrolled);
        if (seen != Category) Enter(seen);
    }

    /// <summary>A fast glide passes all tiles in a frame: one goes on until it is in reach, and is filled once.</summary>
    private void Recycle(int tile, float way)
    {
        var (area, before) = places[tile];
        var margin = (int)tileSize.X;
        // Pictures between two frames still show the strip on its way here.
        var marginLeft = margin + (int)MathF.Min(way, margin);
        while (way > 0 ? GUIRoot.Instance.RectOutForLeft(area, marginLeft) : GUIRoot.Instance.RectOutForRight(area, margin))
        {
            var next = places[tile].Entry + MathF.Sign(way) * Tiles.Count;
            if (next < 0 || next >= end.First) break;
            Place(tile, next);
        }
        if (places[tile].Entry != before) fill(Tiles[tile], places[tile].Entry);
    }

    public void ShowArrows()
    {
        arrowLeft.On = Previous(Category) != Category;
        arrowRight.On = Scrolled + ViewportWidth < Content.Width - tileSize.X + LastTileSlack;
    }
}
