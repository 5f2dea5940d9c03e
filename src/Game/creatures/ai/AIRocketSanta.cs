/// <summary>Rides through the winter sky on a rocket.</summary>
public partial class AIRocketSanta : AI
{
    /// <summary>How many there are now.</summary>
    public static int m_santasInScene;
}
