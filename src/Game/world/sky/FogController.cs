using Area = AreaTransitionManager.Area;
using AreaSubject = TransitionFramework.Subject<AreaTransitionManager.Area>;

/// <summary>Colours the water by depth and area. Fog begins and ends at two planes that stand still in the world.</summary>
public sealed partial class FogController : Component
{
    private const float SecondsBetweenChecks = 0.2f;

    public const float WaterLevelY = 0, WateMediumLevelFogColor = -50, WaterDeepLevelFogColor = -100, DeepSeaY = -240;

    private static FogController? instance;

    [Stored] public List<AreaFogInfo> m_areaFogInfos = [];

    /// <summary>For sharks that wear something which colours the water around them.</summary>
    [Stored] public List<AreaFogInfo> m_areaFogInfosTint = [];

    [Stored] public float m_fogStartWorldZ = -35, m_fogEndWorldZ = 160, m_MaxFadeTime = 0.5f;

    /// <summary>How far the scenery steps back behind the play.</summary>
    [Stored] public float m_haze = 0.24f;

    private AreaFogInfo? m_currentAreaFogInfo, m_oldAreaFogInfo;
    private Thing? m_cameraTransform;
    private AreaSubject? m_areas;
    private bool isGhoulRush;
    private float m_fadeTime, ghoulShareBefore, m_checkWaterTime = 1;

    /// <summary>The shark was last seen above the surface.</summary>
    public bool m_isOutOfWater { get; private set; }

    public AreaFogInfo? GetCurrentAreaFogInfo() => m_currentAreaFogInfo;

    public AreaFogInfo? GetAreaFogInfos(Area area, bool tint) =>
        (tint ? m_areaFogInfosTint : m_areaFogInfos).Find(info => info.m_area == area);

    /// <summary>After a jump of the camera, so that the new place has its own colours at once.</summary>
    public static void UpdateNow() { if (instance.OrNone() is { } fog) fog.ForceUpdate(); }

    public void ForceUpdate() => UpdateFog();

    protected override void Wake() => instance = this;

    protected override void FirstFrame()
    {
        m_fadeTime = m_MaxFadeTime;
        FindCamera();
        if (AreaTransitionManager.Instance is not { } areas) return;
        m_areas = areas.CurrentAreaSubject;
        m_areas.Changed += OnAreaChanged;
    }

    protected override void Removed()
    {
        (Stage.Globals.Haze, Stage.Globals.GroundLight) = (0, Colour.Clear);
        if (m_areas != null) m_areas.Changed -= OnAreaChanged;
    }

    protected override void PhysicsStep() => UpdateFog();

    private bool FindCamera()
    {
        if (!m_cameraTransform.Alive()) m_cameraTransform = GameLogic.gameCamera is { } camera ? camera.Thing : null;
        return m_cameraTransform.Alive();
    }

    // ---- which record

    private void OnAreaChanged(object? sender, AreaSubject.SubjectChangedEventArgs change)
    {
        Select(change.NewValue, tint: false);
        if (GameLogic.player is not { CanTintWater: true } shark) return;
        m_isOutOfWater = shark.position.Y >= WaterLevelY;
        m_oldAreaFogInfo = m_currentAreaFogInfo;
        if (!m_isOutOfWater) TintArea(change.NewValue);
    }

    private void Select(Area area, bool tint)
    {
        if (GetAreaFogInfos(area, tint) is not { } info) return;
        m_currentAreaFogInfo = info;
        m_fogStartWorldZ = info.m_fogStart;
    }

    private void TintArea(Area area)
    {
        Select(area, tint: true);
        TintWater();
    }

    /// <summary>Gives the record in use the colours of what the shark wears.</summary>
    public void TintWater()
    {
        if (m_currentAreaFogInfo == null || GameLogic.player is not { } shark) return;
        m_currentAreaFogInfo.WaterLevelFogColor = shark.SurfaceWaterColor;
        m_currentAreaFogInfo.DeepSeaFogColor = shark.DeepWaterColor;
    }

    private void CheckSurface(float seconds)
    {
        m_checkWaterTime += seconds;
        if (m_checkWaterTime < SecondsBetweenChecks) return;
        m_checkWaterTime = 0;
        if (GameLogic.player is not { } shark || m_currentAreaFogInfo == null) return;
        var isOut = shark.position.Y >= WaterLevelY;
        if (isOut == m_isOutOfWater) return;
        m_isOutOfWater = isOut;
        m_oldAreaFogInfo = m_currentAreaFogInfo;
        if (isOut) Select(m_currentAreaFogInfo.m_area, tint: false); else TintArea(m_currentAreaFogInfo.m_area);
        m_fadeTime = 0;
    }

    // ---- its colour

    private void UpdateFog()
    {
        // The camera may jump before the first area is known.
        if (m_currentAreaFogInfo == null || !FindCamera()) return;
        var (surface, deep) = FadedColours();
        var at = m_cameraTransform!.Position;
        var info = m_currentAreaFogInfo;
        var depth = Maths.Between(WaterLevelY, DeepSeaY, at.Y);
        var colour = info.m_useMediumFogColor ? InFourBands(info, at.Y) : Colour.Lerp(surface, deep, depth);
        colour = Colour.Lerp(colour, Colour.Lerp(info.m_waterLevelFogColorGhoul, info.m_deepSeaFogColorGhoul, depth), GhoulShare);
        var globals = Stage.Globals;
        // The glow of lava would make green water olive.
        var glow = info.m_groundLight.A * (1 - GhoulShare);
        (globals.FogColour, globals.Haze, globals.GroundLight) = (colour, m_haze, info.m_groundLight.WithAlpha(glow));
        globals.FogStart = m_fogStartWorldZ - at.Z;
        globals.FogEnd = m_fogEndWorldZ - at.Z;
        GameCamera.BackgroundFishMaterial?.Set("_Tint", colour);
    }

    private static Colour InFourBands(AreaFogInfo info, float y)
    {
        var colour = Colour.Lerp(info.m_waterLevelFogColor, info.m_waterMediumFogColor,
            Maths.Between(WaterLevelY, WateMediumLevelFogColor, y));
        colour = Colour.Lerp(colour, info.m_waterDeeperFogColor, Maths.Between(WateMediumLevelFogColor, WaterDeepLevelFogColor, y));
        return Colour.Lerp(colour, info.m_deepSeaFogColor, Maths.Between(WaterDeepLevelFogColor, DeepSeaY, y));
    }

    /// <summary>How much of the water has the colours of a ghost's rush.</summary>
    private float GhoulShare => GameLogic.player is not { SharkType: SharkType.ghost } ? 0
        : Maths.Lerp(ghoulShareBefore, isGhoulRush ? 1 : 0, m_fadeTime / m_MaxFadeTime);

    private (Colour Surface, Colour Deep) FadedColours()
    {
        var info = m_currentAreaFogInfo!;
        var plain = (info.m_waterLevelFogColor, info.m_deepSeaFogColor);
        if (GameLogic.player is not { } shark) return plain;
        if (shark.SharkType == SharkType.ghost)
        {
            if (isGhoulRush != shark.IsGoldRush) (isGhoulRush, ghoulShareBefore, m_fadeTime) = (shark.IsGoldRush, GhoulShare, 0);
            m_fadeTime = MathF.Min(m_fadeTime + Clock.Delta, m_MaxFadeTime);
            return plain;
        }
        if (!shark.CanTintWater) return plain;
        CheckSurface(Clock.Delta);
        info = m_currentAreaFogInfo!;
        var old = m_oldAreaFogInfo ?? info;
        return Fade((old.m_waterLevelFogColor, old.m_deepSeaFogColor), (info.m_waterLevelFogColor, info.m_deepSeaFogColor));
    }

    private (Colour, Colour) Fade((Colour Surface, Colour Deep) from, (Colour Surface, Colour Deep) to)
    {
        if (m_fadeTime >= m_MaxFadeTime) return to;
        m_fadeTime = MathF.Min(m_fadeTime + Clock.Delta, m_MaxFadeTime);
        var share = m_fadeTime / m_MaxFadeTime;
        return (Colour.Lerp(from.Surface, to.Surface, share), Colour.Lerp(from.Deep, to.Deep, share));
    }

    /// <summary>The colours of one area's water: at the surface, in two bands below it, and in the deep sea.</summary>
    [Record]
    public sealed class AreaFogInfo
    {
        public Area m_area = Area.MainMap;
        public Colour m_waterLevelFogColor, m_waterMediumFogColor, m_waterDeeperFogColor, m_deepSeaFogColor;

        /// <summary>While a ghost shark is in its rush.</summary>
        public Colour m_waterLevelFogColorGhoul, m_deepSeaFogColorGhoul;

        /// <summary>All four colours count, not just the first and the last.</summary>
        public bool m_useMediumFogColor;

        public float m_fogStart = -35;

        /// <summary>What comes up from the ground; none when it is clear.</summary>
        public Colour m_groundLight = Colour.Clear;

        public Colour WaterLevelFogColor { set => m_waterLevelFogColor = value; }
        public Colour WaterMediumFogColor { set => m_waterMediumFogColor = value; }
        public Colour WaterDeeperFogColor { set => m_waterDeeperFogColor = value; }
        public Colour DeepSeaFogColor { set => m_deepSeaFogColor = value; }
    }
}
