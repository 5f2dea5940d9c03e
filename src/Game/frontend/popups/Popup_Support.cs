using static GameProgress.BizLogic;

/// <summary>The ids by which the support knows a player, and the way to it. They are shown and never logged.</summary>
public sealed class Popup_Support : UIPopup
{
    [Stored] public Label m_privateId = null!, m_cloudId = null!, m_customerSupportUrlLabel = null!;

    protected override void FirstFrame()
    {
        base.FirstFrame();
        if (PersistenceManager.IsAvailableForThisPlatform)
            m_cloudId.Text = string.Format(Localization.Get("FE_CLOUDSAVE_ID"), Known(Deza._PersistenceManager.GetZELKLabel()));
        m_privateId.Text = "ID: " + Known(VYNManager.VYNProfileID);
        m_customerSupportUrlLabel.Text = m_contactUsURL ?? "";
    }

    private static string Known(string? id) => string.IsNullOrEmpty(id) ? Localization.Get("FE_CLOUDSAVE_NOT_LOGGED_IN") : id;

    public void OnButton_Contact()
    {
        if (!m_enabledContactButton) return;
        if (!UsesWebsite(ZELKNativeBinding.GetBundleVersion())) KelCustomerSupport.Instance.ShowDialog();
        else if (!string.IsNullOrEmpty(m_contactUsURL)) ZELKNativeBinding.OpenURL(m_contactUsURL);
    }

    /// <summary>Whether this version of the game is sent to the website instead of the support's dialog.</summary>
    public static bool UsesWebsite(string appVersion) => m_forceContactUsWebsite
        && !(Dotted(m_forceContactUsWebsiteUntilVersion) is { } last && Dotted(appVersion) > last);

    /// <summary>"2", "2.0" and "2.0.0.0" are one version.</summary>
    private static Version? Dotted(string? text) => Version.TryParse(text?.Contains('.') == true ? text : text + ".0", out var version)
        ? new Version(version.Major, version.Minor, Math.Max(0, version.Build), Math.Max(0, version.Revision)) : null;
}
