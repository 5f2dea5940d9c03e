namespace QZM;

/// <summary>Goes round and round through the places of a list.</summary>
public sealed class QZMIndexGenerator(int amount)
{
    private readonly int maxIndex = Math.Max(0, amount);
    private int curIndex;

    public int random() => curIndex = Dice.Int(0, maxIndex);
    public int next() => curIndex = curIndex + 1 < maxIndex ? curIndex + 1 : 0;
}
