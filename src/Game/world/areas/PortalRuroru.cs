/// <summary>Says for which area an exit of the shark's own portal is meant, and how often it is on offer.</summary>
public sealed class PortalRuroru : Component
{
    [Stored] public float m_chance = 1;
    [Stored] public AreaTransitionManager.Area m_area = AreaTransitionManager.Area.MainMap;
}
