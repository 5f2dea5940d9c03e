/*
 * Registers a template for each entry of oddities.json and fills it in when asked, from nothing
 * but the entry's fields. Build is the one junction: it sends litter, the snowman and the summer
 * boss to builders of their own, and leaves the other kinds to Treat. Treat and Litter share two
 * helpers, Show for the model and Lifeless for an edible made of metal. A builder gives its root a
 * physical shape first and adds its mind or edible later, since the later steps use things made by
 * the earlier ones.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.effects;
using SharkTide.Content.seasons;
using SharkTide.Content.spawning;
using AnimID = AnimControl.AnimID;

namespace SharkTide.Content.creatures;

/// <summary>Makes a template of everything in the table that neither swims nor walks: treats, litter and two troublemakers.</summary>
public static class OddTemplates
{
    /// <summary>
    /// Treat, gift, pot and frozen have no case in Build and are told apart only inside Treat. A
    /// kind added here without a case of its own is therefore built as a treat.
    /// </summary>
    public enum Kind { treat, gift, pot, frozen, litter, snowman, summerBoss }

    public sealed class Entry : CreatureEntry
    {
        public Kind kind;
        /// <summary>
        /// Only treats and litter read the size, and only the snowman and the summer boss read the
        /// damage.
        /// </summary>
        public float size = 1, damage;
        public string halo = "FFE890";
        public Luring.Dance dance;

        /// <summary>A second path under which the game asks for it.</summary>
        public string also = "";
    }

    /// <summary>
    /// The first is the time of the shoot event in a throw. The second is half the height of the
    /// snowman's capsule, so its pivot lies 1.1 above the capsule's lower end.
    /// </summary>
    private const float SnowballLeaves = 0.4f, FootOfSnowman = 1.1f;

    [Registers]
    private static void Register()
    {
        foreach (var entry in CreatureBuilder.Register<Entry>("oddities.json", Build))
        {
            // The second path gets a builder of its own around the new root but shares the entry,
            // so both paths give the same creature.
            if (entry.also != "") Templates.Register(entry.also, root => Build(new CreatureBuilder(root, entry), entry));
            // Frozen food also gets a spawn place under its own name, which carries only the
            // rewards and no model.
            if (entry.kind == Kind.frozen) Templates.Register(SpawnPlaces.Folder + entry.name, root => Furnish(root, entry));
        }
    }

    private static void Build(CreatureBuilder make, Entry entry)
    {
        switch (entry.kind)
        {
            case Kind.litter: Litter(make, entry); break;
            case Kind.snowman: Snowman(make, entry); break;
            case Kind.summerBoss: SummerBoss(make, entry); break;
            default: Treat(make, entry); break;
        }
    }

    /// <summary>
    /// The scale goes on a child and not on the root, so colliders on the root do not grow with it;
    /// callers multiply their radii by the size themselves. The material set here replaces the one
    /// that came with the prop.
    /// </summary>
    private static Thing Show(CreatureBuilder make, Entry entry)
    {
        var model = Bodies.Prop(new Thing("Model", make.Root) { LocalScale = new Vector3(entry.size) }, entry.body);
        model.Get<MeshView>()!.Material = Bodies.PropLook(entry.body, 0.15f);
        return model;
    }

    /// <summary>
    /// The type parameter lets a caller choose the kind of edible, while the metal is applied to
    /// all of them alike. The edible is returned so that the caller can set the rest.
    /// </summary>
    private static T Lifeless<T>(CreatureBuilder make) where T : Edible, new()
    {
        var edible = make.Mouthful<T>();
        Mines.MakeMetal(edible);
        return edible;
    }

    private static void Treat(CreatureBuilder make, Entry entry)
    {
        make.Hanging(0.5f * entry.size);
        var model = Show(make, entry);
        Luring.Add(make.Root, model, entry.dance, entry.size, Colour.Hex(entry.halo));
        if (entry.kind == Kind.pot) AddCoins(model);
        // Pots and plain treats both take the last arm. The edible's type then decides what
        // follows: only a CrateEdible is marked as a gift.
        var edible = entry.kind switch
        {
            Kind.frozen => Lifeless<FrozenEdible>(make),
            Kind.gift => Lifeless<CrateEdible>(make),
            _ => Lifeless<Edible>(make),
        };
        edible.m_allowVortexStun = false;
        if (edible is CrateEdible box) box.m_isGift = true;
        // All but frozen food leaves here, so a setting meant for every treat has to stand above
        // this line.
        if (edible is not FrozenEdible frozen) return;
        frozen.m_debris = SplinterTemplates.Of("Ice");
        // This hangs on the exact name in the table: "IceCream" gives ice cream and any other name
        // gives frozen food, so renaming that entry changes its looks.
        frozen.m_decoType = entry.name == "IceCream" ? FrozenEdible.FrozenDecoType.IceCream : FrozenEdible.FrozenDecoType.FrozenFood;
    }

    private static void AddCoins(Thing pot)
    {
        // "Burst" names both a state and the switch that leads to it. Turned on, the switch moves
        // the chart from Idle to Burst; turned off, it lets it return.
        const string idle = "Idle", burst = "Burst";
        Bodies.CoinFountain(pot).Add<StateAnimator>().Chart =
            new StateChart([idle, burst], new StateWay(idle, burst, Switch: burst), new StateWay(burst, idle, Switch: burst, When: false));
        pot.Add<PotOfGoldAnimations>();
    }

    /// <summary>
    /// Copies the entry's rewards to the place, so that a change in the table reaches both the food
    /// and the spot where it appears.
    /// </summary>
    private static void Furnish(Thing place, Entry entry)
    {
        var data = place.Add<BottleSpawnerData>();
        data.m_points = entry.points;
        data.m_coins = entry.coins;
        data.m_gems = entry.gems;
        data.m_health = entry.health;
        (data.m_coinsFactor, data.m_gemsFactor) = (0.6f, 0.61f);
    }

    private static void Litter(CreatureBuilder make, Entry entry)
    {
        make.Body(GameLayers.Garbage, 1).Drag = 1;
        // The radius follows the model: litter of size 1.5 gets a ball of 0.6.
        make.Ball(0.4f * entry.size);
        make.Identity();
        // Only the model is tilted; the root and its collider keep their angles.
        Show(make, entry).LocalAngles = new Vector3(0, 0, 25);
        make.Root.Add<AIGarbage>().m_bobbingRange = 0.3f;
        var edible = Lifeless<Edible>(make);
        edible.m_allowIgnite = false;
        Scraps.Leave(edible, Scraps.OfLitter);
    }

    private static void Snowman(CreatureBuilder make, Entry entry)
    {
        var root = make.Root;
        // Being kinematic, it is not pushed about by collisions or gravity.
        make.Body(GameLayers.Fish, 70).Kinematic = true;
        make.Capsule(Axis.Y, 0.5f, 2 * FootOfSnowman);
        make.Identity();
        // Sunk a little into the snow.
        new Thing("Foot", root).LocalPosition = new Vector3(0, 0.08f - FootOfSnowman, 0);
        Bodies.Fish(root, entry.BodyName);
        // Every clip listed here shares the one release event, so whichever throw is played, the
        // ball leaves at 0.4. A new throw must be added to this list to let go of a ball at all.
        AnimID[] throws = [AnimID.custom3, AnimID.custom4, AnimID.custom5, AnimID.custom6, AnimID.custom7, AnimID.custom8];
        var release = new AnimControl.AnimEventData(SnowballLeaves, AnimControl.AnimEvent.shoot);
        make.Clips<SnowManAnimControl>(Array.ConvertAll(throws, clip => (clip, release))).m_initState = AnimControl.InitialState.idle;
        var mind = root.Add<AISnowman>();
        // Both arms pass here.
        mind.m_snowmanHand = new Thing("Hand", root) { LocalPosition = new Vector3(0, 0.9f, 0) };
        mind.m_snowBallPrefab = Shots.Get("Snowball");
        mind.m_snowBallSpeed = 8;
        mind.m_snowBallDamage = entry.damage;
        (mind.m_spotPlayerDistance, mind.m_attackRangeY) = (12, 5);
        make.Mouthful<Edible>().m_noBloodOrGibs = true;
    }

    /// <summary>
    /// The boss has three shapes on three layers, since a thing has only one: the upright capsule
    /// on the root, the hull that lies along its length and the trigger at its mouth.
    /// </summary>
    private static void SummerBoss(CreatureBuilder make, Entry entry)
    {
        var root = make.Root;
        var body = make.Body(GameLayers.Fish, 300);
        (body.Drag, body.FreezeRotation) = (1, Axes.XY | Axes.Z);
        // With its centre at 1 and a height of 2.4, the capsule reaches from 0.2 below the pivot
        // to 2.2 above it.
        make.Capsule(Axis.Y, 0.7f, 2.4f).Centre = new Vector3(0, 1, 0);
        make.Identity();
        // The frame needs the body it encloses, and is kept until the end, where the edible
        // receives it as the thing to freeze.
        var ice = make.FrameOfIce(Bodies.Fish(root, entry.BodyName), 0.7f);
        Bodies.Person(new Thing("Bip002", root) { LocalPosition = new Vector3(-0.3f, 1.45f, 0) }, "summerKing", startsWith: "idle");
        var hull = new Thing("SolidCollision", root) { Layer = GameLayers.SolidEnemy }.Add<CapsuleCollider>();
        hull.Axis = Axis.X;
        hull.Radius = 0.45f;
        hull.Height = 3.2f;
        // The trigger spans x from 0.9 to 2.9, while the hull ends at 1.6, so the mouth reaches
        // 1.3 beyond the solid part.
        var jaws = new Thing("MouthCollision", root) { Layer = GameLayers.HitPlayerOnly, LocalPosition = new Vector3(1.9f, 0, 0) }
            .Add<SphereCollider>();
        (jaws.IsTrigger, jaws.Radius) = (true, 1);
        make.Voice();
        make.Clips<AnimControl>();
        var mover = root.Add<DezaOfSummerMovementControl>();
        (mover.m_aboveWaterLimit, mover.m_bobbingRange) = (1, 0.2f);
        var mind = root.Add<AIDezaOfSummer>();
        (mind.m_playerAttackDamage, mind.m_eatThroughObstructions) = (entry.damage, true);
        var frame = root.Add<TriggerBossCam>();
        // The mind has to exist by now, for both distances are taken from it. They are copied as
        // numbers: a chase distance changed later would not move the camera's limits.
        frame.m_startDistance = mind.m_chaseDistFar;
        frame.m_endDistance = mind.m_chaseDistFar / 2;
        frame.m_targetAI = mind;
        var edible = make.Edible<DezaOfSummerEdible>();
        (edible.m_freezableObject, edible.m_theImpaleBehaviour) = (ice, Edible.ImpaleBehaviour.kill);
    }
}
