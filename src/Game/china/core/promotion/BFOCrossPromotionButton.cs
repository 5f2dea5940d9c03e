/*
 * Asks for the campaign on its first frame and hides its content, then watches each frame until
 * the campaign is on, because the reply comes later. Once shown, the content is not hidden again
 * here, even if the campaign ends.
 */
namespace QZM;

/// <summary>Leads to the sister games, once their campaign is known to be on.</summary>
public sealed class BFOCrossPromotionButton : ButtonOnMenu
{
    [Stored] public Thing enableGO = null!;

    public static BFOCrossPromotionButton createOn(Thing parent, UIMenu menu) =>
        doCreateOn<BFOCrossPromotionButton>(parent, menu, "prefabs/BFOCrossPromotionButton");

    protected override void FirstFrame()
    {
        QZMGame.Instance.cross.checkEnable();
        enableGO.On = false;
    }

    protected override void Frame() { if (!enableGO.On && QZMGame.Instance.cross.isEnable) enableGO.On = true; }

    public void clicked()
    {
        if (isMenuTouchBlocked()) return;
        MenuManager.Instance.openCrossPromotion();
        QZMTracking.Instance.crossPromotionOpen();
    }
}
