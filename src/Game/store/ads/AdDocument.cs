namespace ZELK.Ads;

/// <summary>The text that configures providers, placements and tiers. What is missing or of a wrong kind throws.</summary>
internal static class AdDocument
{
    public static List<object?> List(string jsonData, string name) =>
        Node(Json.ReadObject(jsonData)["AdConfiguration"])[name] as List<object?> ?? throw new FormatException($"'{name}' is no list");

    public static ValueMap Node(object? value) => value as ValueMap ?? throw new FormatException($"{Json.Write(value)} is no object");
}
