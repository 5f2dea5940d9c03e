namespace SharkTide.Content.world.planting.rules;

/// <summary>Leaves out single things that no other rule finds, but that look broken from the play.</summary>
internal sealed class BarePlacesStayBare(Site site) : Rule(site)
{
    private const string Smoker = "smoker";
    private readonly List<Vector3> bared = site.Bared;

    public override void Apply()
    {
        foreach (var bare in DataFile.Records<BarePlace>("world/bare.json"))
        {
            if (bare.area != land.Map.name) continue;
            var gone = scenery.All.Clear(thing => bare.Covers(thing.Mesh.Name, thing.Pose.Translation))
                + fumes.RemoveAll(vent => bare.Covers(Smoker, vent.Source.Translation));
            if (gone > 0) bared.Add(bare.at);
        }
    }
}
