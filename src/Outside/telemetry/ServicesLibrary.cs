using System.Threading;

namespace SharkTide.Outside.telemetry;

/// <summary>
/// The publisher's native services library: a table of handles, locked because finalisers release them on another thread.
/// What it does with events is <see cref="TelemetryService"/>.
/// </summary>
[Plugin("kelservices"), Plugin("com.kelvane.bridge.JavaInterface")]
public sealed partial class ServicesLibrary
{
    private sealed record Entry(object Value)
    {
        /// <summary>The handles of its parts, which go when it does.</summary>
        public Dictionary<object, long> Views { get; } = new(ReferenceEqualityComparer.Instance);
    }

    private readonly Lock gate = new();
    private readonly Dictionary<long, Entry> table = [];
    private long lastHandle;

    public string KS_FILE => "";
    public int KS_LINE => 0;
    public int NULL => 0;

    /// <summary>Whether a handle stands for something.</summary>
    public bool Holds(long handle) { lock (gate) return table.ContainsKey(handle); }

    public void delete(long handle)
    {
        lock (gate)
        {
            if (!table.Remove(handle, out var entry)) return;
            foreach (var view in entry.Views.Values) delete(view);
        }
    }

    private long New(object value)
    {
        lock (gate)
        {
            table[++lastHandle] = new Entry(value);
            return lastHandle;
        }
    }

    private long View(long owner, object part)
    {
        lock (gate) return table[owner].Views.TryGetValue(part, out var view) ? view : table[owner].Views[part] = New(part);
    }

    private T Need<T>(long handle)
    {
        lock (gate)
        {
            return table.GetValueOrDefault(handle)?.Value is T value ? value
                : throw new ArgumentNullException(nameof(handle), $"A {typeof(T).Name} is null, or was released");
        }
    }
}
