using System.Globalization;

public partial class SharkStats
{
    /// <summary>One shark of the catalogue, as "data/economy/sharks.json" describes it, with the player's progress.</summary>
    [Record]
    public class Stats
    {
        public SharkType sharkType;

        /// <summary>Keys of its texts.</summary>
        public string name = "", shortName = "", description = "", panelDescription = "";

        /// <summary>Its museum picture and its icon.</summary>
        public string spriteName = "", iconName = "";

        /// <summary>Museum pictures of two things it eats, or none.</summary>
        public string[] eatIconsName = [];

        /// <summary>Shown as a relic until the shark before it is owned.</summary>
        public bool isSecretShark;

        /// <summary>This is the evolved form of another shark.</summary>
        public bool isEvolution;

        public SharkType evolvedSharkType = SharkType.none, baseSharkType = SharkType.none;

        public bool ShowEvolved = true, ShowEvolveNotification = true;
        public SecretSharkVisibility m_lastVisibility = SecretSharkVisibility.shark;

        /// <summary>The menu shows only its shape as yet.</summary>
        public bool IsSecret => isSecretShark && m_lastVisibility == SecretSharkVisibility.relic;

        /// <summary>Whose rules of eating and whose place of departure it uses.</summary>
        public SharkType gameplayType, spawnPointType;

        /// <summary>Metres at growth 0 and at growth 1, and of the model as it was made.</summary>
        public float sizeMetresMin = 1, sizeMetresMax = 1, actualModelSizeMetres;

        public float babyRelativeSize = 0.4f;
        public float m_babySharkHomeZ = -3, m_babySharkAttackZ = -0.5f;
        public float healthMin = 100, healthMax = 100;

        /// <summary>Health lost a second, what is added to that each second, and the loss in a ghoul rush.</summary>
        public float healthDrainRate = 1, healthDrainAmpPerSecond, healthDrainRateGhoulRush = 13;

        /// <summary>Price in coins, price in gems, best score that lifts a novelty shark's lock.</summary>
        public int cost, premiumCost, scoreCost;

        // From upgrade level 0 to the highest one.
        public float speedMin = 10, speedMax = 10;
        public float bitePowerMin, bitePowerMax;
        public float boostTimeMin = 1, boostTimeMax = 1;

        public float invaderDamageMin, invaderDamageMax;

        /// <summary>Coins for the next upgrade, by the level reached.</summary>
        public int[] costPerLevel = new int[8];

        /// <summary>Share of the whole growth that each size level takes.</summary>
        public float[] growthPerLevel = [0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f];

        public float growthMultiplier = 1;

        /// <summary>Number of size levels, and the growth at the end of each; both follow from the shares.</summary>
        public int maxNumLevels = defaultNumLevelUps;
        public float[] levelBands = new float[defaultNumLevelUps];

        // Hunger grows with depth between these two.
        public float healthDrainDepthMin, healthDrainMultiplierMin = 1, healthDrainDepthMax, healthDrainMultiplierMax = 1;

        public int goldRushPointsBarrier = 10000;
        public float goldRushDuration = 15;
        public int goldRushPointsMultiplier = 2;
        public float goldRushSpeedMultiplier = 1.25f;

        /// <summary>It rams boats, and what endangers small sharks does it no harm.</summary>
        public bool isMega;

        /// <summary>Large heads also reach what is exactly beside them.</summary>
        public bool bitesSideways;

        public bool isSeenFromFurther;

        /// <summary>Speeds from which it draws any foam at the surface, a medium trail and a large one.</summary>
        public float[] wakeSpeeds = [1, 7, 12];

        public SharkProgress m_progress = new();

        /// <summary>Baby sharks that come along on the next run.</summary>
        [Optional("set for a run in which a baby swims along")] public Thing? PrimaryBabyPrefab, SecondaryBabyPrefab;

        public bool m_eatMines, m_eatUltramines;
        public Vector3 m_babySharkPivot;
        public Vector3[] m_sharkSquadPivots = new Vector3[4];
        public int m_destroyerSharkRange;

        public SharkProgress progress => m_progress;

        /// <summary>The player has evolved this shark: its evolved form stands in its place.</summary>
        public bool IsEvolved { get; set; }

        /// <summary>Metres at its present growth.</summary>
        public float size => Maths.Lerp(sizeMetresMin, sizeMetresMax, m_progress.growth);

        public string LocalisedName => Localization.Get(name);
        public string LocalisedShortName => Localization.Get(shortName);
        public string LocalisedDescription => Localization.Get(description);
        public string LocalisedPanelDescription => Localization.Get(panelDescription);
        public int Cost => cost;
        public int PremiumCost => premiumCost;
        public int ScoreCost => scoreCost;

        /// <summary>The body that plays; none, and a line in the log, when there is no such template.</summary>
        public Thing? modelPrefab
        {
            get
            {
                var type = sharkType.ToString();
                var path = "Prefabs/Sharks/PF_PlayerShark" + char.ToUpperInvariant(type[0]) + type[1..];
                var template = Templates.Get(path);
                if (!template.Alive()) ZELK.ZELKLogger.LogError($"Got a null shark prefab for: {path}");
                return template;
            }
        }

        /// <summary>For a novelty shark the best score decides, for all others the lock itself.</summary>
        public bool IsBuyLocked() => m_progress.buyLocked
            && (!IsNoveltyShark(sharkType) || Deza._Instance._GameStats.GetStat(GameStats.StatsType.highestScore) < scoreCost);

        /// <summary>"30%" for 0.3, as the shop writes it.</summary>
        public static string FormatDiscount(float d) =>
            string.Format(Localization.Get("FE_SHOP_ITEM_PROMO_DISCOUNT"), $"{d * 100:F0}");

        public static string FormatDiscountToDown(float d) =>
            string.Format(Localization.Get("FE_SHOP_ITEM_PROMO_DISCOUNT"), (int)(d * 100));

        /// <summary>Prices and rates from outside replace the built-in ones; whatever is absent stays.</summary>
        public void LoadRemoteConfiguration(RemoteConfigManager provider, string keyPrefix)
        {
            cost = provider.GetVariableInt(keyPrefix + "PriceInCoins", cost);
            premiumCost = provider.GetVariableInt(keyPrefix + "PriceInGems", premiumCost);
            scoreCost = provider.GetVariableInt(keyPrefix + "UnlockAtScore", scoreCost);
            healthDrainRate = (float)provider.GetVariableDouble(keyPrefix + "HealthDrainRate", healthDrainRate);
            growthMultiplier = (float)provider.GetVariableDouble(keyPrefix + "GrowthMultiplier", growthMultiplier);
            goldRushDuration = (float)provider.GetVariableDouble(keyPrefix + "GoldRushDuration", goldRushDuration);
            goldRushPointsBarrier = provider.GetVariableInt(keyPrefix + "GoldRushPointsBarrier", goldRushPointsBarrier);
            ReadCosts(provider.GetVariableString(keyPrefix + "CostPerLevel", ""));
        }

        private void ReadCosts(string text)
        {
            var parts = text.Split(',');
            if (text == "" || parts.Length != costPerLevel.Length) return;
            var costs = new int[parts.Length];
            for (var i = 0; i < parts.Length; i++)
            {
                if (!int.TryParse(parts[i], NumberStyles.Any, CultureInfo.InvariantCulture, out costs[i])) return;
            }
            costPerLevel = costs;
        }
    }
}
