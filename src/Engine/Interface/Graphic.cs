namespace SharkTide.Engine;

/// <summary>Something that is seen on the canvas. It fills the rectangle of its object.</summary>
public abstract class Graphic : Component
{
    /// <summary>Multiplied with the painted colours.</summary>
    [Stored] public Colour Colour = Colour.White;

    /// <summary>Stops the pointer; things below it are not reached.</summary>
    [Stored] public bool IsTouchable = true;

    /// <summary>Adds its light to what is behind it.</summary>
    [Stored] public bool IsAdditive;

    [Stored] public ColourEffect? Effect;

    public Area Area => Thing.area ?? Thing.Add<Area>();

    public float Alpha { get => Colour.A; set => Colour.A = value; }

    protected internal override void Wake() => _ = Area;

    internal abstract void Draw(Brush brush);

    /// <summary>Whether the pointer would be stopped here.</summary>
    internal virtual bool Catches(Vector2 canvasPoint) => Area.Contains(canvasPoint);
}
