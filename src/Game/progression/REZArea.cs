/// <summary>A zone of the ocean's clean-up. Its shape on the map is not available yet.</summary>
public sealed class REZArea : Component
{
    public void OnMapOpened() { }
    public void OnMapClosed() { }
}
