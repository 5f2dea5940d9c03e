/*
 * Records per shark how many trials were used today, by video and by gems, and which payments
 * still await their run. Counts are read through trialedCount, which clears both tables when the
 * day differs from the stored one; payments outlast the day. keepVideo or keepFee marks a payment,
 * begin removes the mark once the run has started, and returnFees pays back the fees that are
 * still marked. save and load turn this state into a value map and back.
 */
using Counts = System.Collections.Generic.Dictionary<SharkType, int>;

namespace QZM;

public sealed partial class DataVaderEdu
{
    /// <summary>The trials of one day. The first look on another day finds none.</summary>
    public sealed class DataVur
    {
        private const string kDate = "a", kAds = "b", kGems = "c", kWatched = "d", kFees = "e";

        private readonly Counts trialsAd = [], trialsGem = [];

        /// <summary>What was paid for trials that have not reached the sea: videos, and gems.</summary>
        private readonly Counts watched = [], fees = [];
        private string dateKey = "";

        public int trialedCountAd(SharkType shark, DateTime now) => trialedCount(trialsAd, shark, now);
        public int trialedCountGem(SharkType shark, DateTime now) => trialedCount(trialsGem, shark, now);
        /// <summary>
        /// The old count is read first, which also starts a new day: 2 trials stored from another
        /// day become 0 and then 1.
        /// </summary>
        public void trialOnceAd(SharkType shark, DateTime now) => trialsAd[shark] = trialedCountAd(shark, now) + 1;
        public void trialOnceGem(SharkType shark, DateTime now) => trialsGem[shark] = trialedCountGem(shark, now) + 1;

        public bool isWatched(SharkType shark) => watched.ContainsKey(shark);
        /// <summary>
        /// The 1 is only a marker; isWatched asks whether the shark is in the table.
        /// </summary>
        public void keepVideo(SharkType shark) => watched[shark] = 1;
        public void keepFee(SharkType shark, int gems) => fees[shark] = gems;

        /// <summary>The trial under way is the last one that was paid for: with gems, or else with a video.</summary>
        public void begin(SharkType shark) { if (!fees.Remove(shark)) watched.Remove(shark); }

        /// <summary>Gives the gems of trials that never began, which do not count for their day either.</summary>
        public int returnFees()
        {
            var gems = 0;
            foreach (var (shark, fee) in fees)
            {
                gems += fee;
                // With a fee of 20 and 3 trials counted, the loop adds 20 and leaves 2. The test
                // keeps a count that a new day has cleared from falling below 0.
                if (trialsGem.GetValueOrDefault(shark) > 0) trialsGem[shark]--;
            }
            // Emptied so that a second call gives 0 and no fee is paid back twice.
            fees.Clear();
            return gems;
        }

        private int trialedCount(Counts counts, SharkType shark, DateTime now)
        {
            checkAndReset(now);
            return counts.GetValueOrDefault(shark);
        }

        private void checkAndReset(DateTime now)
        {
            var today = now.ToString("yyyyMMdd", System.Globalization.CultureInfo.InvariantCulture);
            if (today == dateKey) return;
            dateKey = today;
            trialsAd.Clear();
            trialsGem.Clear();
        }

        public void load(ValueMap data)
        {
            dateKey = Envelope.Text(data, kDate) ?? "";
            parseLoadData(data.GetValueOrDefault(kAds) as ValueMap ?? [], trialsAd);
            parseLoadData(data.GetValueOrDefault(kGems) as ValueMap ?? [], trialsGem);
            watched.Clear();
            fees.Clear();
            parseLoadData(data.GetValueOrDefault(kWatched) as ValueMap ?? [], watched);
            parseLoadData(data.GetValueOrDefault(kFees) as ValueMap ?? [], fees);
        }

        public ValueMap save() => new()
        {
            [kDate] = dateKey, [kAds] = getSaveData(trialsAd), [kGems] = getSaveData(trialsGem),
            [kWatched] = getSaveData(watched), [kFees] = getSaveData(fees),
        };

        private static void parseLoadData(ValueMap saved, Counts counts)
        {
            // Names that are no SharkType and values that cannot be read as an int are skipped, so
            // one such entry does not stop the rest from loading.
            foreach (var name in saved.Keys) if (Named(name) is { } shark && saved.TryGetValue(name, out int count)) counts[shark] = count;
        }

        private static ValueMap getSaveData(Counts counts)
        {
            var saved = new ValueMap();
            foreach (var (shark, count) in counts) saved[shark.ToString()] = count;
            return saved;
        }
    }
}
