namespace KelServices;

/// <summary>A new, empty list of texts.</summary>
public sealed class Vector_String : std_vector_String;
