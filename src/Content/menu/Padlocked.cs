namespace SharkTide.Content.menu;

/// <summary>A locked button names the shark that opens it only to whoever points at it: a newcomer has five of them.</summary>
internal sealed class Padlocked : Component
{
    [Stored] public Group Tip = null!;
    [Stored, Optional("most buttons have nothing that sticks out from under the lock")] public Group? Hidden;

    protected override void SwitchedOn() { if (Hidden.Alive()) Hidden.Opacity = 0; }
    protected override void SwitchedOff() { if (Hidden.Alive()) Hidden.Opacity = 1; }

    protected override void AfterFrame()
    {
        var isSelected = Interface.IsByKeys && Interface.Selected == Thing.Parent;
        Tip.Opacity = isSelected || Get<Area>()!.OnCanvas.Contains(Input.Pointer) ? 1 : 0;
    }
}
