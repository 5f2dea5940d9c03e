/// <summary>The mouth of whatever eats.</summary>
public sealed partial class Eater : Component;
