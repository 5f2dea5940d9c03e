using System.Linq;
using SharkTide.Content.bodies.props;

namespace SharkTide.Content.world;

/// <summary>One record of "data/world/bare.json", which says what each field means.</summary>
public sealed class BarePlace
{
    public string area = "MainMap";
    public string[] things = [];
    public Vector3 at;
    public float radius = 1;

    /// <summary>Those at which there is nothing to leave out any more.</summary>
    public static List<BarePlace> Idle()
    {
        var bared = AreaMap.All.SelectMany(static area => Planted.Of(area.name).Bared).ToHashSet();
        return DataFile.Records<BarePlace>("world/bare.json").FindAll(place => !bared.Contains(place.at));
    }

    public bool Covers(string thing, Vector3 place) => Vector3.Distance(place, at) < radius && Array.Exists(things, thing.Begins);
}
