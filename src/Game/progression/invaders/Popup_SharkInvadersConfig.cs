/// <summary>The switch that lets invaders into the runs.</summary>
public sealed class Popup_SharkInvadersConfig : UIPopup
{
    private const float SecondsUntilSave = 0.2f;

    [Stored] public Thing m_sharkInvadersON = null!, m_sharkInvadersOFF = null!;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        Setup();
    }

    public void Setup() => UpdateSwitch();

    /// <summary>
    /// Reads the setting afresh and derives the second picture from the first, so exactly one of
    /// them is on.
    /// </summary>
    public void UpdateSwitch()
    {
        m_sharkInvadersON.On = SharkInvadersManager.Instance.mEnabledInSettings;
        m_sharkInvadersOFF.On = !m_sharkInvadersON.On;
    }

    public void OnButton_Switch()
    {
        SharkInvadersManager.Instance.mEnabledInSettings ^= true;
        UpdateSwitch();
        // The setting and the picture change at once, and only the save waits. It writes the state
        // of that later moment.
        Deza.Wait(SecondsUntilSave, static () => Deza.SaveGame(false));
    }
}
