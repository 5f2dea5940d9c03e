/*
 * Reads the numbers back from the shown display on every fifth frame of a swim and holds them
 * against the live state of the player, the purse and the session. Look hands each pair to its
 * local Agrees, which passes it on to Expect.
 */
namespace SharkTide.Driver;

/// <summary>The display of a run agrees with the shark and the run.</summary>
public sealed class DisplayWatch : Watch
{
    private const int FramesBetweenLooks = 5, LooksToFollow = 6, LooksToCount = 40;
    private const float Near = 0.5f;

    public override void Look()
    {
        if (Clock.FrameCount % FramesBetweenLooks != 0 || !Moment.IsSwimming || UIHudManager.Instance is not { IsShown: true } display) return;
        var (shark, hud) = (GameLogic.player!, display.Hud);
        // A number that cannot be read counts as wrong. 99.6 agrees with 100, but 99.5 does not,
        // as the gap must stay below Near.
        void Agrees(string what, double? shown, double real, int looks = LooksToFollow) => Expect($"The display shows a wrong {what}",
            shown is { } number && Math.Abs(number - real) < Near, looks, () => $"{shown} instead of {real} for {App.sharkStats.currentShark}");

        Agrees("full health", hud.m_health!.m_slider!.Most, shark.healthPowerMax);
        // Health below zero is expected to show as 0.
        Agrees("health", hud.m_health.Value, MathF.Max(0, shark.healthPower));
        Agrees("full boost", hud.m_boost!.m_slider!.Most, shark.boostPowerMax);
        Agrees("boost", hud.m_boost.Value, shark.boostPower);
        Agrees("score", Numbers.In(hud.m_score!.Text), GameLogic.playerScore);
        Agrees("level", Numbers.In(hud.m_level!.Text), App.sharkStats.CalculateCurrentLevel(shark.growthFactor, out _, out _, out _, out _));
        var purse = display.Thing.GetBelow<UICurrency>()?.Shown;
        // Coins gathered in this session are added to the purse: 500 and 20 must show 520.
        Agrees("number of coins", purse?.coins, PurseWatch.Purse.Coins + GameLogic.sessionStandardCurrency, LooksToCount);
        Agrees("number of gems", purse?.gems, PurseWatch.Purse.Gems + GameLogic.sessionPremiumCurrency, LooksToCount);
    }
}
