/// <summary>Marks an object that the other phone platform does without. On this one it changes nothing.</summary>
public sealed class DeactivateiOS : Component;
