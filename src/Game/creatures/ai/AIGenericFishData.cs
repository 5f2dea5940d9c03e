/// <summary>On a place where fish come from: how far they roam there.</summary>
public sealed class AIGenericFishData : Component
{
    [Stored] public float m_moveRangeX, m_moveRangeY;
}
