using SharkTide.Content.bodies;

namespace SharkTide.Content.creatures;

/// <summary>A dark edge round a shark that is close to the player's: in a fight one sees which fin is whose. It grows as they meet.</summary>
public sealed class EdgeOfRival : Component
{
    private const float Width = 0.0037f, Away = 0.45f, Touching = 2.5f, Growing = 1.5f;

    [Stored] private SkinnedView body = null!;
    private Material? edge;

    internal static void Add(Thing shark)
    {
        if (shark.GetBelow<SkinnedView>(withInactive: true) is { } body) shark.Add<EdgeOfRival>().body = body;
    }

    protected override void Frame()
    {
        var length = (body.Mesh!.High.X - body.Mesh.Low.X) * body.Thing.Scale.X;
        var near = GameLogic.player is { } shark
            ? Maths.Clamp01((Touching + length / 2 + Growing - Vector3.Distance(shark.position, Thing.Position)) / Growing) : 0;
        if (near > 0) (edge ??= Make()).Set("_Width", Width * near);
        body.Outline = near > 0 ? edge : null;
    }

    /// <summary>It lies behind the body, which itself may stand behind the plane of play.</summary>
    private Material Make() =>
        Bodies.Outline.OwnCopy().Set("_Away", Away + (body.Material?.GetNumber("_Behind") ?? 0)).Set("_Color", Colour.Hex("6A1428"));
}
