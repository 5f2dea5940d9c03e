namespace SharkTide.Engine;

/// <summary>
/// The name of a method that is called by name. A type of its own, so that a check finds every name that the code sends.
/// </summary>
public readonly record struct MethodName(string Text)
{
    public static implicit operator MethodName(string text) => new(text);
}
