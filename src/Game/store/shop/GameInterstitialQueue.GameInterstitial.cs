/*
 * Describes a single prompt, with its place in the queue's order and its form in the save. The
 * queue sorts by CompareTo, uses ID to find duplicates and prompts already viewed, and calls Save
 * and Load for the entries that outlive a session.
 */
using static System.Globalization.CultureInfo;

public sealed partial class GameInterstitialQueue
{
    /// <summary>One prompt. Its type chooses who shows it, and its context says what it is about.</summary>
    public class GameInterstitial(string typeID, string contextID, int priority, bool onlyDisplayOnce, bool persistent, bool onlyOneInQueue,
        ValueMap? data) : IComparable<GameInterstitial>
    {
        public string TypeID { get; set; } = typeID;
        public string ContextID { get; set; } = contextID;
        /// <summary>
        /// Built once, so type "A" with context "B" gives "A_B", and setting TypeID or ContextID
        /// later does not change it.
        /// </summary>
        public string ID { get; set; } = typeID + "_" + contextID;

        /// <summary>The larger one comes first.</summary>
        public int Priority { get; set; } = priority;
        public ValueMap? Data { get; set; } = data;

        /// <summary>Until the save is loaded again; for ever when it is persistent too.</summary>
        public bool OnlyDisplayOnce { get; set; } = onlyDisplayOnce;
        public bool Persistent { get; set; } = persistent;
        public bool OnlyOneInQueue { get; set; } = onlyOneInQueue;

        public override string ToString() => $"{ID}\n(Prio:{Priority}, OnlyDisplayOnce:{OnlyDisplayOnce}, Persistent:{Persistent})";

        /// <summary>
        /// The operands are swapped to sort downwards: priority 10 against 5 compares 5 with 10,
        /// gives -1 and comes first. Equal priorities go by ID without regard to case.
        /// </summary>
        public virtual int CompareTo(GameInterstitial? other) => other == null ? -1
            : Priority != other.Priority ? other.Priority.CompareTo(Priority)
            : string.Compare(ID, other.ID, StringComparison.InvariantCultureIgnoreCase);

        internal ValueMap Save()
        {
            // Persistent and OnlyOneInQueue are not written, because the queue saves only
            // persistent prompts and Load sets both itself.
            var saved = new ValueMap { ["TypeID"] = TypeID, ["ContextID"] = ContextID, ["Priority"] = Priority, ["OnlyDisplayOnce"] = OnlyDisplayOnce };
            if (Data != null) saved["Data"] = Data;
            return saved;
        }

        /// <summary>
        /// A missing key gives empty text, 0 or false, but text that is no number or no boolean
        /// throws.
        /// </summary>
        internal static GameInterstitial Load(ValueMap saved) => new(
            Convert.ToString(saved.GetValueOrDefault("TypeID"), InvariantCulture)!,
            Convert.ToString(saved.GetValueOrDefault("ContextID"), InvariantCulture)!,
            Convert.ToInt32(saved.GetValueOrDefault("Priority"), InvariantCulture),
            Convert.ToBoolean(saved.GetValueOrDefault("OnlyDisplayOnce"), InvariantCulture),
            persistent: true, onlyOneInQueue: false, saved.GetValueOrDefault("Data") as ValueMap);
    }
}
