/// <summary>
/// Moves, scales, turns or recolours one element from a value to another: the small animations of menus, popups and HUD.
/// Runs while the game is paused too. Off unless it plays.
/// </summary>
public sealed partial class Tween : Component
{
    public delegate void OnFinishDelegate();

    public enum TweenType { LocalPosition = 0, AnchoredPostion = 1, Scale = 2, Color = 3, Rotation = 4, Position = 5 }

    /// <summary>ParabolaY has no shape of its own: it is even like Lineal.</summary>
    public enum TweenEffect { Lineal = 0, Accelerate = 1, Decelerate = 2, PingPong = 3, ParabolaZ = 4, ParabolaY = 5 }

    /// <summary>Called once at the end of a pass, then forgotten.</summary>
    public OnFinishDelegate? OnFinish;

    [Stored] public TweenType m_tweentype = TweenType.LocalPosition;
    [Stored] public TweenEffect m_tweenEffect = TweenEffect.Lineal;
    [Stored, Optional("then it moves its own object")] public Thing? m_target;
    [Stored, Optional("only a change of colour has one, and finds it on its target")] public Graphic? m_targetGraphic;
    [Stored] public float m_tweenDuration = 1;

    /// <summary>Seconds between two passes of a loop.</summary>
    [Stored] public float m_tweenTimeInterval;

    [Stored] public Vector3 m_from;
    [Stored] public Vector3 m_to;
    [Stored] public Colour m_colorFrom = Colour.White;
    [Stored] public Colour m_colorTo = Colour.White;
    [Stored] public bool m_loop;
    [Stored] public bool m_playOnAwake;

    /// <summary>How the arc of ParabolaZ rises over the pass.</summary>
    [Stored] public Curve m_curve = Curve.Straight((0, 0), (1, 1));

    [Stored] public bool m_useFixedValueForCurve;
    [Stored] public float m_valueForCurve;

    private Area? m_rectTransform;
    private float m_currentInterval;
    private float m_tweenTime;
    private bool m_playInverse;
    private bool hasPlayed;

    /// <summary>A pass is running or waits for its turn.</summary>
    public new bool IsRunning() => On;

    protected override void Wake()
    {
        // A play that was asked for while the object was off begins now.
        if (hasPlayed) return;
        m_target = Thing;
        if (m_playOnAwake) PlayRut(-1, false, null); else On = false;
    }

    protected override void Removed() => OnFinish = null;
}
