/// <summary>Holds the places of the invaders, and knows how each kind of them differs.</summary>
public sealed class InvaderSpawnersManager : Component
{
    [Stored] public AIDataOverrider[] m_aiOverrides = [];

    public AIDataOverrider? GetAIOverrider(SharkInvadersManager.AI ai) => Array.Find(m_aiOverrides, one => one.m_AIType == ai);
}
