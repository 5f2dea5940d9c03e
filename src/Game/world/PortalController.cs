/// <summary>Opens the way to hyperspace for the shark that can. It stays shut so far.</summary>
public sealed partial class PortalController : Component
{
    public enum EState { None, OpenPortal, EnterPortal, MoveCamera, ExitHyperspace, OpenExitPortal, ExitPortal, ClosePortal }

    private static PortalController? instance;

    public static PortalController? Instance => instance.OrNone();

    public EState State { get; set; }

    /// <summary>Somebody is on the way through: bites and gold rushes wait.</summary>
    public static bool IsTravelling => instance.Alive() && instance.State != EState.None;

    protected override void Wake() => instance = this;
}
