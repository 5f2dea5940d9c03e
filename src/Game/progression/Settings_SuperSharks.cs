/// <summary>The invading sharks, their challenges and their rewards.</summary>
[Record]
public partial class Settings_SuperSharks;
