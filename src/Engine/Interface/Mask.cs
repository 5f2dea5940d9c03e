namespace SharkTide.Engine;

/// <summary>What is below its object is seen, and can be touched, only within the object's rectangle.</summary>
public sealed class Mask : Component;
