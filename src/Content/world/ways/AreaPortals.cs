/*
 * Builds the portals between areas out of their records. The scene methods each pick the records
 * for their destinations and hand them to Put, which calls Build for each one. Build sets up the
 * object that works as the portal, then fills a "Look" child: AddRing gives it stones and lamps,
 * AddWhirl the turning layers, and AddBolt lightning if the record asks for it. Angles go through
 * OnRing, so sockets, lamps and bolts meet at the same places.
 */
using SharkTide.Content.bodies;
using SharkTide.Content.effects;
using Area = AreaTransitionManager.Area;

namespace SharkTide.Content.world.ways;

/// <summary>The portals between the seas: a ring of carved stones with twelve lights, and a whirl inside it.</summary>
internal static class AreaPortals
{
    /// <summary>
    /// The arcs and the band in Ring are written out in degrees for this count: a step is 360 / 12
    /// = 30, half of it 15. Another number of lights needs other angles there.
    /// </summary>
    private const int Lights = 12;
    private const float Radius = 4.3f, Behind = 3;

    /// <summary>The shark circles for a while before it is gulped down.</summary>
    private static readonly Curve suck = new(new CurveKey(0, 0, 0, 0.3f), new CurveKey(1, 1, 2.2f));

    private static readonly Colour ticketGold = Colour.Hex("FFC828");

    /// <summary>
    /// The three filters share the records out without overlap. An area that gets a scene method of
    /// its own must also be excluded here, or its portal is put twice.
    /// </summary>
    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Main() => Put(static portal => portal.to is not (Area.Titanic or Area.VolcanoIsland));

    // Where a sea is not loaded, there must be no way to it.
    [Scene("World_Titanic")]
    private static void Wreck() => Put(static portal => portal.to == Area.Titanic);

    [Scene("World_VolcanoIsland")]
    private static void Volcano() => Put(static portal => portal.to == Area.VolcanoIsland);

    private static void Put(Predicate<PortalRecord> belongs) { foreach (var record in PortalRecord.All.FindAll(belongs)) Build(record); }

    /// <summary>
    /// Makes the working portal at the place of the record and hangs all that is seen below "Look",
    /// whose depths count from Behind.
    /// </summary>
    private static void Build(PortalRecord record)
    {
        var root = new Thing(record.name, null, record.at.XY0());
        // Whoever dives to clean up has nothing to do elsewhere.
        root.Add<DeactivateForX>().m_deactivateType = DeactivateForX.DeactivateType.HideIfREZActive;
        // Both kinds are handled as an AreaTransitionPortal from here on, so the settings below
        // hold for either.
        var portal = record.rests ? root.Add<TimeLockedAreaTransitionPortal>() : root.Add<AreaTransitionPortal>();
        portal.m_areaTransitionDestination = record.to;
        portal.m_minShark = record.shark;
        portal.m_minSharkLevel = 0;
        (portal.m_suckRadiusCurve, portal.triggerBossCam) = (suck, root.Add<TriggerBossCam>());
        if (record.to == Area.Titanic) portal.m_ticketPrefab = Templates.Get("Prefabs/Effects/PF_TicketAnimation");
        var look = new Thing("Look", root, new Vector3(0, 0, Behind));
        AddRing(portal, look, record);
        AddWhirl(portal, look, record);
        if (record.crackles) for (var i = 0; i < 3; i++) AddBolt(look, record.light, 30 + i * 120);
    }

    /// <summary>
    /// Zero degrees is straight up and angles grow towards positive x: 90 gives (radius, 0).
    /// </summary>
    private static Vector3 OnRing(float degrees, float radius, float z = 0) =>
        new(MathF.Sin(degrees * Maths.ToRadians) * radius, MathF.Cos(degrees * Maths.ToRadians) * radius, z);

    /// <summary>
    /// Stacks the layers by depth, the nearest with the smallest z: bubbles, three arms, throat,
    /// still card, wall, rays.
    /// </summary>
    private static void AddWhirl(AreaTransitionPortal portal, Thing look, PortalRecord record)
    {
        const float width = 2 * Radius;
        var still = Whirls.Card(look, "Still", new Vector3(0, 0, 0.4f), width, Whirls.Rest(record.light, record.deep));
        // One place earlier in the queue, so that it is painted beneath the cards before it.
        still.Material!.Queue--;
        // Lights far behind it would be painted over the whirl, with the shapes of all that stands before them.
        var wall = new Thing("Wall", look, new Vector3(0, 0, 0.5f)).Add<MeshView>();
        (wall.Mesh, wall.Material) = (Wall, Bodies.Once("portal wall", static () => new Material("depth", "portal wall")));
        portal.m_portalWormhole = Whirls.Card(look, "Wormhole", new Vector3(0, 0, 0.35f), width, Whirls.Throat(record.light, record.deep));
        // The smaller an arm is, the nearer it lies and the faster it turns, which gives the whirl
        // its depth.
        MeshView[] arms =
        [
            Whirls.Spinning(look, 0.3f, width * 1.04f, record.light, -32), Whirls.Spinning(look, 0.2f, width * 0.72f, record.light, -58),
            Whirls.Spinning(look, 0.1f, width * 0.42f, record.light, -90),
        ];
        // Three times as wide as the whirl, 25.8 against 8.6, and behind the wall, so that it
        // shows around the ring.
        var rays = Whirls.Card(look, "Rays", new Vector3(0, 0, 0.6f), width * 3, Whirls.Rays(record.light), "glow");
        // This must come before the spinners are gathered below, which expects one on every view,
        // the rays too.
        rays.Add<SpinTransform>().spinAmount = new Vector3(0, 0, 5);
        portal.m_renderersToOffset = [.. arms];
        portal.m_portalSpinners = Array.ConvertAll([.. arms, rays], static view => view.Get<SpinTransform>()!);
        (portal.m_originalPortalTexture, portal.m_ticketPortalTexture) = (Whirls.Arms(record.light), Whirls.Arms(ticketGold));

        // Flattened along z, so that the bubbles stay in a thin layer before the whirl.
        var bubbles = new Thing("Bubbles", look, new Vector3(0, 0, -0.8f)) { LocalScale = new Vector3(1, 1, 0.15f) };
        portal.m_bubbleParticles = ParticleView.AddTo(bubbles, "portalSparks")!;
        portal.m_bubbleParticles.PlaysAtOnce = true;
        portal.m_bubblesSpinner = bubbles.Add<SpinTransform>();
        portal.m_bubblesSpinner.spinAmount = new Vector3(0, 0, -70);
    }

    /// <summary>
    /// The lamps start with the "off" material, and the portal holds both materials and all lamps,
    /// in the order of their angles.
    /// </summary>
    private static void AddRing(AreaTransitionPortal portal, Thing look, PortalRecord record)
    {
        var ring = look.Add<MeshView>();
        (ring.Mesh, ring.Material) = (Bodies.Once("portal ring " + record.stone, () => Ring(record.stone)), Bodies.Skin);
        portal.m_cooldownIndicatorOffMaterial = new Material("creature", "light off").Set("_Color", Colour.Hex("2C3448"));
        portal.m_cooldownIndicatorOnMaterial = new Material("creature", "light on").Set("_Color", record.light).Set("_EmissionIntensity", 0.9f);
        portal.m_cooldownIndicators = new View[Lights];
        for (var i = 0; i < Lights; i++)
        {
            // Light 0 sits at 15 degrees, light 1 at 45, each in the middle of its stone. At z
            // -0.62 a lamp stands 0.14 out of its socket, and its radius of 0.3 leaves a rim of
            // gold.
            var lamp = new Thing("Light" + i, look, OnRing((i + 0.5f) * 360 / Lights, Radius + 0.3f, -0.62f)).Add<MeshView>();
            (lamp.Mesh, lamp.Material) = (Lamp, portal.m_cooldownIndicatorOffMaterial);
            portal.m_cooldownIndicators[i] = lamp;
        }
        // It is nearest to the viewer and late in the queue, so that neither stones nor whirl
        // cover it.
        Whirls.Card(look, "Emblem", new Vector3(0, Radius + 0.45f, -1), 3.5f, Emblems.Paint(record.to.ToString(), Emblems.Of(record.to)))
            .Material!.Queue += 30;
    }

    /// <summary>A disc whose rim lies behind the golden band.</summary>
    private static Mesh Wall => Bodies.Once("portal wall disc", static () =>
    {
        var s = new Sculptor();
        s.Ball(Vector3.Zero, new Vector3(Radius - 0.25f, Radius - 0.25f, 0.02f), 16, 12, static _ => Colour.Black);
        return s.Build("portal wall");
    });

    /// <summary>
    /// White, because the colour of a light comes from the "on" and "off" materials.
    /// </summary>
    private static Mesh Lamp => Bodies.Once("portal lamp", static () =>
    {
        var s = new Sculptor();
        s.Ball(Vector3.Zero, new Vector3(0.3f, 0.3f, 0.2f), 5, 8, static _ => Colour.White);
        return s.Build("portal lamp");
    });

    /// <summary>Twelve stones, each with a socket and a tooth that points outwards, held by a golden band.</summary>
    private static Mesh Ring(Colour stone)
    {
        var s = new Sculptor();
        var gold = Colour.Hex("F0B838");
        var band = new Vector3[37];
        // 37 points in steps of 10 degrees: the last falls on the first and closes the band.
        for (var i = 0; i < band.Length; i++) band[i] = OnRing(i * 10, Radius - 0.22f, -0.2f);
        s.Tube(band, 6, static _ => 0.2f, _ => gold);
        for (var i = 0; i < Lights; i++)
        {
            var (middle, tone) = ((i + 0.5f) * 360 / Lights, (stone * (0.85f + 0.2f * Contour.Noise(i))).WithAlpha(0.3f));
            var arc = new Vector3[7];
            // A stone reaches 14.6 of its 15 degrees to either side, which leaves a joint of 0.8
            // to the next. The close pairs at the ends let the radius fall to zero within 0.4
            // degrees, so that the ends look blunt.
            ReadOnlySpan<float> along = [-14.6f, -14.2f, -10, 0, 10, 14.2f, 14.6f];
            for (var k = 0; k < arc.Length; k++) arc[k] = OnRing(middle + along[k], Radius + 0.32f);
            s.Tube(arc, 6, static t => t is 0 or 1 ? 0 : 0.52f + 0.12f * MathF.Sin(t * MathF.PI), _ => tone);
            s.Ball(OnRing(middle, Radius + 0.3f, -0.48f), new Vector3(0.42f, 0.42f, 0.2f), 4, 8, _ => gold);
            // The tooth leans back by 6 degrees towards its tip, and every second one is longer by
            // 0.6.
            Vector3[] tooth = [OnRing(middle, Radius + 0.6f), OnRing(middle - 1, Radius + 1.3f), OnRing(middle - 6, Radius + 1.7f + i % 2 * 0.6f)];
            s.Tube(tooth, 5, static t => 0.5f * (1 - t), t => Colour.Lerp(tone, Colour.White, t * 0.5f));
        }
        return s.Build("portal ring");
    }

    /// <summary>
    /// The angle is the joint before a light: Build passes 30, 150 and 270, and the 15 added below
    /// lead to the lights at 45, 165 and 285.
    /// </summary>
    private static void AddBolt(Thing look, Colour light, float degrees)
    {
        var bolt = new Thing("Lightning", look).Add<Lightning>();
        bolt.m_line = bolt.Add<LineView>();
        bolt.m_line.Material = PlayerEffects.SoftLight;
        (bolt.m_line.StartColour, bolt.m_line.EndColour) = (Colour.White, light.WithAlpha(0.2f));
        (bolt.m_step, bolt.m_amplitude, bolt.m_vibrato, bolt.m_startW, bolt.m_endW) = (0.62f, 0.45f, 0.16f, 0.5f, 0.12f);
        // It leaps from one of the lights, which hides where it begins.
        bolt.SetStartTransform(new Thing("From", look, OnRing(degrees + 15, Radius + 0.3f, -0.5f)));
        // It ends 30 degrees further round than it begins, and well outside the teeth.
        bolt.SetTarget(new Thing("To", look, OnRing(degrees + 45, Radius + 6, -0.3f)));
    }
}
