using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world;

/// <summary>One record of "data/world/bare.json", which says what each field means.</summary>
public sealed class BarePlace
{
    public string area = "MainMap";
    public string[] things = [];
    public Vector3 at;
    public float radius = 1;

    public bool Covers(string thing, Vector3 place) => Vector3.Distance(place, at) < radius && Array.Exists(things, thing.Begins);
}
