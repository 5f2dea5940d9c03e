namespace QZM;

/// <summary>Who may duel, in what clothes, and for how much. A shark that is not in the table costs and brings nothing.</summary>
public sealed partial class PVPUIManager
{
    private const char comma = ',';

    public static SharkType minSharkType => SharkType.mako;

    /// <summary>Open to whoever owns a basic shark beside the first one.</summary>
    public static bool isEnablePVPMode() => FirstOwnedDuellist() != null;

    public static SharkType? FirstOwnedDuellist()
    {
        var sharks = SharkStats.basicTypes;
        for (var i = 0; i < sharks.Count; i++)
        {
            if (sharks[i] != SharkType.reef && Deza._Instance._SharkStats.GetStats(sharks[i]) is { progress.playLocked: false }) return sharks[i];
        }
        return null;
    }

    public static string serializeEquipmentsOn(SharkType sharkType) => string.Join(comma, Deza._Instance._ShopManager.m_shopItems
        .FindAll(item => Deza._Instance._InventoryManager.IsEquipped(sharkType, item.id) || BFOAPI.isFlakJacketEquipable(sharkType, item))
        .ConvertAll(static item => item.id));

    public static string[] parseEquipments(string? equipments) => (equipments ?? "").Split(comma);

    public static int priceCoins(SharkType shark) => Duels.GetSharkConfig(shark)?.coinCost ?? 0;
    public static int priceGems(SharkType shark) => Duels.GetSharkConfig(shark)?.gemCost ?? 0;
    public static int rewardCoins(SharkType shark) => Duels.GetSharkConfig(shark)?.coinReward ?? 0;
    public static int rewardGems(SharkType shark) => Duels.GetSharkConfig(shark)?.gemReward ?? 0;

    /// <summary>What each side gets, in the currency of its own wager.</summary>
    public static void rewardQuantities(QZMMatchVO record, out int player, out int opponent)
    {
        player = Payout(record.player.sharkType, record.isPlayerCostGem, record.isWinner);
        opponent = Payout(record.opponent.sharkType, record.isOpponentCostGem, -record.isWinner);
    }

    private static int Payout(SharkType shark, bool isGems, int outcome) => outcome switch
    {
        > 0 => isGems ? rewardGems(shark) : rewardCoins(shark),
        0 => isGems ? priceGems(shark) : priceCoins(shark),
        _ => 0,
    };

    /// <summary>The loser earns points too; a draw brings none.</summary>
    public static void rewardPoint(QZMMatchVO record, out int player, out int opponent)
    {
        int Points(QZMPlayerVO side, bool isGems) => record.isWinner == 0 ? 0 : Duels.GetSharkConfig(side.sharkType)?.Points(isGems) ?? 0;
        (player, opponent) = (Points(record.player, record.isPlayerCostGem), Points(record.opponent, record.isOpponentCostGem));
    }
}
