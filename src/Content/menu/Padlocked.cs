namespace SharkTide.Content.menu;

/// <summary>A locked button names the shark that opens it only to whoever points at it: a newcomer has five of them.</summary>
internal sealed class Padlocked : Component
{
    [Stored] public Group Tip = null!;

    protected override void AfterFrame()
    {
        var isSelected = Interface.IsByKeys && Interface.Selected == Thing.Parent;
        Tip.Opacity = isSelected || Get<Area>()!.OnCanvas.Contains(Input.Pointer) ? 1 : 0;
    }
}
