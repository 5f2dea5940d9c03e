public partial class SharkStats
{
    /// <summary>How far the player has come with one shark.</summary>
    [Record]
    public class SharkProgress
    {
        /// <summary>It may not be bought yet.</summary>
        public bool buyLocked;

        /// <summary>It is not owned.</summary>
        public bool playLocked;

        /// <summary>Bought upgrades, from 0 to the length of the record's price list.</summary>
        public int speedLevel, biteLevel, boostLevel;

        /// <summary>Share of the current size level already grown.</summary>
        public float currentLevelGrowth;

        /// <summary>Counted from 1.</summary>
        public int sizeLevel = 1;

        /// <summary>The buy lock was lifted since the save was loaded; the menu celebrates it once.</summary>
        public bool hasBeenUnlocked;

        private float _growth;

        /// <summary>Growth over all size levels, 0 to 1.</summary>
        public float growth
        {
            get => _growth;
            set => _growth = value > 1 ? 1 : value;
        }
    }
}
