/*
 * Shows one tier in the list and keeps its state up to date. The menu calls Init with a tier and
 * the player's total, and claiming calls it again; the first call with a tier builds the picture,
 * name and info, and later ones only refresh the state. Set3DProjectActive lets the menu hide the
 * model under popups, and the info button opens details of the shark or item.
 */
using QZM;
using static IAPRechargeRewards_CN;

/// <summary>One tier of the recharge campaign: its reward, and whether it is still to be reached, to be claimed, or claimed.</summary>
public sealed partial class QZMRechargePackageItem : Component
{
    private const string Sparks = "laser-stun-blue-large";
    private const float SparksScale = 0.3f;

    [Stored] public Label m_textName = null!, m_itemInfo = null!, m_notRecvText = null!;
    [Stored] public Image m_imageItem = null!;
    [Stored] public Thing m_btnInfo = null!, m_item3D = null!, m_itemImage = null!, m_canRecv = null!, m_notRecv = null!, m_hasRecv = null!;

    private IAPRechargeRewards_CN m_rechargeConfig = null!;
    private int m_currentRechargeCount;
    private Thing? model;
    /// <summary>
    /// The display is built once, so a view has to keep its tier: given another, it would still
    /// show the name and model of the first.
    /// </summary>
    private bool m_hasInit;

    public RechargeRewardInfo? m_rewardInfo { get; private set; }

    /// <summary>
    /// Needs an Init with a tier first; a view that was given null has none.
    /// </summary>
    private RechargeRewardInfo Tier => m_rewardInfo!;
    private bool CanClaim => !Tier.isClaimed && m_currentRechargeCount >= Tier.rechargeCount;

    public void Init(RechargeRewardInfo? rewardInfo, IAPRechargeRewards_CN rechargeConfig, int currentRechargeCount)
    {
        m_rewardInfo = rewardInfo;
        m_rechargeConfig = rechargeConfig;
        m_currentRechargeCount = currentRechargeCount;
        if (rewardInfo == null)
        {
            Thing.On = false;
            return;
        }
        if (!m_hasInit) BuildDisplay();
        // One of the three signs is on at a time. For a tier at 30, a total of 29 shows m_notRecv
        // and 30 shows m_canRecv; once claimed, it is m_hasRecv whatever the total.
        m_hasRecv.On = Tier.isClaimed;
        m_canRecv.On = CanClaim;
        m_notRecv.On = !Tier.isClaimed && !CanClaim;
        m_notRecvText.Text = string.Format(Localization.Get("QZM_RECHARGE_RECV_COUNT"), currentRechargeCount, Tier.rechargeCount);
    }

    public void Set3DProjectActive(bool active) => Show(model, active);

    private void BuildDisplay()
    {
        m_hasInit = true;
        // All go off first, so that each case below switches on only what it needs.
        m_imageItem.Thing.On = m_item3D.On = m_itemImage.On = false;
        m_btnInfo.On = Tier.itemType != RechargeItemType.CurrencyType;
        switch (Tier.itemType)
        {
            case RechargeItemType.SharkType when !Tier.isCustomIcon:
                ShowShark();
                break;
            case RechargeItemType.CurrencyType:
                ShowIcon();
                m_textName.Text = StoreWords.Format(TextKey.currencyX(Tier.itemKey.ToUpperInvariant()), Tier.itemCount);
                break;
            case RechargeItemType.PetType or RechargeItemType.ItemType:
                ShowItem();
                break;
        }
    }

    private void ShowIcon() => (m_imageItem.Thing.On, m_imageItem.Sprite) = (true, Tier.Icon);

    private void ShowShark()
    {
        m_item3D.On = true;
        model = RewardModels.Make("Prefabs/Sharks/PF_PlayerShark" + Tier.Shark, Tier, m_item3D, 1);
        if (!model.Alive()) return;
        m_textName.Text = QZMTool.sharkStats(Tier.Shark).LocalisedName;
        // A model without this effect is finished here; otherwise the effect is centred and shrunk
        // to 0.3.
        if (model.FindBelow(Sparks) is not { } sparks) return;
        sparks.LocalPosition = Vector3.Zero;
        ScaleParticleSystem(sparks, SparksScale);
    }

    private void ShowItem()
    {
        model = RewardModels.Accessory(Tier, m_item3D, 1);
        m_item3D.On = model.Alive();
        // An item without a model falls back to its icon; a pet does not.
        if (!model.Alive() && Tier.itemType == RechargeItemType.ItemType) ShowIcon();
        if (Tier.Item is not { } item) return;
        m_textName.Text = Localization.Get(item.NameLocalisationKey);
        m_itemInfo.Text = Localization.WithOwnCommas(ShopManager.GetGameplayEffectsForShopItem(item)?.GetItemText() ?? "");
        m_itemImage.On = m_itemInfo.Text != "";
    }

    /// <summary>Sizes and speeds of particles follow the scale of their object.</summary>
    public void ScaleParticleSystem(Thing effect, float scale)
    {
        // Particles that are switched off count too; without any, the scale is left alone.
        if (effect.GetBelow<ParticleView>(withInactive: true) != null) effect.LocalScale = new Vector3(scale);
    }

    public void OnInfoButtonClick()
    {
        if (Tier.itemType == RechargeItemType.SharkType) QZMShowSharkInfo.showSharkInfo(Tier.Shark);
        else if (Tier.Item is { } item)
        {
            var popup = PopupManager.Instance.GetPopup<Popup_BuyItem>(PopupManager.EPopupType.BuyItem);
            popup.Setup(item, null, false, false);
            // The popup for buying serves only to inform here, so its buy button is hidden before
            // it opens.
            popup.hideBuyButton();
            popup.ShowPopup(null);
        }
    }
}
