/// <summary>A jet ski.</summary>
public class JetSkiMovementControl : FloatingMovementControl;
