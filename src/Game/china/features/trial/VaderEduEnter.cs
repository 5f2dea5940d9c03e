namespace QZM;

/// <summary>Leads to where the evolved form of the shark in the middle is tried and bought.</summary>
public sealed class VaderEduEnter : ButtonOnMenu
{
    public const string Template = "prefabs/vaderEduEnter";

    public static VaderEduEnter createOn(Thing parent, UIMenu menu) => doCreateOn<VaderEduEnter>(parent, menu, Template);

    public void onClick()
    {
        if (isMenuTouchBlocked()) return;
        var shark = SharksCarouselManager.Instance!.ActiveShark;
        MenuManager.Instance.openVaderEdu(QZMTool.sharkStats(shark).evolvedSharkType);
        QZMTracking.Instance.evolutionClick(shark.ToString());
    }
}
