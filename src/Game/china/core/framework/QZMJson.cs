namespace QZM;

/// <summary>JSON as nodes, lists and plain values.</summary>
public static class QZMJson
{
    public static object? Deserialize(string json) => json == "" ? null : Json.Read(json);
    public static string Serialize(object? obj) => Json.Write(obj);
}
