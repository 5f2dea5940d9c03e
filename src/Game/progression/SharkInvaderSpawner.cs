/// <summary>Where an invader comes into the sea.</summary>
public sealed partial class SharkInvaderSpawner : Component;
