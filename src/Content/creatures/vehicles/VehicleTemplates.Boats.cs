/*
 * Builds boats with their seats, and the cages that hang below some of them. FishingBoat,
 * HarpoonBoat and CageBoat start with Afloat, which makes hull, model, seats and floater, add
 * their own mind, and end with Breakable, which makes the boat something a shark can wreck.
 * FurnishPlace prepares the place where a boat is spawned and ties each of the crew to a seat by
 * name. Cage and BrokenCage make the whole cage and its two halves from meshes sized by the number
 * of divers. Ropes and loose bars are small templates of their own, fetched by path.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.craft;
using SharkTide.Content.spawning;
using Mind = SharkTide.Content.creatures.vehicles.VehicleEntry.Mind;

namespace SharkTide.Content.creatures.vehicles;

/// <summary>Boats, their seats, and the cages below them.</summary>
public static partial class VehicleTemplates
{
    /// <summary>With this lift for each unit of depth a hull settles a quarter of a unit; half of that is given back.</summary>
    private const float Buoyancy = 40, Draught = 0.12f;

    /// <summary>
    /// CageDepth goes both to the place and to the boat's mind, which must agree on how deep the
    /// cage hangs.
    /// </summary>
    private const float CageDepth = 10, BoatIsShownFrom = 15, RoomOfRig = 32, RoomBeforeCabin = 0.7f;
    private const string CageRope = Parts + "CageRope", ShortBar = Wreckage.Folder + "ShortBar", LongBar =
        Wreckage.Folder + "LongBar";

    /// <summary>
    /// The only link between a rider and his seat: FurnishPlace asks for this name and Afloat makes
    /// a point with it. Both count through boat.crew in the same order.
    /// </summary>
    private static string SeatName(int number) => "Seat" + number;

    private static void FurnishPlace(Thing place, VehicleEntry boat)
    {
        // One spawner component for each of the crew, so a boat with three riders has three of
        // them on the same place.
        for (var i = 0; i < boat.crew.Length; i++)
        {
            var seat = place.Add<AttachedChildSpawner>();
            (seat.m_parentAttachPointName, seat.m_childObject) =
                (SeatName(i), Templates.Get(CreatureBuilder.Folder + boat.crew[i].who));
        }
        if (boat.mind == Mind.cageBoat) place.Add<SharkCageSpawnerData>().m_overrideCageDepth = CageDepth;
        var spawner = place.Add<Spawner>();
        // Without this a place does not count its crew, and puts none aboard.
        spawner.m_destroyWhenAttachedChildrenDead = boat.crew.Length > 0;
        // Widens the spawner's bounds for what makes further parts round itself.
        if (boat.HasRig) spawner.m_extraBoundsSizeX = RoomOfRig;
    }

    /// <summary>
    /// Returns the floater so that a caller can still change it, as HarpoonBoat does.
    /// </summary>
    private static Floater Afloat(CreatureBuilder make, VehicleEntry boat)
    {
        var root = make.Root;
        // A heavy body with all turning locked: a shark that rams it does not tip it over.
        var body = make.Body(GameLayers.SolidEnemy, 5000);
        (body.FreezeRotation, body.Drag) = (AllAxes, 1.2f);
        Hull(root, boat.hull, boat.middle);
        make.Identity();
        var model = Model(root, boat);
        model.Get<MeshView>()!.Material = Bodies.Aboard(boat.glow);
        // A shark that leaps over the deck passes before the cabin. One that turns round must lie in the middle.
        if (boat.mind != Mind.harpoon) model.LocalPosition = new Vector3(0, 0, RoomBeforeCabin);
        for (var i = 0; i < boat.crew.Length; i++)
        {
            // The seat's place is measured from the boat's root, not from the model, which is
            // moved back separately. Turn is in degrees about the upright axis.
            Point(root, SeatName(i), boat.crew[i].at.X, boat.crew[i].at.Y).LocalAngles = new Vector3(0, boat.crew[i].turn, 0);
        }
        var floater = root.Add<Floater>();
        floater.m_buoyancy = Buoyancy;
        floater.m_pivotOffsetY = Draught;
        floater.m_bobbingRange = 0.1f;
        floater.m_rollRange = 2.5f;
        // Only the harpoon boat may travel sideways. It is also the one whose model stays in the
        // middle and whose floater gets m_canMoveX.
        floater.m_lockX = boat.mind != Mind.harpoon;
        return floater;
    }

    private static void Breakable(CreatureBuilder make, VehicleEntry boat)
    {
        DrawCamera(make.Root, BoatIsShownFrom);
        make.Root.Tag = CheckCrushBoat.BoatTag;
        // Harpoon and rowing boats get CollideToEdible and ignore minShark; the others break only
        // by way of Boat, which holds the smallest shark that can do it.
        if (boat.mind is Mind.harpoon or Mind.rowed) make.Root.Add<CollideToEdible>();
        else make.Root.Add<Boat>().m_minSharkToBreak = boat.minShark;
        LeavesWreck(Unfeeling<Edible>(make), boat);
    }

    private static void FishingBoat(CreatureBuilder make, VehicleEntry boat)
    {
        Afloat(make, boat);
        // HangCatch returns its finning mind as the base type, so the planks are set once for both
        // kinds of boat.
        var mind = boat.mind == Mind.finning ? HangCatch(make.Root) : make.Root.Add<AIFishingBoat>();
        mind.m_debrisPrefab = Templates.Get(Wreckage.Plank);
        Breakable(make, boat);
    }

    private static AIFishingBoat HangCatch(Thing root)
    {
        var mind = root.Add<AISharkFinningBoat>();
        // The mind knows the hanging sharks by these names, and the loop makes a point for each,
        // at x = -2.7, -1.35 and 0. Another name here adds a fourth at 1.35.
        mind.m_hangingSharkNames = ["Catch0", "Catch1", "Catch2"];
        for (var i = 0; i < mind.m_hangingSharkNames.Length; i++)
        {
            Bodies.Craft(Point(root, mind.m_hangingSharkNames[i], -2.7f + i * 1.35f, 4.4f, 0.9f), "catch");
        }
        return mind;
    }

    private static void HarpoonBoat(CreatureBuilder make, VehicleEntry boat)
    {
        var root = make.Root;
        Afloat(make, boat).m_canMoveX = true;
        Point(root, "smoke_point", -2.1f, 3.8f);
        // Turned so that the gun at rest points straight down, and swings in the plane of play.
        var mount = Point(root, "GunMount", 5.9f, 1.6f);
        // Mount, pivot and barrel are nested: the mount holds the fixed turn, so the pivot below
        // it can swing from a rest position of its own.
        mount.LocalRotation = Maths.Look(Vector3.UnitY, -Vector3.UnitX);
        var pivot = new Thing("GunPivot", mount) { LocalAngles = new Vector3(0, 90, 0) };
        // It swings beside the bow: it would go through that when it aims back below the boat.
        Bodies.Craft(new Thing("GunBarrel", pivot), "harpoon-gun").Position -= 0.8f * Vector3.UnitZ;
        var mind = root.Add<AIHarpoonBoat>();
        // The mind gets names, not objects, so they must match the things made above letter for
        // letter.
        mind.m_gunPivotName = "GunPivot";
        mind.m_gunBarrelName = "GunBarrel";
        mind.m_spearPrefab = Shots.Get("Harpoon");
        // Takes only the first value, whatever the shark's rank; an empty list in the record would
        // throw here.
        mind.m_spearDamage = boat.damage[0];
        mind.m_wanderSpeed = boat.speed;
        mind.m_wanderRangeX = boat.range;
        mind.m_shootPlayerRange = 12;
        Breakable(make, boat);
    }

    // ---- cages

    private static void CageBoat(CreatureBuilder make, VehicleEntry boat)
    {
        Afloat(make, boat);
        // The upper end of the rope gets a body of its own, kinematic so that no pull moves it
        // from its place on the boat.
        Point(make.Root, "RopePointTop", -5, 2.9f).Add<Body>().Kinematic = true;
        var mind = make.Root.Add<AISharkCageBoat>();
        (mind.m_cagePrefab, mind.m_ropePrefab) = (Templates.Get(CreatureBuilder.Folder + boat.cage)!, Templates.Get(CageRope)!);
        // The same depth that FurnishPlace gives to the spawner's data.
        mind.m_cageDepth = CageDepth;
        Breakable(make, boat);
    }

    /// <summary>
    /// One diver gives 1.05, two give 1.7, three 2.35. Collider, frame, bars and broken halves take
    /// their width from here, so they stay in step.
    /// </summary>
    private static float HalfWidthOf(VehicleEntry cage) => 0.4f + 0.65f * cage.divers;

    /// <summary>
    /// The key names the number of divers and the part, which are all the shape depends on.
    /// Whatever else is to alter the shape must go into the key too, or different cages would be
    /// given the same mesh.
    /// </summary>
    private static Mesh CageMesh(VehicleEntry cage, string part, Func<float, Sculptor> make) =>
        Bodies.Once($"cage {cage.divers} {part}", () => make(HalfWidthOf(cage)).Build($"cage {cage.divers} {part}"));

    private static void Cage(CreatureBuilder make, VehicleEntry entry)
    {
        var root = make.Root;
        var body = make.Body(GameLayers.SolidEnemy, 150);
        root.Tag = "BreakOnCrossThrough";
        body.OwnGravity = true;
        body.Drag = 0.7f;
        // Turning about z stays free, so the cage can swing in the plane of play.
        body.FreezeRotation = Axes.XY;
        // Box takes full sizes while the constants are halves, hence the factor 2.
        make.Box(2 * new Vector3(HalfWidthOf(entry), Cages.HalfHeight, Cages.HalfDepth));
        make.Identity();
        Bodies.Show(new Thing("Frame", root), CageMesh(entry, "frame", Cages.Frame));
        var cage = root.Add<SharkCage>();
        cage.m_ropeAttachPointName = Point(root, "RopePointBottom", 0, Cages.Hook).Name;
        // All three states of the bars are made at once and only the undamaged one is switched on.
        // Their names are stored in order of damage.
        cage.m_damageStateNames = Array.ConvertAll([0, 1, 2], damage => CageBars(root, entry, damage).Name);
        cage.m_manPointNames = new string[entry.divers];
        for (var i = 0; i < entry.divers; i++)
        {
            // Spreads the men evenly about the middle, 1.3 apart: two stand at -0.65 and 0.65,
            // three at -1.3, 0 and 1.3. Dividing by 2f matters, since whole numbers would put two
            // men at 0 and 1.3. The outermost is 1.05 from the end for any number of divers. Every
            // second man stands 0.3 lower.
            cage.m_manPointNames[i] = Point(root, "Man" + i, (i - (entry.divers - 1) / 2f) * 1.3f, i % 2 == 0 ? 0.05f : -0.25f).Name;
        }
        TuneCage(cage, entry);
        DrawCamera(root, 12);
        Unfeeling<SharkCageEdible>(make);
    }

    private static Thing CageBars(Thing root, VehicleEntry cage, int damage) =>
        Bodies.Show(new Thing("Bars" + damage, root) { On = damage == 0 },
            CageMesh(cage, "bars" + damage, width => Cages.Bars(width, damage)));

    private static void TuneCage(SharkCage cage, VehicleEntry entry)
    {
        static Thing[] People(params string[] names) =>
            Array.ConvertAll(names, static who => Templates.Get(CreatureBuilder.Folder + who)!);
        // Names from the table of people; each must have a template there.
        cage.m_filmCrewPrefabs = People("SharkCageCameraman", "SharkCageReporter", "SharkCageMan");
        cage.m_touristPrefabs = People("SharkCageMan", "SharkCageWoman");
        cage.m_spearManPrefabs = People("SharkCageSpearMan", "SharkCagePlumber");
        cage.m_spawnTypes = [SharkCage.SpawnType.filmCrew, SharkCage.SpawnType.tourist, SharkCage.SpawnType.spearGunner];
        cage.m_destroyedPrefab = WreckOf(entry);
        cage.m_debrisSmallPrefab = Templates.Get(ShortBar)!;
        cage.m_debrisLargePrefab = Templates.Get(LongBar)!;
        (cage.m_pointsForKilling, cage.m_healthForKilling) = (entry.points, entry.health);
        // A short list is stretched by its last value: [2, 4] gives 2 to the reef shark and 4 to
        // all the larger ones. The list must hold at least one value.
        int Against(int rank) => VehicleEntry.ForRank(entry.hitPoints, rank);
        cage.m_hitPointsReef = Against(0);
        cage.m_hitPointsMako = Against(1);
        cage.m_hitPointsHammerhead = Against(2);
        cage.m_hitPointsTiger = Against(3);
        cage.m_hitPointsGreatWhite = Against(4);
        cage.m_hitPointsMegalodon = Against(5);
    }

    private static void BrokenCage(Thing root, VehicleEntry cage)
    {
        var pieces = new Thing("Pieces", root);
        foreach (var side in (int[])[-1, 1])
        {
            // The middle of each half: with two divers the pieces start at -0.85 and 0.85 and
            // together cover the width of the whole cage.
            var at = Vector3.UnitX * (side * HalfWidthOf(cage) / 2);
            var piece = Bodies.Show(new Thing("Piece", pieces) { LocalPosition = at }, CageMesh(cage, "half" + side, width => Cages.Half(width, side)));
            piece.Get<MeshView>()!.Material = Bodies.SkinBehind(2);
            Sinks(piece.Add<Body>());
            piece.Add<AutoDeleter>();
        }
        root.Add<AutoDeleter>();
        // Comes last, because CollectDeleters gathers the deleters and those of the pieces and the
        // root must be there by then.
        LivesFor(root, 3);
    }

    /// <summary>
    /// Turning is damped but not locked, so the pieces of a wreck tumble as they go down.
    /// </summary>
    private static void Sinks(Body body)
    {
        body.OwnGravity = true;
        body.Drag = 2.2f;
        body.AngularDrag = 1.5f;
    }

    private static void LivesFor(Thing root, float seconds)
    {
        var starter = root.Add<InitAutoDeleter>();
        (starter.m_lifeTime, starter.m_fadeTime) = (seconds, Wreckage.Fade);
        starter.CollectDeleters();
    }

    [Template(ShortBar)]
    private static void ShortPiece(Thing root) =>
        Wreckage.Piece(root, Bodies.Once("short bar", static () => Cages.LooseBar(0.5f).Build("bar")));

    [Template(LongBar)]
    private static void LongPiece(Thing root) =>
        Wreckage.Piece(root, Bodies.Once("long bar", static () => Cages.LooseBar(1.6f).Build("bar")));

    /// <summary>
    /// With no sag allowed the rope stays a straight line between boat and cage.
    /// </summary>
    [Template(CageRope)]
    private static void RopeOfCage(Thing root) => Twine(root.Add<GenericRope>(), "F2DCA8", 0.08f).m_sagDistanceMax = 0;

    private static Rope Twine(Rope rope, string colour, float thickness)
    {
        // The key holds only the colour. Thickness comes from the segment's scale below, so ropes
        // of one colour can share a mesh whatever their thickness.
        var mesh = Bodies.Once("rope " + colour, () =>
        {
            var shape = new Sculptor();
            shape.Slab(default, new Vector3(0.5f), Colour.Hex(colour));
            return shape.Build("rope");
        });
        Bodies.Show(new Thing("Segment", rope.Thing) { LocalScale = new Vector3(thickness) }, mesh).Add<LineCube>();
        // The rope must know the same thickness that the segment was scaled to.
        rope.m_lineThickness = thickness;
        return rope;
    }
}
