/// <summary>How the edition's server is asked.</summary>
public static class QZMHttpMethod
{
    public const string GET = "Get", POST = "Post";
}
