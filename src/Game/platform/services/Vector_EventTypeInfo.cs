namespace KelServices;

/// <summary>A new, empty list of kinds of events.</summary>
public sealed class Vector_EventTypeInfo : std_vector_EventTypeInfo;
