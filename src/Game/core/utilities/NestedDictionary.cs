using System.Globalization;

/// <summary>
/// A tree of named values addressed by dotted paths such as "AdsFreeOffer.Interstitial.Enabled".
/// It wraps the given node without copying it.
/// </summary>
public class NestedDictionary
{
    private JsonNode m_data;

    public NestedDictionary() => m_data = new JsonNode();
    public NestedDictionary(JsonNode data) => m_data = data;

    public JsonNode Data { get => m_data; set => m_data = value; }

    /// <summary>Whether the whole path is there; its value may be null.</summary>
    public bool ContainsKey(string key) => Find(key, out _);

    /// <summary>
    /// The value at a path; reading a path that is not there gives null. Writing makes the nodes on the way.
    /// Both throw when something on the way is there but is no node.
    /// </summary>
    public object? this[string key]
    {
        get
        {
            var segments = key.Split('.');
            var node = m_data;
            for (var i = 0; i < segments.Length - 1; i++)
            {
                if (!node.TryGetValue(segments[i], out object? inner)) return null;
                node = inner as JsonNode ?? throw new FormatException(
                    $"Object at key {Walked(segments, i)} is not a dictionary and does not contain a value for: {key}");
            }
            return node.GetValueOrDefault(segments[^1]);
        }
        set
        {
            var segments = key.Split('.');
            var node = m_data;
            for (var i = 0; i < segments.Length - 1; i++)
            {
                if (!node.TryGetValue(segments[i], out object? inner)) node[segments[i]] = inner = new JsonNode();
                node = inner as JsonNode ?? throw new FormatException(
                    $"Object at key {Walked(segments, i)} is not a dictionary and can not store value with key: {key}");
            }
            node[segments[^1]] = value;
        }
    }

    // Typed reads: the default when the path is missing; a value that cannot be converted throws.
    public bool GetBool(string key, bool defaultValue) =>
        Find(key, out var v) ? Convert.ToBoolean(v, CultureInfo.CurrentCulture) : defaultValue;
    public int GetInt(string key, int defaultValue) =>
        Find(key, out var v) ? Convert.ToInt32(v, CultureInfo.CurrentCulture) : defaultValue;
    public double GetDouble(string key, double defaultValue) =>
        Find(key, out var v) ? Convert.ToDouble(v, CultureInfo.CurrentCulture) : defaultValue;
    public string GetString(string key, string defaultValue) =>
        Find(key, out var v) ? Convert.ToString(v, CultureInfo.CurrentCulture) ?? "" : defaultValue;
    public JsonNode? GetDictionary(string key, JsonNode? defaultValue) => Find(key, out var v) ? (JsonNode?)v : defaultValue;
    public object? GetObject(string key, object? defaultValue) => Find(key, out var v) ? v : defaultValue;

    private bool Find(string key, out object? value)
    {
        value = m_data;
        foreach (var segment in key.Split('.'))
        {
            if (value is not JsonNode node || !node.TryGetValue(segment, out value)) { value = null; return false; }
        }
        return true;
    }

    private static string Walked(string[] segments, int last) => string.Join('.', segments, 0, last + 1);
}
