namespace QZM;

/// <summary>The other games that are promoted. Not available yet.</summary>
public partial class BFOCrossPromotion
{
    public void init() { }
}
