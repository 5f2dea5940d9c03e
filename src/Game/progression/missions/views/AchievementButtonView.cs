/// <summary>Shows on the button of the achievements whose service keeps them.</summary>
public sealed class AchievementButtonView : Component
{
    [Stored] public Image m_GoogleIconImage = null!, m_AppleIconImage = null!, m_AmazonIconImage = null!;

    protected override void Wake()
    {
        m_AppleIconImage.Thing.On = m_AmazonIconImage.Thing.On = false;
        m_GoogleIconImage.Thing.On = true;
    }
}
