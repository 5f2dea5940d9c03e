namespace SharkTide.Engine;

/// <summary>This property gives back what is there, or null: whoever reads it need not ask whether it was removed.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class NeverGoneAttribute : Attribute;
