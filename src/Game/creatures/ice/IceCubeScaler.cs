/// <summary>Grows a block of ice from almost nothing to the size of what it holds, then moves with that.</summary>
public sealed class IceCubeScaler : Component
{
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

    /// <summary>A little smaller than the box round the object, so that it looks out here and there.</summary>
    public void SetEncapsulatedObj(Thing gameObj, float room = 1)
    {
        m_encapsulatedObj = gameObj;
        Thing.Rotation = gameObj.Rotation;
        if (gameObj != GameLogic.player?.Thing) rims.Material = besideShark;
        if (SizeOf(Thing) is not { } own || SizeOf(gameObj) is not { } wanted) return;
        var share = Util.RandRange(0.65f, 0.8f) * room;
        float Fit(float size, float ofBlock, float least, float most) =>
            Math.Clamp(ofBlock > 0 ? size / ofBlock : least, least, MathF.Max(least, most)) * share;
        m_targetScale = new Vector3(
            Fit(wanted.X, own.X, m_startScale.X, m_maxScale.X),
            Fit(wanted.Y, own.Y, m_startScale.Y, m_maxScale.Y),
            Fit(wanted.Z, own.Z, m_startScale.Z, m_maxScale.Z));
    }

    /// <summary>Half the size of its largest part, measured along the body however it lies.</summary>
    private static Vector3? SizeOf(Thing thing)
    {
        Vector3? largest = null;
        foreach (var view in ViewsOf(thing))
        {
            var mesh = view switch { SkinnedView skin => skin.Mesh, MeshView solid => solid.Mesh, _ => null };
            if (mesh == null) continue;
            var half = (mesh.High - mesh.Low) / 2 * view.Thing.Scale;
            if (largest is not { } known || half.Length() > known.Length()) largest = half;
        }
        return largest;
    }

    /// <summary>The bubble of a protection is larger than the shark, and stands upright round it even while nobody sees it.</summary>
    private static IReadOnlyList<View> ViewsOf(Thing thing) =>
        GameLogic.player is { } shark && shark.Thing == thing ? shark.BodyViews : Util.GetModelRenderers(thing) ?? [];

    protected override void Frame()
    {
        if (!m_encapsulatedObj.Alive()) { Thing.Remove(); return; }
        if (m_timer <= m_duration)
        {
            m_timer += Clock.Delta;
            var t = m_timer / m_duration;
            Thing.LocalScale = m_startScale + (m_targetScale - m_startScale) * t;
            Thing.Position = m_encapsulatedObj.Position;
        }
        else if (!m_attached)
        {
            m_attached = true;
            Thing.Parent = m_encapsulatedObj;
            Thing.LocalPosition = m_positionOffset;
        }
    }
}
