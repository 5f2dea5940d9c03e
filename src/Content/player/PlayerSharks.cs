using Player = ZELK.Player;

namespace SharkTide.Content;

/// <summary>The sharks of a run. All are built alike; <see cref="SharkKind"/> says what is special.</summary>
internal static class PlayerSharks
{
    // Shares of the body's length.
    // Degrees a second: a small shark whips round, a giant swings.
    private const float NimbleTurn = 500, HeavyTurn = 320;

    private const float Girth = 0.17f, HeadAt = 0.36f, HeadSize = 0.1f;

    [Template("Prefabs/Sharks/PF_PlayerSharkReef")] private static void Reef(Thing root) => Build(root, SharkType.reef);
    [Template("Prefabs/Sharks/PF_PlayerSharkMako")] private static void Mako(Thing root) => Build(root, SharkType.mako);
    [Template("Prefabs/Sharks/PF_PlayerSharkHammerhead")] private static void Hammerhead(Thing root) => Build(root, SharkType.hammerhead);
    [Template("Prefabs/Sharks/PF_PlayerSharkTiger")] private static void Tiger(Thing root) => Build(root, SharkType.tiger);
    [Template("Prefabs/Sharks/PF_PlayerSharkGreatWhite")] private static void GreatWhite(Thing root) => Build(root, SharkType.greatWhite);
    [Template("Prefabs/Sharks/PF_PlayerSharkMegalodon")] private static void Megalodon(Thing root) => Build(root, SharkType.megalodon);
    [Template("Prefabs/Sharks/PF_PlayerSharkHorror")] private static void Horror(Thing root) => Build(root, SharkType.horror);
    [Template("Prefabs/Sharks/PF_PlayerSharkIce")] private static void Ice(Thing root) => Build(root, SharkType.ice);
    [Template("Prefabs/Sharks/PF_PlayerSharkRobo")] private static void Robo(Thing root) => Build(root, SharkType.robo);
    [Template("Prefabs/Sharks/PF_PlayerSharkAlien")] private static void Alien(Thing root) => Build(root, SharkType.alien);
    [Template("Prefabs/Sharks/PF_PlayerSharkMosasaur")] private static void Mosasaur(Thing root) => Build(root, SharkType.mosasaur);
    [Template("Prefabs/Sharks/PF_PlayerSharkXeno")] private static void Xeno(Thing root) => Build(root, SharkType.xeno);
    [Template("Prefabs/Sharks/PF_PlayerSharkPyro")] private static void Pyro(Thing root) => Build(root, SharkType.pyro);
    [Template("Prefabs/Sharks/PF_PlayerSharkBox")] private static void Box(Thing root) => Build(root, SharkType.box);
    [Template("Prefabs/Sharks/PF_PlayerSharkNarwhal")] private static void Narwhal(Thing root) => Build(root, SharkType.narwhal);
    [Template("Prefabs/Sharks/PF_PlayerSharkMoby")] private static void Moby(Thing root) => Build(root, SharkType.moby);
    [Template("Prefabs/Sharks/PF_PlayerSharkGhost")] private static void Ghost(Thing root) => Build(root, SharkType.ghost);
    [Template("Prefabs/Sharks/PF_PlayerSharkDino")] private static void Dino(Thing root) => Build(root, SharkType.dino);
    [Template("Prefabs/Sharks/PF_PlayerSharkSharkeleon")] private static void Sharkeleon(Thing root) => Build(root, SharkType.sharkeleon);
    [Template("Prefabs/Sharks/PF_PlayerSharkWereshark")] private static void Wereshark(Thing root) => Build(root, SharkType.wereshark);
    [Template("Prefabs/Sharks/PF_PlayerSharkRuroru")] private static void Ruroru(Thing root) => Build(root, SharkType.ruroru);
    [Template("Prefabs/Sharks/PF_PlayerSharkVizizader")] private static void Vizizader(Thing root) => Build(root, SharkType.vizizader);
    [Template("Prefabs/Sharks/PF_PlayerSharkVudivuzed")] private static void Vudivuzed(Thing root) => Build(root, SharkType.vudivuzed);
    [Template("Prefabs/Sharks/PF_PlayerSharkKraken")] private static void Kraken(Thing root) => Build(root, SharkType.kraken);
    [Template("Prefabs/Sharks/PF_PlayerSharkZadirevo")] private static void Zadirevo(Thing root) => Build(root, SharkType.zadirevo);
    [Template("Prefabs/Sharks/PF_PlayerSharkHammerheadEvolved")] private static void HammerheadEvolved(Thing root) => Build(root, SharkType.hammerheadEvolved);
    [Template("Prefabs/Sharks/PF_PlayerSharkMosasaurEvolved")] private static void MosasaurEvolved(Thing root) => Build(root, SharkType.mosasaurEvolved);
    [Template("Prefabs/Sharks/PF_PlayerSharkVizizaderEvolved")] private static void VizizaderEvolved(Thing root) => Build(root, SharkType.vizizaderEvolved);
    [Template("Prefabs/Sharks/PF_PlayerSharkTigerEvolved")] private static void TigerEvolved(Thing root) => Build(root, SharkType.tigerEvolved);
    [Template("Prefabs/Sharks/PF_PlayerSharkXenoEvolved")] private static void XenoEvolved(Thing root) => Build(root, SharkType.xenoEvolved);
    [Template("Prefabs/Sharks/PF_PlayerSharkAbysvaderEdulved")] private static void AbysvaderEdulved(Thing root) => Build(root, SharkType.abysvaderEdulved);

    private static void Build(Thing root, SharkType type)
    {
        var kind = Array.Find(SharkKind.All, k => k.Type == type)!;
        var look = SharkLooks.Get(type.ToString());
        root.Tag = "Player";
        AddBody(root, look.Length);
        // The first voice belongs to the mouth, the second one warns.
        root.Add<SoundSource>().IsFlat = true;
        root.Add<SoundSource>().IsFlat = true;
        AddControls(root, kind, look.Length);
        var clips = Bodies.Shark(root, look).Get<ClipPlayer>()!;
        BindClips(root.Get<AnimControl>()!, clips, kind);
        var supple = root.Add<SuppleBody>();
        supple.m_front = [clips.Bones[SharkBones.Neck]];
        supple.m_back = [clips.Bones[SharkBones.Tail1], clips.Bones[SharkBones.Tail2], clips.Bones[SharkBones.Tail]];
        AddPoints(root, look.Length, kind);
        foreach (var power in kind.Powers) root.Add(power);
        if (type == SharkType.robo) AddMotor(root);
        root.Get<Player>()!.m_ability = root.Get<ZELK.AbilityControl>();
        root.SetLayerBelow(GameLayers.Player);
    }

    private static void AddMotor(Thing root)
    {
        var motor = new Thing("Motor", root);
        motor.Add<SoundSource>().IsFlat = true;
        motor.Add<RoboMotorSound>();
    }

    private static void AddBody(Thing root, float length)
    {
        var body = root.Add<Body>();
        (body.FreezePosition, body.FastCollisions, body.Mass) = (Axes.Z, true, 20);
        var capsule = root.Add<CapsuleCollider>();
        (capsule.Axis, capsule.Height, capsule.Radius) = (Axis.X, length, Girth * length);
    }

    private static void AddControls(Thing root, SharkKind kind, float length)
    {
        var player = root.Add<Player>();
        player.m_specialAbility = kind.Ability;
        player.m_useStomp = kind.Stomps;
        player.m_unstoppable = kind.Unstoppable;
        player.m_isInvencibleGhost = kind.IsGhoul;
        player.m_iceCubePrefab = Templates.Get(PlayerEffects.IceCube);
        var movement = root.Add<PlayerMovementControl>();
        (movement.m_canWalk, movement.m_walkStandUp) = (kind.Walks, kind.StandsUp);
        movement.m_rotBlendSpeed = Maths.Lerp(NimbleTurn, HeavyTurn, Maths.Between(2, 6, length));
        root.Add<AnimControl>().m_hasFastSwim = true;
        root.Add<Eater>();
        root.Add<AttachPointController>();
        root.Add<PressureHealthDrainer>();
        root.Add<InvulnerableTimer>();
    }

    /// <summary>The bodies name their clips by what they are for.</summary>
    private static void BindClips(AnimControl control, ClipPlayer clips, SharkKind kind)
    {
        var available = new List<AnimControl.AvailableAnim>();
        foreach (var clip in clips.States)
        {
            if (!Enum.TryParse<AnimControl.AnimID>(clip.Name, out var id)) continue;
            var isWalk = kind.Stomps && id is AnimControl.AnimID.beached or AnimControl.AnimID.custom1;
            available.Add(new AnimControl.AvailableAnim(clip.Name, id, isWalk ? Steps(clip.Length) : []));
        }
        control.m_availableAnims = [.. available];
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
        Thing Foot(string name, float x) => new(name, root, new Vector3(x, -Girth, 0) * length);
        static ParticleView Dust(Thing foot) => ParticleView.AddTo(foot, "dustLarge")!;
        var player = root.Get<Player>()!;
        player.m_stepPos = [Foot("Foot1", 0.05f), Foot("Foot2", -0.05f)];
        player.m_fx_stepdust = Array.ConvertAll(player.m_stepPos, Dust);
    }

    private static void AddPoints(Thing root, float length, SharkKind kind)
    {
        var head = new Thing("Head", root, new Vector3(HeadAt * length, 0, 0));
        head.Add<SphereCollider>().Radius = HeadSize * length;
        head.Add<HeadCollision>();
        new Thing("CenterOfMass", root);
        ParticleView.AddTo(new Thing("shark-levelup", root) { LocalScale = new Vector3(0.4f * length) }, "levelUp");
        if (kind.StandsUp) AddFeet(root, length);
        if (!kind.Walks) return;
        new Thing("GroundSensor1", root, new Vector3(0.25f * length, 0, 0));
        new Thing("GroundSensor2", root, new Vector3(-0.25f * length, 0, 0));
    }
}
