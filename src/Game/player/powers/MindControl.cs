/// <summary>Takes hold of the creatures around the shark in a gold rush. It does not yet.</summary>
public sealed class MindControl : Component
{
    public void ActivateLure(bool value) { }
}
