using static System.Globalization.CultureInfo;

namespace QZM;

/// <summary>The button that shares a photo. The first photo of every start pays gems.</summary>
public sealed class WXShare : Component
{
    public const int GEMS_REWARD = 5;

    public static byte[]? photoData;
    public static string photoPath = "";

    private static bool wxShareSharkPhotoRewarded;

    /// <summary>The part of the screen that is taken; it is placed from the screen's middle.</summary>
    [Stored] public Area photoFrame = null!;

    private bool isSharing;

    public static bool WXShareSharkPhotoRewarded { get => wxShareSharkPhotoRewarded; set => wxShareSharkPhotoRewarded = value; }

    public void OnButton_Share() => CheckSharePhotoReward(() => { if (this.Alive()) OnClick(); });

    public void OnClick()
    {
        if (isSharing) return;
        isSharing = true;
        StartRoutine(Capture());
    }

    /// <summary>While the reward is still to be had, the player hears of it first and may say no.</summary>
    public static void CheckSharePhotoReward(Action action)
    {
        if (wxShareSharkPhotoRewarded) action();
        else Announce(TextKey.share, TextKey.shareWechatTip, answer => { if (answer == UIPopup.ECloseAction.AcceptButton) action(); });
    }

    /// <summary>False when the file was not written.</summary>
    public static bool SavePhoto()
    {
        photoPath = Preferences.InUserFolder($"shark_{Clock.LocalNow.ToString("yyyyMMddHHmmss", InvariantCulture)}.png") ?? "";
        return photoPath != "" && photoData != null && KelSHANativeRegister.saveData(photoPath, photoData);
    }

    protected override void SwitchedOff() => isSharing = false;

    private IEnumerator Capture()
    {
        yield return Wait.EndOfFrame;
        isSharing = false;
        var (size, corner) = (photoFrame.Size, photoFrame.Offset + (BFOAPI.canvasSize - photoFrame.Size) / 2);
        photoData = Window.Copy(corner.X, corner.Y, size.X, size.Y).ToPng(isOpaque: true);
        var hasBonus = !wxShareSharkPhotoRewarded;
        if (hasBonus) PayReward();
        if (!SavePhoto()) yield break;
        QZMTracking.Instance.WechatSharePhoto(hasBonus);
        KelSHANativeRegister.shareSharkPhoto(photoPath, photoData, photoData.Length);
    }

    private static void PayReward()
    {
        Currency.addGems(GEMS_REWARD, ZELKAnalytics.CURRENCY_SOURCES.Reward, SharkStats.EAddCurrencyMode.Animated);
        wxShareSharkPhotoRewarded = true;
        Deza.SaveGame(false);
        Announce(TextKey.reward, TextKey.rewardGemsX, null);
    }

    private static void Announce(string titleKey, string textKey, Action<UIPopup.ECloseAction>? closed) =>
        PopupManager.Instance.showMessage(titleKey, "", TextKey.confirm, closed, alwaysShowCloseButton: true)
            .SetMessage(string.Format(Localization.CurrentCultureInfo, Localization.Get(textKey), GEMS_REWARD));
}
