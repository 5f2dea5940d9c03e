using System.Diagnostics;
using SharkTide.Content.creatures;

namespace SharkTide.GameTests;

/// <summary>A crowded sea must run on any machine, and every creature in it must be whole.</summary>
public sealed class CostTests : FreshGame
{
    [Fact]
    public void Five_hundred_creatures_fit_into_a_frame_and_leave_no_garbage()
    {
        Scenes.LoadNow("CreatureCrowd");
        Frames(120);
        Assert.True(World.FindAll<AIGenericFish>().Count > 450);
        var memory = GC.GetAllocatedBytesForCurrentThread();
        var (frame, yardstick) = (double.MaxValue, double.MaxValue);
        // The best of some turns each, so what else the machine is busy with weighs on both or on neither.
        for (var turn = 0; turn < 20; turn++)
        {
            frame = Math.Min(frame, Milliseconds(static () => Frames(15)) / 15);
            yardstick = Math.Min(yardstick, Milliseconds(Reckon));
        }
        Assert.True(frame < yardstick * 0.5, $"a frame takes {frame:0.00} ms, the yardstick {yardstick:0.00}");
        // New contacts and attacks may cost a little now and then.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - memory) / 300, 0, 2000);
    }

    private static double Milliseconds(Action act)
    {
        var from = Stopwatch.GetTimestamp();
        act();
        return Stopwatch.GetElapsedTime(from).TotalMilliseconds;
    }

    /// <summary>Work of a fixed size, by which every machine measures itself: half a million steps of a turning body.</summary>
    private static void Reckon()
    {
        var (turn, way) = (Quaternion.CreateFromYawPitchRoll(0.1f, 0.2f, 0.3f), Vector3.UnitX);
        for (var i = 0; i < 500_000; i++) way = Vector3.Normalize(Vector3.Transform(way, turn) + Vector3.UnitY * 0.1f);
        Assert.InRange(way.Length(), 0.99f, 1.01f);
    }

    [Fact]
    public void Every_creature_swims_from_its_first_moment()
    {
        var faults = new List<string>();
        Log.Written += line => { if (line.Kind != LogKind.Info) faults.Add(line.Text); };
        foreach (var entry in DataFile.Records<FishEntry>("creatures/fish.json"))
        {
            var creature = Templates.Make(FishTemplates.Folder + entry.name, new Vector3(0, -9, 0))!;
            Frames(3);
            var moves = creature.GetBelow<ClipPlayer>() is { } clips
                ? clips.IsPlaying : creature.GetBelow<MeshView>()!.Swim.Frequency > 0;
            if (!moves) faults.Add(entry.name + " rests");
            if (creature.Get<Edible>()!.TypeID == 0) faults.Add(entry.name + " has no type");
            if (creature.Get<Body>()!.Velocity.Length() < 0.3f) faults.Add(entry.name + " stays where it is");
            if (entry.bite > 0 && !creature.Get<AnimControl>()!.IsAnimAvailable(AnimControl.AnimID.attack))
            {
                faults.Add(entry.name + " cannot bite");
            }
            foreach (var key in (string[])[.. entry.eaten, .. entry.many, .. entry.shoal, .. entry.bites, .. entry.kills])
            {
                if (Localization.Get(key.Split(',')[0]).Contains('_')) faults.Add(entry.name + " says " + key);
            }
            creature.RemoveNow();
        }
        Assert.Empty(faults);
    }
}
