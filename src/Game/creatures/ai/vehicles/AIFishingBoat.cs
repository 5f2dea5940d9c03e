/// <summary>A boat with a crew, which its place puts aboard. Smashed, it takes all who are still seated with it.</summary>
public class AIFishingBoat : AI
{
    private const int Pieces = 16;
    private const float MostSpin = 300;
    private static readonly Vector3 Spread = new(8, 2, 1), Hover = new(0, 0.005f, 0);

    [Stored, Optional("it leaves no debris")] public Thing? m_debrisPrefab;

    private string? Quip => Get<ObjectStrings>()?.StrSingleKill(false, false, false, -1);

    public override void OnBitten(Eater? eater, KillAccumulator? killAccumulator)
    {
        foreach (var one in AbandonShip()) one.Get<Edible>()?.OnBitten(eater, Edible.KillStyle.instagibs, killAccumulator);
        BlowApart();
        if (eater.Alive() && eater is { isPlayer: true, mouthPoint: { } mouth } && Quip is { } quip)
        {
            Surroundings.Say(quip, mouth.Position);
        }
    }

    /// <summary>Nobody is paid for the crew.</summary>
    public void OnSelfDestruct(KillAccumulator? killAccumulator)
    {
        var edible = Get<Edible>();
        if (edible is { isDying: true }) return;
        foreach (var one in AbandonShip()) SpawnerManager.KillObject(one.Thing, false);
        BlowApart();
        if (Quip is { } quip && GameLogic.Messages.OrNone() is { } messages)
        {
            messages.ShowMessage(ScreenMessage.EPresetStyle.Floating, quip, messages.m_defaultColor, messages.m_defaultMaterial, Hover, Thing.Position);
        }
        if (edible.Alive()) edible.OnBitten(null, Edible.KillStyle.instagibs, killAccumulator);
        else SpawnerManager.KillObject(Thing, false);
    }

    /// <summary>It floats no more, and lets go of those aboard.</summary>
    private List<AI> AbandonShip()
    {
        if (Get<Floater>() is { } floater) floater.On = false;
        var crew = Thing.GetAllBelow<AI>();
        crew.Remove(this);
        foreach (var one in crew) one.Thing.Parent = null;
        return crew;
    }

    private void BlowApart()
    {
        SpawnDebris();
        ParticleManager.EmitMineExplosion(Thing.Position);
        // The sea leaps up along the whole hull.
        for (var way = -1; way <= 1; way++) ParticleManager.EmitBatchedParticle(ParticleManager.ID.splashLarge, (Thing.Position + Spread * way / 2).WithY(0));
        Surroundings.Play(Sfx.sfx_EatBoat, Thing.Position);
    }

    public void SpawnDebris()
    {
        if (!m_debrisPrefab.Alive()) return;
        for (var i = 0; i < Pieces; i++)
        {
            var way = Util.RandInsideUnitCircle();
            var piece = SpawnerManager.Spawn(m_debrisPrefab, null, Thing.Position + way * Spread, Quaternion.Identity, 1, -1);
            Wrecking.Throw(piece, way.Unit() * Util.RandRange(5f, 10f), -MostSpin, MostSpin);
        }
    }
}
