namespace SharkTide.Engine;

/// <summary>Rules everything below its object: how much of it is seen, and whether it can be used.</summary>
public sealed class Group : Component
{
    [Stored] public float Opacity = 1;

    /// <summary>Buttons and other controls below answer.</summary>
    [Stored] public bool IsInteractable = true;

    /// <summary>Graphics below stop the pointer.</summary>
    [Stored] public bool IsTouchable = true;

    /// <summary>Groups above do not count.</summary>
    [Stored] public bool IgnoresParents;
}
