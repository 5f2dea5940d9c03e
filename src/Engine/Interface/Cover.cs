namespace SharkTide.Engine;

/// <summary>Stands on an opaque panel: what lies behind it in the scene is not painted, as nobody could see it.</summary>
public sealed class Cover : Component
{
    /// <summary>Edges are soft, and corners round: this far within, their arc is past.</summary>
    private const float Edge = 18;

    private static readonly List<Cover> shown = [];

    protected internal override void SwitchedOn() => shown.Add(this);

    protected internal override void SwitchedOff() => shown.Remove(this);

    /// <summary>The largest part of the canvas that hides the scene at this moment; empty when there is none.</summary>
    public static Rect Largest()
    {
        var largest = default(Rect);
        foreach (var cover in shown)
        {
            if (!cover.IsOpaque()) continue;
            var rect = cover.Thing.area!.OnCanvas.Grown(-Edge);
            if (!rect.IsEmpty && rect.Width * rect.Height > largest.Width * largest.Height) largest = rect;
        }
        return largest.And(new Rect(0, 0, Interface.Size.X, Interface.Size.Y));
    }

    private bool IsOpaque()
    {
        if (Get<Graphic>() is not { isRunning: true, Alpha: >= 1, IsAdditive: false } || MathF.Abs(Thing.ToWorld.M12) > 1e-4f) return false;
        for (var thing = Thing; thing != null; thing = thing.Parent)
        {
            if (thing.Get<Group>() is not { isRunning: true } group) continue;
            if (group.Opacity < 1) return false;
            if (group.IgnoresParents) break;
        }
        return true;
    }
}
