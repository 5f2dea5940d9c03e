/*
 * Shows one promoted game with its reward and a button that installs, starts or claims. setup must
 * run before the page does anything; until then frames and clicks are ignored. After that each
 * frame reads the installed and claimed states afresh, so the page follows an installation made
 * while the player was away.
 */
using QZM.CrossPromotionImp;
using static System.Globalization.CultureInfo;

namespace QZM;

/// <summary>The page of one promoted game.</summary>
public sealed class CrossPromotionView : Component, IWheeled
{
    public const string pathPrefix = "crossPromotion/app", pathIcon = pathPrefix + "Icon", pathBG = pathPrefix + "BG";

    private const float border = 0;

    [Stored] public Image bg = null!, icon = null!;
    [Stored] public CurrencyView reward = null!;
    [Stored] public UILocalizePro appName = null!, tipInfo = null!;
    [Stored] public Thing play = null!, claim = null!;

    private CrossPromotionApp? cpApp;
    private UIMenu menu = null!;
    private Thing rewardRoot = null!, infoRoot = null!;

    protected override void Wake() => (rewardRoot, infoRoot) = (reward.Thing.Parent!, tipInfo.Thing);

    public void setup(CrossPromotionApp app, UIMenu menu)
    {
        (cpApp, this.menu) = (app, menu);
        reward.setGems(app.Reward);
        appName.SetKey(TextKey.applicationName(app.CPID));
        tipInfo.SetKey(TextKey.applicationTip(app.CPID));
        (icon.Sprite, bg.Sprite) = (Sprites.Get(pathIcon + app.CPID), Sprites.Get(pathBG + app.CPID));
        var size = Get<Area>()!.Size = BFOAPI.canvasSize - new Vector2(2 * border);
        // The larger ratio makes the picture cover the page without distortion, and the excess
        // runs over the edge. A picture of 1000 by 1000 on a page of 2000 by 1000 is scaled by 2,
        // not 1, and becomes 2000 by 2000.
        if (bg.Sprite is { } picture) bg.Area.Size = picture.Size * MathF.Max(size.X / picture.Width, size.Y / picture.Height);
    }

    protected override void Frame()
    {
        if (cpApp == null) return;
        var isInstalled = cpApp.isAppInstalled;
        // Not installed shows the reward and play; installed but unclaimed shows the reward and
        // claim; installed and claimed shows the tip and play.
        infoRoot.On = isInstalled && cpApp.isClaimed;
        rewardRoot.On = !infoRoot.On;
        claim.On = isInstalled && !cpApp.isClaimed;
        play.On = !claim.On;
    }

    public void clicked()
    {
        if (cpApp == null || menu.IsMenuTouchBlockedQZM()) return;
        // The same button serves both cases, so the device is asked again at the click.
        if (cpApp.isAppInstalled)
        {
            QZMTracking.Instance.crossPromotionRun();
            cpApp.openApp();
            return;
        }
        QZMTracking.Instance.crossPromotionInstall();
        cpApp.openAppStore();
    }

    public void clickedClaim()
    {
        if (cpApp == null || menu.IsMenuTouchBlockedQZM()) return;
        // The game itself pays and records the claim; the next frame then sees it as claimed and
        // puts play in place of this button.
        cpApp.onClaimed();
        QZMTipReward.show([new() { info = cpApp.Reward.ToString(InvariantCulture), sprite = Atlas.GetCurrencySprite(isGem: true) }]);
        QZMTracking.Instance.crossPromotionClaim();
    }

    /// <summary>Keeps the wheel from the scroll view, which it would leave between two pages.</summary>
    void IWheeled.WheelTurned(Pointer pointer) { }
}
