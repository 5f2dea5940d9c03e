/// <summary>Asks for the player's age.</summary>
public partial class Popup_AgeGate : UIPopup
{
    private int age;

    public void setup(int knownAge) => age = knownAge;
    public int GetCurrentAge() => age;
}
