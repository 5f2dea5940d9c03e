public partial class Accessory
{
    /// <summary>
    /// What an item does for its shark, and what all of them do together in a run. Numbers are percent unless a line says otherwise.
    /// </summary>
    [Record]
    public partial class GameplayEffects
    {
        public float m_pointsMultiplier, m_survivalBonus, m_gold;

        /// <summary>Below 0 the shark gets hungry more slowly.</summary>
        public float m_healthDrain;

        public float m_food;

        /// <summary>Seconds.</summary>
        public float m_goldRushDuration;

        /// <summary>Percentage points.</summary>
        public float m_gemFishFrequency;

        public float m_boostBonus, m_boostSpeedBonus, m_speedBonus, m_spawnerResetCoolDownModifier;

        /// <summary>A fraction: 0.25 is a quarter more.</summary>
        public float m_growthMultiplier;

        /// <summary>Types whose chance to appear changes, and by how many percentage points each.</summary>
        public List<TypeAttributes.TypeID> m_spawnChanceModifierTypes = [];
        public List<float> m_spawnChanceModifierAmounts = [];

        public bool m_iceImmunity, m_fireImmunity, m_explosionImmunity, m_electricityImmunity, m_projectileImmunity,
            m_deepAndBeachImmunity, m_roboMineImmunity;
        public float m_gravityScale;

        /// <summary>A number of lives.</summary>
        public int m_freeContinues;

        public bool m_mineEater;

        // These only describe what the item does by itself.
        public bool m_invisible, m_freezePrey, m_breathesFire, m_stunPrey, m_lure, m_assassinate, m_convertInGold, m_magnet;

        public bool m_fly;

        /// <summary>Keys of further lines of the description, parted by commas.</summary>
        public string? m_extraEffect;

        public float m_cameraZoomOutMultiplier;
        public bool m_tintWater;
        public Colour m_surfaceWaterColor = new(0.5f, 0.5f, 0.5f), m_deepWaterColor = new(0.5f, 0.5f, 0.5f);
        [Optional("few items draw a trail")] public Thing? m_TrailPrefab;

        public GameplayEffects Copy() => (GameplayEffects)MemberwiseClone();

        /// <summary>Values from outside replace the template's; whatever is absent stays.</summary>
        public void LoadRemoteConfiguration(RemoteConfigManager provider, string keyPrefix)
        {
            void Number(string key, ref float value) => value = (float)provider.GetVariableDouble(keyPrefix + key, value);
            void Flag(string key, ref bool value) => value = provider.GetVariableBoolean(keyPrefix + key, value);

            Number("PointsMultiplier", ref m_pointsMultiplier);
            Number("SurvivalBonus", ref m_survivalBonus);
            Number("Gold", ref m_gold);
            Number("HealthDrain", ref m_healthDrain);
            Number("Food", ref m_food);
            Number("GoldRushDuration", ref m_goldRushDuration);
            Number("GemFishFrequency", ref m_gemFishFrequency);
            Number("BoostBonus", ref m_boostBonus);
            Number("BoostSpeedBonus", ref m_boostSpeedBonus);
            Number("SpeedBonus", ref m_speedBonus);
            Flag("IceImmunity", ref m_iceImmunity);
            Flag("FireImmunity", ref m_fireImmunity);
            Flag("ExplosionImmunity", ref m_explosionImmunity);
            Flag("ElectricityImmunity", ref m_electricityImmunity);
            Flag("ProjectileImmunity", ref m_projectileImmunity);
            Flag("DeepPreasureBeachImmunity", ref m_deepAndBeachImmunity);
            Flag("RoboMineImmunity", ref m_roboMineImmunity);
            Number("SpawnCooldownModifier", ref m_spawnerResetCoolDownModifier);
            Number("GravityReductionFactor", ref m_gravityScale);
            m_freeContinues = provider.GetVariableInt(keyPrefix + "FreeContinues", m_freeContinues);
            Number("CameraZoomOutMultiplier", ref m_cameraZoomOutMultiplier);
            Flag("MineEater", ref m_mineEater);
            Flag("Invisible", ref m_invisible);
            Flag("FreezePrey", ref m_freezePrey);
            Flag("BreathesFire", ref m_breathesFire);
            Flag("StunPrey", ref m_stunPrey);
            Flag("Lure", ref m_lure);
            Flag("ConvertInGold", ref m_convertInGold);
            Flag("Magnet", ref m_magnet);
            Flag("Assassinate", ref m_assassinate);
            Number("GrowthMultiplier", ref m_growthMultiplier);
        }
    }
}
