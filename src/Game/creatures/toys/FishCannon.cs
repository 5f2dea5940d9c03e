/// <summary>Streams fish towards the shark while it races through hyperspace.</summary>
public class FishCannon : Component
{
    /// <summary>One kind, and how likely it comes when it is drawn.</summary>
    public record struct Fish(Thing m_fishPrefab, float m_chance);

    private const float Ahead = 20, Margin = 2.5f, SizeOfClown = 3;

    [Stored] public Fish[] m_fishTypes = [];
    [Stored] public int m_maxFishes = 30;

    private readonly List<Thing> m_fishes = [];
    private float m_speedMin, m_speedMax;

    protected override void Wake()
    {
        // Without stats both speeds stay 0.
        var speed = App.sharkStats.Alive() ? App.sharkStats.GetStats(SharkType.ruroru)?.speedMin ?? 0 : 0;
        (m_speedMin, m_speedMax) = (0.25f * speed, 0.5f * speed);
    }

    protected override void Frame()
    {
        if (App.paused || GameLogic.gameCamera is not { } camera) return;
        // Every finite position lies left of infinity, so leaving hyperspace clears the whole
        // stream.
        if (Surroundings.Area != AreaTransitionManager.Area.Hyperspace) { RemoveLeftOf(float.PositiveInfinity); return; }
        var view = camera.ScreenWorldBounds;
        if (m_fishes.Count < m_maxFishes && m_fishTypes.Length > 0)
        {
            var kind = Dice.Pick(m_fishTypes);
            // At most one fish comes a frame: a kind with chance 0.25 passes about one in four of
            // its draws.
            if (Util.Rand01() > kind.m_chance) return;
            // Beyond the right edge, so that nothing pops up in view: with x1 at 40 it starts at x
            // 60.
            Fire(kind.m_fishPrefab, new Vector3(view.x1 + Ahead, Util.RandRange(view.y0 + Margin, view.y1 - Margin), 0));
        }
        RemoveLeftOf(view.x0);
    }

    private void Fire(Thing template, Vector3 at)
    {
        var fish = Templates.Make(template, at, Quaternion.Identity);
        m_fishes.Add(fish);
        // It starts off screen, where MoveTowardsPoint would otherwise return without moving it.
        if (fish.Get<MovementControl>() is { } mover) mover.m_noPhysicsOffScreen = false;
        fish.GetBelow<Variant>()?.InitHyperSpace();
        // A quarter to half of speedMin, so 5 to 10 for 20; heading right, it comes into view only
        // as the camera overtakes it.
        if (fish.Get<Body>() is { } body) body.Velocity = Vector3.UnitX * Util.RandRange(m_speedMin, m_speedMax);
        if (fish.Name.Contains("Clown", StringComparison.Ordinal)) fish.LocalScale = new Vector3(SizeOfClown);
    }

    private void RemoveLeftOf(float edge)
    {
        // Backwards, because RemoveAt shifts all later entries down.
        for (var i = m_fishes.Count - 1; i >= 0; i--)
        {
            var fish = m_fishes[i];
            // Fish that are gone already leave the list too, or they would use up m_maxFishes.
            if (fish.Alive() && fish.Position.X >= edge) continue;
            if (fish.Alive()) fish.RemoveNow();
            m_fishes.RemoveAt(i);
        }
    }
}
