namespace ZELK.Ads.Location;

/// <summary>A place in the game at which an ad may show. They live in lists and are found by name.</summary>
public sealed class AdLocation(string? name, string? id, string? reward, string? type, int timeout)
{
    public string? Name { get; set; } = name;

    /// <summary>What the ad network calls it, on this kind of device.</summary>
    public string? AdID { get; set; } = id;

    public AdType Type { get; set; } = TypeFromString(type);

    /// <summary>What reports call its reward.</summary>
    public string? Reward { get; set; } = reward;

    /// <summary>Seconds that a request may wait for an ad to load.</summary>
    public int Timeout { get; set; } = timeout;

    public static AdType TypeFromString(string? text) =>
        text != null && Enum.IsDefined(typeof(AdType), text) ? Enum.Parse<AdType>(text) : AdType.Unknown;

    public override bool Equals(object? obj) => obj is AdLocation other && Name == other.Name && AdID == other.AdID;
    public override int GetHashCode() => throw new NotSupportedException("AdLocation does not support GetHashCode");
    public override string? ToString() => Name;
}
