namespace ZELK.IAP;

/// <summary>Something the store sells for money.</summary>
public partial interface ILocalStoreProduct
{
    string ProductIdentifier { get; }
    SoundPlayer.SoundEffect SoundToPlayOnPurchase { get; }

    /// <summary>What the player reads.</summary>
    string GetPackTitle() => ProductIdentifier;
}
