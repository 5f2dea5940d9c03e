/*
 * Shows two pages in one list, chosen by m_nowHeadStat: the catalogue from StarRuns and the
 * player's copies from OwnByStars. OnButton_ChangePage sets the page and InitPanel builds the list
 * anew, because template, pool size and layout depend on it. StarRuns also fills the list of
 * QZMSharkCamera_SetHead, so a change to its order shows there too.
 */
using System.Linq;
using QZM;
using static QZM.QZMSharkCameraManager;

/// <summary>The album: a catalogue of all heads, and the copies that the player holds. It changes nothing.</summary>
public sealed class QZMSharkCamera_ShowHeads : HeadListScreen<CameraHeadNumAdLevel, QZMMI_CameraHead_HeadItem>
{
    public enum ShowHeadStat { Zuzevaz, Heads }

    private sealed record ZuzevazSortObj(CameraHeadNumAdLevel m_headNumAdLevel, int m_index);

    public const string PATH = "prefabs/QZMSharkCamera_ShowHeads";

    [Stored] public Button m_btnZuzevaz = null!, m_btnHead = null!;
    [Stored] public Thing m_objNoHeads = null!, m_scrollPanel = null!;

    public ShowHeadStat m_nowHeadStat;

    private bool IsCatalogue => m_nowHeadStat == ShowHeadStat.Zuzevaz;

    protected override string ItemTemplate => IsCatalogue ? "Nested_camerahead_zuzevaz_scroll" : "Nested_camerahead_head_scroll";
    protected override float TopRowY => IsCatalogue ? 180 : 240;

    protected override void Introduce(QZMMI_CameraHead_HeadItem view) => view.m_showHeadStat = m_nowHeadStat;

    protected override void Wake()
    {
        base.Wake();
        Show(m_parentBookmark, false);
    }

    public override void InitPanel()
    {
        AllowSwipes(false);
        (MAX_POOL_ITEM_VIEW, m_numberOfLine) = IsCatalogue ? (20, 2) : (33, 3);
        ClearList();
        foreach (var category in IsCatalogue ? StarRuns() : OwnByStars()) AddCategory(category);
        ShowList();
        // Decided after the list is filled. The catalogue stays visible even without entries; the
        // player's page gives way to m_objNoHeads.
        m_scrollPanel.On = IsCatalogue || m_allItems.Count > 0;
        m_objNoHeads.On = !m_scrollPanel.On;
        RefreshPageObj();
    }

    public void OnButton_ChangePage(int pageIndex)
    {
        // The button's number is the value in ShowHeadStat: 0 for the catalogue, 1 for the
        // player's heads.
        if (pageIndex == (int)m_nowHeadStat) return;
        m_nowHeadStat = (ShowHeadStat)pageIndex;
        InitPanel();
    }

    public void RefreshPageObj()
    {
        PageButton.Mark(m_btnZuzevaz.Thing, IsCatalogue);
        PageButton.Mark(m_btnHead.Thing, !IsCatalogue);
    }

    /// <summary>Every shark's head at the highest level it ever had, the last first, in runs of equal stars.</summary>
    public static List<List<CameraHeadNumAdLevel>> StarRuns()
    {
        var runs = new List<List<ZuzevazSortObj>>();
        // Below any star count that ReadHead admits, so the first configured head opens a run.
        var stars = -1;
        for (var head = (AllHeadNameCate)(AllHeadNameCate_LENGTHNUM - 1); head > AllHeadNameCate.nHead; head--)
        {
            if (Heads.ConfigOf(head) is not { } config) continue;
            // Only neighbours share a run: star counts 5, 5, 4, 5 give three runs. A head without
            // configuration is passed over before this and splits nothing.
            if (config.m_starNum != stars) runs.Add([]);
            stars = config.m_starNum;
            runs[^1].Add(new(new CameraHeadNumAdLevel { m_nameId = head, m_num = 1, m_level = Heads.HighestLevel(head) }, config.m_index));
        }
        // Within a run the highest picture index comes first, whatever the order of the enum.
        return runs.ConvertAll(static run => run.OrderByDescending(static e => e.m_index).Select(static e => e.m_headNumAdLevel).ToList());
    }

    /// <summary>A category for every number of stars, also when it is empty: each has its own bookmark.</summary>
    private static List<List<CameraHeadNumAdLevel>> OwnByStars() =>
    [
        .. Enumerable.Reverse(Heads.m_headShowData ?? []).Select(static group => group.OrderByDescending(static pair => pair.Key)
            .SelectMany(static pair => Enumerable.Reverse(pair.Value.m_levels).Select(level => Held(pair.Value.m_nameId, level))).ToList()),
    ];

    /// <summary>
    /// One entry stands for all copies of a head at one level, so a head held at levels 1 and 3 has
    /// two entries.
    /// </summary>
    private static CameraHeadNumAdLevel Held(AllHeadNameCate head, int level) =>
        new() { m_nameId = head, m_num = Heads.Copies(head, level), m_level = level };
}
