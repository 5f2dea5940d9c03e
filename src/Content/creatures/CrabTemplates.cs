/*
 * Turns each record of "crabs.json" into a template: a ball that cannot turn, the model hung in
 * it, then clips, mover and mind. Build does what all crabs share and leaves the mind to Ordinary
 * or Giant. An ordinary crab gets its rewards and quips from the builder's Mouthful; a giant does
 * not pass through there, so Giant fills them in itself. A giant also has a second template, its
 * remains, which its mind takes as the corpse.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.fish;
using SharkTide.Content.effects;
using AnimEvent = AnimControl.AnimEvent;
using AnimID = AnimControl.AnimID;

namespace SharkTide.Content.creatures;

/// <summary>Makes a template of every crab in the table, the giant ones and what is left of them too.</summary>
public static class CrabTemplates
{
    public sealed class Entry : CreatureEntry
    {
        public float width = 1, pinch, range = 5;
        /// <summary>
        /// Speeds are the least and the greatest. A giant's record must bring two for dash and
        /// three for chase: Pace reads them by index, and the empty defaults would throw.
        /// </summary>
        public float[] speed = [1.5f, 2.5f], dash = [], chase = [];
        public bool giant;
        public string shell = "";
    }

    /// <summary>Shares of a crab's width: from its middle down to its feet, and up to the weak point on its back.</summary>
    private const float Legs = 0.155f, Back = 0.25f;

    private const float LeftClaw = 0, RightClaw = 1;

    [Registers]
    private static void Register()
    {
        foreach (var crab in CreatureBuilder.Register<Entry>("crabs.json", Build))
        {
            if (crab.giant) Templates.Register(Fishbones.Folder + crab.name, root => Remains(root, crab));
        }
    }

    private static void Build(CreatureBuilder make, Entry crab)
    {
        var radius = crab.width * (crab.giant ? 0.21f : 0.28f);
        var body = make.Body(crab.giant ? GameLayers.SolidEnemy : GameLayers.Fish, crab.giant ? 1e6f : 30);
        // Otherwise the ball would roll on a slope and turn the model with it.
        body.FreezeRotation = Axes.XY | Axes.Z;
        // A giant that has gone down must not slide off the dunes.
        make.Ball(radius).Friction = crab.giant ? 1 : 0;
        make.Identity();
        var model = Bodies.Fish(make.Root, crab.BodyName);
        // Puts the feet at the bottom of the ball. An ordinary crab of width 1 has a radius of
        // 0.28, so its model sits at 0.155 - 0.28 = -0.125 and its feet 0.155 lower, at -0.28.
        model.LocalPosition = new Vector3(0, crab.width * Legs - radius, 0);
        // Needs the model: Clips looks for a ClipPlayer below the root, and without one it binds
        // nothing.
        AddClips(make, crab);
        make.Root.Add<CrabMovementControl>();
        AIClawed mind = crab.giant ? Giant(make, crab, model) : Ordinary(make, crab);
        mind.m_boneNameLeftHand = "PincerLeft";
        mind.m_boneNameRightHand = "PincerRight";
        mind.m_attackDamage = crab.pinch;
        mind.m_maxSlope = 40;
    }

    private static void AddClips(CreatureBuilder make, Entry crab)
    {
        var thud = (float)Sfx.sfx_crabgiant_impact;
        // Clips gathers all entries of the same clip, so one attack strikes twice, the right claw
        // first. The last number travels with the event: a claw, or the sound, which is cast to
        // fit.
        var clips = make.Clips<CrabAnimControl>(
            (AnimID.attack, new(0.55f, AnimEvent.damage, RightClaw)), (AnimID.attack, new(0.74f, AnimEvent.damage, LeftClaw)),
            (AnimID.custom1, new(0.43f, AnimEvent.damage, RightClaw)), (AnimID.custom2, new(0.87f, AnimEvent.damage, LeftClaw)),
            (AnimID.die, new(0.9f, AnimEvent.sound, thud)),
            (AnimID.die, new(0.92f, AnimEvent.miscFX, LeftClaw)), (AnimID.die, new(1, AnimEvent.miscFX, RightClaw)));
        clips.m_walkAnimMaxRateSpeed = crab.giant ? 14 : 4;
    }

    private static AICrab Ordinary(CreatureBuilder make, Entry crab)
    {
        var mind = make.Root.Add<AICrab>();
        mind.m_speedMin = crab.speed[0];
        mind.m_speedMax = crab.speed[1];
        mind.m_wanderRangeX = crab.range;
        mind.m_canAttack = crab.pinch > 0;
        (mind.m_seeVictimRange, mind.m_damagePlayerJoltSpeed) = (1.2f, 3);
        make.Mouthful<Edible>();
        return mind;
    }

    // ---- the giant

    private static AIGiantCrab Giant(CreatureBuilder make, Entry crab, Thing model)
    {
        var root = make.Root;
        root.Tag = "GiantCrab";
        // Measured from the model's middle and not the ball's, so it stays on the back if the
        // radius changes.
        var spot = new Thing("hitpoint", root) { LocalPosition = model.LocalPosition + new Vector3(0, crab.width * Back, 0.3f) };
        spot.LocalScale = new Vector3(crab.width * 0.3f);
        Bodies.Prop(spot, "weak-point").Get<MeshView>()!.Material = Bodies.PropLook("weak-point", 0.4f);
        var mind = root.Add<AIGiantCrab>();
        mind.m_pointsForKilling = crab.points;
        mind.m_coinsForKilling = crab.coins;
        mind.m_gemsForKilling = crab.gems;
        (mind.m_healthForKilling, mind.m_corpsePrefab) = (crab.health, Templates.Get(Fishbones.Folder + crab.name));
        Pace(mind, crab);
        var words = root.Add<ObjectStrings>();
        words.m_singleKills = crab.eaten;
        words.m_attackedPlayer = crab.bites;
        words.m_killedPlayer = crab.kills;
        var frame = root.Add<TriggerBossCam>();
        frame.m_startDistance = 30;
        frame.m_endDistance = 18;
        frame.m_targetAI = mind;
        return mind;
    }

    /// <summary>The largest one's longest stroll still fits the cave.</summary>
    private static void Pace(AIGiantCrab mind, Entry crab)
    {
        mind.m_muckAboutDistanceMin = 3;
        mind.m_muckAboutFastDistance = 7;
        mind.m_muckAboutDistanceMax = 11;
        (mind.m_speedMuckAboutFastMin, mind.m_speedMuckAboutFastMax) = (crab.dash[0], crab.dash[1]);
        (mind.m_speedMuckAboutNormalMin, mind.m_speedMuckAboutNormalMax) = (crab.speed[0], crab.speed[1]);
        (mind.m_speedAttackChase, mind.m_speedAttackChaseFast) = (crab.chase[0], crab.chase[1]);
        // One number serves both, so a faster last chase also means a faster flight.
        mind.m_speedAttackChaseLastOne = mind.m_runAwaySpeed = crab.chase[2];
        mind.m_attackVictimRange = 5.5f;
        mind.m_damagePointRadius = 1.5f;
        mind.m_damagePlayerJoltSpeed = 8;
    }

    private static void Remains(Thing root, Entry crab)
    {
        var shell = Colour.Hex(crab.shell);
        void Piece(string name, float x, float y, Func<Colour, Sculptor> make)
        {
            // Offsets are shares of the width, and the scale brings the mesh to it. The mesh's key
            // names crab and piece but no side, so all six legs ask for the same one; the crab
            // must be in it because the shell's colour goes into the mesh.
            var view = new Thing(name, root) { LocalPosition = new Vector3(x, y, 0) * crab.width, LocalScale = new Vector3(crab.width) }
                .Add<MeshView>();
            (view.Mesh, view.Material) = (Bodies.Once(crab.name + name, () => make(shell).Build(name)), Bodies.Skin);
        }
        foreach (var side in (int[])[-1, 1])
        {
            Piece("Shell", side * 0.08f, 0.06f, CrabPieces.Shell);
            Piece("Claw", side * 0.33f, 0.15f, CrabPieces.Claw);
            // Each leg sits farther out and lower: 0.1, 0.22 and 0.34 across, 0.14, 0.08 and 0.02
            // up.
            for (var i = 0; i < 3; i++) Piece("Leg", side * (0.1f + i * 0.12f), 0.14f - i * 0.06f, CrabPieces.Leg);
        }
    }
}
