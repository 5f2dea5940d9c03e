/// <summary>Heights and layers that the whole game agrees on.</summary>
public sealed partial class GameLogic
{
    /// <summary>
    /// Negative infinity lies below any real height, so comparisons with a missing ground still
    /// work, but sums with it stay infinite.
    /// </summary>
    public const float WaterHeight = 0, InvalidGroundHeight = float.NegativeInfinity, MaxMegaBreachHeight = 20;

    public const int layerIndexDefault = GameLayers.Default, layerIndexPlayer = GameLayers.Player,
        layerIndexFish = GameLayers.Fish;
    public const int layerIndexSpawner = GameLayers.Spawner, layerIndexMine = GameLayers.Mine,
        layerIndexHitPlayerOnly = GameLayers.HitPlayerOnly;
    public const int layerIndexSolidEnemy = GameLayers.SolidEnemy, layerIndexNonCollidingEnemy = GameLayers.PassableEnemy;
    public const int layerIndexSolidEdible = GameLayers.SolidEdible, layerIndexBreathAbility = GameLayers.Breath;
    public const int layerIndexHitPlayerAndBackground = GameLayers.PlayerAndBackground,
        layerIndexWorldColliders = GameLayers.WorldEdge;
    public const int layerIndexEnvironmentCollider = GameLayers.Environment, layerIndexGhostCollider = GameLayers.Ghost;
    public const int layerIndexGarbage = GameLayers.Garbage;

    /// <summary>
    /// A mask has one bit per layer: index 3 gives 1 &lt;&lt; 3 = 8. An index must lie in 0 to 31,
    /// because C# takes the shift count modulo 32 and index 32 would share the bit of index 0.
    /// </summary>
    public const int layerBitDefault = 1 << layerIndexDefault, layerBitPlayer = 1 << layerIndexPlayer,
        layerBitFish = 1 << layerIndexFish;
    public const int layerBitSpawner = 1 << layerIndexSpawner, layerBitMine = 1 << layerIndexMine;
    public const int layerBitHitPlayerOnly = 1 << layerIndexHitPlayerOnly, layerBitSolidEnemy = 1 << layerIndexSolidEnemy;
    public const int layerBitNonCollidingEnemy = 1 << layerIndexNonCollidingEnemy,
        layerBitSolidEdible = 1 << layerIndexSolidEdible;
    /// <summary>
    /// The world bounds bit comes from layerIndexWorldColliders, although the two names differ.
    /// </summary>
    public const int layerBitHitPlayerAndBackground = 1 << layerIndexHitPlayerAndBackground,
        layerBitWorldBounds = 1 << layerIndexWorldColliders;
    /// <summary>
    /// The breath and environment layers have an index but no bit here.
    /// </summary>
    public const int layerBitGhostCollider = 1 << layerIndexGhostCollider, layerBitGarbage = 1 << layerIndexGarbage;

    /// <summary>What a bite looks for.</summary>
    public const int layerBitsEdible = layerBitFish | layerBitNonCollidingEnemy | layerBitSolidEdible;

    /// <summary>
    /// Solid edibles count here and in layerBitsEdible; passable enemies and fish count only as
    /// edible.
    /// </summary>
    public const int layerBitsSolid = layerBitDefault | layerBitSolidEnemy | layerBitSolidEdible;
    public const int layerBitsPlayerGeometry = layerBitDefault | layerBitPlayer;
    /// <summary>
    /// Overlapping bits merge in the OR, so this is the solid set plus fish, passable enemies and
    /// mines. The player's layer is not in it.
    /// </summary>
    public const int layerBitsLaserHit = layerBitsSolid | layerBitsEdible | layerBitMine;

    /// <summary>The height of the land below a point, or <see cref="InvalidGroundHeight"/>.</summary>
    public static float GetGroundHeight(Vector3 from, float maxDistance) =>
        Physics.Ray(from, -Vector3.UnitY, out var hit, maxDistance, layerBitDefault) ? hit.Point.Y : InvalidGroundHeight;
}
