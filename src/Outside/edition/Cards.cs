using System.Globalization;
using System.Linq;
using SharkTide.Outside.partner;

namespace SharkTide.Outside.edition;

/// <summary>The privilege cards: a card is so many claims, of which one can be taken a day. A missed day costs nothing.</summary>
public sealed class Cards
{
    public sealed class Card
    {
        public int ClaimsLeft;
        public string LastClaimDay = "";
        public List<string> Transactions = [];
    }

    private const int Refused = 1;

    private static readonly Dictionary<string, (string Product, int Claims)> kinds = new()
    {
        ["w"] = ("com.zelk.BrinefangOrigins.cardWeek", 7),
        ["m"] = ("com.zelk.BrinefangOrigins.cardMonth", 30),
    };

    /// <summary>By "user/kind".</summary>
    private readonly StateFile<Dictionary<string, Card>> file = new("cards.json");

    private static string Today => EditionClock.LocalNow.ToString("yyyyMMdd", CultureInfo.InvariantCulture);

    private Card Of(string user, string kind) => file.Value.GetValueOrDefault($"{user}/{kind}") ?? new Card();

    [Route("GET", "querycardinfo", arguments: 2)]
    private ServerReply Status(EditionCall call)
    {
        var card = Of(call.Arguments[0], call.Arguments[1]);
        var isDrawn = card.LastClaimDay == Today;
        return EditionCall.Success(new ValueMap
        {
            ["hasCard"] = card.ClaimsLeft > 0 || isDrawn, ["dailyRewardDrawn"] = isDrawn, ["dayRemain"] = card.ClaimsLeft,
        });
    }

    [Route("POST", "purchasecard", arguments: 3)]
    private ServerReply Purchase(EditionCall call)
    {
        var (user, order, name) = (call.Arguments[0], call.Arguments[1], call.Arguments[2]);
        if (!call.HasAuth || !kinds.TryGetValue(name, out var kind)) return EditionCall.Refusal("bad request", Refused);
        var card = Of(user, name);
        if (card.Transactions.Contains(order)) return EditionCall.Success();
        var isPaid = Parties.Get<Ledger>().Orders.Exists(paid => paid.Id == order && paid.ProductId == kind.Product);
        if (!isPaid || file.Value.Values.Any(other => other.Transactions.Contains(order))) return EditionCall.Refusal("no such order", Refused);
        card.Transactions.Add(order);
        (card.ClaimsLeft, card.LastClaimDay) = (card.ClaimsLeft + kind.Claims, "");
        file.Value[$"{user}/{name}"] = card;
        return Kept();
    }

    [Route("POST", "withdrawcardreward", arguments: 2)]
    private ServerReply Withdraw(EditionCall call)
    {
        var card = Of(call.Arguments[0], call.Arguments[1]);
        if (card.LastClaimDay == Today) return EditionCall.Refusal("already drawn", Refused);
        if (card.ClaimsLeft == 0) return EditionCall.Refusal("no card", Refused);
        (card.ClaimsLeft, card.LastClaimDay) = (card.ClaimsLeft - 1, Today);
        return Kept();
    }

    /// <summary>Written ahead of whatever the game writes on hearing the reply.</summary>
    private ServerReply Kept()
    {
        file.Save();
        return EditionCall.Success();
    }
}
