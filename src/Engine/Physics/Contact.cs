namespace SharkTide.Engine;

/// <summary>One touch of two bodies, as the receiver sees it.</summary>
public sealed class Contact
{
}
