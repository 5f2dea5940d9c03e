namespace QZM;

/// <summary>Lies in a message, and lets it be accepted only while the player agrees to the privacy policy.</summary>
public sealed class PopupPrivacyTip : Component
{
    private const float Greyed = -1;

    private Button accept = null!;
    private UIColorFX colorFX = null!;

    protected override void Wake()
    {
        accept = Thing.Parent!.Child("TwoButtons/AcceptButton")!.Get<Button>()!;
        colorFX = accept.Thing.GetOrAdd<UIColorFX>();
    }

    protected override void FirstFrame() => Allow(false);

    public void onClickToggle(Toggle toggle) => Allow(toggle.IsOn);

    public void onClickPrivacy() => BFOAPI.showOnPopup(PrefabPath.popupPrivacyPolicy, TextKey.privacyPolicy, null, alwaysShowCloseButton: true);

    private void Allow(bool isAllowed) => (accept.IsInteractable, colorFX.contrast) = (isAllowed, isAllowed ? 0 : Greyed);
}
