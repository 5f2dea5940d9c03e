using System.Globalization;

/// <summary>
/// A tree of named values addressed by dotted paths such as "AdsFreeOffer.Interstitial.Enabled".
/// It wraps the given node without copying it.
/// </summary>
public class NestedDictionary
{
    private ValueMap m_data;

    public NestedDictionary() => m_data = new ValueMap();
    public NestedDictionary(ValueMap data) => m_data = data;

    public ValueMap Data { get => m_data; set => m_data = value; }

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
            var node = m_data;
            var start = 0;
            for (var end = key.IndexOf('.'); end >= 0; end = key.IndexOf('.', start))
            {
                if (!Part(node).TryGetValue(key.AsSpan(start, end - start), out var inner)) return null;
                node = inner as ValueMap ?? throw new FormatException(
                    $"Object at key {key[..end]} is not a dictionary and does not contain a value for: {key}");
                start = end + 1;
            }
            return Part(node).TryGetValue(key.AsSpan(start), out var value) ? value : null;
        }
        set
        {
            var node = m_data;
            var start = 0;
            for (var end = key.IndexOf('.'); end >= 0; end = key.IndexOf('.', start))
            {
                var part = key.AsSpan(start, end - start);
                if (!Part(node).TryGetValue(part, out var inner)) Part(node)[part] = inner = new ValueMap();
                node = inner as ValueMap ?? throw new FormatException(
                    $"Object at key {key[..end]} is not a dictionary and can not store value with key: {key}");
                start = end + 1;
            }
            Part(node)[key.AsSpan(start)] = value;
        }
    }

    /// <summary>Finds a part of a path without cutting the path up: the save asks for thousands of them.</summary>
    private static ValueMap.AlternateLookup<ReadOnlySpan<char>> Part(ValueMap node) => node.GetAlternateLookup<ReadOnlySpan<char>>();

    // Typed reads: the default when the path is missing; a value that cannot be converted throws.
    public bool GetBool(string key, bool defaultValue) =>
        Find(key, out var v) ? Convert.ToBoolean(v, CultureInfo.CurrentCulture) : defaultValue;
    public int GetInt(string key, int defaultValue) =>
        Find(key, out var v) ? Convert.ToInt32(v, CultureInfo.CurrentCulture) : defaultValue;
    public double GetDouble(string key, double defaultValue) =>
        Find(key, out var v) ? Convert.ToDouble(v, CultureInfo.CurrentCulture) : defaultValue;
    public string GetString(string key, string defaultValue) =>
        Find(key, out var v) ? Convert.ToString(v, CultureInfo.CurrentCulture) ?? "" : defaultValue;
    public ValueMap? GetDictionary(string key, ValueMap? defaultValue) => Find(key, out var v) ? (ValueMap?)v : defaultValue;
    public object? GetObject(string key, object? defaultValue) => Find(key, out var v) ? v : defaultValue;

    private bool Find(string key, out object? value)
    {
        value = m_data;
        foreach (var segment in key.Split('.'))
        {
            if (value is not ValueMap node || !node.TryGetValue(segment, out value)) { value = null; return false; }
        }
        return true;
    }
}
