namespace SharkTide.Engine;

/// <summary>The mouse or finger as controls hear of it; in canvas units from the lower left corner.</summary>
public sealed class Pointer
{
    public Vector2 Position { get; internal set; }

    /// <summary>Since the last frame.</summary>
    public Vector2 Move { get; internal set; }

    /// <summary>Where the button went down.</summary>
    public Vector2 PressedAt { get; internal set; }

    /// <summary>What lay there at that moment.</summary>
    public Thing? PressedOn { get; internal set; }

    public bool IsDown { get; internal set; }
    public bool IsDragging { get; internal set; }

    /// <summary>Notches of the wheel in this frame; up is positive.</summary>
    public float Wheel { get; internal set; }
}

/// <summary>Hears when the pointer comes over its object, or over one below it, and when it leaves.</summary>
public interface IHovered { void PointerEntered(Pointer pointer); void PointerLeft(Pointer pointer); }

/// <summary>Hears when the pointer's button goes down on it, and when it comes up again, wherever that is.</summary>
public interface IPressed { void PointerPressed(Pointer pointer); void PointerReleased(Pointer pointer); }

/// <summary>Hears when it was pressed and released on the same spot.</summary>
public interface IClicked { void Clicked(Pointer pointer); }

/// <summary>Hears of the pointer being moved while its button is down.</summary>
public interface IDragged { void DragBegan(Pointer pointer); void Dragged(Pointer pointer); void DragEnded(Pointer pointer); }

/// <summary>Hears of the wheel.</summary>
public interface IWheeled { void WheelTurned(Pointer pointer); }

/// <summary>Hears when its object becomes the selected one, and when another does.</summary>
public interface ISelected { void GotSelected(); void GotDeselected(); }

/// <summary>Sends what the pointer does to handlers that are added by code.</summary>
public sealed class PointerEvents : Component, IHovered, IPressed, IClicked, IDragged, ISelected
{
    [field: Stored] public event Action<Pointer>? Entered;
    [field: Stored] public event Action<Pointer>? Left;
    [field: Stored] public event Action<Pointer>? Pressed;
    [field: Stored] public event Action<Pointer>? Released;
    [field: Stored] public event Action<Pointer>? Clicked;
    [field: Stored] public event Action<Pointer>? DragBegan;
    [field: Stored] public event Action<Pointer>? Dragged;
    [field: Stored] public event Action<Pointer>? DragEnded;
    [field: Stored] public event Action? Selected;
    [field: Stored] public event Action? Deselected;

    /// <summary>Where nobody listens, the event goes on to the parents.</summary>
    internal bool Hears<T>() =>
        typeof(T) == typeof(IDragged) ? DragBegan != null || Dragged != null || DragEnded != null
        : typeof(T) == typeof(IClicked) ? Clicked != null
        : typeof(T) == typeof(IPressed) ? Pressed != null || Released != null : true;

    void IHovered.PointerEntered(Pointer p) => Handlers.Call(Entered, p, this);
    void IHovered.PointerLeft(Pointer p) => Handlers.Call(Left, p, this);
    void IPressed.PointerPressed(Pointer p) => Handlers.Call(Pressed, p, this);
    void IPressed.PointerReleased(Pointer p) => Handlers.Call(Released, p, this);
    void IClicked.Clicked(Pointer p) => Handlers.Call(Clicked, p, this);
    void IDragged.DragBegan(Pointer p) => Handlers.Call(DragBegan, p, this);
    void IDragged.Dragged(Pointer p) => Handlers.Call(Dragged, p, this);
    void IDragged.DragEnded(Pointer p) => Handlers.Call(DragEnded, p, this);
    void ISelected.GotSelected() => Handlers.Call(Selected, this);
    void ISelected.GotDeselected() => Handlers.Call(Deselected, this);
}
