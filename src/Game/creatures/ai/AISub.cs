/// <summary>A submarine.</summary>
public partial class AISub : AI;
