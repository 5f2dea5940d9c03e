/// <summary>There is no such service here: what it is told stays in memory, all but the key.</summary>
public sealed class LocalAttribution : IAttributionSdk
{
    public List<string> Calls { get; } = [];

    public void SetCustomerUserId(string? userID) => Calls.Add("user:" + userID);
    public void Initialise(string developerKey, string appId) => Calls.Add("app:" + appId);
    public void Start() => Calls.Add("start");
    public void SetCurrencyCode(string currencyCode) => Calls.Add("currency:" + currencyCode);
    public void SendEvent(string name, Dictionary<string, string> values) => Calls.Add(values.Count == 0 ? name : name + Json.Write(values));
}
