namespace SharkTide.Engine;

/// <summary>A value between two ends, set by dragging a knob or with the direction keys.</summary>
public sealed class Slider : Control, IDragged
{
    /// <summary>Presses of a key from one end to the other.</summary>
    [Stored] public float KeySteps = 20;

    [Stored] private float value, least, most = 1;
    [Stored] private bool isWhole;
    [Stored] private Area? knob;
    [Stored] private Image? filling;

    /// <summary>Hears the new value, also when code changed it.</summary>
    [field: Stored] public event Action<float>? Changed;

    public float Least { get => least; set { least = value; Show(); } }
    public float Most { get => most; set { most = value; Show(); } }

    /// <summary>Takes only whole numbers.</summary>
    public bool IsWhole { get => isWhole; set { isWhole = value; Value = this.value; } }

    public float Value
    {
        get => value;
        set
        {
            value = Math.Clamp(isWhole ? MathF.Round(value) : value, least, MathF.Max(least, most));
            if (value == this.value) return;
            this.value = value;
            Show();
            Handlers.Call(Changed, value, this);
        }
    }

    /// <summary>0 to 1.</summary>
    public float Part { get => Maths.Between(least, most, value); set => Value = least + (most - least) * Maths.Clamp01(value); }

    /// <summary>What moves along with the value, and what fills up to it.</summary>
    public void Looks(Area? knob, Image? filling)
    {
        (this.knob, this.filling) = (knob, filling);
        Moves = false;
        Show();
    }

    public override void PointerPressed(Pointer pointer)
    {
        base.PointerPressed(pointer);
        Follow(pointer);
    }

    public void DragBegan(Pointer pointer) => Follow(pointer);
    public void Dragged(Pointer pointer) => Follow(pointer);
    public void DragEnded(Pointer pointer) { }

    internal override bool Turn(Vector2 direction)
    {
        if (direction.X == 0) return false;
        var step = isWhole ? MathF.Max(1, MathF.Round((most - least) / KeySteps)) : (most - least) / KeySteps;
        Value += direction.X * step;
        return true;
    }

    private void Follow(Pointer pointer)
    {
        if (!CanUse || Thing.Get<Area>() is not { } area) return;
        var r = area.Local;
        Part = (area.FromCanvas(pointer.Position).X - r.X) / MathF.Max(1, r.Width);
    }

    private void Show()
    {
        if (knob.Alive())
        {
            knob.AnchorLow = knob.AnchorLow with { X = Part };
            knob.AnchorHigh = knob.AnchorHigh with { X = Part };
        }
        if (filling.Alive()) filling.Filled = Part;
    }
}
