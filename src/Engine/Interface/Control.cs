namespace SharkTide.Engine;

/// <summary>How keys and gamepad reach a control.</summary>
public enum Navigation
{
    /// <summary>From its neighbours on the canvas.</summary>
    Automatic,

    /// <summary>Not at all.</summary>
    None,
}

/// <summary>Something on the canvas that can be used by pointer, keys and gamepad.</summary>
public abstract class Control : Component, IHovered, IPressed, ISelected
{
    private const float GrowsTo = 1.07f, SinksTo = 0.94f;

    internal static readonly List<Control> Running = [];

    [Stored] private Control? left, right, above, below;

    [Stored] public Navigation Navigation;

    /// <summary>Off, it neither answers nor gets selected, and looks grey.</summary>
    [Stored] public bool IsInteractable = true;

    /// <summary>The first press of a key selects it, or the largest control where there is none.</summary>
    [Stored] public bool IsMain;

    /// <summary>For the tab that is open anyway, for bars and for ways out: keys begin there only when there is nothing else.</summary>
    [Stored] public bool ComesLast;

    /// <summary>A press can cost what the player did not mean to give. Keys never begin there: he has to go there himself.</summary>
    [Stored] public bool IsCostly;

    /// <summary>
    /// Takes the player away from this screen, into a run or a shop. A screen may begin here; but when the button that he was pressing has
    /// gone, he is not led to this one.
    /// </summary>
    [Stored] public bool LeadsAway;

    /// <summary>A sign on it names its key, so that also who comes from the mouse knows where he is: his first press already moves on.</summary>
    [Stored] public bool IsSigned;

    /// <summary>Looks grey though it may be used, or coloured though it may not. Null follows <see cref="IsInteractable"/>.</summary>
    [Stored] public bool? LooksDisabled;

    /// <summary>Grows when the pointer is on it or when it is selected, and sinks when it is pressed.</summary>
    [Stored] public bool Moves = true;

    /// <summary>
    /// The part around which a frame shows that keys and gamepad have selected it, seen from its middle; null is all of it, and an empty
    /// one has no frame. Between close neighbours that frame would cover their words.
    /// </summary>
    [Stored] public Rect? Framed;

    /// <summary>The effect over everything of a control that cannot be used.</summary>
    private static readonly ColourEffect grey = ColourEffect.Grey;

    private float size = 1, speed;

    public bool IsHovered { get; private set; }
    public bool IsDown { get; private set; }
    public bool IsSelected => Interface.Selected == Thing;

    /// <summary>It is interactable, and so are all groups above it.</summary>
    public bool CanUse
    {
        get
        {
            if (!IsRunning || !IsInteractable) return false;
            for (var t = Thing; t != null; t = t.Parent)
            {
                if (t.Get<Group>() is not { IsRunning: true } group) continue;
                if (!group.IsInteractable) return false;
                if (group.IgnoresParents) return true;
            }
            return true;
        }
    }

    /// <summary>Names the controls that follow in the four directions; null leaves a direction to the canvas.</summary>
    public void Neighbours(Control? left = null, Control? right = null, Control? above = null, Control? below = null)
    {
        this.left = left;
        this.right = right;
        this.above = above;
        this.below = below;
    }

    /// <summary>Does what enter does.</summary>
    public virtual void Submit() { }

    /// <summary>Uses a direction key itself instead of passing it on.</summary>
    internal virtual bool Turn(Vector2 direction) => false;

    internal Control? Neighbour(Vector2 direction)
    {
        var next = direction.X < -0.5f ? left : direction.X > 0.5f ? right : direction.Y > 0 ? above : below;
        return next.Alive() && next.CanUse ? next : null;
    }

    protected internal override void Wake() { if (Thing.area == null) Thing.Add<Area>(); }
    protected internal override void SwitchedOn() => Running.Add(this);

    protected internal override void SwitchedOff()
    {
        Running.Remove(this);
        IsHovered = IsDown = false;
        (size, speed) = (1, 0);
    }

    public virtual void PointerEntered(Pointer pointer) => IsHovered = true;
    public virtual void PointerLeft(Pointer pointer) => IsHovered = false;
    public virtual void PointerPressed(Pointer pointer) { if (CanUse) IsDown = true; }
    public virtual void PointerReleased(Pointer pointer) => IsDown = false;
    public virtual void GotSelected() { }
    public virtual void GotDeselected() { }

    /// <summary>Grows, sinks and greys whatever is drawn below this object.</summary>
    internal Matrix3x2 Adorn(Matrix3x2 toView, float seconds, Brush brush)
    {
        if (LooksDisabled ?? !IsInteractable) brush.Effect = grey;
        if (!Moves) return toView;
        var stands = IsInteractable && (IsHovered && !Interface.IsByKeys || IsSelected && Interface.IsByKeys);
        var wanted = IsDown && IsHovered ? SinksTo : stands ? GrowsTo : 1;
        // A stiff spring: it answers at once and swings once.
        for (var step = seconds / 4; seconds > 0.0001f; seconds -= step)
        {
            speed += ((wanted - size) * 900 - speed * 34) * step;
            size += speed * step;
        }
        if (MathF.Abs(size - wanted) < 0.0005f && MathF.Abs(speed) < 0.01f) (size, speed) = (wanted, 0);
        if (size == 1 || Thing.area is not { } area) return toView;
        return Matrix3x2.CreateScale(size, area.ToCanvas(area.Local.Centre)) * toView;
    }
}
