/// <summary>Names the zones of the ocean's clean-up on the map, and says how clean they are.</summary>
public sealed class UIHUDMapREZAreas : Component
{
    [Stored] public Thing m_zoneLabel = null!;

    public void Setup()
    {
        if (REZSpawnerManager.Instance.OrNone() is not { } world) return;
        foreach (var zone in world.m_zones)
        {
            var label = Templates.Make(m_zoneLabel, under: Thing);
            var pin = label.Get<MapPin>()!;
            (pin.m_point, pin.m_reach) = (zone.Thing.Child("NameAnchor")!.Position, zone.HalfWidth);
            Write(label.FindBelow("ZoneName")?.Get<Label>(), zone.GetAreaNameLocalized());
            Write(label.FindBelow("Percentage")?.Get<Label>(), zone.GetPercentageText());
        }
    }
}
