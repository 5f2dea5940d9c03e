namespace QZM;

/// <summary>Leads to the duels. Not available yet.</summary>
public partial class QZMPVPButton : Component
{
    public void PutPropertyUIToManager() { }
}
