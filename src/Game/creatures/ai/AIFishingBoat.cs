/// <summary>A boat that fishes.</summary>
public partial class AIFishingBoat : AI;
