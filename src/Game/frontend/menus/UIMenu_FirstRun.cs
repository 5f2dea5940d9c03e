/// <summary>The first screen of a player who has never been in the sea.</summary>
public partial class UIMenu_FirstRun : UIMenu;
