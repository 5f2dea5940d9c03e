namespace QZM;

/// <summary>Stands in place of Play while the shark is busy with a task of the pub.</summary>
public sealed class PubTaskTip : ButtonOnMenu
{
    private const double SecondsBetweenLooks = 1;

    [Stored] public Thing root = null!;
    [Stored] public UILocalizePro words = null!;

    private readonly List<Thing> list = [];
    private double lastLook;

    public static PubTaskTip createOn(Thing parent, UIMenu menu) => doCreateOn<PubTaskTip>(parent, menu, "prefabs/PubTaskTip");

    /// <summary>One more thing that makes way for the tip.</summary>
    public void addHidden(Thing aObject) => list.Add(aObject);

    public void setOffset(float? offsetX, float? offsetY) => root.Get<Area>()!.setPos(offsetX, offsetY);

    /// <summary>For a shark that is away: this tip is not asked about him, and would stay from the one before.</summary>
    public void hide() => root.On = false;

    /// <summary>True when the shark in the middle is free.</summary>
    public bool check()
    {
        QZMSharkHomeManager.Instance.CalPubTaskIsComplete();
        var isBusy = root.On =
            SharksCarouselManager.Instance is { } row && QZMSharkHomeManager.SharkIsInPub(row.ActiveShark);
        foreach (var thing in list) thing.On = !isBusy;
        if (isBusy) TellWhetherDone();
        return !isBusy;
    }

    /// <summary>Tasks also end while the player looks at the menu.</summary>
    protected override void Frame()
    {
        if (!root.On || Clock.RealNow - lastLook < SecondsBetweenLooks) return;
        QZMSharkHomeManager.Instance.CalPubTaskIsComplete();
        TellWhetherDone();
    }

    private void TellWhetherDone()
    {
        lastLook = Clock.RealNow;
        if (SharksCarouselManager.Instance is not { } row) return;
        words.SetKey(QZMSharkHomeManager.Instance.SharkInPubIsComplete(row.ActiveShark) ? "QZM_HOME_BAR_TASK_DONE" : "QZM_HOME_BAR_ON_TASK",
            [QZMTool.formatTimeSpan(QZMSharkHomeManager.Instance.TimeUntilBack(row.ActiveShark))]);
    }
}
