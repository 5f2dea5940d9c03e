namespace QZM;

/// <summary>Reads the edition's catalogue when it is first needed, and keeps it.</summary>
public sealed class SettingsManager : QZMMonoSingleton<SettingsManager>
{
    private QZMSettingsIAP? settingsIAP;

    public QZMSettingsIAP SettingsIAP => settingsIAP ??= new QZMSettingsIAP();
}
