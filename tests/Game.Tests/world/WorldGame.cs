using SharkTide.Driver;
using Area = AreaTransitionManager.Area;

namespace SharkTide.GameTests;

/// <summary>A real run in the whole world, with a shark that can be put anywhere.</summary>
public abstract class WorldGame : FreshGame
{
    protected static ZELK.Player Shark => GameLogic.player!;
    protected static AreaTransitionManager Areas => AreaTransitionManager.Instance!;

    protected static void Run(string shark, params string[] items)
    {
        Input.IsScripted = true;
        GameCommands.Run(shark, items, Frames);
        Frames(5);
    }

    /// <summary>At rest and well fed, with the camera on it.</summary>
    protected static void Put(float x, float y)
    {
        Shark.Thing.Teleport(new Vector3(x, y, 0), Quaternion.Identity);
        Shark.velocity = Vector3.Zero;
        Shark.healthPower = Shark.healthPowerMax;
        GameLogic.gameCamera!.Snap();
    }

    protected static void Steer(float x, float y)
    {
        Input.Set(Stick.LeftX, x);
        Input.Set(Stick.LeftY, y);
    }

    protected static void SwimTo(Vector3 goal, Func<bool> isThere)
    {
        Until(() =>
        {
            var way = (goal - Shark.position).XY();
            way = way.Length() < 2 ? default : way.Unit();
            Steer(way.X, way.Y);
            return isThere();
        });
        Steer(0, 0);
    }

    /// <summary>The player gives up or the shark dies; then come the results and the menu.</summary>
    protected static void Finish(bool quits)
    {
        if (quits)
        {
            UIHudManager.Instance!.PauseGame();
            Frames(15);
            PopupManager.Instance.GetCurrentPopup<UIPopup>()!.Close(UIPopup.ECloseAction.QuitGameRun, false);
        }
        Until(() =>
        {
            if (!quits && GameCommands.State == "InGame") Shark.healthPower = 0;
            return GameCommands.State == "ResultsScreen";
        }, 40);
        Until(static () =>
        {
            if (GameCommands.HasWindow && Clock.FrameCount % 20 == 0) GameCommands.Close();
            return GameCommands.State == "InFrontEnd";
        }, 30);
    }

    protected static bool IsFreeIn(Area area) => Areas.currentArea == area && Areas.currentTransition == null && !Shark.isInCinematic
        && !PortalController.IsTravelling;

    /// <summary>It is seen, in the plane of play, and follows the stick.</summary>
    protected static void AssertSwims()
    {
        Assert.False(App.paused);
        Assert.True(Shark.Thing.On && Shark.CachedCollider!.On);
        Assert.InRange(Shark.Thing.LocalScale.X / App.sharkStats.sharkScale, 0.9f, 1.3f);
        Assert.Equal(0, Shark.position.Z, 0.01f);
        var from = Shark.position;
        Steer(0, 1);
        Seconds(0.7f);
        Steer(0, 0);
        Assert.True(Shark.position.Y > from.Y + 1, $"{from} {Shark.position}");
    }
}
