/*
 * Registers one template for each playable shark and builds the shark when its template is asked
 * for. Build puts everything on one root: body and controls first, then the model with its clips,
 * then what needs bones, skin or the Player component, and the powers last. Most sizes are shares
 * of the body's length, so a longer look scales colliders, flames and points alike. SharkKind
 * decides about walking, stomping and sprinting, while a few extras depend on the type itself.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.bodies.sharks;
using SharkTide.Content.economy;
using SharkTide.Content.effects;
using SharkTide.Content.world;
using Player = ZELK.Player;

namespace SharkTide.Content.player;

/// <summary>The sharks of a run. All are built alike; <see cref="SharkKind"/> says what is special.</summary>
internal static class PlayerSharks
{
    // Degrees a second: a small shark whips round, a giant swings.
    private const float NimbleTurn = 500, HeavyTurn = 320;

    // Shares of the body's length.
    private const float Girth = 0.17f, HeadAt = 0.36f, HeadSize = 0.1f;

    [Registers]
    private static void Register()
    {
        // Counts through the enum, so the playable sharks have to stand together from reef
        // onwards, before the number that ends the loop.
        for (var shark = SharkType.reef; (int)shark < SharkStats.numPlayerSharkTypes; shark++)
        {
            // The loop has a single variable for all its rounds. Without this copy each builder
            // would see the value after the last shark.
            var type = shark;
            var name = type.ToString();
            // Only the first letter is raised: tigerEvolved becomes PF_PlayerSharkTigerEvolved.
            Templates.Register("Prefabs/Sharks/PF_PlayerShark" + char.ToUpperInvariant(name[0]) + name[1..], root => Build(root, type));
        }
    }

    private static void Build(Thing root, SharkType type)
    {
        var kind = SharkKind.Of(type);
        var look = SharkLooks.InRun(type.ToString());
        root.Tag = "Player";
        AddBody(root, look.Length);
        for (var voice = 0; voice < Powers.Voices; voice++) root.Add<SoundSource>().IsFlat = true;
        // Has to come before the clips, flames, feet and motor, which fetch AnimControl or Player
        // from the root.
        AddControls(root, kind, look.Length);
        var clips = Bodies.Shark(root, look).Get<ClipPlayer>()!;
        BindClips(root.Get<AnimControl>()!, clips, kind);
        var skin = clips.Thing.GetBelow<SkinnedView>()!;
        Bodies.MakeHero(skin);
        root.Add<FailingLight>();
        root.Add<InvulnerableTimer>().m_renderer = skin;
        MakeSupple(root, clips);
        // Only a body stouter than 1 gets this, and the stouter it is, the less the neck shakes:
        // 1.2 gives 1.2^-3, about 0.58.
        if (look.Width * look.HeadWidth is > 1 and var width)
        {
            var stout = root.Add<StoutNeck>();
            (stout.m_neck, stout.m_shakes) = (clips.Bones[SharkBones.Neck], MathF.Pow(width, -3));
        }
        AddPoints(root, look.Length, kind);
        AddFlames(root, look.Length);
        AddEyePoint(clips);
        if (UIHudAbility.TypeOf(type) != null) AddBlink(root, skin);
        if (type == SharkType.robo) AddMotor(root);
        if (type == SharkType.ruroru) PrepareForPortals(root, clips.Thing, look.Length);
        // Sets the layer of all that hangs below the root by now. The fins come afterwards, or
        // they would lose the layer of their own.
        root.SetLayerBelow(GameLayers.Player);
        foreach (var bone in (int[])[SharkBones.TailTip, SharkBones.Dorsal]) AddFin(root, clips.Bones[bone], skin, bone);
        new powers.SharkBuilder(root, type).GivePowers();
    }

    public static void MakeSupple(Thing root, ClipPlayer clips)
    {
        var supple = root.Add<SuppleBody>();
        supple.m_front = [clips.Bones[SharkBones.Neck]];
        // From the trunk towards the tip.
        supple.m_back = [clips.Bones[SharkBones.Tail1], clips.Bones[SharkBones.Tail2], clips.Bones[SharkBones.Tail]];
        ShowFlank(root, clips);
    }

    public static void ShowFlank(Thing root, ClipPlayer clips)
    {
        var flank = root.Add<ShownFlank>();
        (flank.m_trunk, flank.m_neck) = (clips.Bones[SharkBones.Chest], clips.Bones[SharkBones.Neck]);
        // The roll works on the very flank component made above, so the two have to be created
        // together.
        root.Add<QuickRoll>().m_flank = flank;
    }

    private static void AddFlames(Thing root, float length)
    {
        var place = new Thing("Flames", root, new Vector3(0, Girth * length / 2, 0)) { LocalScale = new Vector3(length) };
        // The effect runs from the start but gives off nothing until Emits is switched on; Player
        // keeps it for that.
        var flames = root.Get<Player>()!.m_flames = ParticleView.AddTo(place, "burningShark")!;
        (flames.PlaysAtOnce, flames.Emits) = (true, false);
    }

    /// <summary>It glows on and off while its power is ready.</summary>
    private static void AddBlink(Thing root, SkinnedView skin)
    {
        var blink = root.Add<ZELK.EmissionFading>();
        blink.m_renderer = [skin];
        blink.m_maxIntensity = 0.6f;
        blink.m_fadeMaxTime = 0.35f;
    }

    /// <summary>Its portal opens ahead of the point, and cuts off whatever hangs below the object of that name.</summary>
    private static void PrepareForPortals(Thing root, Thing model, float length)
    {
        new Thing("PortalPoint", root, new Vector3(length / 2, 0, 0));
        // The whole model moves below a new object, so that it hangs under the name that the
        // portal looks for.
        model.Parent = new Thing("ruroru", root);
    }

    private static void AddMotor(Thing root)
    {
        // Found by name in the finished model, so the body has to be built before.
        root.Get<Player>()!.m_robosharkPropellor = root.FindBelow("roboshark-propeller");
        var motor = new Thing("Motor", root);
        // A source on an object of its own, apart from the voices on the root.
        motor.Add<SoundSource>().IsFlat = true;
        motor.Add<RoboMotorSound>();
    }

    /// <summary>A skin's flashing eye finds the near eye from here.</summary>
    private static void AddEyePoint(ClipPlayer clips) =>
        new Thing("EyePos", clips.Bones[SharkBones.Neck]).Position = clips.Bones[SharkBones.LidNear].Position * new Vector3(1, 1, 1.5f) - SharkinatorEye.Offset;

    private static void AddBody(Thing root, float length)
    {
        var body = root.Add<Body>();
        // Keeps the shark in the plane of the game, while X and Y stay free.
        body.FreezePosition = Axes.Z;
        body.FastCollisions = true;
        body.Mass = 20;
        var capsule = root.Add<CapsuleCollider>();
        capsule.Axis = Axis.X;
        capsule.Height = length;
        // A shark of length 4 gets a radius of 0.68.
        capsule.Radius = Girth * length;
    }

    /// <summary>The body's capsule is no higher than the back, and ends where the tail fin begins to spread.</summary>
    private static void AddFin(Thing root, Thing bone, SkinnedView skin, int index)
    {
        var mesh = skin.Mesh!;
        // Starts inside out, so the first point sets both corners. If no point belongs to the
        // bone, low stays above high and no fin is made.
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var i = 0; i < mesh.Points.Length; i++)
        {
            // A point counts as part of the fin when this bone holds at least half of it.
            if (ShareOf(index, mesh.Bones[i], mesh.Weights[i]) < 0.5f) continue;
            // The mesh's points are taken as modelled, without the bones' movement, so this has to
            // run before a clip bends the body.
            var point = root.PointToLocal(skin.Thing.PointToWorld(mesh.Points[i]));
            (low, high) = (Vector3.Min(low, point), Vector3.Max(high, point));
        }
        if (low.X > high.X) return;
        // The radius is half the fin's extent along the body, and its extent upwards becomes the
        // capsule's height.
        var (middle, radius) = ((low + high) / 2, (high.X - low.X) / 2);
        var fin = new Thing("Fin", root) { Layer = GameLayers.Fins };
        var shape = fin.Add<CapsuleCollider>();
        (shape.Axis, shape.Height, shape.Radius, shape.IsWeightless) = (Axis.X, high.Y - low.Y, radius, true);
        var follows = fin.Add<Fin>();
        (follows.m_bone, follows.m_body) = (bone, root.Get<Collider>()!);
        // Both ends are kept in the bone's own space, so they stay on the fin as the bone moves.
        follows.m_from = bone.PointToLocal(root.PointToWorld(middle.WithY(low.Y)));
        follows.m_to = bone.PointToLocal(root.PointToWorld(middle.WithY(high.Y)));
    }

    /// <summary>
    /// Adds up the weights of all four slots that name the bone: slots 5, 7, 5, 0 with 0.4, 0.3,
    /// 0.2, 0.1 give 0.6 for bone 5.
    /// </summary>
    private static float ShareOf(int bone, (byte A, byte B, byte C, byte D) bones, Vector4 weights) =>
        Vector4.Dot(weights, new Vector4(bones.A == bone ? 1 : 0, bones.B == bone ? 1 : 0, bones.C == bone ? 1 : 0, bones.D == bone ? 1 : 0));

    private static void AddControls(Thing root, SharkKind kind, float length)
    {
        var player = root.Add<Player>();
        player.isTorpedoEater = kind.Type == SharkType.robo;
        player.m_cameraZoom = RunCamera.ZoomFor(SharkCatalogue.Of(kind.Type));
        // Without a record the component keeps its own reach.
        if (MouthRecord.Of(kind.Type) is { } mouth) player.m_biteRadiusFraction = mouth.reach;
        player.m_useStomp = kind.Stomps;
        (player.m_hasFastSwim, player.IsSailFishEater) = (kind.Sprints, kind.EatsSailfish);
        player.m_unstoppable = kind.Unstoppable;
        player.m_isInvencibleGhost = kind.IsGhoul;
        player.m_iceCubePrefab = Templates.Get(PlayerEffects.IceCube);
        var movement = root.Add<PlayerMovementControl>();
        (movement.m_canWalk, movement.m_walkStandUp) = (kind.Walks, kind.StandsUp);
        // Length 2 turns at 500 degrees a second, 6 at 320, and 4 halfway at 410.
        movement.m_rotBlendSpeed = Maths.Lerp(NimbleTurn, HeavyTurn, Maths.Between(2, 6, length));
        root.Add<AnimControl>().m_hasFastSwim = true;
        root.Add<Eater>();
        // Halves go to the even number: 2.5 becomes 2, and 3.5 becomes 4.
        root.Add<DealDamageOnCollision>().m_size = (int)MathF.Round(length);
        root.Add<AttachPointController>();
        root.Add<PressureHealthDrainer>();
    }

    /// <summary>The bodies name their clips by what they are for.</summary>
    private static void BindClips(AnimControl control, ClipPlayer clips, SharkKind kind)
    {
        var available = new List<AnimControl.AvailableAnim>();
        foreach (var clip in clips.States)
        {
            // A clip whose name is no AnimID, letter case included, is left out and can't be
            // played through this control.
            if (!Enum.TryParse<AnimControl.AnimID>(clip.Name, out var id)) continue;
            // Stomps applies to both clips, since "or" belongs to the pattern. Other sharks get no
            // steps: for a stomping one, a clip of length 1.2 has them at 0.3 and 0.9.
            var isWalk = kind.Stomps && id is AnimControl.AnimID.beached or AnimControl.AnimID.custom1;
            available.Add(new AnimControl.AvailableAnim(clip.Name, id, isWalk ? Steps(clip.Length) : []));
        }
        control.m_availableAnims = [.. available];
        control.m_rootBone = clips.Thing;
        control.m_initRandomizeStartFrame = false;
    }

    /// <summary>One foot comes down in the first half of a walk, the other one in the second.</summary>
    private static AnimControl.AnimEventData[] Steps(float length) =>
    [
        new(length * 0.25f, AnimControl.AnimEvent.sound), new(length * 0.25f, AnimControl.AnimEvent.miscFX, 0),
        new(length * 0.75f, AnimControl.AnimEvent.sound), new(length * 0.75f, AnimControl.AnimEvent.miscFX, 1),
    ];

    /// <summary>Where dust rises when a foot comes down.</summary>
    private static void AddFeet(Thing root, float length)
    {
        // The factor applies to the whole vector, so a foot lies one capsule radius below the
        // middle: 0.68 down at length 4.
        Thing Foot(string name, float x) => new(name, root, new Vector3(x, -Girth, 0) * length);
        static ParticleView Dust(Thing foot) => ParticleView.AddTo(foot, "dustLarge")!;
        var player = root.Get<Player>()!;
        player.m_stepPos = [Foot("Foot1", 0.05f), Foot("Foot2", -0.05f)];
        // Made from the feet in their order, so one index fits both arrays.
        player.m_fx_stepdust = Array.ConvertAll(player.m_stepPos, Dust);
    }

    private static void AddPoints(Thing root, float length, SharkKind kind)
    {
        // Lies ahead of the middle, as X points to the nose: at length 4 it sits at 1.44 with a
        // radius of 0.4.
        var head = new Thing("Head", root, new Vector3(HeadAt * length, 0, 0));
        head.Add<SphereCollider>().Radius = HeadSize * length;
        head.Add<HeadCollision>();
        new Thing("CenterOfMass", root);
        ParticleView.AddTo(new Thing("shark-levelup", root) { LocalScale = new Vector3(0.4f * length) }, "levelUp");
        if (kind.StandsUp) AddFeet(root, length);
        // Only sharks that walk need the two sensors, a quarter of the length ahead of the middle
        // and behind it.
        if (!kind.Walks) return;
        new Thing("GroundSensor1", root, new Vector3(0.25f * length, 0, 0));
        new Thing("GroundSensor2", root, new Vector3(-0.25f * length, 0, 0));
    }
}
