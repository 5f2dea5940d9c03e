public sealed partial class NightDatEffect
{
    /// <summary>The days of one area.</summary>
    [Record]
    public sealed partial class Environment
    {
        public enum DayState { Sunrise, Morning, Evening, Night, AnyTime }

        public AreaTransitionManager.Area m_area = AreaTransitionManager.Area.MainMap;

        /// <summary>One for each of the first four states, in their order.</summary>
        public DayPeriod[] m_dayPeriods = [];

        /// <summary>The object that holds this area's sky, and the sky's material. What is missing is found by the
        /// name.</summary>
        public string m_skyPlaneName = "";
        public Material? m_backgroundMaterial;

        /// <summary>The water at the surface, in two bands below it, and in the deep sea.</summary>
        public struct DayColors
        {
            public Colour m_waterLevelFogColor, m_waterMediumFogColor, m_waterDeeperFogColor, m_deepSeaFogColor;

            public static DayColors Lerp(in DayColors a, in DayColors b, float share) => new()
            {
                m_waterLevelFogColor = Colour.Lerp(a.m_waterLevelFogColor, b.m_waterLevelFogColor, share),
                m_waterMediumFogColor = Colour.Lerp(a.m_waterMediumFogColor, b.m_waterMediumFogColor, share),
                m_waterDeeperFogColor = Colour.Lerp(a.m_waterDeeperFogColor, b.m_waterDeeperFogColor, share),
                m_deepSeaFogColor = Colour.Lerp(a.m_deepSeaFogColor, b.m_deepSeaFogColor, share),
            };
        }

        public struct DayPeriod
        {
            public DayState m_dayState;
            public Picture? m_backgound, m_water;
            public DayColors m_dayColors;

            /// <summary>Seconds before it begins to fade.</summary>
            public float m_duration;
        }
    }
}
