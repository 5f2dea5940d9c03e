namespace SharkTide.Engine;

/// <summary>What a child of a row, column or grid asks for.</summary>
public sealed class Cell : Component
{
    [Stored] private Vector2 share, least;
    [Stored] private bool isFree;
    [Stored] private Vector2 own, given;

    /// <summary>Its part of the space that is left over, against the parts of its siblings; 0 takes none.</summary>
    public Vector2 Share { get => share; set { share = value; Arranging.SizeChanged(Thing); } }

    /// <summary>It is never made smaller than this.</summary>
    public Vector2 Least { get => least; set { least = value; Arranging.SizeChanged(Thing); } }

    /// <summary>The size this child has by itself: what a layout has made of it does not count.</summary>
    internal Vector2 Own(Vector2 now) => now == given ? own : own = now;

    internal void Give(Vector2 size) => given = size;

    /// <summary>The layout leaves this child alone.</summary>
    public bool IsFree { get => isFree; set { isFree = value; Arranging.ChildrenChanged(Thing.Parent); } }
}
