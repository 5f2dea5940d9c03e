namespace QZM;

/// <summary>Stands in place of Play while the shark is busy with a task of the pub.</summary>
public sealed class PubTaskTip : ButtonOnMenu
{
    [Stored] public Thing root = null!;

    private readonly List<Thing> list = [];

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
            SharksCarouselManager.Instance.OrNone() is { } row && QZMSharkHomeManager.SharkIsInPub(row.ActiveShark);
        foreach (var thing in list) thing.On = !isBusy;
        return !isBusy;
    }
}
