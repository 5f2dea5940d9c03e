using SharkTide.Content.bodies;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world.planting;

/// <summary>Keeps what drifts clear of whatever else floats.</summary>
internal sealed class Floats(Land land)
{
    private const int MostDrift = 40;

    /// <summary>From the height of the water one cannot tell which of two boats lies further back: so near to each other they seem to be one.</summary>
    private const float RoomBehind = 24, RoomBehindIce = 8, RoomAside = 0.5f, RoomAbove = 2;

    /// <summary>Clear and blue as they are, two icebergs before each other would be one muddle, however far apart they are.</summary>
    private static readonly Vector3 roomOfIce = new(5, 0, 100);

    /// <summary>The boxes of what floats in its place, of what is small and drifts, and of all large ice.</summary>
    private readonly List<Bounds> moored = [], loose = [], ice = [];

    public Bounds[] All => [.. moored, .. loose];

    public void Add(Bounds room, bool drifts) => (drifts ? loose : moored).Add(room);

    public void AddIce(Bounds room) => ice.Add(room);

    /// <summary>Moves it along the sea to the nearest free water. False if there is none.</summary>
    public bool Drift(string prop, ref Matrix4x4 pose)
    {
        var (mesh, x) = (Bodies.PropMesh(prop), pose.M41);
        for (var i = 0; i <= 2 * MostDrift; i++)
        {
            // By turns further east and further west.
            pose.M41 = x + (i % 2 == 0 ? -i / 2 : (i + 1) / 2);
            var room = View.BoxOf(pose, mesh.Low, mesh.High);
            if (IsFree(room, Props.IsIce(prop)) && (i == 0 || land.OpenAt(new Vector2(pose.M41, pose.M42)) > mesh.High.X)) return true;
        }
        return false;
    }

    private bool IsFree(Bounds room, bool isIce)
    {
        var apart = new Bounds(room.Low - roomOfIce, room.High + roomOfIce);
        if (isIce && ice.Exists(other => other.Overlaps(apart))) return false;
        var margin = new Vector3(RoomAside, RoomAbove, isIce ? RoomBehindIce : RoomBehind);
        var near = new Bounds(room.Low - margin, room.High + margin);
        return !moored.Exists(other => other.Overlaps(isIce ? room : near)) && !loose.Exists(other => other.Overlaps(near));
    }
}
