/*
 * Asks a web service for a player's age and turns each reply into one callback. getAutonym looks
 * up a player who may be registered, and checkAutonym submits a name and a card number. Both build
 * the path from the prefixed user ID and let CodeOf reduce the reply to one number; on success
 * Accept stores piValue and hands out the age.
 */
namespace QZM;

/// <summary>The client of the real-name service.</summary>
public sealed class AutonymManager : QZMMonoSingleton<AutonymManager>
{
    private const string zelkIDPrefix = "bfoi-";
    private const int NoReply = 0, NoRecord = 8, StillChecking = 92;

    private static string baseUrl => QZMConnectionManager.RealNameServer;

    /// <summary>The service's own id of the player.</summary>
    public string piValue { get; private set; } = "";
    public string sessionID { get; private set; } = "";

    /// <summary>
    /// No record is told apart from a failure, so that the caller can go on to a registration.
    /// Every other code, a missing reply included, ends in failed.
    /// </summary>
    public void getAutonym(string userID, Action<int> success, Action failed, Action noRecord) =>
        QZMConnectionManager.Instance.sendHttpRequest(baseUrl, $"{QZMProtocol.GETREALNAMEINFO_GOV}/{zelkIDPrefix}{userID}", (_, reply) =>
        {
            var code = CodeOf(reply);
            if (code == Envelope.Fine) success(Accept(reply));
            else if (code == NoRecord) noRecord();
            else failed();
        });

    /// <summary>While the service is still checking, <paramref name="retry"/> gets back what was sent.</summary>
    public void checkAutonym(string userID, string name, string cardID, int age, Action<int> success, Action<string, string, int> retry,
        Action<int> failed) =>
        QZMConnectionManager.Instance.sendHttpRequestPost(baseUrl, $"{QZMProtocol.REALNAMEVERIFY_GOV}/{zelkIDPrefix}{userID}/{cardID}", (_, reply) =>
        {
            var code = CodeOf(reply);
            // A success passes on the age that the service gave, whereas a retry passes on the
            // caller's own.
            if (code == Envelope.Fine) success(Accept(reply));
            else if (code == StillChecking) retry(name, cardID, age);
            else failed(code);
        }, new ValueMap { ["name"] = name });

    public void reportBehaviourOn(string userID, string sessionID) => this.sessionID = sessionID;
    public void reportBehaviour(string userID, int type) { }
    public void reportBehaviourOff(string userID) { }

    /// <summary>A success without an age is of no use, and counts as no reply.</summary>
    private static int CodeOf(ValueMap? reply)
    {
        // Without data even a reply with an error code becomes NoReply, so code 8 leads to
        // noRecord only when data came with it.
        if (reply?.GetValueOrDefault("data") == null || Envelope.ErrCode(reply) is not { } code) return NoReply;
        return code == Envelope.Fine && Envelope.Number(Envelope.Data(reply), "age") == null ? NoReply : (int)code;
    }

    private int Accept(ValueMap? reply)
    {
        piValue = Envelope.Text(Envelope.Data(reply), "pi") ?? "";
        // CodeOf has already turned down a success without an age, so the value is there. Call
        // this only after that check.
        return (int)Envelope.Number(Envelope.Data(reply), "age")!.Value;
    }
}
