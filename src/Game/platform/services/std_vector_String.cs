namespace KelServices;

/// <summary>A list of texts.</summary>
public abstract class std_vector_String : NativeVector<String>
{
    private protected override String Wrap(Handle element) => new(element);
}
