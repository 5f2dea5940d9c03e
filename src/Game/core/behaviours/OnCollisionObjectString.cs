/// <summary>Says something now and then when it is bumped into.</summary>
public sealed class OnCollisionObjectString : Component
{
    private static readonly Vector3 rising = new(0, 0.5f, 0);

    /// <summary>Text keys, one of which is shown.</summary>
    [Stored] public string[] m_collisionStrings = [];

    /// <summary>Seconds of silence between two texts.</summary>
    [Stored] public float m_cooldownMin = 10;
    [Stored] public float m_cooldownMax = 30;
    private double m_nextPlayTime;

    /// <summary>
    /// With nothing to say the component takes itself off.
    /// </summary>
    protected override void Wake() { if (m_collisionStrings.Length == 0) Remove(); }

    /// <summary>
    /// The first text has to wait as well: with 10 and 30, a bump in the first ten seconds after
    /// coming on stays silent.
    /// </summary>
    protected override void SwitchedOn() => DrawNextTime();

    protected override void ContactBegan(Contact contact)
    {
        if (Clock.Now < m_nextPlayTime || m_collisionStrings.Length == 0) return;
        // Drawn before the HUD is looked at, so a bump that finds no HUD to write on still starts
        // a new silence.
        DrawNextTime();
        var hud = UIHudManager.Instance;
        if (!hud.Alive() || !hud.ScreenMessage.Alive()) return;
        var messages = hud.ScreenMessage;
        messages.ShowMessage(ScreenMessage.EPresetStyle.Floating, Localization.Get(Dice.Pick(m_collisionStrings)),
            messages.m_defaultColor, messages.m_defaultMaterial, rising, Thing.Position);
    }

    private void DrawNextTime() => m_nextPlayTime = Clock.Now + Dice.Between(m_cooldownMin, m_cooldownMax);
}
