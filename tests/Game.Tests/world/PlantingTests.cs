using System.IO;
using System.Linq;
using SharkTide.Content.world;
using SharkTide.Content.world.planting;
using SharkTide.Desktop.checking;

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

    /// <summary>Plays with data of which one file has been changed.</summary>
    private static T With<T>(string path, Func<string, string> change, Func<T> play)
    {
        var shipped = GameData.Folder;
        foreach (var file in Directory.EnumerateFiles(shipped, "*", SearchOption.AllDirectories))
        {
            var copy = Path.Combine(Profile, Path.GetRelativePath(shipped, file));
            Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
            File.Copy(file, copy);
        }
        var changed = Path.Combine(Profile, path);
        File.WriteAllText(changed, change(File.ReadAllText(changed)));
        GameData.Folder = Profile;
        try { return play(); }
        finally { GameData.Folder = shipped; }
    }

    [Fact]
    public void One_more_line_brings_its_own_thing_and_moves_no_other()
    {
        var before = Landmarks();
        var after = With("world/landmarks.json", static records => records.Insert(records.IndexOf("  {", StringComparison.Ordinal),
            """  { "area": "CrabCave", "things": [ "barrel" ], "x": [ 3580 ], "z": [ 8 ], "on": "floor" },""" + "\n"), Landmarks);
        Assert.Equal(("barrel", before.Count + 1), (Assert.Single(after.Except(before)).Item1, after.Count));
    }

    [Fact]
    [LogsFault("Nobody made a 'scalop'")]
    public void The_check_names_a_misspelt_prop_with_its_file_and_goes_on()
    {
        var faults = With("world/gardens.json", static records => records.Replace("\"scallop\"", "\"scalop\""), Check.Faults);
        Assert.Contains("data/world/gardens.json: nobody made a 'scalop'", faults);
    }
}
