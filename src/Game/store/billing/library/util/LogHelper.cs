namespace Kelvane.Vantor.MonetisationCore.Util;

/// <summary>A log that takes over the library's debug switch whenever it is given an info line.</summary>
public sealed class LogHelper(Type classType) : Core.Logger(classType)
{
    public static bool IsDebugEnabled;

    public override void Info(string message)
    {
        Enable = IsDebugEnabled;
        base.Info(message);
    }
}
