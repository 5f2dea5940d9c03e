/// <summary>
/// Whatever can end in a mouth: once bitten it is drawn to the eater's mouth, turned, swallowed, and removed.
/// </summary>
public abstract partial class EdibleBase : Component
{
    public enum DeathType { vanish, inMouth, sink }

    protected const float m_DragToMouthSpeed = 10, m_DragToSwallowSpeed = 2, m_RotateToMouthSpeed = 800;
    private const float DampingRange = 1, LeastDamping = 0.125f, NearMouth = 0.2f;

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
    private bool m_isFading;

    /// <summary>Leave it empty: it finds them itself.</summary>
    [Stored, Optional("then they are collected from the model")] public View[]? m_modelRenderers;
    protected Material?[]? m_renderersMaterials;

    /// <summary>Bitten for good.</summary>
    public bool isDying => m_isDying;

    public bool isBeingSwallowed => m_isBeingSwallowed;
    public Vector3 position => m_transform.Position;

    /// <summary>It does not hang on the mouth, so it stays where it was bitten.</summary>
    protected virtual bool StaysInPlace => false;

    protected override void Wake() => m_transform = Thing;

    protected override void FirstFrame()
    {
        if (m_modelRenderers is { } views)
        {
            m_renderersMaterials = Array.ConvertAll(views, static view => view.Alive() ? view.Material : null);
        }
    }

    /// <summary>A part of the model has gone its own way.</summary>
    public void OnSubModelDetached() => m_modelRenderers = Util.GetModelRenderers(Thing);

    protected override void Frame() { if (m_isDying) UpdateDying(); }

    protected override void PhysicsStep()
    {
        if (!m_isDying || !m_attacker.Alive() || StaysInPlace) return;
        m_transform.LocalPosition = m_dyingLocalPos;
        if (m_rotateToMouth) m_transform.LocalRotation = m_dyingLocalRot;
    }

    /// <summary>One frame on the way down the throat.</summary>
    protected virtual void UpdateDying()
    {
        if (m_beingDestroyed) return;
        if (m_attacker.Alive() && IsStillBeingEaten(m_attacker)) return;
        m_beingDestroyed = true;
        SpawnerManager.KillObject(Thing, false);
    }

    private bool IsStillBeingEaten(Eater eater)
    {
        var delta = Clock.Delta;
        // The wolf wolfs down.
        if (Surroundings.IsPlayersEater(eater) && GameLogic.player is { IsWolf: true }) delta *= 2;
        if (!StaysInPlace) DragToMouth(eater, delta);
        var needsTurning = !m_isBeingSwallowed && TurnToMouth(delta);
        if (!m_isBeingSwallowed)
        {
            var isThere = m_dontWaitToReachMouth || StaysInPlace || m_dyingLocalPos.LengthSquared() <= NearMouth;
            if (needsTurning || !isThere) return true;
            m_isBeingSwallowed = true;
            OnReachedMouth();
        }
        var alpha = eater.victimFadeAlpha;
        if (alpha < 1 && m_canFade) Fade(alpha);
        return alpha > 0 && eater.isShaking;
    }

    private void DragToMouth(Eater eater, float delta)
    {
        m_transform.LocalPosition = m_dyingLocalPos;
        var target = Vector3.Zero;
        if (m_isBeingSwallowed && m_swallowDownThroat && eater is { mouthPoint: { } mouth, swallowPoint: { } throat })
        {
            target = mouth.PointToLocal(throat.Position) * m_swallowDistanceScale;
        }
        var speed = m_isBeingSwallowed ? m_DragToSwallowSpeed * m_swallowSpeedScale : m_DragToMouthSpeed;
        Util.MoveTowardsVector3WithDamping(ref m_dyingLocalPos, target, delta * speed, DampingRange, LeastDamping);
    }

    /// <summary>True while it does not lie in the mouth as it should.</summary>
    private bool TurnToMouth(float delta)
    {
        if (!m_rotateToMouth) return false;
        m_dyingLocalRot = m_transform.LocalRotation;
        var angle = Maths.AngleBetween(m_dyingLocalRot, m_dyingFixRot);
        if (angle <= 1) return false;
        var step = delta * m_swallowSpeedScale * m_RotateToMouthSpeed;
        m_dyingLocalRot = Maths.Slerp(m_dyingLocalRot, m_dyingFixRot, step / angle);
        m_transform.LocalRotation = m_dyingLocalRot;
        return true;
    }

    /// <summary>What is past the lips is not seen any more.</summary>
    protected static Material CutOffAt(Thing mouth, Material skin) =>
        skin.Set("_clipPlane", new Vector4(mouth.Right, -Vector3.Dot(mouth.Right, mouth.Position)));

    private void Fade(float alpha)
    {
        if (m_modelRenderers is not { } views || m_renderersMaterials is not { } materials) return;
        for (var i = 0; i < views.Length && i < materials.Length; i++)
        {
            if (!views[i].Alive() || views[i].Material is not { } shown) continue;
            if (!m_isFading)
            {
                // The view's own: what draws it out into the mouth changes that one as well.
                views[i].Material = SeeThrough(shown);
                materials[i] = views[i].OwnMaterial;
            }
            materials[i]?.Set("_Alpha", alpha);
        }
        m_isFading = true;
    }

    /// <summary>A copy, because all of a kind share the material it had.</summary>
    private Material SeeThrough(Material shared)
    {
        var own = AutoDeleter.SeeThrough(shared, Thing);
        own.Queue = -1;
        return own;
    }

    protected virtual void OnReachedMouth() { }
}
