using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;
using Species = TypeAttributes.Species;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.Content.spawning;

/// <summary>Makes a template of every blast in the table, and of the two clouds that spread from one place.</summary>
public static class Blasts
{
    public const string Folder = "Prefabs/Explosions/", ToxicCloud = Folder + "ToxicCloud", Ink = Folder + "Ink", IceRay = Folder + "IceRay";

    /// <summary>It leaps out, and is full grown after two fifths of its time.</summary>
    private static readonly Curve growth = new(new CurveKey(0, 0, 5, 5), new CurveKey(0.4f, 1), new CurveKey(1, 1));

    /// <summary>A colour that lingers in blue water turns brown.</summary>
    private static readonly Curve fade = Curve.Straight((0, 1), (0.2f, 0.9f), (0.45f, 0.3f), (0.6f, 0));

    /// <summary>The blast of this name, for a mine or a power to make copies of.</summary>
    public static MineExplosion Get(string name) => Templates.Get(Folder + name)!.Get<MineExplosion>()!;

    [Registers]
    private static void Register()
    {
        foreach (var entry in DataFile.Records<BlastEntry>("hazards/blasts.json")) Templates.Register(Folder + entry.name, root => Build(root, entry));
    }

    private static void Build(Thing root, BlastEntry entry)
    {
        var trigger = Trigger(root, GameLayers.HitPlayerOnly, 1);
        Blame(root, entry.type ?? TypeNamed(entry.name), Species.hazard, entry.hurts, entry.kills);
        var blast = entry.ice > 0 ? Freezing(root, entry) : Hurting(root, entry);
        (blast.m_collider, blast.m_renderer) = (trigger, Shell(root, entry.colour));
        blast.m_mineExplosionData = new MineExplosionData
        {
            m_maxScale = entry.radius, m_screenShakeAmount = entry.shake, m_scaleCurve = growth, m_fadeCurve = fade,
            m_particlesToPlay = entry.particles, m_soundToPlay = entry.sound,
        };
    }

    private static MineExplosion Hurting(Thing root, BlastEntry entry)
    {
        var blast = root.Add<DamageMineExplosion>();
        (blast.m_damageAmount, blast.m_damageBlood) = (entry.damage, ZELK.Player.DamageBlood.large);
        return blast;
    }

    private static MineExplosion Freezing(Thing root, BlastEntry entry)
    {
        var blast = root.Add<IceMineExplosion>();
        (blast.m_damageAmount, blast.m_icedTime) = (entry.damage, entry.ice);
        return blast;
    }

    /// <summary>Behind the shark, which it would hide for a moment.</summary>
    private static MeshView Shell(Thing root, string colour)
    {
        var view = new Thing("Shell", root, new Vector3(0, 0, 0.25f)).Add<MeshView>();
        view.Mesh = Bodies.Once("blast " + colour, () => Glows.Shell(Colour.Hex(colour)));
        view.Material = Glows.Paint;
        return view;
    }

    [Template(ToxicCloud)]
    private static void SharksPoison(Thing root)
    {
        var cloud = root.Add<ToxicCloudExplosion>();
        (cloud.m_collider, cloud.m_maxRadius) = (Trigger(root, GameLayers.HitAllEdibles, 0.01f), 12);
        // As the puffs slow down.
        cloud.m_speedCurve = new Curve(new CurveKey(0, 0, 3.6f, 3.6f), new CurveKey(0.4f, 0.8f, 0.8f, 0.8f), new CurveKey(1, 1));
        Playing(root, "toxicWave");
    }

    [Template(Ink)]
    private static void InkCloud(Thing root)
    {
        Trigger(root, GameLayers.HitPlayerOnly, 1.6f);
        Blame(root, TypeID.giftopusInk, Species.hazard, [], []);
        Playing(root, "ink");
        root.Add<InkController>();
    }

    /// <summary>A jet of ice along +x, which freezes creatures and the shark alike. Whoever makes it also ends it.</summary>
    [Template(IceRay)]
    private static void Ray(Thing root)
    {
        const float length = 5.5f;
        var reach = root.Add<BoxCollider>();
        reach.IsTrigger = true;
        reach.Size = new Vector3(length, 1, 1);
        reach.Centre = new Vector3(length / 2, 0, 0);
        root.Layer = GameLayers.Volume;
        root.Add<IceRayHitDetector>().canDamagePlayer = true;
        Playing(root, "iceBreath");
    }

    // ---- for all hazards

    private static SphereCollider Trigger(Thing root, int layer, float radius)
    {
        var ball = root.Add<SphereCollider>();
        root.Layer = layer;
        ball.IsTrigger = true;
        ball.Radius = radius;
        return ball;
    }

    /// <summary>An effect that begins with its object.</summary>
    internal static void Playing(Thing on, string preset)
    {
        ParticleView.AddTo(on, preset);
        foreach (var view in on.GetAll<ParticleView>()) view.PlaysAtOnce = true;
    }

    /// <summary>Says who it is that hurts the shark, and what the screen says of that.</summary>
    internal static ObjectStrings Blame(Thing root, TypeID type, Species species, string[] hurts, string[] kills)
    {
        var attributes = root.Add<TypeAttributes>();
        (attributes.ID, attributes.m_species) = (type, [species]);
        var strings = root.Add<ObjectStrings>();
        (strings.m_attackedPlayer, strings.m_killedPlayer) = (hurts, kills);
        return strings;
    }

    internal static TypeID TypeNamed(string name)
    {
        if (Enum.TryParse<TypeID>(name, ignoreCase: true, out var type)) return type;
        Log.Error($"data/hazards, {name}: there is no type of this name, so it needs a \"type\"");
        return TypeID.unassigned;
    }
}
