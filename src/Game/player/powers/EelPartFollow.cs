/// <summary>Lets the parts of a long body follow its head. Long sharks are still in one piece.</summary>
public sealed class EelPartFollow : Component;
