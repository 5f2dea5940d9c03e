/*
 * Turns the effects of an item into words for the player, in two forms. GetItemText collects an
 * entry for each effect it knows that is set, in a fixed order, and joins them into one line.
 * GetItemValue walks a similar order but stops at the first effect it finds and returns just that
 * number or word. Both start with the numbers in Gains and only read the fields, so they can be
 * called in any order.
 */
using System.Globalization;

public partial class Accessory
{
    /// <summary>How the shop describes the effects.</summary>
    public partial class GameplayEffects
    {
        /// <summary>
        /// Goes before each key named in this code; the keys in m_extraEffect are looked up without
        /// it.
        /// </summary>
        private const string Key = "GAMEPLAY_EFFECT_";

        /// <summary>Numbers that are always written as "+8%" or "+4s", in the order in which the player reads them.</summary>
        private (string key, float value, string unit)[] Gains =>
        [
            ("POINTS_MULTIPLIER", m_pointsMultiplier, "%"), ("SURVIVAL_BONUS", m_survivalBonus, "%"), ("GOLD", m_gold, "%"),
            ("HEALTH_DRAIN", -m_healthDrain, "%"), ("FOOD", m_food, "%"), ("GOLD_RUSH_DURATION", m_goldRushDuration, "s"),
            ("GEMFISH_FREQUENCY", m_gemFishFrequency, "%"), ("BOOST_BONUS", m_boostBonus, "%"),
            ("BOOST_SPEED_BONUS", m_boostSpeedBonus, "%"), ("SPEED_BONUS", m_speedBonus, "%"),
        ];

        /// <summary>Rounded, or the shop would write 15.000001%.</summary>
        private float GrowthPercent => MathF.Round(m_growthMultiplier * 100, 2);

        /// <summary>All effects in one line, parted by commas.</summary>
        public string GetItemText()
        {
            var entries = new List<string>();
            // The end is added after the translated text, before CloseColour sees the entry.
            void Text(bool isSet, string key, string end = "") { if (isSet) entries.Add(Localization.Get(Key + key) + end); }
            void Number(float value, string key, string sign, string unit = "%")
            {
                // Zero means that the item lacks the effect, so it gets no entry. A gold value of
                // 8 gives the translated name followed by "+8%[-]".
                if (value != 0) entries.Add($"{Localization.Get(Key + key)}{sign}{value}{unit}[-]");
            }

            foreach (var (key, value, unit) in Gains) Number(value, key, "+", unit);
            Text(m_freezePrey, "FREEZE");
            Text(m_breathesFire, "BREATHES_FIRE");
            Text(m_stunPrey, "STUN");
            Text(m_lure, "ATTRACT");
            Text(m_assassinate, "ASSASSINATE", "[-]");
            Text(m_convertInGold, "GOLDSPAWN", "[-]");
            Text(m_magnet, "MAGNET", "[-]");
            Text(m_fly, "FLIGHT", "[-]");
            // Immunities yields only what is set, hence the plain true.
            foreach (var immunity in Immunities()) Text(true, immunity);
            Number(m_gravityScale, "GRAVITY", " ");
            Number(m_spawnerResetCoolDownModifier, "DADOZI_SPAWN_BONUS", "+");
            Number(m_freeContinues, "EXTRA_LIFE", " ", "");
            // The zoom is written only when there are no extra lines; otherwise those below speak
            // for the item.
            if (string.IsNullOrEmpty(m_extraEffect)) Number(m_cameraZoomOutMultiplier, "CAMERA_ZOOM", " ");
            Text(m_mineEater, "MINELAUNCH");
            Text(m_invisible, "INVISIBLE");
            Number(GrowthPercent, "GROWTH", "+");
            if (!string.IsNullOrEmpty(m_extraEffect))
            {
                // Keys are not trimmed, so a space after a comma would become part of the next
                // key.
                foreach (var key in m_extraEffect.Split(',')) entries.Add(Localization.Get(key));
            }
            // Each entry is closed by itself before joining, so a colour left open cannot run on
            // into the entries after it. Without entries the result is empty.
            return string.Join(", ", entries.ConvertAll(CloseColour));
        }

        /// <summary>Immunities that belong together are said together.</summary>
        private IEnumerable<string> Immunities()
        {
            // The larger group is tried first, and only one branch speaks: fire with explosion
            // gives one shared entry, fire alone gives its own.
            if (m_iceImmunity && m_fireImmunity && m_electricityImmunity
                && m_roboMineImmunity) yield return "SPECIAL_SHARK_ABILITY_IMMUNITY";
            else if (m_fireImmunity && m_explosionImmunity) yield return "FIRE_AND_EXPLOSION_IMMUNITY";
            else
            {
                if (m_iceImmunity) yield return "ICE_IMMUNITY";
                if (m_electricityImmunity) yield return "ELECTRICITY_IMMUNITY";
                if (m_fireImmunity) yield return "FIRE_IMMUNITY";
                if (m_explosionImmunity) yield return "EXPLOSION_IMMUNITY";
                if (m_roboMineImmunity) yield return "ROBO_MINE_IMMUNITY";
            }
            // Outside the groups, so it can follow any of them.
            if (m_projectileImmunity) yield return "PROJECTILE_IMMUNITY";
        }

        private static string CloseColour(string entry)
        {
            // Tags must be replaced first, as the test below looks for the replaced form. It asks
            // only whether a closing tag is there, not how many.
            entry = Localization.ReplaceColorTags(entry);
            var opens = entry.Contains("<COLOR", StringComparison.OrdinalIgnoreCase);
            return opens && !entry.Contains("</COLOR>", StringComparison.OrdinalIgnoreCase) ? entry + "</color>" : entry;
        }

        /// <summary>The one value that stands in an item's description; empty when it has none.</summary>
        public string GetItemValue()
        {
            // The bare number, without sign or unit: a health drain of -10 is negated in Gains and
            // comes out as "10".
            foreach (var (_, value, _) in Gains) if (value != 0) return Written(value);
            // The first flag that is set wins, and immunities are asked last. Null lets the search
            // go on to the remaining numbers.
            var word = m_freezePrey ? "FREEZE" : m_breathesFire ? "BREATHES_FIRE" : m_stunPrey ? "STUN" : m_lure ? "ATTRACT"
                : m_convertInGold ? "GOLDSPAWN" : m_magnet ? "MAGNET" : m_fly ? "FLY" : m_assassinate
                    ? "ASSASSINATE" : MainImmunity();
            if (word != null) return Localization.Get(Key + word);
            if (m_gravityScale != 0) return Written(m_gravityScale);
            if (m_spawnerResetCoolDownModifier != 0) return Written(m_spawnerResetCoolDownModifier);
            // Ends the search with no value, so nothing below is considered for such an item.
            if (m_deepAndBeachImmunity) return "";
            if (m_freeContinues != 0) return Written(m_freeContinues);
            if (m_cameraZoomOutMultiplier != 0) return Written(m_cameraZoomOutMultiplier);
            if (m_mineEater) return Localization.Get(Key + "MINELAUNCH");
            if (m_invisible) return Localization.Get(Key + "INVISIBLE");
            // The growth is shown as a percentage: 0.25 becomes "25".
            return GrowthPercent != 0 ? Written(GrowthPercent) : "";
        }

        /// <summary>
        /// Uses the player's number format, as the interpolated text in GetItemText does: 2.5 is
        /// "2,5" where a comma is the decimal sign.
        /// </summary>
        private static string Written(float value) => value.ToString(CultureInfo.CurrentCulture);

        /// <summary>
        /// Picks a single immunity where Immunities may list several, with the same two groups
        /// first. Null when none of those named here is set.
        /// </summary>
        private string? MainImmunity() =>
            m_iceImmunity && m_fireImmunity && m_electricityImmunity && m_roboMineImmunity ? "SPECIAL_SHARK_ABILITY_IMMUNITY"
            : m_fireImmunity && m_explosionImmunity ? "FIRE_AND_EXPLOSION_IMMUNITY"
            : m_iceImmunity ? "ICE_IMMUNITY"
            : m_fireImmunity ? "FIRE_IMMUNITY"
            : m_explosionImmunity ? "EXPLOSION_IMMUNITY"
            : m_electricityImmunity ? "ELECTRICITY_IMMUNITY"
            : m_projectileImmunity ? "PROJECTILE_IMMUNITY"
            : m_roboMineImmunity ? "ROBO_MINE_IMMUNITY" : null;
    }
}
