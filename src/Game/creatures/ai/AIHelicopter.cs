/// <summary>The attack helicopter. It does not fly yet.</summary>
public partial class AIHelicopter : AI
{
    public void Kill(Eater? eater, KillAccumulator? killAccumulator, Edible.DeathCause deathCause)
    {
        if (Get<Edible>() is not { } edible) return;
        edible.CauseOfDeath = deathCause;
        edible.OnBitten(eater, Edible.KillStyle.instagibs, killAccumulator);
    }
}
