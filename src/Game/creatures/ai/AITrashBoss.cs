/// <summary>The boss of a zone of the clean-up. It is not available yet.</summary>
public partial class AITrashBoss : AIGenericFish
{
    [Stored] public int m_hitsToKillIt = 5;
}
