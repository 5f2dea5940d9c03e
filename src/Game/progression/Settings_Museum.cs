/// <summary>The kinds of creatures that the museum counts.</summary>
[Record]
public partial class Settings_Museum;
