namespace SharkTide.Engine;

/// <summary>One axis of an object's own space.</summary>
public enum Axis { X, Y, Z }

/// <summary>Any choice of the world's three axes.</summary>
[Flags]
public enum Axes { None = 0, X = 1, Y = 2, Z = 4, XY = X | Y, All = X | Y | Z }
