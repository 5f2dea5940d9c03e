namespace ZELK.Ads.Segmentation;

/// <summary>One measurement of the player, such as the sessions since his last ad.</summary>
public class AdDimension(string name = "", int value = 0)
{
    public string Name { get; set; } = name;
    public int Value { get; set; } = value;
}
