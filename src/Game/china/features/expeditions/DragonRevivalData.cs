namespace QZM;

/// <summary>The table of the expeditions; dragon_revival.json explains the fields.</summary>
public sealed class DragonRevivalData
{
    public bool enable;
    public string minConditionDragon = "";
    public DiscoveryMissonData discoveryMissons = new();
}
