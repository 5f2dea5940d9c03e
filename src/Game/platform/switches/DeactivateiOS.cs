/// <summary>Marks an object that the other phone platform does without. On this one it changes nothing.</summary>
[Unplaced("the game runs on one platform")]
public sealed class DeactivateiOS : Component;
