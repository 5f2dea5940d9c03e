/// <summary>The ball on the beach. It is not available yet.</summary>
public partial class Football : Component;
