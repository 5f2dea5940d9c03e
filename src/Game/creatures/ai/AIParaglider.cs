/// <summary>Somebody who hangs from a parachute behind a boat.</summary>
public partial class AIParaglider : AI
{
    /// <summary>How many there are now.</summary>
    public static int m_parasInScene;
}
