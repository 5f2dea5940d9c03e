/// <summary>A collider that is there only in the air, and kills what the shark comes down on.</summary>
public sealed class SmashOnFall : Component
{
    private Collider m_collider = null!;
    private ZELK.Player m_player = null!;

    protected override void Wake() => (m_collider, m_player) = (Get<Collider>()!, Thing.GetAbove<ZELK.Player>()!);

    protected override void Frame() => m_collider.On = m_player.position.Y > 0 && !m_player.isBeached;

    protected override void ContactBegan(Contact contact)
    {
        var at = contact.Other.Position;
        if (at.Y >= m_player.position.Y || contact.Other.Get<Edible>() is not { } edible) return;
        Powers.Burst(edible, m_player.eater, at, processTime: 1);
        Log.Info("<color=magenta>Smashed!!!!</color>");
    }
}
