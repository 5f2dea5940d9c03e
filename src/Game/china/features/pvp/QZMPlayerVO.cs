namespace QZM;

/// <summary>One side of a match, or the player's own profile.</summary>
public sealed class QZMPlayerVO
{
    public const int OwnProfile = 0, OwnSide = 1, OtherSide = 2;

    private const int FirstHead = 1, LastHead = QZMSharkCameraManager.AllHeadNameCate_LENGTHNUM - 1;

    public string UserId = "", UserName = "", equipments = "";
    public int score, currencyType, UserIconLevel, UserPropertyLevel = -1;

    /// <summary>Whose record this is: one of the three constants.</summary>
    public int playerVo;

    /// <summary>False when this game does not know the shark.</summary>
    public bool canDisplayShark = true;

    public SharkType sharkType { get; set; }
    public int Platform { get; set; }
    public int UserIconIndex { get; set; }

    /// <summary>The head whose bonus the side has chosen.</summary>
    public int UserPropertyIndex
    {
        get => playerVo == OwnProfile ? QZMSharkCameraManager.Instance.playerChoosePropertyIndex : field;
        set;
    }

    /// <summary>The name of its head's picture.</summary>
    public string UserIcon
    {
        get
        {
            var heads = QZMSharkCameraManager.Instance;
            if (playerVo == OwnProfile && !QZMSharkCameraManager.CAMERA_PLAYER_CHOOSEHEAD)
            {
                return heads.GetHeadIconFromOldIcon(Popup_UpdateName.profileName(UserIconIndex));
            }
            UserIconIndex = Math.Max(UserIconIndex, FirstHead);
            var name = ((QZMSharkCameraManager.AllHeadNameCate)UserIconIndex).ToString();
            return heads.m_sharkCameraConfig.TryGetValue(name, out var head) ? head.PictureName
                : Popup_UpdateName.profileName(UserIconIndex);
        }
    }

    /// <summary>The side with this number in a match as the server tells it.</summary>
    public static QZMPlayerVO SideOf(ValueMap? match, int side, int role)
    {
        var extras = match?.GetValueOrDefault("extra_props" + side) as ValueMap;
        var shark = SharkNamed(Envelope.Text(match, "shark" + side));
        return new QZMPlayerVO
        {
            playerVo = role,
            UserName = Envelope.Text(match, "name" + side) ?? "",
            UserIconIndex = HeadOf(match, "icon" + side),
            sharkType = shark ?? SharkType.reef,
            canDisplayShark = shark != null,
            score = Envelope.Whole(match, "score" + side),
            currencyType = Envelope.Whole(match, "currency" + side),
            equipments = Envelope.Text(match, "equipment" + side) ?? "",
            UserIconLevel = Envelope.Whole(extras, "avatarLevel"),
            UserPropertyIndex = Envelope.Whole(extras, "propertyIndex"),
            UserPropertyLevel = Envelope.Whole(extras, "propertyLevel"),
        };
    }

    /// <summary>What names no head counts as the first one.</summary>
    public static int HeadOf(ValueMap? node, string key) => Envelope.Whole(node, key) is >= FirstHead and <= LastHead and var head ? head : FirstHead;

    /// <summary>In any letter case; a number is no name.</summary>
    public static SharkType? SharkNamed(string? name) => Enum.TryParse(name, ignoreCase: true, out SharkType shark)
        && shark >= SharkType.reef && char.IsLetter(name[0]) && shark.ToString().Equals(name, StringComparison.OrdinalIgnoreCase) ? shark : null;
}
