using SharkTide.Driver;
using Player = ZELK.Player;

namespace SharkTide.GameTests;

/// <summary>A shark in the empty sea, with the display that holds the button of its power.</summary>
public abstract class PowerGame : SharkGame
{
    internal const float FullCharge = 600;

    internal static UIHudManager Hud => UIHudManager.Instance!;

    internal static Player SwimWithHud(SharkType type, float x = 0, float y = -8)
    {
        var shark = Swim(type, x, y);
        Templates.Make("UIPrefabs/HUD/HUD_ingame", under: Ui.Canvas("Hud"));
        Frames(2);
        return shark;
    }

    /// <summary>It stays where it is, whatever it does.</summary>
    internal static Player Hold(Player shark)
    {
        shark.cachedRigidbody!.FreezePosition = shark.cachedRigidbody.FreezeRotation = Axes.XY | Axes.Z;
        return shark;
    }

    internal static void FirePower()
    {
        Hud.AbilityAmount = FullCharge;
        Assert.True(Hud.IsAbilityAvailable(), "The shark has no button that is charged");
        Press(Key.E);
    }

    internal static void StartRush(Player shark)
    {
        shark.AwardPointsHealthBoostCoinsGemsGrowth(App.sharkStats.CurrentStats.goldRushPointsBarrier, 0, 0, 0, 0, 0);
        Frames(2);
    }

    /// <summary>The rush ends in the shark's next frame.</summary>
    internal static void EndRush(Player shark)
    {
        Members.Write("Player.m_goldRushTimer", $"{shark.GoldRushDuration}");
        Frames(2);
    }

    /// <summary>A piece of land whose left face is at that place.</summary>
    internal static Thing Wall(Vector3 face, float thickness, string name = GameLayers.LandName)
    {
        var wall = new Thing(name, null, face + new Vector3(thickness / 2, 0, 0));
        wall.Add<BoxCollider>().Size = new Vector3(thickness, 8, 8);
        return wall;
    }

    /// <summary>A creature that stays where it is put, unless it is given its will.</summary>
    internal static Edible Put(string creature, Vector3 at, bool moves = false)
    {
        var thing = Templates.Make("creatures/" + creature, at, Quaternion.Identity)!;
        if (!moves && thing.Get<Body>() is { } body) body.FreezePosition = Axes.XY | Axes.Z;
        return thing.Get<Edible>()!;
    }
}
