namespace QZM;

/// <summary>The names of heads and properties are the keys of configuration, save and pictures.</summary>
public sealed partial class QZMSharkCameraManager
{
    /// <summary>The first is the material head, which only serves to raise others. The server knows heads by these numbers.</summary>
    public enum AllHeadNameCate
    {
        nHead, reef, mako, hammerhead, tiger, horror, greatWhite, ice, narwhal, robo, pyro, ghost, sharkeleon, megalodon, mosasaur,
        xeno, tigerEvolved, wereshark, alien, moby, dino, ruroru, hammerheadEvolved, mosasaurEvolved, vizizader, vudivuzed, kraken,
        zadirevo, vizizaderEvolved, xenoEvolved, abysvaderEdulved,
    }

    public enum CameraHeadProperty { speed, bold, score, reward, energy, coin, super, food, gravity, regain }

    public enum Upgrade_ShowItemsStat { canUp, lockCantUp, maxLevel, upgradeObject }

    public sealed class CameraHeadConfig
    {
        public AllHeadNameCate m_nameId;
        public string m_name = "";
        public int m_index, m_starNum, m_maxLevel;

        /// <summary>The bonus of each level, level 1 first.</summary>
        public List<Dictionary<CameraHeadProperty, float>> m_properties = [];

        public string PictureName => FormattableString.Invariant($"head{m_index}_{m_nameId}");
    }

    /// <summary>What it takes to raise any head from one level to the next.</summary>
    public sealed class CameraHeadUpgradeConfig
    {
        public int m_baseLevel;
        public string m_sku = "";
        public int m_amount;
        public UpgradeObj m_needSelf = new();
        public UpgradeObj? m_needOther;

        public bool CostsGems => m_sku != "Coins";
    }

    public sealed class UpgradeObj
    {
        public int m_needLevel, m_needNum;
    }

    public sealed class CameraHeadBagData
    {
        public AllHeadNameCate m_nameId;
        public int m_Num;
    }

    public sealed class CameraHeadShowData
    {
        public AllHeadNameCate m_nameId;
        public List<int> m_levels = [];
    }

    /// <summary>A head in the album; at level 0 it was never held.</summary>
    public sealed class CameraHeadNumAdLevel
    {
        public AllHeadNameCate m_nameId;
        public int m_num, m_level;
    }

    /// <summary>The copies of a head at one level, as the workbench lists them.</summary>
    public sealed class UpgradeHeadNeedConfig
    {
        public AllHeadNameCate m_nameId;
        public int m_num, m_level, m_starNum, m_index;
        public Upgrade_ShowItemsStat m_showStat;
    }

    public sealed class UpgradeHeadChangeConfig
    {
        public AllHeadNameCate m_nameId;
        public int m_addNum, m_level, m_starNum, m_index;
    }
}
