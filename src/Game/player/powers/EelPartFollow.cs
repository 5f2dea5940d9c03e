/// <summary>Lets a chain of bones trail behind the head like an eel, on top of whatever clip plays.</summary>
public sealed class EelPartFollow : Component
{
    /// <summary>Where a part was in the last frame as it trails freely, and in which direction and how far from the one ahead it rests.</summary>
    public sealed class PartInfo
    {
        public Vector3 m_previousPos, m_direction;
        public float m_distance;
    }

    [Stored, Optional("then the chain hangs on this object")] public Thing? m_root;

    /// <summary>How far a part may point into the picture, and the cosine of the sharpest bend between two: else a shark that turns hides its tail.</summary>
    private const float MostDepth = 0.45f, SharpestBend = 0.76f;

    /// <summary>From the head to the tail.</summary>
    [Stored] public List<string> m_partsNames = [];

    /// <summary>How fast a part comes back to where it rests.</summary>
    [Stored] public float springSpeed = 1;

    /// <summary>Degrees by which a part is turned once its z axis points at the one ahead.</summary>
    [Stored] public Vector3 m_upDir = Vector3.UnitY;

    private readonly List<Thing> m_parts = [];
    private readonly List<PartInfo> m_partInfos = [];
    private float m_startScale;
    private ShownFlank? m_flank;

    private Thing Head => m_root.OrNone() ?? Thing;

    protected override void FirstFrame()
    {
        m_startScale = Head.Scale.X;
        m_flank = Head.GetAbove<ShownFlank>();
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
        m_partInfos.Add(new() { m_previousPos = part.Position, m_direction = ahead.DirectionToLocal(way.Unit()), m_distance = way.Length() });
    }

    protected override void AfterFrame()
    {
        var (ahead, grown) = (Head, Head.Scale.X / m_startScale);
        var (before, picture) = (ahead.Position, m_flank.OrNone()?.PictureTurn ?? Quaternion.Identity);
        for (var i = 0; i < m_parts.Count; i++)
        {
            var (part, info) = (m_parts[i], m_partInfos[i]);
            var (trailing, rest) = ((info.m_previousPos - before).Unit(), ahead.DirectionToWorld(info.m_direction));
            // Half way between two that point apart lies nearly nothing, and the tail would be drawn into the body.
            var way = Maths.Lerp(trailing, rest, Clock.RealDelta * springSpeed).Unit();
            before = info.m_previousPos = before + way * (info.m_distance * grown);
            way = InSight(Bent(way, rest), picture);
            part.Position = ahead.Position + way * (info.m_distance * grown);
            part.Rotation = Maths.Look(-way, ahead.Up) * Maths.FromAngles(m_upDir);
            ahead = part;
        }
    }

    private static Vector3 Bent(Vector3 way, Vector3 rest)
    {
        var straight = Vector3.Dot(way, rest);
        return straight >= SharpestBend ? way : Tilted(rest, (way - rest * straight).Unit(), SharpestBend);
    }

    private static Vector3 InSight(Vector3 way, Quaternion picture)
    {
        var seen = Vector3.Transform(way, picture);
        if (MathF.Abs(seen.Z) <= MostDepth) return way;
        var flat = Tilted(seen.XY0().Unit(), new Vector3(0, 0, MathF.Sign(seen.Z)), MathF.Sqrt(1 - MostDepth * MostDepth));
        return Vector3.Transform(flat, Quaternion.Conjugate(picture));
    }

    private static Vector3 Tilted(Vector3 way, Vector3 aside, float cosine) => (way * cosine + aside * MathF.Sqrt(1 - cosine * cosine)).Unit();
}
