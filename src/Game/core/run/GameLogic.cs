/// <summary>The state of one run.</summary>
public sealed partial class GameLogic : Component
{
    private static GameCamera? ms_gameCamera;

    public static GameCamera? gameCamera => ms_gameCamera.OrNone();

    protected override void Wake() => ms_gameCamera = World.FindByTag("MainCamera")?.Get<GameCamera>();
}
