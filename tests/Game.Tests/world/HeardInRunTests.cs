/*
 * Counts the sources that are playing a given sound, to check that coins arriving together ring
 * once and that great depth is heard while health is still above half.
 */
namespace SharkTide.GameTests;

/// <summary>What a player hears, or would drown in.</summary>
public sealed class HeardInRunTests : WorldGame
{
    private static int Playing(Sfx sound) =>
        World.FindAll<SoundSource>().FindAll(source => source.IsPlaying && source.Clip!.Name == sound.ToString()).Count;

    [Fact]
    public void Of_coins_that_arrive_together_one_rings_for_all()
    {
        Run("reef");
        CoinsDealer.Instance.InstantiateCoins(Shark.position, 20);
        var (before, most) = (0, 0);
        for (var i = 0; i < 90; i++)
        {
            Frames(1);
            // Only the rise since the last frame matters: counts of 0, 1, 1, 2 give a most of 1,
            // while two rings begun in one frame give 2.
            var now = Playing(Sfx.sfx_CollectCoins);
            (before, most) = (now, Math.Max(most, now - before));
        }
        Assert.Equal(1, most);
    }

    [Fact]
    public void The_deep_is_heard_when_it_begins_to_hurt()
    {
        Run("reef");
        Assert.Equal(0, Playing(Sfx.sfx_critical));
        Put(720, -153);
        Until(static () => Playing(Sfx.sfx_critical) > 0, mostSeconds: 2);
        Assert.True(Shark.healthPower > Shark.healthPowerMax / 2);
    }
}
