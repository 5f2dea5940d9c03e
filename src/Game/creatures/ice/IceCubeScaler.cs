/// <summary>Grows a block of ice from almost nothing to the size of what it holds, then moves with that.</summary>
public sealed class IceCubeScaler : Component
{
    /// <summary>Its corners are cut off, so it holds less than its box: with much of the body outside it would be a thing beside that.</summary>
    private const float RoomInside = 0.62f;

    [Stored] public float m_duration = 0.3f;
    [Stored] public Vector3 m_positionOffset, m_startScale = new(0.01f), m_maxScale = Vector3.One;

    /// <summary>What is seen of the block before that which it holds.</summary>
    [Stored] public View rims = null!;

    /// <summary>For the rims of ice round others, which must not cover the shark that swims past.</summary>
    [Stored] public Material besideShark = null!;
    private Vector3 m_targetScale = Vector3.One;
    private float m_timer;
    private bool m_attached;
    private Thing? m_encapsulatedObj;

    /// <summary>Hardly larger than the box round the object, so that a fin or a hand looks out here and there.</summary>
    public void SetEncapsulatedObj(Thing gameObj, float room = 1)
    {
        m_encapsulatedObj = gameObj;
        Thing.Rotation = gameObj.Rotation;
        if (gameObj != GameLogic.player?.Thing) rims.Material = besideShark;
        if (Measure(Thing) is not var (block, _) || Measure(gameObj) is not var (wanted, middle)) return;
        var own = block * RoomInside;
        if (m_positionOffset == Vector3.Zero) m_positionOffset = middle;
        var share = Util.RandRange(0.65f, 0.8f) * room;
        float Fit(float size, float ofBlock, float least, float most) =>
            Math.Clamp(ofBlock > 0 ? size / ofBlock : least, least, MathF.Max(least, most)) * share;
        m_targetScale = new Vector3(
            Fit(wanted.X, own.X, m_startScale.X, m_maxScale.X),
            Fit(wanted.Y, own.Y, m_startScale.Y, m_maxScale.Y),
            Fit(wanted.Z, own.Z, m_startScale.Z, m_maxScale.Z));
    }

    /// <summary>
    /// Half the size of its largest part, measured along the body however it lies, and where the middle of that is. Only what bends is looked
    /// for: a solid part may stand beside its object, whose template then says where the ice belongs.
    /// </summary>
    private static (Vector3 Half, Vector3 Middle)? Measure(Thing thing)
    {
        (Vector3 Half, Vector3 Middle)? largest = null;
        foreach (var view in ViewsOf(thing))
        {
            var (box, bends) = view switch
            {
                // A shark that is just turning stretches out again inside the ice.
                SkinnedView { Mesh: { } body } when IsShark(thing) => (new Bounds(body.Low, body.High), true),
                SkinnedView { Mesh: not null } skin => (skin.BoxOfPose(view.Thing), true),
                MeshView { Mesh: { } mesh } => (new Bounds(mesh.Low, mesh.High), false),
                _ => default,
            };
            var half = box.Extents * view.Thing.Scale;
            if (half.Length() <= (largest?.Half.Length() ?? 0)) continue;
            largest = (half, bends ? thing.PointToLocal(view.Thing.PointToWorld(box.Centre)) : Vector3.Zero);
        }
        return largest;
    }

    /// <summary>The bubble of a protection is larger than the shark, and stands upright round it even while nobody sees it.</summary>
    private static IReadOnlyList<View> ViewsOf(Thing thing) => IsShark(thing) ? GameLogic.player!.BodyViews : Util.GetModelRenderers(thing) ?? [];

    private static bool IsShark(Thing thing) => GameLogic.player is { } shark && shark.Thing == thing;

    protected override void Frame()
    {
        if (!m_encapsulatedObj.Alive()) { Thing.Remove(); return; }
        if (m_timer <= m_duration)
        {
            m_timer += Clock.Delta;
            var t = m_timer / m_duration;
            Thing.LocalScale = m_startScale + (m_targetScale - m_startScale) * t;
            Thing.Position = m_encapsulatedObj.PointToWorld(m_positionOffset);
        }
        else if (!m_attached)
        {
            m_attached = true;
            Thing.Parent = m_encapsulatedObj;
            Thing.LocalPosition = m_positionOffset;
        }
    }
}
