namespace QZM;

public enum MatchStatus { waiting, end }

/// <summary>One match with its two sides, as the player sees it.</summary>
public sealed class QZMMatchVO
{
    /// <summary>The <see cref="winner"/> of a draw.</summary>
    public const int Nobody = -1;

    private const int Gems = 1;

    public int matchId, classId, modeId;
    public MatchStatus status;
    public long timeStamp;

    /// <summary>Sides count 1 and 2; each has the bit of that value in <see cref="withDraw"/>. No winner is 0.</summary>
    public int userIndex, opponentIndex, withDraw, winner;

    public QZMPlayerVO player { get; private set; } = new() { playerVo = QZMPlayerVO.OwnSide };
    public QZMPlayerVO opponent { get; private set; } = new() { playerVo = QZMPlayerVO.OtherSide };

    /// <summary>1 won, 0 drawn, -1 lost or not decided yet.</summary>
    public int isWinner => winner == Nobody ? 0 : winner != 0 && winner == userIndex ? 1 : -1;

    public bool isPlayerCostGem => player.currencyType == Gems;
    public bool isOpponentCostGem => opponent.currencyType == Gems;

    public string VYNPVPModeString => isPlayerCostGem ? "PVPGems" + PVPUIManager.priceGems(player.sharkType)
        : "PVPCoins" + PVPUIManager.priceCoins(player.sharkType);

    /// <summary>A claim cannot be taken back.</summary>
    public bool hasClaimedReward
    {
        get => (withDraw & userIndex) != 0;
        set { if (value) withDraw |= userIndex; }
    }

    public void SetMatchInfo(ValueMap? data)
    {
        matchId = Envelope.Whole(data, "match_id");
        classId = Envelope.Whole(data, "class");
        modeId = Envelope.Whole(data, "mode");
        status = Enum.TryParse(Envelope.Text(data, "status"), ignoreCase: true, out MatchStatus told) && Enum.IsDefined(told)
            ? told : MatchStatus.waiting;
        timeStamp = Envelope.Number(data, "timestamp") ?? 0;
        userIndex = Envelope.Whole(data, "user_index");
        withDraw = Envelope.Whole(data, "withdraw");
        winner = Envelope.Whole(data, "winner");
        opponentIndex = userIndex == 1 ? 2 : 1;
        player = QZMPlayerVO.SideOf(data, userIndex, QZMPlayerVO.OwnSide);
        opponent = QZMPlayerVO.SideOf(data, opponentIndex, QZMPlayerVO.OtherSide);
    }

    public void SetMatchResult(ValueMap? result) =>
        (player.score, opponent.score) = (Envelope.Whole(result, "score" + userIndex), Envelope.Whole(result, "score" + opponentIndex));
}
