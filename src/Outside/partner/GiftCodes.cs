namespace SharkTide.Outside.partner;

/// <summary>Changes the codes of data/outside/giftcodes.json into packages.</summary>
[Plugin(Plugins.ActivityName)]
public sealed class GiftCodes
{
    public sealed class Gift
    {
        public string code = "", package = "";
        public bool isExpired;
    }

    private const string Unknown = "21187", Expired = "21188", Used = "21190";

    /// <summary>Codes that were paid before saves knew of them.</summary>
    private readonly StateFile<List<string>> used = new("gift-codes.json");

    /// <summary>
    /// Whoever copies a code from paper may write it as he likes. Who asks again gets the same answer: the game may have ended before the first one
    /// was saved, and knows what it has paid.
    /// </summary>
    public void giftExchange(string code, string extra, bool isQuiet)
    {
        var gift = DataFile.Records<Gift>("outside/giftcodes.json").Find(entry => entry.code.Equals(code, StringComparison.OrdinalIgnoreCase));
        if (gift == null) Refuse(Unknown);
        else if (gift.isExpired) Refuse(Expired);
        else if (used.Value.Contains(gift.code)) Refuse(Used);
        else Replies.Send(nameof(giftExchange), "GiftExchangeSucceededCallback", gift.package);
    }

    private static void Refuse(string error) => Replies.Send(nameof(giftExchange), "GiftExchangeFailedCallback", error);
}
