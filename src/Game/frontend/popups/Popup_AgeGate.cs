/// <summary>Asks for the player's age.</summary>
public partial class Popup_AgeGate : UIPopup
{
    /// <summary>Seconds for which the question has been open.</summary>
    public static float m_timeSpentInPopup;

    private int age;

    public void setup(int knownAge) => age = knownAge;
    public int GetCurrentAge() => age;
}
