/// <summary>The button that leads to a social network. This edition never shows it.</summary>
[Unplaced("this edition leads to no social network")]
public sealed class ZELKSocialButtonView : Component
{
    public bool CanShow() => false;
}
