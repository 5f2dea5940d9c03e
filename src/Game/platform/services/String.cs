/*
 * Holds a text in the library and compares by content, fetching it through a native call each
 * time.
 */
namespace KelServices;

/// <summary>A text inside the library.</summary>
public sealed class String : RootObject
{
    internal String(Handle handle) : base(handle) { }

    public String() : this("") { }
    /// <summary>
    /// Null becomes the empty text, also through the implicit conversion below, which makes a new
    /// native object that its wrapper owns.
    /// </summary>
    public String(string text) : base(Made("new_String", text ?? "")) { }

    public string getUtf8() => Call<string>("getText");

    public override bool Equals(object? obj) => obj is String other && other.getUtf8() == getUtf8();
    public override int GetHashCode() => getUtf8().GetHashCode();

    public static bool operator ==(String? a, String? b) => Equals(a, b);
    public static bool operator !=(String? a, String? b) => !Equals(a, b);
    public static implicit operator String(string text) => new(text);
}
