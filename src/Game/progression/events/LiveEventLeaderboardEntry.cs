/// <summary>One row of an event's leaderboard.</summary>
public sealed class LiveEventLeaderboardEntry : Component
{
    [Stored] public Label m_positionLabel = null!, m_nameLabel = null!, m_scoreLabel = null!;
    [Stored] public Image m_bgImage = null!;
    [Stored] public Colour m_myPlayerColor, m_nonPlayerColor;

    /// <summary>Gold, silver and bronze.</summary>
    [Stored] public Thing[] m_medals = [];

    /// <summary>What a medal takes from the words beside it.</summary>
    private const float MedalWidth = 100;

    public void Fill(long rank, string position, string name, string score, bool isPlayer)
    {
        m_positionLabel.Text = position;
        m_nameLabel.Text = name;
        m_scoreLabel.Text = score;
        m_bgImage.Colour = isPlayer ? m_myPlayerColor : m_nonPlayerColor;
        // Ranks count from 1 and medals from 0, so rank 2 turns on m_medals[1]; the others go off,
        // which clears what an earlier fill left.
        for (var i = 0; i < m_medals.Length; i++) m_medals[i].On = rank == i + 1;
        // Past the medals the position text takes over their room: its area moves left by 100 and
        // grows by 100, counted from the area's present values.
        if (rank <= m_medals.Length) return;
        var words = m_positionLabel.Area;
        (words.Offset, words.Size) = (words.Offset - new Vector2(MedalWidth, 0), words.Size + new Vector2(MedalWidth, 0));
    }
}
