using SpecialAbility = ZELK.Player.SpecialAbility;

namespace SharkTide.Content.player;

/// <summary>In what one playable shark behaves unlike the others. Numbers that players compare stand in the catalogue.</summary>
public sealed record SharkKind(SharkType Type)
{
    public SpecialAbility Ability { get; init; }

    /// <summary>Goes on land: crawling, or standing up first.</summary>
    public bool Walks { get; init; }
    public bool StandsUp { get; init; }

    /// <summary>On land it crushes instead of biting.</summary>
    public bool Stomps { get; init; }

    /// <summary>No hit interrupts it.</summary>
    public bool Unstoppable { get; init; }

    /// <summary>Its gold rush is a ghoul rush: outside it nothing hurts it.</summary>
    public bool IsGhoul { get; init; }

    /// <summary>The components of its powers.</summary>
    public Type[] Powers { get; init; } = [];

    public static readonly SharkKind[] All =
    [
        new(SharkType.reef), new(SharkType.mako), new(SharkType.hammerhead), new(SharkType.tiger), new(SharkType.greatWhite),
        new(SharkType.megalodon),
        new(SharkType.horror), new(SharkType.box), new(SharkType.wereshark),
        new(SharkType.ice) { Ability = SpecialAbility.freeze },
        new(SharkType.robo) { Ability = SpecialAbility.missile },
        new(SharkType.pyro) { Ability = SpecialAbility.flamethrowerMouth },
        new(SharkType.narwhal) { Ability = SpecialAbility.narwhal },
        new(SharkType.ghost) { Ability = SpecialAbility.crossWalls, IsGhoul = true },
        new(SharkType.sharkeleon) { Powers = [typeof(ChangeAbility), typeof(CloakingAbility)] },
        new(SharkType.alien) { Ability = SpecialAbility.alienMouth },
        new(SharkType.mosasaur),
        new(SharkType.xeno) { Ability = SpecialAbility.shock },
        new(SharkType.moby) { Ability = SpecialAbility.blowhole },
        new(SharkType.dino) { Powers = [typeof(Vortex)] },
        new(SharkType.ruroru),
        new(SharkType.vizizader) { Walks = true, StandsUp = true, Stomps = true, Unstoppable = true, Powers = [typeof(ZELK.AtomicBreathAbility)] },
        new(SharkType.vudivuzed) { Walks = true, Powers = [typeof(MindControl), typeof(VoidMouthAbility), typeof(EelPartFollow)] },
        new(SharkType.kraken) { Powers = [typeof(WhipOfChaos)] },
        new(SharkType.zadirevo) { Walks = true, Ability = SpecialAbility.Dash, Powers = [typeof(RaysOfExtintion), typeof(HeartBeatAbility)] },
        new(SharkType.hammerheadEvolved) { Powers = [typeof(HeadShield), typeof(ZELK.GhostSharkAbility)] },
        new(SharkType.mosasaurEvolved) { Ability = SpecialAbility.Dash, Powers = [typeof(SteelScalesAbility), typeof(ZELK.SonicScreamAbility)] },
        new(SharkType.vizizaderEvolved)
        {
            Walks = true, StandsUp = true, Stomps = true, Unstoppable = true, Powers = [typeof(ZELK.AtomicBreathAbility), typeof(Inferno)],
        },
        new(SharkType.tigerEvolved) { Powers = [typeof(FearRoar)] },
        new(SharkType.xenoEvolved) { Powers = [typeof(ToxicCloud)] },
        new(SharkType.abysvaderEdulved) { Walks = true, Powers = [typeof(MindControl), typeof(VoidMouthAbility), typeof(EelPartFollow)] },
    ];
}
