namespace QZM;

/// <summary>Sells one pack with a shark in it.</summary>
public partial class QZMMenuDino : UIMenu;
