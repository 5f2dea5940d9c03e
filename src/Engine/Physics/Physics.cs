namespace SharkTide.Engine;

/// <summary>Bodies, contacts and queries.</summary>
public static partial class Physics
{
    public static Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    /// <summary>Lets objects on two layers touch and trigger each other, or not.</summary>
    public static void SetCollides(int layer, int otherLayer, bool collides) { }

    public static bool Collides(int layer, int otherLayer) => false;

    /// <summary>Two colliders pass through each other from now on, or no longer.</summary>
    public static void Ignore(Collider a, Collider b, bool ignored = true) { }

    internal static void Step() { }
    internal static void Reset() { }
}
