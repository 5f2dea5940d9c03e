using System.Linq;

namespace SharkTide.GameTests;

public sealed class SharkTests : Owner
{
    [Fact]
    public void A_new_player_owns_the_reef_shark_and_five_gems()
    {
        Assert.Equal((0, 5, SharkType.reef), (Sharks.Currency, Sharks.PremiumCurrency, Sharks.currentShark));
        Assert.Equal([SharkType.reef], Sharks.AllStats.Where(s => !s.progress.playLocked && !s.progress.buyLocked).Select(s => s.sharkType));
        Assert.Equal((10f, 100f, 1f, 1 / 3.3f), (Sharks.sharkSpeed, Sharks.sharkHealth, Sharks.sharkScale, Sharks.sharkBoostDrainRate));
    }
}
