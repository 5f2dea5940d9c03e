using System.Net.NetworkInformation;

namespace SharkTide.Engine;

public enum Reachability { None, Carrier, Local }

/// <summary>Whether this computer is on a network at all. A scripted run puts its own answer here.</summary>
public static class Network
{
    public static Func<Reachability> Probe { get; set; } = Ask;

    private static Reachability Ask()
    {
        try { return NetworkInterface.GetIsNetworkAvailable() ? Reachability.Local : Reachability.None; }
        catch (NetworkInformationException) { return Reachability.None; }
    }
}
