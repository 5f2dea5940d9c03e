namespace QZM;

/// <summary>The partner's sign-in: nobody is signed in here.</summary>
public partial class SandrelLogin
{
    public static string openidStr = "";
}
