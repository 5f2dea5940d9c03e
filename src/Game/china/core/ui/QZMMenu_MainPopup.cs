using ZELK.IAP;

namespace QZM;

/// <summary>What the edition adds to the main menu, which moves most of it into groups of its own.</summary>
public sealed partial class QZMMenu_MainPopup : QZMMenu
{
    /// <summary>Sharks that packs give away, with their products.</summary>
    public static readonly Dictionary<SharkType, string> sharkPIDs = new()
    {
        [SharkType.hammerhead] = "com.zelk.BrinefangOrigins.expand1",
        [SharkType.tiger] = "com.zelk.BrinefangOrigins.expand2",
    };

    private const string ParentsPage = "links.parents";

    [Stored] public Thing m_btnCustomerService = null!, m_btnParent = null!, m_btnRechargePack = null!, btnAppleSign = null!;

    /// <summary>The badge of a reward that waits in the campaign.</summary>
    [Stored] public Thing rechargeReminder = null!;
    [Stored] public Thing? pvpPoint, giftShark, btnGetSharkViaRecharge;
    [Stored] public Grid? m_rightGrid;
    [Stored] public Area? photoShareIcon, gamePromot, equip;
    [Stored] public Graphic? equipGraphic;
    [Stored] public QZMRandomPack randomPack = null!;

    private DateTimeObserver? rechargeDTObserver;

    /// <summary>The start of the campaign for which the total was asked.</summary>
    private long askedFor;

    private long endShown;

    /// <summary>The pack that holds this shark; none when the store has no such pack.</summary>
    public static PackLocalStoreProduct? GiftPackOf(SharkType shark) =>
        sharkPIDs.TryGetValue(shark, out var id) ? InAppPurchase.Instance.GetByProductId(id) as PackLocalStoreProduct : null;

    public void freshAppleSignButton() { }

    protected override void Wake()
    {
        if (ChannelFeatureManager.isActive(ChannelFeature.noCS)) Show(m_btnCustomerService, false);
        if (ChannelFeatureManager.isActive(ChannelFeature.noParentsCare) || !ZELKNativeBinding.HasLink(ParentsPage)) Show(m_btnParent, false);
        JoinServices();
        rechargeDTObserver = m_btnRechargePack.FindBelow("Text_CountTime")?.Get<DateTimeObserver>();
        if (rechargeDTObserver.Alive()) rechargeDTObserver.NeedDisableWhenCoolDownOver = false;
        m_btnRechargePack.FindBelow("Image_Icon")?.Get<Image>()?.TakeNativeSize();
    }

    /// <summary>The purse's buttons lie so close above that left and right would stray there.</summary>
    private void JoinServices()
    {
        var row = m_btnCustomerService.Parent!.GetAllBelow<Button>();
        for (var i = 0; i < row.Count; i++) row[i].Neighbours(i > 0 ? row[i - 1] : null, i + 1 < row.Count ? row[i + 1] : null);
    }

    protected override void FirstFrame() => AskForTotal();

    private void AskForTotal()
    {
        askedFor = QZMManager.Instance.rechargeStartTime;
        QZMManager.Instance.RefreshTotalRechargeCount();
    }

    protected override void Frame()
    {
        randomPack.checkRandomPack();
        // The menu may open before the server has told the campaign's days.
        if (askedFor != QZMManager.Instance.rechargeStartTime) AskForTotal();
        var rewards = QZMApp.Instance.qzmIAPRechargeReward;
        QZMManager.Instance.LookForNextCampaign();
        m_btnRechargePack.On = rewards.enableRecharge;
        if (!m_btnRechargePack.On) return;
        rechargeReminder.On = rewards.HasReward;
        if (rechargeDTObserver.OrNone() is { } countdown && rewards.NextEnd != endShown)
        {
            countdown.Model = DateTimeUlti.GetDateTime(endShown = rewards.NextEnd);
            countdown.IsToClaim = rewards.IsToClaim;
        }
    }
}
