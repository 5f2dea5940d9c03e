/// <summary>What the store sells for money.</summary>
[Record]
public partial class Settings_IAP
{
    /// <summary>This edition sells none.</summary>
    public DiscoveryPackLocalStoreProduct[] m_discoveryPacksIAP = [];
}
