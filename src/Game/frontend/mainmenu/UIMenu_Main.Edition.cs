/*
 * Adds the edition's own buttons, tips and panel to the main menu and keeps them in step with the
 * shark in the middle. MountEdition does the building: it creates the parts, moves pieces of the
 * panel qzmMenu under the menu's own anchors and registers for changes of the screen's shape.
 * ShowEdition then decides for m_currentShark what is visible and where keys and gamepad lead. The
 * panel and several of the parts may be missing, so the code tests for them before use.
 */
using QZM;

/// <summary>What the edition mounts on the menu, and how it follows the shark in the middle.</summary>
public partial class UIMenu_Main
{
    private const float DailyGroupY = -526, EquipTurn = 15, EquipTextSize = 42, PlayTextSize = 45, TipAside = -150;

    /// <summary>On a narrower screen the levels would run into the purse.</summary>
    private const float WideEnough = 1.74f;

    private static readonly Vector2 equipMove = new(580, 368), equipGlobeMove = new(130, 0), equipFaceAt = new(-4, -4);

    private AutonymRewardBtn? autonymReward;

    /// <summary>
    /// The order matters. The panel must exist before OfPanel can search it, both tips before
    /// HideUnderTips can hand them a button, and the home button, found in MovePanelParts, before
    /// MountPub passes it to the pub's entrance.
    /// </summary>
    private void MountEdition()
    {
        MountCorners();
        qzmMenu = QZMMenu.createOnMenu("prefabs/QZMMenu_Main", this)?.Get<QZMMenu_MainPopup>();
        Show(OfPanel<QZMWeibo>(), false);
        RestyleEquipButton();
        BFOAPI.modifyFontSize(m_buttonPlay!.Thing.GetBelow<Label>(withInactive: true)!, PlayTextSize);
        discoveringTip = DiscoveringTip.createOn(m_buttonPlayAnchor!, this);
        m_PubTaskTip = PubTaskTip.createOn(m_buttonPlayAnchor!, this);
        HideUnderTips(m_buttonPlay.Thing);
        MovePanelParts();
        MissionDiscoveryEnter.createOn(m_buttonEquipAnchor!, this);
        // Sets the scale for the present shape at once; the registration below is for later
        // changes.
        EventFired("");
        QZMManager.Instance.registerResolutionChanged(this);
        ReplaceEvolveButton();
        MountPub();
    }

    /// <summary>
    /// Finds parts that are switched off as well. Without a panel it gives null, which
    /// MovePanelParts takes as "leave the menu's own button alone".
    /// </summary>
    private T? OfPanel<T>() where T : Component => qzmMenu.OrNone()?.Thing.GetBelow<T>(withInactive: true);

    private void MountCorners()
    {
        // Just the button goes. Its parent stays, because it carries the two buttons created
        // below.
        Show(m_dailyRewardButton, false);
        var daily = m_dailyRewardButton!.Parent!;
        daily.Get<Area>()!.Offset = daily.Get<Area>()!.Offset with { Y = DailyGroupY };
        DailySharkMissionButton.createOn(daily, this);
        BFOCrossPromotionButton.createOn(daily, this);
        autonymReward = AutonymRewardBtn.createOn(Thing, this);
        ButtonAgeHint.createOn(m_contentSharkSelect!, this);
    }

    /// <summary>The panel's face takes the place of the button's own, and hears the pointer for it.</summary>
    private void RestyleEquipButton()
    {
        // Without a panel or a face the button keeps its old look and place, since nothing has
        // been touched yet.
        if (qzmMenu.OrNone()?.equip.OrNone() is not { } face || m_buttonEquip!.Get<Area>() is not { } area) return;
        var button = area.Thing;
        button.FindBelow(Badges)!.Get<Area>()!.Offset += equipGlobeMove;
        button.Get<UIColorFX>()?.Remove();
        button.Get<Image>()?.Remove();
        Mount(face.Thing, button, equipFaceAt).SiblingIndex = 0;
        // The button's own Image has just been removed, so without this nothing of the new face
        // would be set to catch the pointer.
        if (qzmMenu!.equipGraphic.Alive()) qzmMenu.equipGraphic.IsTouchable = true;
        // Move and turn are added to what the layout holds, so running this twice would shift the
        // button twice.
        area.Offset += equipMove;
        button.LocalAngles += new Vector3(0, 0, EquipTurn);
        BFOAPI.modifyFontSize(button.Child("Text")!.Get<Label>()!, EquipTextSize);
    }

    private static Thing Mount(Thing part, Thing group, Vector2 at = default)
    {
        // The part drops its old place on the screen and is laid out from its new group, with an
        // offset of zero unless one is given.
        part.SetParent(group, keepWorldPose: false);
        part.Get<Area>()!.Offset = at;
        return part;
    }

    private void HideUnderTips(Thing button)
    {
        if (discoveringTip.Alive()) discoveringTip.addHidden(button);
        if (m_PubTaskTip.Alive()) m_PubTaskTip.addHidden(button);
    }

    private void MovePanelParts()
    {
        if (!qzmMenu.Alive()) return;
        if (OfPanel<QZMPVPButton>() is { } duels)
        {
            HideUnderTips(Mount(duels.Thing, m_buttonEquipAnchor!));
            duels.PutPropertyUIToManager();
        }
        qzmMenu.pvpPoint!.SetParent(m_buttonsCostBox, keepWorldPose: false);
        qzmMenu.giftShark!.SetParent(m_contentSharkSelect, keepWorldPose: false);
        qzmMenu.m_rightGrid!.Thing.SetParent(m_contentSharkSelect, keepWorldPose: false);
        m_buttonPhoto!.Parent!.Get<Row>()!.Spacing = Vector2.Zero;
        if (OfPanel<QZMModeButton>() is { } modes)
        {
            // The old button is hidden only when the panel brings one to replace it.
            Show(m_rezPlayButton!.Child("BtnPlayREZ"), false);
            HideUnderTips(Mount(modes.Thing, m_rezPlayButton));
        }
        // This return ends the whole method when there is no home button, so a step that does not
        // concern that button belongs above it.
        if (OfPanel<QZMHomeButton>() is not { } home) return;
        // Kept in a field because Frame shows or hides it from then on.
        m_SharkHomeButton = Mount(home.Thing, m_rezPlayButton!.Parent!);
        m_SharkHomeButton.SiblingIndex = 0;
        HideUnderTips(m_SharkHomeButton);
    }

    /// <summary>Evolved forms are sold on a screen of their own.</summary>
    private void ReplaceEvolveButton()
    {
        // The old children are switched off before the new entrance is created, or the loop would
        // switch that off too. The anchor itself stays, as ShowEdition still asks whether it is
        // shown.
        foreach (var child in m_buttonEvolveAnchor!.Children) child.On = false;
        m_buttonEvolveAnchor.Get<Area>()!.Size = Vector2.Zero;
        VaderEduEnter.createOn(m_buttonEvolveAnchor, this);
    }

    private void MountPub()
    {
        if (SharkPubEnter.createOn(m_buttonEquipAnchor!, this) is { } pub)
        {
            m_btnSharkPubEnter = pub.Thing;
            pub.m_QZMHomeButton = m_SharkHomeButton.OrNone()?.Get<QZMHomeButton>();
        }
        m_SharkPubStop = SharkPubStop.createOn(m_buttonEquipAnchor!, this);
    }

    /// <summary>The screen has changed its shape. Bars around the picture do not count.</summary>
    public void EventFired(string text)
    {
        if (!m_sharkProgress.Alive()) return;
        // The share is squared, so narrow screens shrink the levels quickly: 4:3 gives 1.333 /
        // 1.74 = 0.766 and a scale of about 0.59. At 16:9 the quotient is above 1 and is cut to 1.
        // The scale is set, not multiplied, so repeated calls do not add up.
        var share = MathF.Min(1, Interface.Size.X / Interface.Size.Y / WideEnough);
        m_sharkProgress.Thing.Parent!.LocalScale = new Vector3(share * share);
    }

    public void freshAppleSignButton() { if (qzmMenu.Alive()) qzmMenu.freshAppleSignButton(); }

    /// <summary>The shop needs the whole screen. The panel stays awake meanwhile, for its countdowns.</summary>
    private void ShowEditionPanel(bool isShown)
    {
        Show(autonymReward, isShown);
        if (!qzmMenu.Alive()) return;
        var group = qzmMenu.Thing.GetOrAdd<Group>();
        // Opacity alone would leave unseen buttons that still answer, so the group is closed to
        // input as well.
        group.Opacity = isShown ? 1 : 0;
        group.IsInteractable = isShown;
        group.IsTouchable = isShown;
    }

    // ---- for the shark in the middle

    private void ShowEdition()
    {
        // Cost box and anchors must already be set for this shark, because the steps here read
        // whether they are shown. A recharge shark then loses the cost box that ShowPointShop has
        // just arranged.
        ShowPointShop();
        ShowGifts();
        var isFree = ShowTips();
        Show(m_buttonEquip, isFree);
        Show(m_SharkPubStop, !isFree);
        if (!isFree) LeadKeysToStop();
        // Expeditions are looked up under the basic form, so an evolved shark is asked for by the
        // name of its base.
        var isAway = QZMManager.Instance.missionDiscovery.isExploring(SharkStats.GetBasicSharkFromEvolved(m_currentShark).ToString());
        Show(m_btnSharkPubEnter, !IsShown(m_buttonEvolveAnchor) && !isAway && !QZMSharkHomeManager.SharkIsInPub(m_currentShark));
    }

    /// <summary>Play has made way for a tip, and would leave keys and gamepad with nothing.</summary>
    private void LeadKeysToStop()
    {
        if (!m_SharkPubStop.Alive() || m_SharkPubStop.Thing.GetBelow<Button>() is not { } stop) return;
        LeadKeysTo(stop);
        if (!HasPlaceOfHisOwn) ButtonSelectedByDefault = stop.Thing;
    }

    /// <summary>Tells whether the shark is neither on an expedition nor in the pub.</summary>
    private bool ShowTips()
    {
        var x = IsShown(m_buttonEquipAnchor) ? TipAside : 0;
        // Hidden first, because a shark on an expedition leaves this method before the pub tip is
        // checked, and the tip of the shark before would stay.
        m_PubTaskTip.OrNone()?.hide();
        if (discoveringTip.Alive())
        {
            discoveringTip.setOffset(x, null);
            // A check that gives true means the shark is free of that task. The expedition is
            // asked first, and a tip that could not be created counts as free.
            if (!discoveringTip.check()) return OfferToStop(isInPub: false);
        }
        if (!m_PubTaskTip.Alive()) return true;
        m_PubTaskTip.setOffset(x, null);
        return m_PubTaskTip.check() || OfferToStop(isInPub: true);
    }

    private bool OfferToStop(bool isInPub)
    {
        if (m_SharkPubStop.Alive()) m_SharkPubStop.InitStopType(isInPub);
        // The constant answer lets ShowTips return this call directly as "not free".
        return false;
    }

    private void ShowPointShop()
    {
        if (!IsShown(m_buttonsCostBox)) return;
        var isForPoints = QZMPointShopManager.Instance.isItem(m_currentShark.ToString());
        if (qzmMenu.Alive()) Show(qzmMenu.pvpPoint, isForPoints);
        // Set in both directions, so that the buttons come back when the player moves from a shark
        // sold for points to an ordinary one.
        Show(m_buttonBuyWithCoins, !isForPoints);
        Show(m_buttonBuyWithGems, !isForPoints);
        if (!isForPoints) return;
        // No best score ever opens it for coins.
        Show(m_growFirst.OrNone()?.Thing.Parent, false);
        LeadKeysTo(qzmMenu.OrNone()?.pvpPoint.OrNone()?.Get<Button>());
    }

    private void ShowGifts()
    {
        if (!qzmMenu.Alive()) return;
        var progress = m_currentSharkStats.progress;
        // A gift is offered while both locks are on and a pack exists for the shark; once it can
        // be bought, the offer goes.
        Show(qzmMenu.giftShark, progress is { playLocked: true, buyLocked: true }
            && QZMMenu_MainPopup.GiftPackOf(m_currentShark) != null);
        var isReward = QZMApp.Instance.qzmIAPRechargeReward.isLocked(m_currentShark);
        Show(qzmMenu.btnGetSharkViaRecharge, isReward);
        if (!isReward) return;
        // The recharge button replaces both the lock and the prices. For other sharks the return
        // above leaves these two as they were.
        Show(m_buttonLockedAnchor, false);
        Show(m_buttonsCostBox, false);
        LeadKeysTo(qzmMenu.btnGetSharkViaRecharge.OrNone()?.Get<Button>());
    }
}
