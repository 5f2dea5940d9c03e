using System.IO;
using System.Linq;
using SharkTide.Content.world;
using SharkTide.Content.world.planting;

namespace SharkTide.GameTests;

public sealed class PlantingTests : FreshGame
{
    /// <summary>What the landmarks of a small sea put there.</summary>
    private static HashSet<(string, Matrix4x4)> Landmarks()
    {
        var ground = new Ground(Land.Of("CrabCave"));
        var (scenery, rooms) = (new Scenery(ground, hands: 1), new Rooms(ground.Land));
        var ledges = new Ledges(ground, scenery, rooms);
        new Landmarks(ground, scenery, rooms, new Towers(ground, scenery, rooms, ledges), ledges).Put(drifting: false);
        return [.. scenery.All.Select(static thing => (thing.Mesh.Name, thing.Pose))];
    }

    [Fact]
    public void One_more_line_brings_its_own_thing_and_moves_no_other()
    {
        var (shipped, before) = (GameData.Folder, Landmarks());
        foreach (var file in Directory.EnumerateFiles(shipped, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(Profile, Path.GetRelativePath(shipped, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        var lines = Path.Combine(Profile, "world", "landmarks.json");
        var records = File.ReadAllText(lines);
        File.WriteAllText(lines, records.Insert(records.IndexOf("  {", StringComparison.Ordinal),
            """  { "area": "CrabCave", "things": [ "barrel" ], "x": [ 3580 ], "z": [ 8 ], "on": "floor" },""" + "\n"));
        GameData.Folder = Profile;
        try
        {
            var after = Landmarks();
            Assert.Equal(("barrel", before.Count + 1), (Assert.Single(after.Except(before)).Item1, after.Count));
        }
        finally { GameData.Folder = shipped; }
    }
}
