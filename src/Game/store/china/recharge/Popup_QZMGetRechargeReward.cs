/*
 * Puts a claimed reward, or the currency paid in its place, on the top layer until the player
 * closes it. The static show makes the popup from its template; Init picks the layout, fills it
 * and plays the icon's tween. Only when the tween has ended does the model appear and closing
 * become possible. The selection moves away from what lies below on opening, and is given back on
 * closing.
 */
using static IAPRechargeRewards_CN;

namespace QZM;

/// <summary>Shows, over everything, what a tier of the recharge campaign has brought, or what it paid instead.</summary>
public sealed class Popup_QZMGetRechargeReward : Component
{
    private const float m_scaleDiff = 2;

    /// <summary>Both layouts hold "ItemIcon", "3D_item", "Image_item" and "Text_Name".</summary>
    [Stored] public Thing normalObj = null!, conversionObj = null!;
    [Stored] public Thing conversionCoinImage = null!, conversionGemImage = null!;
    [Stored] public Label conversionTextName = null!;

    private Tween m_itemIcon = null!;
    private Thing m_item3D = null!;
    private Image m_imageItem = null!;
    private Label m_textName = null!;
    private Thing? model, selectedBefore;
    private bool m_canClosed;

    public static void show(RechargeRewardInfo? rewardInfo, IAPRechargeRewards_CN rechargeConfig, bool isConversion) =>
        GUIRoot.Instance.AddToTopLayer(Templates.Get(PrefabPath.tipRewardRecharge)!).Get<Popup_QZMGetRechargeReward>()!.Init(rewardInfo, isConversion);

    private void Init(RechargeRewardInfo? tier, bool isConversion)
    {
        // Keys must not go on pressing the buttons below.
        (selectedBefore, Interface.Selected) = (Interface.Selected, Thing.GetBelow<Button>()?.Thing);
        // Goes first, because it also fills the fields for icon, model, image and text that the
        // steps below use.
        UseLayout(isConversion);
        // Without a tier there is no tween to wait for, so the popup can be closed at once.
        if (tier == null)
        {
            (m_itemIcon.Thing.On, m_canClosed) = (false, true);
            return;
        }
        if (isConversion) ShowConversion(tier);
        m_itemIcon.Thing.LocalScale = Vector3.Zero;
        ShowReward(tier);
        Show(model, false);
        m_itemIcon.Play(() =>
        {
            m_canClosed = true;
            Show(model, true);
        });
    }

    private void UseLayout(bool isConversion)
    {
        (normalObj.On, conversionObj.On) = (!isConversion, isConversion);
        var layout = isConversion ? conversionObj : normalObj;
        (m_itemIcon, m_item3D) = (layout.FindBelow("ItemIcon")!.Get<Tween>()!, layout.FindBelow("3D_item")!);
        (m_imageItem, m_textName) = (layout.FindBelow("Image_item")!.Get<Image>()!, layout.FindBelow("Text_Name")!.Get<Label>()!);
    }

    private void ShowConversion(RechargeRewardInfo tier)
    {
        conversionCoinImage.On = tier.conversionKey == RechargeRewardInfo.Coins;
        conversionGemImage.On = tier.conversionKey == RechargeRewardInfo.Gems;
        conversionTextName.Text = Amount(tier.conversionCount, tier.conversionKey);
    }

    private static string Amount(int count, string currency) => StoreWords.Amount(count, isGems: currency == RechargeRewardInfo.Gems);

    private void ShowReward(RechargeRewardInfo tier)
    {
        // Currency and consumables have no model, and a missing template gives null as well;
        // m_item3D then stays off.
        model = tier.itemType switch
        {
            RechargeItemType.SharkType => RewardModels.Make("Prefabs/MenuSharks/PF_MenuShark" + tier.Shark, tier, m_item3D, m_scaleDiff),
            RechargeItemType.PetType or RechargeItemType.ItemType => RewardModels.Accessory(tier, m_item3D, m_scaleDiff),
            _ => null,
        };
        m_item3D.On = model.Alive();
        // The icon stands in for the missing model of an item, but not of a shark or a pet: those
        // show no picture.
        m_imageItem.Thing.On = !model.Alive() && tier.itemType is not (RechargeItemType.SharkType or RechargeItemType.PetType);
        if (m_imageItem.Thing.On) m_imageItem.Sprite = tier.Icon;
        // A shark without a model gets no name; a consumable shows its count too, such as ×3 for
        // an itemCount of 3.
        m_textName.Text = tier.itemType switch
        {
            RechargeItemType.SharkType => model.Alive() ? QZMTool.sharkStats(tier.Shark).LocalisedName : "",
            RechargeItemType.CurrencyType => Amount(tier.itemCount, tier.itemKey),
            RechargeItemType.ConsumablesType => $"{tier.Item?.LocalisedName} ×{tier.itemCount}",
            _ => tier.Item?.LocalisedName ?? "",
        };
    }

    protected override void Frame() { if (UIJoystickLayer.IsBackPressedOnSheet()) OnImageClosedClick(); }

    public void OnImageClosedClick()
    {
        if (!m_canClosed) return;
        Thing.Remove();
        // A claim button is off by now, since onClaimed redraws the tier before it opens this
        // popup; what is inactive or gone is not selected again.
        Interface.Selected = selectedBefore is { IsActive: true } && selectedBefore.Alive() ? selectedBefore : null;
    }
}
