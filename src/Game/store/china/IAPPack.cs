namespace QZM;

/// <summary>Shows what a pack holds, and sells it. Not available yet.</summary>
public partial class IAPPack : Component
{
    public void setup(PackLocalStoreProduct product) { }
}
