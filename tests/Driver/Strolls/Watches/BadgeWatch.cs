using System.Linq;
using QZM;

namespace SharkTide.Driver;

/// <summary>
/// A badge stands exactly when something waits behind it. What waits is what the screen behind it offers: at every visit that is
/// compared with the badge by which the player came, and when he is back with the one that he finds.
/// </summary>
public sealed class BadgeWatch : Watch
{
    private const int FramesToOpen = 8, FramesToFollow = 75, FramesOnTheWay = 300;

    private readonly Way[] ways =
    [
        new("the daily tasks", static () => Sign<DailySharkMissionButton>(static button => button.tipGO),
            static () => Open<MenuDailyShark>() is { Views.Count: > 0 } board ? Number(board.Views.Any(static note => note.claim.IsActive)) : null),
        new("the expeditions", static () => Sign<MissionDiscoveryEnter>(static button => button.Thing.GetBelow<NotificationGlobe>(withInactive: true)!.Thing),
            static () => Open<MenuMissionDiscovery>() is { Views.Count: > 0 } chart ? Number(chart.Views.Any(IsOfUse)) : null),
        new("the sharks' home", static () => Sign<QZMHomeButton>(static button => button.hintObj),
            static () => Home() is { } home ? Math.Max(AtRadio(home) ?? Number(home.m_hintSharkRadio), AtPub(home) ?? Number(home.m_hintSharkPub)) : null),
        new("the radio", static () => Home() is { } home ? Number(home.m_hintSharkRadio) : null,
            static () => Home() is { } home ? AtRadio(home) : null),
        new("the pub", static () => Home() is { } home ? Number(home.m_hintSharkPub) : null,
            static () => Home() is { } home ? AtPub(home) : null),
        new("the modes", static () => Sign<QZMModeButton>(static button => button.hintObj),
            // Whoever leaves the clean-up takes his rewards along; after a season that is over, the next one has something that he has not seen yet.
            static () => Open<QZMMenu_HegemonyRoad>() is { } modes && SharkInvadersManager.Instance.CurrentSeasonId >= 1
                ? Math.Max(AtCleanUp(modes), Math.Max(AtChallenges(modes), OnRoad(modes))) : null, isSeenThere: true),
        new("the clean-up", static () => Tabs()?.rezHintObj is { } hint ? Number(hint) : null,
            static () => Open<QZMMenu_HegemonyRoad>() is { } modes ? AtCleanUp(modes) : null),
        new("the invaders' challenges", static () => Tabs()?.invaderHintObj is { } hint ? Number(hint) : null,
            static () => Open<QZMMenu_HegemonyRoad>() is { } modes ? AtChallenges(modes) : null),
        new("the road of honor", static () => Tabs()?.newHintObj is { } hint ? Number(hint) : null,
            static () => Open<QZMMenu_HegemonyRoad>() is { } modes ? OnRoad(modes) : null),
        new("the cards", static () => CardButton.hasExclamation ? null : Sign<CardButton>(static button => button.exclamation),
            static () => Open<QZMMenu_MonthlyCard>() is { contentObj.On: true } cards && !BFOAPI.isSpinnerRunning
                ? Number(cards.weekly.btnClaim.CanUse || cards.monthly.btnClaim.CanUse) : null,
            // Until the server has told more, the button says what it said last.
            isSure: static () => isSettled && CardManager.Instance is { isRequesting: false, isFail: false }),
        new("the recharge rewards", static () => Panel() is { m_btnRechargePack: { IsActive: true } button } ? Sign(button) : null,
            // Who has stayed over the campaign's end may still take what he sees.
            static () => QZMApp.Instance.qzmIAPRechargeReward.enableRecharge && Open<Menu_RechargePackage>() is { } steps
                ? Number(Array.Exists(steps.m_rechargeItemList, static step => step.m_canRecv.IsActive)) : null,
            // A new campaign begins under his eyes, and what he has paid in it comes later.
            isSure: static () => QZMManager.Instance.totalRechargeCount > 0),
        new("the weekend gems", static () => Panel() is { randomPack: { Thing.IsActive: true } button } ? Sign(button.Thing) : null,
            // Whoever takes them closes the window with them.
            static () => Window<QZMPopupRandomPack>() is { content.IsActive: true } pack ? Number(pack.claimGems) : null, isSeenThere: true),
        // What the game could not hear of yet it cannot tell.
        new("the duels", static () => QZMPVPManager.Instance.KnowsAllResults && AtHome<QZMPVPButton>() is { } button ? Sign(button.Thing) : null,
            static () => Open<Menu_PVP>() is { } lobby ? Number(lobby.m_tips) : null),
        new("the records of the duels", static () => Open<Menu_PVP>() is { } lobby ? Number(lobby.m_tips) : null,
            static () => Window<Popup_PVPBattleRecord>() is { } records
                ? Number(records.Thing.GetAllBelow<QZMPVPBattleRecordView>().Exists(static record => record.m_resultTip.IsActive)) : null,
            // Whoever opens one has its reward when he is back.
            isSeenThere: true),
        // What he asks about is seen, and counted when its window closes.
        new("the shop", static () => Moment.IsAtHome || IsAtShelf ? NewsOf(Moment.Menu!) : null,
            static () => IsAtShelf && !isShelfOld ? News(Moment.Menu!.m_sharkEquip!) : null, isSeenThere: true),
    ];

    private static readonly Dictionary<Type, Component> parts = [];

    /// <summary>Time has jumped before the shelves, or a payment has opened something: they change only for the next visitor.</summary>
    private static bool isShelfOld;

    /// <summary>A menu that has just come is not on the screen yet. Later it has stood long enough to ask and to show what it was told.</summary>
    private static bool isShown, isSettled;

    private (UIMenu? Screen, int Windows, bool IsShop) place;
    private DateTime clock = Clock.UtcNow;
    private int calm, presses;
    private bool hasShopped;
    private (int Coins, int Gems) purse = PurseWatch.Purse;

    public BadgeWatch() => Interface.ButtonClicked += _ => presses++;

    public override void Look()
    {
        var now = (MenuManager.Instance.GetCurrentMenu.OrNone(), PopupManager.Instance.GetPopupsCount(), Moment.IsShopping);
        var isCalm = GameCommands.State == "InFrontEnd" && now == place && !GUIRoot.Instance.IsSpinnerEnabled() && !GUIRoot.Instance.topLayerChild().Alive();
        (place, calm) = (now, isCalm ? calm + 1 : 0);
        var hasJumped = Math.Abs((Clock.UtcNow - clock).TotalMinutes) > 1;
        clock = Clock.UtcNow;
        (isShown, isSettled) = (calm > 0, calm >= FramesToFollow);
        var hasPaid = purse != (purse = PurseWatch.Purse);
        isShelfOld = (isShelfOld || hasJumped || hasPaid) && Moment.IsShopping;
        hasShopped |= Moment.IsShopping;
        foreach (var way in ways)
        {
            if (hasJumped) way.Forget();
            if (way.Look(presses, calm >= FramesToOpen) is not var (badge, offer, when)) continue;
            Count("badges");
            if (badge == offer) continue;
            Complain((offer == 0 ? $"A badge calls the player to {way.Name} for nothing" : badge == 0 ? $"No badge tells of what waits at {way.Name}"
                : $"The badge tells a wrong number at {way.Name}") + $"\n{badge} instead of {offer}, {when}");
        }
    }

    /// <summary>He may end the game here, however he likes, and must not find the shop's badge again.</summary>
    public override void ComeHome()
    {
        if (!hasShopped) return;
        hasShopped = false;
        var (bag, save) = (Deza._Instance._InventoryManager, Deza._PersistenceManager.qzmPersistenceData);
        Expect("What was seen in the shop is not saved", Enumerable.Range(0, bag.GetShopItemInteractionsCount()).All(i =>
            !bag.GetShopItemInteractions(i).mDescriptionRead || save[$"ShopItemInteractions[{i}].descriptionRead"] is true));
    }

    /// <summary>In the main menu: a button that may have a badge.</summary>
    public static bool MayCall(Thing button)
    {
        bool IsPartOf<T>() where T : Component => button.GetAbove<T>().Alive();
        return IsPartOf<DailySharkMissionButton>() || IsPartOf<MissionDiscoveryEnter>() || IsPartOf<QZMHomeButton>() || IsPartOf<QZMModeButton>()
            || IsPartOf<CardButton>() || IsPartOf<QZMPVPButton>() || IsPartOf<QZMRandomPack>()
            || Moment.Menu is { m_buttonEquip: { } equip } && equip.Thing == button;
    }

    /// <summary>
    /// A button with a badge, and what waits where it leads. Both are numbers; "!" is 1. What cannot be seen at the moment is none.
    /// They are compared only when the player has done nothing between but to go there or back.
    /// </summary>
    private sealed class Way(string name, Func<int?> badge, Func<int?> offer, bool isSeenThere = false, Func<bool>? isSure = null)
    {
        private readonly record struct Sight(int Value, int Press, int Frame)
        {
            public bool IsFresh(int press) => press - Press <= 1 && Clock.FrameCount - Frame < FramesOnTheWay;
        }

        private Sight? lastBadge, lastOffer;
        private int? left;
        private int together, back, deafUntil;
        private bool isThere;

        public string Name => name;

        /// <summary>Time has jumped: a badge may take a moment to follow.</summary>
        public void Forget() => (lastBadge, lastOffer, left, deafUntil) = (null, null, null, Clock.FrameCount + FramesToFollow);

        public (int Badge, int Offer, string When)? Look(int press, bool isOpen)
        {
            var (seen, found) = (badge(), isOpen ? offer() : null);
            var (cameBy, wasThere) = (lastBadge, isThere);
            if (seen is { } sign && isShown && Clock.FrameCount > deafUntil && isSure?.Invoke() != false) lastBadge = new(sign, press, Clock.FrameCount);
            // A run may bring what was not there when he left.
            if (GameCommands.State != "InFrontEnd") left = null;
            // What is covered for a moment has not been left.
            if (!isOpen) return null;
            if (found is { } now)
            {
                (lastOffer, isThere) = (new(now, press, Clock.FrameCount), true);
                together = seen is { } beside && beside != now ? together + 1 : 0;
                if (seen != null) return together == FramesToFollow ? (seen.Value, now, "side by side") : null;
                return !wasThere && cameBy is { } before && before.IsFresh(press) ? (before.Value, now, "when the player came") : null;
            }
            if (seen == null) { left = null; return null; }
            // What only wants to be seen is less by the time he leaves.
            if (isThere) (left, back, isThere) = (!isSeenThere && lastOffer is { } last && last.IsFresh(press) ? last.Value : null, 0, false);
            if (left is not { } rest || ++back < FramesToFollow) return null;
            left = null;
            return (seen.Value, rest, "when he was back");
        }
    }

    // ---- what is seen

    private static int Number(bool isThere) => isThere ? 1 : 0;
    private static int Number(Thing badge) => Number(badge.IsActive);
    private static T? Open<T>() where T : UIMenu => PopupManager.Instance.GetPopupsCount() == 0 ? MenuManager.Instance.GetCurrentMenu.OrNone() as T : null;
    private static T? Window<T>() where T : Component => PopupManager.Instance.TopLayer.OrNone()?.Thing.GetBelow<T>();
    private static QZMMenu_MainPopup? Panel() => AtHome<QZMMenu_MainPopup>();

    /// <summary>Looked for once in each menu, since that takes a while.</summary>
    private static T? AtHome<T>() where T : Component
    {
        if (!Moment.IsAtHome) return null;
        if (parts.GetValueOrDefault(typeof(T)).OrNone() is not { } part)
        {
            if (Moment.Menu!.Thing.Parent!.GetBelow<T>() is not { } found) return null;
            parts[typeof(T)] = part = found;
        }
        return part.Thing.IsActive ? (T)part : null;
    }

    /// <summary>For buttons that keep no badge of their own to ask for.</summary>
    private static int Sign(Thing button) => Number(button.GetAllBelow<Label>().Exists(static label => label.Text == "!"));

    /// <summary>With its tabs: some of its screens cover them.</summary>
    private static QZMMenu_SharkHome? Home() => Open<QZMMenu_SharkHome>() is { m_content_Bottom.On: true } home ? home : null;

    private static QZMModeSelectPage? Tabs() => Open<QZMMenu_HegemonyRoad>()?.Thing.GetBelow<QZMModeSelectPage>();

    private static int? Sign<T>(Func<T, Thing> badge) where T : Component =>
        AtHome<T>() is { } button ? Number(badge(button)) : null;

    /// <summary>A shark is back, or one that is at home may go.</summary>
    private static bool IsOfUse(ViewMissionDiscovery card) => card.btnClaim.IsActive
        || card.MainButton.Alive() && (BFOMissionDiscovery.IsFree(card.mission.baseCondition) || BFOMissionDiscovery.IsFree(card.mission.specialCondition));

    private static int? AtRadio(QZMMenu_SharkHome home) => home.m_SH_SharkRadio.Thing.IsActive
        ? Number(Enumerable.Range(0, QZMSharkHomeManager.Slots).Any(slot => home.m_SH_SharkRadio[slot].BtnGetReward.IsActive)) : null;

    private static int? AtPub(QZMMenu_SharkHome home) => home.m_SH_SharkPub.Thing.IsActive
        ? Number(home.m_SH_SharkPub.m_pubViews.Any(static view => view.m_obj_BtnGetReward.IsActive)) : null;

    private static int AtCleanUp(QZMMenu_HegemonyRoad modes) =>
        Number(modes.Thing.GetBelow<QZMMenu_SevenDChallenge>(withInactive: true) is { m_road.CanTakeAnything: true });

    private static int AtChallenges(QZMMenu_HegemonyRoad modes) =>
        Number(QZMModeSelectPage.m_HegemonyRoadenabled && modes.m_challengesView.Any(static view => view.Thing.On && view.m_anchorClaim.On));

    private static int OnRoad(QZMMenu_HegemonyRoad modes) =>
        Number(QZMModeSelectPage.m_HegemonyRoadenabled && (modes.m_road.CanTakeAnything || modes.m_objGetHonorHint.On));

    private static bool IsAtShelf => Moment.IsShopping && Moment.IsUncovered;

    /// <summary>The menu keeps it up to date behind the shop.</summary>
    private static int? NewsOf(UIMenu_Main menu) => menu.m_buttonEquip is not { Thing.On: true } button ? null
        : (int?)Numbers.In(button.Thing.FindBelow("AnchorNotification")?.GetBelow<Label>(withInactive: true)?.Text ?? "") ?? 0;

    /// <summary>The prize of a contest that has just ended keeps its place on the shelf, but is no news.</summary>
    private static int News(UIMenu_Main_SharkEquip shop) => Enumerable.Range(0, (int)Category.Count).Sum(category =>
        shop.GetCategoryItemsList((Category)category)!.Count(item => UIMenu_Main_SharkEquip.ShopItemIsNew(item) && shop.ShopItemCanBePopuplated(item)));
}
