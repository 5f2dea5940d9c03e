/// <summary>What the store sells for money.</summary>
[Record]
public partial class Settings_IAP;
