namespace QZM;

/// <summary>Chooses the shark for an expedition.</summary>
public partial class MenuSelectExplorer : UIMenu
{
    public MissionData? Mission { get; private set; }
    public bool IsAd { get; private set; }

    public void setup(MissionData mission, bool isAd) => (Mission, IsAd) = (mission, isAd);
}
