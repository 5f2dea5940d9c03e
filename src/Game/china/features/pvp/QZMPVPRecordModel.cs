namespace QZM;

/// <summary>One past match, as the records show it.</summary>
public sealed class QZMPVPRecordModel : Model<QZMPVPRecordModel>
{
    private readonly QZMMatchVO matchEntry;

    private QZMPVPRecordModel(QZMMatchVO match) => matchEntry = match;

    public static QZMPVPRecordModel parse(QZMMatchVO matchVO) => new(matchVO);

    public QZMPlayerVO opponent => matchEntry.opponent;
    public bool hasResult => matchEntry.status == MatchStatus.end;
    public bool isWinner => matchEntry.isWinner > 0;
    public bool isLoser => matchEntry.isWinner < 0;

    /// <summary>Nothing waits for the player; also true before the end.</summary>
    public bool hasClaimed => !PVPUIManager.Instance.hasAwaitReward(matchEntry);

    public bool isGemWager => matchEntry.isPlayerCostGem;

    public string rewardAmount
    {
        get
        {
            PVPUIManager.rewardQuantities(matchEntry, out var amount, out _);
            return Amounts.Of(amount);
        }
    }

    /// <summary>The points of the wager, whatever the outcome.</summary>
    public string rewardPoint => Amounts.Of(QZMPVPManager.Instance.GetSharkConfig(matchEntry.player.sharkType)?.Points(isGemWager) ?? 0);
}
