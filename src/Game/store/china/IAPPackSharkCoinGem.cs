namespace QZM;

/// <summary>Shows a pack with a shark in it. Not available yet.</summary>
public partial class IAPPackSharkCoinGem : Component
{
    public void setup(PackLocalStoreProduct product) { }
}
