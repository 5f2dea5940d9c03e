/// <summary>A burning footprint: what walks into it is destroyed, and charges the shark's power. It goes out by itself.</summary>
public sealed class FireTrailController : Component
{
    [Stored] public float m_time = 2;

    private float timeElapsed;

    protected override void Frame()
    {
        timeElapsed += Clock.Delta;
        if (timeElapsed >= m_time) Thing.Remove();
    }

    protected override void TriggerEntered(Collider other)
    {
        if (other.Thing.GetAbove<Edible>() is not { } edible) return;
        edible.CauseOfDeath = Edible.DeathCause.Stomped;
        if (edible.Thing.Tag != "DadodizoviBuilding")
        {
            var kills = new KillAccumulator(Thing.Position, 0, false);
            edible.OnBitten(Surroundings.PlayersEater, Edible.KillStyle.instagibs, kills);
            kills.ProcessKills(true);
        }
        Powers.Charge(edible.m_healthForKilling);
    }
}
