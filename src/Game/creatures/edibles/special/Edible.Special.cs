/// <summary>What several special edibles have in common.</summary>
public partial class Edible
{
    private const float MouthAbove = 1, IceTurn = -80;
    private static readonly Vector3 IceOffset = new(0, -0.5f, 0);

    /// <summary>It holds what its place put into it, and does not show that by being golden.</summary>
    protected bool TakeRewardOfPlace<T>(Func<T, (int points, int coins, int gems, int health)> draw) where T : Component
    {
        m_canSwitchToShinyMaterial = false;
        if (Get<SpawnedObject>() is not { spawner: { } place } || place.Get<T>() is not { } data) return false;
        (m_pointsForKilling, m_coinsForKilling, m_gemsForKilling, m_healthForKilling) = draw(data);
        return true;
    }

    protected static (int, int, int, int) RewardOf(RewardSpawnerData data)
    {
        int coins = 0, gems = 0, health = 0;
        data.GetReward(ref coins, ref gems, ref health);
        return (data.m_points, coins, gems, health);
    }

    protected void AlwaysPayPrizes() =>
        (m_chanceOfCoinsFactor, m_chanceOfGemsFactor) = (m_coinsForKilling > 0 ? 1 : 0, m_gemsForKilling > 0 ? 1 : 0);

    /// <summary>The shark comes down on it, or is one of those that swallow anything from any side.</summary>
    protected bool IsReachedFromAbove(ZELK.Player shark) => shark.IsMegaShark || shark.isVortexSuctionActive
        || shark.eater is { mouthPoint: { } mouth } && mouth.Position.Y > position.Y + MouthAbove;

    /// <summary>Only a part of it is put into ice, silently. Another freeze keeps the block and begins the time anew.</summary>
    protected void FreezePart(Thing? part, float freezeTime, float room = 1)
    {
        m_frozenStunned = true;
        m_freezeEnds = Clock.Now + freezeTime + Grace;
        if (m_ai.Alive()) m_ai.OnFreeze(freezeTime);
        if (m_iceCubeChild.Alive() || !part.Alive()) return;
        if (GameLogic.player is not { m_iceCubePrefab: { } template } || !template.Alive()) return;
        m_iceCubeChild = Templates.Make(template, part.Position);
        if (m_iceCubeChild.Get<IceCubeScaler>() is { } scaler)
        {
            scaler.m_positionOffset = IceOffset;
            scaler.SetEncapsulatedObj(part, room);
        }
        m_iceCubeChild.Rotation = part.Rotation * Maths.About(Vector3.UnitY, IceTurn);
    }
}
