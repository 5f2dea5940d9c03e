using System.Linq;
using static QZM.QZMSharkCameraManager;

namespace QZM;

/// <summary>The heads that the player holds, sorted by how worthwhile it is to raise them.</summary>
public sealed class HeadGroups
{
    /// <summary>A copy at level 1 is only recommended when no higher one of its head can be raised.</summary>
    public readonly List<UpgradeHeadNeedConfig> m_recommendItems = [], m_noRecommendItems = [];
    public readonly List<UpgradeHeadNeedConfig> m_cantUpgradeItems = [], m_maxLevelItems = [];

    public IEnumerable<UpgradeHeadNeedConfig> Upgradable => m_recommendItems.Concat(m_noRecommendItems);
    public IEnumerable<UpgradeHeadNeedConfig> Others => m_cantUpgradeItems.Concat(m_maxLevelItems);
    public IEnumerable<UpgradeHeadNeedConfig> All => Upgradable.Concat(Others);

    public HeadGroups(QZMSharkCameraManager heads)
    {
        foreach (var entry in heads.HeldHeads())
        {
            entry.m_showStat = StateOf(entry, heads);
            GroupOf(entry).Add(entry);
        }
        foreach (var group in new[] { m_recommendItems, m_noRecommendItems, m_cantUpgradeItems, m_maxLevelItems })
        {
            group.Sort(SortByUpgradeHeadNeedConfig);
        }
    }

    private List<UpgradeHeadNeedConfig> GroupOf(UpgradeHeadNeedConfig entry) => entry.m_showStat switch
    {
        Upgrade_ShowItemsStat.maxLevel => m_maxLevelItems,
        Upgrade_ShowItemsStat.lockCantUp => m_cantUpgradeItems,
        _ => entry.m_level == 1 && m_recommendItems.Exists(higher => higher.m_nameId == entry.m_nameId) ? m_noRecommendItems : m_recommendItems,
    };

    /// <summary>Where the configuration has no whole rule, a head has come as far as it can.</summary>
    private static Upgrade_ShowItemsStat StateOf(UpgradeHeadNeedConfig entry, QZMSharkCameraManager heads)
    {
        var rule = heads.m_sharkCamUpgradeConfig.GetValueOrDefault(entry.m_level);
        if (entry.m_level >= heads.ConfigOf(entry.m_nameId)!.m_maxLevel || rule?.m_needOther is not { } other) return Upgrade_ShowItemsStat.maxLevel;

        int Spare(CameraHeadBagData pile) => pile.m_Num - (pile.m_nameId == entry.m_nameId && other.m_needLevel == entry.m_level ? 1 : 0);
        var hasSelf = heads.Copies(entry.m_nameId, rule.m_needSelf.m_needLevel) >= rule.m_needSelf.m_needNum;
        var hasOther = heads.m_headBagData.ElementAtOrDefault(other.m_needLevel - 1)?.Values.Any(pile => Spare(pile) >= other.m_needNum) == true;
        return hasSelf && hasOther ? Upgrade_ShowItemsStat.canUp : Upgrade_ShowItemsStat.lockCantUp;
    }
}
