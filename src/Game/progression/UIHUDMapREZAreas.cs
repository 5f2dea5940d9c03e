/// <summary>Names the zones of the ocean's clean-up on the map. Not available yet.</summary>
public sealed class UIHUDMapREZAreas : Component
{
    public void Setup() { }
}
