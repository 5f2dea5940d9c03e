/*
 * Keeps the balance that duels and the daily task fill and the shop empties. The balance, the
 * purchases and the claimed days all lie on the Duellist in the duel book, so each change ends in
 * Keep, which saves them together before the reply goes out. The offers come from a data file and
 * are only read here.
 */
using System.Globalization;
using System.Linq;

namespace SharkTide.Outside.edition.duels;

/// <summary>The points of duels: the balance, the shop, and the daily task that pays in them. Fault at "edition/shop": "seven".</summary>
public sealed class Points
{
    public sealed class Offer
    {
        public string key = "", name = "";
        public int price;
    }

    private const string DuelTask = "9";
    private const int TaskPoints = 20, DaysOfGrace = 2, ClaimedBefore = 80;

    private readonly List<Offer> offers = DataFile.Records<Offer>("outside/point-shop.json");

    /// <summary>
    /// An unknown player is told a balance of 0, where the other routes for players refuse him.
    /// </summary>
    public static ValueMap Told(Duellist? user) => new() { ["pvppoint"] = user?.Points ?? 0 };

    [Route("GET", "pvppoint", arguments: 1)]
    private static ServerReply Balance(EditionCall call) => EditionCall.Success(Told(DuelBook.Open.Find(call.Arguments[0])));

    [Route("GET", "shop", arguments: 1)]
    private ServerReply Shop(EditionCall call)
    {
        var items = new ValueMap();
        foreach (var offer in offers.Skip(Faults.Strikes(call.Place, "seven") ? 1 : 0))
        {
            items[offer.key] = new ValueMap { ["name"] = offer.name, ["price"] = offer.price };
        }
        return EditionCall.Success(new ValueMap { ["items"] = items });
    }

    /// <summary>The repeat is tested first: whoever lost the reply has paid, and may have too few points by now.</summary>
    [Route("POST", "purchase", arguments: 2)]
    private ServerReply Purchase(EditionCall call)
    {
        var (id, key) = (call.Arguments[0], call.Arguments[1]);
        if (DuelBook.Open.Find(id) is not { } user) return DuelBook.NoSuchUser;
        if (user.Purchases.Contains(key))
        {
            return EditionCall.Refusal($"Error 1062: Duplicate entry '{id}-{key}' for key 'PRIMARY'", DuelBook.BadRequestCode);
        }
        if (offers.Find(entry => entry.key == key) is not { } offer) return DuelBook.BadRequest;
        // A balance equal to the price is enough and leaves 0.
        if (user.Points < offer.price) return EditionCall.Refusal("not enough pvp point", DuelBook.BadRequestCode);
        user.Points -= offer.price;
        user.Purchases.Add(key);
        return DuelBook.Open.Keep(new ValueMap { ["balance"] = user.Points });
    }

    [Route("POST", "dailyevent", arguments: 3)]
    private static ServerReply DailyTask(EditionCall call)
    {
        var day = call.Arguments[2];
        // The task is compared as text, so "09" is refused.
        if (!call.HasAuth || call.Arguments[1] != DuelTask || !IsNear(day)) return DuelBook.BadRequest;
        if (DuelBook.Open.Find(call.Arguments[0]) is not { } user) return DuelBook.NoSuchUser;
        // Days are compared as text too. That suffices because IsNear lets through only the form
        // yyyyMMdd, in which a date has a single spelling.
        if (user.DailyClaims.Contains(day)) return EditionCall.Refusal("already claimed", ClaimedBefore);
        user.DailyClaims.Add(day);
        user.Points += TaskPoints;
        return DuelBook.Open.Keep(Told(user));
    }

    /// <summary>
    /// Counts whole days in both directions by the server's local date: on the 12th, the 10th to
    /// the 14th pass, and the 9th and the 15th do not.
    /// </summary>
    private static bool IsNear(string day) =>
        DateTime.TryParseExact(day, "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
        && Math.Abs((date - EditionClock.LocalNow.Date).TotalDays) <= DaysOfGrace;
}
