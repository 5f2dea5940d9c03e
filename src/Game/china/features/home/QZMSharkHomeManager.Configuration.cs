/*
 * Turns the configuration of radio and pub into typed lists and tables. Each Init method wraps the
 * raw data in a Node and walks down by key, and the small reader methods build one entry from one
 * node. Tiers makes the lists of tables in which the position is the tier. Wrong data raises a
 * FormatException that names the path, so that a bad value is found while loading and not during a
 * draw.
 */
using static System.Globalization.CultureInfo;

namespace QZM;

public sealed partial class QZMSharkHomeManager
{
    private void InitSharkHomeByRadio(NestedDictionary data)
    {
        var root = new Node("", data.Data);
        // The position in the list is the level, by the order of the entries; their keys are not
        // read as numbers. The minimum ensures that there is an entry for the highest level.
        m_sharkConfig = root["sharkRadio"].Children(atLeast: SharkRadioMaxLevel).ConvertAll(RadioLevel);
        m_sharkRewardConfig = Tiers(root["sharkRadioReward"], RadioTiers, "name", RadioReward);
    }

    public void InitSharkHomeByPub(NestedDictionary data)
    {
        var root = new Node("", data.Data);
        // Looked up by a task's mSelfLevel, so there has to be one time for each tier.
        m_pubTaskTime = root["sharkPubTaskTime"].Children(atLeast: PubTiers).ConvertAll(static time => time.Whole);
        m_pubTaskRewardConfig = Tiers(root["sharkPubTaskConf"], PubTiers, "name", PubTask);
        // GetSharkPubConfigByLevel reads index level - 1 up to SharkPubMaxLevel, and a shorter
        // list would fail there.
        m_pubTaskUpgradeConifg = root["sharkPubUpgrade"].Children(atLeast: SharkPubMaxLevel).ConvertAll(PubLevel);
        m_pubEquipmentConfig = Tiers(root["sharkPubEquipment"], PubTiers, "part",
            static (part, _) => new SharkPubEquipmentConfig
            {
                m_partName = part["part"].Text,
                m_equipmentNames = part["allNames"].Ids
            });
        // Without a key field the entry's own key, the shark's name, becomes the key of the table,
        // from which PubGetRanUseShark draws.
        m_pubPetConfig = Tiers(root["sharkPubPet"], PubTiers, null,
            static (shark, _) => new SharkPubPetConfig { m_sharkName = shark.Key, m_petNames = shark.Ids });
        m_pubPetRanWarehouseConfig = [];
        // The group may have no entries but must be present as an object. A pet name without a
        // group here stands for itself in PubGetRanPets.
        foreach (var group in root["sharkPubRanPet"].Children(atLeast: 0)) m_pubPetRanWarehouseConfig[group.Key] = group.Ids;
    }

    private static SharkRadioConfig RadioLevel(Node level) => new()
    {
        m_onePro = level["one"].Percent,
        m_twoPro = level["two"].Percent,
        m_threePro = level["three"].Percent,
        m_fourPro = level["four"].Percent,
        m_fivePro = level["five"].Percent,
        m_sixPro = level["six"].Percent,
        m_dailyRadioNum = level["radioNum"].Whole,
        m_updateNeedLevel = level["update"].Whole,
        m_updateNeedNum = level["updateNum"].Whole,
    };

    private static SharkRadioRewardConfig RadioReward(Node entry, int tier) => new()
    {
        mName = entry["name"].Text,
        mSku = entry["Sku"].Text,
        mAmount = entry["Amount"].Whole,
        mProbability = entry["probability"].Percent,
        mSelfLevel = tier,
    };

    private static SharkPubUpgradeConfig PubLevel(Node level) => new()
    {
        m_onePro = level["one"].Percent,
        m_twoPro = level["two"].Percent,
        m_threePro = level["three"].Percent,
        m_fourPro = level["four"].Percent,
        m_fivePro = level["five"].Percent,
        m_sixPro = level["six"].Percent,
        m_sevenPro = level["seven"].Percent,
        m_dailyPubNum = level["barTaskNum"].Whole,
        m_updateNeedLevel = level["update"].Whole,
        m_updateNeedNum = level["updateNum"].Whole,
    };

    private static SharkPubTaskConf PubTask(Node entry, int tier) => new()
    {
        mName = entry["name"].Text,
        mSku = entry["sku"].Text,
        mAmount = entry["amount"].Whole,
        mProbability = entry["probability"].Percent,
        maxMul = entry["maxMul"].Whole,
        mUseShark = entry["useShark"].Text,
        mSelfLevel = tier,
    };

    /// <summary>One table a tier, whose entries are found by one of their fields, or else by their keys.</summary>
    private static List<Dictionary<string, T>> Tiers<T>(Node node, int count, string? keyField, Func<Node, int, T> read)
    {
        List<Dictionary<string, T>> tiers = [];
        // A table is added only after its entries are read, so tiers.Count is the index of the
        // tier in work: 0 for the first one.
        foreach (var tier in node.Children(atLeast: count))
        {
            Dictionary<string, T> table = [];
            foreach (var entry in tier.Children(atLeast: 1))
            {
                var key = keyField == null ? entry.Key : entry[keyField].Text;
                // Names must be unique within a tier only; the same name may come back in another.
                if (key == "" || !table.TryAdd(key, read(entry, tiers.Count)))
                    throw entry.Fault($"its {keyField} is empty or used twice");
            }
            tiers.Add(table);
        }
        return tiers;
    }

    /// <summary>
    /// A value of the configuration that knows its path, to name it when it is wrong. What is absent reads as 0 or empty.
    /// </summary>
    private readonly record struct Node(string Path, object? Value, string Key = "")
    {
        /// <summary>
        /// The root has an empty path, so its children begin without a dot: "sharkRadio", then
        /// "sharkRadio.x.one". A missing key gives a node with a null value, which fails only if
        /// children are asked of it.
        /// </summary>
        public Node this[string key] => new(Path == "" ? key : $"{Path}.{key}", Fields.GetValueOrDefault(key), key);

        public string Text => Convert.ToString(Value, InvariantCulture) ?? "";
        /// <summary>
        /// Empty pieces are dropped but spaces stay: "a,,b" gives two ids.
        /// </summary>
        public string[] Ids => Text.Split(',', StringSplitOptions.RemoveEmptyEntries);
        public int Whole => (int)Number;
        /// <summary>
        /// Fractions become whole percents, cut off and not rounded: 0.25 gives 25, and 0.255 gives
        /// 25 as well.
        /// </summary>
        public int Percent => (int)(Number * 100);

        private ValueMap Fields => Value as ValueMap ?? throw Fault("there should be an object");

        /// <summary>
        /// Parsed independently of the device's language, so "0.5" reads the same everywhere.
        /// Absent means 0, while a text that is present but empty is a fault.
        /// </summary>
        private double Number =>
            Value == null ? 0 : double.TryParse(Text, InvariantCulture, out var number) ? number
                : throw Fault($"\"{Text}\" is no number");

        public List<Node> Children(int atLeast)
        {
            List<Node> children = [];
            foreach (var key in Fields.Keys) children.Add(this[key]);
            return children.Count >= atLeast ? children : throw Fault($"there should be at least {atLeast} entries");
        }

        /// <summary>
        /// Returns the exception instead of throwing it, so that callers can write throw inside an
        /// expression.
        /// </summary>
        public FormatException Fault(string what) => new($"{Path}: {what}");
    }
}
