/*
 * Takes the week's player through radio, head upgrade, pub, expedition and the two reward roads.
 * Chance is removed by writing the wanted reward or shark into slot 0 before it is used. Amounts
 * are read from the screen before the claim and entered with Note, and AfterClaim follows each
 * claim. The heads won by ListenForHeads are what RaiseHead spends, so it has to run first.
 */
using System.Linq;
using QZM;

namespace SharkTide.GameTests;

/// <summary>Radio, darkroom, pub, expeditions and both roads.</summary>
public sealed partial class WeekTests
{
    private static QZMSharkHomeManager Home => QZMSharkHomeManager.Instance;

    private static QZMMenu_SharkHome OpenHome(SharkHomeType tab)
    {
        // The tab is set before the click, since the home opens at the one stored here.
        Home.m_SharkHomeType = tab;
        Click("BtnHome");
        return Menu<QZMMenu_SharkHome>();
    }

    /// <summary>Just what the first upgrade takes.</summary>
    private void ListenForHeads()
    {
        foreach (var sku in (string[])["mako", "nHead_1", "nHead_1"])
        {
            // Looks the reward up by its sku and hangs it in slot 0, the slot that ListenToRadio
            // plays, so the draw has no say.
            var reward = Home.m_sharkRewardConfig.SelectMany(static tier => tier.Values).First(entry => entry.mSku == sku);
            Home.m_sharkReward[0] = new() { mName = reward.mName, mSelfLevel = reward.mSelfLevel };
            ListenToRadio();
        }
    }

    private void ListenToRadio()
    {
        var station = OpenHome(SharkHomeType.sharkRadio).m_SH_SharkRadio[0];
        Click(station.BtnAD);
        Until(() => station.BtnGetReward.On);
        Settle();
        // Name and amount are read before the claim, because the claim puts a new reward in the
        // slot.
        Note(Home.GetRadioRedwardConfig(station.Title.Text)!.mSku, Number(station.RedAmount));
        Click(station.BtnGetReward);
        AfterClaim();
    }

    private void RaiseHead()
    {
        OpenHome(SharkHomeType.sharkCamera);
        Click("QZM_HOME_PHOTO_BTN01");
        for (var i = 0; i < 2; i++)
        {
            Click(World.Find<QZMSharkCamera_UpgradeHeads>()!.m_poolItemView.Single(view => view.m_shopItemIndex == i).Thing);
            Click("Btn_ToUpgrade");
        }
        Note("Coins", -Number(Seen("Lab_Cost")!.Get<Label>()!));
        Note("Heads", -2);
        Click("Btn_Upgrade");
        Click("Btn_OK");
        AfterClaim();
        Assert.Equal(2, QZMSharkCameraManager.Instance.HighestLevel(QZMSharkCameraManager.AllHeadNameCate.mako));
    }

    /// <summary>The reef shark works in the pub while the special shark is on the first expedition.</summary>
    private void WorkAndTravel()
    {
        OpenHome(SharkHomeType.sharkPub);
        // Whatever was drawn, it is one that he can take.
        Home.m_pubReward[0].mUseShark = nameof(SharkType.reef);
        // The home is left and opened again after the slot was changed, so that the poster clicked
        // next is for the reef shark.
        GoHome();
        Click(OpenHome(SharkHomeType.sharkPub).m_SH_SharkPub.m_pubViews[0].m_obj_BtnStartTask);
        Click("BtnSetOut");
        GoHome();
        SendExplorer();
        // Six hours pass with both sharks away, enough for the pub task and the expedition to be
        // claimed below.
        Date.Start += TimeSpan.FromHours(6);
        AfterClaim();

        var poster = OpenHome(SharkHomeType.sharkPub).m_SH_SharkPub.m_pubViews[0];
        Note(Home.GetPubRedwardConfig(poster.m_lab_Title.Text)!.mSku, Number(poster.m_lab_RedAmount));
        Click(poster.m_obj_BtnGetReward);
        AfterClaim();
        WelcomeExplorer();
    }

    private static ViewMissionDiscovery FirstExpedition()
    {
        MenuManager.Instance.openMissionDiscovery();
        Frames(15);
        return Menu<MenuMissionDiscovery>().Views[0];
    }

    private static void SendExplorer()
    {
        var card = FirstExpedition();
        // The expedition itself names the shark it wants, and the carousel is turned to that one
        // before BtnSend.
        var special = SharkStats.ParseSharkType(card.mission.specialCondition);
        Click(card.btnSelect);
        TurnTo(special);
        Click("BtnSend");
    }

    private void WelcomeExplorer()
    {
        var card = FirstExpedition();
        Note("Coins", Number(card.rewardCoins));
        Note("Gems", Number(card.rewardGems));
        Click("BtnClaim");
        AfterClaim();
    }

    private void WalkSevenDays()
    {
        Deza._Instance._InventoryManager.AddItemToInventory("REZ Vacuum", 1, false, SharkType.none);
        REZManager.Instance.OnGarbageCollected(null, 810);
        CollectOnRoad(tab: 0);
    }

    private void WalkRulersRoad()
    {
        var season = SharkInvadersManager.Instance;
        // The season has to be enabled and a run begun before defeats are reported; the three lost
        // fights then fill the road that is collected.
        season.mEnabledInSettings = true;
        season.TryEnableIt();
        season.OnGamePlay_GameRunInit();
        season.OnGamePlay_GameRunStarted();
        for (var i = 0; i < 3; i++) season.OnGamePlay_SuperSharkLose(season.SuperSharks[0]);
        CollectOnRoad(tab: 2);
    }

    private void CollectOnRoad(int tab)
    {
        RewardRoad Open()
        {
            QZMModeSelectPage.m_index = tab;
            Click("BtnMode");
            Click("BtnCollect");
            return Menu<QZMMenu_HegemonyRoad>().Thing.GetAllBelow<RewardRoad>().Single(static road => road.Thing.IsActive);
        }

        // The list begins with all coins and then all gems.
        var amounts = Open().m_scrollLeft.GetAllBelow<Label>().FindAll(static label => label.Text.StartsWith('x'));
        Assert.NotEmpty(amounts);
        // Zip pairs the first label with coins and the second with gems and ignores further ones.
        // They are read before BtnGet takes the rewards, and the road is then reopened to show
        // that nothing is left to get.
        foreach (var (kind, label) in ((string[])["Coins", "Gems"]).Zip(amounts)) Note(kind, Number(label));
        Click("BtnGet");
        AfterClaim();
        Open();
        Assert.Null(Seen("BtnGet"));
    }
}
