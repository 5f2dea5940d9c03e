/// <summary>
/// Moving water: pushes whatever is inside its box along the box's own x, and shows by the specks around the shark where it goes.
/// </summary>
public sealed class WaterCurrent : Component
{
    private const float SpeckSpeed = 10;

    /// <summary>The push at the left and at the right face.</summary>
    [Stored] public float m_strengthStart, m_strengthEnd;

    [Stored] public ParticleView? m_PlanktonRegular, m_PlanktonWaterCurrent;
    [Stored] public Vector3 m_PlanktonWaterCurrentOffsetFwd = new(10, 0, 0), m_PlanktonWaterCurrentOffsetBack = new(-10, 0, 0);

    private PlanktonController? m_PlanktonControllerWaterCurrent;
    private BoxCollider? m_boxCollider;
    private float m_boxWidth;
    /// <summary>
    /// Holds the world angles of the box and not a unit vector; PushAt takes its direction from the
    /// rotation instead.
    /// </summary>
    private Vector3 m_direction;
    private Collider? guest;
    /// <summary>
    /// Kept apart from guest, because a guest that has been removed no longer counts as alive while
    /// its effect on the specks must still be undone.
    /// </summary>
    private bool hasGuest;

    public Vector3 direction => m_direction;

    protected override void FirstFrame()
    {
        m_boxCollider = Get<BoxCollider>();
        m_boxWidth = m_boxCollider.Alive() ? m_boxCollider.Size.X : 0;
        m_direction = Thing.WorldAngles;
        if (!App.LowOrMediumDevice && m_PlanktonWaterCurrent.Alive()) m_PlanktonControllerWaterCurrent = m_PlanktonWaterCurrent.Get<PlanktonController>();
    }

    /// <summary>How strong the push is at a place, and where it goes.</summary>
    public Vector3 PushAt(Vector3 place)
    {
        var inside = Thing.PointToLocal(place);
        // How far across the box the place lies, from 0 at the left face to 1 at the right. With
        // width 20 and a local x of 5 it is 0.75, so strengths 2 and 6 give 5. Places outside take
        // the strength of the nearer face, and without a width the start strength holds.
        var share = m_boxWidth > 0 ? Maths.Clamp01((inside.X + m_boxWidth / 2) / m_boxWidth) : 0;
        return Vector3.Transform(Vector3.UnitX, Thing.Rotation) * Maths.Lerp(m_strengthStart, m_strengthEnd, share);
    }

    protected override void TriggerStays(Collider other)
    {
        // Looks at the root, so a collider on a child still moves the whole body.
        if (other.Thing.Root.Get<MovementControl>() is { } mover) mover.OnWaterCurrentVelocityDetected(PushAt(other.Thing.Position));
    }

    protected override void TriggerEntered(Collider other)
    {
        if (App.LowOrMediumDevice || !IsShark(other) || !m_boxCollider.Alive()) return;
        // The shark meets the strength of the side it enters by, judged by the world's x.
        var strength = other.WorldBounds.Centre.X < m_boxCollider.WorldBounds.Centre.X ? m_strengthStart : m_strengthEnd;
        // Set before Show starts the specks. A strength of 0 leaves speed and offset as they were.
        if (strength != 0) Stream(strength < 0 ? SpeckSpeed : -SpeckSpeed, strength < 0 ? m_PlanktonWaterCurrentOffsetFwd : m_PlanktonWaterCurrentOffsetBack);
        Show(inCurrent: true);
        (guest, hasGuest) = (other, true);
    }

    /// <summary>A shark that goes through a portal in here never swims out.</summary>
    protected override void Frame() { if (hasGuest && !(guest.Alive() && guest.IsRunning)) LetGo(); }

    protected override void TriggerLeft(Collider other)
    {
        if (!App.LowOrMediumDevice && IsShark(other)) LetGo();
    }

    /// <summary>
    /// Reached by swimming out or, through Frame, by a guest that is gone or switched off. Clearing
    /// hasGuest keeps Frame from repeating it.
    /// </summary>
    private void LetGo()
    {
        hasGuest = false;
        Show(inCurrent: false);
    }

    private void Stream(float speed, Vector3 offset)
    {
        if (m_PlanktonWaterCurrent.Alive()) m_PlanktonWaterCurrent.StartSpeed = speed;
        if (m_PlanktonControllerWaterCurrent.Alive()) m_PlanktonControllerWaterCurrent.m_PositionOffsetFromShark = offset;
    }

    private void Show(bool inCurrent)
    {
        // One cloud starts as the other stops, so entering and leaving are the same step with the
        // roles swapped.
        var (starts, ends) = inCurrent ? (m_PlanktonWaterCurrent, m_PlanktonRegular)
            : (m_PlanktonRegular, m_PlanktonWaterCurrent);
        if (starts.Alive()) starts.Play();
        if (ends.Alive()) ends.Stop();
    }

    /// <summary>
    /// Only a collider on the shark's own Thing counts, not one on a child.
    /// </summary>
    private static bool IsShark(Collider other) => GameLogic.player is { } shark && other.Thing == shark.Thing;
}
