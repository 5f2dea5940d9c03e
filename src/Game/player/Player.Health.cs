namespace ZELK;

/// <summary>Hunger, and what wears the shark down over time.</summary>
public partial class Player
{
    private void UpdateHealth() { }
    private void UpdateSyringe() { }
}
