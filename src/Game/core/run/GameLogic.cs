/// <summary>The state of one run.</summary>
public sealed partial class GameLogic : Component
{
    private static ZELK.Player? ms_player;
    private static GameCamera? ms_gameCamera;

    public static ZELK.Player? player => ms_player.OrNone();
    public static GameCamera? gameCamera => ms_gameCamera.OrNone();

    protected override void Wake()
    {
        ms_player = World.FindByTag("Player")?.Get<ZELK.Player>();
        ms_gameCamera = World.FindByTag("MainCamera")?.Get<GameCamera>();
    }
}
