namespace SharkTide.Content.frontend.store;

/// <summary>The products that have a button of their own.</summary>
internal static class StoreIds
{
    public const string Starter = Prefix + "starter", Holiday = Prefix + "holiday", Dino = Prefix + "dino";

    private const string Prefix = "com.zelk.BrinefangOrigins.";
}
