namespace QZM;

/// <summary>What the edition adds to the main menu. Each part shows itself when what it leads to is open.</summary>
public partial class QZMMenu_MainPopup : Component
{
    /// <summary>Sharks that packs give away, with their products.</summary>
    public static readonly Dictionary<SharkType, string> sharkPIDs = [];

    [Stored] public Thing? pvpPoint, giftShark, btnGetSharkViaRecharge;
    [Stored] public Grid? m_rightGrid;
    [Stored] public Area? equip;
    [Stored] public Graphic? equipGraphic;

    public void freshAppleSignButton() { }
}
