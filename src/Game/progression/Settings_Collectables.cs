/// <summary>The seasons with things to find.</summary>
[Record]
public partial class Settings_Collectables;
