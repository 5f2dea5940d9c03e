/// <summary>What travels on the edition's bus, mostly replies of the partner.</summary>
public enum QZMEvents
{
    GetServerTimeComplete, GetPVPConfigComplete, GiftExchangeSucceeded, GiftExchangeFailed, PurchaseSuccessful, PurchaseFailed,
    RefreshRechargeUI, UpdatePlayerUserName, UpdateTotalRechargeCount, PVPShowUI, ShowVideoADEnd, UpdateButtonActivity,
    GetPVPBattleRecordComplete, PVPIngameLeftTimeUpdate,
}
