using SharkTide.Content.bodies;
using SharkTide.Content.creatures;

namespace SharkTide.Content.spawning;

/// <summary>Makes a template of every crate and bottle in the table, and one of its places, which say what it holds.</summary>
public static class Flotsam
{
    public sealed class Entry : CreatureEntry
    {
        public float[] odds = [0.33f, 0.66f];
        public string instead = "";

        public bool IsCrate => body == "crate";
    }

    [Registers]
    private static void Register()
    {
        foreach (var entry in CreatureBuilder.Register<Entry>("flotsam.json", Build))
        {
            Templates.Register(SpawnPlaces.Folder + entry.name, root => Furnish(root, entry));
        }
    }

    private static void Build(CreatureBuilder make, Entry entry)
    {
        make.Hanging(0.45f);
        var model = Bodies.Prop(new Thing("Model", make.Root) { LocalScale = new Vector3(entry.IsCrate ? 1.1f : 1.3f) }, entry.body);
        var look = Bodies.PropLook(entry.body, 0.15f);
        // A crate is as wide as a small shark is long, and must not cover it, nor stick in a tail that swings.
        model.Get<MeshView>()!.Material = !entry.IsCrate ? look : Bodies.Once("crate", () => look.OwnCopy().Keyword("BEHIND").Set("_Behind", 1.3f));
        model.Add<Drifting>();
        Edible edible = entry.IsCrate ? make.Mouthful<CrateEdible>() : make.Mouthful<BottleEdible>();
        Mines.MakeMetal(edible).m_allowVortexStun = false;
        if (edible is BottleEdible bottle && entry.body != "bottle") bottle.m_soundEffect = Sfx.sfx_plasticBottle;
    }

    private static void Furnish(Thing place, Entry entry)
    {
        RewardSpawnerData data = entry.IsCrate ? place.Add<CrateSpawnerData>() : place.Add<BottleSpawnerData>();
        data.m_points = entry.points;
        data.m_coins = entry.coins;
        data.m_gems = entry.gems;
        data.m_health = entry.health;
        (data.m_coinsFactor, data.m_gemsFactor) = (entry.odds[0], entry.odds[1]);
        if (entry.instead != "") place.Add<AlternativeSpawner>().m_alternativePrefab = Templates.Get(CreatureBuilder.Folder + entry.instead);
    }
}
