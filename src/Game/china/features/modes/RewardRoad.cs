using Reward = LiveEventCollectablesManager.LiveEventCollectables.Reward;

namespace QZM;

/// <summary>
/// What the seven days and the road of the rulers have in common: steps with a free and a paid reward, the pass that opens the
/// paid ones, and the panel on which they are collected.
/// </summary>
public sealed partial class RewardRoad : Component
{
    /// <summary>The children of the purchase block: from the one after its caption on they go when the pass is bought.</summary>
    private const int CaptionOfPass = 3;

    private static readonly Vector2 captionWhenBought = new(-5, -20);

    [Stored] public REZManager.SDCRewardType m_type;
    [Stored] public QZMMI_SDCReward[] m_rewardsView = [];
    [Stored] public Slider m_progresbar = null!;
    [Stored] public Button m_buttonCollect = null!, m_btnIapBuyBase = null!;
    [Stored] public Label m_lab_collect = null!, m_labIapPrice = null!, m_labProgress = null!;
    [Stored] public Thing m_RootIap = null!;

    // The panel.
    [Stored] public Thing m_rootCollect = null!, m_scrollLeft = null!, m_scrollRight = null!, m_rootItem = null!;
    [Stored] public Thing m_objAllColledted = null!, m_objOnlyNotBuy = null!, m_objRightIcon = null!, m_objBottomTip = null!;
    [Stored] public Label m_labLeftTitle = null!, m_labRightTitle = null!, m_labBuyPrice = null!;
    [Stored] public Button m_btnIapBuy = null!, m_btnCollectGet = null!, m_btnCollectClose = null!;
    [Stored] public Group m_paidSide = null!;
    [Stored] public UILocalizePro m_panelTitle = null!;

    private PackLocalStoreProduct? product;
    private decimal iap_buyPrice = 28;
    private bool iap_buy;

    /// <summary>Steps reached on each track, or 0 when all of those are collected.</summary>
    private int m_rewardsToGive, m_iapRewardsToGive;

    public event Action? PassBought, Collected;

    public bool HasPass => iap_buy;
    public bool IsAnythingWaiting => m_rewardsToGive != 0 || m_iapRewardsToGive != 0;

    /// <summary>Without what only the pass would add.</summary>
    public bool CanTakeAnything => m_rewardsToGive != 0 || iap_buy && m_iapRewardsToGive != 0;

    private static REZManager Jam => REZManager.Instance;
    private bool IsOfInvaders => m_type == REZManager.SDCRewardType.Invader;
    private List<Reward> Free => IsOfInvaders ? Jam.GetInvaderRewards() : Jam.GetRewards();
    private List<Reward> Paid => IsOfInvaders ? Jam.GetInvaderIapRewards() : Jam.GetIAPRewards();

    /// <summary>Sideways only.</summary>
    public static void MoveTo(Button button, float x) => button.Get<Area>()!.Offset = button.Get<Area>()!.Offset with { X = x };

    /// <summary>Without a product nothing is offered.</summary>
    public void SetPass(PackLocalStoreProduct? pass, bool isBought)
    {
        (product, iap_buy) = (pass, isBought);
        if (pass != null) m_labIapPrice.Text = RoadProducts.PriceText(iap_buyPrice = pass.RemoteProductInfo!.Price);
        Show(m_btnIapBuyBase, pass != null);
        SetRootIapStyle();
        foreach (var view in m_rewardsView) view.ShowLock(iap_buy);
        LeadKeys();
        if (m_rootCollect.On) SetCollectRoot();
    }

    /// <summary>They begin at what can be taken, and not at what the pass would add.</summary>
    private void LeadKeys() => m_buttonCollect.IsMain = CanTakeAnything;

    public void SetRootIapStyle()
    {
        if (!iap_buy) return;
        m_RootIap.Children[CaptionOfPass].Get<Area>()!.Offset = captionWhenBought;
        for (var i = CaptionOfPass + 1; i < m_RootIap.Children.Count; i++) m_RootIap.Children[i].On = false;
    }

    public void ShowProgress(float share, int reached, int goal) => (m_progresbar.Value, m_labProgress.Text) = (share, $"{reached} / {goal}");

    public void ShowSteps(int rewardsToGive, int iapRewardsToGive)
    {
        (m_rewardsToGive, m_iapRewardsToGive) = (rewardsToGive, iapRewardsToGive);
        for (var i = 0; i < m_rewardsView.Length; i++)
        {
            m_rewardsView[i].Thing.On = i < Math.Min(Free.Count, Paid.Count);
            if (m_rewardsView[i].Thing.On) ShowStep(m_rewardsView[i], i, Free[i], Paid[i]);
        }
        m_lab_collect.Text = Localization.Get(rewardsToGive == 0 && iapRewardsToGive != 0 ? "QZM_MOD_BTN02" : "QZM_MOD_BTN07");
        m_buttonCollect.IsInteractable = IsAnythingWaiting;
        LeadKeys();
    }

    private void ShowStep(QZMMI_SDCReward view, int step, Reward free, Reward paid)
    {
        view.Setup(free, step, paid, m_type);
        view.ShowGlow(!free.mGiven && step < m_rewardsToGive);
        view.ShowIAPRays(!paid.mGiven && step < m_iapRewardsToGive);
        view.SetRewarded();
        view.SetAllBG(step < m_rewardsToGive, free.mGiven, step < m_iapRewardsToGive, paid.mGiven);
        view.ShowLock(iap_buy);
    }

    public void ShowItemInfo(int step) => RewardFace.Explain(m_rewardsView[step].GetShopItem());

    public void OnButton_IapBuy()
    {
        if (iap_buy || BFOAPI.isPopupShowing) return;
        RoadProducts.Buy(product, () =>
        {
            if (this.Alive()) SetPass(product, true);
            PassBought?.Invoke();
        });
    }
}
