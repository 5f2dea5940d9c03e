using ZELK.IAP;

/// <summary>What the store sells for money. Coins, gems and tier packs stand in the edition's catalogue.</summary>
[Record]
public sealed class Settings_IAP
{
    public AdsFreeOfferLocalStoreProduct[] m_adsFreeOfferIAP = [];

    /// <summary>This edition sells none.</summary>
    public DiscoveryPackLocalStoreProduct[] m_discoveryPacksIAP = [];

    private static QZM.QZMSettingsIAP Edition => QZM.SettingsManager.Instance.SettingsIAP;

    public CoinsLocalStoreProduct[] m_coinsIAP => Edition.Coins;
    public GemsLocalStoreProduct[] m_gemsIAP => Edition.Gems;
    public TierPackLocalStoreProduct[] m_tierPacksIAP => Edition.TierPacks;
    public SharkOfferLocalStoreProduct[] m_sharkOffersIAP => [];
    public string[] m_coinsProducts => Array.ConvertAll(m_coinsIAP, static pack => pack.ProductIdentifier);
    public string[] m_gemsProducts => Array.ConvertAll(m_gemsIAP, static pack => pack.ProductIdentifier);

    public static Settings_IAP Load() =>
        new() { m_adsFreeOfferIAP = [.. DataFile.Records<AdsFreeOfferLocalStoreProduct>("store/ads-free.json")] };
}
