/*
 * Keeps one static table that ties a HUD button and the sharks that own it to the delegates behind
 * it. A caller looks up a row by shark or by button, runs Fire with the player, and asks IsInUse
 * for as long as it shows the power at work. The delegates capture nothing, so one row serves
 * whichever player is handed in.
 */
using EType = UIHudAbility.EType;

namespace ZELK;

/// <summary>A power with a button of its own: whose it is, how it fires, and when it is at work. This table is all that the display knows.</summary>
public sealed record ButtonPower(EType Button, SharkType[] Sharks, Action<Player> Fire, Func<Player, bool> IsInUse, Action<Player>? OnReady = null)
{
    /// <summary>
    /// Both lookups return the first match, so a shark or button listed twice would only reach its
    /// upper row. The portal goes through a shared controller and ignores the player: without an
    /// instance, firing does nothing and the power counts as unused.
    /// </summary>
    private static readonly ButtonPower[] all =
    [
        new(EType.Portal, [SharkType.ruroru], static _ => PortalController.Instance?.OpenPortal(),
            static _ => PortalController.Instance is { PortalIsInUse: true }),
        new(EType.AtomicBreath, [SharkType.vizizader, SharkType.vizizaderEvolved], static shark => shark.OnFireAtomicBreath(),
            static shark => shark.IsAtomichBreathFiring),
        new(EType.VoidMouth, [SharkType.vudivuzed, SharkType.abysvaderEdulved], static shark => shark.OnActiveVoidMouth(),
            static shark => shark.IsVoidMouthEnabled),
        new(EType.WhipOfChaos, [SharkType.kraken], static shark => shark.OnActiveWhipOfChaos(), static shark => shark.IsWhipOfChaosEnabled),
        new(EType.HeartBeat, [SharkType.zadirevo], static shark => shark.OnActivateHeartBeat(), static shark => shark.IsHeartBeatEnabled),
        new(EType.GhostShark, [SharkType.hammerheadEvolved], static shark => shark.OnActivateGhostShark(), static _ => false,
            static shark => shark.OnGhostSharkReady()),
        new(EType.SonicScream, [SharkType.mosasaurEvolved], static shark => shark.OnActivateSonicScream(),
            static shark => shark.IsSonicScreamEnabled),
        new(EType.Roar, [SharkType.tigerEvolved], static shark => shark.OnActivateRoar(), static shark => shark.IsRoarEnabled),
        new(EType.Toxic, [SharkType.xenoEvolved], static shark => shark.OnActivateToxicCloud(), static shark => shark.IsToxicAbilityEnabled),
    ];

    /// <summary>Most sharks have none.</summary>
    public static ButtonPower? Of(SharkType shark)
    {
        // IndexOf gives 0 for the first shark of a row and -1 for none, so the test has to let 0
        // through.
        foreach (var power in all) if (Array.IndexOf(power.Sharks, shark) >= 0) return power;
        return null;
    }

    /// <summary>
    /// A miss is an error here, not an answer: a button without a row throws.
    /// </summary>
    public static ButtonPower Of(EType button)
    {
        foreach (var power in all) if (power.Button == button) return power;
        throw new ArgumentOutOfRangeException(nameof(button), button, "No power has this button");
    }
}
