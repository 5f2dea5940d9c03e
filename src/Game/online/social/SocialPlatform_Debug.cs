/// <summary>For trying things out: it pretends to be any platform, and the player is picked in a window.</summary>
public sealed class SocialPlatform_Debug : SocialPlatform
{
    private const string UserKey = "DEV_SocialUserID";

    public SocialPlatform_Debug(ESocialPlatform pretended) => mSocialPlatform = pretended;

    public static string[] mAchievementsIds => Achievements.Ids;

    public override bool IsLogged() => mSocialUserID != "";

    public override void Login(Action<bool>? callback, bool silent)
    {
        // The stored id wins, and the one in memory is only the fallback. A remembered player is
        // signed in without the window, whatever silent says.
        mSocialUserID = Preferences.Text(UserKey, mSocialUserID);
        if (IsLogged())
        {
            callback?.Invoke(true);
            return;
        }
        var popup = PopupManager.Instance.GetPopup<Debug_Popup_AskUserToLogin>(PopupManager.EPopupType.DebugAskUserToLogin);
        popup.SetTitle($"Platform: {mSocialPlatform}");
        popup.ShowPopup(action =>
        {
            // The window opens only while no id is set, so closing it by the X leaves the player
            // signed out and the callback gets false.
            if (action != UIPopup.ECloseAction.PopupXButton)
            {
                // Picking 2 while pretending to be GooglePlay gives the id GooglePlay_2 and the
                // name Player GooglePlay_2.
                Remember($"{mSocialPlatform}_{popup.mUserSelected}");
                mSocialUserName = "Player " + mSocialUserID;
            }
            callback?.Invoke(IsLogged());
        });
    }

    /// <summary>
    /// Clears the stored id as well as the one in memory; otherwise the next Login would bring the
    /// same player back without asking.
    /// </summary>
    public override void Logout() => Remember("");

    private void Remember(string userId)
    {
        Preferences.Set(UserKey, mSocialUserID = userId);
        Preferences.Flush();
    }

    public override void GetCredentials(Action<bool, SocialPlatformCredentials?> callback, bool silent) => Login(
        success => callback(success, success ? new SocialPlatformCredentials(mSocialUserID, OutsideSettings.Text("online.debugToken")) : null), silent);

    /// <summary>Slow and unreliable on purpose.</summary>
    public override void PostAchievement(string achievementId, Action<bool> callback) => Deza.Wait(Dice.Between(1, 2), () => callback(Dice.Int(0, 10) < 5));
}
