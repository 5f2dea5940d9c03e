/// <summary>What a run shows over the sea.</summary>
public partial class UIHudManager : Component
{
    public static UIHudManager? Instance { get; private set; }

    public void AddGold(int amount) { }
    public void AddGems(int amount) { }
}
