/// <summary>A trigger that feeds an edible to the shark, or to a meteor, that enters it.</summary>
public class TriggerBasedEdible : Component
{
    [Stored] public Edible? m_edible;

    protected override void TriggerEntered(Collider other)
    {
        var isShark = other.Thing.Tag == "Player";
        if (!m_edible.Alive() || m_edible.isDying || !isShark && other.Thing.Tag != "Meteor") return;
        var kills = new KillAccumulator(Thing.Position, 0, false);
        var hasGone = m_edible.OnBitten(Surroundings.PlayersEater, isShark ? Edible.KillStyle.normal : Edible.KillStyle.instagibs, kills);
        if (isShark && hasGone) GameLogic.player?.OnSwallowed(m_edible.TypeID);
        kills.ProcessKills(true);
    }
}
