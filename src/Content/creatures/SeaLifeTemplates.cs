/*
 * Registers the swimmers of three tables, and with them the remains, golden trophies and second
 * paths that some entries ask for. Build makes the body first, then AddMind picks a builder by the
 * entry's mind, and what the creature wears comes last. Most minds go through Swimmer, which hands
 * the common work to FishTemplates.Build; the builder then fetches the parts made there and
 * changes them. That order matters throughout, since the parts cannot be found before the common
 * build has run.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.effects;
using SharkTide.Content.spawning;
using AnimEvent = AnimControl.AnimEvent;
using AnimID = AnimControl.AnimID;
using Mind = SharkTide.Content.creatures.SeaLifeEntry.Mind;

namespace SharkTide.Content.creatures;

/// <summary>Makes a template of every swimmer that is more than a plain fish: "creatures/PufferFish" and so on.</summary>
public static partial class SeaLifeTemplates
{
    /// <summary>
    /// Used both to register a trophy and to look it up from the remains, so the two always agree
    /// on the path.
    /// </summary>
    private const string Trophies = "Prefabs/Trophies/";

    /// <summary>As long as it takes to come up, stay and leave.</summary>
    private const float SecondsOfTrophy = 2.6f;

    /// <summary>
    /// SpearLeaves, StabTime and MissileLeaves say when the event falls within an attack clip; they
    /// have to be retimed if the clip changes.
    /// </summary>
    private const float SpeedOfLunge = 25, SpearLeaves = 0.35f, StabTime = 0.3f, MissileLeaves = 0.15f, SecondsOfReloading = 4;

    [Registers]
    private static void Register()
    {
        foreach (var file in (string[])["sea-life.json", "enemy-sharks.json", "invaders.json"])
        {
            foreach (var entry in CreatureBuilder.Register<SeaLifeEntry>(file, Build))
            {
                // The remains are what brings a trophy up, so an entry marked as a trophy needs
                // bones as well.
                if (entry.bones) Templates.Register(Fishbones.Folder + entry.name, root => Leave(root, entry));
                if (entry.trophy) Templates.Register(Trophies + entry.name, root => Gild(root, entry));
                if (entry.also != "") Templates.Register(entry.also, root => Build(new CreatureBuilder(root, entry), entry));
            }
        }
    }

    private static void Leave(Thing root, SeaLifeEntry fish)
    {
        Fishbones.Leave(root, fish);
        // Fishbones.Leave has to come first, for the Corpse fetched here is its work.
        if (fish.trophy) root.Get<Corpse>()!.m_extraGameObjectToSpawn = Templates.Get(Trophies + fish.name);
    }

    /// <summary>
    /// Builds the golden fish in layers going away from the viewer: the fish at 0, the plaque half
    /// a length behind it and the rays a full length behind. The rays are the widest at three
    /// lengths, so they show around the plaque of 1.2. Plaque and rays hang from the root and not
    /// from the stand, so they do not rock with the fish.
    /// </summary>
    private static void Gild(Thing root, SeaLifeEntry fish)
    {
        // It starts tiny, and the presenter is given the full scale below.
        root.LocalScale = new Vector3(0.05f);
        // It rocks and does not spin: from the front a fish is only a ball.
        var stand = new Thing("Stand", root);
        stand.Add<Drifting>();
        var model = Bodies.Fish(stand, fish.BodyName);
        // Hidden views are gilded too, or a part switched on later would appear in its usual
        // colours.
        foreach (var view in model.GetAllBelow<View>(withInactive: true))
        {
            view.Material = Gold;
            // The two kinds of view are tested apart, as each has a mesh of its own. A view
            // without a mesh gets only the material.
            if (view is SkinnedView { Mesh: { } bending } skin) skin.Mesh = Bodies.Gilded(bending);
            else if (view is MeshView { Mesh: { } solid } body) body.Mesh = Bodies.Gilded(solid);
        }
        var glory = new Thing("Glory", root) { LocalPosition = new Vector3(0, 0, fish.length), LocalScale = new Vector3(fish.length * 3) }.Add<MeshView>();
        (glory.Mesh, glory.Material) = (Bodies.Halo, Bodies.BeamsLook(Colour.Hex("FFF2B8")));
        glory.Thing.Add<SpinTransform>().spinAmount = new Vector3(0, 0, 40);
        var plaque = new Thing("Plaque", root) { LocalPosition = new(0, 0, fish.length / 2), LocalScale = new Vector3(fish.length * 1.2f) }.Add<MeshView>();
        (plaque.Mesh, plaque.Material) = (Bodies.Halo, Bodies.PlaqueLook);
        // In the viewport a height of 1 is the upper edge, so 0.74 is well in view and 1.2 is out
        // of sight above. Both lie 9 in front of the camera.
        var shown = root.Add<ObjectPresenter>();
        (shown.ShowViewportPosition, shown.HideViewportPosition) = (new Vector3(0.5f, 0.74f, 9), new Vector3(0.5f, 1.2f, 9));
        // Dividing by the length makes all trophies look equally long: a fish of 2 is scaled by
        // 0.55 and one of 0.5 by 2.2, and both come out at 1.1.
        shown.m_showLocalScale = new Vector3(1.1f / fish.length);
        root.Add<AutoDeleter>();
        var end = root.Add<InitAutoDeleter>();
        (end.m_lifeTime, end.m_fadeTime) = (SecondsOfTrophy, 0);
        // Called last, when the AutoDeleter is on the root and the times are set.
        end.CollectDeleters();
    }

    /// <summary>
    /// Made once under its key and then shared by all trophies; the copy keeps the gloss off living
    /// fish.
    /// </summary>
    private static Material Gold => Bodies.Once("gilded", static () => Bodies.Skin.OwnCopy().Set("_Gloss", 1.4f));

    private static void Build(CreatureBuilder make, SeaLifeEntry fish)
    {
        var root = make.Root;
        // The body has to stand before AddMind runs, because some builders look for its parts by
        // name.
        var model = fish.mind switch
        {
            Mind.diver or Mind.spearDiver => Bodies.Person(root, fish.BodyName),
            Mind.invader => InvaderBody(root, fish),
            _ => Bodies.Fish(root, fish.BodyName),
        };
        // Set before the mind is added, so that a builder such as FlyingFish can replace it with a
        // scale of its own.
        model.LocalScale = new Vector3(fish.size);
        // Whether it counts as an alien shark is read from the body, not the table: the part with
        // this name decides.
        AddMind(make, fish).m_isEnemyAlienShark = root.Child("alien-shark-mouth") != null;
        // Its own shine says what it holds.
        if (fish.gems > 0 || fish.coinChance >= 1) root.Get<Edible>()!.m_canSwitchToShinyMaterial = false;
        // Matches exactly two strings, the prop and then the point. An empty list, or one of any
        // other length, puts nothing on.
        if (fish.wears is [var prop, var point]) Bodies.Prop(new Thing("Worn", root.FindBelow(point)), prop);
    }

    private static AIGenericFish AddMind(CreatureBuilder make, SeaLifeEntry fish) => fish.mind switch
    {
        Mind.puffer => Swimmer<AIPufferFish>(make, fish, () => make.Clips<PufferFishAnimControl>()),
        Mind.lionfish => Swimmer<AILionfish>(make, fish, () => make.Clips<LionfishAnimControl>()),
        Mind.jellyfish => Jellyfish(make, fish),
        Mind.sailfish => Sailfish(make, fish),
        Mind.flyingFish => FlyingFish(make, fish),
        Mind.penguin => Penguin(make, fish),
        Mind.turkey => Biter<AITurkeyFish>(make, fish),
        Mind.seal or Mind.sealMother => Seal(make, fish),
        Mind.diver => Equip(make, Swimmer<AIDiver>(make, fish, () => make.Clips<AnimControl>((AnimID.attack, new(StabTime, AnimEvent.damage))))),
        Mind.spearDiver => SpearDiver(make, fish),
        Mind.robot => Robot(make, fish),
        Mind.octopus => Octopus(make, fish),
        Mind.trashBoss => TrashBoss(make, fish),
        Mind.invader => Invader(make, fish),
        _ => Swimmer<AIGenericFish>(make, fish),
    };

    /// <summary>
    /// The clips come as a callback because FishTemplates.Build decides when to add them. Without
    /// one there must still be an AnimControl afterwards, as Biter relies on it.
    /// </summary>
    private static T Swimmer<T>(CreatureBuilder make, FishEntry fish, Action? addClips = null) where T : AIGenericFish, new() =>
        FishTemplates.Build<FishMovementControl, T, Edible>(make, fish, addClips);

    private static AIGenericFish Jellyfish(CreatureBuilder make, SeaLifeEntry fish)
    {
        var root = make.Root;
        var mind = Swimmer<AIJellyfish>(make, fish, () => make.Clips<JellyfishAnimControl>());
        var mover = root.Get<MovementControl>()!;
        // Turning is stopped twice: here for the mover's own steering and its reaction to
        // collisions, and below for the physics.
        mover.m_rotateToMovementDirection = mover.m_collReactAffectRotation = false;
        root.Get<Body>()!.FreezeRotation = Axes.XY | Axes.Z;
        // The sting is a child because it needs another layer than the body. A jellyfish of length
        // 2 gets a radius of 0.8.
        var sting = new Thing("Sting", root) { Layer = GameLayers.HitPlayerOnly }.Add<SphereCollider>();
        (sting.IsTrigger, sting.Radius) = (true, fish.length * 0.4f);
        var edible = root.Get<Edible>()!;
        (edible.m_playerIgnoresIfCantEat, edible.m_noBloodOrGibs) = (true, true);
        return mind;
    }

    private static AIGenericFish Sailfish(CreatureBuilder make, FishEntry fish)
    {
        var mind = Swimmer<AISailfish>(make, fish);
        mind.m_damageOnAnimEvents = false;
        return mind;
    }

    // ---- those who leap

    private static AIGenericFish FlyingFish(CreatureBuilder make, SeaLifeEntry fish)
    {
        var root = make.Root;
        // A second body beside the one from Build: one is for swimming and one for flight, and the
        // mind tells them apart by name. It is renamed at once, so that "Model" below finds the
        // swimming one.
        var spread = Bodies.Fish(root, fish.BodyName);
        spread.Name = "Wings";
        spread.LocalScale = new Vector3(fish.size);
        spread.LocalAngles = new Vector3(-35, 0, 0);
        // Under water its wings lie close to the body.
        root.Child("Model")!.LocalScale = new Vector3(1, 0.85f, 0.45f) * fish.size;
        // Calls the common build directly, as Swimmer would give it a plain Edible.
        var mind = FishTemplates.Build<FishMovementControl, AIFlyingFish, FlyingFishEdible>(make, fish);
        (mind.m_modelNameSwim, mind.m_modelNameFly, mind.m_bubbleEmitter) = ("Model", spread.Name, Bubbles(root));
        return mind;
    }

    private static AIGenericFish Penguin(CreatureBuilder make, FishEntry fish)
    {
        make.Voice();
        var mind = Swimmer<AIPenguinSwimmer>(make, fish);
        mind.m_bubbleEmitter = Bubbles(make.Root);
        return mind;
    }

    private static ParticleView? Bubbles(Thing root) => ParticleView.AddTo(new Thing("Bubbles", root), "bubbleStream");

    // ---- those who hang on

    private static T Biter<T>(CreatureBuilder make, FishEntry fish) where T : AIHangingBiter, new()
    {
        var mind = Swimmer<T>(make, fish);
        mind.m_lungeAttack = true;
        mind.m_lungeAttackSpeed = SpeedOfLunge;
        mind.m_lungeAttackDistance = 3.5f;
        // While it hangs on, it tugs.
        var clips = make.Root.Get<AnimControl>()!;
        // The old idle clips are taken out before "shake" is added, which leaves exactly one clip
        // for idle.
        clips.m_availableAnims = [.. Array.FindAll(clips.m_availableAnims, static a => a.id != AnimID.idle), new("shake", AnimID.idle)];
        // Raises small radii only: 0.3 becomes 0.5, while 0.8 stays.
        mind.m_damagePointRadius = MathF.Max(mind.m_damagePointRadius, 0.5f);
        return mind;
    }

    private static AIGenericFish Seal(CreatureBuilder make, SeaLifeEntry fish)
    {
        var mind = Biter<AIBabySeal>(make, fish);
        // The mother shares the pup's mind and differs from it only in this flag.
        mind.m_ignoreBabySeal = fish.mind == Mind.sealMother;
        return mind;
    }

    // ---- divers

    private static AIDiver Equip(CreatureBuilder make, AIDiver mind)
    {
        // The name "Tanks" has to match the part of the diver's body, or the mind cannot find what
        // it is to lose.
        make.Voice();
        (mind.m_scubaTanksSubObjectName, mind.m_scubaTanksPrefab) = ("Tanks", Templates.Get(ScubaTankTemplate.Path)!);
        Blasts.Playing(new Thing("Breath", make.Root) { LocalPosition = new Vector3(0.7f, 0.15f, 0) }, "bubbleStreamLite");
        return mind;
    }

    private static AIGenericFish SpearDiver(CreatureBuilder make, FishEntry fish)
    {
        var mind = FishTemplates.Build<DiverSpearGunMovementControl, AIDiverSpearGun, Edible>(make, fish,
            () => make.Clips<AnimControl>((AnimID.attack, new(SpearLeaves, AnimEvent.shoot))));
        mind.m_spearPrefab = Shots.Get("Spear");
        mind.m_spearSpeed = 12;
        // The second value of its sight is also the range of its shot, so a change in the table
        // moves both.
        mind.m_attackDistance = fish.sees[1];
        mind.m_damageOnAnimEvents = false;
        return Equip(make, mind);
    }

    // ---- the odd ones

    /// <summary>It shoots as a diver does, and loses its spare missile as he loses his tanks.</summary>
    private static AIGenericFish Robot(CreatureBuilder make, FishEntry fish)
    {
        var mind = FishTemplates.Build<DiverSpearGunMovementControl, AIDiverSpearGun, Edible>(make, fish,
            () => make.Clips<AnimControl>((AnimID.attack, new(MissileLeaves, AnimEvent.shoot))));
        mind.m_spearPrefab = Shots.Get("EnemyRoboMissile");
        // The missile's speed follows the robot's own rush: a rush of 5 gives 7.
        mind.m_spearSpeed = 1.4f * fish.rush;
        mind.m_attackDistance = fish.sees[1];
        (mind.m_damageOnAnimEvents, mind.m_evadeLockTime) = (false, SecondsOfReloading);
        // Half a length ahead of the pivot, which puts it at the nose.
        new Thing("MuzzlePoint", make.Root).LocalPosition = new Vector3(fish.length / 2, 0, 0);
        // The offset grows with the length, so the spare keeps its place on a larger robot. Its
        // name is handed to the mind below, where a diver would give his tanks.
        var spare = Bodies.Prop(new Thing("Spare", make.Root) { LocalPosition = new Vector3(0.17f, 0.165f, 0) * fish.length }, "enemy-missile");
        (mind.m_scubaTanksSubObjectName, mind.m_scubaTanksPrefab) = (spare.Name, Templates.Get(ScubaTankTemplate.Path)!);
        return mind;
    }

    private static AIGenericFish Octopus(CreatureBuilder make, FishEntry fish)
    {
        var mind = Swimmer<AIGifthulu>(make, fish);
        mind.m_inkPrefab = Templates.Get(Blasts.Ink);
        return mind;
    }

    private static AIGenericFish TrashBoss(CreatureBuilder make, FishEntry fish)
    {
        var mind = Swimmer<AITrashBoss>(make, fish);
        // Set after the common build, so that this layer is the one that lasts.
        make.Root.Layer = GameLayers.SolidEnemy;
        var edible = make.Root.Get<Edible>()!;
        // Five ways of disabling or burning it are switched off together; an effect added to the
        // game needs its own flag here if the boss is to resist it.
        edible.m_allowFreeze = edible.m_allowIgnite = edible.m_allowLaserStun = edible.m_allowMedusaStunned = edible.m_allowVortexStun = false;
        (edible.m_projectileHitImmunity, edible.m_canSwitchToShinyMaterial) = (true, false);
        edible.m_theImpaleBehaviour = Edible.ImpaleBehaviour.stick;
        Scraps.Leave(edible, Scraps.OfBoss);
        return mind;
    }
}
