using SharkTide.Content.bodies;
using SharkTide.Content.creatures;

namespace SharkTide.Content.spawning;

/// <summary>Makes a template of every barrel and pipe in the table that leaks a cloud.</summary>
public static class Leaks
{
    public sealed class Entry : CreatureEntry
    {
        public string cloud = "";
        public float damage = 1;
        public bool burns;
    }

    private const string Effects = "Effects/Prefabs/PS_", Shards = Wreckage.Folder + "ToxicBarrel";

    /// <summary>The leak counts as seen while any of a cloud of this size around it may be.</summary>
    private const float RoomOfCloud = 9;

    [Registers]
    private static void Register() => CreatureBuilder.Register<Entry>("leaks.json", Build);

    [Template(Shards)]
    private static void Shard(Thing root) => Wreckage.Piece(root, Wreckage.Shard("FFC81E", 0.3f));

    private static void Build(CreatureBuilder make, Entry entry)
    {
        var root = make.Root;
        // The beam, which alone sets a barrel alight, passes through the layer of the mines.
        root.Layer = entry.burns ? GameLayers.SolidEnemy : GameLayers.Mine;
        if (entry.burns) root.Tag = "ToxicBarrel";
        make.Capsule(Axis.Z, 0.42f, 1.2f);
        make.Identity();
        var strings = root.Add<ObjectStrings>();
        (strings.m_attackedPlayer, strings.m_killedPlayer) = (entry.bites, entry.kills);
        var marker = new Thing("RoomOfCloud", root) { LocalScale = new Vector3(RoomOfCloud) }.Add<MeshView>();
        marker.Mesh = Bodies.Card;
        marker.Material = Bodies.Skin;
        marker.Visible = false;
        // The leak lays itself on its back in its first frame.
        var model = Bodies.Prop(new Thing("Model", root) { LocalAngles = new Vector3(90, 0, 0) }, entry.body);
        model.Get<MeshView>()!.Material = Bodies.PropLook(entry.body, 0.25f);
        Fill(root.Add<ToxicBarrel>(), entry);
    }

    private static void Fill(ToxicBarrel leak, Entry entry)
    {
        leak.m_damagePerSecond = entry.damage;
        leak.m_particleHitDistance = 0.4f;
        leak.m_pointsForBlowingUp = entry.points;
        (leak.m_particleSystemPrefab, leak.m_igniteParticleSystemPrefab) = (Templates.Get(Effects + entry.cloud)!, Templates.Get(Effects + "ignited")!);
        (leak.m_debrisPrefab, leak.m_mineExplosionPrefab) = (Templates.Get(Shards)!, Blasts.Get("ToxicBarrel"));
        (leak.m_debrisSpeedMin, leak.m_debrisSpeedMax) = (6, 15);
    }
}
