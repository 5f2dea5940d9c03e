/// <summary>The button that leads to a social network. This edition never shows it.</summary>
public sealed class ZELKSocialButtonView : Component
{
    public bool CanShow() => false;
}
