/// <summary>The client library of a service that ties installations to advertising campaigns.</summary>
public interface IAttributionSdk
{
    void SetCustomerUserId(string? userID);
    void Initialise(string developerKey, string appId);
    void Start();
    void SetCurrencyCode(string currencyCode);
    void SendEvent(string name, Dictionary<string, string> values);
}
