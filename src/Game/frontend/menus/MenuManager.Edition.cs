/// <summary>The screens of the edition. Those that show sharks of their own send the ones behind the menu away.</summary>
public sealed partial class MenuManager
{
    /// <summary>
    /// The first keeps the id of the offer that the collected progress belongs to, the second the
    /// progress itself; OpenRechargePackage clears the second when the first no longer matches.
    /// </summary>
    private const string RechargeId = "qzm.recharge.ID", RechargeProgress = "qzm.recharge";

    public void OpenMenuSharkInvaders()
    {
        OpenMenu(EMenuType.SharkInvaders);
        QZM.QZMModeButton.UpdateNotification();
    }

    public void OpenMenuSharkRadio()
    {
        OpenMenu(EMenuType.MenuSharkHome);
        QZM.QZMHomeButton.UpdateNotification();
    }

    /// <summary>
    /// The flag is set before Open, so that it already holds while the screen is being opened. This
    /// method does not set it back: openSelectExplorer and backMain turn it on for the screens they
    /// open.
    /// </summary>
    private T OpenWithoutSharks<T>(EMenuType menuType) where T : UIMenu
    {
        showSharkCarousel = false;
        return Open<T>(menuType);
    }

    public void OpenPrivilegeCard() => OpenWithoutSharks<UIMenu>(EMenuType.QZMMenu_MonthlyCard);
    public void OpenPVP() => OpenWithoutSharks<UIMenu>(EMenuType.Menu_PVP);
    public void openDailyShark() => OpenWithoutSharks<UIMenu>(EMenuType.MenuDailyShark);
    public void openMissionDiscovery() => OpenWithoutSharks<UIMenu>(EMenuType.MenuMissionDiscovery);
    public void openCrossPromotion() => OpenWithoutSharks<UIMenu>(EMenuType.MenuCrossPromotion);
    public void openPVPEquip(SharkType pvpShark) => OpenWithoutSharks<QZM.PVPEquip>(EMenuType.PVPEquip).setup(pvpShark);

    public void OpenPVPPointShop(EMenuType from)
    {
        lastMenu = from;
        OpenWithoutSharks<UIMenu>(EMenuType.Menu_PVPPointShop);
    }

    /// <summary>
    /// The camera is put back before the screen opens; Setup has to wait for the menu that the
    /// opening returns.
    /// </summary>
    public void OpenPVPProcess(bool isGems, QZM.QZMPvpSharkConfig pvpSharkConfig)
    {
        QZM.QZMSharkPosition.resetSharkCameraPosition();
        OpenWithoutSharks<QZM.Menu_PVPProcess>(EMenuType.Menu_PVPProcess).Setup(isGems, pvpSharkConfig);
    }

    public void OpenPVPResult(QZM.QZMMatchVO match)
    {
        QZM.QZMSharkPosition.resetSharkCameraPosition();
        OpenWithoutSharks<QZM.Menu_PVPResult>(EMenuType.Menu_PVPResult).Setup(match);
    }

    public void openVaderEdu(SharkType sharkType)
    {
        QZM.QZMSharkPosition.resetSharkCameraPosition();
        OpenWithoutSharks<QZM.MenuVaderEdu>(EMenuType.MenuVaderEdu).setup(sharkType);
    }

    /// <summary>
    /// Null when the menu that opened is of another type, so a caller has to test it.
    /// </summary>
    public QZM.QZMMenuDino? openMenuDino() => OpenMenu(EMenuType.QZMMenuDino) as QZM.QZMMenuDino;

    public void openSelectExplorer(QZM.MissionData mission, bool isAd)
    {
        // Turned on here because a screen opened through OpenWithoutSharks may have left it off.
        showSharkCarousel = true;
        Open<QZM.MenuSelectExplorer>(EMenuType.MenuSelectExplorer).setup(mission, isAd);
    }

    // ---- offers for those who pay

    /// <summary>A new offer begins with nothing collected.</summary>
    public void OpenRechargePackage()
    {
        // Leaves before the stored progress is touched, so that trying to open the offer clears
        // nothing.
        if (QZMApp.Instance.qzmIAPRechargeReward.needUpdate)
        {
            QZM.QZMPopupMessage.show("QZM_RECHARGE_VERSIONLOW_TITLE", "QZM_RECHARGE_VERSIONLOW_CONTENT", QZM.QZMPopupMessage.ContentIconType.Insular,
                QZM.QZMPopupMessage.TitleIconType.Warning);
            return;
        }
        var offer = QZM.QZMManager.Instance.rechargeID;
        // An offer of 0 clears nothing. With 3 stored and 4 now offered, the progress is dropped
        // and 4 is stored; the next opening finds 4 equal to 4 and keeps what was collected since.
        if (offer != 0 && QZM.QZMTool.getUserDataByKey(RechargeId, 0) != offer)
        {
            QZM.QZMTool.resetUserDataDictionaryByKey(RechargeProgress);
            QZM.QZMTool.setUserDataByKey(RechargeId, offer);
        }
        OpenWithoutSharks<UIMenu>(EMenuType.Menu_RechargePackage);
    }

    /// <summary>Opens the offer while it runs; else tells when it does.</summary>
    public void tryOpenRecharge()
    {
        const double secondsOfADay = 24 * 3600;
        // A null text stands for a running offer. Days are rounded up: 90000 seconds are 1.04 days
        // and are told as 2, while 3600 seconds are told as 1.
        var text = QZMApp.Instance.qzmIAPRechargeReward.getRechargeActivityType(out var secondsUntilStart) switch
        {
            ActivityType.Running => null,
            ActivityType.ComingSoon => string.Format(Localization.Get("FE_RECHARGE_BTN_TIP01"), (int)Math.Ceiling(secondsUntilStart / secondsOfADay)),
            ActivityType.Over => Localization.Get("FE_RECHARGE_BTN_TIP02"),
            _ => Localization.Get("FE_RECHARGE_BTN_TIP00"),
        };
        if (text == null) OpenRechargePackage();
        else PopupManager.Instance.ShowNotification(text, null);
    }
}
