/// <summary>On land the shark crushes whatever is around its feet.</summary>
public sealed class StompDetection : Component
{
    private ZELK.Player? m_player;
    [Stored] public float m_stompRadius = 2;
    [Stored] public int layerBitStomp = GameLogic.layerBitsEdible | GameLogic.layerBitGarbage;

    private readonly List<Collider> underFoot = [];

    protected override void Wake() => m_player = Thing.GetAbove<ZELK.Player>();

    protected override void Frame()
    {
        if (App.paused || !m_player.Alive() || !m_player.isBeached) return;
        var here = Thing.Position.XY0();
        // The radius grows with the shark: at size 1.5 it is 2 * 1.5 = 3. The size is read anew
        // each frame, so growth counts at once.
        Physics.Overlap(here, m_stompRadius * m_player.Thing.LocalScale.X, underFoot, layerBitStomp);
        foreach (var collider in underFoot)
        {
            // A burst earlier in this loop may have removed a collider that is still in the list,
            // or set its owner dying; both are passed over.
            if (!collider.Alive() || collider.Thing.GetAbove<Edible>() is not { isDying: false } edible) continue;
            // Set before the burst, so that the cause is there when the creature is bitten.
            edible.CauseOfDeath = Edible.DeathCause.Stomped;
            if (collider.Thing.Tag != "DadodizoviBuilding")
            {
                ParticleManager.EmitDustExplosion(edible.position);
                Powers.Burst(edible, m_player.eater, here);
            }
            // Each crushed creature fills the charge by its own health value.
            Powers.Charge(edible.m_healthForKilling);
        }
    }
}
