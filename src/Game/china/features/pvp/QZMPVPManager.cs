namespace QZM;

/// <summary>What all screens of the duels share: who the player is, what duels cost, the present match and the last ones.</summary>
public sealed partial class QZMPVPManager : QZMMonoSingleton<QZMPVPManager>
{
    public const int secondsInGame = 180, secondsToUploadScore = 120;

    private const long NoId = -1;

    private List<QZMPvpSharkConfig> _sharkConfigList = [];
    private string _pvpLocalSavedID = "";
    private QZMPVPGetUserDataTask? currentGetUserDataTask;
    private QZMPVPGetConfigureTask? currentGetConfigureTask;
    private bool isProssesingPrepareData;

    /// <summary>The player's own profile; none until it is fetched or registered.</summary>
    public QZMPlayerVO? playerVo { get; private set; }

    /// <summary>The main menu's shark, and the one that duels for it because it may not. Leaving the duels brings it back.</summary>
    public (SharkType Own, SharkType Duellist)? standIn { get; set; }

    public QZMMatchVO? currentMatchVo { get; private set; }
    public long currentQueueId { get; private set; } = NoId;
    public long currentMatchId { get; private set; } = NoId;
    public List<QZMMatchVO> historyMatchList { get; } = [];

    /// <summary>Of a duel that is over, as far as the last matches are known.</summary>
    public bool IsRewardWaiting => historyMatchList.Exists(static match => match.status == MatchStatus.end && PVPUIManager.Instance.hasAwaitReward(match));

    /// <summary>False while a rival still plays, and while the server has not been asked or could not be.</summary>
    public bool KnowsAllResults => recordsTask.State == NetProtocol.EState.Success
        && historyMatchList.TrueForAll(static match => match.status == MatchStatus.end);

    public PVPFetchRecordsTask recordsTask { get; } = new();

    public string UserID => _pvpLocalSavedID != "" ? _pvpLocalSavedID : ZELKServer.Instance.GetUserID();
    public bool HasUserID => _pvpLocalSavedID != "" || ZELKServer.Instance.IsLogged && UserID is not ("" or "local");
    public bool hasQZMProfile => playerVo != null;
    public bool hasSendGetPlayerRequest => QZMPVPAPITaskBase.IsTaskProcessing(currentGetUserDataTask);

    public void Init() => _pvpLocalSavedID = Preferences.Text("ZELKID");

    // ---- the profile

    /// <summary>The studio's server has logged the player in.</summary>
    public void getPlayerData(string zelkID)
    {
        if (_pvpLocalSavedID == "") _pvpLocalSavedID = zelkID;
        FetchProfile();
    }

    private QZMPVPGetUserDataTask FetchProfile() =>
        QZMPVPAPITaskBase.IsTaskFailed(currentGetUserDataTask) ? currentGetUserDataTask = new QZMPVPGetUserDataTask() : currentGetUserDataTask!;

    public void SetPlayerInfo(ValueMap? info)
    {
        playerVo ??= new QZMPlayerVO();
        (playerVo.UserId, playerVo.UserName) = (UserID, Envelope.Text(info, "name") ?? "");
        (playerVo.UserIconIndex, playerVo.Platform) = (QZMPlayerVO.HeadOf(info, "icon"), Envelope.Whole(info, "platform"));
        if (playerVo.sharkType != SharkType.reef) return;
        var current = Deza._Instance._SharkStats.currentShark;
        playerVo.sharkType = current == SharkType.reef ? GetFirstPlayablePVPShark() : current;
    }

    public SharkType GetFirstPlayablePVPShark() => PVPUIManager.FirstOwnedDuellist() ?? PVPUIManager.minSharkType;

    public void ChangeSelectPVPShark(SharkType sharkType) { if (sharkType != SharkType.reef) playerVo?.sharkType = sharkType; }

    public void UpdatePlayerName(string name, int headIndex)
    {
        UpdatePlayerOnlyName(name);
        UpdatePlayerIcon(headIndex);
    }

    public void UpdatePlayerIcon(int headIndex) => playerVo?.UserIconIndex = headIndex;
    public void UpdatePlayerOnlyName(string name) => playerVo?.UserName = name;

    // ---- matches

    public void SetQueueId(string? text) => currentQueueId = IdOf(text);
    public void SetMatchId(string? text) => currentMatchId = IdOf(text);

    private static long IdOf(string? text) => long.TryParse(text, System.Globalization.CultureInfo.InvariantCulture, out var id) ? id : NoId;

    public void SetMatchInfo(ValueMap? matchInfo) => (currentMatchVo ??= new QZMMatchVO()).SetMatchInfo(matchInfo);

    public void SetMatchList(List<object?> list)
    {
        historyMatchList.Clear();
        foreach (var entry in list)
        {
            var match = new QZMMatchVO();
            match.SetMatchInfo(entry as ValueMap);
            historyMatchList.Add(match);
        }
    }

    public QZMMatchVO? GetMatchVO(long matchId) => historyMatchList.Find(match => match.matchId == matchId);

    // ---- what the lobby needs

    public QZMPvpSharkConfig? GetSharkConfig(SharkType sharkType) => _sharkConfigList.Find(row => row.sharkType == sharkType);

    /// <summary>Fetches profile and wagers, each once unless it failed. While one preparation runs, another ends at once.</summary>
    public IEnumerator PrepareDataThenOpenPVPMenu()
    {
        if (isProssesingPrepareData) yield break;
        isProssesingPrepareData = true;
        var profile = FetchProfile();
        if (QZMPVPAPITaskBase.IsTaskFailed(currentGetConfigureTask)) currentGetConfigureTask = new QZMPVPGetConfigureTask();
        yield return profile;
        yield return currentGetConfigureTask;
        if (QZMPVPAPITaskBase.IsTaskSuccess(currentGetConfigureTask)) _sharkConfigList = currentGetConfigureTask!.PvpConfigures;
        isProssesingPrepareData = false;
    }

    public bool IsAllPrepareTaskSuccessed() => QZMPVPAPITaskBase.IsTaskSuccess(currentGetUserDataTask)
        && ServerTimeManager.Instance.isReady && QZMPVPAPITaskBase.IsTaskSuccess(currentGetConfigureTask);
}
