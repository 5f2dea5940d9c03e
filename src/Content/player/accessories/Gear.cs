namespace SharkTide.Content.player.accessories;

/// <summary>What an item carries that works by itself.</summary>
public enum Gear
{
    none,

    // Worn
    laser, missiles, jetPack, skateboard, spikeMail, cloak, magnet, firework, goldFirework, vortex, vacuum, santa, cape,

    // Of baby sharks, one of which has a jet pack too
    shock, flame, freeze, darts, arrows, gold, burst, horn, spikes,
}
