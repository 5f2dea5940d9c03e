namespace QZM;

/// <summary>A pair in a table.</summary>
[Record]
public class KeyValue<T1, T2>
{
    public T1 key = default!;
    public T2 value = default!;
}

[Record] public sealed class StringInt : KeyValue<string, int>;
