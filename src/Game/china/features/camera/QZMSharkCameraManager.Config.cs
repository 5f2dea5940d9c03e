/*
 * Turns the name rules and three configuration tables into the collections that the manager's
 * other methods look up. InitSharkCamera empties those collections and refills them through
 * ReadEach, which hands each record to its reader and catches what a bad one throws. The lists by
 * stars must exist before heads are read, since ReadHead adds to them by index. InitNameRule loads
 * the parts of random names and needs no configuration.
 */
using System.Linq;

namespace QZM;

/// <summary>Reads the heads and their rules. A record that cannot be read is logged and left out.</summary>
public sealed partial class QZMSharkCameraManager
{
    private const int HighestMaterialLevel = 13;

    public void Init() => InitNameRule();

    public void InitNameRule()
    {
        var lines = TextAsset.Load(m_nameRulesPath)?.Text.Split(['\n', '\r'], StringSplitOptions.RemoveEmptyEntries) ?? [];
        // Lines before the separator are first parts, those after it second parts. Without that
        // line the index is -1, so Take gives nothing and Skip(0) makes every line a second part;
        // with no asset both lists end up empty.
        var separator = Array.IndexOf(lines, "separator");
        m_firstNameList.Clear();
        m_secondNameList.Clear();
        m_firstNameList.AddRange(lines.Take(separator));
        m_secondNameList.AddRange(lines.Skip(separator + 1));
    }

    public void InitSharkCamera(NestedDictionary nestedData, string eventId)
    {
        m_eventId = eventId + "Camera";
        if (CAMERA_PLAYER_CHOOSEHEAD) SaveChooseHead();
        m_sharkCameraConfig.Clear();
        // ReadHead enters the heads here again at 0, so levels from a save have to be put in after
        // this method, not before.
        m_eveHeadRecordMaxLevels.Clear();
        m_nameCateSortByStar.Clear();
        for (var star = 0; star < AllHeadStarNum_LENGTHNUM; star++) m_nameCateSortByStar.Add([]);
        ReadEach(nestedData, "sharkCameraConfig", ReadHead);

        m_sharkCamUpgradeConfig.Clear();
        var level = 0;
        // The level is counted up before Node can throw, so a broken third rule leaves level 3
        // without a rule and the fourth still becomes level 4.
        ReadEach(nestedData, "sharkCameraUpgrade", (_, rule) => ReadRule(++level, Node(rule)));

        m_headSpriteOldToNew.Clear();
        ReadEach(nestedData, "sharkHeadOldToNew", (icon, picture) => m_headSpriteOldToNew[icon] = $"{picture}");
    }

    private static void ReadEach(NestedDictionary data, string table, Action<string, object?> read)
    {
        if (data.GetObject(table, null) is not ValueMap records)
        {
            ZELK.ZELKLogger.LogError($"JsonConfig/SharkHomeConfig: '{table}' is missing");
            return;
        }
        foreach (var (key, record) in records)
        {
            try { read(key, record); }
            catch (Exception e) when (e is FormatException or InvalidCastException or OverflowException)
            {
                ZELK.ZELKLogger.LogError($"JsonConfig/SharkHomeConfig: {table}.{key}: {e.Message}");
            }
        }
    }

    private static NestedDictionary Node(object? value) => new(value as ValueMap ?? throw new FormatException("an object is missing"));

    private void ReadHead(string key, object? record)
    {
        if (key.Contains(MaterialSku)) return;
        var fields = Node(record);
        var levels = Node(fields.GetObject("levels", null)).Data;
        var head = new CameraHeadConfig
        {
            m_nameId = key == "materialhead" ? AllHeadNameCate.nHead : HeadNamed(key) ?? throw new FormatException("there is no such head"),
            m_name = fields.GetString("name", ""),
            m_index = fields.GetInt("index", 0),
            m_starNum = fields.GetInt("star", 0),
            m_maxLevel = levels.Count,
        };
        // Checked before the collections are touched, so that a refused head is in none of them;
        // the star count is also the index into m_nameCateSortByStar.
        if (head.m_starNum is < 0 or >= AllHeadStarNum_LENGTHNUM) throw new FormatException("'star' must be from 0 to 7");
        if (head.m_nameId != AllHeadNameCate.nHead)
        {
            head.m_properties.AddRange(levels.Values.Select(static level => ReadProperties(Node(level))));
            m_eveHeadRecordMaxLevels[key] = 0;
        }
        m_nameCateSortByStar[head.m_starNum].Add(head.m_nameId);
        m_sharkCameraConfig[head.m_nameId.ToString()] = head;
    }

    /// <summary>
    /// Parse alone would also take a number such as "5"; IsDefined accepts a string only if it is
    /// exactly the name of a member.
    /// </summary>
    private static AllHeadNameCate? HeadNamed(string name) =>
        Enum.IsDefined(typeof(AllHeadNameCate), name) ? Enum.Parse<AllHeadNameCate>(name) : null;

    private static Dictionary<CameraHeadProperty, float> ReadProperties(NestedDictionary level)
    {
        var properties = new Dictionary<CameraHeadProperty, float>();
        for (CameraHeadProperty property = 0; (int)property < CameraHeadProperty_LENGTHNUM; property++)
        {
            if (level.GetDouble(property.ToString(), 0) is var value and not 0) properties[property] = (float)value;
        }
        return properties;
    }

    /// <summary>
    /// The first material level with a count above 0 is the one asked for: with oLev1 = 0, oLev2 =
    /// 3 and oLev4 = 1 it is three of level 2. If all counts are 0, m_needOther is null.
    /// </summary>
    private void ReadRule(int level, NestedDictionary fields) => m_sharkCamUpgradeConfig[level] = new CameraHeadUpgradeConfig
    {
        m_baseLevel = level,
        m_sku = fields.GetString("sku", ""),
        m_amount = fields.GetInt("amount", 0),
        m_needSelf = new UpgradeObj { m_needLevel = 1, m_needNum = fields.GetInt("sLev1", 0) },
        m_needOther = Enumerable.Range(1, HighestMaterialLevel)
            .Select(i => new UpgradeObj { m_needLevel = i, m_needNum = fields.GetInt($"oLev{i}", 0) })
            .FirstOrDefault(static need => need.m_needNum > 0),
    };
}
