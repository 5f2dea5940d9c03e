using SharkTide.Content.bodies;
using SharkTide.Content.creatures;

namespace SharkTide.Content.spawning;

/// <summary>Makes a template of every mine in the table, and one of its shards.</summary>
public static class Mines
{
    public sealed class Entry : CreatureEntry
    {
        public TypeAttributes.TypeID debris;
        public float radius = 0.5f;
        public string colour = "3A4252", blinks = "";
    }

    /// <summary>The horns reach beyond the shell.</summary>
    private const float Reach = 1.2f;

    /// <summary>They lie where little light comes, and must be seen in time.</summary>
    private const float Glow = 0.35f;

    [Registers]
    private static void Register()
    {
        foreach (var mine in CreatureBuilder.Register<Entry>("mines.json", Build))
        {
            Templates.Register(Wreckage.Folder + mine.name, root => Wreckage.Piece(root, Wreckage.Shard(mine.colour, mine.radius * 0.5f), mine.debris));
        }
    }

    private static void Build(CreatureBuilder make, Entry entry)
    {
        make.Body(GameLayers.Mine, 20).Kinematic = true;
        make.Ball(entry.radius * Reach);
        make.Identity();
        var model = Bodies.Prop(new Thing("Model", make.Root), entry.body);
        model.Get<MeshView>()!.Material = Bodies.PropLook(entry.body, Glow);
        if (entry.blinks != "") AddLamp(make.Root, entry);
        var mine = make.Root.Add<AIMine>();
        (mine.m_debrisPrefab, mine.m_mineExplosionPrefab) = (Templates.Get(Wreckage.Folder + entry.name)!, Blasts.Get(entry.name));
        mine.m_bobbingRange = 0.4f;
        mine.m_debrisSpeedMin = 6;
        mine.m_debrisSpeedMax = 15;
        // It is larger than the head that swallows it.
        MakeMetal(make.Mouthful<Edible>());
    }

    /// <summary>It tells from afar, and from every side, that this is no stone.</summary>
    private static void AddLamp(Thing root, Entry mine)
    {
        var lamp = new Thing("Lamp", root) { LocalPosition = new Vector3(0, Reach * mine.radius, 0), LocalScale = new Vector3(0.3f * mine.radius) };
        var view = lamp.Add<MeshView>();
        view.Mesh = Bodies.Once("lamp " + mine.blinks, () =>
        {
            var glass = new Sculptor();
            glass.Ball(default, Vector3.One, 6, 8, _ => Colour.Hex(mine.blinks));
            return glass.Build("lamp");
        });
        view.Material = Bodies.PropLook("mine", Glow);
        Shots.Blink(view, mine.blinks, 0.85f, 0.8f);
    }

    /// <summary>It neither bleeds nor can it be stunned or turned to gold.</summary>
    internal static Edible MakeMetal(Edible edible)
    {
        edible.m_noBloodOrGibs = edible.m_playerIgnoresIfCantEat = true;
        edible.m_canSwitchToShinyMaterial = false;
        edible.m_allowFreeze = edible.m_allowLaserStun = edible.m_allowMedusaStunned = false;
        edible.m_playerShakesMinPower = 1;
        return edible;
    }
}
