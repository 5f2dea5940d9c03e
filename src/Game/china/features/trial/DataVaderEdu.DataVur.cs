using Counts = System.Collections.Generic.Dictionary<SharkType, int>;

namespace QZM;

public sealed partial class DataVaderEdu
{
    /// <summary>The trials of one day. The first look on another day finds none.</summary>
    public sealed class DataVur
    {
        private const string kDate = "a", kAds = "b", kGems = "c";

        private readonly Counts trialsAd = [], trialsGem = [];
        private string dateKey = "";

        public int trialedCountAd(SharkType shark, DateTime now) => trialedCount(trialsAd, shark, now);
        public int trialedCountGem(SharkType shark, DateTime now) => trialedCount(trialsGem, shark, now);
        public void trialOnceAd(SharkType shark, DateTime now) => trialsAd[shark] = trialedCountAd(shark, now) + 1;
        public void trialOnceGem(SharkType shark, DateTime now) => trialsGem[shark] = trialedCountGem(shark, now) + 1;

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
        }

        public ValueMap save() => new() { [kDate] = dateKey, [kAds] = getSaveData(trialsAd), [kGems] = getSaveData(trialsGem) };

        private static void parseLoadData(ValueMap saved, Counts counts)
        {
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
