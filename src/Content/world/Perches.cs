namespace SharkTide.Content.world;

/// <summary>What the rocks behind the play leave to those who dress the sea.</summary>
public sealed class Perches : Component
{
    /// <summary>Where a rope can come straight down out of the stone: below the lips of ledges, and below the bridges between towers.</summary>
    [Stored] public Vector3[] Places = [];

    /// <summary>Where nothing else can stand: the place of each stone along the sea and behind the play, and its radius.</summary>
    [Stored] public Vector3[] Stones = [];

    /// <summary>The same for low heaps, beside which something else may stand.</summary>
    [Stored] public Vector3[] Heaps = [];

    /// <summary>The boxes of what floats behind the play.</summary>
    [Stored] public Bounds[] Afloat = [];

    public bool IsFree(float x, float z, float radius) => IsFree(Stones, x, z, radius);
    public bool IsInHeap(float x, float z, float radius) => !IsFree(Heaps, x, z, radius);

    private static bool IsFree(Vector3[] stones, float x, float z, float radius) =>
        !Array.Exists(stones, stone => new Vector2(stone.X - x, stone.Y - z).LengthSquared() < (stone.Z + radius) * (stone.Z + radius));
}
