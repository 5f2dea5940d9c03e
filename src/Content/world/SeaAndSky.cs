/*
 * Puts together what surrounds a run: fog, two strips of water, skies, light from above and the
 * ways to other areas. Build reads two lists of the same record type: days give MainMap and Arctic
 * a cycle of day periods, while waters give one fixed look per record. FogOf, Way and
 * EnvironmentOf turn values into settings, and the Add methods place things in the scene;
 * EnvironmentOf does both, since it calls AddSky. Fog and strips are made before the cycle, which
 * is handed both.
 */
using SharkTide.Content.bodies;
using Area = AreaTransitionManager.Area;
using Environment = NightDatEffect.Environment;

namespace SharkTide.Content.world;

/// <summary>Water, light and times of day of a run.</summary>
internal static class SeaAndSky
{
    private const int Shafts = 16;

    /// <summary>The plane where fog begins: a little before the shark, so that what grows there is crisp and still belongs to the water.</summary>
    private const float FogStart = -12;

    /// <summary>Length of one strip of the sea's surface; the next one begins where it ends.</summary>
    private const float Strip = 240;

    /// <summary>In the rush of the ghost shark, under the sky that is called after it.</summary>
    private static readonly Colour ghoulSurface = Colour.Hex("22C896"), ghoulDeep = Colour.Hex("241468");

    [Scene("Master_low"), Scene("Master_medium"), Scene("Master_high")]
    private static void Build()
    {
        var days = DataFile.Records<DayRecord>("world/days.json");
        var waters = DataFile.Records<DayRecord>("world/waters.json");

        var areas = new Thing("AreaTransitionManager").Add<AreaTransitionManager>();
        areas.m_areaTransitions =
        [
            Way(Area.MainMap, -800, -30, 0), Way(Area.Arctic, -1485, -15, 0), Way(Area.VolcanoIsland, 1840, -20, 90),
                Way(Area.Titanic, 2640, -20, 120), Way(Area.AlienWorld, -2290, -20, 0),
        ];

        var fog = new Thing("FogController").Add<FogController>();
        // Both lists get entries with the same values, but FogOf runs anew for each, so they start
        // out alike.
        foreach (var list in new[] { fog.m_areaFogInfos, fog.m_areaFogInfosTint })
        {
            // Only mornings give fog here; the colours of the other times reach the cycle through
            // EnvironmentOf.
            foreach (var day in days) if (day.time == Environment.DayState.Morning) list.Add(FogOf(day));
            foreach (var water in waters) list.Add(FogOf(water));
        }

        // The strips stand at 0 and 240, so a new length needs only Strip changed.
        var strips = new[] { AddStrip("Water", 0, waters), AddStrip("Water2", Strip, waters) };
        var cycle = new Thing("NightDatEffect").Add<NightDatEffect>();
        (cycle.m_fogController, cycle.m_waterEffect) = (fog, strips);
        cycle.m_environments = [EnvironmentOf(Area.MainMap, days), EnvironmentOf(Area.Arctic, days)];
        // EnvironmentOf has already made the skies of MainMap and Arctic. A water record for
        // either would add a second thing with the same name.
        foreach (var water in waters) AddSky(water.area, water.Sky);

        new Thing("Hills").Add<HillLine>();
        var pool = new Thing("PoolOfLight").Add<MeshView>();
        (pool.Mesh, pool.Material) = (Bodies.Halo, Bodies.SunlitLook);
        pool.Add<PoolOfLight>();
        for (var i = 0; i < Shafts; i++) AddShaft(i);
        // Where the ground is near, more light falls in.
        AddRays(-215, 130);
        // This field ends where the one before begins, at -215. The ray count is 60 whatever the
        // width, so 185 units here get as many as 345 there.
        AddRays(-400, -215);
        AddRays(905, 1110);
    }

    private static void AddRays(float from, float to)
    {
        var field = new Thing("CausticRays");
        field.Add<MeshView>().Material = Beam;
        field.Add<RunTimeWorldSplitter>().low = false;
        var rays = field.Add<CausticRays>();
        (rays._RayCount, rays._BaseAlpha) = (60, 0.55f);
        rays._LowerWorldX = from;
        rays._UpperWorldX = to;
        rays._LowerWorldY = -13;
        rays._UpperWorldY = -7;
        rays._LowerWorldZ = 4;
        rays._UpperWorldZ = 30;
        rays._SizeX = 0.5f;
        rays._SizeXJitter = 1.4f;
        rays._SizeY = 5;
        rays._SizeYJitter = 6;
    }

    private static AreaTransitionManager.AreaTransition Way(Area area, float x, float y, float seconds) => new()
    {
        area = area, targetPos = new Vector3(x, y, 0), m_timeRestriction = seconds, m_particleEffect =
            ParticleManager.ID.bubbleExplosion,
    };

    /// <summary>
    /// Takes one colour or more; an empty list throws. Short lists repeat their last colour: with
    /// two, medium, deeper and deep sea all get the second. The medium flag is set only for exactly
    /// four.
    /// </summary>
    private static FogController.AreaFogInfo FogOf(DayRecord record) => new()
    {
        m_area = record.area, m_fogStart = FogStart, m_useMediumFogColor = record.water.Length == 4,
        m_waterLevelFogColor = record.water[0], m_deepSeaFogColor = record.water[^1],
        m_waterMediumFogColor = record.water[Math.Min(1, record.water.Length - 1)], m_waterDeeperFogColor =
            record.water[Math.Min(2, record.water.Length - 1)],
        m_waterLevelFogColorGhoul = ghoulSurface, m_deepSeaFogColorGhoul = ghoulDeep, m_groundLight = record.ground,
    };

    /// <summary>
    /// Needs at least one record in days, and four colours in each record of this area, where FogOf
    /// makes do with fewer. Periods keep the order of the file. The sky's name must stay the same
    /// as the one AddSky gives.
    /// </summary>
    private static Environment EnvironmentOf(Area area, List<DayRecord> days) => new()
    {
        m_area = area,
        m_skyPlaneName = "Sky_" + area,
        m_backgroundMaterial = AddSky(area, days[0].Sky),
        m_dayPeriods = [.. days.FindAll(day => day.area == area).ConvertAll(static day => new Environment.DayPeriod
        {
            m_dayState = day.time, m_duration = day.seconds, m_backgound = day.Sky, m_water = day.PaintWaves(),
            m_dayColors = new Environment.DayColors
            {
                m_waterLevelFogColor = day.water[0], m_waterMediumFogColor = day.water[1], m_waterDeeperFogColor = day.water[2],
                    m_deepSeaFogColor = day.water[3],
            },
        })],
    };

    /// <summary>It only says which sky there is; the backdrop itself is drawn behind everything. Gives back what names the
    /// sky.</summary>
    private static Material AddSky(Area area, Picture picture)
    {
        var sky = new Thing("Sky_" + area, null, new Vector3(0, 0, 150));
        var view = sky.Add<SkyView>();
        view.Slot = 1;
        // The order matters: the second material is the one given back below. A missing GhoulRush
        // look would throw here.
        view.Materials = [new Material("picture", "Underwater"),
            new Material("picture", "Background_" + area).Set("_MainTex", picture).Set("_Color", Colour.Clear)
                .Set("_VeilTex", SkyLook.Find("GhoulRush")!.Picture)];
        var plane = sky.Add<SkyPlane>();
        (plane.m_underwaterUScrollRate, plane.m_ghoulRushColor, plane.m_maxAlphaGhoulRush) = (0.0003f, Colour.White.WithAlpha(0), 1);
        sky.Add<AreaTransitionListener>().m_area = area;
        return view.Materials[1];
    }

    private static Thing AddStrip(string name, float x, List<DayRecord> waters)
    {
        var strip = new Thing(name, null, new Vector3(x, -1, 0));
        strip.Add<MeshView>().Material = new Material("water", name);
        var water = strip.Add<ZELK.Water>();
        // Each strip gets an entry for every water record; waves of the days come through the day
        // periods instead.
        foreach (var record in waters) water.m_areaWaterInfos.Add(new ZELK.Water.AreaWaterInfo
        {
            m_area = record.area, m_texture = record.PaintWaves()
        });
        return strip;
    }

    /// <summary>
    /// Odd numbers get the splitter, so of 16 shafts 8 carry it: GodRay1 does, GodRay0 does not.
    /// </summary>
    private static void AddShaft(int number)
    {
        var shaft = new Thing("GodRay" + number);
        shaft.Add<MeshView>().Material = Beam;
        shaft.Add<GodRay>();
        // Each costs as much as all that lies behind it.
        if (number % 2 == 1) shaft.Add<RunTimeWorldSplitter>().low = false;
    }

    [Cache] private static Material? beam;

    /// <summary>
    /// Made at first use and then shared by shafts and ray fields, so a change to it shows on all
    /// of them.
    /// </summary>
    private static Material Beam => beam ??= new Material("shaft", "beam");
}
