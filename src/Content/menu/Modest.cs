namespace SharkTide.Content.menu;

/// <summary>An offer stays in the background until the player has found out what the sea gives him for nothing.</summary>
internal sealed class Modest : Component
{
    private const int RunsOfNewcomer = 5;
    private const float Faint = 0.6f;

    [Stored] public Group Look = null!;

    protected override void AfterFrame()
    {
        var isNoticed = ZELKAnalytics.m_GameLoopDone >= RunsOfNewcomer || Get<Button>() is { } button && (button.IsHovered || Interface.IsByKeys && button.IsSelected);
        Look.Opacity = isNoticed ? 1 : Faint;
    }
}
