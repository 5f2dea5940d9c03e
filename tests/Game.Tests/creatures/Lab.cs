namespace SharkTide.GameTests;

/// <summary>A playing shark, and creatures put round it.</summary>
public abstract class Lab : SharkGame
{
    protected readonly ZELK.Player shark;

    /// <summary>Far from the shark, so that nobody has a reason to flee.</summary>
    protected static readonly Vector3 Afar = new(-30, -10, 0);

    protected Lab() => shark = Swim();

    internal static Eater Mouth => GameLogic.player!.eater!;

    protected static Thing Put(string name, Vector3 at)
    {
        var made = Templates.Make("creatures/" + name, at)!;
        Frames(2);
        return made;
    }

    protected static Edible Prey(string name, Vector3? at = null) => Put(name, at ?? Afar).Get<Edible>()!;

    protected static bool Bite(Edible prey, Edible.KillStyle style = Edible.KillStyle.normal)
    {
        var kills = new KillAccumulator(prey.position, 0, true);
        var eaten = prey.OnBitten(Mouth, style, kills);
        kills.ProcessKills(true);
        return eaten;
    }
}
