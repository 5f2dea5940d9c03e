namespace QZM;

/// <summary>The stop between a match that was found and its run.</summary>
public partial class PVPEquip : UIMenu
{
    public SharkType Shark { get; private set; }

    public void setup(SharkType sharkType) => Shark = sharkType;
}
