/// <summary>The methods of requests to the edition's servers.</summary>
public static class QZMHttpMethod
{
    public const string POST = "Post", GET = "Get";
}
