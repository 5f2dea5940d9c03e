namespace SharkTide.Content.player.accessories;

/// <summary>What an item carries that works by itself.</summary>
public enum Gear
{
    none,

    // Worn
    laser, missiles, jetPack, skateboard, spikeMail, cloak, magnet, firework, goldFirework, vortex, vacuum, santa,

    // Of baby sharks
    shock, flame, freeze, darts, gold, burst, horn, spikes,
}
