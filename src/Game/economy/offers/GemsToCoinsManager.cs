/// <summary>What coins cost in gems.</summary>
public partial class GemsToCoinsManager : Component;
