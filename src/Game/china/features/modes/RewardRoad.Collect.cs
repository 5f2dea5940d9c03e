/*
 * Fills, shows and pays out the panel on which reached rewards are collected. Two counts drive it,
 * m_rewardsToGive and m_iapRewardsToGive: each says how many steps from the start of its track are
 * reached, and steps already given are skipped within that range. ShowSteps sets them, so it must
 * run before the panel can open. OnButton_Collect opens it through SetCollectRoot, which decides
 * between collecting and offering the pass; OnButton_CollectGet pays, saves, and only then resets
 * the counts and reports.
 */
using System.Linq;
using Reward = LiveEventCollectablesManager.LiveEventCollectables.Reward;

namespace QZM;

/// <summary>The panel with two lists: what can be taken now, and what the pass adds.</summary>
public sealed partial class RewardRoad
{
    private const float BuyBesideGet = 343, GetBesideBuy = -348.4f, OpacityOfLocked = 0.5f;

    public void OnButton_Collect()
    {
        if (!IsAnythingWaiting) { m_buttonCollect.IsInteractable = false; return; }
        SetCollectRoot();
        m_labBuyPrice.Text = string.Format(Localization.Get("QZM_MOD_BTN05"), iap_buyPrice);
        m_rootCollect.On = true;
        UIJoystickLayer.BeginAt((m_btnCollectGet.Thing.On ? m_btnCollectGet : m_btnCollectClose).Thing);
    }

    public void OnButton_CollectClose() => m_rootCollect.On = false;

    public void SetCollectRoot()
    {
        // The lists are built anew on each call, also when the pass is bought while the panel is
        // open. The entries are copied into an array first, because removing them changes the
        // Children being walked.
        foreach (var entry in (Thing[])[.. m_scrollLeft.Children, .. m_scrollRight.Children]) entry.RemoveNow();
        // With nothing free to take, the panel only shows what the pass would bring.
        var isOffer = !iap_buy && m_rewardsToGive == 0;
        m_objOnlyNotBuy.On = m_objBottomTip.On = isOffer;
        m_objRightIcon.On = m_btnCollectGet.Thing.On = !isOffer;
        (m_objAllColledted.On, m_btnIapBuy.Thing.On) = (iap_buy && m_rewardsToGive == 0, !iap_buy && product != null);
        // Who comes for his rewards is not at a counter.
        m_paidSide.Opacity = iap_buy || isOffer ? 1 : OpacityOfLocked;
        MoveTo(m_btnCollectGet, m_btnIapBuy.Thing.On ? GetBesideBuy : 0);
        MoveTo(m_btnIapBuy, isOffer ? 0 : BuyBesideGet);
        m_panelTitle.SetKey(isOffer ? "QZM_MOD_PASS" : "QZM_MOD_BTN07");
        m_labLeftTitle.Text = Localization.Get(isOffer ? "QZM_MOD_TITLE07" : "QZM_MOD_TITLE05");
        m_labRightTitle.Text = Localization.Get(isOffer ? "QZM_MOD_TITLE08" : "QZM_MOD_TITLE06");
        // With 4 paid steps reached and none given, an offer lists those 4 on the left and the
        // whole paid track on the right. Otherwise the left holds free rewards and the right the
        // paid ones reached.
        ShowCanCollectIapRewards(m_scrollLeft, isOffer ? m_iapRewardsToGive : m_rewardsToGive, isOffer ? Paid : Free);
        if (isOffer) List(m_scrollRight, Paid);
        else ShowCanCollectIapRewards(m_scrollRight, m_iapRewardsToGive, Paid);
    }

    /// <summary>
    /// The count must not exceed the length of the track, or the range throws.
    /// </summary>
    private void ShowCanCollectIapRewards(Thing parent, int rewardMaxIndex, List<Reward> rewards) =>
        List(parent, rewards[..rewardMaxIndex].FindAll(static step => !step.mGiven));

    /// <summary>All coins, all gems, then the items.</summary>
    private void List(Thing parent, List<Reward> steps)
    {
        var (coins, gems, items) = (0, 0, new List<ShopManager.ShopItem>());
        foreach (var step in steps) if (CalCollectRewards(step, ref coins, ref gems) is { } item) items.Add(item);
        if (coins != 0) AddEntry(parent, new RewardFace(RewardFace.Coins, coins));
        if (gems != 0) AddEntry(parent, new RewardFace(RewardFace.Gems, gems));
        foreach (var item in items) AddEntry(parent, new RewardFace(item.id, 1, item));
    }

    private static ShopManager.ShopItem? CalCollectRewards(Reward reward, ref int coins, ref int gems)
    {
        var face = RewardFace.Of(reward);
        if (face.Sku == RewardFace.Coins) coins += face.Amount;
        if (face.Sku == RewardFace.Gems) gems += face.Amount;
        return face.Item;
    }

    private void AddEntry(Thing parent, RewardFace face)
    {
        var entry = Templates.Make(m_rootItem, under: parent);
        var text = entry.Children[1].Get<Label>()!;
        face.ShowOn(entry.Children[0].Get<Image>()!, text);
        if (face.Item == null) text.Text = "x" + text.Text;
        entry.On = true;
    }

    /// <summary>Whoever collects without having opened the panel has not read what it is.</summary>
    public QZMTipItemView.TipItem[] ThingsToCollect
    {
        get
        {
            // Reached paid steps join only with the pass; rewards whose face has no Item drop out
            // below.
            List<Reward> steps = [.. Free[..m_rewardsToGive], .. iap_buy ? Paid[..m_iapRewardsToGive] : []];
            return [.. steps.FindAll(static step => !step.mGiven).Select(RewardFace.Of).Where(static face => face.Item != null)
                .Select(static face => new QZMTipItemView.TipItem { info = face.Item!.LocalisedName, sprite = Atlas.GetShopItem(face.Item) })];
        }
    }

    public void OnButton_CollectGet()
    {
        var (coins, gems, origin) = (0, 0, Vector3.Zero);
        void Pay(List<Reward> track, int reached, Thing from, bool isFree)
        {
            foreach (var step in track[..reached].FindAll(static step => !step.mGiven))
            {
                // The last step paid decides: when both tracks pay, the summed coins and gems fly
                // from the right list.
                origin = from.Position;
                if (IsOfInvaders) Jam.GiveRewardBYInvader(step, origin, isFree, ref coins, ref gems);
                else Jam.GiveRewardBYGGJ(step, origin, isFree, ref coins, ref gems);
            }
        }
        Pay(Free, m_rewardsToGive, m_scrollLeft, true);
        if (iap_buy) Pay(Paid, m_iapRewardsToGive, m_scrollRight, false);
        if (coins > 0) Payout.Fly(false, coins, origin);
        if (gems > 0) Payout.Fly(true, gems, origin);
        Deza.SaveGame(false);
        // Without the pass the paid count stays. From 3 free and 3 paid steps reached it goes to 0
        // and 3, so the collect button still works and the panel next opens as an offer.
        ShowSteps(0, iap_buy ? 0 : m_iapRewardsToGive);
        m_rootCollect.On = false;
        Collected?.Invoke();
    }
}
