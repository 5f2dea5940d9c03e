using System.Net.NetworkInformation;

namespace SharkTide.Engine;

public enum Reachability { None, Carrier, Local }

/// <summary>Whether the game's hosts can be reached. Counterparts always can, unless "network" has the fault "offline".</summary>
public static class Network
{
    /// <summary>Asking the network cards is slow, and some ask in every frame.</summary>
    private const double CardsHoldSeconds = 1;

    private static double cardsAskedAt = double.NegativeInfinity;
    private static Reachability cards;

    public static Reachability Probe()
    {
        if (Faults.Strikes("network", "offline")) return Reachability.None;
        if (!Web.NeedsNetwork) return Reachability.Local;
        if (Math.Abs(Clock.RealNow - cardsAskedAt) >= CardsHoldSeconds) (cards, cardsAskedAt) = (AskCards(), Clock.RealNow);
        return cards;
    }

    private static Reachability AskCards()
    {
        try { return NetworkInterface.GetIsNetworkAvailable() ? Reachability.Local : Reachability.None; }
        catch (NetworkInformationException) { return Reachability.None; }
    }
}
