/*
 * Builds two corpse templates and the bursts of paper they spawn. Leave ties an Edible to one of
 * the corpses by its path, and the corpse in turn names a burst template as the extra object to
 * spawn. Scatter fills each burst with "trashGibs" effects and a destroyer that knows their
 * particle systems.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.creatures;
using SharkTide.Content.spawning;

namespace SharkTide.Content.effects;

/// <summary>Litter that is crushed flies apart as paper. Its boss was made of more: his cans and bottles come loose as well.</summary>
internal static class Scraps
{
    public const string OfLitter = Fishbones.Folder + "Litter", OfBoss = Fishbones.Folder + "Rez_TrashBoss";

    private const string Paper = CreatureBuilder.Folder + "parts/Paper", Heap = CreatureBuilder.Folder + "parts/PaperHeap";
    private const float SizeOfPieces = 2.2f;

    /// <summary>
    /// Places are local to the corpse's root, so the props move along with it.
    /// </summary>
    private static readonly (string Prop, float X, float Y)[] pieces =
    [
        ("litter-bottle", 1.4f, 0.5f), ("litter-can", 0.8f, -0.6f), ("litter-bag", -0.2f, 0.8f), ("litter-jug", -0.4f, -0.7f),
        ("litter-tall-can", -1.3f, 0.4f), ("litter-cup", -1.6f, -0.3f), ("litter-soda", 0.3f, 0),
    ];

    /// <summary>
    /// Setting the prefab comes with forcing the corpse to show; remains is a template path such as
    /// OfLitter or OfBoss.
    /// </summary>
    public static void Leave(Edible litter, string remains) => (litter.m_corpsePrefab, litter.m_forceShowCorpse) = (Templates.Get(remains), true);

    [Template(OfLitter)]
    private static void Litter(Thing root) => root.Add<Corpse>().m_extraGameObjectToSpawn = Templates.Get(Paper);

    [Template(OfBoss)]
    private static void Boss(Thing root)
    {
        root.Add<Corpse>().m_extraGameObjectToSpawn = Templates.Get(Heap);
        foreach (var (prop, x, y) in pieces)
        {
            Bodies.Prop(new Thing(prop, root) { LocalPosition = new Vector3(x, y, 0), LocalScale = new Vector3(SizeOfPieces) }, prop);
        }
    }

    [Template(Paper)]
    private static void Burst(Thing root) => Scatter(root, Vector3.Zero);

    /// <summary>One burst would be lost among the coins and bottles.</summary>
    [Template(Heap)]
    private static void Bursts(Thing root) => Scatter(root, new(-1, 0.4f, 0), new(0, -0.5f, 0), new(0, 0.9f, 0), new(1, 0.3f, 0));

    private static void Scatter(Thing root, params Vector3[] places)
    {
        foreach (var at in places) Blasts.Playing(new Thing("Burst", root) { LocalPosition = at }, "trashGibs");
        // This must follow the loop: the list holds just the particle views that exist below root
        // at this moment.
        root.Add<ParticleSystemDestroyer>().ParticleSystems = [.. root.GetAllBelow<ParticleView>()];
    }
}
