namespace Kelvane.Vantor.MonetisationCore.Util;

public static class AndroidJavaExtensions
{
    /// <summary>The plug-in's own copy of the texts, as one argument of a call.</summary>
    public static object ToJavaArray(this List<string> values) => values.ToArray();
}
