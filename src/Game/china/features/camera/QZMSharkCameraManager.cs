namespace QZM;

/// <summary>
/// The shark camera: heads that the player collects and raises. One of them is his profile's picture, and one helps in runs.
/// It holds nothing until the sharks' home hands it its configuration.
/// </summary>
public sealed partial class QZMSharkCameraManager : QZMMonoSingleton<QZMSharkCameraManager>
{
    public const int AllHeadNameCate_LENGTHNUM = 31, CameraHeadProperty_LENGTHNUM = 10, AllHeadStarNum_LENGTHNUM = 8;

    public const string ID_SHARKCAMERA_BAGHEADNUM = "SCamBag", ID_SHARKCAMERA_EVERYHEADMAXLEVEL = "SCamBagEveryHeMaxLev",
        ID_SHARKCAMERA_CHOOSEHEAD = "SCamChooseHead", ID_SHARKCAMERA_CHOOSEPROPERTYINDEX = "SCamChoosePropIn";

    /// <summary>Rewards name material heads by this and their level.</summary>
    public const string MaterialSku = "nHead_";

    private const string m_nameRulesPath = "nameRules";

    public static readonly string ID_SHARKCAMERA_UPGRADEHEADSELECTSTAT = "SharkCameraUpgradeHeadSelectStat";

    /// <summary>Until the player has picked a head, his profile's icon is a number of the old pictures.</summary>
    public static bool CAMERA_PLAYER_CHOOSEHEAD;

    /// <summary>The head that helps in runs; 0 for none.</summary>
    public int playerChoosePropertyIndex;

    /// <summary>What is tried on while the screen for choosing is open; 0 for nothing.</summary>
    public int m_tempChooseIconIndex, m_tempChoosePropertyIndex;

    public Action<bool>? sharkCameraInitThreeItemShowUI;
    public readonly Accessory.GameplayEffects cameraGamePlayEffects = new();

    public readonly Dictionary<string, CameraHeadConfig> m_sharkCameraConfig = [];

    /// <summary>By the level that a head has before.</summary>
    public readonly Dictionary<int, CameraHeadUpgradeConfig> m_sharkCamUpgradeConfig = [];

    /// <summary>The copies held, level 1 first.</summary>
    public readonly List<Dictionary<string, CameraHeadBagData>> m_headBagData = [];

    /// <summary>The highest level ever held. It decides frame and bonus, and never falls.</summary>
    public readonly Dictionary<string, int> m_eveHeadRecordMaxLevels = [];

    public readonly List<List<AllHeadNameCate>> m_nameCateSortByStar = [];

    /// <summary>By stars, then by picture index: the levels at which a head is held.</summary>
    public List<Dictionary<int, CameraHeadShowData>>? m_headShowData;

    public string m_eventId = "";

    public readonly Dictionary<string, Sprite> m_allHeadSpriteDic = [];
    public Sprite[] m_allHeadFremeSprites = [], m_allStarSprites = [], m_allHeadLevelSprites = [];

    private readonly Dictionary<string, string> m_headSpriteOldToNew = [];
    public readonly List<string> m_firstNameList = [], m_secondNameList = [];

    /// <summary>Not the dice of the sea: a seeded run must not depend on whether, and when, a server registers the player.</summary>
    private readonly Random nameChance = new(Clock.UtcNow.Ticks.GetHashCode());

    // The head on the main menu's button for duels.
    private Image? m_imgSprite3D, m_imgSprite3DFrame;
    private Thing? m_objMainProperty;
    private Label? m_labProperty;
    private Area? m_tranPropertyBG;
    private bool m_propertyuiInited, m_getUserInited;

    /// <summary>Null for a number that is no head, or one that is not configured.</summary>
    public CameraHeadConfig? ConfigOf(AllHeadNameCate head) => m_sharkCameraConfig.GetValueOrDefault(head.ToString());

    /// <summary>0 for a head that was never held.</summary>
    public int HighestLevel(AllHeadNameCate head) => m_eveHeadRecordMaxLevels.GetValueOrDefault(head.ToString());

    public void OnButton_ShowPVPResultHomeInfo() => QZMPopupMessage.show(TextKey.sharkHomeTitle1, TextKey.sharkPhotoTip34,
        QZMPopupMessage.ContentIconType.Insular, QZMPopupMessage.TitleIconType.Warning);
}
