namespace KelServices;

/// <summary>A list of kinds of events.</summary>
public abstract class std_vector_EventTypeInfo : NativeVector<EventTypeInfo>
{
    public void Add(EventTypeInfo? x) => Call<object?>("Vector_add", x);

    private protected override EventTypeInfo Wrap(Handle element) => new(element);
}
