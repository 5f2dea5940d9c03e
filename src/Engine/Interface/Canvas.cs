namespace SharkTide.Engine;

/// <summary>
/// Whatever lies below its object is drawn over the scene. All canvases have the same space of 1920x1080 units, whose
/// lower left corner is the world's origin; those with a higher order lie above.
/// </summary>
public sealed class Canvas : Component
{
    internal static readonly List<Canvas> Shown = [];

    [Stored] private int order;

    /// <summary>It is drawn in this camera's turn, so that later cameras draw over it; not at all while the camera is off.</summary>
    [Stored, Optional("then it lies over the whole scene")] public Camera? Camera;

    public int Order { get => order; set { order = value; Shown.Sort(Compare); } }

    /// <summary>One below another is drawn with it.</summary>
    private bool IsOutermost => Thing.Parent?.GetAbove<Canvas>() == null;

    protected internal override void Wake()
    {
        if (!IsOutermost) return;
        var area = Thing.area ?? Thing.Add<Area>();
        area.Pin(Side.Centre);
        area.Size = Interface.Size;
        Thing.Position = (Interface.Size / 2).XY0();
    }

    protected internal override void SwitchedOn()
    {
        if (!IsOutermost) return;
        Shown.Add(this);
        Shown.Sort(Compare);
    }

    protected internal override void SwitchedOff() => Shown.Remove(this);

    private static int Compare(Canvas a, Canvas b) => a.order != b.order ? a.order.CompareTo(b.order) : a.Id.CompareTo(b.Id);
}
