namespace KelServices;

/// <summary>Names this game to the publisher's services.</summary>
public sealed class ApplicationId(string guidText)
    : Guid(Made("new_ApplicationId", guidText));
