/// <summary>The giant crab.</summary>
public partial class AIGiantCrab : AI;
