namespace QZM;

/// <summary>Leads to the expeditions. Not available yet.</summary>
public partial class MissionDiscoveryEnter : Component
{
    public static MissionDiscoveryEnter? createOn(Thing parent, UIMenu menu) => null;
}
