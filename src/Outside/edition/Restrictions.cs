namespace SharkTide.Outside.edition;

/// <summary>Whether a player may sign in and pay, by the setting "partner.identity".</summary>
public sealed class Restrictions
{
    private const int PutOff = 0, Restricted = 1;

    /// <summary>The next check is neither passed nor refused, which leaves a visitor unregistered. The partner's login sets it.</summary>
    public bool PutsOffNext { get; set; }

    [Route("POST", "restrictcheck/bfo", arguments: 2)]
    private ServerReply Check(EditionCall call)
    {
        if (OutsideSettings.Text("partner.identity") == "restricted") return EditionCall.Refusal("restricted user", Restricted);
        var errcode = PutsOffNext ? PutOff : EditionCall.Fine;
        PutsOffNext = false;
        return EditionCall.Success(errcode: errcode);
    }
}
