/// <summary>The head has a collider of its own; what it touches concerns the whole shark.</summary>
public sealed class HeadCollision : Component
{
    private ZELK.Player? m_player;

    protected override void FirstFrame() => m_player = Thing.GetAbove<ZELK.Player>();
    protected override void ContactBegan(Contact contact) { if (m_player.Alive()) m_player.OnFirstContact(contact); }
    protected override void ContactStays(Contact contact) { if (m_player.Alive()) m_player.CheckWorldBoundsCollision(contact); }
    protected override void TriggerEntered(Collider other) { if (m_player.Alive()) m_player.Thing.Tell("TriggerEntered", other); }
}
