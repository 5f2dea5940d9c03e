/// <summary>Where the categories of the strip begin and end.</summary>
public abstract partial class HeadListScreen<TRecord, TView>
{
    protected void ClearList()
    {
        m_allItems.Clear();
        m_categoryRanges.Clear();
        m_starCateShowCount.Clear();
    }

    /// <summary>Appends entries that begin in a column of their own. There may be none.</summary>
    protected void AddCategory(IEnumerable<TRecord> entries)
    {
        var first = m_allItems.Count;
        m_allItems.AddRange(entries);
        var count = m_allItems.Count - first;
        m_categoryRanges.Add(count > 0 ? new ZELK.Range(first, first + count - 1) : new ZELK.Range(0, 0));
        m_starCateShowCount.Add((count + m_numberOfLine - 1) / m_numberOfLine);
    }

    private bool HasEntries(int category) => category < m_starCateShowCount.Count && m_starCateShowCount[category] > 0;

    /// <summary>Where a category begins on the strip, with its bookmark.</summary>
    private float LeftOf(int category)
    {
        var x = 0f;
        for (var before = 0; before < category; before++)
        {
            if (HasEntries(before)) x += m_bookmarkWidth + m_itemViewWidth * m_starCateShowCount[before];
        }
        return x;
    }

    public int CalcFirstCategory() => Math.Max(0, CalcNextCategory(-1));

    /// <summary>Empty ones are passed over; the last one is followed by itself.</summary>
    public int CalcNextCategory(int category)
    {
        for (var next = category + 1; next < m_starCateShowCount.Count; next++) if (HasEntries(next)) return next;
        return category;
    }

    public int CalcPrevCategory(int category)
    {
        for (var before = category - 1; before >= 0; before--) if (HasEntries(before)) return before;
        return category;
    }

    /// <summary>The bookmarks to the left of an entry.</summary>
    public int GetBookmarksCountToIndex(int index) => Before(index).Categories + 1;

    /// <summary>The place in the list at which an entry's category begins.</summary>
    public int GetBookmarksPrevCateNum(int index) => Before(index).Entries;

    /// <summary>The column in which an entry's category begins.</summary>
    public int GetBookmarksPrevCateAllWith(int index) => Before(index).Columns;

    private (int Categories, int Entries, int Columns) Before(int index)
    {
        var (categories, entries, columns) = (0, 0, 0);
        for (var category = 0; category < m_categoryRanges.Count; category++)
        {
            if (!HasEntries(category)) continue;
            var last = (int)m_categoryRanges[category].max;
            if (last >= index) break;
            (categories, entries, columns) = (categories + 1, last + 1, columns + m_starCateShowCount[category]);
        }
        return (categories, entries, columns);
    }
}
