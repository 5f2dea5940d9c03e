/// <summary>Short lines that rise from the place where something notable happens to a creature.</summary>
public static class KillTexts
{
    private static readonly Vector3 Rise = new(0, 0.5f, 0);

    public static void Float(string text, Vector3 from)
    {
        var hud = UIHudManager.Instance;
        var messages = hud.Alive() ? hud.ScreenMessage : null;
        if (!messages.Alive()) return;
        messages.ShowMessage(ScreenMessage.EPresetStyle.Floating, text, messages.m_defaultColor, messages.m_defaultMaterial, Rise, from);
    }
}
