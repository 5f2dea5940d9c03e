/// <summary>The tag in a menu that names the bonus event and counts down to its start or its end.</summary>
public sealed class BonusTagView : Component
{
    [Stored] public Label m_bonusLabel = null!, m_bonusTimeLabel = null!;

    private int shownSeconds;

    private static BonusEventManager Events => BonusEventManager.Instance;

    protected override void FirstFrame()
    {
        On = Events.IsEnabled();
        Thing.On = Events.IsComingOrRunning();
        m_bonusLabel.Text = Events.LocalizedTitle;
    }

    protected override void Frame()
    {
        if (!Events.IsComingOrRunning()) { Thing.On = false; return; }
        var seconds = Events.GetEventRunningSecondsLeft();
        if (seconds != shownSeconds) m_bonusTimeLabel.Text = Events.GetLocalised_CountdownTime_Or_EndTime();
        shownSeconds = seconds;
    }

    public void OnButton_Bonus() { if (!Deza.ShouldIgnoreButtonClick()) Events.ShowInfoPopup(); }
}
