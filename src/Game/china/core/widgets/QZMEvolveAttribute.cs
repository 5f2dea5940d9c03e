namespace QZM;

/// <summary>One bar of levels. Beyond its length a second colour begins again from the left.</summary>
public sealed class QZMEvolveAttribute : Component
{
    private const int FirstTier = 5;

    /// <summary>Empty, reached, and reached for the second time.</summary>
    [Stored] public Colour d = Colour.Hex("1D364F"), h = Colour.Hex("7FFFD5"), m = Colour.Hex("DA35FE");
    [Stored] public Image[] segments = [];

    public void setProgress(int amount)
    {
        for (var i = 0; i < segments.Length; i++) segments[i].Colour = i + FirstTier < amount ? m : i < amount ? h : d;
    }
}
