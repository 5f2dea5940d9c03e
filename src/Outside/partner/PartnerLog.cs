/*
 * Turns the partner's counting calls into JSON records, each with the Unix time, the call's name
 * and its arguments in order. The public methods only forward to Write, which appends to the file;
 * nothing is reported back to the game.
 */
using SharkTide.Outside.edition;

namespace SharkTide.Outside.partner;

/// <summary>Writes what the partner would count into outside/partner-log.jsonl, a line a call.</summary>
[Plugin(Plugins.ActivityName)]
public sealed class PartnerLog
{
    /// <summary>
    /// 1,048,576 bytes, the limit that LineFile is given.
    /// </summary>
    private const int MostBytes = 1 << 20;

    private readonly LineFile file = new("partner-log.jsonl", MostBytes);

    public void UMStart(string level) => Write(nameof(UMStart), level);
    public void UMEnd(string level) => Write(nameof(UMEnd), level);
    public void UMUse(string item, int count, double price) => Write(nameof(UMUse), item, count, price);
    public void UMBuy(string item, int count, double price) => Write(nameof(UMBuy), item, count, price);
    /// <summary>
    /// The three overloads share one name in the log, so only the number of arguments tells them
    /// apart.
    /// </summary>
    public void UMEvent(string name) => Write(nameof(UMEvent), name);
    public void UMEvent(string name, string json) => Write(nameof(UMEvent), name, json);
    public void UMEvent(string name, string json, int value) => Write(nameof(UMEvent), name, json, value);
    public void UUMEvent(string name, string label) => Write(nameof(UUMEvent), name, label);
    public void UMPay(double money, double amount) => Write(nameof(UMPay), money, amount);
    public void UMPay(double money, string item, int count) => Write(nameof(UMPay), money, item, count);
    public void UMPay(double money, string item, int count, double price) => Write(nameof(UMPay), money, item, count, price);
    public void SendLog(int id, string name, string json) => Write(nameof(SendLog), id, name, json);
    public void SendLogMoney(int way, int id, int amount, int count, string details) => Write(nameof(SendLogMoney), way, id, amount, count, details);
    public void sendGameInfoLog(string id, string key, string json) => Write(nameof(sendGameInfoLog), id, key, json);

    /// <summary>
    /// UMUse("x", 2, 1.5) gives the call "UMUse" and the arguments x, 2 and 1.5. The names come
    /// from nameof, so renaming a method also changes the log.
    /// </summary>
    private void Write(string call, params List<object?> arguments) =>
        file.Append(Json.Write(new ValueMap { ["time"] = EditionClock.UnixNow, ["call"] = call, ["arguments"] = arguments }));
}
