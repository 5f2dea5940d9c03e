using System.Net;

namespace SharkTide.Outside.common;

/// <summary>Fields as forms and queries carry them.</summary>
public static class UrlForm
{
    public static Dictionary<string, string> Read(string text)
    {
        var fields = new Dictionary<string, string>();
        foreach (var pair in text.Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            var sides = pair.Split('=', 2);
            fields[WebUtility.UrlDecode(sides[0])] = sides.Length > 1 ? WebUtility.UrlDecode(sides[1]) : "";
        }
        return fields;
    }
}
