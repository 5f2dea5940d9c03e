/// <summary>The three legal documents, as the age and the consent window offer them.</summary>
public static class LegalDocuments
{
    /// <summary>
    /// An empty host means that no site is set; CanBeShown and ShowLegalText both test for that.
    /// </summary>
    private static string Host => OutsideSettings.Text("links.legalHost");

    /// <summary>A console shows them itself; any other device needs their site.</summary>
    public static bool CanBeShown => PlatformUtils.Instance.IsConsole || Host != "";

    public static void ShowEula() => ShowLegalText("/eula", "FE_AGE_GATE_BUTTON_EULA", AgeGateManager.Instance.GetLegalText_EULA());

    public static void ShowTerms() =>
        ShowLegalText("/termsofuse", "FE_AGE_GATE_BUTTON_TERMS", AgeGateManager.Instance.GetLegalText_TermsOfUse());

    public static void ShowPolicy() =>
        ShowLegalText("/privacypolicy", "FE_AGE_GATE_BUTTON_PRIVACY", AgeGateManager.Instance.GetLegalText_PrivacyPolicy());

    /// <summary>
    /// The path serves only devices that open a page, the title key and the text only a console.
    /// Callers hand over all three and need not know the device.
    /// </summary>
    private static void ShowLegalText(string path, string titleKey, string text)
    {
        // The address is the host followed by the path, such as "/eula". An empty host gives an
        // empty address instead of one without a host.
        if (PlatformUtils.Instance.IsConsole) ShowInWindow(titleKey, text);
        else ZELKNativeBinding.OpenPage(Host == "" ? "" : "https://" + Host + path);
    }

    /// <summary>
    /// The title goes in as a key, the text as finished words.
    /// </summary>
    public static void ShowInWindow(string titleKey, string text)
    {
        var popup = PopupManager.Instance.OpenPopup<Popup_LegalText>(PopupManager.EPopupType.LegalText);
        popup.SetTitleId(titleKey);
        popup.SetScrollText(text);
    }
}
