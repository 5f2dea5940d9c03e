/// <summary>Lets a chain of bones trail behind the head like an eel, on top of whatever clip plays.</summary>
public sealed class EelPartFollow : Component
{
    /// <summary>Where a part was in the last frame, and in which direction and how far from the one ahead it rests.</summary>
    public sealed class PartInfo
    {
        public Vector3 m_previousPos, m_direction;
        public float m_distance;
    }

    [Stored, Optional("then the chain hangs on this object")] public Thing? m_root;

    /// <summary>From the head to the tail.</summary>
    [Stored] public List<string> m_partsNames = [];

    /// <summary>How fast a part comes back to where it rests.</summary>
    [Stored] public float springSpeed = 1;

    /// <summary>Degrees by which a part is turned once its z axis points at the one ahead.</summary>
    [Stored] public Vector3 m_upDir = Vector3.UnitY;

    private readonly List<Thing> m_parts = [];
    private readonly List<PartInfo> m_partInfos = [];
    private float m_startScale;

    private Thing Head => m_root.OrNone() ?? Thing;

    protected override void FirstFrame()
    {
        m_startScale = Head.Scale.X;
        foreach (var name in m_partsNames)
        {
            if (Head.FindBelow(name) is { } part) Link(part, m_parts.Count > 0 ? m_parts[^1] : Head);
            else ZELK.ZELKLogger.LogError("Cannot find " + name);
        }
    }

    private void Link(Thing part, Thing ahead)
    {
        var way = part.Position - ahead.Position;
        m_parts.Add(part);
        m_partInfos.Add(new() { m_previousPos = part.Position, m_direction = part.DirectionToLocal(way.Unit()), m_distance = way.Length() });
    }

    protected override void AfterFrame()
    {
        var (ahead, grown) = (Head, Head.Scale.X / m_startScale);
        for (var i = 0; i < m_parts.Count; i++)
        {
            var (part, info) = (m_parts[i], m_partInfos[i]);
            var trailing = (info.m_previousPos - ahead.Position).Unit();
            var way = Maths.Lerp(trailing, ahead.DirectionToWorld(info.m_direction), Clock.RealDelta * springSpeed);
            part.Position = info.m_previousPos = ahead.Position + way * (info.m_distance * grown);
            part.Rotation = Maths.Look(-way, ahead.Up) * Maths.FromAngles(m_upDir);
            ahead = part;
        }
    }
}
