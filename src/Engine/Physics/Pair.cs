namespace SharkTide.Engine;

/// <summary>Two colliders that touch or overlap, for as long as they do. The older one comes first.</summary>
internal sealed class Pair
{
    public Collider First = null!, Second = null!;
    public long Key;

    /// <summary>The last step that found them together.</summary>
    public int Stamp;

    /// <summary>The colliders' own stamps; other ones later mean that a collider was switched off in between.</summary>
    public int FirstLife, SecondLife;
    public bool IsTrigger, HasBegun, IsPredicted;

    /// <summary>On which side of the land the other one is: 1 in front, -1 behind, 0 not known yet.</summary>
    public int LandSide;
    public Vector3 FirstVelocity, SecondVelocity;
    public readonly List<Gap> Points = new(4);

    /// <summary>What each side was told, kept up to date while the touch lasts; made only for those who listen.</summary>
    public Contact? ForFirst, ForSecond;

    public bool IsSameLife => FirstLife == First.lifeStamp && SecondLife == Second.lifeStamp;

    public static long KeyOf(Collider a, Collider b) => (long)a.Id << 32 | (uint)b.Id;
}
