/// <summary>Rewards that the sibling's calendar sends here. Anybody can make such a link: it only names a day of the configuration.</summary>
public sealed partial class XpromoManager
{
    public sealed record IncomingReward(string mGame, int mDay, string mABgroup, string mDeepLink);

    private const string GameKey = "xPromo.incoming.game", DayKey = "xPromo.incoming.day", GroupKey = "xPromo.incoming.abGroup",
        LinkKey = "xPromo.incoming.deepLink";

    /// <summary>Also in the save, which holds the reward: it and the preferences are two files, and the game may end between them.</summary>
    private int mIncomingDayGiven;

    private string GivenKey => $"xPromo.exp.{mExperiment}.day";

    public void Init() => LoadPendingRewards();

    public void OnDeepLinkReceived(string? game, int day, string? abGroup, string? deepLink)
    {
        if (!Accept(game, day, abGroup, deepLink)) return;
        SavePendingRewards();
        Preferences.Flush();
    }

    private void LoadPendingRewards() =>
        Accept(Preferences.Text(GameKey), Preferences.Number(DayKey), Preferences.Text(GroupKey), Preferences.Text(LinkKey));

    private bool Accept(string? game, int day, string? abGroup, string? deepLink)
    {
        if (string.IsNullOrEmpty(game) || day <= 0 || string.IsNullOrEmpty(abGroup)) return false;
        mIncomingReward = new IncomingReward(game, day, abGroup, deepLink ?? "");
        return true;
    }

    private void SavePendingRewards()
    {
        foreach (var key in (string[])[GameKey, DayKey, GroupKey, LinkKey]) Preferences.Remove(key);
        if (mIncomingReward is not { } pending) return;
        Preferences.Set(GameKey, pending.mGame);
        Preferences.Set(DayKey, pending.mDay);
        Preferences.Set(GroupKey, pending.mABgroup);
        Preferences.Set(LinkKey, pending.mDeepLink);
    }

    private int LastDayGiven => Math.Max(mIncomingDayGiven, Preferences.Number(GivenKey));

    public bool IsIncomingRewardAlreadyGiven(int day) => LastDayGiven >= day;

    /// <summary>The save that pays it writes the preferences after itself.</summary>
    public void SetIncomingRewardAsGiven()
    {
        if (mIncomingReward == null) return;
        Preferences.Set(GivenKey, mIncomingDayGiven = Math.Max(LastDayGiven, mIncomingReward.mDay));
        mIncomingReward = null;
        SavePendingRewards();
    }

    public bool TryDisplayIncomingRewardPopup()
    {
        if (mIncomingReward != null && IsIncomingRewardAlreadyGiven(mIncomingReward.mDay)) mIncomingReward = null;
        if (mIncomingReward is not { } link || !mRewardsByGame.TryGetValue((link.mGame, link.mABgroup, link.mDay), out var reward)) return false;
        Popup_XpromoReward.Open(reward, link.mDeepLink, mExperiment, null, _ => OnIncomingPopupClosed(SharkStats.ParseSharkType(reward.rewardSku)));
        return true;
    }

    private static void OnIncomingPopupClosed(SharkType shark)
    {
        if (shark == SharkType.none) return;
        if (MenuManager.Instance.GetCurrentMenu.OrNone() is UIMenu_FirstRun) MenuManager.Instance.OpenMenu(MenuManager.EMenuType.Main);
        PresentShark(shark);
    }

    /// <summary>Lets the main menu show a shark that was just given.</summary>
    internal static void PresentShark(SharkType shark)
    {
        if (MenuManager.Instance.GetCurrentMenu.OrNone() is not UIMenu_Main menu) return;
        menu.OnTryScrollToShark(shark);
        if (menu.m_sharkNavigator.Alive()) menu.m_sharkNavigator.SharkUnlocked(shark);
    }
}
