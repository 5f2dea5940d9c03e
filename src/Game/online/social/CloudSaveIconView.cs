/*
 * Mirrors the state of the cloud save in a set of buttons, of which it turns on those that fit.
 * Wake draws the first state, and Frame asks for the state again and calls UpdateState only when
 * it differs from mLastState. UpdateState handles Disabled by itself and otherwise sets each
 * button, leaving the offer to enable the cloud save to ShowOffer.
 */
using static PersistenceManager.ECloudState;
using ECloudState = PersistenceManager.ECloudState;
using Platform = SocialPlatform.ESocialPlatform;

/// <summary>The state of the cloud save as a button of the menu. Without a cloud save it hides itself for good.</summary>
public sealed class CloudSaveIconView : Component
{
    public enum EPlace { None, MainMenu }

    private const float Edge = 100;

    [Stored] public EPlace m_place;
    [Stored] public Thing m_socialPlatform_Facebook = null!, m_socialPlatform_GooglePlay = null!;
    [Stored] public Thing m_button_enableCloudSave = null!, m_button_enableCloudSave_recover = null!, m_button_enableCloudSave_sync = null!;
    [Stored] public Thing m_button_synchronizing = null!, m_button_syncOk = null!, m_button_syncFailed = null!, m_button_syncConflict = null!;
    [Stored] public Label m_text_syncRetryOrReSign = null!;
    [Stored] public Area rectTransformParent = null!;

    private ECloudState mLastState;

    private static PersistenceManager Saves => Deza._PersistenceManager;

    /// <summary>
    /// Draws without comparing. Through Frame alone, a first state equal to the initial value of
    /// mLastState would never be drawn.
    /// </summary>
    protected override void Wake() => UpdateState(Saves.GetCloudState());

    protected override void Frame()
    {
        // A waiting upload counts as Uploading, whatever state the save manager reports meanwhile.
        var state = Saves.IsWaittingToUploadCloudSave() ? Uploading : Saves.GetCloudState();
        if (state != mLastState) UpdateState(state);
    }

    public void UpdateState(ECloudState state)
    {
        mLastState = state;
        // Set before the early return, so that Disabled also takes the parent's size from 100 down
        // to 0.
        rectTransformParent.Size = new Vector2(state == Disabled ? 0 : Edge);
        if (state == Disabled)
        {
            Thing.On = false;
            return;
        }
        ShowOffer(state == AwaittingToEnable);
        // Each button is assigned from a test of the state, so the one that belonged to the last
        // state goes off without further care. A new state must be added to one of these tests, or
        // no button will show it.
        m_button_synchronizing.On = state is Login or Downloading or Uploading;
        m_button_syncOk.On = state == SyncOk;
        m_button_syncFailed.On = state == UploadFailed;
        m_button_syncConflict.On = state is LoginOrDownloadFailed or SyncWithDownloadedCloudFailed or AppUpdateRequired;
        // Frame comes here only on a change of state, so the words follow mSignOutDoneByUser as it
        // is at that moment.
        m_text_syncRetryOrReSign.Text = Localization.Get(Saves.mSignOutDoneByUser ? "TID_CLOUDSAVE_SIGNIN_GENERIC" : "MSG_ERROR_LOAD_RETRY");
    }

    /// <summary>Who has played is offered to keep it; who has not, to fetch what he has played elsewhere.</summary>
    private void ShowOffer(bool isOffered)
    {
        // Any progress other than 0 counts as having played. During an offer the general button is
        // on, together with exactly one of sync and recover; a platform that is neither of the two
        // below shows no logo.
        var (platform, hasPlayed) = (SocialPlatform.InstanceForCloudSave.mSocialPlatform, ZELKAnalytics.CalculateGameProgress() != 0);
        m_socialPlatform_Facebook.On = isOffered && platform == Platform.Facebook;
        m_socialPlatform_GooglePlay.On = isOffered && platform == Platform.GooglePlay;
        m_button_enableCloudSave.On = isOffered;
        m_button_enableCloudSave_sync.On = isOffered && hasPlayed;
        m_button_enableCloudSave_recover.On = isOffered && !hasPlayed;
    }
}
