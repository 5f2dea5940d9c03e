using QZM;
using ZELK.LiveEvents;

namespace SharkTide.Shows;

/// <summary>The shark camera of a player who has collected for a while.</summary>
public sealed class CameraShow : Component
{
    private static readonly (string Sku, int Copies, int Level)[] collected =
    [
        ("reef", 4, 1), ("reef", 1, 2), ("mako", 1, 1), ("hammerhead", 3, 1), ("hammerhead", 1, 5), ("tiger", 1, 4), ("ice", 2, 1),
        ("greatWhite", 1, 3), ("pyro", 12, 1), ("pyro", 1, 2), ("tigerEvolved", 1, 1), ("alien", 1, 2), ("kraken", 1, 1),
        ("mosasaurEvolved", 1, 1), ("nHead_1", 5, 1), ("nHead_2", 2, 1),
    ];

    [Scene("CameraShow")]
    private static void Build()
    {
        MenuShow.Build();
        new Thing("Collector").Add<CameraShow>();
    }

    protected override void FirstFrame() => StartRoutine(Open());

    private static IEnumerator Open()
    {
        yield return Wait.Seconds(1);
        // A show skips the boot, in which the home gets its configuration.
        ZELKServer.Instance.Init();
        // Only the game's own events: the week's contest would open its window over the show.
        Faults.Inject("events/BFY/GetRunningEvents", "without:runningEvents");
        LiveEventsManager.Instance.Initialize();
        LiveEventsManager.Instance.LoadEventLocallyQZM();
        foreach (var (sku, copies, level) in collected) QZMSharkCameraManager.Instance.GiveRewardHeadByPub(sku, copies, level);
        QZMSharkHomeManager.Instance.m_SharkHomeType = SharkHomeType.sharkCamera;
        MenuManager.Instance.OpenMenuSharkRadio();
    }
}
