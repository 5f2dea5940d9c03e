/// <summary>
/// Keeps a worn field of radius 1 ahead of the shark's bite. What a small shark has to fetch, a large one has in its mouth already.
/// </summary>
public sealed class ReachBeyondBite : Component
{
    private const float Slack = 0.25f;

    /// <summary>Metres beyond the bite, and as many lengths of the shark: the wider one counts.</summary>
    [Stored] public float m_reach = 1, m_lengths;

    protected override void Wake() => Frame();
    protected override void FirstFrame() => Frame();

    protected override void Frame()
    {
        if (GameLogic.player is not { } shark || !shark.mouthPoint.Alive()) return;
        var fromMouth = MathF.Max(m_reach + shark.biteRadius, m_lengths * App.sharkStats.sharkSize);
        var reach = fromMouth + Vector3.Distance(Thing.Position, shark.mouthPoint.Position);
        // The jaw moves with every stroke; only growth counts.
        if (MathF.Abs(reach - Thing.LocalScale.X) > Slack) Thing.LocalScale = new Vector3(reach);
    }
}
