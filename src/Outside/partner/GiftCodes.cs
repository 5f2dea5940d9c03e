namespace SharkTide.Outside.partner;

/// <summary>Changes the codes of data/outside/giftcodes.json into packages, each once for a profile.</summary>
[Plugin(Plugins.ActivityName)]
public sealed class GiftCodes
{
    public sealed class Gift
    {
        public string code = "", package = "";
        public bool isExpired;
    }

    private const string NotDelivered = "21186", Unknown = "21187", Expired = "21188", Used = "21190";

    private readonly StateFile<List<string>> used = new("gift-codes.json");

    /// <summary>Whoever copies a code from paper may write it as he likes.</summary>
    public void giftExchange(string code, string extra, bool isQuiet)
    {
        var gift = DataFile.Records<Gift>("outside/giftcodes.json").Find(entry => entry.code.Equals(code, StringComparison.OrdinalIgnoreCase));
        if (gift == null) Refuse(Unknown);
        else if (gift.isExpired) Refuse(Expired);
        else if (used.Value.Contains(gift.code)) Refuse(Used);
        else Spend(gift);
    }

    private void Spend(Gift gift)
    {
        used.Value.Add(gift.code);
        used.Save(isSafe =>
        {
            if (isSafe) Replies.Send(nameof(giftExchange), "GiftExchangeSucceededCallback", gift.package);
            else if (used.Value.Remove(gift.code)) Refuse(NotDelivered);
        });
    }

    private static void Refuse(string error) => Replies.Send(nameof(giftExchange), "GiftExchangeFailedCallback", error);
}
