namespace SharkTide.Content.player.powers;

/// <summary>
/// Marks a static method that takes a <see cref="SharkBuilder"/> and gives these sharks a power. A shark may have several such
/// methods; they run in the order of their classes' names, after everything that all sharks have.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class PowerOfAttribute(params SharkType[] sharks) : Attribute
{
    public SharkType[] Sharks { get; } = sharks;
}
