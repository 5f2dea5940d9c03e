namespace QZM;

/// <summary>What differs between the edition's platforms.</summary>
public sealed class QZMPlatform
{
    public float photoWidth, photoHeight;

    public static void hidePrivacySettingsButton(Thing parent) => Show(parent.Child("PrivacySettingsButton"), false);
}
