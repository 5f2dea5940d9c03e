/// <summary>Where things stand on the screen. The canvas is the screen: both count the same units.</summary>
public sealed partial class GUIRoot
{
    /// <summary>Whether some piece of the interface lies under this point; steering does not begin there.</summary>
    public bool RayCastUI(float x, float y) => Interface.At(new Vector2(x, y)) != null;

    /// <summary>Only the rectangle's position counts, not its size.</summary>
    public bool ContainsRectTransform(Area rect, int margin)
    {
        var at = rect.Thing.Position;
        return at.X > -margin && at.X < Interface.Size.X + margin && at.Y > -margin && at.Y < Interface.Size.Y + margin;
    }

    public bool RectOutForLeft(Area rect, int margin) => rect.Thing.Position.X < -margin;
    public bool RectOutForRight(Area rect, int margin) => rect.Thing.Position.X > Interface.Size.X + margin;

    /// <summary>Keeps a layer off rounded corners: by the larger margin on both sides, so that the middle stays the middle.</summary>
    public void SetCutOutMargins(Thing? layer, short[] margins)
    {
        if (!layer.Alive() || layer.Get<Area>() is not { } area) return;
        var margin = Math.Max(margins[0], margins[1]);
        if (margin <= 0) return;
        area.LowOffset = area.LowOffset with { X = area.LowOffset.X + margin };
        area.HighOffset = area.HighOffset with { X = area.HighOffset.X - margin };
    }

    /// <summary>The way of the other editions: the layer shrinks, and towards the top where only the foot has a margin.</summary>
    public void SetCutOutMarginsZELK(Thing? layer, short[] margins)
    {
        if (!layer.Alive() || layer.Get<Area>() is not { } area) return;
        var (left, right, top, bottom) = (margins[0], margins[1], margins[2], margins[3]);
        layer.LocalScale = new Vector3((Interface.Size - new Vector2(left + right, top + bottom)) / Interface.Size, 1);
        if (top != 0 || bottom < 1) return;
        area.Pivot = new Vector2(0.5f, 1);
        layer.Position = layer.Position with { Y = Interface.Size.Y };
    }
}
