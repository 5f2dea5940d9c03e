namespace SharkTide.Content.player;

/// <summary>How one playable shark moves unlike the others. Its numbers stand in the catalogue, its powers in their folder.</summary>
public sealed record SharkKind(SharkType Type)
{
    /// <summary>Goes on land: crawling, or standing up first.</summary>
    public bool Walks { get; init; }
    public bool StandsUp { get; init; }

    /// <summary>On land it crushes instead of biting.</summary>
    public bool Stomps { get; init; }

    /// <summary>No hit interrupts it.</summary>
    public bool Unstoppable { get; init; }

    /// <summary>Its gold rush is a ghoul rush: outside it nothing hurts it.</summary>
    public bool IsGhoul { get; init; }

    /// <summary>A boost is a sprint with strokes of its own, at any speed.</summary>
    public bool Sprints { get; init; }

    /// <summary>A sailfish that it swallows no longer stabs it.</summary>
    public bool EatsSailfish { get; init; }

    public static SharkKind Of(SharkType type) => type switch
    {
        SharkType.mako => new(type) { Sprints = true },
        SharkType.tiger or SharkType.tigerEvolved or SharkType.narwhal => new(type) { EatsSailfish = true },
        SharkType.ghost => new(type) { IsGhoul = true },
        SharkType.vizizader or SharkType.vizizaderEvolved => new(type) { Walks = true, StandsUp = true, Stomps = true, Unstoppable = true },
        SharkType.vudivuzed or SharkType.abysvaderEdulved or SharkType.zadirevo => new(type) { Walks = true },
        _ => new(type),
    };
}
