namespace ZELK.Ads;

/// <summary>A failure has an ordinary reason, such as no connection; after an error the request was refused or broke off.</summary>
public enum AdResultType { Success, Failure, Error, Cancelled }
