/*
 * Sets up the main menu with made-up progress; other shows call Build and add their own
 * components. Build makes the things that the menu needs, and Opener fills in the progress in its
 * first frame, when their instances can be reached, and then launches the menu.
 */
using SharkTide.Content.menu;

namespace SharkTide.Shows;

/// <summary>The main menu of a player who has come half the way: some sharks are his, one is for sale, the rest waits.</summary>
internal static class MenuShow
{
    [Scene("MenuShow")]
    public static void Build()
    {
        new Thing("Localization").Add<Localization>();
        new Thing("Deza").Add<Deza>().OpensMenu = false;
        MenuStage.Build();
        new Thing("Player").Add<Opener>();
        new Thing("Report").Add<DrawingReport>();
    }

    private sealed class Opener : Component
    {
        private static readonly SharkType[] owned = [SharkType.reef, SharkType.mako, SharkType.hammerhead, SharkType.ice];

        protected override void FirstFrame()
        {
            Localization.instance.currentLanguage = Localization.Chinese;
            var sharks = Deza._Instance._SharkStats;
            (ZELKAnalytics.m_GameLoopCount, sharks.Currency, sharks.PremiumCurrency) = (5, 7350, 86);
            // Secret sharks are all set to the same visibility, whatever they had before.
            foreach (var stats in sharks.AllStats) if (stats.isSecretShark) stats.m_lastVisibility = SecretSharkVisibility.relic;
            foreach (var shark in owned)
            {
                // Owned sharks lose both locks. The tiger below loses just the one on buying,
                // which makes it the shark for sale.
                var progress = sharks.GetStats(shark)!.progress;
                progress.buyLocked = progress.playLocked = false;
                (progress.sizeLevel, progress.currentLevelGrowth, progress.biteLevel, progress.speedLevel) = (4, 0.6f, 2, 1);
            }
            sharks.GetStats(SharkType.tiger)!.progress.buyLocked = false;
            Deza._Instance._SoundPlayer.IsSoundMuted = false;
            ZELK.IAP.InAppPurchase.Instance.EnsureReady(static _ => { });
            SharkInvadersManager.Instance.Init();
            // Comes after the progress is set, so that the menu opens on these values.
            Deza._FlowManager.LaunchFrontEnd(false);
            StartRoutine(SplashLoader.LogInWithoutSplash());
        }
    }
}
