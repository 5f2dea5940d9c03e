namespace SharkTide.Content.bodies.sharks;

/// <summary>The bones that every shark has, in this order; extras bring theirs behind them.</summary>
public static class SharkBones
{
    public const int Chest = 0, Neck = 1, Jaw = 2, Tail1 = 3, Tail2 = 4, Tail = 5, TailTip = 6;
    public const int FinNear = 7, FinFar = 8, Dorsal = 9, LidNear = 10, LidFar = 11, Tongue = 12;

    /// <summary>Accessories, trails and effects look for the tail and the neck by these names.</summary>
    public static readonly string[] Names =
    [
        "CATRigHub002Bone002", "CATRigHub002Bone003", "Jaw", "Tail1", "Tail2", "CATRigHub002", "TailTip",
        "FinNear", "FinFar", "Dorsal", "LidNear", "LidFar", "Tongue",
    ];
}
