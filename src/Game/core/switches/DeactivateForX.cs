/// <summary>Hides its object for good once its rule holds; for some rules it removes it.</summary>
public sealed class DeactivateForX : Component
{
    public enum DeactivateType
    {
        HideAlways = 0, HideIfCloudSaveDontGoViaFacebook = 1, HideIfCloudSaveDontGoViaAppleSignIn = 2,
        HideIfAppleSignInIsNotSopported = 3, HideForChildren = 4, HideIfSuperSharksNotSupported = 5, HideIfSuperSharksNotReady = 6,
        HideIfSuperSharksNotReadyOrUsingLabShark = 7, HideForCloudGaming = 8, HideForNonCloudGaming = 9,
        HideIfSharkIsntRuroru = 10, HideIfREZActive = 11, HideIfREZNotActive = 12,
    }

    [Stored] public DeactivateType m_deactivateType;

    private static SharkInvadersManager Invaders => SharkInvadersManager.Instance;

    /// <summary>
    /// The first arm holds without asking anything. HideForCloudGaming has no arm and never hides;
    /// the rules that remove the object also end in the last arm, as MustGo answers for them. Only
    /// the chosen arm runs, so a manager has to exist only where the rule asks it.
    /// </summary>
    private bool MustHide => m_deactivateType switch
    {
        DeactivateType.HideAlways or DeactivateType.HideIfAppleSignInIsNotSopported or DeactivateType.HideForNonCloudGaming => true,
        DeactivateType.HideIfCloudSaveDontGoViaFacebook => !IsCloudSaveOn(SocialPlatform.ESocialPlatform.Facebook),
        DeactivateType.HideIfCloudSaveDontGoViaAppleSignIn => !IsCloudSaveOn(SocialPlatform.ESocialPlatform.AppleSignIn),
        DeactivateType.HideForChildren => AgeGateManager.Instance.IsUserAChild(),
        DeactivateType.HideIfSuperSharksNotSupported => !Invaders.IsAvailableForThisPlatform(),
        DeactivateType.HideIfSuperSharksNotReady => !Invaders.IsAvailable(),
        DeactivateType.HideIfSuperSharksNotReadyOrUsingLabShark =>
            !Invaders.IsAvailable() || !Deza._Instance._SharkStats.IsCurrentBasicShark(),
        _ => false,
    };

    /// <summary>
    /// Shares no rule with MustHide, so a rule either removes or hides, never both. A new rule
    /// belongs in just one of the two.
    /// </summary>
    private bool MustGo => m_deactivateType switch
    {
        DeactivateType.HideIfSharkIsntRuroru => Deza._Instance._SharkStats.currentShark != SharkType.ruroru,
        DeactivateType.HideIfREZActive => REZManager.Instance.mIsREZRun,
        DeactivateType.HideIfREZNotActive => !REZManager.Instance.mIsREZRun,
        _ => false,
    };

    /// <summary>
    /// Compares which platform carries the cloud save; it does not ask whether saving is active.
    /// </summary>
    private static bool IsCloudSaveOn(SocialPlatform.ESocialPlatform platform) =>
        SocialPlatform.InstanceForCloudSave.mSocialPlatform == platform;

    protected override void Wake() => Check();

    /// <summary>
    /// Managers can change their answer during play, so a rule that fails in Wake may still hold
    /// later.
    /// </summary>
    protected override void Frame() => Check();

    private void Check()
    {
        // A hidden object can be switched on again by other code, a removed one cannot.
        if (MustGo) Thing.RemoveNow();
        else if (MustHide) Thing.On = false;
    }
}
