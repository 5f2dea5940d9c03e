using Streak = KillManager.BonusMultiplierManager.BonusMultiplier;

namespace SharkTide.Content.core;

/// <summary>The managers of a run.</summary>
internal static class Managers
{
    private const string Folder = "Prefabs/Managers/";

    [Template(Folder + "GameLogic")]
    private static void Run(Thing root)
    {
        var run = root.Add<GameLogic>();
        run.m_mainAreaCameraClampBounds = Box(-934, 1358, -399);
        run.m_arcticCameraClampBounds = Box(-1840, -1250, -75);
        run.m_titanicCameraClampBounds = Box(2600, 3060, -155);
    }

    /// <summary>A part of the world from the floor to high above the sea. Its depth must hold the camera's rig.</summary>
    private static Bounds Box(float left, float right, float floor) =>
        new(new Vector3(left, floor, -1000), new Vector3(right, 120, 1000));

    [Template(Folder + "KillManager")]
    private static void Kills(Thing root) =>
        root.Add<KillManager>().TheBonusMultiplierManager.m_bonusMultipliers = [.. DataFile.Records<Streak>("run/streaks.json")];
}
