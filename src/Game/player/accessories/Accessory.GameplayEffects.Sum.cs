public partial class Accessory
{
    /// <summary>All worn items together make the effects of a run.</summary>
    public partial class GameplayEffects
    {
        /// <summary>Adds this item to the total of a run. The total's own water colours and description stay.</summary>
        public void AddTo(GameplayEffects total)
        {
            // Percentages are added and not compounded: items with 10 and 5 give 15. This item is
            // only read, the total takes it all.
            total.m_pointsMultiplier += m_pointsMultiplier;
            total.m_survivalBonus += m_survivalBonus;
            total.m_gold += m_gold;
            // Signs count, so a drain of -10 beside one of 4 leaves -6.
            total.m_healthDrain += m_healthDrain;
            total.m_food += m_food;
            total.m_goldRushDuration += m_goldRushDuration;
            total.m_gemFishFrequency += m_gemFishFrequency;
            total.m_boostBonus += m_boostBonus;
            total.m_boostSpeedBonus += m_boostSpeedBonus;
            total.m_speedBonus += m_speedBonus;
            total.m_spawnerResetCoolDownModifier += m_spawnerResetCoolDownModifier;
            // A fraction like its source, not a percentage: 0.25 and 0.1 make 0.35.
            total.m_growthMultiplier += m_growthMultiplier;
            total.m_gravityScale += m_gravityScale;
            total.m_freeContinues += m_freeContinues;
            // The two lists are read as pairs by index, so both must grow together and in the same
            // order. If the total holds two pairs, this item's first type and its amount both land
            // at index 2. A type that two items change stays in as two entries; nothing is merged
            // here.
            total.m_spawnChanceModifierTypes.AddRange(m_spawnChanceModifierTypes);
            total.m_spawnChanceModifierAmounts.AddRange(m_spawnChanceModifierAmounts);
            AddFlagsTo(total);
            // The strongest zoom wins instead of a sum: 10 and 15 give 15. From a total of 0, a
            // negative value changes nothing.
            total.m_cameraZoomOutMultiplier = Math.Max(total.m_cameraZoomOutMultiplier, m_cameraZoomOutMultiplier);
            // The first item with a living trail keeps its place, so the order in which items are
            // added decides which trail is seen.
            total.m_TrailPrefab = total.m_TrailPrefab.OrNone() ?? m_TrailPrefab;
        }

        /// <summary>
        /// One item with a flag is enough, and no later item can take it away; only Reset clears
        /// it. A new flag needs its line here, in Reset and in IsAllZero.
        /// </summary>
        private void AddFlagsTo(GameplayEffects total)
        {
            total.m_iceImmunity |= m_iceImmunity;
            total.m_fireImmunity |= m_fireImmunity;
            total.m_explosionImmunity |= m_explosionImmunity;
            total.m_electricityImmunity |= m_electricityImmunity;
            total.m_projectileImmunity |= m_projectileImmunity;
            total.m_deepAndBeachImmunity |= m_deepAndBeachImmunity;
            total.m_roboMineImmunity |= m_roboMineImmunity;
            total.m_mineEater |= m_mineEater;
            total.m_invisible |= m_invisible;
            total.m_freezePrey |= m_freezePrey;
            total.m_breathesFire |= m_breathesFire;
            total.m_stunPrey |= m_stunPrey;
            total.m_lure |= m_lure;
            total.m_assassinate |= m_assassinate;
            total.m_convertInGold |= m_convertInGold;
            total.m_magnet |= m_magnet;
            total.m_fly |= m_fly;
        }

        /// <summary>Back to no effect; the colours of the water stay.</summary>
        public void Reset()
        {
            // AddTo builds on whatever the total already holds, so values left from an earlier sum
            // would be counted twice without this.
            m_pointsMultiplier = m_survivalBonus = m_gold = m_healthDrain = m_food = m_goldRushDuration = m_gemFishFrequency = 0;
            m_boostBonus = m_boostSpeedBonus = m_speedBonus = m_spawnerResetCoolDownModifier = m_growthMultiplier = m_gravityScale = 0;
            m_iceImmunity = m_fireImmunity = m_explosionImmunity = m_electricityImmunity = m_projectileImmunity = false;
            m_deepAndBeachImmunity = m_roboMineImmunity = m_mineEater = m_invisible = m_freezePrey = m_breathesFire = false;
            m_stunPrey = m_lure = m_assassinate = m_convertInGold = m_magnet = m_fly = false;
            m_freeContinues = 0;
            m_cameraZoomOutMultiplier = 0;
            // Empties the lists in place. Copy is a shallow clone, so an object and its copy hold
            // the same two lists until one of them is given new ones.
            m_spawnChanceModifierTypes.Clear();
            m_spawnChanceModifierAmounts.Clear();
            m_extraEffect = null;
            m_TrailPrefab = null;
        }

        /// <summary>Grants nothing that the shop could describe.</summary>
        public bool IsAllZero() =>
            m_pointsMultiplier == 0 && m_survivalBonus == 0 && m_gold == 0 && m_healthDrain == 0 && m_food == 0
                && m_goldRushDuration == 0
            && m_gemFishFrequency == 0 && m_boostBonus == 0 && m_boostSpeedBonus == 0 && m_speedBonus == 0
                && m_spawnerResetCoolDownModifier == 0
            && m_growthMultiplier == 0 && m_gravityScale == 0 && m_freeContinues == 0 && m_cameraZoomOutMultiplier == 0
            && !m_iceImmunity && !m_fireImmunity && !m_explosionImmunity && !m_electricityImmunity && !m_projectileImmunity
            && !m_deepAndBeachImmunity && !m_roboMineImmunity && !m_mineEater && !m_invisible && !m_freezePrey && !m_breathesFire
            && !m_stunPrey && !m_lure && !m_assassinate && !m_convertInGold && !m_magnet && !m_fly
            && string.IsNullOrEmpty(m_extraEffect) && !m_TrailPrefab.Alive();
    }
}
