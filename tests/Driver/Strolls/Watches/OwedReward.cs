using QZM;

namespace SharkTide.Driver;

/// <summary>Something that the player has earned or paid for, and that waits until he takes it. A thing that is no money counts as one.</summary>
public sealed record OwedReward(string Name, long Coins, long Gems, long Things)
{
    /// <summary>A clock that is set back to before it began takes it away, until that day comes again.</summary>
    public DateTime? Start { get; init; }

    /// <summary>An end that stands beside it on the screen.</summary>
    public DateTime? End { get; init; }

    /// <summary>The end is one of the server's clock. By that of the computer it may come at any time: whenever the game asks the server anew.</summary>
    public bool EndsByServer { get; init; }

    /// <summary>It can be taken now. Once it could, it stays due, also when a clock is set back to before that moment.</summary>
    public bool IsReady { get; init; } = true;

    /// <summary>As long as it is under way the player may give it up, and is asked whether he means it.</summary>
    public bool MayBeGivenUp { get; init; }

    public static OwedReward Of(string name, string sku, long amount) =>
        sku == Payout.Coins ? new(name, amount, 0, 0) : sku == Payout.Gems ? new(name, 0, amount, 0) : new(name, 0, 0, 1);

    private DateTime Now => EndsByServer ? ServerTimeManager.Instance.UtcNow : Clock.UtcNow;

    public bool HasEnded() => End <= Now;
    public bool IsToCome() => Start > Now;

    /// <summary>What of it is not there any more.</summary>
    public OwedReward? Less(OwedReward? now)
    {
        var (coins, gems, things) = (Math.Max(0, Coins - (now?.Coins ?? 0)), Math.Max(0, Gems - (now?.Gems ?? 0)), Math.Max(0, Things - (now?.Things ?? 0)));
        return coins + gems + things == 0 ? null : this with { Coins = coins, Gems = gems, Things = things };
    }
}
