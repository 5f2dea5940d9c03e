using System.Text;

namespace SharkTide.Engine;

/// <summary>An element of an XML document. Texts stay as they are written: entities are not decoded. Attributes are skipped.</summary>
public sealed class XmlPart
{
    private const string RawStart = "<![CDATA[", RawEnd = "]]>";

    private readonly List<XmlPart> children = [];
    private readonly StringBuilder text = new();
    private readonly XmlPart? parent;

    private XmlPart(string name, XmlPart? parent) => (Name, this.parent) = (name, parent);

    public string Name { get; }

    /// <summary>Its own text, without that of its children.</summary>
    public string Text => text.ToString();

    public List<XmlPart> All(string name) => children.FindAll(child => child.Name == name);
    public XmlPart? First(string name) => children.Find(child => child.Name == name);

    /// <summary>The nameless element above the document's root; null when the document is cut off or its tags do not match.</summary>
    public static XmlPart? Read(string document)
    {
        var top = new XmlPart("", null);
        var (open, at) = (top, 0);
        while (open != null && document.IndexOf('<', at) is >= 0 and var start)
        {
            open.text.Append(document, at, start - at);
            var mark = EndMarkOf(document.AsSpan(start));
            var end = mark == ">" ? EndOfTag(document, start) : document.IndexOf(mark, start, StringComparison.Ordinal);
            if (end < 0) return null;
            if (mark == RawEnd) open.text.Append(document.AsSpan()[(start + RawStart.Length)..end]);
            else if (mark == ">") open = open.After(document.AsSpan()[(start + 1)..end]);
            at = end + mark.Length;
        }
        return open == top ? top : null;
    }

    private static string EndMarkOf(ReadOnlySpan<char> rest) =>
        rest.StartsWith(RawStart) ? RawEnd : rest.StartsWith("<!--") ? "-->" : rest.StartsWith("<?") ? "?>" : ">";

    /// <summary>An attribute's value may hold the closing bracket.</summary>
    private static int EndOfTag(string document, int start)
    {
        for (var at = start; at < document.Length; at++)
        {
            if (document[at] == '>') return at;
            if (document[at] is '"' or '\'' && (at = document.IndexOf(document[at], at + 1)) < 0) break;
        }
        return -1;
    }

    /// <summary>The element that is open behind this tag.</summary>
    private XmlPart? After(ReadOnlySpan<char> tag)
    {
        if (tag is ['!', ..]) return this;
        if (tag is ['/', .. var closed]) return closed.Trim().SequenceEqual(Name) ? parent : null;
        var length = tag.IndexOfAny(" \t\r\n/");
        var child = new XmlPart((length < 0 ? tag : tag[..length]).ToString(), this);
        children.Add(child);
        return tag is [.., '/'] ? this : child;
    }
}
