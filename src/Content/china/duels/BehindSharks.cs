using QZM;

namespace SharkTide.Content.china.duels;

/// <summary>Keeps one part of a screen behind its sharks, for as long as the screen is there.</summary>
internal sealed class BehindSharks : Component
{
    [Stored] public Thing Part = null!;

    private UIUnderShark? canvas;

    protected override void Wake() => (canvas = UIUnderShark.Instance).add(Part);
    protected override void Removed() { if (canvas.Alive()) canvas.delete(Part); }
}
