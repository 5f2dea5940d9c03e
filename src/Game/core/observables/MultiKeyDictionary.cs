/// <summary>Values by two keys. Asking for a first key makes its inner dictionary.</summary>
public class MultiKeyDictionary<K1, K2, V> where K1 : notnull where K2 : notnull
{
    private readonly Dictionary<K1, Dictionary<K2, V>> all = new();

    public Dictionary<K2, V> this[K1 key1]
    {
        get
        {
            if (!all.TryGetValue(key1, out var inner)) all[key1] = inner = new Dictionary<K2, V>();
            return inner;
        }
    }

    public bool ContainsKey(K1 key1, K2 key2) => all.TryGetValue(key1, out var inner) && inner.ContainsKey(key2);
}
