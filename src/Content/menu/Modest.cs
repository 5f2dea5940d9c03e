namespace SharkTide.Content.menu;

/// <summary>An offer does not press until the player has found out what the sea gives him for nothing: rebate and countdown wait.</summary>
internal sealed class Modest : Component
{
    private const int RunsOfNewcomer = 5;

    [Stored] private Group[] urges = [];

    /// <summary>While it is on, something waits there, and until when is no urge but news.</summary>
    [Stored, Optional("where nothing is ever fetched")] public Thing? Reminder;

    /// <summary>Keeps back a part of the button that would hurry a newcomer.</summary>
    public void KeepBack(Thing urge) => urges = [.. urges, urge.Add<Group>()];

    protected override void AfterFrame()
    {
        var isNoticed = Reminder is { IsActive: true } || ZELKAnalytics.m_GameLoopDone >= RunsOfNewcomer
            || Get<Button>() is { } button && (button.IsHovered || Interface.IsByKeys && button.IsSelected);
        foreach (var urge in urges) urge.Opacity = isNoticed ? 1 : 0;
    }
}
