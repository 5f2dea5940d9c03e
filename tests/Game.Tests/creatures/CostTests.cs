/*
 * Bounds the time and garbage of a frame in the CreatureCrowd scene, then makes the fish listed in
 * fish.json one by one and looks for missing parts. Time is compared with Yardstick instead of
 * seconds. The second test collects faults and asserts once at the end, so a single run names them
 * all.
 */
using SharkTide.Content.creatures;

namespace SharkTide.GameTests;

/// <summary>A crowded sea must run on any machine, and every creature in it must be whole.</summary>
public sealed class CostTests : FreshGame
{
    [Fact]
    public void Five_hundred_creatures_fit_into_a_frame_and_leave_no_garbage()
    {
        Scenes.LoadNow("CreatureCrowd");
        // Loading and first moves fall into these frames, before memory and time are read.
        Frames(120);
        Assert.True(World.FindAll<AIGenericFish>().Count > 450);
        var memory = GC.GetAllocatedBytesForCurrentThread();
        var frame = Yardstick.Measure(static () => Frames(15)) / 15;
        Assert.True(frame < 0.5, $"a frame takes {frame:0.00} yardsticks");
        // New contacts and attacks may cost a little now and then.
        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - memory) / 300, 0, 2000);
    }

    [Fact]
    public void Every_creature_swims_from_its_first_moment()
    {
        var faults = new List<string>();
        // Whatever is logged above Info while a creature is made or swims counts as a fault too.
        Log.Written += line => { if (line.Kind != LogKind.Info) faults.Add(line.Text); };
        foreach (var entry in DataFile.Records<FishEntry>("creatures/fish.json"))
        {
            var creature = Templates.Make(FishTemplates.Folder + entry.name, new Vector3(0, -9, 0))!;
            Frames(3);
            // Without a ClipPlayer there is no clip to ask for, so the swim frequency of the mesh
            // must show the motion.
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
                // An underscore in the result is taken for a key without a text; the part after
                // the comma is not looked up.
                if (Localization.Get(key.Split(',')[0]).Contains('_')) faults.Add(entry.name + " says " + key);
            }
            // Removed before the next one is made at the same spot, so that they do not meet.
            creature.RemoveNow();
        }
        Assert.Empty(faults);
    }
}
