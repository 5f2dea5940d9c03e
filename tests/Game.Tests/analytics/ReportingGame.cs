namespace SharkTide.GameTests;

/// <summary>A game with 700 coins, 9 gems, the reef shark, and one sender that writes down what it hears.</summary>
public abstract class ReportingGame : GameWithManagers
{
    protected ReportingGame()
    {
        (Sharks.Currency, Sharks.PremiumCurrency) = (700, 9);
        Sender = RecordingSender.Register();
    }

    protected RecordingSender Sender { get; }

    protected static void Wait(double seconds) => Date.Start += TimeSpan.FromSeconds(seconds);
}
