using State = ZELKAnalytics.AnalyticsState;

/// <summary>The head of the credits: the game's name, who made it, and its version.</summary>
public sealed class InfoAboutView : Component
{
    [Stored] public Label m_versionText = null!;

    protected override void Wake()
    {
        AwakeZELK(QZM.QZMTool.VersionSuffix);
        if (Thing.FindBelow("BFO_Logo") is { } logo) UIImageLocalizer.localizeLogo(logo);
        Write(Thing.FindBelow("Developer")?.Get<Label>(), Localization.Get("ABOUT_DDP"));
        Write(Thing.FindBelow("TradeMark")?.Get<Label>(), Localization.Get("ABOUT_TRADEMARK"));
        Show(Thing.FindBelow("Web"), false);
    }

    /// <summary>The letter behind the version tells the support whether analytics are running.</summary>
    public void AwakeZELK(string suffix)
    {
        var letter = ZELKAnalytics.CurrentAnalyticsState switch
        {
            State.ANALYTICS_ENABLED => 'E',
            State.ANALYTICS_SUSPENDED => 'S',
            State.ANALYTICS_DISABLED => 'D',
            _ => 'N',
        };
        m_versionText.Text = $"v{ZELKNativeBinding.GetBundleVersion()}{suffix} ({letter})";
    }
}
