namespace KelServices;

/// <summary>An id. Two are equal when they are of one class and have the same text.</summary>
public abstract class Guid : RootObject
{
    private protected Guid(Handle handle) : base(handle) { }

    public string getTextUtf8() => Call<string>("getText");

    public override bool Equals(object? obj) => obj is Guid other && other.GetType() == GetType() && other.getTextUtf8() == getTextUtf8();
    public override int GetHashCode() => getTextUtf8().GetHashCode();

    public static bool operator ==(Guid? a, Guid? b) => Equals(a, b);
    public static bool operator !=(Guid? a, Guid? b) => !Equals(a, b);
}
