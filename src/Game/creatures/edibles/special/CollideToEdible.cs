/// <summary>A shark that is large enough need not bite this: running into it is enough.</summary>
public class CollideToEdible : Component
{
    private Edible? edible;

    protected override void FirstFrame() => edible = Get<Edible>();

    protected override void ContactBegan(Contact contact)
    {
        if (contact.Other.Tag != "Player" || !edible.Alive() || edible.isDying) return;
        if (GameLogic.player is not { } shark || shark.SharkType < edible.m_minSharkType) return;
        var at = Thing.Position;
        var kills = new KillAccumulator(at, 0, false);
        edible.OnBitten(shark.eater, Edible.KillStyle.instagibs, kills);
        kills.ProcessKills(true);
        Surroundings.Play(Sfx.sfx_EatBoat, at);
    }
}
