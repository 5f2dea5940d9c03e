namespace SharkTide.Engine;

/// <summary>What a camera does with the picture before it draws.</summary>
public enum Clearing
{
    /// <summary>Sky above the sea, water below it.</summary>
    Sky,
    Colour,
    /// <summary>Keeps the picture of the cameras before it and draws over it.</summary>
    DepthOnly,
    Nothing,
}

/// <summary>
/// Shows the scene from where its object stands, looking along +z. Cameras draw one after the other, by depth.
/// Points on the screen are canvas units: 1920 x 1080 with (0, 0) in the lower left corner, whatever the window's size.
/// All questions about the screen are answered without a window too.
/// </summary>
public sealed partial class Camera : Component
{
    public const float ScreenWidth = 1920, ScreenHeight = 1080, ScreenAspect = ScreenWidth / ScreenHeight;

    [Stored] public bool IsPerspective = true;

    /// <summary>Degrees from the lower to the upper edge of the picture.</summary>
    [Stored] public float FieldOfView = 30;

    /// <summary>Visible height of an orthographic camera.</summary>
    [Stored] public float Height = 10;

    [Stored] public float Near = 0.3f, Far = 400;

    /// <summary>The layers that it sees; see <see cref="Layers.Mask"/>.</summary>
    [Stored] public int LayerMask = Layers.All;

    /// <summary>Cameras with a lower depth draw earlier.</summary>
    [Stored] public float Depth;

    [Stored] public Clearing Clearing = Clearing.Sky;
    [Stored] public Colour Background = Colour.Black;

    /// <summary>Its pictures are lit as at noon, whatever the hour of the sea.</summary>
    [Stored] public bool IsByDaylight;

    /// <summary>The surface that it draws on, from <see cref="Picture.Surface"/>; null for the window.</summary>
    [Stored] public Picture? Target;

    private Vector3 positionBefore, positionNow;
    private Quaternion rotationBefore, rotationNow;
    private float halfHeightBefore, halfHeightNow;
    private int teleportStamp = -1;

    /// <summary>The running camera on the object tagged "MainCamera", or the first one that draws to the window.</summary>
    public static Camera? Main
    {
        get
        {
            // By number: an enumerator of this list would be garbage.
            var all = Stage.Cameras;
            for (var i = 0; i < all.Count; i++) if (all[i].Thing.Tag == "MainCamera") return all[i];
            for (var i = 0; i < all.Count; i++) if (all[i].Target == null) return all[i];
            return null;
        }
    }

    /// <summary>Width over height of its picture.</summary>
    public float Aspect => Target == null ? ScreenAspect : (float)Target.Width / Target.Height;

    /// <summary>Draws one picture now, outside the usual order; for surfaces that need no new one every time.</summary>
    public void DrawNow() { if (Window.IsOpen) Stage.DrawOnce(this); }

    protected internal override void SwitchedOn()
    {
        teleportStamp = -1;
        Stage.Enter(this);
    }

    protected internal override void SwitchedOff() => Stage.Leave(this);

    /// <summary>Half of the height that it sees at distance 1 (of all that it sees, when orthographic).</summary>
    internal float HalfHeight => IsPerspective ? MathF.Tan(FieldOfView * 0.5f * Maths.ToRadians) : Height * 0.5f;

    internal void Remember()
    {
        positionBefore = positionNow;
        rotationBefore = rotationNow;
        halfHeightBefore = halfHeightNow;
        positionNow = Thing.Position;
        rotationNow = Thing.Rotation;
        halfHeightNow = HalfHeight;
        if (teleportStamp == Thing.TeleportStamp) return;
        teleportStamp = Thing.TeleportStamp;
        positionBefore = positionNow;
        rotationBefore = rotationNow;
        halfHeightBefore = halfHeightNow;
    }

    internal void Aim(Eye eye, float between)
    {
        if (teleportStamp < 0) Remember();
        eye.Look(
            Vector3.Lerp(positionBefore, positionNow, between), Quaternion.Slerp(rotationBefore, rotationNow, between),
            this, float.Lerp(halfHeightBefore, halfHeightNow, between), Aspect);
    }
}
