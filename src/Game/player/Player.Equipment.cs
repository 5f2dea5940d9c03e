namespace ZELK;

/// <summary>What everything that comes along does to this run.</summary>
public partial class Player
{
    /// <summary>Adds up what is worn, and turns percents into factors.</summary>
    public void ApplyAccessoryGameplayEffects()
    {
        var total = GameLogic.accessoryEffects;
        total.Reset();
        foreach (var item in m_cachedAccessories) item.m_gameplayEffects.AddTo(total);
        total.m_pointsMultiplier = Util.ScaleFromPerc(total.m_pointsMultiplier);
        total.m_gravityScale = Util.ScaleFromPerc(total.m_gravityScale);
    }

    public void InstantiateTrailFromAccessory(Thing trail) { }
    public void InstantiateBoostTrail() { }
}
