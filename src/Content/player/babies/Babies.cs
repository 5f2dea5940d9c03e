/*
 * Assembles baby sharks from a look, a component set and a kind of gear. Build makes the model for
 * a shop item, has Enliven turn it into a swimming, hunting BabyShark, scales and dresses it, and
 * lets Arm add its weapon or talent. The order matters: Enliven adds the Body and sets the layers
 * of what hangs below the root, while AddEngine and Arm rely on its work and override some of it.
 * Measures here belong to a baby of the common Length.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.creatures;
using SharkTide.Content.effects;
using SharkTide.Content.player.accessories;
using SharkTide.Content.spawning;
using ZELK;
using static TypeAttributes.TypeID;
using TypeID = TypeAttributes.TypeID;

namespace SharkTide.Content.player.babies;

/// <summary>Puts baby sharks together. All are made in one length, and scaled to the shark they swim with.</summary>
public static class Babies
{
    /// <summary>
    /// The measure that every scale in Build is divided by; collider and mouth are derived from it
    /// as well.
    /// </summary>
    public const float Length = 1.2f;

    /// <summary>A shark's own baby is so much of its length in the menus; one of the squad measures this, and a share of the shark.</summary>
    private const float ShareOfOwn = 0.4f, LeastOfSquad = 0.4f, ShareOfSquad = 0.23f;
    private const float ReachOfElements = 3.5f, ReachOfFlame = 2.2f;

    /// <summary>
    /// Seconds. What kills by itself must rest: each kill multiplies the points of the next, and the whole shoal pays with both squared.
    /// </summary>
    private const float RestOfFlame = 13, RestOfHorn = 5, RestOfSpikes = 6;

    /// <summary>
    /// Given to every baby in Enliven, whatever its gear or diet.
    /// </summary>
    private static readonly TypeID[] shunned = [mine, megaMine, ultraMine, baubleMine, space_mine, toxicBarrel, jellyfish1, jellyfish2, jellyfish3, lionfish];
    /// <summary>
    /// The prey of a baby with the burst gear, in place of what Build was given.
    /// </summary>
    private static readonly TypeID[] smallFry = [sardine, tropical, clownFish, cod, mahimahi, flyingFish, alienFish];

    /// <summary>
    /// Targets of the baby with darts; MakeProtector stores them where the diet is kept.
    /// </summary>
    private static readonly TypeID[] biters =
    [
        barracuda, stingray, angler, gulper, sailfish, electricEel, lionfish, diverKnife, diverSpearGun, enemySharkReef, enemySharkHammerhead,
        enemySharkGreatWhite, enemySharkMegalodon, enemySharkHorror, enemySharkPyro, enemySharkIce, alienSharkReef,
    ];

    /// <summary>Worth an arrow: too fast or too large for one bite.</summary>
    private static readonly TypeID[] game =
    [
        tuna, mahimahi, sailfish, barracuda, stingray, turtle, flyingFish, pufferFish, angler, gulper, enemySharkReef, enemySharkHammerhead,
        enemySharkGreatWhite, enemySharkMegalodon,
    ];

    /// <summary>The baby that an item of the shop stands for.</summary>
    public static void Build(Accessory item, string id, Gear gear, TypeID[] eats)
    {
        var look = BabyLooks.Of(id);
        // A baby gets the flying move only with a jet pack; spitting belongs to all.
        var model = Bodies.Shark(item.Thing, look.AsBaby(Length) with { Moves = gear == Gear.jetPack ? [spit, soar] : [spit] });
        model.GetBelow<SkinnedView>()!.Outline = Bodies.Outline;
        model.Add<BehindRock>();
        // Comes after the model is attached, since Enliven ends by setting the layer of all that
        // is below the root.
        var baby = Enliven(item.Thing);
        PlayerSharks.ShowFlank(item.Thing, model.Get<ClipPlayer>()!);
        var isOwn = item.m_attachType == Accessory.AttachType.primaryBaby;
        if (isOwn) item.Thing.LocalScale = new Vector3(look.Length / Length);
        foreach (var name in SharkLooks.Names)
        {
            // Each name among the looks must also be a SharkType, or Parse throws. Sharks for
            // which the item has no record are passed over; the megalodon would otherwise
            // overwrite the great white's scale with its own.
            var shark = Enum.Parse<SharkType>(name);
            // The megalodon shares its record with the great white.
            if (item.GetTransformData(shark) is not { } sits || shark == SharkType.megalodon) continue;
            var length = SharkLooks.Get(name).Length;
            // For a shark 4 long, its own baby becomes 0.4 * 4 = 1.6 long, a scale of 1.33; one of
            // the squad becomes 0.4 + 0.23 * 4 = 1.32 long, a scale of 1.1. The fixed part keeps
            // babies of small sharks from vanishing.
            sits.m_scale = (isOwn ? ShareOfOwn * length : LeastOfSquad + ShareOfSquad * length) / Length;
        }
        Wardrobe.DressBaby(item.Thing.FindBelow("HatPoint")!, id);
        (baby.m_overideMainSharkType, baby.m_eatebleTypes) = (eats.Length > 0, eats);
        baby.m_smokeWhenKill = id == "Baby Hushblade";
        if (id == "Baby Ridgewheel") AddEngine(item.Thing);
        // Last, because darts, arrows and burst replace the diet stored above. They leave
        // m_overideMainSharkType alone: it depends only on whether eats has entries.
        Arm(baby, gear);
    }

    /// <summary>
    /// Needs the Body that Enliven has added, because the sound component is given it.
    /// </summary>
    private static void AddEngine(Thing root)
    {
        var (audio, engine) = (root.Add<RidgewheelBabyAudio>(), root.Add<SoundSource>());
        // It sets its loudness by the distance itself.
        (engine.IsFlat, engine.Loops) = (true, true);
        (audio.m_engineAudioSource, audio.m_rigid) = (engine, root.Get<Body>());
        (audio.m_engineSlowClip, audio.m_engineFastClip) = (sound.SoundTable.Clip("bike_slow"), sound.SoundTable.Clip("bike_fast"));
    }

    /// <summary>Gives a model all that it needs to swim along and hunt.</summary>
    public static BabyShark Enliven(Thing root)
    {
        root.Tag = "BabyShark";
        root.Add<Body>().Mass = 0.5f;
        // 0.24 for the common length.
        root.Add<SphereCollider>().Radius = 0.2f * Length;
        new CreatureBuilder(root, new CreatureEntry()).Clips<AnimControl>();
        var mover = root.Add<FishMovementControl>();
        mover.turnAnimEnabled = mover.m_bounceOffCollision = false;
        mover.m_waterCurrentInfluence = 0;
        mover.m_rotBlendSpeed = 720;
        root.Add<Eater>();
        root.Add<Splasher>().m_splashSize = Splasher.SplashSize.small;
        var baby = root.Add<BabyShark>();
        (baby.m_dontAttackTypes, baby.m_sfxOnBitten) = (shunned, [Sfx.sfx_batBite1, Sfx.sfx_batBite2]);
        // Whatever needs another layer must set it after this, as UseInBursts does for the breath.
        root.SetLayerBelow(GameLayers.Baby);
        return baby;
    }

    /// <summary>
    /// As t goes from 0 to 1, swell rises from 0 to 1 and back, so neck, jaw and tail start and end
    /// at rest. The jaw is widest, at 32 degrees, halfway through.
    /// </summary>
    private static readonly SharkMove spit = new("shoot", 0.5f, Wrap.Once, static (pose, t, _) =>
    {
        var swell = MathF.Sin(t * MathF.PI);
        pose.Turn(SharkBones.Neck, 0, 0, 12 * swell);
        pose.Turn(SharkBones.Jaw, 0, 0, -32 * swell);
        pose.Turn(SharkBones.Tail1, 0, 18 * MathF.Sin(t * 12.5f) * swell, 0);
    });

    /// <summary>On its jets: stretched out, with the fins spread like wings.</summary>
    private static readonly SharkMove soar = new("fly", 1.6f, Wrap.Loop, static (pose, t, _) =>
    {
        // The waves below run 1, 2, 3 or 8 whole times in one round, so the loop closes without a
        // jerk. Keep the factors whole.
        var p = t * MathF.Tau;
        pose.Turn(SharkBones.Chest, 7 * MathF.Sin(p), 0, 2 * MathF.Sin(p * 2));
        pose.Turn(SharkBones.Neck, 0, 0, 9);
        pose.Turn(SharkBones.Jaw, 0, 0, -14 - 4 * MathF.Sin(p * 2));
        // The two fins get opposite signs to mirror each other, and flutter between 30 and 46
        // degrees.
        pose.Turn(SharkBones.FinNear, -38 + 8 * MathF.Sin(p * 3), -18, 0);
        pose.Turn(SharkBones.FinFar, 38 - 8 * MathF.Sin(p * 3), 18, 0);
        pose.Turn(SharkBones.Tail, 0, 5 * MathF.Sin(p * 8), 0);
    });

    /// <summary>
    /// Gear without a case here adds nothing. The mouth lies at x = 0.54, and is where flame and
    /// frost start; shock is given no mouth and looks for targets around the baby itself, with
    /// ahead 0.
    /// </summary>
    private static void Arm(BabyShark baby, Gear gear)
    {
        var (root, mouth) = (baby.Thing, new Vector3(0.45f * Length, -0.05f, 0));
        switch (gear)
        {
            case Gear.shock: UseInBursts(baby, Elements.Shock(root, 2, Colour.Hex("7FE6FF")), ahead: 0); break;
            case Gear.flame: UseInBursts(baby, Elements.Flame(root, mouth, ReachOfFlame), ahead: 2, RestOfFlame); break;
            case Gear.freeze: UseInBursts(baby, Elements.Freeze(root, mouth, ReachOfElements), ahead: 2); break;
            case Gear.darts:
                MakeProtector(baby, biters);
                baby.m_chasingSound = [Sfx.sfx_RoboLoadMine];
                break;
            case Gear.arrows:
                // Must come first: it adds the shooter whose bullet is swapped below, and sets a
                // shooting distance of 6 that is then raised to 13.
                MakeProtector(baby, game);
                baby.m_checkCanBeEaten = true;
                baby.Get<AIShooter>()!.m_bulletPrefab = Shots.Get("StunArrow");
                // It draws the bow at its leisure: to be seen shooting, not ramming.
                (baby.m_shootDistance, baby.m_chaseSpeedScale) = (13, 0.3f);
                break;
            case Gear.jetPack:
                Wardrobe.StrapOnJets(root.FindBelow("BodyPoint")!);
                root.Get<FishMovementControl>()!.m_aboveWaterMovement = MovementControl.AboveWaterMovement.free;
                break;
            case Gear.gold: MakeGilder(baby); break;
            case Gear.horn: Shooters.AddHorn(root).m_cooldownTime = RestOfHorn; break;
            case Gear.spikes:
                var thrower = Shooters.AddSpikes(root);
                // Two short waits, then the long rest.
                thrower.m_coolDownTimes = [1, 1, RestOfSpikes];
                thrower.Thing.Get<SphereCollider>()!.Radius = 2.5f;
                baby.m_forceZeroZ = true;
                break;
            case Gear.burst:
                Shooters.AddBurst(root);
                // Replaces the diet from Build with small fish.
                baby.m_eatebleTypes = smallFry;
                break;
        }
    }

    /// <summary>An element reaches only what lies in its own plane.</summary>
    private static void UseInBursts(BabyShark baby, AbilityControl element, float ahead, float rest = 4)
    {
        baby.m_forceZeroZ = true;
        // Enliven has put the baby on its own layer, so the element gets the one for breath here.
        if (element is DinamicColliderAbility) element.Thing.Layer = GameLayers.Breath;
        var will = baby.Add<AbilityControlAI>();
        will.m_ability = element;
        // Moves the centre of the search forwards: with 2, and the radius of 2 below, it spans
        // from the baby to 4 ahead. The wait lies between rest and rest + 2, so 13 to 15 seconds
        // for the flame and 4 to 6 for the others.
        will.m_targetCheckForward = ahead;
        will.m_targetCheckRadius = 2;
        (will.m_cooldownSecondsMin, will.m_cooldownSecondsMax) = (rest, rest + 2);
    }

    /// <summary>
    /// Adds a dart gun and makes the targets both the diet and the aim. The distances are starting
    /// values; a caller that wants others sets them afterwards, as the arrows do.
    /// </summary>
    private static void MakeProtector(BabyShark baby, TypeID[] targets)
    {
        var gun = Shooters.AddDarts(baby.Thing);
        (gun.m_shootCoolDown, gun.m_findTargetCoolDown) = (1.5f, 0.2f);
        (baby.m_isProtector, baby.m_eatebleTypes) = (true, targets);
        (baby.m_startPursuitDistance, baby.m_shootDistance) = (16, 6);
    }

    /// <summary>
    /// Uses the dart shooter as a wand, with its automatic fire turned off. Unlike MakeProtector it
    /// leaves the diet alone, so the prey is still what Build was given.
    /// </summary>
    private static void MakeGilder(BabyShark baby)
    {
        var wand = Shooters.AddDarts(baby.Thing);
        wand.m_bulletPrefab = Shots.Get("GoldSpell");
        wand.m_dontShootAutomatically = baby.m_convertPreyInGold = true;
    }
}
