namespace SharkTide.GameTests;

/// <summary>A shark alone in a sea with a beach, steered by the test.</summary>
public abstract class SharkGame : FreshGame
{
    /// <summary>Puts this shark into the water, at rest.</summary>
    internal static ZELK.Player Swim(SharkType type = SharkType.reef, float x = 0, float y = -8, Action? before = null, string scene = "SwimLab")
    {
        Input.IsScripted = true;
        var root = new Thing("Deza") { On = false };
        root.Add<Deza>().OpensMenu = false;
        root.On = true;
        Deza._Instance._SharkStats.currentShark = type;
        before?.Invoke();
        Scenes.LoadNow(scene);
        Frames(3);
        var shark = GameLogic.player!;
        shark.Thing.Teleport(new Vector3(x, y, 0), Quaternion.Identity);
        shark.velocity = Vector3.Zero;
        Frames(4);
        return shark;
    }

    /// <summary>As if the test began here; for those that go through all sharks.</summary>
    internal static void Restart()
    {
        Loop.Reset();
        Clock.Source = Date;
    }

    internal static void Steer(float x, float y)
    {
        Input.Set(Stick.LeftX, x);
        Input.Set(Stick.LeftY, y);
    }

    internal static Portal Door(Vector3 at)
    {
        var thing = new Thing("door", null, at);
        new Thing("InsidePoint", thing, at + new Vector3(0, 0, 12));
        new Thing("InsideGuidePoint", thing, at + new Vector3(0, 0, 4));
        new Thing("OutsidePoint", thing, at + new Vector3(3, 0, 0));
        return thing.Add<Portal>();
    }
}
