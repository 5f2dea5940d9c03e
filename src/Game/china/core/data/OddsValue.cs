namespace QZM;

/// <summary>A value, and the weight with which it is drawn.</summary>
[Record]
public class OddsValue<T>
{
    public T v = default!;
    public int odds;

    public T Value => v;
    public int Odds => odds;
}

[Record] public sealed class OddsInt : OddsValue<int>;

[Record] public sealed class OddsString : OddsValue<string>;
