/*
 * Sets invisible trigger balls in the sea where missions send the shark, and builds the shell that
 * opens a mission. Goals does the first for each of the three master scenes and lets Put make one
 * object for each goal. BuildShell does the second for a template. Both get their collider from
 * AddTrigger.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.world.ways;
using Goal = EventReachTriggerMission.TriggerTypes;

namespace SharkTide.Content.missions;

/// <summary>What missions have in the sea: the places that they send the shark to, and the shell that opens one.</summary>
public static class MissionPlaces
{
    public const string Shell = "Prefabs/MissionShell";

    private const float Reach = 9;
    private const int Ribs = 9;

    /// <summary>
    /// The one goal with a point written out here. The others are looked up from the doors and
    /// portals, and so move along with them.
    /// </summary>
    private static readonly Vector3 mascot = new(1014, -44, 0);

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Goals()
    {
        Put(Goal.CrabCave, CrabDoors.InSea);
        Put(Goal.VolcanoPortal, PortalTo(AreaTransitionManager.Area.VolcanoIsland));
        Put(Goal.TitanicPortal, PortalTo(AreaTransitionManager.Area.Titanic));
        Put(Goal.PimboCave, mascot);
    }

    /// <summary>
    /// The first portal in the list that leads to the area counts. There must be one for each area
    /// asked for.
    /// </summary>
    private static Vector3 PortalTo(AreaTransitionManager.Area area) => PortalRecord.All.Find(portal => portal.to == area)!.at.XY0();

    private static void Put(Goal goal, Vector3 at)
    {
        // The name only tells the objects apart; the goal itself is carried by m_triggerType,
        // which has to match the one a "reach" rule names.
        var place = new Thing("Reach" + goal, null, at) { Layer = GameLayers.Volume };
        AddTrigger(place, Reach);
        place.Add<EventReachTriggerMission>().m_triggerType = goal;
    }

    private static void AddTrigger(Thing thing, float radius)
    {
        var ball = thing.Add<SphereCollider>();
        (ball.IsTrigger, ball.Radius) = (true, radius);
    }

    /// <summary>None lies in the sea: a run opens its missions by itself.</summary>
    [Template(Shell)]
    private static void BuildShell(Thing root)
    {
        root.Layer = GameLayers.Volume;
        root.Add<TypeAttributes>().ID = TypeAttributes.TypeID.missionShell;
        AddTrigger(root, 1);
        root.Add<MissionShell>();
        var view = new Thing("Scallop", root).Add<MeshView>();
        (view.Mesh, view.Material) = (Bodies.Once("mission shell", Scallop), Bodies.Skin);
    }

    private static Mesh Scallop()
    {
        var s = new Sculptor();
        var hinge = new Vector3(0, -0.7f, 0);
        for (var i = 0; i < Ribs; i++)
        {
            // Whole division makes this run from -4 to 4, so the ribs fan out to 1.08 radians on
            // either side and the fifth points straight up. An even number of ribs would lean to
            // one side.
            var (sine, cosine) = MathF.SinCos((i - Ribs / 2) * 0.27f);
            // The middle rib is the longest at 1.5, the outermost are about 1.29, which rounds the
            // rim.
            var way = new Vector3(sine, cosine, 0) * (1.1f + 0.4f * cosine);
            var tip = Colour.Hex(i % 2 == 0 ? "FF7A9C" : "FFB060");
            // The middle points are pulled towards -z, so that the shell bulges. Each rib widens
            // from 0.06 to 0.25 and then narrows to 0.05 at the tip, which closes its end.
            s.Tube([hinge, hinge + way * 0.5f - Vector3.UnitZ * 0.2f, hinge + way * 0.9f - Vector3.UnitZ * 0.1f, hinge + way], 6,
                static t => t > 0.95f ? 0.05f : 0.06f + 0.2f * t, t => Colour.Lerp(Colour.Hex("FFF2E0"), tip, t));
        }
        s.Ball(hinge - Vector3.UnitZ * 0.25f, 0.24f, 6, Colour.White);
        return s.Build("mission shell");
    }
}
