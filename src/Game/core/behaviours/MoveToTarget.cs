/// <summary>Flies to a target, where the shark eats it; what cannot be eaten just vanishes there.</summary>
public sealed class MoveToTarget : Component
{
    private const float Near = 0.1f;

    [Stored] public Thing? m_target;

    /// <summary>Units a second.</summary>
    [Stored] public float m_speed = 20;
    /// <summary>
    /// The value sfx_Illegal stands for no sound.
    /// </summary>
    [Stored] public Sfx m_sfx = Sfx.sfx_Illegal;
    private Edible? m_edible;

    protected override void Wake() => m_edible = Get<Edible>();

    protected override void Frame()
    {
        // Without a living target it rests where it is and sets off once it has one.
        if (!m_target.Alive()) return;
        Thing.Position = Maths.MoveTowards(Thing.Position, m_target.Position, m_speed * Clock.Delta);
        if (Vector3.Distance(Thing.Position, m_target.Position) > Near) return;
        if (m_edible.Alive()) BeEaten(m_edible); else Thing.Remove();
    }

    private void BeEaten(Edible edible)
    {
        var player = GameLogic.player;
        // With no living shark nothing is eaten; the target is still near, so the next frame tries
        // again.
        if (!player.Alive()) return;
        var kills = new KillAccumulator(Thing.Position, 0, false);
        edible.OnBitten(player.eater, Edible.KillStyle.instagibs, kills);
        // The bite fills the accumulator, so it can only be processed after OnBitten.
        kills.ProcessKills(true);
        if (m_sfx != Sfx.sfx_Illegal) App.soundPlayer.PlaySoundEffectAtPos(m_sfx, Thing.Position);
    }
}
