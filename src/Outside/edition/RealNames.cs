using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace SharkTide.Outside.edition;

/// <summary>
/// The real-name service, which the game as it is never asks. Of a submission it keeps the age alone. Fault at
/// "edition/realnameverify_gov": "code:92", or any other code.
/// </summary>
public sealed class RealNames
{
    private const int NoRecord = 8, BadInput = 7, CardLength = 18;

    private readonly StateFile<Dictionary<string, int>> ages = new("real-names.json");

    [Route("GET", "getrealnameinfo_gov", arguments: 1, IsSigned = true)]
    private ServerReply Query(EditionCall call) => ages.Value.ContainsKey(call.Arguments[0]) ? Record(call.Arguments[0]) : Code(NoRecord);

    [Route("POST", "realnameverify_gov", arguments: 2, IsSigned = true)]
    private ServerReply Verify(EditionCall call)
    {
        if (Faults.Take(call.Place, "code")?.Split(':') is [_, var code]) return Code(int.Parse(code, CultureInfo.InvariantCulture));
        if (call.Body.GetValueOrDefault("name") is not string { Length: > 0 } || AgeOf(call.Arguments[1]) is not (>= 0 and var age))
        {
            return Code(BadInput);
        }
        ages.Value[call.Arguments[0]] = age;
        ages.Save();
        return Record(call.Arguments[0]);
    }

    private ServerReply Record(string user) => EditionCall.Success(new ValueMap
    {
        ["pi"] = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(user)))[..38],
        ["age"] = ages.Value[user],
    });

    /// <summary>The client reads a code only beside a "data" object.</summary>
    private static ServerReply Code(int errcode) => EditionCall.Success(errcode: errcode);

    private static int? AgeOf(string card)
    {
        if (card.Length != CardLength) return null;
        if (!DateTime.TryParseExact(card[6..14], "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var born)) return null;
        var today = EditionClock.LocalNow.Date;
        var years = today.Year - born.Year;
        return born.AddYears(years) > today ? years - 1 : years;
    }
}
