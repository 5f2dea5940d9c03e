/// <summary>One row of an event's leaderboard.</summary>
public sealed class LiveEventLeaderboardEntry : Component
{
    [Stored] public Label m_positionLabel = null!, m_nameLabel = null!, m_scoreLabel = null!;
    [Stored] public Image m_bgImage = null!;
    [Stored] public Colour m_myPlayerColor, m_nonPlayerColor;

    /// <summary>Gold, silver and bronze.</summary>
    [Stored] public Thing[] m_medals = [];

    public void Fill(long rank, string position, string name, string score, bool isPlayer)
    {
        m_positionLabel.Text = position;
        m_nameLabel.Text = name;
        m_scoreLabel.Text = score;
        m_bgImage.Colour = isPlayer ? m_myPlayerColor : m_nonPlayerColor;
        for (var i = 0; i < m_medals.Length; i++) m_medals[i].On = rank == i + 1;
    }
}
