/// <summary>One invader in a list: who it is, and how often it was killed.</summary>
public sealed class ResultsSuperSharksView : Component
{
    [Stored] public Label? m_name, m_kills;
    [Stored] public Image? m_avatarSprite;
}
