/*
 * Builds the manager that trades gems for coins and fills its tables from a data file.
 */
namespace SharkTide.Content.economy;

/// <summary>The manager of coins for gems, with its four tables.</summary>
internal static class CoinExchange
{
    private const string File = "economy/gems-to-coins.json";

    [Template("Prefabs/Managers/GemsToCoinsManager")]
    private static void Build(Thing root)
    {
        var exchange = root.Add<GemsToCoinsManager>();
        // Matches exactly four records, in file order; with three or five, none is assigned and
        // the error is logged.
        if (DataFile.Records<GemsToCoinsData>(File) is [var a, var b, var c, var d])
        {
            exchange.m_dataAbTestA = a;
            exchange.m_dataAbTestB = b;
            exchange.m_dataAbTestC = c;
            exchange.m_dataAbTestD = d;
        }
        else Log.Error($"data/{File}: there should be four tables");
    }
}
