/// <summary>Where the categories begin, which of them is seen, and the ways from one to the other. Empty ones are passed over.</summary>
public sealed partial class TileStrip<TTile>
{
    private const float AtStart = 0.5f;

    /// <summary>The entries, columns and bookmarks before a category, and its own number of entries.</summary>
    private readonly record struct Section(int First, int Column, int Bookmark, int Count);

    private readonly List<Section> sections = [];

    /// <summary>Where the next category would begin.</summary>
    private Section end;

    /// <summary>The category that is seen, or to which the strip glides.</summary>
    public int Category { get; private set; }

    public int First => Math.Max(0, sections.FindIndex(static section => section.Count > 0));
    public int Last => Math.Max(0, sections.FindLastIndex(static section => section.Count > 0));

    /// <summary>Begins a new list.</summary>
    public void Clear(int rows = 1, float topRowY = 0)
    {
        sections.Clear();
        end = default;
        this.rows = rows;
        this.topRowY = topRowY;
    }

    /// <summary>Appends a category of so many entries, which begin in a column of their own.</summary>
    public void AddCategory(int count)
    {
        sections.Add(end with { Count = count });
        end = new Section(end.First + count, end.Column + (count + rows - 1) / rows, end.Bookmark + Math.Min(count, 1), 0);
    }

    private int CountOf(int category) => category < sections.Count ? sections[category].Count : 0;

    private float LeftOf(Section section) => tileSize.X * section.Column + bookmarkWidth * section.Bookmark;

    private Section SectionOf(int entry)
    {
        foreach (var section in sections) if (entry < section.First + section.Count) return section;
        return end;
    }

    /// <summary>The bookmarks to the left of an entry.</summary>
    public int BookmarksUpTo(int entry) => Math.Min(SectionOf(entry).Bookmark + 1, end.Bookmark);

    /// <summary>The entry and the column with which an entry's category begins.</summary>
    public (int Entry, int Column) BeginningOf(int entry) => (SectionOf(entry).First, SectionOf(entry).Column);

    /// <summary>Where the strip stands when the category's bookmark is at the left edge.</summary>
    public float XOf(int category) => -LeftOf(category < sections.Count ? sections[category] : end);

    /// <summary>The last one is followed by itself.</summary>
    public int Next(int category)
    {
        for (var next = category + 1; next < sections.Count; next++) if (CountOf(next) > 0) return next;
        return category;
    }

    public int Previous(int category)
    {
        for (var before = category - 1; before >= 0; before--) if (CountOf(before) > 0) return before;
        return category;
    }

    /// <summary>The one before, or further back until the strip really has to move back for it.</summary>
    public int OutOfSight(int category)
    {
        while (XOf(category) < Content.Offset.X && Previous(category) != category) category = Previous(category);
        return category;
    }

    /// <summary>That of the tile on which keys or a gamepad stand. Near the ends of the strip another one may be in the middle.</summary>
    private int? ChosenCategory
    {
        get
        {
            if (!Interface.IsByKeys || Tiles.FindIndex(static tile => Interface.Selected == tile.Thing) is not (>= 0 and var tile)) return null;
            return sections.IndexOf(SectionOf(places[tile].Entry));
        }
    }

    /// <summary>The one in the middle of the window.</summary>
    private int CategoryAt(float scrolled)
    {
        var seen = First;
        if (scrolled <= AtStart) return seen;
        for (var next = Next(seen); next != seen && LeftOf(sections[next]) < scrolled + ViewportWidth / 2; next = Next(seen)) seen = next;
        return seen;
    }

    private void Enter(int category)
    {
        Category = category;
        ShowArrows();
        CategoryChanged?.Invoke();
    }

    /// <summary>Glides to a category, or to one of its entries in a single row.</summary>
    public void GoTo(int category, int entry = 0)
    {
        GlideTo(XOf(category) - tileSize.X * entry);
        Enter(category);
    }

    // ---- presses on the arrows

    /// <summary>From the last category on to the end of the strip.</summary>
    public void GoOn()
    {
        if (Next(Category) is var next && next != Category) GoTo(next);
        else GlideTo(EndX);
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.itemsshop_arrow);
    }

    /// <param name="leavesSight">Passes over what is in sight already. Not for a strip with a bar, which shows each category.</param>
    public void GoBack(bool leavesSight = false)
    {
        var before = Previous(Category);
        GoTo(leavesSight ? OutOfSight(before) : before);
        ZELKAnalytics.ReportUIButtonClick(ZELKAnalytics.EUIButton.itemsshop_arrow);
    }
}
