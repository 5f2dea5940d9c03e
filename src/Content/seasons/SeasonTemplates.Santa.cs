/*
 * Builds the rocket-riding Santa as a chain of templates that find each other by path. Santa gives
 * his mind the rocket template, and SantaRocket in turn holds the templates of the bomb it drops
 * and of the wreck it leaves. The hull and the wreck share one cached mesh and one turn, so a
 * change to either shows in both. Rocket and bomb are blamed on Santa's own type, so that a kill
 * by them counts as his.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.craft;
using SharkTide.Content.bodies.props.weapons;
using SharkTide.Content.creatures;
using SharkTide.Content.spawning;

namespace SharkTide.Content.seasons;

/// <summary>Santa, his rocket and his bombs. Their noses point along z.</summary>
public static partial class SeasonTemplates
{
    private const string Rocket = "creatures/parts/SantaRocket", Bomb = Shots.Folder + "SantaBomb", Wreck = Wreckage.Folder + "SantaRocket";
    private const float RocketLength = 4.6f, BelowSanta = -0.62f;

    /// <summary>
    /// The models are made with the nose at +x, which is why the tail below lies at negative x;
    /// this turn brings the nose to +z.
    /// </summary>
    private static Quaternion NoseToZ => Maths.About(Vector3.UnitY, -90);

    private static Mesh RocketMesh =>
        Bodies.Once("santa rocket", static () => Missiles.Rocket(RocketLength, Colour.Hex("1FA84A"), Colour.Hex("E8283C")).Build("santa rocket"));

    private static void Santa(CreatureBuilder make)
    {
        var root = make.Root;
        // With X and Z frozen he can turn only about the upright axis, so a bump cannot tip him
        // over.
        make.Body(GameLayers.PassableEnemy, 1000).FreezeRotation = Axes.X | Axes.Z;
        make.Ball(1.1f);
        make.Identity();
        var figure = Bodies.Person(root, "rocketSanta");
        (figure.LocalRotation, figure.LocalScale) = (NoseToZ, new Vector3(1.25f));
        make.Voice();
        make.Clips<AnimControl>();
        var mind = root.Add<AIRocketSanta>();
        // Slow enough for a small shark's leap to meet him.
        mind.m_rocketPrefab = Templates.Get(Rocket)!;
        mind.m_chaseSpeed = 9;
        mind.m_evadeRadius = 8;
        mind.m_evadeStrengh = 2;
        mind.m_eatThroughObstructions = true;
        var frame = root.Add<TriggerBossCam>();
        frame.m_startDistance = 20;
        frame.m_endDistance = 10;
        frame.m_targetAI = mind;
        var kept = root.Add<BoundsIncreaserComponent>();
        kept.IncreaseBoundsXSize = kept.IncreaseBoundsYSize = 14;
        var edible = make.Edible<RocketSantaEdible>();
        // He always carries coins, and in gold nobody would know him.
        edible.m_allowFreeze = edible.m_canSwitchToShinyMaterial = false;
    }

    [Template(Rocket)]
    private static void SantaRocket(Thing root)
    {
        root.Layer = GameLayers.SolidEnemy;
        root.Add<Body>().Kinematic = true;
        Blasts.Blame(root, TypeAttributes.TypeID.rocketSanta, TypeAttributes.Species.machine, ["IG_TEXTPULSE_SANTA_HURTS"], ["IG_TEXTPULSE_SANTA_KILLS"]);
        root.Add<SoundSource>().MaxDistance = 45;
        // What hangs from the hull is placed in the hull's own axes, before NoseToZ: there x runs
        // along the rocket.
        var hull = Bodies.Show(new Thing("Child", root) { LocalPosition = new Vector3(0, BelowSanta, 0), LocalRotation = NoseToZ }, RocketMesh);
        Bodies.BombBay(new Thing("Bay", hull) { LocalPosition = new Vector3(0, -0.36f, 0) });
        // Half the length behind the middle: 4.6 / 2 puts the tail at x = -2.3, for both the
        // damage sphere and the jet.
        var tail = new Vector3(-RocketLength / 2, 0, 0);
        new Thing("DamageCollision", hull) { LocalPosition = tail, Layer = GameLayers.SolidEnemy }.Add<SphereCollider>().Radius = 0.6f;
        var jet = new Thing("Jet", hull) { LocalPosition = tail, LocalScale = new Vector3(3) };
        Blasts.Playing(jet, "rocketJet");
        // The thrusters are gathered from the jet, so its effect must have been added before this.
        var rocket = root.Add<AIRocketSanta_Rocket>();
        (rocket.m_thrusters, rocket.m_playerAttackDamage) = (jet.GetAll<ParticleView>(), 10);
        // The anchor belongs to the root and so is not turned with the hull. The bay is at -0.62 -
        // 0.36 = -0.98, which leaves the bomb 0.52 below it.
        rocket.m_anchorBomb = new Thing("BombAnchor", root) { LocalPosition = new Vector3(0, -1.5f, 0) };
        (rocket.m_bombPrefab, rocket.m_exploderPrefab) = (Templates.Get(Bomb)!, Templates.Get(Wreck)!);
    }

    [Template(Wreck)]
    private static void RocketWreck(Thing root) => Wreckage.Wreck<Exploder>(root, Wreckage.Metal, Fragments.Of(RocketMesh, 3, NoseToZ));

    [Template(Bomb)]
    private static void SantaBomb(Thing root)
    {
        root.Layer = GameLayers.PlayerAndBackground;
        var body = root.Add<Body>();
        body.Mass = 0.05f;
        body.FastCollisions = true;
        // The bomb stays in the plane in which it was dropped and can spin only within it, about
        // Z.
        body.FreezePosition = Axes.Z;
        body.FreezeRotation = Axes.XY;
        root.Add<SphereCollider>().Radius = 0.42f;
        Blasts.Blame(root, TypeAttributes.TypeID.rocketSanta, TypeAttributes.Species.projectile, [], []);
        Bodies.Prop(new Thing("Model", root) { LocalScale = new Vector3(1.15f) }, "santa-bomb");
        var charge = root.Add<Projectile>();
        (charge.m_reaction, charge.m_effectPrefab) = (Projectile.Reaction.explode, Templates.Get(Blasts.Folder + "SantaBomb"));
        root.Add<AutoDeleter>().On = false;
        root.Add<AIRocketSanta_Bomb>();
    }
}
