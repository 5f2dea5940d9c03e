public sealed partial class KillManager
{
    /// <summary>Eats that follow one another quickly make points worth more and more.</summary>
    [Record]
    public sealed class BonusMultiplierManager
    {
        /// <summary>One step of the streak.</summary>
        [Record]
        public sealed class BonusMultiplier
        {
            /// <summary>
            /// The target is inclusive: a tier with target 5 is reached by the fifth eat.
            /// </summary>
            public int m_targetEatsInARow, m_pointsMultiplier;

            /// <summary>The key of what the screen says when it is reached.</summary>
            public string m_reportString = "";
        }

        /// <summary>The longest pause that keeps the streak.</summary>
        public float m_maximumEatIntervalInSeconds = 1.5f;

        /// <summary>From the first to the last.</summary>
        public BonusMultiplier[] m_bonusMultipliers = [];

        /// <summary>
        /// Runs only while there is a streak, because Update leaves early when no eat has been
        /// counted.
        /// </summary>
        private float m_timeSinceLastEatInSeconds;
        private int m_currentEatAccumulator, m_currentPointsMultiplier = 1;

        public int CurrentPointsMultiplier => m_currentPointsMultiplier;

        /// <summary>
        /// Only counts the eat and restarts the pause. The multiplier itself rises in the next
        /// Update, so points worked out before then still use the old one.
        /// </summary>
        public void AddEat()
        {
            m_currentEatAccumulator++;
            m_timeSinceLastEatInSeconds = 0;
        }

        public void Reset()
        {
            m_currentEatAccumulator = 0;
            m_timeSinceLastEatInSeconds = 0;
            m_currentPointsMultiplier = 1;
        }

        /// <summary>
        /// The pause is tested before the tiers, so a streak that has run out cannot climb in the
        /// same frame. A pause of exactly the maximum still keeps it.
        /// </summary>
        public void Update()
        {
            if (m_currentEatAccumulator == 0) return;
            m_timeSinceLastEatInSeconds += Clock.Delta;
            if (m_timeSinceLastEatInSeconds > m_maximumEatIntervalInSeconds) { Reset(); return; }
            BonusMultiplier? highest = null;
            // The last match wins, not the largest, so the tiers must stand in ascending order of
            // eats. With targets 5, 10 and 20, twelve eats pass the first two and give the tier of
            // 10.
            foreach (var tier in m_bonusMultipliers) if (tier.m_targetEatsInARow <= m_currentEatAccumulator) highest = tier;
            // The multiplier only climbs here and falls only through Reset, so a tier is announced
            // once in a streak and not in every frame.
            if (highest != null && m_currentPointsMultiplier < highest.m_pointsMultiplier) Climb(highest);
        }

        private void Climb(BonusMultiplier tier)
        {
            m_currentPointsMultiplier = tier.m_pointsMultiplier;
            if (GameLogic.Messages.OrNone() is { } messages)
            {
                messages.Say(ScreenMessage.EPresetStyle.BigInfo, tier.m_reportString, messages.m_multiplierColor, messages.m_multiplierMaterial);
            }
            // A multiplier without a sound in SoundOf, such as 3, still counts and is still shown.
            if (SoundOf(tier.m_pointsMultiplier) is var sound and not Sfx.sfx_Illegal
                && GameLogic.player is { } shark)
            {
                App.soundPlayer.PlaySoundEffectAtPos(sound, shark.position);
            }
        }

        private static Sfx SoundOf(int multiplier) => multiplier switch
        {
            2 => Sfx.sfx_Multiplier_x2,
            4 => Sfx.sfx_Multiplier_x4,
            6 => Sfx.sfx_Multiplier_x6,
            8 => Sfx.sfx_Multiplier_x8,
            _ => Sfx.sfx_Illegal,
        };
    }
}
