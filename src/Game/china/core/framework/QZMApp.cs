/// <summary>The edition's root, which the splash makes before everything else.</summary>
public sealed class QZMApp : Component
{
    private static QZMApp? m_instance;

    [Stored] public IAPRechargeRewards_CN m_qzmIAPRechargeReward = null!;
    [Stored] public Thing m_qzmStarCandy = null!;

    /// <summary>None until it has woken.</summary>
    public static QZMApp Instance => m_instance.OrNone()!;

    public IAPRechargeRewards_CN qzmIAPRechargeReward => m_qzmIAPRechargeReward;

    /// <summary>What people burst into.</summary>
    public Thing qzmStarCandy => m_qzmStarCandy;

    protected override void Wake()
    {
        m_instance = this;
        m_qzmIAPRechargeReward.PlatformConfiguration();
    }
}
