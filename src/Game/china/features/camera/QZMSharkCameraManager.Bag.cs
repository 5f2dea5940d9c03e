/*
 * Keeps the copies in m_headBagData, one dictionary of piles by head name for each level, with
 * level 1 at index 0. Two tables follow it: m_headShowData, the levels that are held of each head,
 * and m_eveHeadRecordMaxLevels, the highest level reached. ReadPersistence has to run first, since
 * it makes the piles; rewards and upgrades skip a pile that does not exist. Both change the pile,
 * then the tables, and then save.
 */
using System.Globalization;
using System.Linq;

namespace QZM;

/// <summary>The copies that the player holds, and their part of the save.</summary>
public sealed partial class QZMSharkCameraManager
{
    /// <summary>
    /// Level 0 asks for index -1 and gives null, as does a level or a head without a pile.
    /// </summary>
    private CameraHeadBagData? Pile(string head, int level) => m_headBagData.ElementAtOrDefault(level - 1)?.GetValueOrDefault(head);

    public int Copies(AllHeadNameCate head, int level) => Pile(head.ToString(), level)?.m_Num ?? 0;

    /// <summary>It gets the whole section of the sharks' home.</summary>
    public void ReadPersistence(NestedDictionary dataNested)
    {
        int Read(string key) => dataNested.GetInt($"{m_eventId}.{key}", 0);
        CAMERA_PLAYER_CHOOSEHEAD = QZMPlayerPrefHelper.getUserDataByKey(m_eventId + ID_SHARKCAMERA_CHOOSEHEAD, 0) == 1;
        playerChoosePropertyIndex = Read(ID_SHARKCAMERA_CHOOSEPROPERTYINDEX);
        foreach (var head in m_eveHeadRecordMaxLevels.Keys) m_eveHeadRecordMaxLevels[head] = Read(ID_SHARKCAMERA_EVERYHEADMAXLEVEL + head);

        m_headBagData.Clear();
        // n is the level less one, and there is one level more than there are rules: 3 rules lead
        // from level 1 to 4.
        for (var n = 0; n <= m_sharkCamUpgradeConfig.Count; n++)
        {
            m_headBagData.Add([]);
            for (AllHeadNameCate head = 0; (int)head < AllHeadNameCate_LENGTHNUM; head++)
            {
                // A head without config, or whose highest level is not above n, gets no pile; a
                // maximum of 3 makes piles for n from 0 to 2.
                if (!(ConfigOf(head)?.m_maxLevel > n)) continue;
                var pile = m_headBagData[n][head.ToString()] = new CameraHeadBagData { m_nameId = head, m_Num = Read(BagKey(head, n)) };
                // A held copy proves that its level was reached, so a record that is too low is
                // lifted.
                if (pile.m_Num > 0) NoteLevel(head, n + 1);
            }
        }
        // Another save may have been read before this one.
        m_headShowData = null;
        InitHeadShowData();
    }

    /// <summary>
    /// The keys here lack the m_eventId prefix under which ReadPersistence looks for them, so the
    /// map has to be stored under it.
    /// </summary>
    public ValueMap Save()
    {
        SaveChooseHead();
        var data = new ValueMap { [ID_SHARKCAMERA_CHOOSEPROPERTYINDEX] = playerChoosePropertyIndex };
        for (var n = 0; n < m_headBagData.Count && n <= m_sharkCamUpgradeConfig.Count; n++)
        {
            foreach (var pile in m_headBagData[n].Values) data[BagKey(pile.m_nameId, n)] = pile.m_Num;
        }
        foreach (var (head, level) in m_eveHeadRecordMaxLevels) data[ID_SHARKCAMERA_EVERYHEADMAXLEVEL + head] = level;
        return data;
    }

    /// <summary>
    /// The key ends in the index, not the level: level 3 is stored with 2.
    /// </summary>
    private static string BagKey(AllHeadNameCate head, int n) => FormattableString.Invariant($"{ID_SHARKCAMERA_BAGHEADNUM}{head}{n}");

    /// <summary>A material head carries its level in its sku. What names nothing in the bag is dropped.</summary>
    public void GiveRewardHeadByPub(string sku, int amount, int headLevel)
    {
        var isMaterial = sku.Contains(MaterialSku);
        // What is left of the sku is the level, and replaces the argument: MaterialSku followed by
        // 3 gives level 3.
        if (isMaterial && !int.TryParse(sku.Replace(MaterialSku, ""), CultureInfo.InvariantCulture, out headLevel)) return;
        if (Pile(isMaterial ? nameof(AllHeadNameCate.nHead) : sku, headLevel) is not { } pile) return;
        pile.m_Num += amount;
        // ShowLevel needs the table, which is built here if there is none yet.
        InitHeadShowData();
        ShowLevel(pile.m_nameId, headLevel);
        NoteLevel(pile.m_nameId, headLevel);
        BFOAPI.savePlayerData();
    }

    /// <summary>Whether the bag has room for these changes, and all the copies that they take together.</summary>
    public bool CanApply(IEnumerable<UpgradeHeadChangeConfig> changes) => changes.GroupBy(static c => (c.m_nameId, c.m_level))
        .All(same => Pile(same.Key.m_nameId.ToString(), same.Key.m_level)?.m_Num + same.Sum(static c => c.m_addNum) >= 0);

    /// <summary>
    /// Does not test the amounts itself, so the takings have to pass CanApply first. The caller's
    /// list is empty afterwards.
    /// </summary>
    public void SetHeadUpgradeSuccess(List<UpgradeHeadChangeConfig> changes)
    {
        foreach (var change in changes)
        {
            if (Pile(change.m_nameId.ToString(), change.m_level) is not { } pile) continue;
            pile.m_Num += change.m_addNum;
            // A pile that still holds a copy keeps its level in the album; an emptied one has it
            // removed.
            if (pile.m_Num >= 1) ShowLevel(change.m_nameId, change.m_level);
            else m_headShowData![change.m_starNum].GetValueOrDefault(change.m_index)?.m_levels.Remove(change.m_level);
            NoteLevel(change.m_nameId, change.m_level);
        }
        changes.Clear();
        BFOAPI.savePlayerData();
    }

    /// <summary>
    /// Only raises a record, and keeps none for material heads. Using up the last copy of a level
    /// therefore does not lower it.
    /// </summary>
    private void NoteLevel(AllHeadNameCate head, int level)
    {
        if (head != AllHeadNameCate.nHead && HighestLevel(head) < level) m_eveHeadRecordMaxLevels[head.ToString()] = level;
    }

    public void InitHeadShowData()
    {
        if (m_headShowData != null) return;
        m_headShowData = m_nameCateSortByStar.ConvertAll(static _ => new Dictionary<int, CameraHeadShowData>());
        foreach (var held in HeldHeads()) ShowLevel(held.m_nameId, held.m_level);
    }

    private void ShowLevel(AllHeadNameCate head, int level)
    {
        var config = ConfigOf(head)!;
        // The star number is itself the index in the list, so it has to be below the count of
        // m_nameCateSortByStar.
        var group = m_headShowData![config.m_starNum];
        if (!group.TryGetValue(config.m_index, out var shown)) group[config.m_index] = shown = new CameraHeadShowData { m_nameId = head };
        if (shown.m_levels.Contains(level)) return;
        shown.m_levels.Add(level);
        shown.m_levels.Sort();
    }

    /// <summary>A new entry for every head and level of which a copy is held, the highest level first.</summary>
    public IEnumerable<UpgradeHeadNeedConfig> HeldHeads()
    {
        // Runs lazily: numbers are copied from a pile when the caller reaches it, so an entry does
        // not follow later changes.
        for (var level = m_headBagData.Count; level >= 1; level--)
        {
            foreach (var pile in m_headBagData[level - 1].Values)
            {
                if (pile.m_Num < 1 || ConfigOf(pile.m_nameId) is not { } config) continue;
                yield return new UpgradeHeadNeedConfig
                {
                    m_nameId = pile.m_nameId, m_num = pile.m_Num, m_level = level, m_starNum = config.m_starNum, m_index = config.m_index,
                };
            }
        }
    }

    /// <summary>Higher levels first, then more stars, then the higher picture index.</summary>
    public static int SortByUpgradeHeadNeedConfig(UpgradeHeadNeedConfig x, UpgradeHeadNeedConfig y) =>
        x.m_level != y.m_level ? y.m_level - x.m_level : x.m_starNum != y.m_starNum ? y.m_starNum - x.m_starNum : y.m_index - x.m_index;
}
