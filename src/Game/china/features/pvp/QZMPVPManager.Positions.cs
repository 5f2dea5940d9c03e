/*
 * Gives the shared duel manager four stored lookup tables, each with a property that reads its
 * field anew, so that a replaced table is seen at once.
 */
namespace QZM;

/// <summary>The tables by which <see cref="QZMSharkPosition"/> places the sharks.</summary>
public partial class QZMPVPManager
{
    [Stored] public SharkPositionLookup m_sharkPosition = new(), cameraPosition = new(), sharkOffsetLeft = new(), sharkOffsetRight = new();

    public SharkPositionLookup sharkPositionLookUp => m_sharkPosition;
    public SharkPositionLookup cameraPositionLookUp => cameraPosition;
    public SharkPositionLookup offsetLeft => sharkOffsetLeft;
    public SharkPositionLookup offsetRight => sharkOffsetRight;
}
