namespace SharkTide.Content.world;

/// <summary>One record of "data/world/bare.json", which says what each field means.</summary>
public sealed class BarePlace
{
    public string area = "MainMap";
    public string[] things = [];
    public Vector3 at;
    public float radius = 1;

    public bool Covers(string thing, Vector3 place) => Array.Exists(things, name => thing.StartsWith(name, StringComparison.Ordinal)) && Vector3.Distance(place, at) < radius;
}
