/// <summary>The paths of the edition's server. Most are not available yet.</summary>
public static partial class QZMProtocol
{
    public const string GETACCRECHARGEINFO = "getaccrechargeinfo";
}
