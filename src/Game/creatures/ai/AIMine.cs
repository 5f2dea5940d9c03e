/// <summary>A mine.</summary>
public partial class AIMine : AI;
