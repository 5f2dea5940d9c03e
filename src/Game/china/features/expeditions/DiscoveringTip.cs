namespace QZM;

/// <summary>Stands in place of Play while the shark is on an expedition.</summary>
public sealed class DiscoveringTip : ButtonOnMenu
{
    private const double SecondsBetweenLooks = 1;

    [Stored] public Area root = null!;
    [Stored] public UILocalizePro headline = null!, words = null!;

    private readonly List<Thing> list = [];
    private double lastLook;

    private static BFOMissionDiscovery Model => QZMManager.Instance.missionDiscovery;

    public static DiscoveringTip? createOn(Thing parent, UIMenu menu) =>
        Model.isDisable ? null : doCreateOn<DiscoveringTip>(parent, menu, "prefabs/DiscoveringTip");

    /// <summary>It is hidden while the tip shows.</summary>
    public void addHidden(Thing aObject) => list.Add(aObject);

    public void setOffset(float? offsetX, float? offsetY) => root.setPos(offsetX, offsetY);

    /// <summary>True when the shark in the middle is at home.</summary>
    public bool check()
    {
        var away = SharksCarouselManager.Instance is { } row && Model.isExploring(BFOMissionDiscovery.ExplorerName(row.ActiveShark));
        root.Thing.On = away;
        foreach (var hidden in list) hidden.On = !away;
        if (away) TellWhetherBack();
        return !away;
    }

    /// <summary>Sharks also come back while the player looks at the menu.</summary>
    protected override void Frame()
    {
        if (root.Thing.On && Clock.RealNow - lastLook >= SecondsBetweenLooks) TellWhetherBack();
    }

    private void TellWhetherBack()
    {
        lastLook = Clock.RealNow;
        var isBack = SharkPubStop.IsBackFromExpedition;
        headline.SetKey(isBack ? TextKey.discoveryComplete : TextKey.discovering);
        words.SetKey(isBack ? "QZM_DISCMISSIONS_BACK" : HasAnother() ? "QZM_DISCMISSIONS_PLAY_ANOTHER" : TextKey.xBack,
            [QZMTool.formatTimeSpan(SharkPubStop.TimeUntilBack)]);
    }

    /// <summary>In the lobby of the duels the row may hold no shark but this one.</summary>
    private static bool HasAnother()
    {
        var row = SharksCarouselManager.Instance!;
        for (var i = 0; i < row.GetSharksCount(); i++)
        {
            if (BFOMissionDiscovery.IsFree(BFOMissionDiscovery.ExplorerName(row.GetSharkType(i)))) return true;
        }
        return false;
    }
}
