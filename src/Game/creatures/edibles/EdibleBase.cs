/// <summary>
/// Whatever can end in a mouth: once bitten it is drawn to the eater's mouth, turned, swallowed, and removed.
/// </summary>
public abstract partial class EdibleBase : Component
{
    public enum DeathType { vanish, inMouth, sink }

    protected const float m_DragToMouthSpeed = 10, m_DragToSwallowSpeed = 2, m_RotateToMouthSpeed = 800;

    /// <summary>How deep and how fast it goes down.</summary>
    [Stored] public float m_swallowDistanceScale = 1, m_swallowSpeedScale = 1;

    /// <summary>It counts as in the mouth as soon as it lies right.</summary>
    [Stored] public bool m_dontWaitToReachMouth;

    protected bool m_isDying, m_isBeingSwallowed, m_beingDestroyed;
    protected Thing m_transform = null!;
    protected bool m_rotateToMouth;
    protected Eater? m_attacker;

    // Relative to the mouth.
    protected Vector3 m_dyingLocalPos;
    protected Quaternion m_dyingLocalRot = Quaternion.Identity, m_dyingFixRot = Quaternion.Identity;

    protected bool m_swallowDownThroat, m_canFade;
    [Stored] public View[]? m_modelRenderers;
    protected Material?[]? m_renderersMaterials;

    /// <summary>Bitten for good.</summary>
    public bool isDying => m_isDying;

    public bool isBeingSwallowed => m_isBeingSwallowed;
    public Vector3 position => m_transform.Position;

    protected override void Wake() => m_transform = Thing;

    /// <summary>A part of the model has gone its own way.</summary>
    public void OnSubModelDetached() => m_modelRenderers = Util.GetModelRenderers(Thing);
}
