/// <summary>The chest on the sea floor that pays once a day. Not available yet.</summary>
public sealed class TreasureChest : Component
{
    public static TreasureChest? m_Instance { get; private set; }

    protected override void FirstFrame() => m_Instance = this;

    public void TryOpenChest() { }
}
