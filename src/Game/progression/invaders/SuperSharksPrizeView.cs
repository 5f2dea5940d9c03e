/// <summary>One tier of a season's prizes.</summary>
public sealed class SuperSharksPrizeView : Component
{
    [Stored] public Label m_topXLabel = null!, m_rewardLabel = null!;
    [Stored] public Image m_rewardSprite = null!;
}
