using SharkTide.Content.bodies;

namespace SharkTide.Content.creatures;

/// <summary>A dark edge round a shark that is close to the player's: in a fight one sees which fin is whose.</summary>
public sealed class EdgeOfRival : Component
{
    private const float Close = 7, Away = 0.45f;

    [Stored] private SkinnedView body = null!;
    private Material? edge;

    internal static void Add(Thing shark)
    {
        if (shark.GetBelow<SkinnedView>(withInactive: true) is { } body) shark.Add<EdgeOfRival>().body = body;
    }

    /// <summary>It lies behind the body, which itself may stand behind the plane of play.</summary>
    protected override void FirstFrame()
    {
        var away = Away + (body.Material?.GetNumber("_Behind") ?? 0);
        edge = Bodies.Once(FormattableString.Invariant($"edge of rivals {away}"),
            () => Bodies.Outline.OwnCopy().Set("_Away", away).Set("_Color", Colour.Hex("6A1428")));
    }

    protected override void Frame()
    {
        var isClose = GameLogic.player is { } shark && Vector3.DistanceSquared(shark.position, Thing.Position) < Close * Close;
        body.Outline = isClose ? edge : null;
    }
}
